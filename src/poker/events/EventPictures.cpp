/*
 * Builds the address of a picture from the image id of the current event, and puts an empty image
 * with its loader into a container.
 */
#include "poker/events/EventPictures.h"

#include "platform/display/Container.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

std::string eventPictureUrl(const UrlPart& name) {
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    // An event without an image id still gives an address, made with an empty id.
    return event ? inject<UrlFactory>()->getDailyEventsImageUrl(event->imageId.value_or(""), name) : "";
}

Ref<ImageLoader> addEventPicture(display::Container& parent, const PictureBox& box, std::string_view url) {
    const auto image = addPiece(parent, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(1, 1)), box);
    return make<ImageLoader>(image, url);
}

}  // namespace poker
