/*
 * Sends a form and keeps its post in a shared set until it completes or its repeats are used up. A
 * failure loads the same request again after a pause.
 */
#include "poker/tracking/Posts.h"

#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace poker {

namespace {

struct Post : Object {
    Post(const std::string& address, const net::Fields& form, int count, const Handler& asker)
        : request{.url = address, .method = "POST", .body = net::encodeForm(form)}, repeats(count), failed(asker) {
        loader->addEventListener(net::COMPLETE, on(this, &Post::end));
        for (const std::string_view failure : {net::IO_ERROR, net::SECURITY_ERROR})
            loader->addEventListener(failure, on(this, &Post::onFailure));
    }
    void load() { loader->load(request); }
    void onFailure(std::string reason);
    void end();

    net::Request request;
    int repeats;
    Handler failed;
    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
};

// Holds a reference to each post underway, since send() gives up its own on return.
struct PostsUnderway : Object {
    std::set<Ref<Post>> all;
};

void Post::onFailure(std::string reason) {
    constexpr double PAUSE = 333;
    // The first load is not a repeat: with repeats at 2 a form is loaded up to three times before
    // the failure is told.
    if (repeats-- > 0) return void(loop::after(PAUSE, on(this, &Post::load)));
    end();
    failed(reason);
}

void Post::end() { loop::shared<PostsUnderway>().all.erase(self(this)); }

}  // namespace

void Posts::send(const std::string& address, const net::Fields& form, int repeats, const Handler& failed) {
    if (address.empty()) return;
    const auto post = make<Post>(address, form, repeats, failed);
    // Inserted before loading: a post that ended within load() would otherwise be added after its
    // removal and stay.
    loop::shared<PostsUnderway>().all.insert(post);
    post->load();
}

}  // namespace poker
