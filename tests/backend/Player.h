// Somebody who plays through the backend's own doors: signed calls, and lines on the game link.
#pragma once

#include "Books.h"
#include "World.h"
#include "backend/Doors.h"
#include "platform/base/Codecs.h"
#include "platform/files/Files.h"
#include "platform/net/Socket.h"
#include "platform/net/UrlLoader.h"
#include "poker/server/protocol/Frames.h"

namespace base {
// Lets a failed comparison print the value as JSON.
inline std::ostream& operator<<(std::ostream& out, const Value& value) { return out << value.write(); }
}  // namespace base

namespace backend {

// Turns the backend's asynchronous answers into plain calls: each call sends something and runs
// the loop until the listeners below have noted the answer. signIn() must come before connect(),
// because it fetches the id and the password with which the game link is opened.
struct Player : Object {
    explicit Player(std::string deviceId = "d1") : device(std::move(deviceId)) {
        loader->addEventListener(net::HTTP_STATUS, on(this, &Player::onStatus));
        loader->addEventListener(net::COMPLETE, on(this, &Player::onAnswer));
        loader->addEventListener(net::IO_ERROR, on(this, &Player::onError));
        socket->addEventListener(net::DATA, on(this, &Player::onData));
        socket->addEventListener(net::CLOSED, on(this, &Player::onClosed));
    }

    // Calls

    static std::string formOf(const Value& fields) {
        const std::string file = files::path(files::Folder::PACKAGE) + "/assets/deployment.json";
        // Read from the package once and then shared by all players.
        static const std::string salt = *(*Value::tryParse(*files::read(file)))["signing_salt"].asText();
        // The signature covers the base64 text followed by the salt, so exactly this text must be
        // sent. Encoding for the form comes after it.
        const std::string params = base::base64(fields.write());
        return net::encodeForm({{"params", params}, {"snsig", base::md5(params + salt)}});
    }
    // The response; the whole answer lies in "answer".
    Value call(const std::string& path, Value fields = Value::map()) {
        // The running number makes each form different. Without it two equal calls would be the
        // same form, which the backend answers from memory for a while.
        fields.set("method", path).set("r", ++calls);
        if (!id.empty()) fields.set("userId", id).set("sessionkey", key);
        return post(path, formOf(fields));
    }
    // Clears what the last call left, sends the form and waits. After a network error the wait
    // ends as well, with an empty answer.
    Value post(const std::string& path, const std::string& form) {
        status = 0;
        isDone = false;
        answer = {};
        loader->load({.url = "http://poker.invalid/" + path, .method = "POST", .body = form});
        loop::Loop::current().runUntil([this] { return isDone; });
        return answer["response"];
    }
    bool succeeded() const { return answer["success"] == Value(true); }

    Value signIn() {
        const Value info = Value::map({{"deviceInfo", Value::map({{"UID", device}}).write()}});
        // call() writes its own fields into what it is given, so each call gets a copy.
        const Value login = call("auth/login", info.deepCopy());
        // Expects to be let in. A test in which the sign-in has to fail uses call("auth/login")
        // and asks succeeded().
        id = *login["userId"].asText();
        key = *login["sessionkey"].asText();
        const Value data = call("user/getLoginData", info.deepCopy());
        password = *data["user"]["password"].asText();
        chips = *data["user"]["chips"].asNumber();
        return data;
    }

    // The game link

    void connect() {
        socket->connect("poker.invalid", poker::DEFAULT_PORT);
        loop::Loop::current().runUntil([this] { return socket->connected(); });
        socket->write(poker::encodeFrame(id, poker::GL_SERVICE, poker::GLT_AUTH, password));
        // Ends with the welcome or with a closed link. Whoever expects a refusal has to look at
        // isIn.
        loop::Loop::current().runUntil([this] { return isIn || !socket->connected(); });
    }
    void disconnect() {
        socket->close();
        isIn = false;
    }
    void say(std::string_view to, std::string_view line) {
        socket->write(poker::encodeFrame(id, to, poker::GLT_PAYLOAD, line));
    }
    // The next message of this kind, after those that were taken before.
    Value hear(std::string_view action) {
        // Messages before the one that is found are thrown away, so a test must ask for them in
        // the order in which they come. What it skips is still in the log.
        Value found = Value();
        loop::Loop::current().runUntil([&] {
            while (!messages.empty() && found.isMissing()) {
                if (messages.front()["a"] == Value(action)) found = messages.front();
                messages.pop_front();
            }
            return !found.isMissing();
        });
        return found;
    }

    void onStatus(int code) { status = code; }
    void onAnswer(const std::string& body) {
        // A body that is no JSON, such as a plain file, leaves the answer missing but still ends
        // the wait.
        answer = Value::tryParse(body).value_or(Value());
        isDone = true;
    }
    void onError() { isDone = true; }
    void onData(const std::string& bytes) {
        frames.add(bytes);
        // One delivery may hold several packets or a part of one. The reader keeps the rest until
        // more bytes come.
        while (const auto packet = frames.next()) {
            if (packet->type == poker::GLT_AUTH_OK) isIn = true;
            if (packet->type == poker::GLT_SERVICE) notices.push_back(*packet->body);
            if (packet->type != poker::GLT_PAYLOAD) continue;
            // Once true it stays true: the password or the session key has come back in a message.
            hasSeenSecret |=
                packet->body->find(password) != std::string::npos || packet->body->find(key) != std::string::npos;
            Value message = *Value::tryParse(packet->body.value());
            // Added here, so that tests can see which table or service has spoken.
            message.set("sender", packet->from);
            log.push_back(message);
            messages.push_back(message);
        }
    }
    void onClosed() { isIn = false; }

    std::string device, id, key, password;
    double chips = 0;
    int calls = 0, status = 0;
    bool isDone = false, isIn = false, hasSeenSecret = false;
    Value answer;
    // The messages that hear() has not reached yet. The log below keeps them all.
    std::deque<Value> messages;
    std::vector<Value> log;
    std::vector<std::string> notices;
    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
    Ref<net::Socket> socket = make<net::Socket>();
    poker::FrameReader frames;
};

// The whole backend behind its doors, so that a test may also look into its books.
struct CasinoTest : World {
    // The doors are a member and exist by now, so they can be served at once.
    CasinoTest() { net::serve("poker.invalid", doors, 40); }
    void set(std::initializer_list<base::Entry> settings) { casino.set(Value::map(settings)); }
    Chips house() { return casino.book.in(HOUSE); }
    Chips chipsOf(const Ref<Player>& player) { return casino.book.balance(player->id); }

    // Must stand before the casino, which is a reference into them.
    Ref<Doors> doors =
        make<Doors>(Value::map({{"seed", 7}, {"data", ""}, {"store", "confirm"}, {"social", "sign_in"}}));
    Casino& casino = doors->casino();
    Ref<Player> me = make<Player>();
};

}  // namespace backend
