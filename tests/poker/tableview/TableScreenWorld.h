// A table's screen with a game server that says what a test wants.
#pragma once

#include <GLES3/gl3.h>

#include "GameWorld.h"
#include "poker/panel/WirePanel.h"
#include "poker/popups/PopupManager.h"
#include "poker/table/TableFrames.h"
#include "poker/table/TableWorld.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/TableTextures.h"
#include "poker/tableview/WireTableView.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// The members at the end are made before the constructor's body runs, so they can be mapped there.
// A test reads popups and log to learn what the screen asked for and queued.
struct TableScreenWorld : TableWorld {
    // Opens none and remembers which were asked for.
    struct Popups : PopupManager {
        Ref<Popup> openPopup(std::string_view type, const Any& with) override {
            // Kept as a flag and not written to opened, so that read() lists just the other
            // popups.
            if (type == "waiting-popup") return isWaiting = true, nullptr;
            opened += std::string(type) + " ";
            params = with;
            return nullptr;
        }
        // Takes a request as opened at once, without asking its validation.
        Ref<PopupRequest> addRequest(std::string_view type, const Any& params, int, const PopupValidation&) override {
            return openPopup(type, params), nullptr;
        }
        // Taking away some other popup leaves the flag as it is.
        void removePopup(std::string_view type) override { isWaiting = isWaiting && type != "waiting-popup"; }
        // Gives one answer for whatever type is asked; a test sets it.
        bool isOpenPopup(std::string_view) const override { return isOpen; }
        std::string read() { return std::exchange(opened, {}); }
        std::string opened;
        Any params;  // of the latest one
        bool isOpen = false, isWaiting = false;
    };
    // The names of the commands that are queued.
    struct Log : ILoggerService {
        void write(LogLevel, std::string_view, std::string line) override {
            const std::string_view mark = "> Add : poker::", end = "AnimationCommand,";
            // From "> Add : poker::FlopAnimationCommand," this keeps "Flop ". If the ending is not
            // found, the rest of the line is taken.
            if (line.starts_with(mark)) names += line.substr(mark.size(), line.find(end) - mark.size()) + " ";
        }
        std::string read() { return std::exchange(names, {}); }
        std::string names;
    };

    TableScreenWorld() {
        display::Screen::current().open({.width = 960, .height = 640, .offscreen = true});
        // Needs the context that open() has just made. Draw calls are still accepted but leave no
        // pixels, so tests on this fixture cannot compare pictures.
        glEnable(GL_RASTERIZER_DISCARD);  // nobody looks
        display::Screen::current().setStage(stage);
        const auto assets = make<AssetsProxy>();
        addTableTextures(*assets);
        injector->map<ISoundManager>(sounds);
        wireViews(*injector, assets);
        wirePanel(*injector);
        wireTableView(*injector);
        injector->map<PopupManager>(popups);
        injector->map<ILoggerService>(log);
        model->chips = 100000;
        DashManagerVO dash;
        dash.id = "dash";
        model->dashManagerVOs = {std::make_shared<const DashManagerVO>(dash)};
        // Comes last, when views, panel, popups and the kinds of table are in place.
        session->onLogin();
    }
    // The current screen outlives the fixture and must not keep the stage of a finished test.
    ~TableScreenWorld() override { display::Screen::current().setStage(nullptr); }

    // A hand for the user and three others.
    static std::string start() {
        using namespace frames;
        // Begins with a comma because it is added behind the other fields of a seat: play("btn")
        // gives ,"state":"play","pos":"btn".
        const auto play = [](std::string_view pos) { return R"(,"state":"play","pos":")" + std::string(pos) + "\""; };
        // The user has the button in seat 4, p2 and p3 hold the blinds, and p4 has no position,
        // which is sent as the text "null".
        return frame("start", R"("gn":"13","players":[)" + seat("you", 4, 5000, play("btn")) + "," +
                                  seat("p2", 6, 5000, play("sb")) + "," + seat("p3", 7, 5000, play("bb")) + "," +
                                  seat("p4", 9, 5000, play("null")) + "]," + std::string(INFO));
    }

    const Ref<display::Stage> stage = make<display::Stage>(960, 640);
    const Ref<HeardSounds> sounds = make<HeardSounds>();
    const Ref<Popups> popups = make<Popups>();
    const Ref<Log> log = make<Log>();
};

}  // namespace poker
