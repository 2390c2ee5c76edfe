// What the popups are: one row for each, kept by the feature that it belongs to.
#pragma once

#include "platform/base/Injector.h"
#include "platform/clips/Bundle.h"
#include "poker/popups/PopupMediator.h"

namespace poker {

struct PopupOpening {
    std::string type;
    Any params;
    Ref<clips::Bundle> clips;  // unpacked; none when the row names none
};

// How a popup comes and goes. Slow GPUs move none.
enum class PopupMotion { GROW, ONLY_SHRINK, SLIDE, ONLY_DARKEN, NONE };

struct PopupDefinition {
    std::string type;
    std::function<Ref<PopupMediator>(const PopupOpening&)> build;  // when its assets are there; none: nothing to show
    std::optional<double> overlay = {};                            // how dark; empty: as the theme says
    PopupMotion motion = PopupMotion::GROW;
    std::vector<std::string_view> assets = {};  // textures that are loaded on demand
    std::string_view bundle = {};               // of animations
    bool isCentered = true;                     // otherwise the view places itself
};

class PopupDefinitions : public Object {
public:
    PopupDefinitions();
    ~PopupDefinitions() override;
    void add(PopupDefinition definition);
    const PopupDefinition* find(std::string_view type) const;

private:
    std::map<std::string, PopupDefinition, std::less<>> rows_;
};

// For the build column: a mediator that asks for nothing or for the whole opening, or that is told the parameters.
template <class Mediator> Ref<PopupMediator> plain(const PopupOpening& opening) {
    if constexpr (std::constructible_from<Mediator, const PopupOpening&>) return make<Mediator>(opening);
    else return make<Mediator>();
}
template <class Mediator, class Params> Ref<PopupMediator> told(const PopupOpening& opening) {
    return make<Mediator>(opening.params.as<Params>());
}

// For wire functions.
void definePopups(Injector& injector, std::vector<PopupDefinition> rows);

}  // namespace poker
