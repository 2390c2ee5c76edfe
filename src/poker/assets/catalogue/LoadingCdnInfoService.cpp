/*
 * Fetches the base address for content, stores it in the configuration and then calls back. A
 * failed request runs through answered() with an empty value, so it ends in the same way as a
 * reply without an address.
 */
#include "poker/assets/catalogue/LoadingCdnInfoService.h"

#include "platform/base/Injector.h"
#include "platform/net/Address.h"
#include "poker/core/FlashVars.h"
#include "poker/core/files/FileLoader.h"

namespace poker {

namespace {

constexpr int REPEATS = 1;
constexpr double PAUSE_MS = 100, DEADLINE_MS = 3000;

}  // namespace

void LoadingCdnInfoService::load(const Handler& done) {
    done_ = done;
    if (base_) {
        inject<FlashVars>()->setCdnBase(*base_);
        return done_();
    }
    inject<JSONFileLoader>()->load(net::resolve(inject<FlashVars>()->text("server_main"), "helper/getCdn"),
                                   on(this, &LoadingCdnInfoService::answered), on(this, &LoadingCdnInfoService::failed),
                                   REPEATS, PAUSE_MS, DEADLINE_MS);
}

void LoadingCdnInfoService::answered(const Value& answer) {
    const std::string* url = answer["response"]["url"].asText();
    // The default is kept like a real answer, so later calls reuse it and do not ask again.
    base_ = url && !url->empty() ? *url : inject<FlashVars>()->text("default_cdn_server");
    inject<FlashVars>()->setCdnBase(*base_);
    done_();
}

}  // namespace poker
