#include "poker/model/records/Levels.h"

#include "platform/base/Texts.h"

namespace poker {

std::string StatusCardType::nameKey(std::string_view id) { return "STATUS_INFO_" + base::upperCase(id) + "_TEXT"; }

namespace {

Ref<const UserLevelVO> parseUserLevel(const Value& data) {
    auto vo = std::make_shared<UserLevelVO>();
    vo->id = integer(data, "id");
    vo->points = real(data, "points");
    vo->bonusChips = real(data, "bonus_chips");
    vo->giftChips = real(data, "gift_chips");
    vo->statusPoints = real(data, "status_points");
    return vo;
}

Ref<const StatusVO> parseStatus(const Value& data) {
    auto vo = std::make_shared<StatusVO>();
    vo->id = text(data, "id");
    vo->points = real(data, "points");
    vo->chipsMult = real(data, "chipsMult");
    vo->pointsMult = real(data, "pointsMult");
    vo->spinsMult = real(data, "spinsMult");
    vo->ticket = text(data, "ticket");
    return vo;
}

// An unknown tier comes before all others.
std::ptrdiff_t tierOf(const Ref<const StatusVO>& status) {
    const auto& tiers = StatusCardType::TYPES_LIST;
    const auto found = std::ranges::find(tiers, std::string_view(status->id.value_or("")));
    return found == tiers.end() ? -1 : found - tiers.begin();
}

void fillBonus(BonusVO& vo, const Value& data) {
    vo.time = real(data, "time");
    vo.amount = real(data, "amount");
}

Ref<const DailyBonusConfigItemVO> parseDailyBonusConfigItem(const Value& data) {
    const Value& reward = require(data, "reward");
    auto vo = std::make_shared<DailyBonusConfigItemVO>();
    vo->step = integer(data, "step");
    vo->product = text(reward, "product");
    vo->amount = real(reward, "amount");
    vo->imageId = text(reward, "imageId");
    vo->backgroundId = text(reward, "backgroundId");
    return vo;
}

Ref<const VipConfigVO> parseVipConfig(const Value& data) {
    auto vo = std::make_shared<VipConfigVO>();
    vo->id = integer(data, "id");
    vo->subscriptionId = real(data, "subscriptionId");
    return vo;
}

}  // namespace

Ref<const VipConfigVO> VipConfigsVO::getConfigById(int id) const {
    Ref<const VipConfigVO> last;
    for (const auto& config : vipConfigVOs)
        if (config->id == id) last = config;
    return last;
}

Records<UserLevelVO> parseUserLevels(const Value& data) { return parseAll(data, parseUserLevel); }

Records<StatusVO> parseStatuses(const Value& data) {
    Records<StatusVO> statuses = parseAll(data, parseStatus);
    std::ranges::stable_sort(statuses, {}, tierOf);
    return statuses;
}

Ref<const HourlyBonusVO> parseHourlyBonus(const Value& data) {
    auto vo = std::make_shared<HourlyBonusVO>();
    fillBonus(*vo, data);
    vo->type_product = text(data, "type_product");
    vo->time_per_step = real(data, "time_per_step");
    vo->amount_per_step = real(data, "amount_per_step");
    vo->max_amount = real(data, "max_amount");
    vo->max_time = real(data, "max_time");
    return vo;
}

Ref<const DailyBonusVO> parseDailyBonus(const Value& data) {
    auto vo = std::make_shared<DailyBonusVO>();
    fillBonus(*vo, data);
    vo->claim_amount = real(data, "claim_amount");
    vo->type_product = text(data, "type_product");
    vo->pushTexts = texts(data, "pushTexts");
    vo->step = integer(data, "step");
    vo->config = parseAll(require(data, "config"), parseDailyBonusConfigItem);
    return vo;
}

Ref<const VipConfigsVO> parseVipConfigs(const Value& data) {
    auto vo = std::make_shared<VipConfigsVO>();
    vo->vipConfigVOs = parseAll(data, parseVipConfig);
    return vo;
}

}  // namespace poker
