// Every font pack, every effect and every language of the game.
#include "Picture.h"
#include "platform/display/Image.h"
#include "platform/kit/Label.h"
#include "platform/text/Fonts.h"

namespace {

using text::Filter;
using Kind = Filter::Kind;

// The order matters: the second entry, the shadow, is also laid under all samples of the
// languages. New effects belong at the end, and each one adds a row of 60 to the middle column.
const std::vector<std::pair<std::string, Filter>> EFFECTS = {
    {"outline", {.kind = Kind::GLOW, .blurX = 2, .blurY = 2, .strength = 15}},
    {"shadow", {.kind = Kind::SHADOW, .distance = 3, .angle = 90, .blurX = 3, .blurY = 3}},
    {"inner light",
     {.kind = Kind::SHADOW, .distance = 1, .angle = 90, .colour = 0xFFFFFF, .strength = 15, .inner = true}},
    {"bevel",
     {.kind = Kind::BEVEL,
      .distance = 3,
      .angle = 90,
      .colour = 0xFFFFFF,
      .shade = 0x9B4002,
      .blurX = 6,
      .blurY = 6,
      .inner = true}},
    {"gradient bevel",
     {.kind = Kind::GRADIENT_BEVEL,
      .distance = 3,
      .angle = 90,
      .blurX = 9,
      .blurY = 9,
      .quality = 3,
      .inner = true,
      .gradient = {{0x760000, 1, 0}, {0x760000, 0, 128}, {0xFFFFFF, 1, 255}}}},
    {"gradient glow",
     {.kind = Kind::GRADIENT_GLOW,
      .blurX = 12,
      .blurY = 12,
      .strength = 2,
      .quality = 2,
      .gradient = {{0x2C63B8, 0, 0}, {0x5AA2F2, 1, 160}, {0xFFFFFF, 1, 255}}}},
    {"knocked out", {.kind = Kind::GLOW, .colour = 0xFFD774, .blurX = 3, .blurY = 3, .strength = 15, .knockout = true}},
    {"blur", {.kind = Kind::BLUR, .blurX = 4, .blurY = 4, .quality = 2}}};

// One line for each language, in UTF-8, with letters that a font may lack: the suits of the cards,
// "ß", "ø", "İ" and "ğ", then Cyrillic, Chinese, Japanese and Korean. Fifteen rows of 40 end with
// one at 570, so there is room for just one more above the lower border at 640.
constexpr const char* LANGUAGES[] = {"Good luck! ♠ ♥",
                                     "Viel Glück, große Straße",
                                     "Held og lykke på bordet",
                                     "¡Mucha suerte, señor!",
                                     "Bonne chance, à bientôt",
                                     "Onnea pöytään",
                                     "In bocca al lupo, è già tua",
                                     "Lykke til, kjære spiller",
                                     "Boa sorte, não desista",
                                     "Lycka till på bordet",
                                     "Bol şans, iyi İğne",
                                     "Удачи! Ставка 1 200",
                                     "祝你好运！德州扑克",
                                     "幸運を！ポーカー",
                                     "행운을 빌어요! 포커"};

struct Texts : display::Container {
    void init() override {
        // Added first so that it lies behind the texts. Its size is fixed, and the columns at 20,
        // 400 and 780 are measured for it.
        addChild(make<display::Quad>(1136, 640, 0x1E1838));
        double y = 10;
        // The exchange hands over the present height and moves on to the next row in one step, so
        // the families stand at 10, 39, 68 and so on.
        for (const std::string& family : text::Fonts::current().families())
            write(family + " 1,200", {.font = family, .size = 18, .colour = 0xFFFFFF}, {}, 20,
                  std::exchange(y, y + 29));
        y = 10;
        for (const auto& [name, filter] : EFFECTS) {
            // The sample leaves y as it is and the name beside it moves it on, so both share a
            // row: 10 with 28, then 70 with 88.
            write("YOU WIN", {.font = "Muller Black", .size = 40, .colour = 0xFFC84A}, {filter}, 400, y);
            write(name, {.size = 14, .colour = 0xCFC8EC}, {}, 600, std::exchange(y, y + 60) + 18);
        }
        y = 10;
        // The shadow under each line shows whether the filter works with the glyphs of every
        // script.
        for (const char* text : LANGUAGES)
            write(text, {.font = "Muller Bold", .size = 22, .colour = 0xFFFFFF}, {EFFECTS[1].second}, 780,
                  std::exchange(y, y + 40));
        Container::init();
    }
    // Callers pass temporaries, so format and filters are copied into shared objects that live on
    // with the label.
    void write(const std::string& text, const text::TextFormat& format, const text::Filters& filters, double x,
               double y) {
        const auto label = make<kit::Label>();
        label->setProperties({.format = std::make_shared<const text::TextFormat>(format),
                              .filters = std::make_shared<const text::Filters>(filters)});
        label->setText(text);
        label->setX(x);
        label->setY(y);
        addChild(label);
    }
};

// The setting is not used, and unlike the pictures of the table this one does not start the game.
Ref<display::DisplayObject> draw(const pictures::Setting&) { return make<Texts>(); }
const pictures::Picture TEXTS{"texts", draw};

}  // namespace
