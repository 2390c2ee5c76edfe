// The kinds of dash, sit-and-go and bracelet tables, as they were at the login. The user's status does not matter here.
#pragma once

#include "poker/model/records/TableKinds.h"

namespace poker {

template <class Kind> class Catalogue {
public:
    explicit Catalogue(Records<Kind> managers) : managers_(std::move(managers)) {}

    const Records<Kind>& managers() const { return managers_; }  // as the server listed them
    Ref<const Kind> findById(std::string_view id) const {
        return findIf(managers_, [&](const Kind& kind) { return kind.id == id; });
    }

protected:
    template <class Test> static Ref<const Kind> findIf(const Records<Kind>& kinds, Test test) {
        const auto found = std::ranges::find_if(kinds, [&](const auto& kind) { return test(*kind); });
        return found == kinds.end() ? nullptr : *found;
    }
    // Those that pass the test, in ascending order; whoever has no number comes last.
    template <class Test, class Number> Records<Kind> select(Test test, Number Kind::*number) const {
        Records<Kind> found;
        std::ranges::copy_if(managers_, std::back_inserter(found), [&](const auto& kind) { return test(*kind); });
        std::ranges::stable_sort(found, {}, [&](const auto& kind) {
            const auto key = static_cast<double>((*kind).*number);
            return std::isnan(key) ? std::numeric_limits<double>::infinity() : key;
        });
        return found;
    }

private:
    Records<Kind> managers_;
};

class TableOfDashManagers : public Catalogue<DashManagerVO> {
public:
    using Catalogue::Catalogue;
    Records<DashManagerVO> findByNumberOfSeats(unsigned seats) const;                  // 5 or 9, else empty
    Ref<const DashManagerVO> findManagerByBuyIn(unsigned seats, double amount) const;  // the dearest below it
};

struct BuyinRake {
    double buyin = 0, rake = 0;
    auto operator<=>(const BuyinRake&) const = default;
};

class TableOfSngManagers : public Catalogue<SngManagerVO> {
public:
    using Catalogue::Catalogue;
    Records<SngManagerVO> findByNumberOfSeats(unsigned seats) const;  // 5 or 9, else empty
    Ref<const SngManagerVO> findByParams(unsigned seats, double buyin, double rake) const;
    std::vector<BuyinRake> getBuyinRakeList() const;  // distinct and ascending
    static int getBuyinRakeIndex(const std::vector<BuyinRake>& list, double buyin, double rake);  // -1: not there
};

class TableOfBraceletManagers : public Catalogue<BraceletManagerVO> {
public:
    using Catalogue::Catalogue;
    Records<BraceletManagerVO> managersOfRound(int round) const;  // 0, 1 or 2, by level
    Ref<const BraceletManagerVO> getManagerVO(int round, int tournamentLevel) const;
};

}  // namespace poker
