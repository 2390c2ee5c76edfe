/*
 * Loads pictures through one queue for the loop, so that only a few requests run at a time.
 * loadPicture() adds to it, next() starts loaders while there is room, and complete bytes are
 * decoded beside the loop before the handler gets them. Both outcomes of a request pass through
 * take(), which frees its place.
 */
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
        // Set from the status, which is told before the outcome: true after a 404, false when no
        // answer came.
        bool isRefused = false;
    };

    void add(Wanted wanted) {
        waiting.push_back(std::move(wanted));
        next();
    }
    void next() {
        while (running.size() < AT_ONCE && !waiting.empty()) {
            const Wanted wanted = std::move(waiting.front());
            waiting.pop_front();
            // Nobody waits for this one any more, so it takes no place.
            if (wanted.handler.isDead()) continue;
            const auto loader = make<UrlLoader>();
            loader->addEventListener(COMPLETE, on(this, &Queue::complete));
            loader->addEventListener(IO_ERROR, on(this, &Queue::failed));
            loader->addEventListener(SECURITY_ERROR, on(this, &Queue::failed));
            // Entered before load(), as find() is used without a check for a missing entry.
            running.push_back({loader, wanted.handler});
            loader->addEventListener(HTTP_STATUS, on(this, &Queue::hearStatus));
            loader->load({.url = wanted.url, .silenceMs = SILENCE_MS});
        }
    }
    void hearStatus(Event& event, int status) { find(event.target)->isRefused = status >= 400; }
    void complete(Event& event, Ref<std::string> bytes) {
        // take() gives the place to the next request already, so decoding holds up no loading.
        loop::Loop::current().beside([bytes] { return Any(gpu::decodeOnThread(*bytes)); },
                                     on(this, &Queue::decoded).with(take(event.target).handler, bytes));
    }
    void decoded(Ref<Picture> picture, Handler handler, Ref<std::string> bytes) {
        // The last argument is true: the server did answer, and the same bytes would fail again.
        if (picture) handler(picture, bytes);
        else handler(picture, IO_ERROR, "This is no picture.", true);
    }
    void failed(Event& event, std::string reason) {
        const Loading loading = take(event.target);
        loading.handler(Ref<Picture>(), event.type, reason, loading.isRefused);
    }
    std::vector<Loading>::iterator find(const Object* loader) {
        return std::ranges::find(running, loader, [](const Loading& loading) { return loading.loader.get(); });
    }
    Loading take(const Object* loader) {
        const auto found = find(loader);
        // A copy, since erase() and the push in next() move the entries. It also keeps the loader
        // alive while its event is still being raised.
        const Loading loading = *found;
        running.erase(found);
        next();
        return loading;
    }

    std::deque<Wanted> waiting;
    std::vector<Loading> running;
};

}  // namespace

void loadPicture(const std::string& url, const Handler& handler) { loop::shared<Queue>().add({url, handler}); }

Ref<Picture> pictureOf(const Any& data) { return data.as<Ref<Picture>>(); }

}  // namespace net
