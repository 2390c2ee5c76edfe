/*
 * Keeps functions that dress controls, filed by class name and then by style name, and runs the
 * fitting ones on a control. set fills the tables, apply only reads them, and the disposal of the
 * loop empties them.
 */
#include "platform/kit/Styles.h"

#include "platform/base/Log.h"
#include "platform/kit/Control.h"

namespace kit {

void Styles::init() { loop::Loop::current().atDispose().add(on(this, &Styles::clear)); }

void Styles::set(std::string_view className, Look look, std::string_view styleName) {
    classes_[std::string(className)][std::string(styleName)] = std::move(look);
}

const Styles::Table* Styles::tableOf(const ClassNames& classes) const {
    for (const std::string& name : classes)
        if (const auto found = classes_.find(name); found != classes_.end()) return &found->second;
    return nullptr;
}

void Styles::apply(Control& control) const {
    const Table* table = tableOf(control.styleClasses());
    bool hasLook = false;
    const auto run = [&](std::string_view name) {
        const auto look = table ? table->find(name) : Table::const_iterator();
        if (!table || look == table->end()) return false;
        const Look kept = look->second;  // the look may change the table
        kept(control);
        return true;
    };
    // The names are held in a local list, so a look that renames the control does not disturb the
    // loop. Known names run in list order; the default runs only when none of them was found.
    const std::vector<std::string> names = control.styleNames();
    for (const std::string& name : names) {
        if (run(name)) hasLook = true;
        else base::logOnce("Styles", LogLevel::DEBUG, control.styleClasses().front() + " has no look " + name);
    }
    if (!hasLook) run({});
}

}  // namespace kit
