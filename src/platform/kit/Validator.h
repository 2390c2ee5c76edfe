// Draws what became invalid, once before each displayed frame.
#pragma once

#include "platform/loop/Loop.h"

namespace kit {

class Control;

// Parents before children, hidden ones too. What becomes invalid meanwhile joins the same pass, until it has had its
// turns there.
class Validator : public Object {
public:
    static Validator& current() { return loop::shared<Validator>(); }
    void init() override;
    void add(Control& control) { push(waiting_, control); }
    void addForNextFrame(Control& control) { push(next_, control); }
    void run();

private:
    struct Waiting {
        int depth;
        std::uint64_t order;
        std::weak_ptr<Control> control;
    };
    static bool isLater(const Waiting& a, const Waiting& b);
    void push(std::vector<Waiting>& queue, Control& control);

    std::vector<Waiting> waiting_, next_;
    std::uint64_t added_ = 0, pass_ = 0;
};

}  // namespace kit
