// One plain message over everything, with a button that closes it.
#pragma once

#include "platform/kit/Label.h"

namespace poker {

class MessageBox : public kit::Control {
public:
    MessageBox();
    static void show(std::string_view message);  // in place of the one before
    static void hide();

private:
    void close();

    Ref<kit::Label> label_;
};

}  // namespace poker
