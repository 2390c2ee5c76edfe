// Stands in for pictures that nobody has drawn, so that no popup waits for them for ever.
#pragma once

namespace backend {

std::optional<std::string> drawPanel(std::string_view path);  // a PNG file; none where the game looks for no picture

}  // namespace backend
