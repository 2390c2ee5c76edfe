/*
 * Opens the SQLite file behind the accounts and runs each statement on it. The constructor takes
 * the lock first, then checks the file before anything is written to its tables, and only then
 * creates tables and tidies old data. From there on run prepares, binds and steps statements,
 * while a hook on each commit watches the length of the write-ahead log and has it copied into the
 * file. Failures of SQLite become exceptions that carry its code, from which damage is told apart.
 */
#include "backend/accounts/Database.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "platform/base/Log.h"
#include "platform/loop/Loop.h"

namespace backend {

namespace {

// Runs at each opening, so each statement must bear being repeated. Automatic checkpoints are off
// because the Tidier decides when to make them. The CHECK on book backs up the test in Book::move:
// only the house can owe chips.
constexpr const char* TABLES = R"(
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    PRAGMA wal_autocheckpoint = 0;
    CREATE TABLE IF NOT EXISTS accounts(id INTEGER PRIMARY KEY, social TEXT, data TEXT);
    CREATE INDEX IF NOT EXISTS accounts_social ON accounts(social);
    CREATE INDEX IF NOT EXISTS accounts_computers ON accounts(id) WHERE json_extract(data, '$.temper') NOT NULL;
    CREATE INDEX IF NOT EXISTS accounts_bracelets
        ON accounts(json_extract(data, '$.bracelets') DESC, json_extract(data, '$.goldbars') DESC)
        WHERE json_extract(data, '$.bracelets') + json_extract(data, '$.goldbars') > 0;
    CREATE TABLE IF NOT EXISTS invited(social TEXT, account INTEGER, PRIMARY KEY(social, account)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS book(owner TEXT, place TEXT, chips INTEGER, PRIMARY KEY(owner, place),
        CHECK(chips >= 0 OR owner = 'house')) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS book_place ON book(place);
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

// Once for each file: the invited used to stand only in the accounts of those who had invited them, and what was saved
// of a damaged file may speak of accounts that are lost. Their chips fall to the house.
constexpr const char* TIDY = R"(
    BEGIN;
    INSERT OR IGNORE INTO invited SELECT json_each.value, accounts.id FROM accounts, json_each(data, '$.invited');
    CREATE TEMP TABLE known AS SELECT CAST(id AS TEXT) AS id FROM accounts;
    DELETE FROM book WHERE owner GLOB '[0-9]*' AND owner NOT IN known OR place GLOB '[0-9]*' AND place NOT IN known;
    DELETE FROM friends WHERE account NOT IN known OR friend NOT IN known;
    DELETE FROM inbox WHERE account NOT IN known OR (type = 'invite_confirm' AND sender NOT IN known);
    DELETE FROM scores WHERE account NOT IN known;
    DROP TABLE known;
    REPLACE INTO book SELECT 'house', '', -COALESCE(SUM(chips), 0) FROM book WHERE owner != 'house';
    PRAGMA user_version = 1;
    COMMIT;
)";

// Nobody else on this machine reads the accounts. SQLite gives its other files the rights of the first.
void hide(const std::string& path) {
    // Opening to append creates a missing file but keeps the content of an existing one, so the
    // rights are set before SQLite writes anything.
    std::ofstream(path, std::ios::app).close();
    for (const char* end : {"", "-wal", "-shm"}) {
        std::error_code isMissing;
        std::filesystem::permissions(path + end, std::filesystem::perms(0600), isMissing);
    }
}

constexpr int LONG_LOG = 1000, LONGEST_LOG = 4096;  // pages of 4 KB

std::string advice(const std::string& file) {
    return "The accounts in " + file + " are damaged. Nothing has been changed in them. Put back a copy and remove " +
           file + "-wal, or save what can still be read: backend --rescue " + file;
}

// Takes message and code at once, as later calls on the connection, or closing it, would lose
// them.
struct Failure : std::runtime_error {
    Failure(const char* what, sqlite3* file)
        : runtime_error(std::string(what) + ": " + sqlite3_errmsg(file)), code(sqlite3_extended_errcode(file)) {}
    bool isDamage() const {
        // The low byte of an extended code is its general kind: SQLITE_CORRUPT_INDEX, 779, gives
        // 11, which is SQLITE_CORRUPT. The damaged file system is compared in full, since its low
        // byte stands for every I/O error.
        const int kind = code & 0xff;
        return kind == SQLITE_CORRUPT || kind == SQLITE_NOTADB || code == SQLITE_IOERR_CORRUPTFS;
    }
    int code;
};

}  // namespace

// A file that one backend holds at a time.
struct Database::Lock {
    // Closed on exec, so that a program started from here does not inherit the descriptor and hold
    // the lock on.
    explicit Lock(const std::string& path) : file(::open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600)) {
        if (file < 0) throw std::system_error(errno, std::generic_category(), "Cannot open " + path);
    }
    ~Lock() { ::close(file); }
    // Does not wait for another holder. The lock belongs to this opening of the file, so a second
    // Database on the same path fails even within one process; closing the descriptor releases it.
    bool isMine() const { return !flock(file, LOCK_EX | LOCK_NB); }
    int file;
};

// Takes what is written from the log into the accounts. That waits for the disk, so it happens beside the loop over a
// connection of its own; only when the log grows faster than that, the next writer does it himself.
struct Database::Tidier : Object {
    explicit Tidier(std::string accounts) : path(std::move(accounts)) {}

    // SQLite calls this after a commit with the number of pages in the log. Anything but SQLITE_OK
    // would come back as an error of the statement that has just committed.
    static int onCommit(void* tidier, sqlite3* file, const char*, int pages) {
        static_cast<Tidier*>(tidier)->look(file, pages);
        return SQLITE_OK;
    }
    // With 900 pages nothing happens, with 2000 one job starts beside the loop, and further
    // commits start no second one until onDone. With 5000 the writer copies the log himself, even
    // while a job runs. The job has its own copy of the path and does not touch this object.
    void look(sqlite3* file, int pages) {
        if (pages > LONGEST_LOG) tidy(file);
        else if (pages > LONG_LOG && !std::exchange(isBusy, true))
            loop::Loop::current().beside([path = path] { return tidyBeside(path); }, on(this, &Tidier::onDone));
    }
    void onDone() { isBusy = false; }

    // Passive: it copies what it can without waiting for readers or writers. The rest stays in the
    // log for a later commit, so the result is not looked at.
    static void tidy(sqlite3* file) {
        sqlite3_wal_checkpoint_v2(file, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
    }
    static Any tidyBeside(const std::string& path) {
        sqlite3* file = nullptr;
        if (!sqlite3_open_v2(path.c_str(), &file, SQLITE_OPEN_READWRITE, nullptr) &&
            !sqlite3_exec(file, "PRAGMA schema_version", nullptr, nullptr, nullptr))  // unread, it knows of no log
            tidy(file);
        // Also after a failed opening, which usually leaves a handle behind.
        sqlite3_close(file);
        return {};
    }

    std::string path;
    bool isBusy = false;
};

DamagedFile::DamagedFile(const std::string& file) : runtime_error(advice(file)), path(file) {}

Database::Database(const std::string& path) {
    if (!path.empty()) {
        std::filesystem::create_directories(std::filesystem::absolute(path).parent_path());
        // Before the file itself is touched, so a second backend gives up without having changed
        // anything.
        lock_ = std::make_shared<Lock>(path + ".lock");
        if (!lock_->isMine()) throw std::runtime_error("These accounts are in use.");
        tidier_ = make<Tidier>(path);
    }
    // A constructor that throws gets no destructor call, so both handlers close the connection
    // themselves. The DamagedFile from open passes through the second one unchanged.
    try {
        open(path);
    } catch (const Failure& failure) {
        close();
        if (failure.isDamage()) throw DamagedFile(path);
        throw;
    } catch (...) {
        close();
        throw;
    }
}

// The connection is closed here, before the members and with them the lock are given up.
Database::~Database() { close(); }

void Database::open(const std::string& path) {
    if (!path.empty()) hide(path);
    // Even when this fails SQLite may set file_, from which Failure reads the message and which
    // close has to release.
    if (sqlite3_open(path.empty() ? ":memory:" : path.c_str(), &file_))
        throw Failure("Cannot open the accounts", file_);
    // In milliseconds; the Tidier's own connection may hold a lock for a moment.
    sqlite3_busy_timeout(file_, 2000);
    sqlite3_db_config(file_, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);  // which would write into a damaged file
    if (!isWhole()) throw DamagedFile(path);
    // The file is whole, so closing may again copy the log into it.
    sqlite3_db_config(file_, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 0, nullptr);
    const auto execute = [&](const char* statements) {
        if (sqlite3_exec(file_, statements, nullptr, nullptr, nullptr))
            throw Failure("Cannot read the accounts", file_);
    };
    execute(TABLES);
    // A new file has version 0. TIDY sets 1 in the same transaction as its changes, so after a
    // crash halfway it runs again in full. It sets the house to minus the sum of all others, which
    // makes the whole book add up to 0.
    if (!run("PRAGMA user_version")[0].number(0)) execute(TIDY);
    if (tidier_) sqlite3_wal_hook(file_, &Tidier::onCommit, tidier_.get());
}

// An account of which a part is missing could never be changed again.
bool Database::isWhole() {
    // At most one finding is asked for; a sound file gives the single row "ok".
    if (run("PRAGMA quick_check(1)")[0].text(0) != "ok") return false;
    // Without this table the next query could not even be prepared.
    const bool isNew = run("SELECT 1 FROM sqlite_schema WHERE name = 'accounts'").empty();
    return isNew || run("SELECT 1 FROM accounts WHERE NOT json_valid(data) LIMIT 1").empty();
}

void Database::close() {
    // SQLite refuses to close a connection that still has statements. A statement that could not
    // be prepared is null here, which finalize ignores.
    for (const auto& [text, statement] : statements_) sqlite3_finalize(statement);
    statements_.clear();
    sqlite3_close(std::exchange(file_, nullptr));
}

// SQLite ends a transaction by itself after some errors, such as a full disk. inTransaction asks
// here first, as a ROLLBACK would then fail too and hide the first error.
bool Database::isInTransaction() const { return !sqlite3_get_autocommit(file_); }

std::vector<Row> Database::run(const char* text, const std::vector<Cell>& cells) {
    // The key is the address of the text, not its content. If preparing fails, the entry stays
    // null and the next call tries again.
    sqlite3_stmt*& statement = statements_[text];
    if (!statement && sqlite3_prepare_v3(file_, text, -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr))
        throw Failure(text, file_);
    // Resets the statement on every way out, also when a step throws; otherwise it would stay
    // active and could hold its read lock.
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> running(statement, sqlite3_reset);

    // Parameters count from 1, hence the ++i before use. A ?1 that occurs twice takes a single
    // cell.
    for (int i = 0; const Cell& cell : cells) {
        if (const auto* number = std::get_if<std::int64_t>(&cell)) sqlite3_bind_int64(statement, ++i, *number);
        else {
            const std::string& value = std::get<std::string>(cell);
            // SQLite makes no copy of the text, which is enough as the cells outlive all steps
            // below.
            sqlite3_bind_text(statement, ++i, value.data(), static_cast<int>(value.size()), SQLITE_STATIC);
        }
    }
    std::vector<Row> rows;
    int step;
    while ((step = sqlite3_step(statement)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        // Only integers stay numbers. Other values come as text and NULL as an empty string, so
        // Row::number throws on a NULL. The text is fetched before its length, because fetching
        // may convert the value and change the length.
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
