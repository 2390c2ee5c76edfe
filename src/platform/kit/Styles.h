// What a control looks like, found by its class and its style names.
#pragma once

#include "platform/base/ClassNames.h"
#include "platform/loop/Loop.h"

namespace kit {

class Control;

// One table for each class that has looks, classes being known by name, so that looks can come before their class.
// A class without a table uses that of its nearest base; one registration cuts it off from all names of its base.
class Styles : public Object {
public:
    using Look = std::function<void(Control&)>;

    static Styles& current() { return loop::shared<Styles>(); }
    void init() override;

    // The later one wins. An empty name sets the default of the class, for controls without a known name.
    void set(std::string_view className, Look look, std::string_view styleName = {});
    void apply(Control& control) const;
    void clear() { classes_.clear(); }

private:
    using Table = std::map<std::string, Look, std::less<>>;
    const Table* tableOf(const ClassNames& classes) const;

    std::map<std::string, Table, std::less<>> classes_;
};

}  // namespace kit
