// What the dealer says to everybody who sits at a table.
#pragma once

#include "backend/Casino.h"

namespace backend {

void sayAtAllTables(Casino& casino, std::string_view textId, const Value& data = Value::map());
void advertise(Casino& casino);  // now and then

}  // namespace backend
