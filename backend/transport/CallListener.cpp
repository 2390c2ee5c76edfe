#include <boost/asio/ssl.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>
#include <boost/beast/ssl.hpp>

#include "backend/transport/Accept.h"

namespace backend {

namespace {

namespace beast = boost::beast;
namespace http = beast::http;
namespace ssl = boost::asio::ssl;

constexpr std::size_t LARGEST_REQUEST = 21 << 20;
constexpr auto PATIENCE = std::chrono::seconds(60);

using PlainStream = beast::tcp_stream;
using SafeStream = beast::ssl_stream<beast::tcp_stream>;

template <class Stream> struct Session : Object {
    template <class... Args> Session(const Ref<net::Server>& asked, Args&&... args)
        : server(asked), stream(std::forward<Args>(args)...) {}

    void start() {
        if constexpr (std::same_as<Stream, SafeStream>) {
            beast::get_lowest_layer(stream).expires_after(PATIENCE);
            stream.async_handshake(ssl::stream_base::server, [this, kept = self(this)](const Error& error) {
                if (!error) read();
            });
        } else read();
    }

    void read() {
        parser.emplace();
        parser->body_limit(LARGEST_REQUEST);
        beast::get_lowest_layer(stream).expires_after(PATIENCE);
        http::async_read(stream, buffer, *parser, [this, kept = self(this)](const Error& error, std::size_t) {
            if (error == http::error::body_limit) return write({413, "", "text/plain"}, false);
            if (!error) ask();
        });
    }

    void ask() {
        const auto& message = parser->get();
        net::HttpRequest request{
            std::string(message.method_string()), std::string(message.target()), message.body(), {}};
        for (const auto& field : message)
            request.headers.emplace_back(std::string(field.name_string()), std::string(field.value()));
        const auto answer = make<Promise<net::HttpAnswer>>();
        waiting = self(this);  // nothing else keeps it while the server thinks
        timer = loop::after(std::chrono::duration<double, std::milli>(PATIENCE).count(), on(this, &Session::giveUp));
        answer->then(on(this, &Session::onAnswer));
        if (!loop::Loop::current().guard([&] { server->request(request, answer); }))
            answer->complete({500, "", "text/plain"});
    }
    void giveUp() { waiting = nullptr; }
    void onAnswer(const Ref<Promise<net::HttpAnswer>>& answer) {
        const Ref<Object> kept = std::exchange(waiting, nullptr);
        timer.cancel();
        write(answer->result(), parser->get().keep_alive());
    }

    void write(const net::HttpAnswer& answer, bool staysOpen) {
        response = {static_cast<http::status>(answer.status), 11};
        response.set(http::field::content_type, answer.contentType);
        response.keep_alive(staysOpen);
        response.body() = answer.body;
        response.prepare_payload();
        http::async_write(stream, response, [this, kept = self(this), staysOpen](const Error& error, std::size_t) {
            if (!error && staysOpen) return read();
            Error ignored;
            beast::get_lowest_layer(stream).socket().shutdown(tcp::socket::shutdown_send, ignored);
        });
    }

    Ref<net::Server> server;
    Stream stream;
    beast::flat_buffer buffer;
    std::optional<http::request_parser<http::string_body>> parser;
    http::response<http::string_body> response;
    Ref<Object> waiting;
    loop::Timer timer;
};

}  // namespace

bool isOwnMachine(std::string_view host) {
    Error error;
    const auto address = boost::asio::ip::make_address(host, error);
    return !error && address.is_loopback();
}

void listenForCalls(const Place& place, const Certificate& certificate, const Ref<net::Server>& server) {
    if (certificate.chain.empty()) {
        make<Acceptor>(place, [server](tcp::socket socket) {
            make<Session<PlainStream>>(server, std::move(socket))->start();
        })->accept();
        return;
    }
    const auto context = std::make_shared<ssl::context>(ssl::context::tls_server);
    context->set_options(ssl::context::no_tlsv1 | ssl::context::no_tlsv1_1);
    context->use_certificate_chain_file(certificate.chain);
    context->use_private_key_file(certificate.key, ssl::context::pem);
    make<Acceptor>(place, [server, context](tcp::socket socket) {
        make<Session<SafeStream>>(server, std::move(socket), *context)->start();
    })->accept();
}

}  // namespace backend
