// Explains something new in three pictures. Its large button raises START_EVENT.
#pragma once

#include "poker/popups/view/BaseMarkedTitlePopupView.h"

namespace poker {

struct WelcomePage {
    std::string_view title, button;            // texts by their keys
    std::array<std::string_view, 3> captions;  // so are these
    std::string_view mark, pictures;           // textures
};

class WelcomePopupView : public BaseMarkedTitlePopupView {
public:
    static constexpr std::string_view START_EVENT = "START_EVENT";
    static std::vector<std::string_view> getAssets(const WelcomePage& page);

    explicit WelcomePopupView(const WelcomePage& page)
        : BaseMarkedTitlePopupView(page.title, page.mark, true), page_(page) {}

protected:
    void initialize() override;

private:
    const WelcomePage page_;
};

}  // namespace poker
