// Stands in for pictures that nobody has drawn, so that no popup waits for them for ever.
#pragma once

namespace backend {

class Panels {
public:
    std::optional<std::string> get(std::string_view path);  // a PNG file; none where the game looks for no picture

private:
    std::map<std::pair<int, int>, std::string> drawn_;  // one for each size
};

}  // namespace backend
