#include "engine/storage/KeyValueStore.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"

#include <sqlite3.h>

#include <algorithm>
#include <filesystem>
#include <initializer_list>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string_view>

namespace fs = std::filesystem;

namespace {
constexpr int BusyMilliseconds = 5000;

class DatabaseError : public std::runtime_error {
public:
    explicit DatabaseError(sqlite3* database) : DatabaseError(sqlite3_errcode(database), sqlite3_errmsg(database)) {}
    DatabaseError(int code, const std::string& text) : std::runtime_error(text), code_(code) {}
    bool IsDamage() const { return code_ == SQLITE_CORRUPT || code_ == SQLITE_NOTADB; }
    bool IsBusy() const { return code_ == SQLITE_BUSY; }
    bool LacksRoom() const { return code_ == SQLITE_IOERR || code_ == SQLITE_FULL || code_ == SQLITE_CANTOPEN; }

private:
    int code_;
};

using Texts = std::initializer_list<std::string_view>;

class Statement {
public:
    Statement(sqlite3* database, const char* sql) : database_(database) {
        if (sqlite3_prepare_v2(database, sql, -1, &statement_, nullptr) != SQLITE_OK) throw DatabaseError(database);
    }
    Statement(const Statement&) = delete;
    ~Statement() { sqlite3_finalize(statement_); }

    /// Runs it with a text for each "?" and gives the first column of the rows.
    std::vector<std::string> Run(Texts texts = {}) {
        int position = 0;
        for (std::string_view text : texts)
            sqlite3_bind_text64(statement_, ++position, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
        std::vector<std::string> rows;
        while (sqlite3_step(statement_) == SQLITE_ROW) {
            auto text = static_cast<const char*>(sqlite3_column_blob(statement_, 0));
            rows.emplace_back(text, text ? static_cast<size_t>(sqlite3_column_bytes(statement_, 0)) : 0);
        }
        // Ends the statement's lock, and tells once more what made the last step fail.
        if (sqlite3_reset(statement_) != SQLITE_OK) throw DatabaseError(database_);
        return rows;
    }

private:
    sqlite3* database_;
    sqlite3_stmt* statement_ = nullptr;
};

struct Closing {
    void operator()(sqlite3* database) const { sqlite3_close(database); }
};
using Database = std::unique_ptr<sqlite3, Closing>;

/// Many programs may write with this journal. Turning to it is the one step that does not wait for others by
/// itself, when several begin a file at once.
void UseSharedJournal(sqlite3* database) {
    constexpr int pause = 10;
    for (int waited = 0;; waited += pause) {
        try {
            Statement(database, "PRAGMA journal_mode = WAL").Run();
            return;
        } catch (const DatabaseError& error) {
            if (!error.IsBusy() || waited >= BusyMilliseconds) throw;
        }
        sqlite3_sleep(pause);
    }
}

Database Connect(const std::string& file, const char* lockingMode) {
    sqlite3* opened = nullptr;
    constexpr int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_URI;
    int result = sqlite3_open_v2(file.c_str(), &opened, flags, nullptr);
    Database database(opened);
    if (result != SQLITE_OK) throw DatabaseError(opened);
    if (sqlite3_db_readonly(opened, "main") == 1) throw DatabaseError(SQLITE_READONLY, "it can only be read");
    // The player's private messages are in it. Its log gets the same rights.
    std::error_code ignored;
    fs::permissions(file, fs::perms::owner_read | fs::perms::owner_write, ignored);
    sqlite3_busy_timeout(opened, BusyMilliseconds);
    Statement(opened, lockingMode).Run();
    UseSharedJournal(opened);
    Statement(opened, "PRAGMA synchronous = NORMAL").Run();
    std::string state = Statement(opened, "PRAGMA quick_check(1)").Run().at(0);
    if (state != "ok") throw DatabaseError(SQLITE_CORRUPT, state);
    Statement(opened, "CREATE TABLE IF NOT EXISTS texts (key TEXT PRIMARY KEY, text TEXT NOT NULL) WITHOUT ROWID")
        .Run();
    return database;
}

Database OpenDatabase(const std::string& file) {
    try {
        return Connect(file, "PRAGMA locking_mode = NORMAL");
    } catch (const DatabaseError& error) {
        if (!error.LacksRoom()) throw;
        // The index that programs share takes room. On a full device one alone can still read, without it.
        return Connect(file, "PRAGMA locking_mode = EXCLUSIVE");
    }
}

struct Store {
    explicit Store(const std::string& path) : file(path), database(OpenDatabase(path)) {}

    std::string file;
    Database database;
    Statement get{database.get(), "SELECT text FROM texts WHERE key = ?"};
    Statement set{database.get(), "INSERT INTO texts VALUES (?, ?) ON CONFLICT DO UPDATE SET text = excluded.text"};
    Statement remove{database.get(), "DELETE FROM texts WHERE key = ?"};
    Statement keys{database.get(), "SELECT key FROM texts ORDER BY key"};
    Statement begin{database.get(), "BEGIN IMMEDIATE"};
    Statement commit{database.get(), "COMMIT"};
};
std::unique_ptr<Store> opened;

/// The rows, or nothing after a failure. That is logged with the key, never with the text.
std::optional<std::vector<std::string>> Run(Statement Store::*statement, const char* what, Texts texts) {
    if (!opened) throw std::logic_error("the key-value store is closed");
    try {
        return (opened.get()->*statement).Run(texts);
    } catch (const DatabaseError& error) {
        std::string key(texts.size() > 0 ? *texts.begin() : "the keys");
        Log::Error(opened->file + ": cannot " + what + " " + key + ": " + error.what());
        return std::nullopt;
    }
}

/// For a disk that takes nothing any more: what the file holds, in a store that lasts for this run.
void CopyInto(Store& store, const std::string& file) {
    std::string address = file;
    for (const auto& [sign, code] : {std::pair("%", "%25"), {"?", "%3f"}, {"#", "%23"}})
        address = Text::Replace(address, sign, code);
    sqlite3* database = store.database.get();
    // The log of the last writes is read too, when there is one; without one the file is only found as an unchanging
    // one.
    for (const char* way : {"?mode=ro", "?immutable=1"}) {
        try {
            Statement(database, "ATTACH ? AS kept").Run({"file:" + address + way});
            Statement(database, "INSERT INTO main.texts SELECT key, text FROM kept.texts").Run();
            return;
        } catch (const DatabaseError& error) {
            Log::Warning("cannot read " + file + way + ": " + error.what());
        }
        sqlite3_exec(database, "DETACH kept", nullptr, nullptr, nullptr);
    }
}

/// The log of the last writes belongs to the file and goes with it.
bool KeepDamaged(const std::string& file) {
    std::string aside = Files::MoveAside(file);
    if (aside.empty()) return false;
    std::error_code ignored;
    fs::rename(file + "-wal", aside + "-wal", ignored);
    fs::remove(file + "-shm", ignored);
    Log::Warning(file + " is damaged, kept as " + aside);
    return true;
}
}

bool KeyValueStore::Open(const std::string& file) {
    Close();
    std::string folder = fs::path(file).parent_path();
    if (!folder.empty()) Files::MakeFolders(folder);
    bool readable = false;
    for (int attempt = 0; attempt < 2; ++attempt) {
        try {
            opened = std::make_unique<Store>(file);
            return true;
        } catch (const DatabaseError& error) {
            Log::Error("cannot open " + file + ": " + error.what());
            readable = !error.IsDamage() && !error.IsBusy() && Files::Size(file) > 0;
            if (!error.IsDamage() || !KeepDamaged(file)) break;
        }
    }
    Log::Warning(file + ": what is set lasts for this run only");
    opened = std::make_unique<Store>(":memory:");
    if (readable) CopyInto(*opened, file);
    return false;
}

void KeyValueStore::Close() { opened.reset(); }

std::string KeyValueStore::Get(const std::string& key) {
    auto rows = Run(&Store::get, "read", {key});
    return rows && !rows->empty() ? rows->front() : "";
}

bool KeyValueStore::Set(const std::string& key, const std::string& text) {
    return Run(&Store::set, "write", {key, text}).has_value();
}

bool KeyValueStore::Set(const std::map<std::string, std::string>& texts) {
    if (!Run(&Store::begin, "write", {})) return false;
    if (std::ranges::all_of(texts, [](const auto& entry) { return Set(entry.first, entry.second); }) &&
        Run(&Store::commit, "write", {}))
        return true;
    // After some failures the database has done so itself.
    sqlite3_exec(opened->database.get(), "ROLLBACK", nullptr, nullptr, nullptr);
    return false;
}

bool KeyValueStore::Remove(const std::string& key) { return Run(&Store::remove, "remove", {key}).has_value(); }

std::vector<std::string> KeyValueStore::Keys() {
    return Run(&Store::keys, "read", {}).value_or(std::vector<std::string>());
}
