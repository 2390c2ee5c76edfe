// Many people play in one process. Nobody else can do anything while the server works on one act, so none may take more
// than 50 ms: neither when one of a thousand asks for whatever takes long, nor when eight thousand come and go.
#include <benchmark/benchmark.h>
#include <gtest/gtest.h>

#include <ctime>
#include <filesystem>

#include "backend/Player.h"

namespace backend {
namespace {

constexpr double MINUTE = 60000;
constexpr std::string_view CASH = "cash_9_9_100", DASH = "dash_5_100";

// Milliseconds by the clock, and those in which this thread has worked. They differ by what the disk takes, and by what
// other programs do on a busy machine.
struct Span {
    // CLOCK_THREAD_CPUTIME_ID counts the calling thread only, so work handed to another thread
    // would show up in neither act nor turn as work.
    static Span now() {
        const auto read = [](clockid_t clock) {
            timespec time{};
            clock_gettime(clock, &time);
            return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
        };
        return {read(CLOCK_MONOTONIC), read(CLOCK_THREAD_CPUTIME_ID)};
    }
    Span operator-(const Span& other) const { return {clock - other.clock, work - other.work}; }

    double clock = 0, work = 0;
};

// The longest times of each kind of act.
struct Times {
    // Whatever is timed here is also added to named, so that endTurn() can take it off the turn in
    // which it happened.
    template <class Function> void take(const std::string& act, Function&& function) {
        const Span start = Span::now();
        function();
        const Span taken = Span::now() - start;
        note(act, taken);
        named = {named.clock + taken.clock, named.work + taken.work};
    }
    void beginTurn() {
        turn = Span::now();
        named = {};
    }
    // If a turn took 12 ms and the acts timed within it 5 ms, the dealers are charged with 7 ms.
    void endTurn() { note("dealers", Span::now() - turn - named); }  // who do what else the loop has done
    void note(const std::string& act, const Span& taken) {
        Span& all = longest[act];
        // The two maxima are kept apart and may come from different calls of the same act.
        all = {std::max(all.clock, taken.clock), std::max(all.work, taken.work)};
    }

    std::map<std::string, Span> longest;
    Span turn, named;
};

// A simulated player. He hands requests straight to the doors, speaks on the link by emitting
// "data" as if bytes had arrived, and receives through write() what the server sends him.
struct Person : net::Peer {
    Person(Doors& house, Times& all, std::string_view table = CASH) : doors(house), times(all), kind(table) {}

    Value call(const std::string& path, Value fields = Value::map()) {
        fields.set("method", path).set("userId", id).set("sessionkey", key).set("r", ++calls);
        return post(path, path, Player::formOf(fields))["response"];
    }
    Value post(const std::string& act, const std::string& path, const std::string& body, const std::string& type = "") {
        const auto answer = make<Promise<net::HttpAnswer>>();
        const net::HttpRequest request{"POST", "/" + path, body, {{"Content-Type", type}}};
        // Only the request itself is timed. The result is read right after it, so this works just
        // for requests that are answered before request() returns.
        times.take(act, [&] { doors.request(request, answer); });
        return Value::tryParse(answer->result().body).value_or(Value());
    }
    void say(std::string_view to, std::string_view line, char type = poker::GLT_PAYLOAD) {
        // The search for a space begins behind "# ", so "# wannajumpin reserve buyin 2000" is
        // timed as "# wannajumpin", and "# call", which has no further space, as a whole.
        const std::string frame = poker::encodeFrame(id, to, type, line), verb(line.substr(0, line.find(' ', 2)));
        times.take(type == poker::GLT_PAYLOAD ? verb : "link", [&] { emit("data", frame); });
    }

    // The order matters: the login gives the id and key that call() sends along, the login data
    // gives the password for the link, and only a link that has signed in can ask for a seat.
    void come() {
        const Value login = call("auth/login");
        id = *login["userId"].asText();
        key = *login["sessionkey"].asText();
        const Value data = call("user/getLoginData");
        doors.connected(poker::DEFAULT_PORT, self(this));
        say(poker::GL_SERVICE, *data["user"]["password"].asText(), poker::GLT_AUTH);
        sit();
    }
    void sit() {
        say(kind, kind == CASH ? "# wannajumpin reserve buyin 5000 0 1" : "# wannajumpin reserve buyin 2000");
    }

    void write(std::string_view bytes) override {
        // The flag puts him on the list once, however many writes follow. The bytes are only
        // stored here, because this runs within the server's measured time.
        if (!std::exchange(hasNews, true)) addressed.push_back(self(this));
        frames.add(bytes);
    }
    void close() override {}
    void listen() {
        hasNews = false;
        // The text is compared from its first character, so it depends on the order in which the
        // server writes the fields. In a cash game it is the call to act, otherwise the start of a
        // hand.
        const std::string_view call = kind == CASH ? R"({"a":"act","player":{"id":"you")" : R"({"a":"start")";
        while (const auto packet = frames.next())
            if (packet->body && packet->body->starts_with(call))
                loop::after(chance.between(200, kind == CASH ? 4000 : 1000),
                            on(this, &Person::move).with(packet->from));
    }
    void move(const std::string& table) {
        if (kind == DASH) return say(table, "# fold");
        // He sends both without looking at which of them the table offers.
        for (const char* line : {"# check", "# call"}) say(table, line);
        if (chance.happens(0.02)) sit();  // at another table
    }

    // One generator with a fixed seed serves all persons, so a change in the order of events
    // changes everybody's draws.
    static inline Chance chance{1};
    // Those who were written to since the last round of listening. The references keep them alive
    // until then.
    static inline std::vector<Ref<Person>> addressed;
    bool hasNews = false;
    Doors& doors;
    Times& times;
    std::string_view kind;
    poker::FrameReader frames;
    std::string id, key;
    static inline int calls = 0;  // a repeated call would get the answer of the first
};

std::string many(int count, std::string_view separator, const std::function<std::string(int)>& piece) {
    std::string all;
    // The separator goes before every piece but the first: three numbers with a comma give
    // "0,1,2".
    for (int i = 0; i < count; ++i) all.append(i ? separator : "").append(piece(i));
    return all;
}
std::string number(int i) { return std::to_string(i); }

Value ids(int count) {
    Value list = Value::list();
    for (int i = 0; i < count; ++i) list.add(number(1000 + i));
    return list;
}

Value flags(int count) {
    Value map = Value::map();
    for (int i = 0; i < count; ++i) map.set(number(i), 1);  // each is looked for: slow, but not the server's time
    return map;
}

// Builds a multipart body by hand. The boundary "x" must match the content type that the caller
// sends, and 10 files of 2,000,000 bytes make the 20 MB.
std::string report(int files, std::size_t size) {
    std::string form = "--x\r\nContent-Disposition: form-data; name=\"reportId\"\r\n\r\nr";
    for (int i = 0; i < files; ++i)
        form += "\r\n--x\r\nContent-Disposition: form-data; name=\"Filedata[]\"; filename=\"" + number(i) +
                "\"\r\n\r\n" + std::string(size, 'x');
    return form + "\r\n--x--";
}

using Attack = void (*)(Person& one);
// Each entry is one costly request or a burst of them. Those that use post() name their act
// themselves, while call() files the time under the path.
constexpr Attack ATTACKS[]{
    [](Person& one) { one.post("a form of 100,000 fields", "device/store", many(100000, "&", number)); },
    [](Person& one) { one.post("a form of separators", "user/getUser", std::string(1000000, '&')); },
    [](Person& one) { one.post("a report of 1,000 files", Reports::UPLOAD.data(), report(1000, 9), "boundary=x"); },
    [](Person& one) { one.post("a report of 20 MB", Reports::UPLOAD.data(), report(10, 2000000), "boundary=x"); },
    [](Person& one) {
        // The shared counter gives a name that was not asked for before, so no earlier answer can
        // serve it.
        one.post("a picture", "cdn/poker-global/custom-buy-menu/2x/" + number(++one.calls) + ".png", "");
    },
    [](Person& one) {
        one.call("user/setFlashParams", Value::map({{"values", flags(20000)}}));
    },
    [](Person& one) {
        one.call("simpleGift/send", Value::map({{"_id", "1"}, {"friendIds", ids(60000)}}));
    },
    [](Person& one) {
        one.call("gifts/sendGift", Value::map({{"friendIds", many(60000, ",", number)}}));
    },
    [](Person& one) { one.call("gifts/sendGiftAllFriends"); },
    [](Person& one) {
        one.call("inbox/collectRequest", Value::map({{"giftIds", many(60000, ",", number)}}));
    },
    [](Person& one) {
        one.call("user/setUserInvite", Value::map({{"socIds", many(60000, ",", number)}}));
    },
    [](Person& one) {
        one.call("user/setActualFriendsList", Value::map({{"getFriendList", ids(60000)}}));
    },
    [](Person& one) { one.call("ratingApi/getRating"); },
    [](Person& one) {
        one.call("friendsV2/getFriendProfiles", Value::map({{"page", 0}}));
    },
    [](Person& one) {
        for (int i = 0; i < 60; ++i) one.call("user/getPoints");
    },  // until he is refused
    [](Person& one) {
        for (int i = 0; i < 30; ++i) one.sit();
    },
    [](Person& one) { make<Person>(one.doors, one.times)->come(); },
    [](Person& one) {  // somebody whom others may have invited
        const Value token = one.post("device/social", "device/social", "device=x&do=sign_in")["token"];
        one.call("auth/login", Value::map({{"access_token", token}}));
    },
};

// People like the first guest, and some three hundred computer players like his first friend.
void fill(const std::string& file) {
    // The loop and the doors live only in this function. They are gone when it returns, before the
    // house opens the same file.
    const auto loop = make<loop::Loop>();
    const Settings settings(Value::map({{"data", file}}));
    const auto doors = make<Doors>(settings.values());
    Times times;
    // His visit leaves the accounts that serve as patterns for the copies below.
    make<Person>(*doors, times)->come();
    doors->casino().act([&] {
        // Every 300th copy is taken from an account with a temper, the others from one without:
        // 333 of the 100,000 are computer players.
        doors->casino().database.run(
            "WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 100000) "
            "INSERT INTO accounts(social, data) SELECT '', (SELECT data FROM accounts "
            "WHERE (json_extract(data, '$.temper') NOT NULL) = (i % 300 = 0) LIMIT 1) FROM n");
        // The copies still carry the id of their pattern, so each gets that of its own row.
        doors->casino().database.run("UPDATE accounts SET data = json_set(data, '$.id', CAST(id AS TEXT))");
        // Every fifth account gets a score, from 0 to 95 in steps of five. Rows that exist already
        // stay as they are.
        doors->casino().database.run(
            "INSERT OR IGNORE INTO scores SELECT ?, 'handsWon', CAST(id AS TEXT), id % 100 FROM accounts WHERE id % 5 "
            "= 0",
            doors->casino().time() / 86400);
    });
}

struct House {
    explicit House(bool isFull) {
        // This must come before the loop and the doors of the house, since fill() brings its own.
        if (isFull) fill(folder + "/accounts.db");
        loop = make<loop::Loop>();
        doors = make<Doors>(Value::map({{"data", folder + "/accounts.db"}, {"reports", folder + "/reports"}}));
    }
    ~House() {
        // The list is static and would otherwise carry persons of this house, with references to
        // its doors, into the next one.
        Person::addressed.clear();
        files::remove(folder);
    }

    void play(double ms) {
        times.beginTurn();
        // The loop asks this test between its turns. It closes the books on the turn, lets the
        // players read their news outside the measured time, and opens the next one. As it returns
        // false, only the time given ends the play.
        const auto live = [&] {
            times.endTurn();
            // The list is swapped out first, so whoever is written to while others listen is kept
            // for the next round.
            for (const auto& person : std::exchange(Person::addressed, {})) person->listen();
            times.beginTurn();
            return false;
        };
        loop->runUntil(live, ms);
    }
    void fillWith(int count, std::string_view kind = CASH) {
        for (int i = 0; i < count; ++i) {
            people.push_back(make<Person>(*doors, times, kind));
            people.back()->come();
            // People arrive 10 ms apart by the loop's clock: a thousand take 10 seconds, eight
            // thousand 80. Then everything has 10 seconds to settle.
            play(10);
        }
        play(10000);
    }
    void playAMinute(benchmark::State& state) {
        // This counts the processor time of the whole process. If a minute of play takes 6 seconds
        // of it, the result is 100000 * 6 / 60000 = 10 %.
        const std::clock_t began = std::clock();
        play(MINUTE);
        state.counters["% of a core"] =
            100000.0 * static_cast<double>(std::clock() - began) / CLOCKS_PER_SEC / MINUTE;  // players included
    }
    void showSlowest(benchmark::State& state) const {
        std::vector<std::pair<std::string, Span>> slowest(times.longest.begin(), times.longest.end());
        // Sorted by work and not by the clock, so that a busy machine or a slow disk does not
        // change the order.
        std::ranges::sort(slowest, std::greater(), [](const auto& act) { return act.second.work; });
        slowest.resize(std::min<std::size_t>(12, slowest.size()));
        for (const auto& [act, longest] : slowest)
            std::printf("%7.1f ms of work, %7.1f ms by the clock: %s\n", longest.work, longest.clock, act.c_str());
        // At least one act must have been timed, or there is no first entry.
        state.SetLabel("slowest: " + slowest[0].first);
    }

    // The process id keeps two runs at the same time out of each other's files.
    const std::string folder = std::filesystem::temp_directory_path() / ("crowd-" + number(getpid()));
    Ref<loop::Loop> loop;
    Ref<Doors> doors;
    Times times;
    std::vector<Ref<Person>> people;
};

void oneAgainstAThousand(benchmark::State& state) {
    for (auto _ : state) {
        House house(true);
        house.fillWith(1000);
        house.playAMinute(state);
        // A second of play after each one gives its consequences time to show, and these count as
        // work of the dealers.
        for (const Attack attack : ATTACKS) {
            attack(*house.people[0]);
            house.play(1000);
        }
        house.showSlowest(state);
    }
}
// One iteration is enough, as the result is the list of the slowest acts and not the total time,
// which includes building the house.
BENCHMARK(oneAgainstAThousand)->Unit(benchmark::kSecond)->Iterations(1);

// As many as the settings let in.
void eightThousandComeAndGo(benchmark::State& state) {
    for (auto _ : state) {
        House house(false);
        house.fillWith(8000);
        house.playAMinute(state);
        house.showSlowest(state);
    }
}
BENCHMARK(eightThousandComeAndGo)->Unit(benchmark::kSecond)->Iterations(1);

// Each of 300 folds within a second, so that a table closes for nearly every fold. A full house must cost what an empty
// one does.
void quickDash(benchmark::State& state) {
    for (auto _ : state) {
        // The argument, 0 or 1, decides whether the database is filled first.
        House house(state.range(0));
        house.fillWith(300, DASH);
        house.playAMinute(state);
        house.showSlowest(state);
    }
}
BENCHMARK(quickDash)->ArgName("full")->Arg(0)->Arg(1)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
}  // namespace backend
