/*
 * The caller and its helper threads draw indexes from one atomic counter until it reaches the
 * count, so a slow item holds up only the thread that took it.
 */
#include "art/Parallel.h"

#include <atomic>
#include <mutex>
#include <thread>

namespace art {

void forEach(std::size_t count, const std::function<void(std::size_t)>& work) {
    std::atomic<std::size_t> next = 0;
    std::exception_ptr error;
    std::mutex guard;
    const auto run = [&] {
        for (std::size_t index; (index = next++) < count;) try {
                work(index);
            } catch (...) {
                const std::lock_guard lock(guard);
                if (!error) error = std::current_exception();
                // Leaves the other threads no index to take, so they stop after their current one.
                next = count;
            }
    };
    std::vector<std::jthread> threads;
    for (unsigned i = 1; i < std::max(1u, std::thread::hardware_concurrency()); ++i) threads.emplace_back(run);
    run();
    // Joins the helpers, so error is read after their last write to it.
    threads.clear();
    if (error) std::rethrow_exception(error);
}

}  // namespace art
