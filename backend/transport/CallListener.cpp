/*
 * Serves HTTP calls, plain or over TLS, on the connections a Port lets in. Each Session goes in a
 * circle: read a head, judge the size, read the body, ask the server, write the answer, and read
 * again if the connection stays open. The handler of the pending operation holds the session, and
 * while the server thinks it holds itself. When an operation fails and no other is started, the
 * session goes, and its socket and passes with it.
 */
#include <boost/asio/ssl.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>
#include <boost/beast/ssl.hpp>

#include "backend/content/Reports.h"
#include "backend/transport/Accept.h"

namespace backend {

namespace {

namespace beast = boost::beast;
namespace http = beast::http;
namespace ssl = boost::asio::ssl;

constexpr std::size_t SMALL_CALL = 64 << 10, LARGEST_CALL = 1 << 20;
constexpr auto PATIENCE = std::chrono::seconds(60);  // for a head, for its body, for an answer

using PlainStream = beast::tcp_stream;
using SafeStream = beast::ssl_stream<beast::tcp_stream>;

template <class Stream> struct Session : Object {
    template <class... Args>
    Session(const Ref<net::Server>& asked, const Ref<Crowd>& others, Visitor visitor, Args&&... args)
        : server(asked),
          crowd(others),
          address(std::move(visitor.address)),
          pass(std::move(visitor.pass)),
          stream(std::move(visitor.socket), std::forward<Args>(args)...) {}

    void start() {
        if constexpr (std::same_as<Stream, SafeStream>) {
            waitAnew();
            stream.async_handshake(ssl::stream_base::server, [this, kept = self(this)](const Error& error) {
                if (!error) read();
            });
        } else read();
    }

    void waitAnew() { beast::get_lowest_layer(stream).expires_after(PATIENCE); }

    void read() {
        // A parser serves one message only, while buffer stays, as it may already hold the start
        // of the next call. The limit is the widest one until the target is known.
        parser.emplace();
        parser->body_limit(Reports::LARGEST);
        waitAnew();
        http::async_read_header(stream, buffer, *parser, [this, kept = self(this)](const Error& error, std::size_t) {
            if (error == http::error::body_limit) refuse(413);
            else if (!error) readBody();
        });
    }

    // Only reports are larger than a call may be. Whatever may take much memory comes a few at a time; most calls are
    // small and never wait for that.
    void readBody() {
        const std::string target(parser->get().target());
        const bool isReport = plainPath(target).starts_with(Reports::UPLOAD);
        // The size is judged before the body is awaited. A chunked body announces no length, so it
        // counts as the most it may become: for an ordinary call 1 MiB, which is above 64 KiB and
        // needs a large-call pass.
        const std::size_t most = isReport ? Reports::LARGEST : LARGEST_CALL,
                          length = parser->chunked() ? most : parser->content_length().value_or(0);
        if (length > most) return refuse(413);
        if (length > SMALL_CALL) {
            largePass = length > LARGEST_CALL ? crowd->enterWithReport() : crowd->enterWithLargeCall();
            if (!largePass) return refuse(503);
        }
        parser->body_limit(std::max(length, LARGEST_CALL));
        waitAnew();
        http::async_read(stream, buffer, *parser, [this, kept = self(this)](const Error& error, std::size_t) {
            if (error == http::error::body_limit) refuse(413);
            else if (!error) ask();
        });
    }
    // The body may still be unread, so the connection cannot serve another call and ends after
    // this answer.
    void refuse(int status) { write({status, "", "text/plain"}, false); }

    void ask() {
        auto& message = parser->get();
        net::HttpRequest request{std::string(message.method_string()),
                                 std::string(message.target()),
                                 std::move(message.body()),
                                 {},
                                 address};
        for (const auto& field : message)
            request.headers.emplace_back(std::string(field.name_string()), std::string(field.value()));
        const auto answer = make<Promise<net::HttpAnswer>>();
        waiting = self(this);  // nothing else keeps it while the server thinks
        // The stream's deadline covers only pending operations, and none is pending now, so a
        // timer of 60000 ms watches the server. If it fires, the session goes without an answer.
        timer = loop::after(std::chrono::duration<double, std::milli>(PATIENCE).count(), on(this, &Session::giveUp));
        answer->then(on(this, &Session::onAnswer));
        if (!loop::Loop::current().guard([&] { server->request(request, answer); }))
            answer->complete({500, "", "text/plain"});
    }
    void giveUp() { waiting = nullptr; }
    void onAnswer(const Ref<Promise<net::HttpAnswer>>& answer) {
        // Holds the session until write has started an operation that keeps it. The large pass is
        // given back before the answer goes out.
        const Ref<Object> kept = std::exchange(waiting, nullptr);
        timer.cancel();
        largePass = nullptr;
        write(answer->result(), parser->get().keep_alive());
    }

    void write(const net::HttpAnswer& answer, bool staysOpen) {
        // A new response each time, so no header of the previous answer on this connection
        // lingers; 11 means HTTP/1.1.
        response = {static_cast<http::status>(answer.status), 11};
        response.set(http::field::content_type, answer.contentType);
        for (const auto& [name, value] : answer.headers) response.set(name, value);
        response.keep_alive(staysOpen);
        response.body() = answer.body;
        response.prepare_payload();
        if (parser->get().method() == http::verb::head) response.body().clear();  // its length is told all the same
        waitAnew();
        http::async_write(stream, response, [this, kept = self(this), staysOpen](const Error& error, std::size_t) {
            if (!error && staysOpen) return read();
            Error ignored;
            beast::get_lowest_layer(stream).socket().shutdown(tcp::socket::shutdown_send, ignored);
        });
    }

    Ref<net::Server> server;
    Ref<Crowd> crowd;
    std::string address;
    Crowd::Pass pass, largePass;
    Stream stream;
    beast::flat_buffer buffer;
    std::optional<http::request_parser<http::string_body>> parser;
    http::response<http::string_body> response;
    Ref<Object> waiting;
    loop::Timer timer;
};

}  // namespace

// Only a literal address can match: a host name such as localhost does not parse and gives false,
// as nothing is looked up.
bool isOwnMachine(std::string_view host) {
    Error error;
    const auto address = boost::asio::ip::make_address(host, error);
    return !error && address.is_loopback();
}

// Drops the query and the leading slashes: "//a/b?x=1" gives "a/b". For "/" the search finds
// nothing, and min turns npos into the size, so the result is empty.
std::string_view plainPath(std::string_view target) {
    target = target.substr(0, target.find('?'));
    return target.substr(std::min(target.find_first_not_of('/'), target.size()));
}

void listenForCalls(const Ref<Port>& port, const Certificate& certificate, const Ref<net::Server>& server,
                    const Ref<Crowd>& crowd) {
    if (certificate.chain.empty()) {
        port->open(crowd, [server, crowd](Visitor visitor) {
            make<Session<PlainStream>>(server, crowd, std::move(visitor))->start();
        });
        return;
    }
    // One context serves all TLS sessions of the port and is kept by the function below. TLS 1.2
    // is the least allowed, and a certificate or key that cannot be loaded throws before the port
    // opens.
    const auto context = std::make_shared<ssl::context>(ssl::context::tls_server);
    context->set_options(ssl::context::no_tlsv1 | ssl::context::no_tlsv1_1);
    context->use_certificate_chain_file(certificate.chain);
    context->use_private_key_file(certificate.key, ssl::context::pem);
    port->open(crowd, [server, crowd, context](Visitor visitor) {
        make<Session<SafeStream>>(server, crowd, std::move(visitor), *context)->start();
    });
}

}  // namespace backend
