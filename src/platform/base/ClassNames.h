// The names under which a control's looks are found: its own first, then its bases'.
#pragma once

namespace base {
using ClassNames = std::vector<std::string>;
}

using base::ClassNames;
