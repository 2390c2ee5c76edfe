/*
 * Runs the backend inside the game's process: Services gathers the settings, builds Doors from
 * them and serves it under HOST. The constructor's empty set changes no setting but makes the
 * first call of net::serve. Later changes, whether from the caller or from the settings file, go
 * the same way through Services::set.
 */
#include "backend/Backend.h"

#include "backend/Doors.h"
#include "backend/SettingsFile.h"
#include "backend/accounts/Rescue.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr std::string_view HOST = "poker.invalid";

}  // namespace

struct Backend::Services : Object {
    explicit Services(const Value& settings) {
        if (settings.isMissing()) readFile();
        Value all = Value::map();
        // Set before the merge, so that a data path named by the caller wins.
        if (!file) all.set("data", "");
        all.merge(file ? file->values() : settings);
        open(all);
        doors->casino().isHome = bool(file);
        if (file) file->changed.add(on(this, &Services::set));
    }
    void readFile() {
        file = make<SettingsFile>(files::path(files::Folder::STORAGE) + "/backend.json");
        for (const std::string& fault : file->faults()) base::log("Backend", LogLevel::ERROR, fault);
    }
    // Who plays at home has nobody who could mend his accounts.
    void open(const Value& settings) {
        try {
            doors = make<Doors>(settings);
        } catch (const DamagedFile& damaged) {
            // Only the game's own accounts are rescued; a caller who gave settings gets the
            // exception. Damage met again by the second make is not caught here either.
            if (!file) throw;
            base::log("Backend", LogLevel::ERROR, damaged.path, "was damaged. It begins anew with what could be read.");
            rescueAccounts(damaged.path);
            doors = make<Doors>(settings);
        }
    }
    void set(const Value& settings) {
        doors->casino().set(settings);
        // Served anew after each change, since latency_ms may be another one now.
        net::serve(HOST, doors, doors->casino().settings.number("latency_ms"));
    }

    Ref<SettingsFile> file;
    Ref<Doors> doors;
};

Backend::Backend(const Value& settings) : services_(make<Services>(settings)) { set(Value::map()); }

Backend::~Backend() { net::stop(HOST); }

void Backend::set(const Value& settings) { services_->set(settings); }

Value Backend::account(std::string_view userId) const {
    const Casino& casino = services_->doors->casino();
    const std::string id(userId);
    const auto tables = casino.floor.tablesOf(id);
    return Value::map({{"chips", casino.book.balance(id)},
                       {"stack", casino.book.locked(id)},
                       {"table", tables.empty() ? "" : tables[0]->id}});
}

}  // namespace backend
