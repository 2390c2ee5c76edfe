// The player's data, for headers of those who only read and hear them. Who does so includes the whole model.
#pragma once

namespace poker {

class DataModel;
using IDataModelReader = const DataModel;

}  // namespace poker
