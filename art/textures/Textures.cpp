/*
 * Makes the textures of a build: two sets of atlases, a few full pictures and a C++ list of the
 * atlas files with their sizes. makeTextures leads; for each set, writeSet gets the pictures,
 * sorts them by atlasesOf and writes the atlases. The decoded size of the HD set must pass
 * checkStart before the list is written. Drawing and writing run in parallel, with every task
 * keeping to its own slot of containers that were filled beforehand.
 */
#include "art/textures/Textures.h"

#include "art/Parallel.h"
#include "art/scenes/Scenes.h"
#include "art/textures/Atlas.h"
#include "art/textures/Kept.h"

#include <fmt/format.h>

#include <filesystem>
#include <future>
#include <iostream>

namespace art {

namespace fs = std::filesystem;

namespace {

// Each is also the name of an atlas. checkStart knows them by their two letters, so a longer one
// would count as loaded by everyone.
constexpr std::string_view LANGUAGES[] = {"cn", "da", "de", "en", "es", "fi", "fr", "it",
                                          "ja", "ko", "no", "pt", "ru", "sv", "tr"};
// checkStart tells the devices apart by these beginnings, so no other atlas may start with them.
constexpr std::string_view SHARED = "texture-atlas", PHONE = "phone", TABLET = "pad";
// writeSet appends it, numberedPages has entries with it, and writeAtlas is told a fineness of 2
// because of it.
constexpr std::string_view SHARP = "-sharp";  // what is drawn at double size lies apart
constexpr std::string_view AFTER_PAYMENT = "texture-atlas-dl-after-payment-1";  // loaded at the start all the same
// Holds for each device by itself and for decoded pictures, not for the size of the files.
constexpr std::size_t MOST_AT_START = 106 << 20;

// Ids are matched by their beginning, and an exception outweighs it:
// "popups/bracelet_tournaments_cabinet/bar_1" fits no rule and goes to the shared atlas. The slash
// at the end matters, as it keeps that folder apart from
// "popups/bracelet_tournaments_cabinet_animation/".
struct Rule {
    std::string_view atlas;
    std::vector<std::string_view> beginnings;
    std::vector<std::string_view> exceptions = {};

    bool holds(std::string_view id) const {
        const auto begins = [&](std::string_view beginning) { return id.starts_with(beginning); };
        return std::ranges::any_of(beginnings, begins) && std::ranges::none_of(exceptions, begins);
    }
};

// Lie beside what each device alone has: the lobby shows them before the shared pages are there, or their names speak
// of tablets and phones show them, too.
constexpr std::string_view ON_BOTH[] = {"control-panel/chips_fish",
                                        "control-panel/iPad/point_big",
                                        "game/action-panel/sitout-back-btn-for-tablet/",
                                        "game/player/bracelet/iPad/",
                                        "game/player/icon",
                                        "lobby/pad/arrow-new/",
                                        "popups/profile/avatar/",
                                        "promo-notification/iPad/btn/"};

// The first that fits counts. Atlases with "dl" are loaded when a view first needs them.
const Rule RULES[] = {
    {"mobile-1",
     {"game/bg", "game/chairs5", "game/chairs9", "popups/_stuff/style5/popup", "popups/_stuff/purple-style/",
      "popups/leaderboard/"}},
    {AFTER_PAYMENT, {"popups/after-payment/"}},
    {"texture-atlas-dl-avatars-1", {"popups/avatars/", "popups/rate-us/"}},
    {"texture-atlas-dl-bracelet-tournaments-cabinet-1",
     {"popups/bracelet_tournaments_cabinet/"},
     {"popups/bracelet_tournaments_cabinet/bar_", "popups/bracelet_tournaments_cabinet/bg_you_have_gold"}},
    {"texture-atlas-dl-bracelet-tournaments-cabinet-animation-1", {"popups/bracelet_tournaments_cabinet_animation/"}},
    {"texture-atlas-dl-bracelet-tournaments-info-1", {"popups/bracelet-tournaments-info/"}},
    {"texture-atlas-dl-missions-get-star-1", {"popups/missions_get_star/"}},
    {"texture-atlas-dl-promo-1",
     {"popups/promo-super-sale/", "popups/promo-welcome-offer/", "popups/promo-welcome-sale/",
      "popups/promo_vip_chips/", "popups/promo_vip_chips_and_spins/", "popups/promo/bg-"}},
    {"texture-atlas-dl-slot-1", {"mini-games/slot/"}},
    {"texture-atlas-dl-stars-journey-1", {"popups/stars-journey/"}},
    {"texture-atlas-dl-status-info-1", {"popups/status-info/"}},
    {"texture-atlas-dl-tables-1", {"game/mr-vip", "game/mr-green"}},
    {"texture-atlas-dl-tables-2", {"game/mr-blue", "game/mr-orange"}},
    {"texture-atlas-dl-tables-3", {"game/mr-red", "game/mr-black"}},
    {"texture-atlas-dl-user-profile-1", {"popups/user-profile/"}},
    {"texture-atlas-dl-welcome-1", {"popups/stars-journey-welcome/", "popups/rush-poker-welcome/text-up"}},
};

Device deviceOf(const Recipe& recipe) {
    // Slashes at both ends let a first or last segment match like one in the middle: "phone/x" is
    // found as "/phone/".
    const std::string id = "/" + recipe.id + "/";
    const auto has = [&](std::string_view part) { return id.find(part) != id.npos; };
    // A device that comes from two sizes in the table outweighs what the id says.
    if (recipe.device != Device::ANY) return recipe.device;
    if (has("/iPhone/") || has("/phone/") || has("for-phone")) return Device::PHONE;
    return has("/iPad/") || has("/pad/") || has("for-tablet") ? Device::TABLET : Device::ANY;
}

}  // namespace

// The first case that fits decides, and the result holds at least one name, which writeSheets
// relies on. A language picture goes into the atlas of every language.
std::vector<std::string> atlasesOf(const Recipe& recipe) {
    if (recipe.isIn("control-panel/coming-soon")) return {std::begin(LANGUAGES), std::end(LANGUAGES)};
    // Must come before deviceOf: "lobby/pad/arrow-new/" has "/pad/" in it and would otherwise
    // reach tablets only.
    if (std::ranges::any_of(ON_BOTH, [&](std::string_view beginning) { return recipe.isIn(beginning); }))
        return {std::string(PHONE), std::string(TABLET)};
    // Device goes before the rules, so a picture for phones stays in the phone atlas even if its
    // id fits a rule.
    const Device device = deviceOf(recipe);
    if (device != Device::ANY) return {std::string(device == Device::PHONE ? PHONE : TABLET)};
    const auto rule = std::ranges::find_if(RULES, [&](const Rule& rule) { return rule.holds(recipe.id); });
    return {std::string(rule == std::end(RULES) ? SHARED : rule->atlas)};
}

std::vector<Recipe> textureRecipes() { return readRecipes("textures.txt"); }

// Which of them the lobby can do without is written in AssetsProxy::setAssetList: the two change together.
static std::size_t numberedPages(std::string_view atlas, Set set) {
    static const std::map<std::string_view, std::size_t> PAGES = {{"texture-atlas", 3}, {"texture-atlas-sharp", 2},
                                                                  {"phone", 1},         {"phone-sharp", 2},
                                                                  {"pad", 1},           {"pad-sharp", 1}};
    const auto found = PAGES.find(atlas);
    // "texture-atlas" gets 3 in the HD set and 1 in the packaged one. Atlases not listed get 0,
    // the default of writeAtlas.
    return found == PAGES.end() ? 0 : set == Set::HD ? found->second : 1;
}

static std::map<std::string, std::size_t> writeSet(const std::vector<Recipe>& recipes, Set set,
                                                   const std::string& folder) {
    // One slot for each recipe: the threads fill them without a lock, and the order of the table
    // is kept.
    std::vector<std::optional<Picture>> pictures(recipes.size());
    forEach(recipes.size(), [&](std::size_t i) {
        try {
            pictures[i] = keptOrDrawn(recipes[i], scaleOf(set) * finenessOf(recipes[i], set));
        } catch (const std::exception& error) {
            // Adds the id, as an error from the drawing need not say which row it came from.
            throw std::runtime_error(recipes[i].id + ": " + error.what());
        }
    });
    std::map<std::string, std::vector<NamedPicture>> atlases;
    for (std::size_t i = 0; i < recipes.size(); ++i)
        for (std::string atlas : atlasesOf(recipes[i])) {
            // The fineness that raised the scale above also chooses the atlas. Above 1 it has to
            // be 2, the number that writeAtlas is given for sharp atlases.
            if (finenessOf(recipes[i], set) > 1) atlas += SHARP;
            atlases[atlas].push_back({recipes[i].id, *pictures[i]});
        }
    std::vector<std::string> names;
    std::map<std::string, std::size_t> bytes;
    // Every entry exists before the threads start. Below they only look up names and each changes
    // its own value, so neither map is altered in its structure while others read it.
    for (const auto& [name, _] : atlases) names.push_back(name), bytes[name] = 0;
    fs::create_directories(folder);
    forEach(names.size(), [&](std::size_t i) {
        bytes.at(names[i]) = writeAtlas(std::move(atlases[names[i]]), folder, names[i], numberedPages(names[i], set),
                                        names[i].ends_with(SHARP) ? 2 : 1);
    });
    return bytes;
}

void checkStart(const std::map<std::string, std::size_t>& atlases) {
    for (const std::string_view device : {PHONE, TABLET}) {
        std::size_t all = 0;
        for (const auto& [name, bytes] : atlases) {
            // A phone skips "pad", "pad-sharp" and "de". English stays in the sum and stands for
            // the one language that is counted.
            const bool isOthers =
                name.starts_with(device == PHONE ? TABLET : PHONE) || (name.size() == 2 && name != "en");
            // Atlases with "-dl-" come later and do not count, apart from the one that is loaded
            // at the start in spite of its name.
            const bool isLater = name.find("-dl-") != name.npos && name != AFTER_PAYMENT;
            if (!isOthers && !isLater) all += bytes;
        }
        const std::string sum = fmt::format("Textures at the start of a {}: {:.1f} MB of {}", device,
                                            static_cast<double>(all) / (1 << 20), MOST_AT_START >> 20);
        // The sum is part of the error, so a build that fails tells how far it is over the limit.
        if (all > MOST_AT_START) throw std::length_error(sum + " allowed");
        std::cout << sum << '\n';
    }
}

static std::string fileList(std::string_view name, const std::string& folder) {
    std::set<fs::path> files;
    // Sorted, so that the same files give the same list on every run. Everything in the folder is
    // listed, so nothing else may lie there.
    for (const auto& entry : fs::directory_iterator(folder)) files.insert(entry.path());
    std::string list = fmt::format("static constexpr TextureFile {}_FILES[] = {{\n", name);
    // This is the size of the file on disk, not the decoded size that checkStart adds up.
    for (const fs::path& file : files)
        list += fmt::format("    {{\"{}\", {}}},\n", file.filename().string(), fs::file_size(file));
    return list + fmt::format("}};\nconst std::span<const TextureFile> {0} = {0}_FILES;\n\n", name);
}

// What is shown while no texture is there: the start and the message that the house is closed.
static void writeFullPictures(const std::string& folder) {
    // File, row of the small table below, scale. The first row is used twice, as 2880x1536 and as
    // 1440x768, so the order of the rows must match these numbers.
    static constexpr std::tuple<std::string_view, std::size_t, double> FILES[] = {
        {"entrance", 0, 2}, {"entrance-small", 0, 1}, {"maintenance-works", 1, 2}};
    const std::vector<Recipe> pictures =
        parseRecipes("* entrance  1440x768  part entrance\n* closed  1170x640  part entrance\n");
    forEach(std::size(FILES), [&](std::size_t i) {
        const auto& [file, picture, scale] = FILES[i];
        keptOrDrawn(pictures[picture], scale).write(fmt::format("{}/{}.png", folder, file));
    });
}

void makeTextures(const std::string& folder) {
    const std::vector<Recipe> recipes = textureRecipes();
    auto full = std::async(std::launch::async, writeFullPictures, folder);  // takes as long as all others
    writeSet(recipes, Set::PACKAGED, folder + "/packaged");
    // Only the HD set is held to the limit; the sizes of the packaged one are not used.
    checkStart(writeSet(recipes, Set::HD, folder + "/hd/1x"));
    // Waits, and passes on an error from the other thread. If a set throws earlier, the future
    // still waits for its task when it is destroyed.
    full.get();
    // Comes after all drawing, when each kept picture that this run used has a new write time.
    dropOldPictures();
    // Last, because the sizes are read from the finished files.
    writeText(folder + "/TextureLists.cpp",
              "#include \"poker/assets/catalogue/TextureFiles.h\"\n\nnamespace poker {\n\n" +
                  fileList("Android1xAssetList", folder + "/packaged") +
                  fileList("Mobile1xAssetList", folder + "/hd/1x") + "}  // namespace poker\n");
}

}  // namespace art
