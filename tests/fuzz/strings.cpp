// The content server sends string files, and values of any kind come into their texts.
#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/loop/Loop.h"
#include "poker/strings/Fill.h"
#include "poker/strings/StringTable.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    base::setLogSink([](auto, auto, auto) {});
    const auto loop = make<loop::Loop>(loop::ClockKind::JUMPING);
    files::setPath(files::Folder::PACKAGE, "/dev/null");  // no texts of the game's own
    const auto root = files::readXml({data, size});
    if (!root) return 0;
    poker::StringTable table(*poker::findLanguage("ru"));
    poker::mergeStrings(*root, table, true);
    for (const std::string& key : table.keys()) {
        table.getRandomString(key);
        const std::string text = table.getString(key), filled = poker::fillHtml(text, "<", 7);
        if (std::ranges::count(filled, '<') != std::ranges::count(text, '<')) std::abort();
    }
    table.countWord("chips", 2), table.timeWord("day", 5), table.barWord("bar", 1);
    return 0;
}
