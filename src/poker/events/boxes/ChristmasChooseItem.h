// A closed box, and what was in it.
#pragma once

#include "poker/events/EventPictures.h"
#include "poker/model/records/DailyEvents.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

class ChristmasChooseItem : public display::Container {
public:
    static constexpr std::string_view SELECT = "select";  // bubbles
    static constexpr double WIDTH = 230, HEIGHT = 240;

    void init() override;
    bool selected() const { return selected_; }
    void lock() { button_->setVisible(false); }  // another one was taken
    void showResults(const ChristmasDailyEventBoxResultItemVO& content);

private:
    void onTap();

    bool selected_ = false;
    Ref<MButton> button_;
    Ref<ImageLoader> closed_;
    std::vector<Ref<ImageLoader>> open_;  // there before the box is
};

}  // namespace poker
