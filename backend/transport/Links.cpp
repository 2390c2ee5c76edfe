/*
 * Keeps each connection alive in one set and maps every signed-in account to the single link that
 * speaks for it. Actions gather as encoded frames per account until flush() writes them in one
 * piece. Sign-ins, commands and departures go on to the office.
 */
#include "backend/transport/Links.h"

namespace backend {

Links::~Links() {
    for (const Ref<Link>& link : all_) link->release();
}

void Links::connected(const Ref<net::Peer>& peer) {
    if (settings_.flag("link.refuse")) return peer->close();
    all_.insert(make<Link>(*this, peer));
}

std::vector<std::string> Links::online() const {
    std::vector<std::string> accounts;
    for (const auto& [account, link] : signedIn_) accounts.push_back(account);
    return accounts;
}

void Links::send(const std::string& account, std::string_view from, const Value& action) {
    if (isOnline(account)) waiting_[account] += poker::encodeFrame(from, account, poker::GLT_PAYLOAD, action.write());
}

void Links::flush() {
    // The queue is emptied first, so what is sent during the writes waits for the next flush.
    for (const auto& [account, frames] : std::exchange(waiting_, {}))
        if (const auto link = signedIn_.find(account); link != signedIn_.end()) link->second->write(frames);
}

bool Links::mayEnter(const std::string& account, std::string_view password) {
    return office_.mayEnter(account, password);
}

void Links::onSignedIn(Link& link) {
    if (const auto old = signedIn_.find(link.account()); old != signedIn_.end()) {
        // This reference keeps the old link alive until it is closed, whatever happens to all_
        // meanwhile.
        const Ref<Link> first = self(old->second);
        signedIn_.erase(old);  // he has not left, he has moved
        first->notice(poker::GLB_SERVICE_SECOND_AUTH);
        first->close();
    }
    signedIn_[link.account()] = &link;
    office_.onSignedIn(link.account());
}

void Links::onCommand(const std::string& account, const std::string& to, const std::string& line) {
    office_.onCommand(account, to, line);
}

void Links::onClosed(Link& link) {
    const auto found = signedIn_.find(link.account());
    // A link that was replaced no longer matches the entry, so its closing does not report the
    // account as gone.
    const bool hasLeft = found != signedIn_.end() && found->second == &link;
    if (hasLeft) signedIn_.erase(found);
    all_.erase(self(&link));
    if (hasLeft) office_.onLeft(link.account());
}

}  // namespace backend
