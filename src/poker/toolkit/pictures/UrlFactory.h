// Addresses of the pictures on the CDN. Their roots are settings, their folders follow the screen and the language.
#pragma once

#include "platform/base/Injector.h"
#include "poker/shell/FlashVars.h"

namespace poker {

// Ids and names may come from a server: they are encoded. One that would leave the root, or a root that is no web
// address, gives an empty text.
class UrlFactory : public Object {
    using Name = std::string_view;

public:
    // Id "7" becomes "pka_7.png" below the root; the prefix is part of the file name, not a
    // folder.
    std::string getAvatarImageUrl(Name id) const { return url("avatar_images", {"pka_" + png(id)}); }
    std::string getFlagImageUrl(Name id) const { return url("FLAGS_IMAGES", {png(id)}); }
    std::string getSmileImageUrl(Name id) const { return url("SMILES_IMAGES", {png(id)}); }
    std::string getGiftImageUrl(Name id) const { return url("gifts_images", {"gift_" + png(id)}); }
    std::string getAdBannerImageUrl(Name id) const { return url("ad_banner_images", {png(id)}); }
    std::string getAdBannerLobbyImageUrl(Name id) const { return url("ad_banner_lobby_images_new", {png(id)}); }
    std::string getInboxCustomGiftUrl(Name id) const { return url("inbox_custom_gift_images", {png(id)}); }
    // The scale is a folder of its own: id "a" gives "2x/a.png" where the table's scale factor is
    // above 1, else "1x/a.png".
    std::string getPromoInboxImageUrl(Name id) const { return url("promo_inbox_images", {scale(), png(id)}); }
    std::string getPromoNotificationImageUrl(Name id) const {
        return url("promo_notification_images", {scale(), png(id)});
    }
    std::string getBuyMenuDiscountLabelImageUrl(Name id) const {
        return url("buy_menu_discount_label_images", {scale(), png(id)});
    }
    std::string getBuyMenuDiscountMarksImageUrl(Name id) const {
        return url("buy_menu_discount_marks_images", {scale(), png(id)});
    }
    std::string getLobbyDiscountLabelImageUrl(Name id) const {
        return url("lobby_discount_label_images", {scale(), png(id)});
    }
    // Takes the "1x" folder whatever the scale factor is, unlike the other discount labels.
    std::string getGamePhoneDiscountLabelImageUrl(Name id) const {
        return url("game_phone_discount_label_images", {"1x", png(id)});
    }
    // The order of the pieces is the path: id "5" and image "bg" give "5/ru/2x/bg.png" for a
    // Russian locale on a large screen.
    std::string getDailyEventsImageUrl(Name id, Name image) const {
        return url("weekly_events_images", {std::string(id), language(), scale(), png(image)});
    }
    std::string getGachaImageUrl(Name id, Name image) const {
        return url("gacha_images", {std::string(id), language(), scale(), png(image)});
    }
    std::string getNoticeImageUrl(Name id, Name image) const {
        return url("notice_images", {std::string(id), language(), scale(), png(image)});
    }
    // The file name is fixed; id, language and scale choose only the folder.
    std::string getCustomBuyMenuImageUrl(Name id) const {
        return url("custom_buy_menu_images", {std::string(id), language(), scale(), "background.png"});
    }
    std::string getVipImageUrl(Name image) const { return url("vip_images", {language(), scale(), png(image)}); }
    // The name must bring its extension, as none is added here. The folder is "large" or "medium"
    // in place of "2x" or "1x".
    std::string getNotificationEventImageUrl(Name fileName) const;
    std::string getNotificationSmImageUrl(int starId, int stepId) const {  // star 2, step 5: "25.png"
        return getNotificationEventImageUrl(std::to_string(starId) + std::to_string(stepId) + ".png");
    }

private:
    // rootKey names a setting, not a folder. A piece may hold slashes; an empty, "." or ".." part
    // makes the whole result empty.
    std::string url(std::string_view rootKey, const std::vector<std::string>& pieces) const;
    // Adds the extension without looking, so ids are passed without one.
    static std::string png(Name name) { return std::string(name) + ".png"; }
    // Asks for the table's scale factor at each call; an address built earlier keeps the folder of
    // its time.
    static std::string scale();
    // A locale other than "ru" gets the folder "en".
    static std::string language();

    Inject<FlashVars> flashVars_;
};

}  // namespace poker
