#include "backend/accounts/Database.h"

#include <sqlite3.h>

#include <filesystem>

#include "platform/base/Log.h"

namespace backend {

namespace {

constexpr const char* TABLES = R"(
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    CREATE TABLE IF NOT EXISTS accounts(id INTEGER PRIMARY KEY, social TEXT, data TEXT);
    CREATE INDEX IF NOT EXISTS accounts_social ON accounts(social);
    CREATE TABLE IF NOT EXISTS book(owner TEXT, place TEXT, chips INTEGER, PRIMARY KEY(owner, place),
        CHECK(chips >= 0 OR owner = 'house')) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS friends(account TEXT, friend TEXT, status INTEGER, PRIMARY KEY(account, friend))
        WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS inbox(id INTEGER PRIMARY KEY AUTOINCREMENT, account TEXT, sender TEXT, type TEXT,
        date INTEGER, attributes TEXT);
    CREATE INDEX IF NOT EXISTS inbox_account ON inbox(account);
    CREATE TABLE IF NOT EXISTS orders(id TEXT PRIMARY KEY, token TEXT, device TEXT, product TEXT, is_open INTEGER,
        is_credited INTEGER) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS scores(day INTEGER, board TEXT, account TEXT, score INTEGER,
        PRIMARY KEY(day, board, account)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS sign_ins(digest TEXT PRIMARY KEY, device TEXT, social TEXT) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS facts(name TEXT PRIMARY KEY, value TEXT) WITHOUT ROWID;
)";

struct Failure : std::runtime_error {
    Failure(const char* what, sqlite3* file)
        : runtime_error(std::string(what) + ": " + sqlite3_errmsg(file)), code(sqlite3_errcode(file)) {}
    int code;
};

}  // namespace

Database::Database(const std::string& path) {
    try {
        open(path);
    } catch (const Failure& failure) {
        close();
        if (failure.code != SQLITE_CORRUPT && failure.code != SQLITE_NOTADB) throw;
        base::log("Backend", LogLevel::ERROR, "Kept aside as damaged:", path);
        std::filesystem::rename(path, path + ".damaged");
        open(path);
    }
}

Database::~Database() { close(); }

void Database::open(const std::string& path) {
    if (!path.empty()) std::filesystem::create_directories(std::filesystem::absolute(path).parent_path());
    if (sqlite3_open(path.empty() ? ":memory:" : path.c_str(), &file_))
        throw Failure("Cannot open the accounts", file_);
    sqlite3_busy_timeout(file_, 2000);
    if (sqlite3_exec(file_, TABLES, nullptr, nullptr, nullptr)) throw Failure("Cannot read the accounts", file_);
}

void Database::close() {
    for (const auto& [text, statement] : statements_) sqlite3_finalize(statement);
    statements_.clear();
    sqlite3_close(std::exchange(file_, nullptr));
}

bool Database::isInTransaction() const { return !sqlite3_get_autocommit(file_); }

std::vector<Row> Database::run(const char* text, const std::vector<Cell>& cells) {
    sqlite3_stmt*& statement = statements_[text];
    if (!statement && sqlite3_prepare_v3(file_, text, -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr))
        throw Failure(text, file_);
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> running(statement, sqlite3_reset);

    for (int i = 0; const Cell& cell : cells) {
        if (const auto* number = std::get_if<std::int64_t>(&cell)) sqlite3_bind_int64(statement, ++i, *number);
        else {
            const std::string& value = std::get<std::string>(cell);
            sqlite3_bind_text(statement, ++i, value.data(), static_cast<int>(value.size()), SQLITE_STATIC);
        }
    }
    std::vector<Row> rows;
    int step;
    while ((step = sqlite3_step(statement)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        for (int i = 0; i < sqlite3_column_count(statement); ++i) {
            if (sqlite3_column_type(statement, i) == SQLITE_INTEGER)
                row.emplace_back(sqlite3_column_int64(statement, i));
            else if (const auto* value = reinterpret_cast<const char*>(sqlite3_column_text(statement, i)))
                row.emplace_back(std::string(value, static_cast<std::size_t>(sqlite3_column_bytes(statement, i))));
            else row.emplace_back(std::string());
        }
    }
    if (step != SQLITE_DONE) throw Failure(text, file_);
    return rows;
}

}  // namespace backend
