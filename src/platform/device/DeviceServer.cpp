#include "platform/device/DeviceServer.h"

#include "platform/base/Codecs.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace device {

namespace {

struct Question : Object {
    Question(std::string_view path, const net::Fields& fields, const Handler& asker) : answer(asker) {
        for (const std::string_view end : {net::IO_ERROR, net::SECURITY_ERROR})
            loader->addEventListener(end, on(this, &Question::failed));
        loader->addEventListener(net::COMPLETE, on(this, &Question::complete));
        const std::string url = Application::current().settings().server + "device/" + std::string(path);
        loader->load({.url = url, .method = "POST", .body = net::encodeForm(fields)});
    }
    void complete(std::string body) { finish(Value::tryParse(body).value_or(Value())); }
    void failed() { finish({}); }
    void finish(const Value& value);

    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
    Handler answer;
};

struct Questions : Object {
    std::vector<Ref<Question>> open;
};

void Question::finish(const Value& value) {
    const Ref<Object> kept = self(this);
    std::erase(loop::shared<Questions>().open, kept);
    answer(value);
}

}  // namespace

void askServer(std::string_view path, net::Fields fields, const Handler& answer) {
    fields.emplace_back("device", deviceId());
    loop::shared<Questions>().open.push_back(make<Question>(path, fields, answer));
}

std::string deviceId() {
    const std::string path = files::inside(files::Folder::STORAGE, "device");
    if (const auto known = files::read(path); known && !known->empty()) return *known;
    const std::string fresh = base::hex(base::secureRandomBytes(16));
    files::write(path, fresh);
    return fresh;
}

}  // namespace device
