// How long a promotion still runs.
#pragma once

#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class PromoTimer : public display::Container {
public:
    struct Design {
        std::string_view title, titleStyle, timeStyle;
        std::optional<double> titleWidth = {};  // none: that of the text
    };
    explicit PromoTimer(const Design& design) : design_(design) { setTouchable(false); }
    void init() override;
    void setTime(double seconds);

private:
    const Design design_;
    Ref<kit::Label> time_;
};

}  // namespace poker
