/*
 * Turns a tier's multipliers into the short texts of the table's cells.
 */
#include "poker/status/StatusInfoViewData.h"

#include "platform/base/Numbers.h"

namespace poker {

std::string SimpleStatusData::getChipsMultString() const {
    constexpr double NOISE = 1e-6;  // 1.2 - 1 is a little less than a fifth
    // 1.2 gives 19.999999999999996 before the noise and 20 after it; 1.125 still gives 12.
    return base::numberText(std::floor((chipsMult - 1) * 100 + NOISE)) + "%";
}

std::string SimpleStatusData::getPointsMultString() const { return "x" + base::numberText(pointsMult); }
std::string SimpleStatusData::getSpinsMultString() const { return "x" + base::numberText(spinsMult); }

}  // namespace poker
