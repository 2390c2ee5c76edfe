// The game on a device whose social network has two friends who play and some who do not.
#pragma once

#include <unistd.h>

#include <filesystem>

#include "OwnFolder.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "poker/popups/PopupWorld.h"
#include "poker/social/SNBatchController.h"
#include "poker/social/WireSocial.h"

namespace poker {

// Adds a pretended social network to PopupWorld. The constructor connects the game to it, and
// loadFriends brings the friends in for the tests that need them. Tests steer the answers through
// signIn, invitable and isCancelled, and read from asked, post and dialogs what the game has sent.
struct SocialWorld : PopupWorld {
    struct Network : net::Server {
        // Takes a request apart and answers it by its kind. The kind is the "do" field, or the
        // path if "do" is "graph", and is logged with its ids: a question for users 1 and 2 leaves
        // "/(1,2) " in asked. A kind that is not known here gets an empty map, and the status is
        // 200 in every case, so failures are told inside the answer.
        void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& promise) override {
            const net::Fields form = net::decodeForm(request.body);
            const auto field = [&](std::string_view name) {
                const auto found = std::ranges::find_if(form, [&](const auto& entry) { return entry.first == name; });
                return found == form.end() ? std::string() : found->second;
            };
            // Requests without readable fields go on with an empty Value, so the log shows them
            // with empty brackets.
            const Value fields = Value::tryParse(field("fields")).value_or(Value());
            const std::string what = field("do") == "graph" ? field("path") : field("do");
            asked += what + "(" + base::text(fields, "ids").value_or("") + ") ";
            Value answer = Value::map();
            if (what == "sign_in") answer = signIn;
            if (what == "dialog") answer = dialog(fields);
            if (what == "/me/feed") post = fields;
            if (what == "/me") answer = person("me");
            if (what == "/me/friends") answer = people({"11", "13"});
            if (what == "/me/invitable_friends") answer = people(invitable);
            if (what == "/")
                for (const std::string& id : base::split(*base::text(fields, "ids"), ","))
                    if (id != "nobody") answer.set(id, person(id));
            promise->complete({200, answer.write()});
        }
        void connected(int, const Ref<net::Peer>&) override {}

        static Value person(const std::string& id) {
            return Value::map({{"id", id}, {"first_name", "Friend " + id}, {"birthday", "12/31/1990"}});
        }
        static Value people(const std::vector<std::string>& ids) {
            Value list = Value::list();
            for (const std::string& id : ids) list.add(person(id));
            return Value::map({{"data", list}});
        }
        // Notes the number of receivers before it decides on the answer, so cancelled dialogs are
        // counted too. A confirmed dialog returns its receivers as link parameters, where
        // "to%5B%5D" is the encoded "to[]": for friend 12 the text ends in "&to%5B%5D=12".
        Value dialog(const Value& content) {
            dialogs.push_back(content["to"].size());
            // Reading the flag also resets it, so one cancelled dialog is followed by confirmed
            // ones.
            if (std::exchange(isCancelled, false)) return Value::map();
            std::string params = "request=to-be&token=x";
            for (const Value& id : content["to"].items()) params += "&to%5B%5D=" + base::linkText(id);
            return Value::map({{"params", params}});
        }

        Value signIn = Value::map({{"token", "secret"}});
        std::vector<std::string> invitable{"12", "14", "16"};
        std::string asked;
        Value post;
        std::vector<std::size_t> dialogs;  // how many each was for
        bool isCancelled = false;
    };

    explicit SocialWorld(const std::string& appId = "1") {
        files::setRoot(folder);
        net::serve("device.invalid", network);
        device::Application::current().setSettings({.server = "http://device.invalid/"});
        inject<FlashVars>()->merge(Value::map({{"appID", appId}}));
        wireSocial(*injector);  // the network asks for its id at once
        advance(10);
    }
    // The Application outlives the test, so the server address must not stay behind for the next
    // one.
    ~SocialWorld() override { device::Application::current().setSettings({}); }
    // Sets the player's id by hand instead of signing in, and waits until the answers are there.
    // The log is emptied at the end, so a test that calls this sees its own requests alone.
    void loadFriends() {
        inject<MobileModel>()->socId = "me";
        inject<SNBatchController>()->initialize();
        advance(500);
        network->asked.clear();
    }

    // Initialised, like the network below, before the constructor body runs, which needs both.
    const OwnFolder folder;
    const Ref<Network> network = make<Network>();
};

}  // namespace poker
