/*
 * Joins the list of all avatars with what the player owns, his level, his photo and the prices,
 * and returns one record for each avatar on offer. The data is read afresh at each call, so a
 * caller asks again after a change.
 */
#include "poker/profile/avatars/BundleUtil.h"

#include "platform/base/Convert.h"
#include "poker/assets/UrlFactory.h"
#include "poker/model/DataModel.h"
#include "poker/strings/Strings.h"

namespace poker::BundleUtil {

namespace {

double priceOf(const AvatarVO& avatar, bool isForChips) {
    if (isForChips) return avatar.priceChips;
    if (avatar.serviceId == 0) return 0;
    const auto price = inject<IDataModelReader>()->getPriceVO(avatar.serviceId);
    // UNSET keeps an unknown price apart from 0, which means free.
    return price ? price->price : UNSET;
}

}  // namespace

// Only a split value loosely equal to 1 switches the shop to money.
bool isSoldForChips() { return !base::looseEquals(inject<IDataModelReader>()->split()["two_split_50_50"], 1); }

std::vector<Ref<const AvatarBundleVO>> getAvatarBundleVOs() {
    const auto model = inject<IDataModelReader>();
    const auto urls = inject<UrlFactory>();
    const UserAvatars& owned = model->userAvatarObjects;
    std::vector<std::pair<std::pair<int, std::string>, Ref<const AvatarBundleVO>>> sorted;
    for (const auto& avatar : model->allAvatarVOs) {
        const std::string id = avatar->id.value_or(""), name = Strings::getAvatarName(id);
        const auto own = owned.find(id);
        AvatarBundleVO bundle{.avatarVO = avatar, .url = urls->getAvatarImageUrl(id), .name = name};
        bundle.owned = own != owned.end();
        if (id == SOCIAL_PHOTO) {
            if (!bundle.owned) continue;  // nobody knows where it lies
            // For this avatar the map of owned ones holds the picture's address. It has to be in
            // place before the comparison with the player's photo below.
            bundle.url = own->second;
            bundle.name = model->firstName;
        }
        bundle.available = model->level >= avatar->level;
        bundle.buyForChips = isSoldForChips();
        bundle.price = priceOf(*avatar, bundle.buyForChips);
        bundle.selected = bundle.url == model->photo;
        sorted.push_back({{avatar->level, name}, std::make_shared<const AvatarBundleVO>(bundle)});
    }
    // Compares level and name only: level 1 "Cat" comes before level 3 "Ant". The social photo is
    // sorted by its avatar name, not by the first name that it shows.
    std::ranges::stable_sort(sorted, {}, [](const auto& entry) { return entry.first; });
    std::vector<Ref<const AvatarBundleVO>> bundles;
    for (const auto& [place, bundle] : sorted) bundles.push_back(bundle);
    return bundles;
}

}  // namespace poker::BundleUtil
