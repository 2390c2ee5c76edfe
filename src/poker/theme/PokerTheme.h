// How everything looks on this device and in this language.
#pragma once

#include "platform/base/Injector.h"
#include "platform/display/Slices.h"
#include "platform/kit/TextView.h"
#include "poker/theme/Looks.h"

namespace poker {

class AssetsProxy;

// One a start, in the injector. Built before any atlas is loaded: a look is worked out when a control gets it.
class PokerTheme : public Object {
public:
    PokerTheme(bool tablet, std::string_view locale);
    void init() override;  // hands all looks to the kit

    std::string fontName(std::string_view pack) const;  // the family that shows it in this language

    bool isTablet() const { return tablet_; }
    const Looks& looks() const { return looks_; }
    LookScale scale() const;
    kit::LabelProperties properties(const TextLook& text) const;
    text::TextFormat format(const TextLook& text) const;

private:
    Ref<const text::Filters> filters(const std::vector<std::string>& names) const;

    bool tablet_;
    Looks looks_;
    Inject<AssetsProxy> assets_;
    // Lists that many looks share, by their names.
    mutable std::map<std::vector<std::string>, Ref<const text::Filters>> filters_;
};

}  // namespace poker
