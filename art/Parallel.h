// Work for all cores: each index is handed to one of them, and the first error comes back to the caller.
#pragma once

namespace art {

void forEach(std::size_t count, const std::function<void(std::size_t)>& work);

}  // namespace art
