/*
 * Shows the reward of the missions on a plate, line by line as the look describes. init makes one
 * label for each line in the same order, and setMissionReward relies on this when it pairs them by
 * index.
 */
#include "poker/events/missions/DailyRewardComponent.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void DailyRewardComponent::init() {
    addImage(*this, look_.plate, {.x = look_.plateX, .y = look_.plateY});
    if (!look_.picture.empty()) {
        picture_ = addEventPicture(*this, look_.pictureBox, eventPictureUrl(look_.picture));
        picture_->load();
    }
    for (const RewardLine& line : look_.lines)
        labels_.push_back(addText(*this, line.caption.empty() ? "" : Strings::getString(line.caption), line.style,
                                  line.x, line.y, line.width));
    Container::init();
}

void DailyRewardComponent::setMissionReward(const EasterDailyEventMissionRewardVO& reward) {
    for (std::size_t i = 0; i < labels_.size(); ++i) {
        const RewardLine& line = look_.lines[i];
        const bool isChips = line.about == RewardLine::CHIPS;
        const double amount = isChips ? reward.chips : reward.buyMenuProfit;
        // A NaN amount hides the line, with or without a caption.
        labels_[i]->setVisible(!std::isnan(amount));
        // Only lines without a caption print the number, so a profit of 50 reads "+50%"; the
        // others keep the text from init.
        if (line.caption.empty())
            labels_[i]->setText(isChips ? numberToSmartFormat(amount, look_.shortFrom)
                                        : "+" + numberToString(amount) + "%");
    }
}

}  // namespace poker
