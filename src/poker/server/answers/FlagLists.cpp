/*
 * Keeps lists of texts inside the user's flags: each call fetches the list under key_ through
 * list(), and a change is sent as that one flag through FlashParamsService.
 */
#include "poker/server/answers/FlagLists.h"

#include "poker/server/answers/FlashParamsService.h"

namespace poker {

bool FlagList::has(std::string_view entry) const {
    const Value list = this->list();
    return std::ranges::find(list.items(), Value(entry)) != list.items().end();
}

void FlagList::add(const std::string& entry) {
    if (!has(entry)) list().add(entry);
    save();
}

void FlagList::remove(const std::string& entry) {
    Value list = this->list();
    // A copy, because clear() below empties the very list that lies in the flags.
    base::List kept = list.items();
    std::erase(kept, Value(entry));
    list.clear();
    for (const Value& item : kept) list.add(item);
    save();
}

Value FlagList::list() const {
    Value& flags = flashParams_->flashParams().data;
    // Even a mere question by has() creates the list when there is none.
    if (!flags[key_].isList()) flags.set(key_, Value::list());
    return flags[key_];
}

void FlagList::save() { flashParams_->setFlashParams(Value::map({{std::string(key_), list()}})); }

}  // namespace poker
