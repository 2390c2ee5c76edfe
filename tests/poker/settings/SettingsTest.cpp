/*
 * Opens the settings and language popups in a simulated world and checks when a change takes
 * effect: at once, on closing, or after a question. The fixture swaps in a login manager that
 * records its calls, and openSettings keeps the view so that tests can press its controls
 * directly. Results are read from the models, the sound managers, the storage, the requests sent
 * and the diary of popup events.
 */
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/popups/PopupWorld.h"
#include "poker/settings/LanguagesPopup.h"
#include "poker/settings/MSettingsMediator.h"

namespace poker::settingsTest {
namespace {

// The model holds the opposite of being signed in, hence the negation.
void signIn(bool isIn) { inject<MobileModel>()->canChangeFbUser = !isIn; }

struct LoginManager : IMobileLoginManager {
    void login() override { calls += "login "; }
    void logout() override {
        calls += "logout ";
        // The flag changes before the event goes out, so whoever handles LOGOUT already finds the
        // player signed out.
        signIn(false);
        emit(MobileLoginEventType::LOGOUT);
    }
    std::string calls;
};

struct SettingsPopupTest : PopupWorld {
    SettingsPopupTest() { injector->map<IMobileLoginManager>(manager); }
    Ref<MSettingsMediator> openSettings() {
        const auto popup = open<MSettingsMediator>();
        view = std::static_pointer_cast<MSettingsView>(popup->view());
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        // Throws away what opening the popup wrote, so later reads start with the test's own
        // actions.
        diary->read();
        return popup;
    }
    // Where the network's row stands.
    std::string place() const {
        const auto& column = *view->fbConnectOption->parent();
        // With ten children, index 8 is "last but one". Other places come back as a number, which
        // shows in a failed comparison.
        const int place = column.getChildIndex(view->fbConnectOption);
        return !place                                                ? "first"
               : place + 2 == static_cast<int>(column.numChildren()) ? "last but one"
                                                                     : std::to_string(place);
    }

    const Ref<LoginManager> manager = make<LoginManager>();
    Ref<MSettingsView> view;
};

TEST_F(SettingsPopupTest, KeepsWhatWasSetWhenItCloses) {
    sounds->setVolume(0.25);
    const auto popup = openSettings();
    const auto settings = inject<SettingsModel>();
    for (const auto& row : {view->tableNoiseOption, view->highlightCombinationsOption, view->handStrengthOption,
                            view->dealerMessagesOption, view->playersMessagesOption})
        EXPECT_TRUE(row->toggle->isSelected());
    view->dealerMessagesOption->toggle->toggle();
    view->tableNoiseOption->toggle->toggle();
    // The two switches differ: table noise is muted at once, while the dealer's messages keep
    // their old value until the popup closes.
    EXPECT_TRUE(settings->dealerMessages);
    EXPECT_TRUE(settings->tableSoundsMute && inject<ITableSoundManager>()->mute());

    popup->view()->emit(kit::CLOSE);
    advance(50);
    EXPECT_FALSE(settings->dealerMessages);
    EXPECT_TRUE(settings->playersMessages);
    EXPECT_EQ(inject<IVeltoStorage>()->getData("soundVolume"), "0.25");
    // Two switches were changed, yet closing sends a single request.
    EXPECT_EQ(server->paths, std::vector<std::string>{"/user/push"});
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(SettingsPopupTest, ASilentSliderMutesItsManager) {
    openSettings();
    const auto slider = [](const SoundOption& row) { return find<MSlider>(row).at(0); };
    // Zero mutes the effects but leaves the music alone; a later value above zero lifts the mute
    // and also reaches the table sounds.
    slider(*view->soundOption)->setValue(0);
    advance(20);
    EXPECT_TRUE(sounds->mute());
    EXPECT_FALSE(inject<IMusicManager>()->mute());
    slider(*view->soundOption)->setValue(0.5);
    advance(20);
    EXPECT_FALSE(sounds->mute());
    EXPECT_EQ(inject<ITableSoundManager>()->volume(), 0.5);
}

TEST_F(SettingsPopupTest, TheNetworksRowFollowsTheLogin) {
    openSettings();
    EXPECT_EQ(place(), "first");
    view->fbConnectOption->loginButton->trigger();
    EXPECT_EQ(manager->calls + diary->read(), "login hide-view ");

    // Sets the flag without an event, so the new place must come from opening the popup again.
    signIn(true);
    openSettings();
    EXPECT_EQ(place(), "last but one");
    view->fbConnectOption->logoutButton->trigger();
    // The calls pile up over the whole test, and no "hide-view" follows: logging out leaves the
    // popup open and moves the row back while it is shown.
    EXPECT_EQ(manager->calls + diary->read(), "login logout ");
    EXPECT_EQ(place(), "first");
}

TEST_F(SettingsPopupTest, ALanguageIsAskedForBeforeItIsTaken) {
    const auto popup = open<LanguagesMediator>();
    const auto& rows = std::static_pointer_cast<LanguagesView>(popup->view())->languageOptions;
    EXPECT_EQ(rows.size(), 14u);
    EXPECT_TRUE(sees("LANGUAGE|中文|Dansk|Deutsch|Español")) << shownTexts(*stage);
    diary->listen(*popup, PopupMediator::HIDE_VIEW);
    // Choosing closes the list and puts a question on the overlay; the preferred locale stays
    // untouched until that is answered.
    rows.front()->emit(LanguageItem::SELECT_EVENT, std::string("cn"));
    EXPECT_EQ(diary->read(), "hide-view ");
    EXPECT_NE(
        shownTexts(*display::Screen::current().overlay()).find("Do you want to change the current language to 中文?"),
        std::string::npos);
    EXPECT_EQ(inject<SettingsModel>()->preferredLocale, "");
}

}  // namespace
}  // namespace poker::settingsTest
