// Pictures from web addresses.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Picture.h"

namespace net {

// Calls the handler once: with the decoded picture and its packed bytes (Ref<std::string>), or with none,
// "ioError" or "securityError", the reason, and whether it was the server's: without an answer, another try may help.
// At most six are on their way at a time, the rest waits in order. Sharing and keeping them is the caller's.
void loadPicture(const std::string& url, const Handler& handler);

// What a handler has got, for those who only pass pictures on and know nothing of pixels.
Ref<Picture> pictureOf(const Any& data);

}  // namespace net
