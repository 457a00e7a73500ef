#include "engine/base/Json.h"

#include "engine/base/Number.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/writer.h>

#include <charconv>
#include <cmath>

namespace {
using Node = rapidjson::Value;
Node& At(void* node) { return *static_cast<Node*>(node); }
const rapidjson::Value::StringRefType Name(std::string_view text) {
    return rapidjson::StringRef(text.data(), static_cast<rapidjson::SizeType>(text.size()));
}

std::string Describe(const Node& node) {
    if (node.IsObject()) return "an object";
    if (node.IsArray()) return "a list";
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    node.Accept(writer);
    return std::string(buffer.GetString(), std::min<size_t>(buffer.GetSize(), 40));
}

[[noreturn]] void ThrowKind(std::string_view place, const char* wanted, const Node& found) {
    throw BadJson(std::string(place) + ": " + wanted + " wanted, found " + Describe(found));
}

void Take(const Node& node, std::string_view place, int32_t& field) {
    if (!node.IsInt()) [[unlikely]]
        ThrowKind(place, "an int", node);
    field = node.GetInt();
}
void Take(const Node& node, std::string_view place, int64_t& field) {
    if (!node.IsInt64()) [[unlikely]]
        ThrowKind(place, "an integer", node);
    field = node.GetInt64();
}
void Take(const Node& node, std::string_view place, double& field) {
    if (!node.IsNumber()) [[unlikely]]
        ThrowKind(place, "a number", node);
    field = node.GetDouble();
}
void Take(const Node& node, std::string_view place, float& field) {
    double number;
    Take(node, place, number);
    field = static_cast<float>(number);
}
void Take(const Node& node, std::string_view place, bool& field) {
    if (!node.IsBool()) [[unlikely]]
        ThrowKind(place, "true or false", node);
    field = node.GetBool();
}
void Take(const Node& node, std::string_view place, std::string& field) {
    if (!node.IsString()) [[unlikely]]
        ThrowKind(place, "a text", node);
    field.assign(node.GetString(), node.GetStringLength());
}
}

class detail::JsonDocument : public Object {
public:
    /// For a document that is built piece by piece.
    JsonDocument() : memory(1024) {}
    /// A text rarely needs more than four times its own length. Messages come by the hundred and mostly are small:
    /// with the library's 64 KB for each, making room costs more than reading.
    explicit JsonDocument(std::string_view text) : text(text), memory(std::min<size_t>(text.size() * 4 + 64, 65536)) {}

    /// The text is parsed in place, so texts inside the document need no copies.
    std::string text;
    rapidjson::MemoryPoolAllocator<> memory;

    /// Ends the parser where a text is nested too deep.
    class Tree : public rapidjson::Document {
    public:
        using GenericDocument::GenericDocument;
        bool StartObject() { return ++depth_ <= Json::MaxDepth && GenericDocument::StartObject(); }
        bool StartArray() { return ++depth_ <= Json::MaxDepth && GenericDocument::StartArray(); }
        bool EndObject(rapidjson::SizeType count) { return --depth_, GenericDocument::EndObject(count); }
        bool EndArray(rapidjson::SizeType count) { return --depth_, GenericDocument::EndArray(count); }

    private:
        int depth_ = 0;
    };
    Tree root{&memory};
};

Json::Json(Ref<detail::JsonDocument> document, void* node) : document_(std::move(document)), node_(node) {}
Json::~Json() = default;

namespace {
std::string TooDeep() { return "nested more than " + std::to_string(Json::MaxDepth) + " deep"; }

/// A server that cuts names by UTF-16 units may leave half a pair, which is no character and would cost the whole
/// message. It reads as U+FFFD.
void ReplaceHalfPairs(std::string& text) {
    constexpr unsigned High = 0xD800 >> 10, Low = 0xDC00 >> 10;
    auto kindOf = [&text](size_t at) {  // of the escape "\\uXXXX" that begins there
        if (at + 6 > text.size() || text.compare(at, 2, "\\u") != 0) return 0u;
        unsigned unit = 0;
        const char* digits = text.data() + at + 2;
        return std::from_chars(digits, digits + 4, unit, 16).ptr == digits + 4 ? unit >> 10 : 0;
    };
    for (size_t at = text.find('\\'); at < text.size(); at = text.find('\\', at)) {
        const unsigned kind = kindOf(at);
        const bool isPair = kind == High && kindOf(at + 6) == Low;
        if (!isPair && (kind == High || kind == Low)) text.replace(at + 2, 4, "fffd");
        at += isPair ? 12 : 2;
    }
}
}

Ref<Json> Json::Parse(std::string_view text) {
    auto document = New<detail::JsonDocument>(text);
    ReplaceHalfPairs(document->text);
    rapidjson::ParseResult result;
    auto parse = [&](rapidjson::Document&) {
        rapidjson::InsituStringStream stream(document->text.data());
        result = rapidjson::Reader().Parse<rapidjson::kParseInsituFlag>(stream, document->root);
        return !result.IsError();
    };
    document->root.Populate(parse);
    if (result.IsError()) {
        bool tooDeep = result.Code() == rapidjson::kParseErrorTermination;
        throw BadJson("no JSON at character " + std::to_string(result.Offset()) + ": " +
                      (tooDeep ? TooDeep() : rapidjson::GetParseError_En(result.Code())));
    }
    return New<Json>(document, &document->root);
}

Ref<Json> Json::MakeObject() {
    auto document = New<detail::JsonDocument>();
    document->root.SetObject();
    return New<Json>(document, &document->root);
}

Ref<Json> Json::MakeArray() {
    auto document = New<detail::JsonDocument>();
    document->root.SetArray();
    return New<Json>(document, &document->root);
}

bool Json::IsObject() const { return ::At(node_).IsObject(); }
bool Json::IsArray() const { return ::At(node_).IsArray(); }

int Json::Count() const {
    const Node& node = ::At(node_);
    if (!node.IsArray() && !node.IsObject()) ThrowKind("value", "a list or an object", node);
    return static_cast<int>(node.IsArray() ? node.Size() : node.MemberCount());
}

bool Json::Has(std::string_view key) const {
    const Node& node = ::At(node_);
    return node.IsObject() && node.FindMember(Node(Name(key))) != node.MemberEnd();
}

bool Json::IsNull(std::string_view key) const {
    return !Has(key) || ::At(node_).FindMember(Node(Name(key)))->value.IsNull();
}

std::string Json::KeyAt(int index) const {
    if (!IsObject() || index < 0 || index >= Count()) throw BadJson("no key " + std::to_string(index));
    const Node& name = (::At(node_).MemberBegin() + index)->name;
    return {name.GetString(), name.GetStringLength()};
}

namespace {
Node& Need(void* node, std::string_view key) {
    Node& object = At(node);
    if (!object.IsObject()) ThrowKind(key, "an object", object);
    auto member = object.FindMember(Node(Name(key)));
    if (member == object.MemberEnd()) throw BadJson("no key \"" + std::string(key) + "\"");
    return member->value;
}
template <class T>
T Taken(void* node, std::string_view key) {
    T value{};
    Take(Need(node, key), key, value);
    return value;
}
Node& NeedItem(void* node, int index) {
    Node& array = At(node);
    if (!array.IsArray()) ThrowKind("item", "a list", array);
    if (index < 0 || index >= static_cast<int>(array.Size()))
        throw BadJson("item " + std::to_string(index) + " of a list of " + std::to_string(array.Size()));
    return array[static_cast<rapidjson::SizeType>(index)];
}
}

int32_t Json::Int(std::string_view key) const { return Taken<int32_t>(node_, key); }
int64_t Json::Long(std::string_view key) const { return Taken<int64_t>(node_, key); }
double Json::Double(std::string_view key) const { return Taken<double>(node_, key); }
bool Json::Bool(std::string_view key) const { return Taken<bool>(node_, key); }
std::string Json::Text(std::string_view key) const { return Taken<std::string>(node_, key); }
Ref<Json> Json::At(std::string_view key) const { return New<Json>(document_, &Need(node_, key)); }
Ref<Json> Json::At(int index) const { return New<Json>(document_, &NeedItem(node_, index)); }

Value Json::Own() const {
    const Node& node = ::At(node_);
    if (node.IsNull()) return {};
    if (node.IsBool()) return node.GetBool();
    if (node.IsInt()) return node.GetInt();
    if (node.IsInt64()) return node.GetInt64();
    if (node.IsNumber()) return node.GetDouble();
    if (node.IsString()) return std::string(node.GetString(), node.GetStringLength());
    return Ref<Json>(const_cast<Json*>(this));
}
Value Json::Get(std::string_view key) const { return Has(key) ? At(key)->Own() : Value(); }
Value Json::Get(int index) const { return At(index)->Own(); }

namespace {
/// A copy that shares nothing: texts of a parsed document stand in that document's own buffer.
Node CopyNode(const Node& from, rapidjson::Document::AllocatorType& memory) {
    Node copy;
    if (from.IsString()) {
        copy.SetString(from.GetString(), from.GetStringLength(), memory);
    } else if (from.IsArray()) {
        copy.SetArray();
        for (const Node& item : from.GetArray()) copy.PushBack(CopyNode(item, memory), memory);
    } else if (from.IsObject()) {
        copy.SetObject();
        for (const auto& member : from.GetObject())
            copy.AddMember(CopyNode(member.name, memory), CopyNode(member.value, memory), memory);
    } else {
        copy.CopyFrom(from, memory);
    }
    return copy;
}

Node MakeNode(const Value& value, rapidjson::Document::AllocatorType& memory, int depth = 0) {
    if (depth > Json::MaxDepth) throw BadJson("lists " + TooDeep());
    Node node;
    auto setNumber = [&](double number) {
        if (!std::isfinite(number)) throw WrongKind("something JSON can hold", value);
        node.SetDouble(number);
    };
    if (value.Is<bool>()) node.SetBool(value.Get<bool>());
    else if (value.Is<int32_t>()) node.SetInt(value.Get<int32_t>());
    else if (value.Is<int64_t>()) node.SetInt64(value.Get<int64_t>());
    else if (value.Is<float>()) setNumber(Number::ParseDouble(value.ToText()));
    else if (value.Is<double>()) setNumber(value.Get<double>());
    else if (value.Is<std::string>()) {
        const std::string& text = value.Get<std::string>();
        node.SetString(text.data(), static_cast<rapidjson::SizeType>(text.size()), memory);
    } else if (Ref<ListBase> list = value.As<ListBase>()) {
        node.SetArray();
        for (int i = 0; i < list->Count(); ++i) node.PushBack(MakeNode(list->ValueAt(i), memory, depth + 1), memory);
    } else if (!value.IsNone()) {
        throw WrongKind("something JSON can hold", value);
    }
    return node;
}
}

void Json::Set(std::string_view key, const Value& value) {
    Node& object = ::At(node_);
    if (!object.IsObject()) ThrowKind(key, "an object", object);
    auto& memory = document_->root.GetAllocator();
    Ref<Json> part = value.As<Json>();
    Node fresh = part ? CopyNode(::At(part->node_), memory) : MakeNode(value, memory);
    auto member = object.FindMember(Node(Name(key)));
    if (member != object.MemberEnd()) member->value = fresh;
    else object.AddMember(Node(key.data(), static_cast<rapidjson::SizeType>(key.size()), memory), fresh, memory);
}

void Json::Add(const Value& value) {
    Node& array = ::At(node_);
    if (!array.IsArray()) ThrowKind("item", "a list", array);
    auto& memory = document_->root.GetAllocator();
    Ref<Json> part = value.As<Json>();
    array.PushBack(part ? CopyNode(::At(part->node_), memory) : MakeNode(value, memory), memory);
}

std::string Json::ToText() const {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    ::At(node_).Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

JsonReader::JsonReader(const Ref<Json>& object) : object_(object) {
    if (!object->IsObject()) ThrowKind("record", "an object", ::At(object->node_));
}

namespace {
/// Keys are short and mostly equal where one looks first: calling `memcmp` would take longer than comparing.
bool IsSame(const char* a, const char* b, size_t size) {
    auto differ = [&]<class Word>(Word, size_t at) {
        Word left, right;
        std::memcpy(&left, a + at, sizeof left);
        std::memcpy(&right, b + at, sizeof right);
        return left ^ right;
    };
    if (size > 16) return std::memcmp(a, b, size) == 0;
    if (size >= 8) return !(differ(uint64_t(), 0) | differ(uint64_t(), size - 8));
    if (size >= 4) return !(differ(uint32_t(), 0) | differ(uint32_t(), size - 4));
    for (size_t i = 0; i < size; ++i)
        if (a[i] != b[i]) return false;
    return true;
}
inline bool IsNamed(const Node::Member& member, std::string_view key) {
    return member.name.GetStringLength() == key.size() && IsSame(member.name.GetString(), key.data(), key.size());
}
}

/// The records of a list are alike, so a key mostly stands where it stood in the record before.
void* JsonReader::Find(std::string_view key) {
    Node& object = ::At(object_->node_);
    const uint32_t count = object.MemberCount();
    if (!count) return nullptr;
    Node::Member* const members = &*object.MemberBegin();

    // By the key's address, since nearly all keys are literals, and by the number of keys, which tells records apart.
    constexpr int GuessBits = 10;
    static uint16_t guesses[1 << GuessBits];
    const uint64_t digest = (reinterpret_cast<uintptr_t>(key.data()) + (uint64_t{count} << 32)) * 0x9E3779B97F4A7C15;
    uint16_t& guess = guesses[digest >> (64 - GuessBits)];
    if (guess < count && IsNamed(members[guess], key)) return &members[guess].value;
    if (IsSurelyMissing(key)) return nullptr;
    for (uint32_t at = 0; at < count; ++at) {
        if (!IsNamed(members[at], key)) continue;
        guess = static_cast<uint16_t>(at);
        return &members[at].value;
    }
    return nullptr;
}

/// Optional keys are mostly missing, and without this each would be compared with all that are there.
bool JsonReader::IsSurelyMissing(std::string_view key) {
    auto digest = [](const char* name, size_t size) {
        return size == 0 ? 0
                         : (size * 61 + static_cast<uint8_t>(name[0]) * 7 + static_cast<uint8_t>(name[size - 1])) % 256;
    };
    if (!std::exchange(digested_, true))
        for (const auto& member : ::At(object_->node_).GetObject()) {
            size_t bit = digest(member.name.GetString(), member.name.GetStringLength());
            digests_[bit / 64] |= uint64_t{1} << bit % 64;
        }
    size_t bit = digest(key.data(), key.size());
    return !(digests_[bit / 64] >> bit % 64 & 1);
}

void* JsonReader::Need(std::string_view key) {
    void* found = Find(key);
    if (!found) throw BadJson("no key \"" + std::string(key) + "\"");
    return found;
}

bool JsonReader::HasValue(std::string_view key) {
    void* found = Find(key);
    return found && !::At(found).IsNull();
}

void JsonReader::Read(std::string_view key, int32_t& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, int64_t& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, float& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, double& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, bool& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, std::string& field) { Take(::At(Need(key)), key, field); }
void JsonReader::Read(std::string_view key, Ref<Json>& field) { field = Part(key); }
Ref<Json> JsonReader::Part(std::string_view key) { return New<Json>(object_->document_, Need(key)); }

Ref<Json> JsonReader::Items(std::string_view key) { return New<Json>(object_->document_, Array(key)); }

void* JsonReader::Array(std::string_view key) {
    void* items = Need(key);
    if (!::At(items).IsArray()) ThrowKind(key, "a list", ::At(items));
    return items;
}
int JsonReader::CountOf(void* items) { return static_cast<int>(::At(items).Size()); }

void JsonReader::TurnTo(void* items, int index, Ref<Json>& part) const {
    Node& item = NeedItem(items, index);
    if (part && part->References() == 1) part->node_ = &item;
    else part = New<Json>(object_->document_, &item);
}
void JsonReader::ReadItem(void* items, int index, int32_t& item) const { Take(NeedItem(items, index), "item", item); }
void JsonReader::ReadItem(void* items, int index, int64_t& item) const { Take(NeedItem(items, index), "item", item); }
void JsonReader::ReadItem(void* items, int index, float& item) const { Take(NeedItem(items, index), "item", item); }
void JsonReader::ReadItem(void* items, int index, double& item) const { Take(NeedItem(items, index), "item", item); }
void JsonReader::ReadItem(void* items, int index, bool& item) const { Take(NeedItem(items, index), "item", item); }
void JsonReader::ReadItem(void* items, int index, std::string& item) const {
    Take(NeedItem(items, index), "item", item);
}
void JsonReader::ReadItem(void* items, int index, Ref<Json>& item) const {
    item = New<Json>(object_->document_, &NeedItem(items, index));
}
