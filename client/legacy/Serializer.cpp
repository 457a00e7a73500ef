/*
 * Appends values as raw bytes to a fixed buffer at `nowWriteIndex`. The public writers all end in
 * `Write`, which moves that index on. No mark of a value's kind goes into the buffer, so a reader
 * has to know the order and sizes beforehand.
 */
#include "client/legacy/Serializer.h"

#include "client/legacy/ByteCode.h"

void Serializer::Write(std::string_view bytes) {
    ByteCode::putString(sendBuff, std::string(bytes), nowWriteIndex);
    // Moves only after the copy, so a `putString` that throws leaves the index where it was.
    nowWriteIndex += static_cast<int>(bytes.size());
}

namespace {
template <class T>
std::string_view BytesOf(const T& number) {
    // The view points into the number itself, so it must be used up before that number goes away.
    return {reinterpret_cast<const char*>(&number), sizeof number};
}
}

void Serializer::SendData(std::string data) { WriteLongString(std::move(data)); }

void Serializer::WriteLongString(std::string text) {
    int length = static_cast<int>(text.size());
    // Length and text go out in one `Write`, so a text that doesn't fit leaves no lone length
    // behind. With a four-byte int, "abc" takes 7 bytes.
    Write(std::string(BytesOf(length)) + text);
}

void Serializer::WriteArray(Ref<List<Value>> list) {
    // The items follow each other without a count; lists inside lists are flattened the same way.
    for (const Value& item : *list) WriteData(item);
}

void Serializer::WriteData(Value value) {
    if (value.Is<int>()) WriteInt32(value.Get<int>());
    else if (value.Is<int64_t>()) WriteInt64(value.Get<int64_t>());
    else if (value.Is<double>()) WriteDouble(value.Get<double>());
    else if (value.Is<bool>()) WriteBool(value.Get<bool>());
    else if (value.Is<std::string>()) WriteLongString(value.Get<std::string>());
    else if (Ref<ListBase> list = value.As<ListBase>())
        for (int i = 0; i < list->Count(); ++i) WriteData(list->ValueAt(i));
}

void Serializer::WriteInt16(int value) { Write(BytesOf(static_cast<int16_t>(value))); }
void Serializer::WriteInt32(int value) { Write(BytesOf(value)); }
void Serializer::WriteInt64(int64_t value) { Write(BytesOf(value)); }
/// With 15 digits, as the number would be written out.
void Serializer::WriteDouble(double value) { Write(BytesOf(Number::ParseDouble(Number::ToText(value)))); }
void Serializer::WriteBool(bool value) { Write(BytesOf(value)); }

bool Serializer::IsNumber(Value value) {
    return value.Is<int>() || value.Is<int64_t>() || value.Is<float>() || value.Is<double>();
}
