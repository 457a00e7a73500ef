#pragma once

#include "engine/prelude.h"

/// Messages of the server, made from a list of their keys. Tests write only what matters to them.
namespace Messages {

struct Key {
    std::string name;
    std::string type;  // i int, l int64, d double, b bool, s text, row of a table, or a record; with "*" a list of them
    bool optional = false;  // "?"
    bool orNull = false;    // "~"
    bool anyKind = false;   // "!": what does not fit is ignored
};
/// The numbers of all messages that carry the player's data.
std::vector<int> All();
/// Of a message or a record.
const std::vector<Key>& KeysOf(const std::string& name);
bool IsRecord(const std::string& type);

/// These keys, in records inside it too, and for all others that must be there 0, false, "" or an empty list.
Ref<Json> Make(int pd, const std::string& keys = "{}");
/// All keys with values in them, and two entries in every list.
Ref<Json> Full(int pd);

}
