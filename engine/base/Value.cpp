/*
 * Reads a Value as the C++ type that a caller wants, and puts it into words for logs and errors.
 * Most functions visit the variant and pick a branch by the kind it holds; the `detail` ones do
 * the work of `Conversion<T>::Convert` in the header. A kind that does not fit ends in
 * `ThrowWrongKind`, whose message comes from `KindName` and `ToText`, so those two have to accept
 * every kind. An empty object reference is treated like nothing.
 */
#include "engine/base/Value.h"

#include "engine/base/List.h"
#include "engine/base/Number.h"

namespace {
// Inherits the call operators of all its lambdas, so that `std::visit` chooses by overload
// resolution: a lambda for the exact kind wins over an `auto` one.
template <class... F>
struct Overloaded : F... {
    using F::operator()...;
};
template <class... F>
Overloaded(F...) -> Overloaded<F...>;
}

WrongKind::WrongKind(std::string_view wanted, const Value& found)
    : std::runtime_error(std::string(wanted) + " wanted, found " + std::string(found.KindName()) + " " +
                         found.ToText()) {}

// Declared `[[noreturn]]`, which lets the lambdas below promise a number and end in this call
// without returning one.
void detail::ThrowWrongKind(std::string_view wanted, const Value& found) { throw WrongKind(wanted, found); }

bool Value::IsNone() const {
    if (std::holds_alternative<std::monostate>(data_)) return true;
    auto object = std::get_if<Ref<Object>>(&data_);
    // False, 0 and an empty text are values; only an empty reference joins `std::monostate` here.
    return object && !*object;
}

bool Value::operator==(const Value& other) const {
    // Settled first, because the variant would tell an empty reference from `std::monostate`.
    // After this the kinds must match too: int 1 differs from int64 1.
    if (IsNone() || other.IsNone()) return IsNone() && other.IsNone();
    return data_ == other.data_;
}

std::string_view Value::KindName() const {
    return std::visit(
        Overloaded{
            [](std::monostate) -> std::string_view { return "nothing"; },
            [](bool) -> std::string_view { return "bool"; },
            [](int32_t) -> std::string_view { return "int"; },
            [](int64_t) -> std::string_view { return "int64"; },
            [](float) -> std::string_view { return "float"; },
            [](double) -> std::string_view { return "double"; },
            [](const std::string&) -> std::string_view { return "text"; },
            [](const Vector3&) -> std::string_view { return "vector"; },
            [](const Ref<Object>& object) -> std::string_view { return object ? object->GetType().Name() : "nothing"; },
        },
        data_);
}

// Bool has its own branch, or it would fall to the `auto` one that serves the four kinds of
// number.
std::string Value::ToText() const {
    return std::visit(Overloaded{
                          [](std::monostate) -> std::string { return ""; },
                          [](bool value) -> std::string { return value ? "true" : "false"; },
                          [](const std::string& value) { return value; },
                          [](const Vector3& value) {
                              return Number::ToText(value.x) + "," + Number::ToText(value.y) + "," +
                                     Number::ToText(value.z);
                          },
                          [](const Ref<Object>& object) { return object ? std::string(object->GetType().Name()) : ""; },
                          [](auto number) { return Number::ToText(number); },
                      },
                      data_);
}

// As strict as `Get<bool>`: an int 1 throws.
bool detail::ToBool(const Value& value) { return value.Get<bool>(); }

int64_t detail::ToInteger(const Value& value) {
    return std::visit(Overloaded{
                          [](int32_t number) -> int64_t { return number; },
                          [](int64_t number) -> int64_t { return number; },
                          [](float number) { return Number::ToLong(number); },
                          [](double number) { return Number::ToLong(number); },
                          [&](const auto&) -> int64_t { ThrowWrongKind("a number", value); },
                      },
                      value.Inside());
}

// An int64 beyond 2^53 may be rounded: 9007199254740993 becomes 9007199254740992.
double detail::ToNumber(const Value& value) {
    return std::visit(Overloaded{
                          [](int32_t number) -> double { return number; },
                          [](int64_t number) -> double { return static_cast<double>(number); },
                          [](float number) -> double { return number; },
                          [](double number) -> double { return number; },
                          [&](const auto&) -> double { ThrowWrongKind("a number", value); },
                      },
                      value.Inside());
}

Ref<Object> detail::ToObject(const Value& value, const Type& wanted) {
    // Nothing converts to an empty reference without an error, whatever class is wanted.
    if (value.IsNone()) return nullptr;
    Object* object = value.ObjectOrNull();
    // Lists have no table of their own, so their common base is asked for apart.
    bool fits = object && (object->GetType().Is(wanted) || &wanted == &TypeOf<Object>() ||
                           (&wanted == &TypeOf<ListBase>() && dynamic_cast<ListBase*>(object)));
    // Also reached by numbers and texts, for which `object` is null. `Conversion<Ref<T>>` makes no
    // check of its own and relies on this one.
    if (!fits) ThrowWrongKind(wanted.Name(), value);
    return object;
}
