// The cash-table kinds: which manager serves a number of seats, a speed and a big blind for this user.
#pragma once

#include "poker/model/DataModel.h"

namespace poker {

class Managers : public Object {
public:
    static constexpr int NORMAL_TIMEOUT = 15, SMALL_TIMEOUT = 9;  // seconds to act
    static constexpr int NUM_SEATS_5 = 5, NUM_SEATS_9 = 9;

    void initialize(const Records<ManagerVO>& managerVOs, const Ref<IDataModelReader>& dataModelReader);
    void updatePropertiesByChangeUserStatus();

    Text getManagerId(int numSeats, int actionTimeout, double bigBlind) const;
    Ref<const ManagerVO> getManagerByNumberOfSeatsActionTimeoutBigBlind(int numSeats, int actionTimeout,
                                                                        double bigBlind) const;
    Text getManagerWithMinBigBlindId(int numSeats, int actionTimeout) const;
    Ref<const ManagerVO> getManagerById(std::string_view id) const;  // whatever the user's status
    Records<ManagerVO> getManagerVOs(int numSeats, int actionTimeout, bool filterByStatus = true) const;
    bool hasManager(double bigBlind, int numSeats, int actionTimeout) const;  // as of the last refresh
    const std::vector<double>& bigBlinds() const { return bigBlinds_; }
    const std::vector<double>& bigBlindsByUserStatus() const { return bigBlindsByUserStatus_; }

private:
    Records<ManagerVO> managers_;
    Ref<IDataModelReader> dataModel_;
    std::vector<double> bigBlinds_, bigBlindsByUserStatus_;
    std::set<std::tuple<double, int, int>> parameters_;
};

}  // namespace poker
