#pragma once

#include "client/net/DataType.h"
#include "engine/prelude.h"

/// Reads values from bytes. Where too few are left it gives zeros and stays where it is.
class Deserializer : public Object {
public:
    std::string ReadBuff;
    int nowReadIndex = 0;

    /// A whole frame of the server: one text for the `DataPool`.
    void DeserializerData(std::string bytes);
    /// Values by a schema of `DataType` numbers; `Array` is followed by what its items are, a list is a record.
    Ref<List<Value>> DeserializerData(Ref<List<Value>> schema);
    Ref<List<Value>> ReadArray(Ref<List<Value>> schema);
    Value ReadData(Value type);
    int ReadInt16();
    int ReadInt32();
    int64_t ReadInt64();
    double ReadDouble();
    bool ReadBool();
    std::string ReadLongString();
    std::string ReadString(int length);
    std::string ReadInternal(int size);
};
