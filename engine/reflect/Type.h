#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class Cells;
class Json;
class JsonReader;
class Object;
template <class T>
class Ref;
class Type;
class Value;
struct Hook;
namespace detail {
struct ComponentKind;
}

/// How values of one C++ type are read, written and parsed when only their address is known: fields, and the
/// arguments and results of calls.
struct FieldKind {
    static constexpr size_t MaxSize = 64;

    Value (*read)(const void* field);
    /// Throws `WrongKind` when the value does not fit.
    void (*write)(void* field, const Value& value);
    /// Reads the text of a template; false when it makes no sense for this type.
    bool (*parse)(void* field, std::string_view text);
    /// Drops the references that the field holds, when its object was destroyed. Null for plain values.
    void (*release)(void* field) = nullptr;
    /// The class a reference (or the entries of a list) must have.
    const Type* target = nullptr;
    /// Construct an empty value in raw memory, and destroy it.
    void (*construct)(void* place) = nullptr;
    void (*destruct)(void* place) = nullptr;
};

/// One field of a class, as the type tables list it.
struct Field {
    enum class Fill : uint8_t { ByCode, Child, ChildOrNone, Children };
    /// What a copy of a node tree must not share with its original.
    enum class Links : uint8_t {
        None,
        One,        // a node or component
        List,       // a list of those
        PlainList,  // any other list
        Dictionary,
        Indirect,  // a `Weak` or a `Value`, which may hold any of the above
        Owned      // a record that the field's initializer makes
    };

    const char* name;
    uint32_t offset;
    const FieldKind* kind;
    Fill fill = Fill::ByCode;
    Links links = Links::None;
    uint16_t count = 0;  // for a list of children: how many
    /// For `Links::Owned`. Null result when the field was since set to an object of a derived class.
    Ref<Object> (*clone)(const Object& record) = nullptr;

    void* In(Object& object) const;
};

/// A static field or a constant of a class.
struct StaticField {
    const char* name;
    void* address;
    const FieldKind* kind;
    bool constant;
    bool resets;  // `Type::ResetStatics` puts its first value back
};

/// One named value of an enumeration.
struct Constant {
    const char* name;
    int64_t value;
};

/// One method, static method or constructor, as scripts and templates call it.
struct Method {
    static constexpr int MaxParameters = 24;
    /// Makes all calls of one class. `places` holds the addresses of the arguments; the result is constructed in
    /// `result`. A method has one form for each number of arguments that it takes, and a virtual one as many
    /// again that call its own body.
    using Dispatcher = void (*)(int form, Object* self, void* const* places, void* result);

    const char* name;
    const char* parameters;  // the types as written in the header, to pick an overload
    const Type* owner;
    Dispatcher dispatcher;
    const FieldKind* const* kinds = nullptr;  // of the parameters
    const FieldKind* result = nullptr;        // none for void and for a task
    Hook* hook = nullptr;                     // none when scripts cannot replace it
    uint32_t outs = 0;                        // a bit for each parameter that is a reference to write to
    uint16_t firstForm = 0;
    uint8_t count = 0;
    uint8_t required = 0;  // the parameters without a default
    bool isStatic = false;
    bool isVirtual = false;  // with a body of its own

    bool IsOut(int parameter) const { return outs >> parameter & 1; }

    /// Missing arguments get their defaults, or are empty; reference arguments are written back. Throws when
    /// `self` is not of the method's class or an argument does not fit.
    Value Invoke(Object* self, std::span<Value> arguments) const;
    /// The same with this class's own body, also when a class below overrides it.
    Value InvokeOwn(Object* self, std::span<Value> arguments) const;
};

/// An accessor that scripts read like a field; `Marks.h` says which methods are.
struct Property {
    const char* name;
    const Method* getter;
    const char* setter;  // the name of the method; none when it can only be read
};

/// A template file that a class roots, with the fields it presets ("useTween=false").
struct RootedTemplate {
    const char* path;
    const char* presets;
};

/// What `tools/reflect` found out about a class.
struct TypeTable {
    const char* name;
    const Type* base = nullptr;
    std::span<const Field> fields;
    std::span<const StaticField> statics;
    std::span<const Constant> constants;
    std::span<const Method> methods;
    std::span<const Method> constructors;
    std::span<const Property> properties;
    std::span<const RootedTemplate> templates;
    Ref<Object> (*make)() = nullptr;                            // none for a class without an empty constructor
    const detail::ComponentKind& (*componentKind)() = nullptr;  // only for components
    void (*readKeys)(Object& record, JsonReader& reader, int message) = nullptr;
    void (*readColumns)(Object& row, const Cells& cells) = nullptr;
    void (*writeKeys)(const Object& request, Json& json) = nullptr;
};

/// A class or enumeration at run time: its name, its base and all that its header says about it.
class Type {
public:
    constexpr explicit Type(std::string_view rawName) : rawName_(rawName) {}
    Type(const Type&) = delete;

    std::string_view Name() const { return table_ ? std::string_view(table_->name) : rawName_; }
    const Type* Base() const { return table_ ? table_->base : nullptr; }
    const TypeTable* Table() const { return table_; }

    /// True for the class itself and for every class it derives from.
    bool Is(const Type& other) const;

    /// Looks the name up here and in the bases; none when it is missing.
    const Field* FindField(std::string_view name) const;
    const StaticField* FindStatic(std::string_view name) const;
    const Method* FindMethod(std::string_view name, int arguments = -1) const;
    const Property* FindProperty(std::string_view name) const;

    /// The fields, bases included, that refer to other objects and so need remapping in a copied tree.
    const std::vector<const Field*>& LinkFields() const;
    /// Empties the fields that hold other objects, which breaks reference cycles among destroyed components.
    void ReleaseFields(Object& object) const;

    /// How often scripts wrote a field of an object of exactly this class: a version number for caches.
    uint32_t Writes() const { return writes_; }
    void CountWrite() const { ++writes_; }

    static const Type* Find(std::string_view name);
    static std::span<const Type* const> All();

    /// Called by the generated tables before the program starts.
    static bool Register(Type& type, const TypeTable& table);

    /// Resets every static field of the client to its initial value.
    static void ResetStatics();
    static void KeepFirstStatics();

private:
    friend class Object;

    std::string_view rawName_;
    const TypeTable* table_ = nullptr;
    mutable uint32_t writes_ = 0;
    mutable uint16_t number_ = 0;  // given when the first object is made
    mutable std::vector<const Field*>* links_ = nullptr;
};

namespace detail {
template <class T>
constexpr std::string_view RawTypeName() {
    std::string_view text = __PRETTY_FUNCTION__;
    size_t start = text.find("T = ") + 4;
    return text.substr(start, text.find_first_of(";]", start) - start);
}
template <class T>
constinit inline Type typeObject{RawTypeName<T>()};
}

/// The class at run time. Also works for a class that is only declared so far.
template <class T>
constexpr Type& TypeOf() {
    return detail::typeObject<T>;
}
