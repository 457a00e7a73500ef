/*
 * Turns bytes into values by walking a schema from left to right. ReadArray handles the entries of
 * a list and ReadData a single one, and they call each other for nested records. The typed readers
 * all end in ReadInternal, which moves the shared nowReadIndex, so the order of the reads is the
 * order of the bytes. The overload for a text leaves that state alone and hands the text to the
 * data pool.
 */
#include "client/legacy/Deserializer.h"

#include "client/legacy/ByteCode.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

void Deserializer::DeserializerData(std::string bytes) { Data().AddServerData(std::move(bytes)); }

Ref<List<Value>> Deserializer::DeserializerData(Ref<List<Value>> schema) { return ReadArray(schema); }

Ref<List<Value>> Deserializer::ReadArray(Ref<List<Value>> schema) {
    Ref<List<Value>> values = NewList();
    for (int i = 0; i < schema->Count(); ++i) {
        Value type = schema->At(i);
        // An array gives two values, its count and its list. The schema INT32, Array, INT16 over
        // the numbers 7, 2, 5, 6 gives 7, 2, [5, 6].
        if (type != Value(DataType::Array)) {
            values->Add(ReadData(type));
            continue;
        }
        // Every item takes a byte at least, so a greater number is no number of items.
        int count = ReadInt32();
        // The count's own four bytes are read by now. With 10 bytes left, 10 stays and 11 becomes
        // 0, which gives an empty list.
        if (count < 0 || count > static_cast<int>(ReadBuff.size()) - nowReadIndex) count = 0;
        // Steps onto the item type, so that the loop does not read it again as an entry of its
        // own.
        Value itemType = schema->At(++i);
        Ref<List<Value>> items = NewList();
        for (int item = 0; item < count; ++item) items->Add(ReadData(itemType));
        values->Add(count);
        values->Add(items);
    }
    return values;
}

Value Deserializer::ReadData(Value type) {
    if (Ref<List<Value>> schema = type.As<List<Value>>()) return ReadArray(schema);
    switch (type.Convert<DataType>()) {
        case DataType::INT16: return ReadInt16();
        case DataType::INT32: return ReadInt32();
        case DataType::INT64: return ReadInt64();
        case DataType::Number: return ReadDouble();
        case DataType::Boolean: return ReadBool();
        case DataType::String: return ReadLongString();
        default: return {};
    }
}

int Deserializer::ReadInt16() { return ByteCode::getShort(ReadInternal(2), 0); }
int Deserializer::ReadInt32() { return ByteCode::getInt(ReadInternal(4), 0); }
int64_t Deserializer::ReadInt64() { return ByteCode::getLong(ReadInternal(8), 0); }
double Deserializer::ReadDouble() { return ByteCode::getDouble(ReadInternal(8), 0); }
bool Deserializer::ReadBool() { return ByteCode::getBoolean(ReadInternal(1), 0); }
std::string Deserializer::ReadLongString() { return ReadString(ReadInt32()); }

std::string Deserializer::ReadString(int length) {
    // A length that is too great gives an empty text and the index stays just behind the length. A
    // negative one passes this test and comes back empty from ReadInternal.
    return length <= static_cast<int>(ReadBuff.size()) - nowReadIndex ? ReadInternal(length) : "";
}

std::string Deserializer::ReadInternal(int size) {
    if (size <= 0) return "";
    // Eight zeros are enough for the widest number read here, and the cap keeps a huge size from
    // making a huge text.
    if (size > static_cast<int>(ReadBuff.size()) - nowReadIndex) return std::string(std::min<size_t>(size, 8), '\0');
    std::string bytes = ReadBuff.substr(nowReadIndex, size);
    nowReadIndex += size;
    return bytes;
}
