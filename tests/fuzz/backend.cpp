// Whatever clients send, the backend plays on and every seat has the chips that the book says.
#include "../backend/Books.h"
#include "backend/Doors.h"
#include "platform/base/Codecs.h"
#include "platform/base/Texts.h"

namespace {

using namespace backend;

// One guest who has taken a seat, and whose words are the inputs.
struct World {
    // The order of the members matters: the loop is there before the casino, and the casino before
    // the api that refers to it.
    Ref<loop::Loop> loop = make<loop::Loop>(loop::ClockKind::JUMPING);
    // With a fixed seed chance falls the same way in each run, which helps to repeat a failure.
    Ref<Casino> casino = make<Casino>(Value::map({{"data", ""}, {"seed", 7}}));
    Api api{*casino, ""};
    std::string guest, key;

    World() {
        // This first call goes out with guest and key still empty; the answer fills them for all
        // later ones.
        const auto login = Value::tryParse(call("auth/login", Value::map()));
        guest = *(*login)["response"]["userId"].asText();
        key = *(*login)["response"]["sessionkey"].asText();
        say("cash_9_9_100", "# wannajumpin reserve buyin 5000 1 1");
    }
    std::string call(const std::string& path, Value fields) {
        // Set last, so these three replace whatever an input has put there, and each call is made
        // as the guest.
        fields.set("method", path).set("userId", guest).set("sessionkey", key);
        // Signed like a proper request, so that inputs reach the methods instead of ending at the
        // signature.
        const std::string params = base::base64(fields.write());
        return api.request(path, net::encodeForm({{"params", params}, {"snsig", signatureOf(params, "")}})).body;
    }
    void say(const std::string& to, std::string_view line) {
        casino->act([&] { casino->floor.command(guest, to, Command(line)); });
    }
};

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    // Made once and kept, so each input meets the world that the earlier ones have left.
    static World world;
    const std::string input(data, size);
    // These two get the raw input and their results are dropped; here only a crash would count.
    readMultipart("multipart/form-data; boundary=x", input);
    openEnvelope(input, "");
    for (const std::string& line : base::split(input, "\n")) {
        // Without a blank the whole line is the receiver and the rest is empty: for "spin" blank
        // is 4, and both cuts stay within the line.
        const std::size_t blank = std::min(line.find(' '), line.size());  // "c1 # raise 200", "slot/spin {}"
        const std::string to = line.substr(0, blank), what = line.substr(std::min(blank + 1, line.size()));
        if (what.starts_with('#')) world.say(to, what);
        else if (const auto fields = Value::tryParse(what); fields && fields->isMap())
            world.call(to, fields->deepCopy());
        // Time passes after every line, even one that was neither a command nor a map, so turns
        // and timers run on between the words.
        world.loop->advance(100);
    }
    // Checked once the whole input is played; the abort is what makes the fuzzer keep the input.
    if (!difference(*world.casino).empty()) std::abort();
    return 0;
}
