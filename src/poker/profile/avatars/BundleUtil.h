// What the avatar shop offers to this player.
#pragma once

#include "poker/model/records/Inbox.h"

namespace poker::BundleUtil {

inline constexpr std::string_view SOCIAL_PHOTO = "sn_photo";  // the avatar that is his picture of the social network

bool isSoldForChips();                                        // else for money
std::vector<Ref<const AvatarBundleVO>> getAvatarBundleVOs();  // by level, then by name

}  // namespace poker::BundleUtil
