/*
 * Plays clients who sign in, call, join the social network and connect to the game link, and
 * checks whom the server takes them for. The tests share the fixture and its player "me"; a second
 * player stands for another device, a second connection or a troublemaker. Most of them first
 * obtain a valid id, key, password or token, then change one part of it and look at the status or
 * at the account that answers.
 */
#include "../Player.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend::sessionTest {
namespace {

// A map with a single field. Further fields can be added with set, as the logins with a token do.
Value one(const std::string& key, const Value& value) { return Value::map({{key, value}}); }

TEST_F(CasinoTest, AGuestIsKnownByHisDeviceOnly) {
    me->signIn();
    const std::string id = me->id;
    // Each login comes from a new client that knows the id of the account and names a device of
    // its own. The answer tells which account it got: the right one for d1, another for d2, so the
    // id alone opens nothing.
    const auto loginAs = [&](const std::string& user, const std::string& device) {
        const auto player = make<Player>(device);
        const Value info = Value::map({{"deviceInfo", Value::map({{"UID", device}}).write()}});
        return base::linkText(player->call("auth/login", info.deepCopy().set("userId", user)), "userId");
    };
    EXPECT_EQ(loginAs(id, "d1"), id);
    EXPECT_NE(loginAs(id, "d2"), id);
    EXPECT_NE(loginAs(id, ""), id);
}

TEST_F(CasinoTest, CallsNeedAKeyThatIsStillValid) {
    me->signIn();
    const std::string first = me->key;
    // These logins use call and not signIn, so the client goes on using its first key while the
    // server hands out more. With the first sign-in that makes four keys, and the oldest is still
    // accepted; the login after that makes five and pushes it out.
    for (int i = 0; i < 3; ++i) me->call("auth/login", one("deviceInfo", R"({"UID":"d1"})"));
    me->call("user/getPoints");
    EXPECT_EQ(me->status, 200) << "the last four keys count";
    me->call("auth/login", one("deviceInfo", R"({"UID":"d1"})"));
    me->call("user/getPoints");
    EXPECT_EQ(me->status, 401);

    me->signIn();
    const auto other = make<Player>("d2");
    other->signIn();
    // His key is valid, but only for his own account. Under the id of another it is refused with
    // 401, just as an outdated one.
    other->id = me->id;
    other->call("user/getPoints");
    EXPECT_EQ(other->status, 401) << "a key belongs to one account";
}

TEST_F(CasinoTest, BrokenCallsAreRefusedEachInItsWay) {
    me->signIn();
    // The signed fields name the method once more, and it has to agree with the path of the call.
    // A leading slash in the path makes no difference.
    const Value fields = Value::map({{"method", "user/getPoints"}, {"userId", me->id}, {"sessionkey", me->key}});
    // Ten thousand nested lists, which could exhaust the stack of a parser that descends without a
    // limit. The form carries a matching md5 sum, so it is not turned away for its signature but
    // has to be refused by what reads the content.
    const std::string deep = base::base64(std::string(10000, '[') + std::string(10000, ']'));
    // Refusals come in layers. A call that is read but not granted answers 200 with success false,
    // a form with a bad signature or unreadable content 400, and a body over the limit 413; that
    // body is 1048577 bytes, one more than a mebibyte.
    const struct {
        std::string path, form;
        int status;
        bool success;
    } cases[]{
        {"user/getPoints", Player::formOf(fields), 200, true},
        {"/user/getPoints", Player::formOf(fields), 200, true},
        {"user/getUser", Player::formOf(fields), 200, false},  // signed for another path
        {"user/nothing", Player::formOf(fields.deepCopy().set("method", "user/nothing")), 200, false},
        {"user/getPoints", Player::formOf(fields) + "0", 400, false},
        {"user/getPoints", "params=e30=&snsig=", 400, false},
        {"user/getPoints", "", 400, false},
        {"user/getPoints", "params=" + deep + "&snsig=" + base::md5(deep), 400, false},
        {"user/getPoints", std::string((1 << 20) + 1, 'x'), 413, false},
        {"ping", "debug=1", 200, true},
    };
    for (const auto& [path, form, status, success] : cases) {
        me->post(path, form);
        // Only the start of the form goes into the message, since one of them is over a megabyte
        // long.
        EXPECT_EQ(me->status, status) << path << " " << form.substr(0, 60);
        EXPECT_EQ(me->succeeded(), success) << path;
    }
}

// The guest takes his chips along, and comes back from any device.
TEST_F(CasinoTest, WhoJoinsTheSocialNetworkStaysWhoHeIs) {
    me->signIn();
    // Signs the device in at the social network and returns the token that proves it. The later
    // login from d9 uses a token of d1, so it is the token and not the device that leads back to
    // the account.
    const auto token = [&](const std::string& device) {
        me->post("device/social", "device=" + device + "&do=sign_in");
        return me->answer["token"];
    };
    const Value info = one("deviceInfo", R"({"UID":"d1"})");
    const Value joined = me->call("user/getLoginData", info.deepCopy().set("access_token", token("d1")));
    EXPECT_EQ(joined["userId"], Value(me->id));
    EXPECT_EQ(joined["user"]["guest"], Value(false));
    const Value about = Value::map(
        {{"socId", joined["user"]["socId"]}, {"first_name", "Clara"}, {"photo", "http://192.168.0.1/trap.png"}});
    // Sends the same data of the network each time, with Clara as the name. It is taken while the
    // player has chosen none, but after reName the name Nora must survive the very same call.
    const auto nameAfterwards = [&] {
        return me->call("user/setActualSNData", one("userData", about.write()))["user"]["first_name"];
    };
    EXPECT_EQ(nameAfterwards(), Value("Clara"));
    const Value photo = me->call("avatar/changeAvatar", one("avatarId", "sn_photo"))["profile"]["photo"];
    EXPECT_EQ(photo, Value(casino.address("cdn/poker-global/avatar/pka_face_blossom.png"))) << "as the network has it";
    me->call("user/reName", one("newNameString", "Nora"));
    EXPECT_EQ(nameAfterwards(), Value("Nora")) << "her own choice";
    // The reward is claimed twice and the chips stay at 25000, so the second claim pays nothing.
    EXPECT_EQ(me->call("freeChips/completeItem", one("itemType", "fbConnect"))["user"]["chips"], Value(25000));
    EXPECT_EQ(me->call("freeChips/completeItem", one("itemType", "fbConnect"))["user"]["chips"], Value(25000));

    const auto elsewhere = make<Player>("d9");
    const Value back =
        elsewhere->call("auth/login", one("deviceInfo", R"({"UID":"d9"})").set("access_token", token("d1")));
    EXPECT_EQ(back["userId"], Value(me->id));
    const Value stranger = elsewhere->call("auth/login", one("deviceInfo", R"({"UID":"d9"})").set("socId", "12"));
    EXPECT_NE(stranger["userId"], Value(me->id)) << "a social id proves nothing";
}

TEST_F(CasinoTest, TheNetworkAsksOnceWhoSignsInAndEachTimeWhatIsSent) {
    casino.settings.merge(one("social", "ask"));
    // Returns whether the network answers with a question to the player instead of doing what was
    // asked.
    const auto asks = [&](const std::string& request) {
        me->post("device/social", "device=d1&do=" + request);
        return me->answer.has("question");
    };
    EXPECT_TRUE(asks("sign_in"));
    // Confirming a sign-in is remembered, so the next one goes through without a question. A
    // dialog sends something to others, and therefore asks again each time it comes without a
    // confirmation.
    EXPECT_FALSE(asks("sign_in&confirmed=1"));
    EXPECT_FALSE(asks("sign_in")) << "he is known here";
    for (int time = 0; time < 2; ++time) EXPECT_TRUE(asks(R"(dialog&fields={"title":"Play!","to":["14","16"]})"));
    EXPECT_EQ(me->answer["question"]["to"], Value("Eva, Gwen"));
    EXPECT_FALSE(asks(R"(dialog&fields={"to":["14"]}&confirmed=1)"));
    const std::string crowd = base::join(std::vector<std::string>(1000, "14"), ",");
    EXPECT_FALSE(asks("dialog&fields={\"to\":[" + crowd + "]}&confirmed=1"));
    // A text split at "&to" has one piece more than it has separators, so 51 pieces mean that 50
    // of the 1000 receivers are left.
    EXPECT_EQ(base::split(*me->answer["params"].asText(), "&to").size(), 51u) << "the game names no more at a time";
}

TEST_F(CasinoTest, TheGameLinkKnowsItsPlayersByTheirPasswords) {
    me->signIn();
    const std::string right = me->password;
    // Twenty failures in a row must not lock the account, or anybody who knows an id could shut
    // its owner out.
    for (int i = 0; i < 20; ++i) {
        me->password = "wrong";
        me->connect();
        EXPECT_FALSE(me->isIn);
    }
    me->password = right;
    me->connect();
    EXPECT_TRUE(me->isIn) << "strangers cannot keep him out";

    const auto again = make<Player>("d1");
    again->id = me->id;
    again->password = me->password;
    // A second connection with the same id and password replaces the first, which is told
    // "second_auth" and loses its place. The account itself stays online through the new
    // connection.
    again->connect();
    advance(1000);
    EXPECT_EQ(me->notices, std::vector<std::string>{"second_auth"});
    EXPECT_FALSE(me->isIn);
    EXPECT_TRUE(casino.links.isOnline(me->id));
}

// Whatever a client sends, the others play on.
TEST_F(CasinoTest, GarbageOnTheGameLinkHurtsNobody) {
    me->signIn();
    me->connect();
    // Takes a seat at a real table, so that harm done to others by the garbage would show in a
    // running game.
    me->say("cash_9_9_100", "# wannajumpin reserve buyin 5000 0 1");
    const std::string table = base::linkText(me->hear("handoff"), "to");
    const auto troll = make<Player>("d2");
    // The fixed seed makes the noise the same in every run, so a failure can be repeated.
    Chance chance(3);
    const std::string frame = poker::encodeFrame("x", "y", 'P', "# fold");
    for (int i = 0; i < 200; ++i) {
        troll->signIn();
        // Odd rounds log in before they send, even ones only open the socket, so the garbage meets
        // the server both before and after the password.
        if (i % 2) troll->connect();
        else {
            troll->socket->connect("poker.invalid", poker::DEFAULT_PORT);
            runUntil([&] { return troll->socket->connected(); });
        }
        // The start of a genuine frame, always cut before its end, followed by 100 random bytes.
        // It gets further into the reader than pure noise would.
        std::string bytes = frame.substr(0, chance.below(frame.size()));
        for (int n = 0; n < 100; ++n) bytes += static_cast<char>(chance.below(256));
        // Every third round sends 65 genuine bytes and then the largest signed or unsigned number
        // of 32 bits. The odd rounds among them, which are logged in, send the signed one, the
        // even ones the unsigned.
        if (i % 3 == 0) bytes = frame.substr(0, 65) + (i % 6 ? "\x7F\xFF\xFF\xFF" : "\xFF\xFF\xFF\xFF");
        troll->socket->write(bytes);
        advance(200);
        troll->disconnect();
    }
    // The second part sends well-formed frames with senseless commands, each to a real table, to
    // one that may not exist and to two other receivers. Afterwards the troll must still be
    // connected with 20000 chips, and the hand at the table must come to its end.
    troll->signIn();
    troll->connect();
    for (const char* line :
         {"# fold", "# leave", "# buyin 1e300 0 0", "# chat x", "# standup", "#", "", "# jumpin reserve 99 buyin"})
        for (const std::string& to : {table, std::string("c99"), std::string("account"), std::string("handparam")})
            troll->say(to, line);
    troll->say("handparam", "# handparam Ah,Ah Ah,Ah,Ah");
    advance(5000);
    EXPECT_TRUE(troll->isIn);
    EXPECT_EQ(chipsOf(troll), 20000);
    me->hear("end");
    EXPECT_EQ(difference(casino), "");
}

}  // namespace
}  // namespace backend::sessionTest
