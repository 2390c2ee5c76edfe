/*
 * Sends each request down one of three roads: to a server in the process, through libcurl, or, for
 * an address that cannot be used, straight to a late error. The loader owns the transfer as
 * transfer_, and every road reports through Transfer::end(), which tells a status and then one
 * outcome. A transfer that is no longer in transfer_ is not heard.
 */
#include "platform/net/UrlLoader.h"

#include "platform/net/Host.h"
#include "platform/net/Transfer.h"

namespace net {

namespace {

// A request to a server in the same process.
struct LocalTransfer : UrlLoader::Transfer {
    using Transfer::Transfer;

    void start(const Address& address, const Ref<Host>& to) {
        host = to;
        latency = host->latencyMs;
        host->stopped.add(on(this, &LocalTransfer::lost));
        sent = {request.method, address.path, request.body, request.headers};
        sent.headers.emplace_back("Content-Type", request.contentType);
        loop::after(latency, on(this, &LocalTransfer::arrive));
    }
    void arrive() {
        if (!host->server) return;  // lost() tells it
        // Set before the server is asked, since it may answer within request().
        answer->then(on(this, &LocalTransfer::answered), on(this, &LocalTransfer::refused));
        host->server->request(sent, answer);
    }
    void answered() {
        const HttpAnswer& given = answer->result();
        const bool isTooLong = given.body.size() > request.mostBytes;
        // The latency counts both ways: with 40 ms the answer is heard after 80 at the earliest. A
        // body of just mostBytes still passes.
        endLater(given.status, isTooLong ? IO_ERROR : COMPLETE, isTooLong ? TOO_LONG : given.body, latency);
    }
    // Status 0 means that there was no answer, so no HTTP_STATUS is raised.
    void refused() { endLater(0, IO_ERROR, answer->error(), latency); }
    void lost() { endLater(0, IO_ERROR, "The server has stopped.", latency); }

    HttpRequest sent;
    Ref<Host> host;
    Ref<Promise<HttpAnswer>> answer = make<Promise<HttpAnswer>>();
    double latency = 0;
};

}  // namespace

Settings& settings() {
    static Settings ofProcess;
    return ofProcess;
}

Ref<UrlLoader> UrlLoader::Transfer::asker() const {
    const auto life = loader.lock();
    const auto found = life ? std::dynamic_pointer_cast<UrlLoader>((*life)->weak_from_this().lock()) : nullptr;
    return found && found->transfer_.get() == this ? found : nullptr;
}

void UrlLoader::Transfer::end(int status, std::string_view event, std::string text) {
    // Clearing transfer_ below may drop the last other Ref to this transfer, which is still needed
    // for cancel().
    const Ref<Object> kept = self(this);
    if (const auto listening = asker(); listening && status) listening->emit(HTTP_STATUS, status);
    const auto found = asker();  // it may have closed
    if (!found) return;
    // Emptied before the outcome is told, so that a listener may call load() again and keep its
    // new transfer.
    found->transfer_ = nullptr;
    cancel();
    // From 400 on the outcome is an error even if the body came complete: 404 gives "Status 404"
    // and the body is dropped. Status 0 passes here with its own event.
    if (status < 400) found->emit(event, std::move(text));
    else found->emit(IO_ERROR, "Status " + std::to_string(status));
}

UrlLoader::~UrlLoader() { close(); }

void UrlLoader::close() {
    if (const auto transfer = std::exchange(transfer_, nullptr)) transfer->cancel();
}

void UrlLoader::load(const Request& request) {
    close();
    const auto address = parseAddress(request.url);
    const Ref<Host> host = address ? hostOf(address->host) : nullptr;
    if (host) {
        const auto local = make<LocalTransfer>(this, request);
        transfer_ = local;
        local->start(*address, host);
    } else if (address) {
        transfer_ = startCurl(this, request);
    } else {
        // A plain Transfer sends nothing. It only carries the error to a later turn, where close()
        // can still call it off.
        transfer_ = make<Transfer>(this, request);
        transfer_->endLater(0, SECURITY_ERROR, "Only http and https addresses are loaded.");
    }
}

}  // namespace net
