// The game link of one client: it cuts his bytes into frames, lets him sign in, and notices when he falls silent.
#pragma once

#include "backend/transport/Allowance.h"
#include "platform/net/Server.h"
#include "poker/server/protocol/Frames.h"

namespace backend {

class Links;

class Link : public Object {
public:
    Link(Links& links, const Ref<net::Peer>& peer) : links_(links), peer_(peer) {}
    void init() override;

    const std::string& account() const { return account_; }
    void write(std::string_view bytes);
    void notice(std::string_view text) { tell(poker::GLT_SERVICE, text); }
    void close();

private:
    void onData(const std::string& bytes);
    void onClose();
    void take(const poker::GameLinkPacket& packet);
    void signIn(const poker::GameLinkPacket& packet);
    void tell(char type, std::string_view text);
    void refuse(std::string_view why);
    void waitForSilence();
    void onSilence();
    void onLongSilence();

    Links& links_;
    Ref<net::Peer> peer_;
    std::string account_;
    poker::FrameReader frames_;
    Allowance commands_{20, 60};
    loop::Timer timer_, end_;
};

}  // namespace backend
