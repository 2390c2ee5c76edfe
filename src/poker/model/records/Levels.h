// Levels, status tiers, the hourly and the daily bonus, VIP levels.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

namespace StatusCardType {
inline constexpr std::string_view BRONZE = "bronze", SILVER = "silver", GOLD = "gold", PLATINUM = "platinum",
                                  DIAMOND = "diamond";
inline constexpr std::array TYPES_LIST{BRONZE, SILVER, GOLD, PLATINUM, DIAMOND};
std::string nameKey(std::string_view id);  // of the text
}  // namespace StatusCardType

struct UserLevelVO {
    int id = 0;             // the level, from 1
    double points = UNSET;  // at which it is completed
    double bonusChips = UNSET, giftChips = UNSET, statusPoints = UNSET;
};

struct StatusVO {
    Text id;                // see StatusCardType
    double points = UNSET;  // from which the tier counts
    double chipsMult = UNSET, pointsMult = UNSET, spinsMult = UNSET;
    Text ticket;  // the bracelet round that the tier gives a ticket for
};

struct BonusVO {
    double time = UNSET, amount = UNSET;  // server seconds, chips
};

// Fills up step by step; full at its time.
struct HourlyBonusVO : BonusVO {
    Text type_product;
    double time_per_step = UNSET, amount_per_step = UNSET, max_amount = UNSET, max_time = UNSET;
};

struct DailyBonusConfigItemVO {
    int step = 0;
    Text product;  // "chips", "spins" or "vip"
    double amount = UNSET;
    Text imageId, backgroundId;
};

struct DailyBonusVO : BonusVO {
    double claim_amount = UNSET;
    Text type_product;
    std::vector<std::string> pushTexts;
    int step = 0;
    Records<DailyBonusConfigItemVO> config;
};

struct VipConfigVO {
    int id = 0;                     // the VIP level
    double subscriptionId = UNSET;  // the price that sells it
};

struct VipConfigsVO {
    Records<VipConfigVO> vipConfigVOs;
    Ref<const VipConfigVO> getConfigById(int id) const;  // the last one of that id, or none
};

Records<UserLevelVO> parseUserLevels(const Value& data);
Records<StatusVO> parseStatuses(const Value& data);  // in the order of the tiers
Ref<const HourlyBonusVO> parseHourlyBonus(const Value& data);
Ref<const DailyBonusVO> parseDailyBonus(const Value& data);
Ref<const VipConfigsVO> parseVipConfigs(const Value& data);

}  // namespace poker
