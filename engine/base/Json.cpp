/*
 * Wraps RapidJSON documents in shared `Json` handles that read, change and write them. `Parse`
 * copies a text into a `JsonDocument`, reads it there and returns a handle to the root; each
 * handle is a node pointer plus a reference that keeps the document alive. Lookups by key or index
 * end in `Find` or `NeedItem`, and typed reads pass the found node to a `Take` overload, which
 * throws `BadJson` for another kind. `Set` and `Add` build the new node in the receiving
 * document's pool before they attach it, so no node borrows from another document.
 */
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

// Kinds that can be long are only named; anything else is written as JSON and cut after 40 bytes,
// which keeps error messages short.
std::string Describe(const Node& node) {
    if (node.IsObject()) return "an object";
    if (node.IsArray()) return "a list";
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    node.Accept(writer);
    return std::string(buffer.GetString(), std::min<size_t>(buffer.GetSize(), 40));
}

// For a text under the key level this gives: level: an int wanted, found "7".
[[noreturn]] void ThrowKind(std::string_view place, const char* wanted, const Node& found) {
    throw BadJson(std::string(place) + ": " + wanted + " wanted, found " + Describe(found));
}

const Node& Checked(const void* node, bool (Node::*isOfKind)() const, std::string_view place, const char* wanted) {
    const Node& found = *static_cast<const Node*>(node);
    if (!(found.*isOfKind)()) ThrowKind(place, wanted, found);
    return found;
}
}

// `IsInt` goes by how the number is stored: 7 passes, while 7.0, kept as a double, and 3000000000,
// too large for 32 bits, throw.
void detail::Take(const void* node, std::string_view place, int32_t& field) {
    field = Checked(node, &Node::IsInt, place, "an int").GetInt();
}
void detail::Take(const void* node, std::string_view place, int64_t& field) {
    field = Checked(node, &Node::IsInt64, place, "an integer").GetInt64();
}
// Whole numbers pass too: 3 reads as 3.0.
void detail::Take(const void* node, std::string_view place, double& field) {
    field = Checked(node, &Node::IsNumber, place, "a number").GetDouble();
}
void detail::Take(const void* node, std::string_view place, float& field) {
    field = static_cast<float>(Checked(node, &Node::IsNumber, place, "a number").GetDouble());
}
void detail::Take(const void* node, std::string_view place, bool& field) {
    field = Checked(node, &Node::IsBool, place, "true or false").GetBool();
}
// The length is passed along because a text may contain a zero character, which would otherwise
// end it early.
void detail::Take(const void* node, std::string_view place, std::string& field) {
    const Node& text = Checked(node, &Node::IsString, place, "a text");
    field.assign(text.GetString(), text.GetStringLength());
}

// What all handles to one document share. Members are destroyed in reverse order, so `root` goes
// before the pool and the text that it points into.
class detail::JsonDocument : public Object {
public:
    /// For a document that is built piece by piece.
    JsonDocument() : memory(1024) {}
    /// A text rarely needs more than four times its own length. Messages come by the hundred and mostly are small:
    /// with the library's 64 KB for each, making room costs more than reading.
    explicit JsonDocument(std::string_view text) : text(text), memory(std::min<size_t>(text.size() * 4 + 64, 65536)) {}

    /// The text is parsed in place, so texts inside the document need no copies.
    std::string text;
    // The constructors set the size of a chunk, not a limit; the pool takes further ones when it
    // is full. A text of 100 bytes gets 100 * 4 + 64 = 464, and from 16368 bytes on the cap of
    // 65536 applies. Nothing is given back before the document dies, so values that were replaced
    // still take room.
    rapidjson::MemoryPoolAllocator<> memory;

    /// Ends the parser where a text is nested too deep.
    class Tree : public rapidjson::Document {
    public:
        using GenericDocument::GenericDocument;
        // Level 201 returns false, which ends the reader with `kParseErrorTermination`. The End
        // methods count back down, so containers side by side do not add up.
        bool StartObject() { return ++depth_ <= Json::MaxDepth && GenericDocument::StartObject(); }
        bool StartArray() { return ++depth_ <= Json::MaxDepth && GenericDocument::StartArray(); }
        bool EndObject(rapidjson::SizeType count) { return --depth_, GenericDocument::EndObject(count); }
        bool EndArray(rapidjson::SizeType count) { return --depth_, GenericDocument::EndArray(count); }

        /// The library's own way to the last digit reads outside of its tables for some tiny numbers.
        bool RawNumber(const char* digits, rapidjson::SizeType length, bool) {
            // True only when the whole token was consumed and fits the type. So 12 is taken as
            // int64, 18446744073709551615 fails there but fits uint64, and 1.5 stops both integer
            // attempts at the point and becomes a double. `from_chars` leaves the number untouched
            // on overflow, so 1e999 ends as 0.
            auto reads = [&](auto& number) {
                auto [stop, error] = std::from_chars(digits, digits + length, number);
                return stop == digits + length && error == std::errc();
            };
            int64_t whole = 0;
            uint64_t large = 0;
            double number = 0;  // and stays 0 where it is out of range
            // `Int64` also marks a small value as an int, so `IsInt` holds for 12 afterwards.
            if (reads(whole)) return Int64(whole);
            if (reads(large)) return Uint64(large);
            reads(number);
            return Double(number);
        }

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
    // The top six bits of a unit tell its half: 0xD83D >> 10 is 0x36, a high one, and 0xDE00 >> 10
    // is 0x37, a low one.
    constexpr unsigned High = 0xD800 >> 10, Low = 0xDC00 >> 10;
    auto kindOf = [&text](size_t at) {  // of the escape "\\uXXXX" that begins there
        if (at + 6 > text.size() || text.compare(at, 2, "\\u") != 0) return 0u;
        unsigned unit = 0;
        const char* digits = text.data() + at + 2;
        // Fewer than four hex digits give 0, which matches neither half, so a malformed escape is
        // left for the parser to reject.
        return std::from_chars(digits, digits + 4, unit, 16).ptr == digits + 4 ? unit >> 10 : 0;
    };
    // Each step starts at a backslash that begins an escape. Moving on by two also passes the
    // second half of an escaped backslash, so letters like ud83d after it are left alone. A true
    // pair is passed whole, else its low half would count as a lone one. The replacement is as
    // long as what it replaces, so error offsets still fit the caller's text.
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
    // Has to run before parsing: the reader rejects half a pair, and it decodes escapes over the
    // same buffer.
    ReplaceHalfPairs(document->text);
    rapidjson::ParseResult result;
    // The reader gets `document->root` and not the parameter, because the methods of `Tree` are
    // not virtual: through a plain `Document&` depth would go uncounted and numbers would be
    // stored as texts.
    auto parse = [&](rapidjson::Document&) {
        rapidjson::InsituStringStream stream(document->text.data());
        constexpr unsigned flags = rapidjson::kParseInsituFlag | rapidjson::kParseNumbersAsStringsFlag;
        result = rapidjson::Reader().Parse<flags>(stream, document->root);
        return !result.IsError();
    };
    // `Populate` moves the finished value from the document's stack into `root`, but only if the
    // callback returned true; the reason for a failure is kept in `result`.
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

// Also true for a key that holds null.
bool Json::Has(std::string_view key) const { return Find(key); }

// Does not throw for a list or a plain value: `Find` gives null there, which reads as a missing
// key.
bool Json::IsNull(std::string_view key) const {
    void* found = Find(key);
    return !found || ::At(found).IsNull();
}

// `IsObject` has to be asked first, since `Count` accepts lists and throws its own error for plain
// values.
std::string Json::KeyAt(int index) const {
    if (!IsObject() || index < 0 || index >= Count()) throw BadJson("no key " + std::to_string(index));
    const Node& name = (::At(node_).MemberBegin() + index)->name;
    return {name.GetString(), name.GetStringLength()};
}

// Compares the keys in order, so the time grows with their number, and of duplicate keys the first
// wins: {"a":1,"a":2} gives 1.
void* Json::Find(std::string_view key) const {
    Node& node = ::At(node_);
    if (!node.IsObject()) return nullptr;
    for (Node::Member& member : node.GetObject())
        if (key == std::string_view(member.name.GetString(), member.name.GetStringLength())) return &member.value;
    return nullptr;
}
// `Find` does not say why it failed, so the kind is checked only afterwards, to choose between the
// two errors.
void* Json::Need(std::string_view key) const {
    if (void* found = Find(key)) return found;
    if (!IsObject()) ThrowKind(key, "an object", ::At(node_));
    throw BadJson("no key \"" + std::string(key) + "\"");
}
void* Json::NeedItem(int index) const {
    Node& array = ::At(node_);
    if (!array.IsArray()) ThrowKind("item", "a list", array);
    if (index < 0 || index >= static_cast<int>(array.Size()))
        throw BadJson("item " + std::to_string(index) + " of a list of " + std::to_string(array.Size()));
    return &array[static_cast<rapidjson::SizeType>(index)];
}

namespace {
// `T` picks the `Take` overload; the key serves as the place in its error.
template <class T>
T Taken(void* node, std::string_view key) {
    T value{};
    detail::Take(node, key, value);
    return value;
}
}

int32_t Json::Int(std::string_view key) const { return Taken<int32_t>(Need(key), key); }
int64_t Json::Long(std::string_view key) const { return Taken<int64_t>(Need(key), key); }
double Json::Double(std::string_view key) const { return Taken<double>(Need(key), key); }
bool Json::Bool(std::string_view key) const { return Taken<bool>(Need(key), key); }
std::string Json::Text(std::string_view key) const { return Taken<std::string>(Need(key), key); }
Ref<Json> Json::At(std::string_view key) const { return New<Json>(document_, Need(key)); }
Ref<Json> Json::At(int index) const { return New<Json>(document_, NeedItem(index)); }

// The order of the tests matters, since a small int passes all the number tests: 5 comes out as
// int32, 5000000000 as int64, and 1.5 as a double, as does a whole number beyond int64. An object
// or array returns this same handle, not a copy, so changes through it show in the document.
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
// A missing key gives an empty value, while the overload for an index throws for one out of range.
Value Json::Get(std::string_view key) const {
    void* found = Find(key);
    return found ? New<Json>(document_, found)->Own() : Value();
}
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
        // Only null, bools and numbers get here. For texts `CopyFrom` would by default keep
        // pointing into a parsed document's buffer.
        copy.CopyFrom(from, memory);
    }
    return copy;
}

Node MakeNode(const Value& value, rapidjson::Document::AllocatorType& memory, int depth = 0) {
    // Also stops a list that contains itself, which would recurse without end.
    if (depth > Json::MaxDepth) throw BadJson("lists " + TooDeep());
    // Starts as null, which is what an empty `Value` stays.
    Node node;
    // NaN and infinity are refused here because the writer would stop at them and leave `ToText`
    // with a cut text. A float comes here through its text, since a plain cast would turn 0.1f
    // into 0.10000000149011612.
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
    // The new node is complete before the object is touched: if `MakeNode` throws, no key has
    // changed, and an object set into itself gets a copy of its earlier state.
    Node fresh = part ? CopyNode(::At(part->node_), memory) : MakeNode(value, memory);
    // Assigning moves `fresh` into the known node, which stays where it is, so a `Json` taken out
    // for this key earlier now shows the new value.
    if (void* known = Find(key)) ::At(known) = fresh;
    else object.AddMember(Node(key.data(), static_cast<rapidjson::SizeType>(key.size()), memory), fresh, memory);
}

void Json::Add(const Value& value) {
    Node& array = ::At(node_);
    if (!array.IsArray()) ThrowKind("item", "a list", array);
    auto& memory = document_->root.GetAllocator();
    Ref<Json> part = value.As<Json>();
    // `PushBack` may move the items to larger storage. A part taken out before then keeps reading
    // the old storage, which the pool does not free.
    array.PushBack(part ? CopyNode(::At(part->node_), memory) : MakeNode(value, memory), memory);
}

std::string Json::ToText() const {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    ::At(node_).Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

// Without this check `Has` and `HasValue` would quietly answer false for a list or a plain value.
JsonReader::JsonReader(const Ref<Json>& object) : object_(object) {
    if (!object->IsObject()) ThrowKind("record", "an object", ::At(object->node_));
}

Ref<Json> JsonReader::Items(std::string_view key) {
    Ref<Json> items = Part(key);
    if (!items->IsArray()) ThrowKind(key, "a list", ::At(items->node_));
    return items;
}
