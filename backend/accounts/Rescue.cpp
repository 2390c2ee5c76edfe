#include "backend/accounts/Rescue.h"

#include <sqlite3.h>

#include <filesystem>

#include "backend/accounts/Database.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr int LONGEST_GAP = 2000;  // the first account has the number 1001

using File = std::unique_ptr<sqlite3, int (*)(sqlite3*)>;
using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

File openFile(const std::string& path) {
    sqlite3* file = nullptr;
    sqlite3_open_v2(path.c_str(), &file, SQLITE_OPEN_READWRITE, nullptr);
    sqlite3_db_config(file, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);  // the damaged one stays as it is
    return {file, sqlite3_close};
}

Statement prepare(const File& file, const std::string& text) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(file.get(), text.c_str(), -1, &statement, nullptr);
    return {statement, sqlite3_finalize};
}

void check(int result) {
    if (result == SQLITE_FULL || result == SQLITE_IOERR)
        throw std::runtime_error("There is no room to save what is left of the damaged accounts.");
}

struct Copied {
    int rows = 0;
    bool isAll = false;
};

// Until the end or the damage. A row that came out broken may not be possible in the new file, and stays out.
Copied copy(const File& from, const File& to, const std::string& table, const std::string& which) {
    const Statement rows = prepare(from, "SELECT * FROM " + table + which);
    const int columns = sqlite3_column_count(rows.get());
    std::string places;
    for (int i = 0; i < columns; ++i) places += i ? ", ?" : "?";
    const Statement insert = prepare(to, "INSERT OR IGNORE INTO " + table + " VALUES(" + places + ")");
    Copied copied;
    int step;
    while ((step = sqlite3_step(rows.get())) == SQLITE_ROW) {
        for (int i = 0; i < columns; ++i) sqlite3_bind_value(insert.get(), i + 1, sqlite3_column_value(rows.get(), i));
        sqlite3_step(insert.get());
        check(sqlite3_reset(insert.get()));
        ++copied.rows;
    }
    copied.isAll = step == SQLITE_DONE;
    return copied;
}

// From both ends up to the damage. What lies between two damaged places is asked for by its key: most are numbers that
// were given one after the other.
void copyAll(const File& from, const File& to, const std::string& table) {
    if (copy(from, to, table, "").isAll || copy(from, to, table, " ORDER BY 1 DESC").isAll) return;
    const Statement columns = prepare(from, "SELECT * FROM " + table);
    const std::string key = columns ? sqlite3_column_name(columns.get(), 0) : "";
    for (int number = 1, missing = 0; !key.empty() && missing < LONGEST_GAP; ++number)
        missing = copy(from, to, table, " WHERE " + key + " = '" + std::to_string(number) + "'").rows ? 0 : missing + 1;
}

void save(const std::string& path, const std::string& fresh) {
    { const Database made(fresh); }  // with all tables
    const File damaged = openFile(path), saved = openFile(fresh);
    const auto execute = [&](const char* text) { check(sqlite3_exec(saved.get(), text, nullptr, nullptr, nullptr)); };
    execute("PRAGMA journal_mode = DELETE");  // a single file, which can be moved
    execute("BEGIN");
    const Statement tables =
        prepare(saved, "SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%'");
    while (sqlite3_step(tables.get()) == SQLITE_ROW)
        copyAll(damaged, saved, reinterpret_cast<const char*>(sqlite3_column_text(tables.get(), 0)));
    sqlite3_reset(tables.get());
    execute("PRAGMA user_version = 0");  // who opens it tidies up
    execute("COMMIT");
}

}  // namespace

void rescueAccounts(const std::string& path) {
    const std::string fresh = path + ".new", old = path + ".damaged";
    for (const char* end : {"", "-journal", "-wal"}) files::remove(fresh + end);
    save(path, fresh);
    files::remove(fresh + ".lock");
    files::remove(old + "-wal");
    for (const char* end : {"-wal", ""})
        if (files::exists(path + end)) std::filesystem::rename(path + end, old + end);
    files::remove(path + "-shm");
    std::filesystem::rename(fresh, path);
}

}  // namespace backend
