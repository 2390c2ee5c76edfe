// The game's services towards its HTTP server, and a server that writes down what it hears.
#pragma once

#include "platform/base/Codecs.h"
#include "platform/net/Server.h"
#include "poker/app/WireGame.h"
#include "poker/model/ModelWorld.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/tracking/DeviceInfoFactory.h"
#include "poker/tracking/TrackingInfoFactory.h"

namespace poker {

// Answers some requests with 500, then all others.
struct HttpServer : net::Server {
    // Time, path and form are noted before the answer goes out, for failed requests too, so
    // repeats count as transfers.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& promise) override {
        times.push_back(loop::now());
        paths.push_back(request.path);
        form = net::decodeForm(request.body);
        // The counter falls with each request and goes on below zero: failures = 2 gives 500, 500,
        // then 200 from there on. The body is the same for both statuses.
        promise->complete({failures-- > 0 ? 500 : 200, answer});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    // Reads the last request only, and only if its first form field is JSON in base64. A ping
    // sends plain fields, so look at form for that one.
    Value params() const { return Value::tryParse(base::fromBase64(form.at(0).second).value()).value(); }

    int failures = 0;
    std::string answer = R"({"success":true})";
    std::vector<double> times;
    std::vector<std::string> paths;
    net::Fields form;
};

struct ServerWorld : ModelWorld {
    static constexpr auto SALT = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ!?";

    ServerWorld() {
        inject<FlashVars>()->merge(Value::map({{"socialNetwork", "fb"}, {"ref", "wall"}, {"sn", "fb"}}));
        wireServer(*injector, Value::map({{"signing_salt", SALT}}));
        injector->map<KtrAdapter>();
        injector->map<IDeviceInfoFactory, DeviceInfoFactory>();
        injector->map<ITrackingInfoFactory, TrackingInfoFactory>();
        wireFeatures(*injector);
        net::serve("poker.invalid", server);
    }
    // Member initializers run before the constructor body, so the server exists when net::serve
    // gets it.
    Ref<HttpServer> server = make<HttpServer>();
};

}  // namespace poker
