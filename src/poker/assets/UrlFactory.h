// Where the pictures of the network lie.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"

namespace poker {

// One slash between folders, two after "http:" and "https:", three after every other scheme. Empty parts are left out.
std::string joinUrl(std::initializer_list<std::string_view> parts);
std::string fixUrl(std::string_view url);

// An id or a name within an address.
struct UrlPart {
    UrlPart(std::string_view value) : text(value) {}
    UrlPart(const std::string& value) : text(value) {}
    UrlPart(const char* value) : text(value) {}
    UrlPart(std::integral auto value) : text(std::to_string(value)) {}
    std::string text;
};

// Each kind of picture has its root in the configuration, which may change at any time. A part that would leave the
// root's folder gives no address: an empty text.
class UrlFactory : public Object {
public:
    std::string getAvatarImageUrl(const UrlPart& id) const { return url("avatar_images", {"pka_" + id.text}); }
    std::string getFlagImageUrl(const UrlPart& id) const { return url("FLAGS_IMAGES", {id.text}); }
    std::string getSmileImageUrl(const UrlPart& id) const { return url("SMILES_IMAGES", {id.text}); }
    std::string getGiftImageUrl(const UrlPart& id) const { return url("gifts_images", {"gift_" + id.text}); }
    std::string getAdBannerImageUrl(const UrlPart& id) const { return url("ad_banner_images", {id.text}); }
    std::string getAdBannerLobbyImageUrl(const UrlPart& id) const {
        return url("ad_banner_lobby_images_new", {id.text});
    }
    std::string getInboxCustomGiftUrl(const UrlPart& id) const { return url("inbox_custom_gift_images", {id.text}); }

    std::string getPromoInboxImageUrl(const UrlPart& id) const { return url("promo_inbox_images", {scale(), id.text}); }
    std::string getPromoNotificationImageUrl(const UrlPart& id) const {
        return url("promo_notification_images", {scale(), id.text});
    }
    std::string getBuyMenuDiscountLabelImageUrl(const UrlPart& id) const {
        return url("buy_menu_discount_label_images", {scale(), id.text});
    }
    std::string getLobbyDiscountLabelImageUrl(const UrlPart& id) const {
        return url("lobby_discount_label_images", {scale(), id.text});
    }
    std::string getGamePhoneDiscountLabelImageUrl(const UrlPart& id) const {  // small on every device
        return url("game_phone_discount_label_images", {"1x", id.text});
    }
    std::string getBuyMenuDiscountMarksImageUrl(const UrlPart& id) const;

    std::string getDailyEventsImageUrl(const UrlPart& id, const UrlPart& image) const {
        return url("weekly_events_images", {id.text, language(), scale(), image.text});
    }
    std::string getGachaImageUrl(const UrlPart& id, const UrlPart& image) const {
        return url("gacha_images", {id.text, language(), scale(), image.text});
    }
    std::string getNoticeImageUrl(const UrlPart& id, const UrlPart& image) const {
        return url("notice_images", {id.text, language(), scale(), image.text});
    }
    std::string getCustomBuyMenuImageUrl(const UrlPart& id) const {
        return url("custom_buy_menu_images", {id.text, language(), scale(), "background"});
    }
    std::string getVipImageUrl(const UrlPart& image) const {
        return url("vip_images", {language(), scale(), image.text});
    }

    std::string getNotificationEventImageUrl(std::string_view fileName) const;  // with its ending
    std::string getNotificationSmImageUrl(int starId, int stepId) const {
        return getNotificationEventImageUrl(std::to_string(starId) + std::to_string(stepId) + ".png");
    }

private:
    std::string url(std::string_view rootKey, const std::vector<std::string>& parts,
                    std::string_view ending = ".png") const;
    static std::string scale();     // the folder of the device's size
    static std::string language();  // and of the texts painted into pictures

    Inject<FlashVars> flashVars_;
};

}  // namespace poker
