#include "poker/theme/Looks.h"

#include "platform/base/Log.h"

namespace poker {

namespace {

struct LooksTest : testing::Test {
    LooksTest() {
        base::setLogSink([this](std::string_view, LogLevel, std::string_view line) { complaints.emplace_back(line); });
    }
    ~LooksTest() override { base::setLogSink({}); }
    std::vector<std::string> complaints;
};

TEST_F(LooksTest, allThemes) {
    for (const char* locale : {"en", "ru", "cn", "ko", "ja", "de", "da"})
        for (const bool isTablet : {false, true}) {
            const Looks looks("assets/looks", isTablet, locale);
            std::set<std::string> names;
            int count = 0;
            for (const Look* look : looks.inFileOrder())
                if (!look->name.empty()) ++count, names.insert(look->name);
            EXPECT_EQ(count, isTablet ? 765 : 778);
            EXPECT_EQ(names.size(), isTablet ? 739u : 752u);
        }
    EXPECT_EQ(complaints, std::vector<std::string>());
}

}  // namespace
}  // namespace poker
