// Asks the player what app store and social network would ask him, where others stand in for them.
#pragma once

#include "platform/base/Injector.h"
#include "poker/store/StoreSystem.h"

namespace poker {

class StandInQuestions : public Object {
public:
    void start();

private:
    void ask(const Value& question, const Handler& answer);
    std::string offer() const;  // what he is about to buy, and its price

    Inject<StoreSystem> storeSystem_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
