// How the process deals with memory that it has freed.
#pragma once

#include <malloc.h>

namespace poker {

// It goes back to the system, also after large pictures that several threads have decoded. At the beginning of main().
inline void keepMemorySmall() {
    constexpr int LARGE = 128 << 10;
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, LARGE);
    mallopt(M_TRIM_THRESHOLD, LARGE);
}

}  // namespace poker
