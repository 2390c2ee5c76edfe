/*
 * Exercises the file functions on a folder of the test's own: checked names, whole writes, the
 * encrypted store, locks, zips and XML. The fixture's clock moves only by advance, which lets
 * tests look at the store before and after its delayed save. Failures are made on purpose, by a
 * limit on file size, by flipped bits or by cut data, and what was stored before has to survive
 * them where a good copy is left.
 */
#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zip.h>
#include <csignal>

#include <filesystem>

#include "OwnFolder.h"
#include "platform/base/Log.h"
#include "platform/files/EncryptedStore.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/files/Zip.h"

namespace {

// No file may grow beyond 1000 bytes, as on a full disk.
struct FullDisk {
    rlimit before{};
    FullDisk() {
        // Writing past the limit raises this signal, which by default ends the process. Ignored,
        // it leaves the write to fail with an error.
        signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before);
        // The hard limit stays as it was, since a process without privileges could not raise the
        // soft one above it again.
        const rlimit small{1000, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &small);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before); }
};

struct FilesTest : testing::Test {
    Ref<loop::Loop> clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const OwnFolder folder;
    FilesTest() {
        base::setLogSink([](auto, auto, auto) {});
    }
    ~FilesTest() override { base::setLogSink(nullptr); }
};

TEST_F(FilesTest, NamesStayInTheirFolder) {
    // Climbing out directly, an absolute path, climbing out by way of a folder, no name at all,
    // and a backslash. Two dots within a longer name, as below, are allowed.
    for (const char* bad : {"../x", "/x", "a/../../x", "", "a\\b"}) {
        EXPECT_THROW(files::inside(files::Folder::CACHE, bad), files::NameError) << bad;
        EXPECT_FALSE(files::isSafeSegment(bad)) << bad;
    }
    EXPECT_TRUE(files::isSafeName("a/b..c.png"));
    EXPECT_FALSE(files::isSafeSegment("a/b"));
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldContent) {
    const std::string path = folder + "/deep/file";
    EXPECT_TRUE(files::write(path, "old"));
    const FullDisk disk;
    EXPECT_FALSE(files::write(path, std::string(100000, 'x')));
    EXPECT_EQ(files::read(path), "old");
    // One entry means that the failed write left no partial file beside the old one.
    EXPECT_EQ(files::list(folder + "/deep").size(), 1u);
}

TEST_F(FilesTest, TheStoreKeepsItsSecrets) {
    const std::string path = folder + "/store";
    // Each statement makes a store and drops it at its end. No time passes in between, so the
    // value must be on disk by the time the next store opens.
    make<files::EncryptedStore>(path)->set("token", "very-secret");
    make<files::EncryptedStore>(path)->set("empty", "");
    EXPECT_EQ(make<files::EncryptedStore>(path)->get("token"), "very-secret");
    EXPECT_EQ(make<files::EncryptedStore>(path)->get("empty"), "");
    EXPECT_FALSE(make<files::EncryptedStore>(path)->get("other"));
    const std::string bytes = *files::read(path);
    EXPECT_EQ(bytes.find("secret"), std::string::npos);
    struct stat about {};
    stat((path + ".key").c_str(), &about);
    // Nobody but the owner has rights to the key file.
    EXPECT_EQ(about.st_mode & 077, 0u);
}

TEST_F(FilesTest, OneDamagedFileOfTheStoreTakesNothingAlong) {
    const std::string path = folder + "/store";
    const auto damage = [&](const char* end) {
        std::string bytes = *files::read(path + end);
        // Flips one bit and keeps the length.
        bytes.back() ^= 1;
        files::write(path + end, bytes);
    };
    make<files::EncryptedStore>(path)->set("token", "secret");
    for (const char* end : {"", ".key", ".copy"}) {
        damage(end);
        EXPECT_EQ(make<files::EncryptedStore>(path)->get("token"), "secret") << end;
        // Saving again repairs the damaged file, so that each round starts with a single broken
        // one.
        make<files::EncryptedStore>(path)->set("last", end);
    }
    files::remove(path);
    EXPECT_EQ(make<files::EncryptedStore>(path)->get("token"), "secret");
    // With both the file and its copy broken the value is lost, but the store still opens and
    // takes new ones, and the damaged file is put aside.
    for (const char* end : {"", ".copy"}) damage(end);
    const auto store = make<files::EncryptedStore>(path);
    EXPECT_FALSE(store->get("token"));
    store->set("token", "new");
    EXPECT_TRUE(files::exists(path + ".damaged"));
}

TEST_F(FilesTest, TheStoreSavesOnceATurn) {
    const std::string path = folder + "/store";
    const auto store = make<files::EncryptedStore>(path);
    for (const char* value : {"1", "2", "3"}) store->set("chips", value);
    EXPECT_EQ(store->get("chips"), "3");
    // Three changes in one turn wait for a common save, while get already answers with the newest.
    EXPECT_FALSE(files::exists(path));
    clock->advance(20);
    EXPECT_EQ(make<files::EncryptedStore>(path)->get("chips"), "3");

    store->set("key", "session");
    // Removing does not wait for the turn to end: another store no longer finds the key although
    // the clock has not moved.
    EXPECT_TRUE(store->remove("key"));
    EXPECT_FALSE(make<files::EncryptedStore>(path)->get("key")) << "at once";
    const FullDisk disk;
    store->set("large", std::string(100000, 'x'));
    // The large value waiting to be saved goes beyond the limit, so the removal cannot be written
    // and reports false. The later save fails as well, and the file still holds 3.
    EXPECT_FALSE(store->remove("chips"));
    clock->advance(20);
    EXPECT_EQ(make<files::EncryptedStore>(path)->get("chips"), "3") << "the old file is whole";
}

TEST_F(FilesTest, AFolderHasOneUser) {
    // The lock lasts as long as this variable, so the second attempt on the folder fails.
    const auto first = files::lock(folder);
    EXPECT_TRUE(first);
    EXPECT_FALSE(files::lock(folder));
    EXPECT_TRUE(files::lock(folder + "/other"));
    EXPECT_TRUE(files::lock("/proc/none")) << "where nothing can be locked the game still begins";
}

TEST_F(FilesTest, ZipsAreReadWithinTheirLimits) {
    const std::string path = folder + "/a.zip", large(1 << 20, 'x');
    zip_t* archive = zip_open(path.c_str(), ZIP_CREATE, nullptr);
    for (const auto& [name, content] :
         {std::pair<const char*, std::string_view>{"../clip.json", "{}"}, {"large", large}})
        zip_file_add(archive, name, zip_source_buffer(archive, content.data(), content.size(), 0), 0);
    // libzip reads the buffers here, not when they are added; the strings must live until then.
    zip_close(archive);
    std::string bytes = *files::read(path);
    // The name is a mere key in the result and is kept as it stands in the archive.
    EXPECT_EQ(files::readZip(bytes)->at("../clip.json"), "{}");
    EXPECT_FALSE(files::readZip(bytes, {.bytes = 1000}));
    EXPECT_FALSE(files::readZip(bytes, {.entries = 1}));
    // A zip has its directory at the end, so the first half cannot be read.
    EXPECT_FALSE(files::readZip(bytes.substr(0, bytes.size() / 2)));
    EXPECT_FALSE(files::readZip(""));
}

TEST_F(FilesTest, XmlKeepsBreaksAndBlanks) {
    // XML readers normally turn a raw line break within an attribute into a blank. Here it stays,
    // like the written &#10; and the double and final blanks.
    const auto root = files::readXml("<texts><text id='a' text='Two&#10;or\nthree  &amp; blanks '/><!-- x --></texts>");
    ASSERT_TRUE(root);
    EXPECT_EQ(root->children.at(0).text("text"), "Two\nor\nthree  & blanks ");
    EXPECT_EQ(root->children[0].attribute("none"), nullptr);
    std::string deep;
    // So many open elements would exhaust the stack of a reader that calls itself for each level.
    for (int i = 0; i < 100000; ++i) deep += "<a>";
    for (const std::string& broken : {std::string(), std::string("<a"), deep}) EXPECT_FALSE(files::readXml(broken));
}

}  // namespace
