// Texts that were corrected or added since the game was built.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/files/FileLoader.h"
#include "poker/strings/StringTable.h"

namespace poker {

// Writes a string file of the content server over a table. Whatever becomes of it, the handler is called: without the
// file the game speaks as it was built.
class LoadingStringsXMLService : public Object {
public:
    void load(const Handler& done, const std::string& url, StringTable& table);
    bool isLoaded() const { return loaded_; }  // the last load has ended, well or not

private:
    void end(Any outcome);

    Inject<XMLFileLoader> xmlLoader_;
    Handler done_;
    StringTable* table_ = nullptr;  // tables live as long as the process
    bool loaded_ = false;
};

}  // namespace poker
