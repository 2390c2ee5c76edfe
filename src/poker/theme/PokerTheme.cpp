/*
 * Joins the looks that were read to the control kit and turns them into what labels need. The
 * constructor reads the files; init registers one function for each look, which applies it when a
 * control asks. Only then are lengths scaled, through scale().
 */
#include "poker/theme/PokerTheme.h"

#include "platform/base/Log.h"
#include "platform/display/Image.h"
#include "platform/files/Files.h"
#include "platform/kit/PopUps.h"
#include "platform/kit/Styles.h"
#include "platform/text/Fonts.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/theme/LookApplier.h"
#include "poker/theme/LookReader.h"

namespace poker {

namespace {

constexpr double OVERLAY_ALPHA = 0.5;

Ref<display::DisplayObject> popUpOverlay() {
    const auto quad = make<display::Quad>(100, 100, 0x000000);
    quad->setAlpha(OVERLAY_ALPHA);
    return quad;
}

}  // namespace

PokerTheme::PokerTheme(bool tablet, std::string_view locale)
    : tablet_(tablet), looks_(readLooks(files::inside(files::Folder::PACKAGE, "assets/looks"), tablet, locale)) {}

void PokerTheme::init() {
    assets_->setVersions(looks_.textures);
    kit::PopUps::current().setOverlayFactory(popUpOverlay);
    // Taken here because weak_from_this is still empty in the constructor. The function holds the
    // theme only weakly; once locked, it also keeps the looks alive that the pointer leads into.
    const std::weak_ptr<Object> self = weak_from_this();
    for (const Look* look : looks_.inFileOrder())
        kit::Styles::current().set(
            look->className,
            [self, this, look](kit::Control& control) {
                if (const auto kept = self.lock()) applyLook(*look, control, *this);
            },
            look->name);
}

LookScale PokerTheme::scale() const { return {RelativePlacer::forTable().scaleFactor(), looks_.fontScale}; }

std::string PokerTheme::fontName(std::string_view pack) const {
    return text::Fonts::current().family(looks_.face(pack));
}

Ref<const text::Filters> PokerTheme::filters(const std::vector<std::string>& names) const {
    // The key is the list of names in its order. A list is scaled when first asked for and then
    // shared as it is; no names give an empty list, not null.
    Ref<const text::Filters>& shared = filters_[names];
    if (shared) return shared;
    text::Filters list;
    for (const std::string& name : names)
        if (const auto found = looks_.filters.find(name); found != looks_.filters.end())
            for (const LookFilter& filter : found->second) list.push_back(filter.pixels(scale()));
    return shared = std::make_shared<const text::Filters>(std::move(list));
}

text::TextFormat PokerTheme::format(const TextLook& text) const {
    text::TextFormat format;
    // The font is not sent through Looks::face, as LookReader::finish has already put the face's
    // pack there.
    format.font = text::Fonts::current().family(text.font);
    format.size = text.pixelSize(scale());
    format.colour = text.colour.value_or(0);
    format.bold = text.bold, format.italic = text.italic, format.underline = text.underline;
    format.align = text.align.value_or(text::Align::LEFT);
    format.leading = text.pixelLeading(scale());
    format.markupUnit = scale().design;
    return format;
}

kit::LabelProperties PokerTheme::properties(const TextLook& text) const {
    return {.format = std::make_shared<const text::TextFormat>(format(text)),
            .filters = filters(text.filters),
            .alpha = text.alpha.value_or(1),
            .wrap = text.wrap,
            .markup = text.html};
}

}  // namespace poker
