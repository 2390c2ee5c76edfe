// Error reports that the game uploads: a folder of files for each.
#pragma once

#include "backend/Settings.h"
#include "platform/base/Promise.h"
#include "platform/net/Server.h"

namespace backend {

class Reports : public Object {
public:
    static constexpr std::string_view UPLOAD = "tools/error/loadErrorReportFiles.php";  // where they come in
    static constexpr std::size_t LARGEST = 20 << 20;

    explicit Reports(const Settings& settings) : settings_(settings) {}
    void store(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer);  // once it is safe
    net::HttpAnswer get(std::string_view path, const std::string& address) const;              // below "errors/log/"
    std::string fileOf(std::string_view path) const;                                           // empty: there is none

private:
    struct Upload {
        std::string contentType, body;
        Ref<Promise<net::HttpAnswer>> answer;
    };
    struct Outcome {
        net::HttpAnswer answer{.status = 500};
        std::uint64_t used = 0;
    };
    static Outcome write(const Upload& upload, const std::string& folder, std::uint64_t most,
                         std::optional<std::uint64_t> used);
    std::string folder() const;
    void writeNext();
    void onWritten(const Outcome& outcome);

    const Settings& settings_;
    std::deque<Ref<const Upload>>
        waiting_;             // one is written at a time, and leaves room for others who work beside the loop
    std::uint64_t used_ = 0;  // bytes of all reports
    double measured_ = -INFINITY;
};

// The parts of a multipart form in their order: name, file name and content. None when it is broken.
struct FormPart {
    std::string name, fileName, content;
};
std::optional<std::vector<FormPart>> readMultipart(std::string_view contentType, std::string_view body);

}  // namespace backend
