/*
 * Checks how many newcomers and connections are let in, counted by the address from which they
 * come. Requests go straight to the doors with an address of the test's choice, and Crowd is asked
 * directly, so no real socket is needed. The last test shows how nameOf makes the counted name
 * from a network address; loopback gets the empty one, for which the first test lets 40 of 40
 * through.
 */
#include "../Player.h"
#include "backend/transport/Accept.h"

namespace backend::limitsTest {
namespace {

TEST_F(CasinoTest, AnAddressBringsOnlySoManyNewcomers) {
    set({{"start", Value::map({{"friends", 0}})}});
    enum What { GUEST, PURCHASE, SIGN_IN };
    int asked = 0;
    const auto isTaken = [&](What what, const std::string& address) {
        const std::string device = "device=d" + std::to_string(++asked);
        const Value login = Value::map({{"method", "auth/login"}, {"r", asked}});
        const auto answer = make<Promise<net::HttpAnswer>>();
        if (what == GUEST) doors->request({"POST", "/auth/login", Player::formOf(login), {}, address}, answer);
        if (what == PURCHASE)
            doors->request({"POST", "/device/store", device + "&do=sell&bundleId=chips_102", {}, address}, answer);
        if (what == SIGN_IN) doors->request({"POST", "/device/social", device + "&do=sign_in", {}, address}, answer);
        // An answer that cannot be parsed becomes an empty value and counts as refused, like one
        // with an error or with success false.
        const Value told = Value::tryParse(answer->result().body).value_or(Value());
        return told.isMap() && !told.has("error") && !(told["success"] == Value(false));
    };
    const std::string one = "203.0.113.7", other = "2001:db8::";
    // The rows build on each other. All three ways in share one count: 20 guests, 9 purchases and
    // 1 sign-in make 30, so the second sign-in and the next guest are refused. Another address has
    // its own count. A row's wait, zero unless given, passes before its requests.
    const struct {
        std::string address;
        What what;
        int times, taken;
        double waits = 0;
    } cases[]{
        {one, GUEST, 20, 20},   {one, PURCHASE, 9, 9},       {one, SIGN_IN, 2, 1},          {one, GUEST, 1, 0},
        {other, GUEST, 31, 30}, {one, PURCHASE, 2, 1, 6000}, {one, GUEST, 31, 30, 3600000}, {"", GUEST, 40, 40},
    };
    for (const auto& [address, what, times, taken, waits] : cases) {
        advance(waits);
        int count = 0;
        for (int i = 0; i < times; ++i) count += isTaken(what, address);
        EXPECT_EQ(count, taken) << address << " " << what;
    }
}

TEST(Crowd, ThereIsRoomForSoManyOfAnAddressAndInAll) {
    const Settings settings(Value::map({{"limits", Value::map({{"connections", 4}, {"per_address", 2}})}}));
    const auto crowd = make<Crowd>(settings);
    std::vector<Crowd::Pass> inside;
    const auto enter = [&](const char* address) {
        const Crowd::Pass pass = crowd->enter(address);
        if (pass) inside.push_back(pass);
        return !!pass;
    };
    EXPECT_TRUE(enter("a") && enter("a"));
    EXPECT_FALSE(enter("a"));
    EXPECT_TRUE(enter("") && enter(""));
    // Four are inside, so even b, who is new, finds no room.
    EXPECT_FALSE(enter("b") || enter(""));
    // A place is held as long as its pass lives, and the vector keeps the passes alive. Dropping
    // the first one makes room for another a.
    inside.erase(inside.begin());
    EXPECT_TRUE(enter("a"));
}

TEST(Crowd, AHouseholdHasOneAddress) {
    // Of an ordinary IPv6 address the first four of eight groups remain, and an IPv4 address
    // wrapped in IPv6 is counted under its IPv4 form.
    const char* names[][2]{{"127.0.0.9", ""},
                           {"::1", ""},
                           {"::ffff:127.0.0.1", ""},
                           {"::ffff:203.0.113.7", "203.0.113.7"},
                           {"2001:db8:1:2:3:4:5:6", "2001:db8:1:2::"}};
    for (const auto& [address, name] : names) EXPECT_EQ(nameOf(boost::asio::ip::make_address(address)), name);
}

}  // namespace
}  // namespace backend::limitsTest
