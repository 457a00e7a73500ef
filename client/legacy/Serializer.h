#pragma once

#include "engine/prelude.h"

/// Writes values as bytes into a buffer of fixed size. What does not fit throws and leaves the buffer as it was.
class Serializer : public Object {
public:
    static constexpr int buffSize = 10240;

    std::string sendBuff = std::string(buffSize, '\0');
    int nowWriteIndex = 0;

    void SendData(std::string data);
    /// The length and the bytes.
    void WriteLongString(std::string text);
    void WriteArray(Ref<List<Value>> list);
    /// By the value's kind. Nothing, and any other kind, writes nothing.
    void WriteData(Value value);
    void WriteInt16(int value);
    void WriteInt32(int value);
    void WriteInt64(int64_t value);
    void WriteDouble(double value);
    void WriteBool(bool value);
    bool IsNumber(Value value);

private:
    void Write(std::string_view bytes);
};
