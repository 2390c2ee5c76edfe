/*
 * Uploads error reports in the way the client does and reads them back over the web addresses and
 * from the disk. The fixture keeps the reports in a folder of its own and passes requests directly
 * to the doors, with a sender address that each test chooses. Storage, reading and the limit on
 * space work on this one folder, so each test builds on the uploads it has made before.
 */
#include "../Player.h"
#include "OwnFolder.h"

namespace backend::reportsTest {
namespace {

struct ReportsTest : CasinoTest {
    ReportsTest() { set({{"reports", folder}}); }

    // The answer is a promise, and the event loop has to run until it is complete before the
    // result can be taken.
    net::HttpAnswer ask(const std::string& path, const std::string& address, const std::string& body = "") {
        const auto answer = make<Promise<net::HttpAnswer>>();
        doors->request({"POST", path, body, {{"Content-Type", "multipart/form-data; boundary=x"}}, address}, answer);
        runUntil([&] { return answer->isComplete(); });
        return answer->result();
    }
    // What the storage says to a report of so many pages.
    std::string upload(const std::string& id, const std::string& text, int pages = 1) {
        // Builds the multipart body by hand: a part with the id, then one part for each page,
        // named 0.html, 1.html and so on. The boundary x must agree with the header that ask
        // sends.
        std::string form = "--x\r\nContent-Disposition: form-data; name=\"reportId\"\r\n\r\n" + id;
        for (int i = 0; i < pages; ++i)
            form += "\r\n--x\r\nContent-Disposition: form-data; name=\"Filedata[]\"; filename=\"" + std::to_string(i) +
                    ".html\"\r\n\r\n" + text;
        const auto said = net::decodeForm(ask("/tools/error/loadErrorReportFiles.php", FAR, form + "\r\n--x--").body);
        // The second field of the answer holds either the path of the stored report or the reason
        // for the refusal. If there is none, at() throws and the test fails.
        return said.at(1).second;
    }

    const std::string FAR = "203.0.113.7";
    const OwnFolder folder;
};

TEST_F(ReportsTest, NobodyOverwritesTheReportOfAnother) {
    EXPECT_EQ(upload("r1", "first"), "log/r1");
    // The id is taken already, so the storage chooses another name and tells it in the answer; the
    // first report stays as it was.
    const std::string second = upload("r1", "second");
    EXPECT_EQ(ask("/errors/log/r1/0.html", "").body, "first");
    EXPECT_EQ(ask("/errors/" + second + "/0.html", "").body, "second");
}

TEST_F(ReportsTest, ABrowserFindsTheFilesBehindTheAddresses) {
    upload("r1", "first");
    EXPECT_EQ(doors->fileOf("/errors/log/r1/0.html"), folder + "/r1/0.html");
    const std::string page = doors->fileOf("/support?form=1");
    EXPECT_EQ(files::read(page), ask("/support?form=1", FAR).body);
    // An unknown report, a path that climbs out of the folder and the folder itself all lead to
    // the support page and not to an error or a file elsewhere.
    for (const char* path : {"/errors/log/r2/0.html", "/errors/log/../../etc/passwd", "/errors/log/"})
        EXPECT_EQ(doors->fileOf(path), page) << path;
}

// The sandbox header keeps a browser from running a script that a report contains, though it is
// shown as HTML. Readers from far away get 403 until the setting opens the reports to them.
TEST_F(ReportsTest, OnlyTheOwnMachineReadsThemAndRunsNoneOfTheirScripts) {
    upload("r1", "<script>");
    const net::HttpAnswer page = ask("/errors/log/r1/0.html", "");
    EXPECT_EQ(page.contentType, "text/html");
    EXPECT_EQ(page.headers, (net::Fields{{"Content-Security-Policy", "sandbox"}}));
    EXPECT_EQ(ask("/errors/log/r1/0.html", FAR).status, 403);
    set({{"open_reports", true}});
    EXPECT_EQ(ask("/errors/log/r1/0.html", FAR).status, 200);
}

TEST_F(ReportsTest, TheOldestGoBeforeTheyFillTheDisk) {
    set({{"limits", Value::map({{"reports_mb", 1}})}});
    const auto kept = [&] { return files::list(folder); };
    const std::string third(300000, 'x');
    EXPECT_EQ(upload("r1", "x", 11), "These are too many files.");
    // Stored in falling order, so that the oldest is not also the first by name.
    for (const char* id : {"r4", "r3", "r2"}) EXPECT_EQ(upload(id, third), "log/" + std::string(id));
    // Three reports take 900000 bytes, and this one brings 600000. Without r4 the sum would still
    // be 1200000, over the megabyte; without r3 too it is 900000 and fits, so r2 and r1 remain.
    EXPECT_EQ(upload("r1", third, 2), "log/r1");
    EXPECT_EQ(kept(), (std::vector<std::string>{"r1", "r2"}));
    // Four pages take 1200000 bytes, more than the whole limit. The report is refused before
    // anything is deleted for it, so the two others are still there.
    EXPECT_EQ(upload("r5", third, 4), "The report is too large.");
    EXPECT_EQ(kept().size(), 2u);
    // The folder vanishes behind the back of the server. After the wait all three reports must fit
    // again, which fails if the bytes of the lost ones are still counted.
    files::remove(folder);
    advance(61000);
    for (const char* id : {"r1", "r2", "r3"}) upload(id, third);
    EXPECT_EQ(kept().size(), 3u) << "somebody has tidied up";
}

}  // namespace
}  // namespace backend::reportsTest
