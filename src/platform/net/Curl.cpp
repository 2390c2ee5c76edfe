// Requests to real servers: libcurl, driven by the loop's sockets.
#include <curl/curl.h>

#include <boost/asio/io_context.hpp>
#include <boost/asio/posix/stream_descriptor.hpp>

#include "platform/net/Transfer.h"

namespace net {

namespace {

// Declared ahead because CurlTransfer points to it, while Multi's own code needs the whole of
// CurlTransfer. That is also why cancel() is defined below both.
struct Multi;

// libcurl keeps raw pointers to this object, its error buffer, its header list and its request
// body, so they have to stay in place until the easy handle is cleaned up.
struct CurlTransfer : UrlLoader::Transfer {
    using Transfer::Transfer;
    ~CurlTransfer() override {
        CurlTransfer::cancel();
        // Only after cancel(): the easy handle still refers to this list until it is cleaned up.
        curl_slist_free_all(headers);
    }
    void cancel() override;
    // The buffer holds the more exact text, from libcurl or from giveUp(). It is empty when there
    // was none, and then the general text for the code has to do.
    std::string reason(CURLcode result) const { return error[0] ? error : curl_easy_strerror(result); }

    std::weak_ptr<Multi> multi;  // gone first when the loop ends
    CURL* easy = nullptr;
    curl_slist* headers = nullptr;
    std::string body;
    char error[CURL_ERROR_SIZE] = {};
};

// All requests that are on their way. libcurl says which sockets it waits for and when it wants to be asked.
struct Multi : Object {
    // Shared, so that a wait can compare its own Watched with the one now in the map. When a
    // socket number is used again, the entry is a new object and the old wait knows that it is
    // stale.
    struct Watched {
        boost::asio::posix::stream_descriptor descriptor;
        int wanted = 0;
    };

    Multi() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        handle = curl_multi_init();
        curl_multi_setopt(handle, CURLMOPT_SOCKETFUNCTION, &Multi::onSocket);
        curl_multi_setopt(handle, CURLMOPT_SOCKETDATA, this);
        curl_multi_setopt(handle, CURLMOPT_TIMERFUNCTION, &Multi::onTimer);
        curl_multi_setopt(handle, CURLMOPT_TIMERDATA, this);
    }
    ~Multi() override {
        // The handles are only taken out here. Each transfer cleans up its own in cancel(), where
        // multi can no longer be locked.
        for (const auto& [easy, transfer] : std::exchange(running, {}))
            curl_multi_remove_handle(handle, easy);  // theirs
        curl_multi_cleanup(handle);
        // release() gives the sockets up without closing them. They are libcurl's, and a
        // descriptor that closed them could hit a number already in use for something else.
        for (auto& [socket, watched] : sockets) watched->descriptor.release();
    }

    // Any other answer than 0 would end all requests. So the one without a socket ends by itself, a turn later, when
    // libcurl can be called again.
    static int onSocket(CURL* easy, curl_socket_t socket, int wanted, void* self, void*) noexcept {
        auto& all = *static_cast<Multi*>(self);
        try {
            all.watch(socket, wanted);
        } catch (const std::exception& error) {
            // An exception must not run through libcurl's C code. watch() may have left an empty
            // entry in the map before it threw, and this takes it out again.
            all.watch(socket, CURL_POLL_REMOVE);
            all.giveUp(easy, error.what());
        }
        return 0;
    }
    static int onTimer(CURLM*, long ms, void* self) noexcept {
        static_cast<Multi*>(self)->wake(ms);
        return 0;
    }

    void giveUp(CURL* easy, const char* reason) {
        const Ref<CurlTransfer> transfer = transferOf(easy);
        if (!transfer) return;
        // Cut to the buffer's size if need be. reason() prefers this text to the general one for
        // the code that is given below.
        std::snprintf(transfer->error, sizeof transfer->error, "%s", reason);
        loop::after(0, base::later([asked = std::weak_ptr(transfer)] {
                        const auto still = asked.lock();
                        const auto all = still ? still->multi.lock() : nullptr;
                        // A transfer cancelled in the meantime has a null easy, which is not in
                        // running, so finished() does nothing.
                        if (all) all->finished(still->easy, CURLE_COULDNT_CONNECT);
                    }));
    }

    void wake(long ms) {
        // A negative time is libcurl's way to say that it needs no timer. A time of 0 takes the
        // timer too, because libcurl may not be called from within its own callback.
        if (ms < 0) timer.cancel();
        else timer.after(static_cast<double>(ms), on(this, &Multi::timeIsUp));
    }
    // Tells libcurl that its time is up rather than that a socket is ready. New requests get going
    // this way as well, before they have a socket.
    void timeIsUp() { act(CURL_SOCKET_TIMEOUT, 0); }

    void watch(curl_socket_t socket, int wanted) {
        auto& watched = sockets[socket];
        if (wanted == CURL_POLL_REMOVE) {
            // The entry is empty when making the descriptor failed. Otherwise release() ends the
            // waits and leaves the closing of the socket to libcurl.
            if (watched) watched->descriptor.release();
            sockets.erase(socket);
            return;
        }
        if (!watched)
            watched = std::make_shared<Watched>(
                boost::asio::posix::stream_descriptor(loop::Loop::current().sockets(), socket));
        watched->wanted = wanted;
        wait(socket, watched);
    }

    // A wait fires once, so it is set again after each use. The old ones are cancelled first, or a
    // changed wish would leave a wait for the wrong direction: with both wanted, a readable socket
    // ends the write wait too, and then both are set anew.
    void wait(curl_socket_t socket, const std::shared_ptr<Watched>& watched) {
        using Wait = boost::asio::posix::stream_descriptor;
        const std::weak_ptr<Object> self = weak_from_this();
        boost::system::error_code ignored;
        watched->descriptor.cancel(ignored);
        for (const auto& [kind, flag] :
             {std::pair(Wait::wait_read, CURL_CSELECT_IN), {Wait::wait_write, CURL_CSELECT_OUT}}) {
            // CURL_POLL_* says what libcurl wants and CURL_CSELECT_* what has happened, so each
            // direction needs its flag from both sets.
            if (!(watched->wanted & (flag == CURL_CSELECT_IN ? CURL_POLL_IN : CURL_POLL_OUT))) continue;
            watched->descriptor.async_wait(kind, [this, self, socket, watched, flag = flag](const auto& error) {
                // The lock comes first: without it "this" may be gone, and sockets may not be
                // touched.
                const auto kept = self.lock();
                const auto known = kept ? sockets.find(socket) : sockets.end();
                if (error || !kept || known == sockets.end() || known->second != watched) return;
                act(socket, flag);
                // act() can lead back into watch(), which may have removed this socket or put
                // another entry in its place. So the earlier search no longer counts.
                const auto still = sockets.find(socket);
                if (still != sockets.end() && still->second == watched) wait(socket, watched);
            });
        }
    }

    void act(curl_socket_t socket, int what) {
        int left = 0;
        curl_multi_socket_action(handle, socket, what, &left);
        // libcurl only queues the outcomes. A message is valid until its handle is removed, which
        // finished() does, so both values are passed on as copies.
        while (const CURLMsg* message = curl_multi_info_read(handle, &left))
            if (message->msg == CURLMSG_DONE) finished(message->easy_handle, message->data.result);
    }

    // None for a handle that was cancelled, and for one whose transfer is just being destroyed.
    Ref<CurlTransfer> transferOf(CURL* easy) const {
        const auto found = running.find(easy);
        return found == running.end() ? nullptr : found->second.lock();
    }

    void finished(CURL* easy, CURLcode result) {
        const Ref<CurlTransfer> transfer = transferOf(easy);
        if (!transfer) return;
        long status = 0;
        // Has to be read before cancel() destroys the handle. It stays 0 when no answer came.
        curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
        const auto end = [&](std::string_view event, std::string text) {
            // Cancelled here and not only in Transfer::end(), which returns early when the loader
            // has moved on. A second cancel() finds easy null and does no harm.
            transfer->cancel();
            loop::Loop::current().guard([&] { transfer->end(static_cast<int>(status), event, std::move(text)); });
        };
        // A write error stems from receive() turning bytes down, an abort from mayLeave(). A
        // status such as 404 is CURLE_OK here; Transfer::end() makes the error of it.
        switch (result) {
            case CURLE_OK: return end(COMPLETE, std::move(transfer->body));
            case CURLE_WRITE_ERROR: return end(IO_ERROR, std::string(TOO_LONG));
            case CURLE_ABORTED_BY_CALLBACK: return end(SECURITY_ERROR, "The server leads to another host.");
            case CURLE_PEER_FAILED_VERIFICATION:
            case CURLE_SSL_CACERT_BADFILE:
            case CURLE_UNSUPPORTED_PROTOCOL: return end(SECURITY_ERROR, transfer->reason(result));
            default: return end(IO_ERROR, transfer->reason(result));
        }
    }

    CURLM* handle;
    loop::Timer timer;
    std::map<curl_socket_t, std::shared_ptr<Watched>> sockets;
    // Weak, because the loader owns the transfer. When the loader drops it, its destructor cancels
    // the request and erases the entry.
    std::map<CURL*, std::weak_ptr<CurlTransfer>> running;
};

// Runs more than once for the same transfer, from finished(), close() and the destructor; the null
// easy marks that it is done. The handle must leave the multi handle before it is cleaned up.
void CurlTransfer::cancel() {
    Transfer::cancel();
    if (!easy) return;
    if (const auto all = multi.lock()) {
        all->running.erase(easy);
        curl_multi_remove_handle(all->handle, easy);
    }
    curl_easy_cleanup(std::exchange(easy, nullptr));
}

std::size_t receive(char* bytes, std::size_t, std::size_t count, void* to) noexcept {
    auto& transfer = *static_cast<CurlTransfer*>(to);
    transfer.heard();
    // Fewer bytes taken than offered make libcurl stop with CURLE_WRITE_ERROR. With a limit of
    // 1000 and 900 bytes held, 100 more are taken, but 200 end the request.
    if (transfer.body.size() + count > transfer.request.mostBytes) return 0;  // ends the request
    transfer.body.append(bytes, count);
    return count;
}

// Asked before each request leaves, the redirected ones too.
int mayLeave(void* of, char*, char*, int, int) noexcept {
    const auto& transfer = *static_cast<CurlTransfer*>(of);
    const char* url = nullptr;
    curl_easy_getinfo(transfer.easy, CURLINFO_EFFECTIVE_URL, &url);
    const auto asked = parseAddress(transfer.request.url), next = parseAddress(url);
    // The same host counts only if security is not lost: from http to https is the same, from
    // https to http is not. asked is there, since load() gets here only with an address that could
    // be read.
    const bool isSame = next && next->host == asked->host && (next->isSecure() || !asked->isSecure());
    return isSame || !transfer.request.staysOnHost ? CURL_PREREQFUNC_OK : CURL_PREREQFUNC_ABORT;
}

}  // namespace

// The address must be one that parseAddress() can read, which load() has checked. The caller has
// to keep the result, as running does not hold it.
Ref<UrlLoader::Transfer> startCurl(UrlLoader* loader, const Request& request) {
    const auto transfer = make<CurlTransfer>(loader, request);
    CURL* easy = transfer->easy = curl_easy_init();
    // libcurl copies the strings given here, so temporaries will do. The exceptions are the error
    // buffer, the header list and the POST body, which live in the transfer.
    const auto set = [&](CURLoption option, auto value) { curl_easy_setopt(easy, option, value); };
    const auto addHeader = [&](const std::string& line) {
        transfer->headers = curl_slist_append(transfer->headers, line.c_str());
    };
    set(CURLOPT_URL, parseAddress(request.url)->text().c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    set(CURLOPT_PREREQFUNCTION, mayLeave);
    set(CURLOPT_PREREQDATA, transfer.get());
    set(CURLOPT_WRITEFUNCTION, receive);
    set(CURLOPT_WRITEDATA, transfer.get());
    set(CURLOPT_ERRORBUFFER, transfer->error);
    set(CURLOPT_ACCEPT_ENCODING, "");
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L);  // or closing would wait for the name's look-up
    if (const std::string& file = settings().certificateAuthority; !file.empty()) set(CURLOPT_CAINFO, file.c_str());
    // The body is taken from the transfer's copy, since the argument may be gone when it is sent.
    // Its size is given because it may contain zero bytes.
    if (request.method == "POST") {
        set(CURLOPT_POST, 1L);
        set(CURLOPT_POSTFIELDSIZE, static_cast<long>(request.body.size()));
        set(CURLOPT_POSTFIELDS, transfer->request.body.data());
        addHeader("Content-Type: " + request.contentType);
        // A header without a value is left out by libcurl. Otherwise it might ask for a "100
        // Continue" before a larger body and wait for it.
        addHeader("Expect:");
    }
    // A value with a line break is dropped with its header: "a\r\nX: b" would go out as two.
    for (const auto& [name, value] : request.headers)
        if (value.find_first_of("\r\n") == std::string::npos) addHeader(name + ": " + value);
    set(CURLOPT_HTTPHEADER, transfer->headers);
    Multi& multi = loop::shared<Multi>();
    // Both are set before the handle is added, as libcurl may name it in a callback from then on
    // and transferOf() must find it.
    transfer->multi = self(&multi);
    multi.running[easy] = transfer;
    // This only makes libcurl ask for its timer. The work starts on a later turn, when load() has
    // stored the transfer; until then end() would find no asker.
    curl_multi_add_handle(multi.handle, easy);
    return transfer;
}

}  // namespace net
