#include "platform/device/DeviceServer.h"

#include "platform/base/Codecs.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace device {

namespace {

struct Question : Object {
    Question(std::string_view where, net::Fields what, const Handler& asker)
        : path(where), fields(std::move(what)), answer(asker) {
        for (const std::string_view end : {net::IO_ERROR, net::SECURITY_ERROR})
            loader->addEventListener(end, on(this, &Question::failed));
        loader->addEventListener(net::COMPLETE, on(this, &Question::complete));
        send();
    }
    void send() {
        const std::string url = Application::current().settings().server + "device/" + path;
        loader->load({.url = url, .method = "POST", .body = net::encodeForm(fields)});
    }
    void complete(const std::string& body);
    void decided(bool isWanted);
    void failed() { finish({}); }
    void finish(const Value& value);

    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
    std::string path;
    net::Fields fields;
    Handler answer;
};

struct Questions : Object {
    std::vector<Ref<Question>> open;
    Handler asker;
};

void Question::complete(const std::string& body) {
    const Value value = Value::tryParse(body).value_or(Value());
    if (!value.has("question")) return finish(value);
    const Handler& asker = loop::shared<Questions>().asker;
    asker ? asker(value["question"], on(this, &Question::decided)) : decided(false);
}

void Question::decided(bool isWanted) {
    if (!isWanted) return finish(Value::map({{"error", "cancelled"}}));
    fields.emplace_back("confirmed", "1");
    send();
}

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

void setAsker(const Handler& asker) { loop::shared<Questions>().asker = asker; }

std::string deviceId() {
    const std::string path = files::inside(files::Folder::STORAGE, "device");
    if (const auto known = files::read(path); known && !known->empty()) return *known;
    const std::string fresh = base::hex(base::secureRandomBytes(16));
    files::write(path, fresh);
    return fresh;
}

}  // namespace device
