#pragma once

// What the generated type tables are written with. Nobody else includes this.

#include "engine/base/Callback.h"
#include "engine/base/List.h"
#include "engine/base/MyDictionary.h"
#include "engine/reflect/Hook.h"
#include "engine/reflect/Records.h"
#include "engine/scene/Component.h"
#include "engine/ui/Tween.h"

#include <tuple>

namespace detail {

// ---- fields

bool ParseText(std::string_view text, bool& field);
bool ParseText(std::string_view text, int32_t& field);
bool ParseText(std::string_view text, int64_t& field);
bool ParseText(std::string_view text, float& field);
bool ParseText(std::string_view text, double& field);
bool ParseText(std::string_view text, std::string& field);
bool ParseText(std::string_view text, Vector2& field);
bool ParseText(std::string_view text, Vector3& field);
bool ParseText(std::string_view text, Color& field);
bool ParseText(std::string_view text, Region& field);
bool ParseText(std::string_view text, Curve& field);
bool ParseConstant(std::string_view text, const Type& type, int64_t& value);

template <class T>
struct FieldType {
    static bool Parse(void* field, std::string_view text) {
        T& place = *static_cast<T*>(field);
        if constexpr (std::is_enum_v<T>) {
            int64_t value;
            if (!ParseConstant(text, TypeOf<T>(), value)) return false;
            place = static_cast<T>(value);
            return true;
        } else if constexpr (requires { ParseText(text, place); }) {
            return ParseText(text, place);
        } else if constexpr (std::integral<T>) {
            int64_t value;
            if (!ParseText(text, value)) return false;
            place = static_cast<T>(value);
            return true;
        } else {
            return false;
        }
    }
    static constexpr const Type* Target() { return nullptr; }
    static constexpr bool Holds = false;
};

template <class T>
struct FieldType<Ref<T>> {
    static bool Parse(void*, std::string_view) { return false; }
    static constexpr const Type* Target() { return &TypeOf<T>(); }
    static constexpr bool Holds = true;
};

/// A list of plain values is written with blanks or commas between them.
template <class T>
struct FieldType<Ref<List<T>>> {
    static bool Parse(void* field, std::string_view text) {
        if constexpr (std::is_arithmetic_v<T> || std::same_as<T, std::string>) {
            Ref<List<T>> list = New<List<T>>();
            while (!text.empty()) {
                size_t end = text.find_first_of(" ,");
                T item{};
                if (end != 0 && !FieldType<T>::Parse(&item, text.substr(0, end))) return false;
                if (end != 0) list->Add(item);
                if (end == std::string_view::npos) break;
                text.remove_prefix(end + 1);
            }
            *static_cast<Ref<List<T>>*>(field) = list;
            return true;
        }
        return false;
    }
    static constexpr const Type* Target() { return Element<T>(); }
    static constexpr bool Holds = true;

private:
    template <class E>
    static constexpr const Type* Element() {
        return FieldType<E>::Target();
    }
};

template <class R, class... A>
struct FieldType<Callback<R(A...)>> {
    static bool Parse(void*, std::string_view) { return false; }
    static constexpr const Type* Target() { return nullptr; }
    static constexpr bool Holds = true;
};
template <>
struct FieldType<Value> {
    static bool Parse(void* field, std::string_view text) {
        *static_cast<Value*>(field) = Value(std::string(text));
        return true;
    }
    static constexpr const Type* Target() { return nullptr; }
    static constexpr bool Holds = true;
};

template <class T>
constexpr void (*ReleaseOf())(void*) {
    if constexpr (FieldType<T>::Holds) return [](void* field) { *static_cast<T*>(field) = T(); };
    else return nullptr;
}

template <class T>
constexpr inline FieldKind kindOf{[](const void* field) -> Value { return Value(*static_cast<const T*>(field)); },
                                  [](void* field, const Value& value) {
                                      if constexpr (std::is_copy_assignable_v<T>)
                                          *static_cast<T*>(field) = value.Convert<T>();
                                  },
                                  &FieldType<T>::Parse, ReleaseOf<T>(), FieldType<T>::Target()};

// ---- static fields

template <class T>
T FirstCopy(const T& value) {
    return value;
}
template <class T>
Ref<List<T>> FirstCopy(const Ref<List<T>>& list) {
    return list ? list->Copy() : list;
}

template <auto* Place>
struct Keeper {
    using T = std::remove_reference_t<decltype(*Place)>;
    static inline T* first = nullptr;
    static void Keep() {
        if (!first) first = new T(FirstCopy(*Place));
    }
    static void Reset() {
        if (first) *Place = FirstCopy(*first);
    }
};

// ---- methods

/// What an argument is kept in while the method runs.
template <class A>
struct Held {
    using Type = std::remove_cvref_t<A>;
};
template <>
struct Held<std::string_view> {
    using Type = std::string;
};

template <class T>
T Argument(std::span<Value> arguments, size_t index) {
    return index < arguments.size() ? arguments[index].Convert<T>() : T();
}

/// Runs any call with arguments from values. Arguments by reference are given back in their values.
template <class R, class... A, class F, size_t... I>
Value CallWith(F&& call, std::span<Value> arguments, std::index_sequence<I...>) {
    std::tuple<typename Held<A>::Type...> held{Argument<typename Held<A>::Type>(arguments, I)...};
    auto giveBack = [&] {
        (
            [&] {
                if constexpr (std::is_lvalue_reference_v<A> && !std::is_const_v<std::remove_reference_t<A>>)
                    if (I < arguments.size()) arguments[I] = Value(std::get<I>(held));
            }(),
            ...);
    };
    if constexpr (std::is_void_v<R>) {
        call(static_cast<A>(std::get<I>(held))...);
        giveBack();
        return {};
    } else {
        Value result = Value(static_cast<std::remove_cvref_t<R>>(call(static_cast<A>(std::get<I>(held))...)));
        giveBack();
        return result;
    }
}

// One function a signature does the conversions; the one a method only names it.
template <class R, class... A>
Value CallMember(R (Object::*method)(A...), Object* self, std::span<Value> arguments) {
    if (!self) ThrowNullReference(TypeOf<Object>());
    return CallWith<R, A...>([&](A... a) -> R { return (self->*method)(std::forward<A>(a)...); }, arguments,
                             std::index_sequence_for<A...>());
}
template <class R, class... A>
Value CallFree(R (*function)(A...), std::span<Value> arguments) {
    return CallWith<R, A...>(function, arguments, std::index_sequence_for<A...>());
}
template <class R, class... A>
Value CallOwn(R (*function)(Object&, A...), Object* self, std::span<Value> arguments) {
    if (!self) ThrowNullReference(TypeOf<Object>());
    return CallWith<R, A...>([&](A... a) -> R { return function(*self, std::forward<A>(a)...); }, arguments,
                             std::index_sequence_for<A...>());
}

template <auto M>
struct Invoker;
template <class C, class R, class... A, R (C::*M)(A...)>
struct Invoker<M> {
    static Value Run(Object* self, std::span<Value> arguments) {
        return CallMember<R, A...>(static_cast<R (Object::*)(A...)>(M), self, arguments);
    }
};
template <class C, class R, class... A, R (C::*M)(A...) const>
struct Invoker<M> {
    static Value Run(Object* self, std::span<Value> arguments) {
        // Same calling convention, so const methods share the conversions of the others.
        auto method = reinterpret_cast<R (Object::*)(A...)>(static_cast<R (Object::*)(A...) const>(M));
        return CallMember<R, A...>(method, self, arguments);
    }
};
template <class R, class... A, R (*F)(A...)>
struct Invoker<F> {
    static Value Run(Object*, std::span<Value> arguments) { return CallFree<R, A...>(F, arguments); }
};

template <class T, class... A>
struct Maker {
    static Value Run(Object*, std::span<Value> arguments) {
        return CallWith<Ref<T>, A...>([](A... a) -> Ref<T> { return New<T>(std::forward<A>(a)...); }, arguments,
                                      std::index_sequence_for<A...>());
    }
};

template <class T>
Ref<Object> Make() {
    return New<T>();
}
}

template <>
struct Conversion<std::string_view> {
    static Value To(std::string_view from) { return Value(std::string(from)); }
};
