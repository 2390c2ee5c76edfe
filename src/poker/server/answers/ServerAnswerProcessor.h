// Puts every answer of the HTTP server into the data model, whatever was asked, before its caller sees it.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/DataModel.h"

namespace poker {

class ServerAnswerProcessor : public Object {
public:
    // The model tells of its changes when the whole answer is in.
    void process(const Value& answer);

private:
    Inject<DataModel> dataModel_;
    Inject<IServerTimeModel> serverTime_;
};

// The slot machine's spin, which its screen takes apart from all other answers.
class SlotAnswerProcessor : public Object {
public:
    void process(const Value& answer);
    Inject<DataModel> dataModel;

private:
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
