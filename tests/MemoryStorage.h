// The device's store without a device: it begins empty and is forgotten.
#pragma once

#include "poker/core/files/IVeltoStorage.h"

namespace poker {

struct MemoryStorage : IVeltoStorage {
    // The text is handed out as a copy, so a later write or clear leaves the caller's value alone.
    // A key that was never written gives nullopt.
    std::optional<std::string> getData(std::string_view key) const override {
        const auto found = texts.find(key);
        return found == texts.end() ? std::nullopt : std::optional(found->second);
    }
    bool hasData(std::string_view key) const override { return texts.contains(key); }
    void deleteData(std::string_view key) override { texts.erase(std::string(key)); }
    void clear() override { texts.clear(); }
    void write(std::string_view key, std::string_view text) override { texts[std::string(key)] = text; }
    // std::less<> lets find and contains compare a string_view directly, without building a
    // string.
    std::map<std::string, std::string, std::less<>> texts;
};

}  // namespace poker
