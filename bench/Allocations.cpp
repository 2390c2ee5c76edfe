/*
 * Replaces the global new and delete, so that an atomic counter sees allocations from several
 * threads without losing one.
 */
#include "Allocations.h"

#include <atomic>
#include <new>

static std::atomic<std::size_t> calls;

std::size_t allocations() { return calls; }

void* operator new(std::size_t size) {
    ++calls;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }
