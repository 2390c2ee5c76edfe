// Pictures that take turns and lead to a page each.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// The last picture before the present one waits at its left, all others at its right.
class AdBannerView : public kit::Control {
public:
    struct Look {  // in design pixels
        std::string_view playButtonStyle, pageButtonStyle;
        std::string (UrlFactory::*url)(const UrlPart& id) const;
        double width = 0, height = 0;
        display::Point playButton;
        display::Point pageButton;  // the first one
        double pageButtonStep = 0;
        double delay = 0;  // milliseconds from picture to picture
    };
    AdBannerView(display::Point place, const Look& look);
    void dispose() override;

private:
    struct Item {
        std::string path, image;
        Ref<display::Image> view;
        Ref<ImageLoader> loader;
        Ref<MButton> page;
    };
    void add(const Value& settings);
    void setCurrentImage(int index);
    void moveOn();
    void onPlay();
    void onPlayButtonState(const std::string& state);

    int count() const { return static_cast<int>(items_.size()); }
    int shown() const { return (current_ + 1) % count(); }
    double slotX(int item) const;
    void refreshPages();

    const Look look_;
    const Ref<display::Container> window_ = make<display::Container>();
    std::vector<Item> items_;
    int current_ = 0;  // the one before the picture on show
    loop::Timer timer_;
};

// As it is at the table.
class AdBannerForGameView : public AdBannerView {
public:
    static constexpr std::string_view AD_BANNER_PLAY_NOW_BUTTON = "ad-banner-play-now-button",
                                      AD_BANNER_PAGE_BUTTON = "ad-banner-page-button";
    explicit AdBannerForGameView(display::Point place)
        : AdBannerView(place, {AD_BANNER_PLAY_NOW_BUTTON,
                               AD_BANNER_PAGE_BUTTON,
                               &UrlFactory::getAdBannerImageUrl,
                               314,
                               132,
                               {195, 98},
                               {135, 115},
                               20,
                               60000}) {}
};

}  // namespace poker
