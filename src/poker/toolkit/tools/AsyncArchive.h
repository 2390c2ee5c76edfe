// A named store for one block of bytes, which may take its time.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IAsyncArchive : EventDispatcher {
    static constexpr std::string_view SAVED = "saved";
    static constexpr std::string_view RESTORED = "restored";  // the bytes
    static constexpr std::string_view ERROR = "error";        // what went wrong

    virtual const std::string& path() const = 0;
    virtual void setPath(std::string_view path) = 0;
    virtual bool isExist() const = 0;
    virtual void save(const Ref<const std::string>& bytes) = 0;
    virtual void restore() = 0;
    virtual Ref<const std::string> data() const = 0;  // saved or restored last, or none
};

// Keeps its block for this run only, so that nothing can be restored.
class AsyncArchive : public IAsyncArchive {
public:
    explicit AsyncArchive(std::string_view path = {}) : path_(path) {}
    const std::string& path() const override { return path_; }
    void setPath(std::string_view path) override { path_ = path; }
    bool isExist() const override { return false; }
    void save(const Ref<const std::string>& bytes) override { data_ = bytes; }
    void restore() override {}
    Ref<const std::string> data() const override { return data_; }

private:
    std::string path_;
    Ref<const std::string> data_;
};

}  // namespace poker
