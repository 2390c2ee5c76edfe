// The one file in which everything lies that must be there tomorrow. It is open once at a time.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

struct sqlite3;
struct sqlite3_stmt;

namespace backend {

using Cell = std::variant<std::int64_t, std::string>;

struct Row : std::vector<Cell> {
    std::int64_t number(std::size_t column) const { return std::get<std::int64_t>(at(column)); }
    const std::string& text(std::size_t column) const { return std::get<std::string>(at(column)); }
};

// Some of the file cannot be read. It is left as it was.
struct DamagedFile : std::runtime_error {
    explicit DamagedFile(const std::string& file);
    std::string path;
};

// A statement is prepared once and kept, so its text must be a literal. Whatever fails throws.
class Database {
public:
    explicit Database(const std::string& path);  // none: only in memory
    ~Database();

    template <class... Args> std::vector<Row> run(const char* statement, const Args&... args) {
        return run(statement, std::vector<Cell>{cell(args)...});
    }
    template <class Function> void inTransaction(Function&& function) {
        run("BEGIN");
        try {
            function();
            run("COMMIT");
        } catch (...) {
            if (isInTransaction()) run("ROLLBACK");
            throw;
        }
    }
    bool isInTransaction() const;

private:
    template <class T> static Cell cell(const T& value) {
        if constexpr (std::integral<T>) return static_cast<std::int64_t>(value);
        else return std::string(std::string_view(value));
    }
    std::vector<Row> run(const char* statement, const std::vector<Cell>& cells);
    void open(const std::string& path);
    bool isWhole();
    void close();

    struct Lock;
    struct Tidier;
    Ref<Lock> lock_;
    Ref<Tidier> tidier_;
    sqlite3* file_ = nullptr;
    std::map<const char*, sqlite3_stmt*> statements_;
};

}  // namespace backend
