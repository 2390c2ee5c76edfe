// The large frame with the title between two small pictures.
#pragma once

#include "poker/popups/view/BasePopupView.h"

namespace poker {

class BaseMarkedTitlePopupView : public BasePopupView {
public:
    // The title's text by its key, the mark by its texture.
    BaseMarkedTitlePopupView(std::string_view title, std::string_view mark, bool useContentFade);

protected:
    void initialize() override;

private:
    const std::string title_, mark_;
};

}  // namespace poker
