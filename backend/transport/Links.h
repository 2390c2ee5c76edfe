// All clients on the game link, by their accounts.
#pragma once

#include "backend/Settings.h"
#include "backend/transport/Link.h"

namespace backend {

class Links {
public:
    // Who decides what the clients may do.
    struct Office {
        virtual ~Office() = default;
        virtual bool mayEnter(const std::string& account, std::string_view password) = 0;
        virtual void onSignedIn(const std::string& account) = 0;
        virtual void onCommand(const std::string& account, const std::string& to, const std::string& line) = 0;
        virtual void onLeft(const std::string& account) = 0;
    };

    Links(Office& office, const Settings& settings) : office_(office), settings_(settings) {}
    ~Links();

    void connected(const Ref<net::Peer>& peer);
    bool isOnline(const std::string& account) const { return signedIn_.contains(account); }
    std::vector<std::string> online() const;

    // Dropped while he is away. It leaves with the next flush(), so that nobody hears of what did not happen.
    void send(const std::string& account, std::string_view from, const Value& action);
    void flush();
    void drop() { waiting_.clear(); }

private:
    friend class Link;
    bool mayEnter(const std::string& account, std::string_view password);
    void onSignedIn(Link& link);
    void onCommand(const std::string& account, const std::string& to, const std::string& line);
    void onClosed(Link& link);

    Office& office_;
    const Settings& settings_;
    std::set<Ref<Link>> all_;
    std::map<std::string, Link*, std::less<>> signedIn_;
    std::map<std::string, std::string> waiting_;  // frames, by account
};

}  // namespace backend
