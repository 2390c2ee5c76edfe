/*
 * Times an encrypted store of thirty settings in a temporary folder: opening it to read one value,
 * and changing one value in an open store. The fixture fills the folder before a run and removes
 * it afterwards, so runs don't build on each other.
 */
#include <filesystem>

#include "Allocations.h"
#include "platform/files/EncryptedStore.h"
#include "platform/files/Files.h"

namespace {

struct Store : benchmark::Fixture {
    std::string folder = std::filesystem::temp_directory_path() / "store-bench", path = folder + "/store";
    void SetUp(const benchmark::State&) override {
        const auto store = make<files::EncryptedStore>(path);
        for (int i = 0; i < 30; ++i) store->set("setting-" + std::to_string(i), std::string(40, 'x'));
    }
    void TearDown(const benchmark::State&) override { files::remove(folder); }
};

BENCHMARK_F(Store, readAtStart)(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(make<files::EncryptedStore>(path)->get("setting-7"));
}
BENCHMARK_F(Store, writeOne)(benchmark::State& state) {
    const auto store = make<files::EncryptedStore>(path);
    int value = 0;
    // Counts up so that no call sets the value that is already stored.
    for (auto _ : state) store->set("setting-7", std::to_string(++value));
}

}  // namespace
