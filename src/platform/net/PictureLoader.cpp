#include "platform/net/PictureLoader.h"

#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace net {

namespace {

struct Queue : Object {
    static constexpr std::size_t AT_ONCE = 6;
    struct Wanted {
        std::string url;
        Handler handler;
    };
    struct Loading {
        Ref<UrlLoader> loader;
        Handler handler;
    };

    void add(Wanted wanted) {
        waiting.push_back(std::move(wanted));
        next();
    }
    void next() {
        while (running.size() < AT_ONCE && !waiting.empty()) {
            const Wanted wanted = std::move(waiting.front());
            waiting.pop_front();
            if (wanted.handler.isDead()) continue;
            const auto loader = make<UrlLoader>();
            loader->addEventListener(COMPLETE, on(this, &Queue::complete));
            loader->addEventListener(IO_ERROR, on(this, &Queue::failed));
            loader->addEventListener(SECURITY_ERROR, on(this, &Queue::failed));
            running.push_back({loader, wanted.handler});
            loader->load({.url = wanted.url});
        }
    }
    void complete(Event& event, Ref<const std::string> bytes) {
        const Handler handler = take(event.target);
        if (const Ref<Picture> picture = gpu::decodePicture(*bytes)) handler(picture);
        else handler(picture, IO_ERROR, "This is no picture.");
    }
    void failed(Event& event, std::string reason) { take(event.target)(Ref<Picture>(), event.type, reason); }
    Handler take(const Object* loader) {
        const auto found =
            std::ranges::find_if(running, [&](const Loading& loading) { return loading.loader.get() == loader; });
        const Handler handler = found->handler;
        running.erase(found);
        next();
        return handler;
    }

    std::deque<Wanted> waiting;
    std::vector<Loading> running;
};

}  // namespace

void loadPicture(const std::string& url, const Handler& handler) { loop::shared<Queue>().add({url, handler}); }

Ref<Picture> pictureOf(const Any& data) { return data.as<Ref<Picture>>(); }

}  // namespace net
