// Error reports that the game uploads: a folder of files for each.
#pragma once

#include "backend/Settings.h"
#include "platform/net/Server.h"

namespace backend {

class Reports {
public:
    explicit Reports(const Settings& settings) : settings_(settings) {}
    net::HttpAnswer store(const net::HttpRequest& request) const;
    net::HttpAnswer get(std::string_view path) const;  // below "errors/log/"

private:
    std::string folder() const;
    const Settings& settings_;
};

// The parts of a multipart form in their order: name, file name and content. None when it is broken.
struct FormPart {
    std::string name, fileName, content;
};
std::optional<std::vector<FormPart>> readMultipart(std::string_view contentType, std::string_view body);

}  // namespace backend
