#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <string>
#include <variant>

/// Thrown when a value is not of the kind that its reader asked for.
class WrongKind : public std::runtime_error {
public:
    WrongKind(std::string_view wanted, const Value& found);
};

/// How a C++ type converts to and from `Value`. Other headers specialize it; any other type is boxed.
/// `To` and `From` are exact; `Convert` also takes what scripts and templates write for it (1 for 1.0).
template <class T>
struct Conversion;

namespace detail {
template <class T>
concept NoValue = !std::same_as<T, Value>;
}

/// Anything that events, timers, rows, dialogs and scripts hand around: nothing, a number, a text,
/// a 3D vector or an object. The kinds of number stay apart: an int payload is no int64.
class Value {
public:
    Value() = default;
    Value(std::nullptr_t) {}
    Value(const char* text) : data_(std::in_place_type<std::string>, text) {}
    template <detail::NoValue T>
    Value(const T& from) : Value(Conversion<T>::To(from)) {}
    Value(std::string text) : data_(std::move(text)) {}

    /// True for nothing and for an object that is gone.
    bool IsNone() const;
    explicit operator bool() const { return !IsNone(); }

    /// Whether the value is exactly of this kind, or an object of exactly this class.
    template <class T>
    bool Is() const;
    /// The value of this kind; throws `WrongKind` for any other. `Get<std::string>()` and so on.
    template <class T>
    decltype(auto) Get() const;
    /// The object as this class, or an empty reference when the value is something else.
    template <class T>
    Ref<T> As() const {
        return Cast<T>(ObjectOrNull());
    }

    /// As scripts and templates convert: any number for a number, nothing for an empty reference.
    template <class T>
    T Convert() const {
        return Conversion<T>::Convert(*this);
    }

    Object* ObjectOrNull() const {
        auto object = std::get_if<Ref<Object>>(&data_);
        return object ? object->Alive() : nullptr;
    }

    /// Same kind and same value; objects are equal when they are the same one.
    bool operator==(const Value& other) const;
    /// For logs and labels.
    std::string ToText() const;
    std::string_view KindName() const;

    using Data = std::variant<std::monostate, bool, int32_t, int64_t, float, double, std::string, Vector3, Ref<Object>>;
    const Data& Inside() const { return data_; }
    static Value Of(Data data) {
        Value made;
        made.data_ = std::move(data);
        return made;
    }

private:
    Data data_;
};

/// A value type without a kind of its own (a colour, a curve), carried as an object.
template <class T>
class Boxed : public Object {
public:
    explicit Boxed(T value) : value(std::move(value)) {}
    T value;
};

namespace detail {
template <class T, class... Kinds>
constexpr bool isOneOf = (std::same_as<T, Kinds> || ...);
template <class T>
concept Basic = isOneOf<T, bool, int32_t, int64_t, float, double, std::string, Vector3>;
template <class T>
concept RareInteger = !Basic<T> && (std::integral<T> || std::is_enum_v<T>);

bool ToBool(const Value& value);
int64_t ToInteger(const Value& value);
double ToNumber(const Value& value);
Ref<Object> ToObject(const Value& value, const Type& wanted);
[[noreturn]] void ThrowWrongKind(std::string_view wanted, const Value& found);
}

template <class T>
struct Conversion {
    static Value To(const T& from) { return Value::Of(Ref<Object>(New<Boxed<T>>(from))); }
    static const T& From(const Value& value) {
        Ref<Boxed<T>> box = value.As<Boxed<T>>();
        if (!box) detail::ThrowWrongKind(detail::RawTypeName<T>(), value);
        return static_cast<Boxed<T>*>(value.ObjectOrNull())->value;
    }
    static T Convert(const Value& value) { return From(value); }
};

template <detail::Basic T>
struct Conversion<T> {
    static Value To(const T& from) { return Value::Of(Value::Data(std::in_place_type<T>, from)); }
    static const T& From(const Value& value) {
        auto found = std::get_if<T>(&value.Inside());
        if (!found) detail::ThrowWrongKind(detail::RawTypeName<T>(), value);
        return *found;
    }
    static T Convert(const Value& value) {
        if constexpr (std::same_as<T, bool>) return detail::ToBool(value);
        else if constexpr (std::integral<T>) return static_cast<T>(detail::ToInteger(value));
        else if constexpr (std::floating_point<T>) return static_cast<T>(detail::ToNumber(value));
        else if constexpr (std::same_as<T, std::string>) return value.IsNone() ? std::string() : From(value);
        else return From(value);
    }
};

/// Enumerations and the rarer widths of integers travel as int or int64.
template <detail::RareInteger T>
struct Conversion<T> {
    using Carrier =
        std::conditional_t<(sizeof(T) > 4 || (sizeof(T) == 4 && std::unsigned_integral<T>)), int64_t, int32_t>;
    static Value To(T from) { return Conversion<Carrier>::To(static_cast<Carrier>(from)); }
    static T From(const Value& value) { return static_cast<T>(Conversion<Carrier>::From(value)); }
    static T Convert(const Value& value) { return static_cast<T>(detail::ToInteger(value)); }
};

template <class T>
struct Conversion<Ref<T>> {
    static Value To(const Ref<T>& from) { return from.Raw() ? Value::Of(Ref<Object>::Known(from.Raw())) : Value(); }
    static Ref<T> From(const Value& value) { return Convert(value); }
    /// Works while the class is only declared: the type tables know what derives from what.
    static Ref<T> Convert(const Value& value) { return Ref<T>::Known(detail::ToObject(value, TypeOf<T>()).Raw()); }
};

template <class T>
struct Conversion<Weak<T>> {
    static Value To(const Weak<T>& from) { return Value(from.Lock()); }
    static Weak<T> From(const Value& value) { return Conversion<Ref<T>>::From(value); }
    static Weak<T> Convert(const Value& value) { return From(value); }
};

template <std::derived_from<Object> T>
struct Conversion<T*> {
    static Value To(T* from) { return Value(Ref<T>(from)); }
};

/// A `Vector2` is stored as a `Vector3` with z = 0.
template <>
struct Conversion<Vector2> {
    static Value To(const Vector2& from) { return Value(Vector3(from)); }
    static Vector2 From(const Value& value) { return Conversion<Vector3>::From(value).Flat(); }
    static Vector2 Convert(const Value& value) { return From(value); }
};

template <>
struct Conversion<Value> {
    static Value To(const Value& from) { return from; }
    static const Value& From(const Value& value) { return value; }
    static Value Convert(const Value& value) { return value; }
};

template <size_t N>
struct Conversion<char[N]> {
    static Value To(const char* from) { return Value(from); }
};

template <class T>
bool Value::Is() const {
    if constexpr (detail::Basic<T>) return std::holds_alternative<T>(data_);
    else {
        Object* object = ObjectOrNull();
        return object && &object->GetType() == &TypeOf<T>();
    }
}

template <class T>
decltype(auto) Value::Get() const {
    return Conversion<T>::From(*this);
}
