/*
 * Draws a plain rounded panel for a missing picture, in the size that the game expects at that
 * path. The table maps the beginning of the path and of the file name to a size, a "/2x/" in the
 * path doubles it, and the finished PNG is kept by size. Calls share that store without a lock, so
 * they must not run at the same time.
 */
#include "backend/content/Panels.h"

#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace backend {

namespace {

// Both texts are mere beginnings, and an empty name fits every file. So within one folder the
// longer name has to stand above a shorter one that it begins with: "choose_hint.png" finds 366 by
// 19 only because its row comes before "choose_". For the same reason the row of
// "poker-global/daily-events/" with the empty name must stay last.
struct Panel {
    std::string_view folder, name;  // what the path begins with, and what its last piece begins with
    int width, height;
};

// The first row that fits counts.
constexpr Panel PANELS[]{
    {"poker-global/avatar/", "", 256, 256},
    {"poker-global/flags/", "", 141, 99},
    {"poker-global/smiles/", "", 128, 128},
    {"poker-global/gifts/", "", 270, 220},
    {"poker-global/ad-banners", "", 314, 132},
    {"poker-fb/event-pub/medium/", "", 112, 112},
    {"poker-fb/event-pub/large/", "", 224, 224},
    {"poker-global/promo-inbox/", "", 771, 88},
    {"poker-global/promo-notification/", "", 114, 114},
    {"poker-global/buy-menu-discount-images/", "", 193, 131},
    {"poker-global/buy-menu-discount-marks/", "", 145, 132},
    {"poker-global/lobby-discount-images/", "phone_", 159, 142},
    {"poker-global/lobby-discount-images/", "pad_", 122, 108},
    {"poker-global/game-phone-discount-images/", "", 51, 39},
    {"poker-global/custom-buy-menu/", "", 1024, 768},
    {"poker-global/notice/", "", 700, 558},
    {"poker-global/inbox-custom-gift/", "", 106, 106},
    {"poker-global/gacha/", "win_popup_", 335, 389},
    {"poker-global/gacha/", "lobby_button_iphone", 174, 134},
    {"poker-global/gacha/", "lobby_button_ipad", 164, 127},
    {"poker-global/vip_image_new/", "normal_bg", 388, 508},
    {"poker-global/vip_image_new/", "last_days_last_level_bg", 600, 514},
    {"poker-global/vip_image_new/", "last_days_bg", 862, 514},
    {"poker-global/vip_image_new/", "ribbon", 260, 206},
    {"poker-global/vip_image_new/", "chips", 400, 240},
    {"poker-global/vip_image_new/", "icon", 250, 160},
    {"poker-global/daily-events/", "event_button_lobby_iphone", 174, 134},
    {"poker-global/daily-events/", "event_button_lobby_ipad", 164, 127},
    {"poker-global/daily-events/", "form-iphone", 72, 76},
    {"poker-global/daily-events/", "form-bg-iphone", 72, 76},
    {"poker-global/daily-events/", "form-ipad", 55, 57},
    {"poker-global/daily-events/", "form-bg-ipad", 55, 57},
    {"poker-global/daily-events/", "event_popup_bg", 700, 558},
    {"poker-global/daily-events/", "choose_hint", 366, 19},
    {"poker-global/daily-events/", "choose_", 225, 223},
    {"poker-global/daily-events/", "win_popup_bg", 338, 508},
    {"poker-global/daily-events/", "win_popup_text_", 293, 95},
    {"poker-global/daily-events/", "winning_image_", 202, 250},
    {"poker-global/daily-events/", "fin_reward", 277, 104},
    {"poker-global/daily-events/", "common_winning_image", 450, 508},
    {"poker-global/daily-events/", "rare_winning_image", 450, 508},
    {"poker-global/daily-events/", "legendary_winning_image", 450, 508},
    {"poker-global/daily-events/", "car", 73, 66},
    {"poker-global/daily-events/", "pointer", 172, 172},
    {"poker-global/daily-events/", "parade", 802, 115},
    {"poker-global/daily-events/", "lock", 286, 228},
    {"poker-global/daily-events/", "", 857, 329},
};

std::string draw(int width, int height) {
    gpu::Bitmap bitmap(width, height);
    const gpu::Rectangle whole{0, 0, static_cast<double>(width), static_cast<double>(height)};
    // The corner radius follows the shorter side: 141 by 99 gives 9.9.
    gpu::fillRoundedRectangle(bitmap, whole, std::min(width, height) / 10.0, 0xFF3B2A66);
    return gpu::encodePng(bitmap);
}

}  // namespace

std::optional<std::string> Panels::get(std::string_view path) {
    // Without a slash rfind gives npos, and adding 1 wraps it to 0, so the whole path is the name.
    const std::string_view name = path.substr(path.rfind('/') + 1);
    const auto panel = std::ranges::find_if(
        PANELS, [&](const Panel& row) { return path.starts_with(row.folder) && name.starts_with(row.name); });
    if (panel == std::end(PANELS) || !path.ends_with(".png")) return {};
    const int scale = path.find("/2x/") == path.npos ? 1 : 2;
    // The key is the final size, not the path, so different pictures share one file: the 112 by
    // 112 panel at "/2x/" is the same entry as the 224 by 224 one at single scale. Looking it up
    // creates an empty text, which marks a size as not yet drawn. However many paths are asked
    // for, the table allows no more than two sizes a row.
    std::string& file = drawn_[{panel->width * scale, panel->height * scale}];
    if (file.empty()) file = draw(panel->width * scale, panel->height * scale);
    return file;
}

}  // namespace backend
