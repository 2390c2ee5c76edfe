/*
 * Turns a report into a multipart form and posts it to the error storage. Each Upload keeps its
 * own form and its place in the files, and stays in the shared Uploads list until it is answered
 * or has failed. With async it handles one piece of a file per turn of the loop, otherwise all of
 * them before start returns. Both ways meet in post, and the outcome goes to the callback.
 */
#include "poker/tracking/reports/ErrorDataSaver.h"

#include <fmt/format.h>

#include "platform/base/Codecs.h"
#include "platform/base/Convert.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/base/Texts.h"
#include "platform/net/UrlLoader.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

// The boundary must not occur in the content, and nobody searches for it there. Among 26^32
// possible texts a match is practically ruled out.
std::string randomBoundary() {
    std::string letters(32, 'a');
    for (char& letter : letters) letter = static_cast<char>('a' + base::random().below(26));
    return letters;
}

// A quote would end the file name early and a line break would end the header: a"b.log becomes
// a%22b.log.
std::string quoted(std::string text) {  // for a header line
    for (const auto& [sign, code] : {std::pair("\"", "%22"), {"\r", "%0D"}, {"\n", "%0A"}})
        text = base::replaceAll(std::move(text), sign, code);
    return text;
}

// A multipart form in the making.
struct Form {
    std::string boundary = randomBoundary(), body;

    void add(std::string_view name, std::string_view content, const std::string* fileName = nullptr) {
        body += fmt::format("--{}\r\nContent-Disposition: form-data; name=\"{}\"", boundary, name);
        if (fileName)
            body += fmt::format("; filename=\"{}\"\r\nContent-Type: application/octet-stream", quoted(*fileName));
        body.append("\r\n\r\n").append(content).append("\r\n");
    }
};

struct Upload;
struct Uploads : Object {  // nobody else keeps what is on its way
    std::vector<Ref<Upload>> all;
};

struct Upload : Object {
    static constexpr std::size_t PIECE = 65536;  // so much of a log in one turn

    Upload(const IErrorReport& report, Handler handler)
        : callback(std::move(handler)), address(ErrorsLogger::pathToErrorStorageFile()), files(report.filesList()) {
        form.add("folder", "log/");
        form.add("reportId", report.reportId());
        const Ref<IErrorInfo>& info = report.errorInfo();
        // Mail fields go along only once initDetails has run on the info; before that its subject
        // and details are incomplete.
        if (!info || !info->needSendMailsBodyAndSubject()) return;
        // Set before mailsBody is called below, which puts this path into its link.
        info->reportPagePath = ErrorsLogger::pathToErrorStorage() + "log/" + report.reportId() + "/index.html";
        form.add("mailSubject", Secrets::clean(info->mailSubject()));
        form.add("mailBody", Secrets::clean(info->mailsBody()));
    }

    void start(bool async) {
        if (async) return later();
        while (!files.empty()) addPiece();
        post();
    }
    void later() { loop::after(0, on(this, &Upload::step)); }
    // No caller is left to catch what is thrown in a later turn, so it ends in failed and the
    // callback still hears of it.
    void step() try {
        if (files.empty()) return post();
        addPiece();
        later();
    } catch (const std::exception& error) {  // makes no report of its own
        failed(error.what());
    }

    void addPiece() {
        const FilePart& file = files.front();
        if (file.kind == FilePart::FINISHED) return addFile(file.fileContent);
        const std::string_view rest = std::string_view(file.fileContent).substr(done);
        // The piece runs up to the first line break at or after PIECE, or to the end if there is
        // none. With breaks at 65000 and 65600 it has 65600 characters, and the second break opens
        // the next piece.
        const std::string_view piece = rest.substr(0, rest.find('\n', PIECE));  // no secret is cut in two
        // Counts the raw text, as cleaning may change the length.
        done += piece.size();
        const std::string cleaned = Secrets::clean(piece);
        if (file.kind == FilePart::COMPRESSED_LOG) packer->add(cleaned);
        else log += cleaned;
        // True for the last piece, and at once for an empty log, which is still sent as an empty
        // file.
        if (piece.size() == rest.size()) addFile(file.kind == FilePart::LOG ? log : packer->finish());
    }
    void addFile(std::string_view content) {
        const std::string name = files.front().fileName;
        form.add("Filename", name);
        form.add("Filedata[]", content, &name);
        // Only now, because content may point into this very entry.
        files.erase(files.begin());
        hasFiles = true;
        log.clear();
        done = 0;
        // Each file needs its own gzip stream; the old one may be finished.
        packer = std::make_unique<base::Gzip>();
    }

    void post() {
        constexpr double LONGEST_MS = 120000;
        if (hasFiles) form.add("Upload", "Submit Query");
        form.body += "--" + form.boundary + "--";
        loader->addEventListener(net::COMPLETE, on(this, &Upload::answered));
        loader->addEventListener(net::IO_ERROR, on(this, &Upload::failed));
        loader->addEventListener(net::SECURITY_ERROR, on(this, &Upload::failed));
        // Moves the body out of the form, so post can run only once per upload. The boundary stays
        // and must be the one used in the body.
        loader->load({.url = address,
                      .method = "POST",
                      .body = std::move(form.body),
                      .contentType = "multipart/form-data; boundary=" + form.boundary,
                      .timeoutMs = LONGEST_MS});
    }
    void answered(std::string text) {
        Value record = Value::map();
        for (const auto& [name, value] : net::decodeForm(text)) record.set(name, value);
        // An answer such as "result=1" without result_text counts as a failure, too.
        if (!record.has("result") || !record.has("result_text")) return failed("The answer is none of the storage.");
        end();
        callback(record);
    }
    void failed(std::string reason) {
        base::log("Reports", LogLevel::WARN, "A report was not stored:", reason);
        end();
        // The second argument marks the failure; a success passes the record alone.
        callback(Value(reason), true);
    }
    void end() {
        std::erase_if(loop::shared<Uploads>().all, [&](const Ref<Upload>& upload) { return upload.get() == this; });
    }

    Handler callback;
    std::string address;
    std::vector<FilePart> files;
    Form form;
    std::size_t done = 0;  // of the first file
    std::string log;
    std::unique_ptr<base::Gzip> packer = std::make_unique<base::Gzip>();
    bool hasFiles = false;
    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
};

}  // namespace

void ErrorDataSaver::doSend(const IErrorReport& report, const Handler& callback, bool async) {
    const auto upload = make<Upload>(report, callback);
    // Must come before start: after doSend returns, this list is what keeps the upload alive.
    loop::shared<Uploads>().all.push_back(upload);
    upload->start(async);
}

}  // namespace poker
