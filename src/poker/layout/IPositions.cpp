#include "poker/layout/IPositions.h"

namespace poker {

const std::vector<SeatInfo>& IPositions::getSeatPositions(int seats) const {
    static const std::vector<SeatInfo> none;
    return seats == 5 ? seats5 : seats == 9 ? seats9 : none;
}

}  // namespace poker
