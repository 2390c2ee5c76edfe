// The files that the game downloads: pictures of the art tool, texts and settings made here.
#pragma once

#include "backend/Settings.h"
#include "backend/content/Panels.h"
#include "platform/net/Server.h"

namespace backend {

class Content {
public:
    explicit Content(const Settings& settings) : settings_(settings) {}
    net::HttpAnswer get(std::string_view path);  // below "cdn/"

private:
    std::optional<std::string> made(const std::string& path) const;

    const Settings& settings_;
    Panels panels_;
};

// The pieces of a path from outside, joined anew; none when it leads out of its folder.
std::optional<std::string> safePath(std::string_view path);
std::string contentType(std::string_view path);
std::string besideProgram(const std::string& path);  // unless it is absolute

}  // namespace backend
