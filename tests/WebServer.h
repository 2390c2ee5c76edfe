// A web server in the process that answers from a table and remembers what it was asked for.
#pragma once

#include "platform/loop/Loop.h"
#include "platform/net/Server.h"

struct WebServer : net::Server {
    std::map<std::string, net::HttpAnswer, std::less<>> pages;  // by path; a status of 0 never answers, none is a 404
    std::vector<net::HttpRequest> asked;

    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        asked.push_back(request);
        const auto page = pages.find(request.path);
        if (page == pages.end()) answer->complete({.status = 404});
        else if (page->second.status) answer->complete(page->second);
    }
    void connected(int, const Ref<net::Peer>&) override {}
    std::size_t countOf(std::string_view path) const {
        return static_cast<std::size_t>(std::ranges::count(asked, path, &net::HttpRequest::path));
    }
};
