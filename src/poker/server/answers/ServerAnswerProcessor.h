// Puts every answer of the HTTP server into the data model, whatever was asked, before its caller sees it.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Value.h"

namespace poker {

class ServerAnswerProcessor : public Object {
public:
    void process(const Value& answer);
};

// The slot machine's spin, which the machine itself tells when its reels have stopped.
class SlotAnswerProcessor : public Object {
public:
    void process(const Value& answer);
};

}  // namespace poker
