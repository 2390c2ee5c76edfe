/*
 * Measures the textures of a phone: loading them, finding one by name, and checking the files on
 * the disk against a list of names and sizes. Phone sets up the global state first, and its load()
 * starts work that goes on in the loop; run() comes after it and returns once progress() has seen
 * the end. The first two cases run on a real clock, while the check never runs the loop and takes
 * a jumping one.
 */
#include <filesystem>

#include "Allocations.h"
#include "platform/base/Log.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/AssetsUtil.h"
#include "poker/assets/TextureQueue.h"
#include "poker/core/files/FileStreamManager.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/CcLoggerService.h"

namespace {

using namespace poker;

struct Phone : Object {
    explicit Phone(loop::ClockKind kind) : clock(make<loop::Loop>(kind)) {
        base::setLogSink([](auto, auto, auto) {});
        files::setRoot(std::filesystem::temp_directory_path() / "poker-bench");
        device::Application::current().setSettings({.tablet = false});
        Strings::init("en");
    }
    void load() {
        // A new proxy each time, so that a round doesn't start with the textures of the last one.
        assets = make<AssetsProxy>(0.5);
        for (const std::string& name : getTextureFileNames()) assets->setAssetList({"assets/textures/" + name});
        assets->load(on(this, &Phone::progress));
    }
    // The ratio has to reach exactly 1, otherwise the loop would go on running.
    void progress(double ratio) {
        if (ratio == 1) clock->quit();
    }
    Ref<loop::Loop> clock;
    Ref<AssetsProxy> assets;
};

// The pictures of a phone's start, one between two frames.
void startSet(benchmark::State& state) {
    const auto phone = make<Phone>(loop::ClockKind::REAL);
    for (auto _ : state) {
        phone->load();
        phone->clock->run();
    }
    state.counters["textures"] = static_cast<double>(phone->assets->getTextures("").size());
}
BENCHMARK(startSet)->Unit(benchmark::kMillisecond)->UseRealTime();

void getTexture(benchmark::State& state) {
    const auto phone = make<Phone>(loop::ClockKind::REAL);
    phone->load();
    phone->clock->run();
    // back() needs at least one name, so the loading must be over by here.
    const std::string name = phone->assets->assetManager().textureNames("").back();
    const Allocations counted(state);
    for (auto _ : state) benchmark::DoNotOptimize(phone->assets->getTexture(name));
}
BENCHMARK(getTexture);

// The fine textures on the disk, each with the size that it should have.
void checkCache(benchmark::State& state) {
    const auto phone = make<Phone>(loop::ClockKind::JUMPING);
    const Ref<IFileStreamManager> manager = make<FileStreamManager>();
    CcLoggerService logger;
    const auto expected = getTextureFiles(true, true);
    for (const TextureFile& file : expected) manager->writeToFile(std::string(file.size, 'x'), file.name);
    for (auto _ : state)
        if (!getCorruptFiles(expected, *manager, logger).empty()) state.SkipWithError("a file is missing");
    state.counters["files"] = static_cast<double>(expected.size());
    // Takes the written files away again, so that they don't stay on the disk.
    manager->deleteCache();
}
BENCHMARK(checkCache)->Unit(benchmark::kMicrosecond);

}  // namespace
