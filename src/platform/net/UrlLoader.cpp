#include "platform/net/UrlLoader.h"

#include "platform/net/Server.h"
#include "platform/net/Transfer.h"

namespace net {

namespace {

// A request to a server in the same process.
struct LocalTransfer : UrlLoader::Transfer {
    using Transfer::Transfer;

    void start(const Address& address) {
        latency = latencyOf(address.host);
        sent = {request.method, address.path, request.body, request.headers};
        sent.headers.emplace_back("Content-Type", request.contentType);
        server = serverOf(address.host);
        timer = loop::after(request.timeoutMs, on(this, &LocalTransfer::timeOut));
        loop::after(latency, on(this, &LocalTransfer::arrive));
    }
    void arrive() {
        answer->then(on(this, &LocalTransfer::answered), on(this, &LocalTransfer::refused));
        server->request(sent, answer);
    }
    void answered() { loop::after(latency, on(this, &LocalTransfer::deliver)); }
    void refused() { failLater(std::string(IO_ERROR), answer->error()); }
    void deliver() { finish(answer->result().status, answer->result().body); }

    HttpRequest sent;
    Ref<Server> server;
    Ref<Promise<HttpAnswer>> answer = make<Promise<HttpAnswer>>();
    double latency = 0;
};

}  // namespace

Ref<UrlLoader> UrlLoader::Transfer::asker() {
    const auto life = loader.lock();
    const auto found = life ? std::dynamic_pointer_cast<UrlLoader>((*life)->weak_from_this().lock()) : nullptr;
    return found && found->transfer_.get() == this ? found : nullptr;
}

void UrlLoader::Transfer::finish(int status, std::string body) {
    const Ref<Object> kept = self(this);
    if (const auto found = asker()) found->dispatchEventWith(HTTP_STATUS, false, status);
    if (body.size() > request.mostBytes) return fail(IO_ERROR, "The answer is too long.");
    if (status >= 400) return fail(IO_ERROR, "Status " + std::to_string(status));
    const auto found = asker();
    if (!found) return;
    found->transfer_ = nullptr;
    cancel();
    found->dispatchEventWith(COMPLETE, false, body);
}

void UrlLoader::Transfer::fail(std::string_view event, std::string reason) {
    const Ref<Object> kept = self(this);
    const auto found = asker();
    if (!found) return;
    found->transfer_ = nullptr;
    cancel();
    found->dispatchEventWith(event, false, reason);
}

UrlLoader::~UrlLoader() { close(); }

void UrlLoader::close() {
    if (const auto transfer = std::exchange(transfer_, nullptr)) transfer->cancel();
}

void UrlLoader::load(const Request& request) {
    close();
    const auto address = parseAddress(request.url);
    if (!address) {
        transfer_ = make<Transfer>(this, request);
        transfer_->failLater(std::string(SECURITY_ERROR), "Only http and https addresses are loaded.");
    } else if (serverOf(address->host)) {
        const auto local = make<LocalTransfer>(this, request);
        transfer_ = local;
        local->start(*address);
    } else {
        transfer_ = startCurl(this, request);
    }
}

}  // namespace net
