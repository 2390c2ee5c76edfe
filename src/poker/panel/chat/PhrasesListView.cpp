/*
 * Builds the list of quick phrases from two localized strings and shows each as a balloon with a
 * label. A tap bubbles SELECT with the phrase's text from the row, so the list view has no handler
 * of its own and whoever holds it listens.
 */
#include "poker/panel/chat/PhrasesListView.h"

#include "platform/base/Texts.h"
#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void PhrasesListItemRenderer::initialize() {
    balloon_ = addButton(*this, on(this, &PhrasesListItemRenderer::onTap), {}, {});
    balloon_->setSkin(ImageFactory::createByTextureId(AssetID::GAME_RESIZE_CHAT_SPEECH_TEXTURE));
    balloon_->setWidth(scaleValue(170));  // the rest belongs to the scroll bar
    label_ = addLabel(*this, {}, NAME_LABEL_STYLE, {.width = 160});
}

void PhrasesListItemRenderer::draw() {
    // The button has to be laid out before its width is read for the row.
    balloon_->validate();
    setMeasuredSize(balloon_->width(), scaleValue(88));
    label_->setText(data().as<PhrasesDescription>().label);
    label_->validate();
    // Centres the label on 40 design units: at scale 1 a label 30 high starts at 25.
    setPosition(*label_, scaleValue(5), scaleValue(40) - label_->height() / 2);
}

void PhrasesListView::initialize() {
    // Labels and texts are matched by position, so both strings must keep the same order. With
    // five labels and four texts, four phrases are made.
    const auto labels = base::split(Strings::getString("phrase_label_phrase"), ";");
    const auto texts = base::split(Strings::getString("phrase_text_phrase"), ";");
    std::vector<Any> phrases;
    for (std::size_t i = 0; i < std::min(labels.size(), texts.size()); ++i)
        phrases.emplace_back(PhrasesDescription{labels[i], texts[i]});

    list_ = makeList([] { return make<PhrasesListItemRenderer>(); }, kit::BarDisplay::FIXED);
    list_->setDataProvider(make<kit::ListData>(phrases));
    list_->verticalScrollBarOffsetX = scaleValue(-5);
    addPiece(*this, list_, {.x = 11, .y = 9});
}

void PhrasesListView::draw() {
    list_->setWidth(scaleValue(190));
    list_->setHeight(heightAboveKeyboard(101));
}

}  // namespace poker
