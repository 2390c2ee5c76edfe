// Finds the turns of the loop that take too long, and what they spend their time on.
#pragma once

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>
#include <fmt/format.h>
#include <pthread.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <fstream>
#include <thread>

using Clock = std::chrono::steady_clock;

inline double milliseconds(Clock::duration time) { return std::chrono::duration<double, std::milli>(time).count(); }

// How long this thread was ready to go on, but others had the cores.
inline double waitedForCore() {
    // The file holds nanoseconds: first the time on a core, then the time in the queue for one. It
    // speaks of the calling thread, so this must be called from the loop's. If it cannot be read,
    // the result is 0.
    double ran = 0, waited = 0;
    std::ifstream("/proc/thread-self/schedstat") >> ran >> waited;
    return waited / 1e6;
}

// A second thread asks the loop's thread every millisecond in which call it is. What is spent within the driver of the
// GPU counts apart: here it draws with the processor, on a device beside it.
class SlowTurns {
public:
    static constexpr double LONGEST = 8;  // ms: half a frame

    // Must be created on the thread that runs the loop, because pthread_self() is taken here and
    // names the thread that gets the signals.
    SlowTurns() {
        std::signal(SIGUSR1, &SlowTurns::look);
        void* first[1];
        backtrace(first, 1);  // loads what it needs, which no signal handler may
        watch_ = std::thread([this, loop = pthread_self()] {
            while (!isOver_) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                pthread_kill(loop, SIGUSR1);
            }
        });
    }
    ~SlowTurns() {
        // The thread must have ended before the handler goes. A signal that is still on its way is
        // then ignored, while the default action would end the process.
        isOver_ = true;
        watch_.join();
        std::signal(SIGUSR1, SIG_IGN);
    }

    void turn() {  // one has ended, the next one begins
        // A turn of 20 ms that waited 9 ms for a core counts as 11 ms, which is still above the
        // limit.
        const double took = milliseconds(Clock::now() - begin_) - (waitedForCore() - waited_);
        // Setting the count to its maximum makes look() return at once, so the looks stay
        // unchanged while note() reads them. forget() opens them again.
        looked_ = taken.exchange(static_cast<int>(looks.size()));
        ++turns_;
        if (took > LONGEST) note(took);
        forget();
    }
    // Runs after note(), so that the time spent on the evaluation is not charged to the next turn.
    void forget() {
        taken = 0;
        waited_ = waitedForCore();
        begin_ = Clock::now();
    }

    void print() const {
        fmt::print("  {} of {} turns took the game more than {} ms, {} more the GPU's driver{}\n", slow_, turns_,
                   LONGEST, drivers_, unseen_ ? fmt::format(", {} nobody could look at", unseen_) : "");
        // Allows equal keys, since two entries may have taken equally long.
        std::multimap<double, std::string, std::greater<>> order;
        for (const auto& [name, times] : longest_)
            order.emplace(times.first,
                          fmt::format("{}{}", times.second > 1 ? fmt::format("{} times ", times.second) : "", name));
        int lines = 0;
        for (const auto& [took, line] : order)
            if (++lines <= 15) fmt::print("  {:6.0f} ms {}\n", took, line);
    }

private:
    struct Look {
        int depth;
        std::array<void*, 200> calls;
    };
    // The order carries meaning: the highest value found in a stack wins, so one call in the
    // driver outweighs everything else.
    enum Where { GAME, WAITING, DRIVER };
    struct Call {
        std::string name;  // none: it says nothing
        Where where = GAME;
    };

    // Runs as a signal handler in the middle of any call of the loop, so it only fills memory that
    // exists already. When the array is full, further looks are dropped.
    static void look(int) {
        if (taken == static_cast<int>(looks.size())) return;
        Look& next = looks[static_cast<std::size_t>(taken)];
        next.depth = backtrace(next.calls.data(), static_cast<int>(next.calls.size()));
        taken = taken + 1;
    }

    void note(double took) {
        std::vector<std::vector<std::string>> paths;  // from the outermost call
        int drivers = 0;
        for (int i = 0; i < looked_; ++i) {
            const Look& look = looks[static_cast<std::size_t>(i)];
            std::vector<std::string> path;
            Where where = GAME;
            // backtrace() puts the innermost call first, so going backwards gives a path from the
            // outside in.
            for (int at = look.depth - 1; at >= 0; --at) {
                const Call& call = find(look.calls[static_cast<std::size_t>(at)]);
                where = std::max(where, call.where);
                // A call that follows itself, as in a recursion, is listed once.
                if (!call.name.empty() && (path.empty() || path.back() != call.name)) path.push_back(call.name);
            }
            if (!path.empty() && path.back() == "loop::Loop::Work::end") where = std::max(where, WAITING);
            drivers += where == DRIVER;
            if (where == GAME) paths.push_back(std::move(path));
        }
        // With a look every millisecond, a turn of 20 ms should have about 20. Below 5 it counts
        // as unseen. This also returns when there is none, before the division.
        if (looked_ * 4 < took) return void(++unseen_);  // others had the cores
        // Each look stands for an equal share. With 16 looks in 20 ms that is 1.25 ms, and 10 of
        // them in the game make 12.5 ms its own.
        const double each = took / looked_, own = each * static_cast<double>(paths.size());
        if (own <= LONGEST) return void(drivers_ += own + each * drivers > LONGEST);
        ++slow_;
        auto& [most, times] = longest_[common(std::move(paths))];
        most = std::max(most, own), ++times;
    }

    // The innermost call in which more than half of the time was spent, and its two callers.
    static std::string common(std::vector<std::vector<std::string>> paths) {
        const std::size_t half = paths.size() / 2;
        std::vector<std::string> names;
        // Goes inwards as long as one call holds more than half of all paths, and drops those that
        // branch off. If of 10 paths 8 are in A, 6 of these in B and 4 of those in C, it stops at
        // B and the text is "B < A".
        for (std::size_t depth = 0;; ++depth) {
            std::map<std::string, std::size_t> counts;
            for (const auto& path : paths)
                if (path.size() > depth) ++counts[path[depth]];
            const auto most = std::ranges::max_element(counts, {}, [](const auto& entry) { return entry.second; });
            if (most == counts.end() || most->second <= half) break;
            names.push_back(most->first);
            std::erase_if(paths, [&](const auto& path) { return path.size() <= depth || path[depth] != names.back(); });
        }
        std::string text;
        for (std::size_t i = 0; i < std::min<std::size_t>(names.size(), 4); ++i)
            text += (i ? " < " : "") + names[names.size() - 1 - i];
        return text.empty() ? "in calls without a name" : text;
    }

    // Each address is resolved once and then remembered. An entry without a name still counts as
    // the game's time.
    const Call& find(void* address) {
        const auto [found, isNew] = known_.try_emplace(address);
        Dl_info about{};
        if (!isNew || !dladdr(address, &about)) return found->second;
        const std::string_view file = about.dli_fname;
        for (const char* part : {"_dri.so", "gallium", "LLVM", "libEGL", "libGLES", "libgbm"})
            if (file.find(part) != file.npos) found->second.where = DRIVER;
        if (!about.dli_sname) return found->second;
        int failed = 0;
        // The readable name is allocated with malloc, hence free. Names that are not C++ give
        // null, and the raw one is used.
        const std::unique_ptr<char, void (*)(void*)> readable(
            abi::__cxa_demangle(about.dli_sname, nullptr, nullptr, &failed), std::free);
        std::string call = readable ? readable.get() : about.dli_sname;
        call.resize(std::min(call.size(), call.find('(')));
        if (call.starts_with("non-virtual thunk to ")) call.erase(0, 21);
        const auto begins = [&](std::string_view prefix) { return call.starts_with(prefix); };
        if (call.find("do_wait_one") != call.npos || begins("epoll_wait")) found->second.where = WAITING;
        // Plumbing gets no name, but keeps its place: a waiting call still marks the whole stack
        // as waiting.
        const bool isPlumbing =
            call.find(' ') != call.npos ||
            std::ranges::any_of(std::array{"std::", "base::", "boost::", "fmt::", "nlohmann::", "_", "main", "syscall",
                                           "pthread_cond_", "SlowTurns", "loop::Loop::runUntil", "loop::Loop::turn"},
                                begins);
        if (!isPlumbing) found->second.name = call;
        return found->second;
    }

    // Static, because a signal handler gets no object. Two instances at once therefore share the
    // looks, and each adds its own signals.
    inline static std::array<Look, 2000> looks;
    inline static std::atomic<int> taken = 0;

    std::atomic<bool> isOver_ = false;
    std::thread watch_;
    Clock::time_point begin_ = Clock::now();
    double waited_ = waitedForCore();
    std::unordered_map<void*, Call> known_;
    std::map<std::string, std::pair<double, int>> longest_;
    int looked_ = 0, turns_ = 0, slow_ = 0, drivers_ = 0, unseen_ = 0;
};
