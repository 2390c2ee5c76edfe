// Reads look files, one layer over the other. A line that cannot be read is logged with its place and left out.
#pragma once

#include "poker/theme/Looks.h"

namespace poker {

// All layers of a theme: the base, the device, the language. The folder is assets/looks.
Looks readLooks(const std::string& folder, bool isTablet, std::string_view locale);

// docs/looks.md tells how the files are written.
class LookReader {
public:
    void beginLayer() { ++layer_; }  // of one file or several; no look may stand in it twice
    void add(std::string_view text, std::string_view file);
    Looks finish();

private:
    bool readLine(std::string_view line);
    bool readFilters(Words& words);
    bool readFace(Words& words);
    bool readRow(Words& words, bool isAddition);
    void join(Look row, bool isAddition);

    void finish(Look& look) const;
    void finish(TextLook& text, const Look& look) const;
    std::string source() const { return file_ + ':' + std::to_string(line_); }

    Looks looks_;
    bool isBold_ = false;
    int layer_ = 0, line_ = 0;
    std::string file_;
};

}  // namespace poker
