/*
 * Builds the loading screen from bitmaps painted in code and one picture of the package.
 * Everything is laid out in units of 1920 by 1280; fill() then scales and centres that area and
 * sizes the background for the whole screen. The progress bar and the two texts are driven from
 * outside, and showUpdate() switches between the plain text and the download text with its button.
 */
#include "poker/assets/loader/FlashLoaderScreen.h"

#include "platform/display/Screen.h"
#include "platform/display/Slices.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "poker/core/screen/Scale.h"

namespace poker {

namespace {

constexpr double WIDTH = 1920, HEIGHT = 1280, BEYOND = 1000;
constexpr double BAR_WIDTH = 900, BAR_HEIGHT = 36, BAR_Y = 900;
constexpr gpu::Argb NIGHT = 0xFF120E22, PANEL = 0xFF352B63, EDGE = 0xFF6F62B5, LIGHT = 0xFFFFD774, GOLD = 0xFFE09A2B;

// The label spans the full design width and centres its text, so a caller gives only the height at
// which it stands.
Ref<kit::Label> label(double size, std::uint32_t colour, double y, std::string_view text = {}) {
    text::TextFormat format;
    format.font = "Helvetica-8-Heavy", format.size = size, format.colour = colour;
    format.align = text::Align::CENTER;
    const auto made = make<kit::Label>();
    made->setProperties({.format = std::make_shared<const text::TextFormat>(format)});
    made->setText(text);
    made->setWidth(WIDTH);
    made->setY(y);
    return made;
}

// A rounded bar that keeps its ends at any length.
Ref<display::Sliced> pill(double height, gpu::Argb top, gpu::Argb bottom) {
    // A height of 36 gives a picture of 72 by 36 with ends of radius 18. The 36 in the middle are
    // the part that stretches, so the ends stay round.
    const auto picture = make<gpu::Bitmap>(height * 2, height), shape = make<gpu::Bitmap>(height * 2, height);
    const gpu::Rectangle box{0, 0, height * 2, height};
    gpu::fillGradient(*picture, box, top, bottom);
    gpu::fillRoundedRectangle(*shape, box, height / 2, ~0u);
    // The gradient fills the whole rectangle; the alpha of the second bitmap gives it the round
    // ends.
    gpu::cutByAlpha(*picture, *shape);
    return make<display::Sliced>(gpu::Texture::fromBitmap(picture), display::Grid::three(height / 2, height));
}

// A file of the package, since no texture is loaded yet. Low displays take the smaller one, as do weak GPUs.
Ref<display::DisplayObject> entrance() {
    constexpr double LOW = 960;
    // Reaches 480 beyond the design on the left and right and 128 above and below.
    constexpr display::Rectangle PLACE = {-480, -128, 2880, 1536};
    const bool isLow = display::Screen::current().overlay()->height() <= LOW;
    for (const char* name : {"entrance.png", "entrance-small.png"}) {
        // On higher displays the small picture is still tried when the large one cannot be read or
        // decoded.
        if (isLow && name == std::string_view("entrance.png")) continue;
        const auto file = files::read(files::inside(files::Folder::PACKAGE, std::string("assets/pictures/") + name));
        const auto picture = file ? gpu::decodePicture(*file) : nullptr;
        if (!picture) continue;
        const auto image = make<display::Image>(gpu::Texture::fromBitmap(picture));
        image->setX(PLACE.x), image->setY(PLACE.y);
        image->setWidth(PLACE.width), image->setHeight(PLACE.height);
        return image;
    }
    return nullptr;
}

Ref<display::DisplayObject> background() {
    if (const auto picture = entrance()) return picture;
    const auto room = make<display::Container>();
    // One column is enough, as the colours change only downwards: dark to light in the upper 128
    // rows, back to dark in the lower. It is stretched to 3920 by 3280.
    const auto sky = make<gpu::Bitmap>(1, 256);
    gpu::fillGradient(*sky, {0, 0, 1, 128}, NIGHT, PANEL);
    gpu::fillGradient(*sky, {0, 128, 1, 128}, PANEL, NIGHT);
    const auto walls = make<display::Image>(gpu::Texture::fromBitmap(sky));
    walls->setX(-BEYOND), walls->setY(-BEYOND);
    walls->setWidth(WIDTH + 2 * BEYOND), walls->setHeight(HEIGHT + 2 * BEYOND);
    room->addChild(walls);
    // Label colours are given without alpha here, so the top byte of EDGE is masked off.
    room->addChild(label(300, EDGE & 0xFFFFFF, 330, "♠ ♥ ♦ ♣"));
    return room;
}

Ref<kit::Button> cross() {
    const auto button = make<kit::Button>();
    button->setSkin(pill(64, EDGE, PANEL));
    text::TextFormat format;
    format.font = "Helvetica-8-Heavy", format.size = 34, format.colour = 0xFFFFFF;
    button->setLabelProperties({.format = std::make_shared<const text::TextFormat>(format)});
    button->setLabel("✕");
    button->setWidth(64), button->setHeight(64);
    return button;
}

}  // namespace

FlashProgressBar::FlashProgressBar() : fill_(pill(BAR_HEIGHT - 8, LIGHT, GOLD)), text_(label(44, 0xFFFFFF, -64)) {
    const auto track = pill(BAR_HEIGHT, NIGHT, NIGHT);
    track->setWidth(BAR_WIDTH);
    addChild(track);
    // The fill is 8 lower than the track, so an offset of 4 leaves an even rim around it.
    fill_->setX(4), fill_->setY(4);
    addChild(fill_);
    text_->setWidth(BAR_WIDTH);
    addChild(text_);
    setCurrentFrame(1);
}

void FlashProgressBar::setCurrentFrame(int frame) {
    frame_ = std::clamp(frame, 1, TOTAL_FRAMES);
    const double shortest = BAR_HEIGHT - 8;
    // Frame 1 gives a width of 28, equal to the height, so that both round ends fit. Frame 240
    // gives about 459 and frame 480 gives 892, which leaves the rim of 4 on the right.
    fill_->setWidth(shortest + (BAR_WIDTH - 8 - shortest) * (frame_ - 1) / (TOTAL_FRAMES - 1));
}

FlashLoaderScreen::FlashLoaderScreen()
    : textField(label(44, 0xFFFFFF, BAR_Y + 60)), textFieldUpdate(label(38, 0xB9B2DC, BAR_Y + 60)), btnCancel(cross()) {
    // Has to be the first child: fill() finds it by index 0, and the others are drawn over it.
    addChild(background());
    progressBar->setX((WIDTH - BAR_WIDTH) / 2), progressBar->setY(BAR_Y);
    addChild(progressBar);
    addChild(textField);
    addChild(textFieldUpdate);
    btnCancel->setY(BAR_Y + 74);
    addChild(btnCancel);
    showUpdate(false);
}

void FlashLoaderScreen::fill(double screenWidth, double screenHeight, double scaleFactor) {
    // Comes before the centring, which measures the scaled size. A factor of 1 shows the design at
    // 960 by 640.
    setScale(scaleFactor / 2);
    const double left = (screenWidth - width()) / 2, top = (screenHeight - height()) / 2;
    setPosition(*this, std::trunc(left), std::trunc(top));
    // The position has lost its fraction, so the background is asked to make up for it on both
    // sides: a screen 1001 wide gives left 20.5 and x 20, hence 1002. Dividing by the scale turns
    // this into the units of the child.
    cover(*getChildAt(0), (screenWidth + 2 * (left - x())) / scaleX(), (screenHeight + 2 * (top - y())) / scaleY());
}

display::Rectangle FlashLoaderScreen::getBounds(const display::DisplayObject* space) const {
    // Reports the design area whatever the children cover, so the overhanging background does not
    // count.
    return transformTo(space).apply(display::Rectangle{0, 0, WIDTH, HEIGHT});
}

void FlashLoaderScreen::showUpdate(bool isUpdate) {
    textField->setVisible(!isUpdate);
    textFieldUpdate->setVisible(isUpdate);
    btnCancel->setVisible(isUpdate);
    if (!isUpdate) return;
    textFieldUpdate->validate();
    const text::Layout& lines = textFieldUpdate->textRenderer().lines();
    btnCancel->setX(std::trunc((WIDTH + lines.textWidth) / 2 + 12));
}

}  // namespace poker
