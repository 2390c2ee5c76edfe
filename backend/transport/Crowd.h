// Everybody who is connected through a real port. There is room for so many in all, and for so many of one address.
#pragma once

#include "backend/Settings.h"
#include "platform/base/Object.h"

namespace backend {

class Crowd : public Object {
public:
    using Pass = Ref<void>;  // counts until it is dropped; none: there is no room

    explicit Crowd(const Settings& settings) : settings_(settings) {}

    Pass enter(const std::string& address);  // empty: this machine, which only the room in all holds back
    Pass enterWithReport();                  // a large one
    Pass enterWithLargeCall();

private:
    Pass count(std::string_view what, double most);  // 0: any number

    const Settings& settings_;
    std::map<std::string, int, std::less<>> counts_;
};

}  // namespace backend
