// The toggle of the purple popups: both halves in one trough.
#pragma once

#include "poker/toolkit/widgets/PreferenceToggle.h"

namespace poker {

class PurpleStylePreferenceToggle : public PreferenceToggle {
public:
    PurpleStylePreferenceToggle(std::string_view title, std::string_view leftLabel, std::string_view rightLabel,
                                Value left, Value right);

protected:
    void draw() override;

private:
    Ref<display::DisplayObject> trough_;
};

}  // namespace poker
