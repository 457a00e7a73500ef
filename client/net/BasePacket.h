#pragma once

#include "engine/prelude.h"
#include "engine/reflect/Marks.h"

/// A request to the game server. A class below it names its number and declares its keys as fields, in the
/// order in which they are sent; each goes out with every request.
class FIELDS_ARE_KEYS BasePacket : public Object {
public:
    explicit BasePacket(int pktId = 0) : pktId(pktId) {}

    int pktId;
    int keyTime = 0;
    std::string key;
    int pIndex = 0;
    bool showWaitingPanel = true;

    /// What is sent: the envelope with a new counter value and a fresh key, then the fields. Called once per send.
    virtual Ref<Json> GetData();
};
