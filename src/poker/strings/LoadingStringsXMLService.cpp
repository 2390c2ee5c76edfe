/*
 * Loads a string file into a table; one method ends every load and tells by the outcome's type
 * whether there is anything to merge.
 */
#include "poker/strings/LoadingStringsXMLService.h"

#include "platform/files/Xml.h"

namespace poker {

void LoadingStringsXMLService::load(const Handler& done, const std::string& url, StringTable& table) {
    done_ = done;
    table_ = &table;
    loaded_ = false;
    const Handler end = on(this, &LoadingStringsXMLService::end);
    xmlLoader_->load(url, end, end, 1);
}

void LoadingStringsXMLService::end(Any outcome) {
    loaded_ = true;
    // Merged before the handler runs, so that the handler already reads the new texts.
    if (const auto root = outcome.as<Ref<const files::XmlElement>>()) mergeStrings(*root, *table_);
    done_();
}

}  // namespace poker
