/*
 * Plays the device services, such as start, billing, login, web pages and notifications, against a
 * small server inside the process and programs put in place of the desktop's own. The fixture
 * points the application at "device.invalid", where Store answers form requests, and Diary writes
 * down what the listeners hear. Requests are answered through the loop, so a test has to advance
 * the clock between a call and its check. What is compared is mostly the whole text of the diary,
 * so an extra or doubled event fails as well.
 */
#include <unistd.h>

#include <filesystem>

#include "DesktopProgram.h"
#include "OwnFolder.h"
#include "World.h"
#include "platform/base/Convert.h"
#include "platform/device/Application.h"
#include "platform/device/Billing.h"
#include "platform/device/DeviceServer.h"
#include "platform/device/Notifications.h"
#include "platform/device/SocialNetwork.h"
#include "platform/files/Files.h"
#include "platform/net/Server.h"

namespace {

// Sells everything and keeps it open until it is consumed.
struct Store : net::Server {
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const net::Fields form = net::decodeForm(request.body);
        // A field that was not sent reads as an empty string, so no branch below matches it by
        // accident.
        const auto field = [&](std::string_view name) {
            const auto found =
                std::ranges::find(form, name, [](const auto& entry) { return std::string_view(entry.first); });
            return found == form.end() ? std::string() : found->second;
        };
        // Requests that need no data, such as "consume", are answered with an empty map.
        Value result = Value::map();
        if (field("do") == "sell")
            result = Value::map({{"receipt", Value::map({{"signedData", R"({"orderId":"O-1"})"}})}});
        // The sale is kept in the same form in which it was answered, so "open" later returns the
        // very same receipt.
        if (field("do") == "sell") purchases.push_back(result);
        if (field("do") == "consume" && field("orderId") == "O-1") purchases.clear();
        if (field("do") == "open") result = Value::map({{"purchases", Value::list(purchases)}});
        // The refusal is part of the body; the HTTP status stays 200.
        if (field("do") == "sign_in") result = Value::map({{"error", "cancelled"}});
        answer->complete({200, result.write()});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    // The space in the folder name is there on purpose: it has to be escaped when the path becomes
    // a file address.
    std::string fileOf(std::string_view path) const override { return "/tmp/a b" + std::string(path); }
    base::List purchases;
};

struct Diary : Object {
    void hear(Event& event, std::string text) { lines += event.type + " " + text + "\n"; }
    void invoked(Ref<const device::Invocation> invocation) { lines += invocation->reason + " "; }
    void loggedIn(Ref<const device::LogInAnswer> answer) { lines += answer->cancelled ? "cancelled" : "other"; }
    std::string lines;
};

struct DeviceTest : World {
    const OwnFolder folder;
    Ref<Diary> diary = make<Diary>();
    Ref<Store> store = make<Store>();
    void SetUp() override {
        files::setRoot(folder);
        net::serve("device.invalid", store);
        device::Application::current().setSettings({.server = "http://device.invalid/"});
    }
};

TEST_F(DeviceTest, TheFirstListenerHearsHowTheGameWasStarted) {
    device::Application& application = device::Application::current();
    // Time passes without a listener, so the start has to be kept for the first one that
    // registers.
    advance(1000);
    application.addEventListener(device::INVOKE, on(diary.get(), &Diary::invoked));
    advance(100);
    EXPECT_EQ(diary->lines, "standard ");
    // After the clock's dispose signal the start counts as new, and the listener that is still
    // registered hears of it a second time.
    clock->atDispose().dispatch();
    advance(100);
    EXPECT_EQ(diary->lines, "standard standard ");
}

TEST_F(DeviceTest, PurchasesStayOpenUntilTheyAreConsumed) {
    device::Billing& billing = device::Billing::current();
    for (const auto event : {device::PURCHASE_SUCCESS, device::PURCHASE_ERROR, device::RESTORE_INFORMATION})
        billing.addEventListener(event, on(diary.get(), &Diary::hear));
    billing.purchase("chips_601");
    EXPECT_EQ(diary->lines, "");
    advance(100);
    // signedData is a string that itself contains JSON, hence the escaped quotes inside. It has to
    // come through unchanged, because a signature covers the exact text.
    const std::string receipt = R"({"receipt":{"signedData":"{\"orderId\":\"O-1\"}"}})";
    EXPECT_EQ(diary->lines, "purchaseSuccess " + receipt + "\n");
    diary->lines.clear();
    billing.restore();
    advance(100);
    // remove() takes the inner receipt, without the "receipt" member around it. The order number
    // for the store has to be taken out of the signed text in it.
    billing.remove("chips_601", R"({"signedData":"{\"orderId\":\"O-1\"}"})");
    advance(100);
    billing.restore();
    advance(100);
    EXPECT_EQ(diary->lines,
              "restoreInformation {\"purchases\":[" + receipt + "]}\nrestoreInformation {\"purchases\":[]}\n");
    // With neither server nor address left, the purchase must still end in an error, and just once
    // within the 20 seconds.
    net::stop("device.invalid");
    device::Application::current().setSettings({});
    diary->lines.clear();
    billing.purchase("chips_601");
    advance(20000);
    EXPECT_EQ(diary->lines, "purchaseError The store does not answer.\n");
}

TEST_F(DeviceTest, TheNetworkAnswersOnceItIsReady) {
    device::SocialNetwork& network = device::SocialNetwork::current();
    // A login before initialize() is dropped: it gets no answer even after the network is ready.
    // If it were kept, the diary would end up with "cancelled" twice.
    network.logIn({"email"}, on(diary.get(), &Diary::loggedIn));
    network.initialize("1", {});
    advance(100);
    EXPECT_EQ(diary->lines, "");
    network.logIn({"email"}, on(diary.get(), &Diary::loggedIn));
    advance(100);
    EXPECT_EQ(diary->lines, "cancelled");
}

TEST_F(DeviceTest, KnowsItself) {
    struct Case {
        const char* system;
        const char* table;
    };
    // Encoding and region are dropped, except for Chinese, where the region chooses between two
    // tables. Norwegian "nb" is filed under "no", and systems without a language get English.
    for (const Case& c :
         {Case{"ja_JP.UTF-8", "ja"}, Case{"nb_NO", "no"}, Case{"zh_TW", "zh-TW"}, Case{"zh_CN.UTF-8", "zh-CN"},
          Case{"de_AT", "de"}, Case{"C", "en"}, Case{"POSIX", "en"}, Case{"", "en"}})
        EXPECT_EQ(device::tableLanguage(c.system), c.table) << c.system;
    EXPECT_EQ(device::deviceId(), device::deviceId());
    EXPECT_EQ(device::deviceId().size(), 32u);
    device::Application& application = device::Application::current();
    // 1280 by 800 dots at 320 dpi are 4 by 2.5 inches: many pixels, but the size of a phone.
    application.setSettings({.screenWidth = 1280, .screenHeight = 800, .dpi = 320});
    EXPECT_FALSE(application.isTablet());
}

TEST_F(DeviceTest, OpensPagesThatABrowserCanReach) {
    const DesktopProgram browser(folder, "xdg-open");
    device::Application& application = device::Application::current();
    // A page of the server in this process is turned into its file through fileOf, since a browser
    // cannot reach "device.invalid". A real local address is passed on as it is. The bar marks the
    // end of an argument.
    for (const auto& [address, page] :
         {std::pair{"http://device.invalid/log/1/index.html", "file:///tmp/a%20b/log/1/index.html|"},
          std::pair{"http://127.0.0.1:8080/support?form=1", "http://127.0.0.1:8080/support?form=1|"}}) {
        EXPECT_TRUE(application.openAddress(address));
        EXPECT_EQ(browser.read(), page);
    }
    // Refused are a file address given directly, a host that is not the game's own, a word that
    // would be read as an option, and nothing at all.
    for (const char* address : {"file:///etc/passwd", "http://example.org/", "--help", ""})
        EXPECT_FALSE(application.openAddress(address)) << address;
}

TEST_F(DeviceTest, WhatComesWhileTheGameIsMinimisedAppearsOnTheDesktop) {
    const DesktopProgram desktop(folder, "notify-send");
    device::Application& application = device::Application::current();
    device::Notifications& notifications = device::Notifications::current();
    // Started with parameters, the application reports "openUrl" and not "standard".
    application.startWith("ref=spring");
    application.addEventListener(device::INVOKE, on(diary.get(), &Diary::invoked));
    const double soon = clock->unixTime() + 10;
    notifications.schedule({1, "He sees the game.", "Now", soon});
    // The first notification falls due after 10 seconds while the game is active, so it must not
    // appear in what the desktop program receives.
    advance(11000);
    notifications.schedule({2, "Replaced", "", soon + 20});
    // The same number replaces the earlier notification, so "Replaced" must not appear. The new
    // texts are full of signs that a shell, markup or an option parser would interpret.
    notifications.schedule({2, "<b>\"$(id)\" \\n", "--help", soon + 20});
    notifications.schedule({3, "Cancelled", "", soon + 20});
    notifications.cancel(3);
    application.deactivate();
    advance(30000);
    // The "--" makes "--help" a title and not an option. Markup signs are escaped and the
    // backslash is doubled, while $(id) arrives literally because no shell is involved.
    EXPECT_EQ(desktop.read(), "--app-name=Poker|--|--help|&lt;b&gt;&quot;$(id)&quot; \\\\n|");
    // A message from outside is shown at once while the game is inactive; without a title it gets
    // "Poker".
    notifications.receive(Value::map({{"text", "Come!"}}));
    EXPECT_EQ(desktop.read(), "--app-name=Poker|--|Poker|Come!|");
    EXPECT_EQ(diary->lines, "openUrl ");
    // Coming back after a notification was shown counts as a tap on it and is reported as a
    // further invocation, once for both.
    application.activate();
    advance(100);
    EXPECT_EQ(diary->lines, "openUrl notification ") << "he has tapped it";
}

}  // namespace
