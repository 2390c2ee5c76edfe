// One plain message over everything, with a button that closes it.
#pragma once

#include "platform/kit/ScrollContainer.h"

namespace poker {

class MessageBox : public kit::Control {
public:
    MessageBox();
    static void show(std::string_view message);  // in place of the one before
    static void hide();

private:
    Ref<kit::Label> label_;
};

}  // namespace poker
