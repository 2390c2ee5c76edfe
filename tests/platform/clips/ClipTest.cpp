/*
 * Builds clip bundles in memory, has them converted and plays the resulting timelines on a stage.
 * pack() zips a JSON timeline, a picture and its atlas; converted() feeds the bytes to a Bundle
 * and advances the clock until the diary has noted "complete" or "error". Because converted()
 * expects an empty diary, it has to be cleared before a second bundle in the same test.
 */
#include <zip.h>

#include "Fingers.h"
#include "platform/base/Log.h"
#include "platform/clips/Clip.h"
#include "platform/display/Image.h"
#include "platform/gpu/bitmap/Codec.h"

namespace {

struct ClipTest : FingerWorld {
    Ref<Diary> diary = make<Diary>();

    static std::string pack(const std::string& json, const char* region = "x='0' y='0' width='8' height='8'") {
        const std::string png = gpu::encodePng(*make<gpu::Bitmap>(8, 8, 0xFFFF0000));
        const std::string xml = std::string("<atlas imagePath='clip.png'><picture name='dot' ") + region + "/></atlas>";
        zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, nullptr);
        zip_t* archive = zip_open_from_source(target, ZIP_TRUNCATE, nullptr);
        // zip_close gives up one reference to the source. This second one keeps the finished bytes
        // readable afterwards, until zip_source_free.
        zip_source_keep(target);
        // libzip does not copy these buffers and reads them only in zip_close, so json, png and
        // xml have to live until then.
        for (const auto& [name, content] :
             {std::pair<const char*, const std::string*>{"clip.json", &json}, {"clip.png", &png}, {"clip.xml", &xml}})
            zip_file_add(archive, name, zip_source_buffer(archive, content->data(), content->size(), 0), 0);
        zip_close(archive);
        zip_source_open(target);
        // The position at the end is the size of the archive; then it goes back to the start for
        // reading.
        zip_source_seek(target, 0, SEEK_END);
        std::string bytes(static_cast<std::size_t>(zip_source_tell(target)), '\0');
        zip_source_seek(target, 0, SEEK_SET);
        zip_source_read(target, bytes.data(), bytes.size());
        zip_source_free(target);
        return bytes;
    }
    Ref<clips::Bundle> converted(const std::string& bytes) {
        const auto bundle = make<clips::Bundle>();
        diary->listen(*bundle, {"complete", "error"});
        bundle->convert(bytes);
        // Nothing may be reported from within convert(); the answer comes once the loop moves on.
        EXPECT_EQ(diary->lines, "");
        advance(20);
        return bundle;
    }
};

// Ten frames a second, eleven frames: the button goes from x 0 to x 100 in ten steps of 10, while
// the dot stays where it is.
constexpr char MOVING[] = R"({"fps":10,"timelines":[{"frames":11,"layers":[
    {"picture":"dot","keys":[{"f":1}]},
    {"name":"button","keys":[{"f":1,"x":0},{"f":11,"x":100}]}]}]})";

TEST_F(ClipTest, CarriesLiveControls) {
    const auto clip = make<clips::Clip>(converted(pack(MOVING))->timeline(0));
    EXPECT_EQ(diary->lines, "complete ");
    const auto button = make<display::Quad>(20, 20);
    clip->child("button")->addChild(button);
    stage->addChild(clip);
    clip->setLoop(false);
    clip->play();
    // From frame 1 to 11 it takes ten steps, 1000 ms; the rest is a margin. Without the loop the
    // clip has to stop there by itself.
    advance(1050);
    EXPECT_EQ(clip->currentFrame(), clip->frameCount());
    EXPECT_FALSE(clip->isPlaying());
    // The quad hangs on the moved layer and now covers x 100 to 120. At its old place there is
    // only the stage, since the dot ends at 8.
    EXPECT_EQ(stage->hitTest({110, 10}), button.get());
    EXPECT_EQ(stage->hitTest({10, 10}), stage.get());
    clip->child("button")->setVisible(false);
    // A fraction of a frame is cut off. The jump sets up the layer anew, but must not undo the
    // visibility set by the program.
    clip->goTo(3.9);
    EXPECT_EQ(clip->currentFrame(), 3);
    EXPECT_FALSE(clip->child("button")->visible());
}

TEST_F(ClipTest, NeverSkipsTheLastFrame) {
    const auto clip = make<clips::Clip>(converted(pack(MOVING))->timeline(0));
    clip->play();
    // Five seconds are 50 frames, far beyond the end, yet a looping clip first halts on frame 11.
    // The next tenth of a second takes it round to frame 1.
    clip->advance(5);
    EXPECT_EQ(clip->currentFrame(), 11);
    clip->advance(0.1);
    EXPECT_EQ(clip->currentFrame(), 1);
}

TEST_F(ClipTest, ABrokenBundleIsAnError) {
    base::setLogSink([](auto, auto, auto) {});
    const std::string whole = pack(MOVING);
    // In order: half an archive, no bytes, a region from 4 to 12 in a picture 8 wide, broken JSON,
    // a timeline that contains itself, and one that refers to a timeline 7 that does not exist.
    for (const std::string& bytes :
         {whole.substr(0, whole.size() / 2), std::string(), pack(MOVING, "x='4' y='0' width='8' height='8'"), pack("{"),
          pack(R"({"timelines":[{"layers":[{"timeline":0}]}]})"),
          pack(R"({"timelines":[{"layers":[{"timeline":7}]}]})")}) {
        diary->lines.clear();
        // A failed bundle still answers timeline() with null, and reports one error and no
        // "complete".
        EXPECT_EQ(converted(bytes)->timeline(0), nullptr);
        EXPECT_EQ(diary->lines, "error ");
    }
    base::setLogSink(nullptr);
}

}  // namespace
