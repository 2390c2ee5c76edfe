/*
 * Builds the game's object graph in a fresh injector, so that its screens can be drawn from files
 * on disk. startGame() wires core, storage, model and table and ends in startViews(), which adds
 * placing, texts, textures and theme. startViews() uses the injector of the current Context, so a
 * caller that skips startGame() must have begun one and mapped FlashVars. Atlases are read
 * straight from the content folder, while pictures asked for by address pass through a small
 * server on the same folder.
 */
#include "Game.h"

#include "MemoryStorage.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/net/Server.h"
#include "poker/app/WireGame.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/WireAssets.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/IPositions.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/model/WireModel.h"
#include "poker/panel/WirePanel.h"
#include "poker/strings/Strings.h"
#include "poker/table/WireTable.h"
#include "poker/tableview/WireTableView.h"
#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/WireToolkit.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/WireTracking.h"

namespace pictures {

using namespace poker;

namespace {

constexpr std::string_view CDN = "cdn.invalid";

std::string contentFolder() { return files::path(files::Folder::PACKAGE) + "/../cdn"; }

// Avatars, gifts and smiles, as the build has made them.
struct Content : net::Server {
    // The path is appended as it comes, so it must begin with a slash. A file that cannot be read
    // still gives status 200, with an empty body.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        answer->complete({200, files::read(contentFolder() + request.path).value_or(""), "image/png"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

// One run may draw many pictures.
Ref<gpu::Bitmap> readPage(const std::string& path) {
    static std::map<std::string, Ref<gpu::Bitmap>> pages;
    // A reference into the map, so the assignment below also fills the cache. A path seen for the
    // first time starts as null.
    Ref<gpu::Bitmap>& page = pages[path];
    if (!page) page = gpu::decodePicture(*files::read(path));
    return page;
}

// All atlases of the device, those too that the game loads on demand, and the animations.
Ref<AssetsProxy> loadPictures(bool isTablet, double scale) {
    // The proxy takes the inverse of the screen's scale: 0.5 becomes 2.
    const auto assets = make<AssetsProxy>(1 / scale);
    gpu::AssetManager& manager = assets->assetManager();
    const std::string root = contentFolder() + "/poker-fb/textures-hd-android";
    for (const std::string& version : files::list(root))
        for (const std::string& file : files::list(root + "/" + version + "/1x")) {
            const std::string path = root + "/" + version + "/1x/" + file;
            // Leaves out the other device's files. A file with neither prefix is loaded for both.
            if (file.starts_with(isTablet ? "phone-" : "pad-")) continue;
            // Pages go in at once under their name without ".png". The other files are queued and
            // wait for load().
            if (file.ends_with(".png"))
                manager.addTexture(file.substr(0, file.size() - 4),
                                   gpu::Texture::fromBitmap(readPage(path), manager.scale()));
            else manager.enqueue("file://" + path);
        }
    const std::string clips = files::path(files::Folder::PACKAGE) + "/assets/gaf/";
    for (const std::string& file : files::list(clips)) manager.enqueue("file://" + clips + file);
    bool isDone = false;
    // The callback may refer to the local flag because runUntil() holds this function until the
    // flag is true.
    assets->load(base::later([&isDone](const Any& ratio) { isDone = ratio.as<double>() == 1; }));
    loop::Loop::current().runUntil([&] { return isDone; });
    return assets;
}

// What the content server adds at every start.
void addServerTexts(const std::string& language, StringTable& table) {
    // The language is empty or carries its own hyphen, as in "-de" for "texts-de.xml". If the file
    // is not there, the empty text yields no root and the table stays as it was.
    const auto file = files::read(files::path(files::Folder::PACKAGE) + "/backend/texts" + language + ".xml");
    if (const auto root = files::readXml(file.value_or(""))) mergeStrings(*root, table);
}

}  // namespace

void startGame(const Setting& setting) {
    const auto injector = make<Injector>();
    // Comes before the wiring, since inject() finds its objects through the Context.
    Context::begin(injector, make<EventDispatcher>());
    wireCore(*injector, make<FlashVars>(pokerDefaults(BuildInfo::appVersion(), Value::map())));
    wireTracking(*injector);
    // Mapped ahead of the model, so that whatever asks for storage from there on gets the one in
    // memory.
    injector->map<IVeltoStorage, MemoryStorage>();
    wireModel(*injector);
    wireTable(*injector);
    wireFeatures(*injector);
    startViews(setting);
}

void startViews(const Setting& setting) {
    const Scaler scaler(setting.width, setting.height, setting.tablet);
    // The table is placed in design units and scaled, the rest of the interface in the real size
    // of the screen.
    RelativePlacer::initializeForTable(DESIGN_WIDTH, DESIGN_HEIGHT, scaler.scaleFactor());
    RelativePlacer::initializeForUI(setting.width, setting.height);
    inject<FlashVars>()->setCdnBase("http://" + std::string(CDN));
    net::serve(CDN, make<Content>());
    Injector& injector = Context::injector();
    wirePanel(injector);
    wireTableView(injector);
    Strings::init(setting.locale);
    addServerTexts("", StringTable::english());
    // English has been merged just above, so a second round is needed for other languages alone.
    if (setting.locale != "en") addServerTexts("-" + setting.locale, Strings::stringStorage());
    wireLayout(injector, setting.tablet);
    wireAssets(injector);
    wireToolkit(injector);
    // Returns when everything is loaded, so whoever injects the proxy finds the textures complete.
    injector.map<AssetsProxy>(loadPictures(setting.tablet, scaler.scaleFactor()));
    injector.map<PokerTheme>(make<PokerTheme>(setting.tablet, setting.locale));
}

}  // namespace pictures
