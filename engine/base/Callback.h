#pragma once

#include "engine/base/Value.h"

#include <cstring>
#include <span>

template <class F>
class Callback;

/// Something that can be called with values: a script's function, or a callback on its way to a script.
class Callable : public Object {
public:
    virtual Value Run(std::span<Value> arguments) = 0;
};

namespace detail {
/// A function without a target of its own: a script's function or a helper of the engine.
template <class R, class... A>
class FunctionObject : public Object {
public:
    virtual R Run(A... arguments) = 0;
};

template <class F, class R, class... A>
class FunctorObject final : public FunctionObject<R, A...> {
public:
    explicit FunctorObject(F functor) : functor_(std::move(functor)) {}
    R Run(A... arguments) override { return functor_(std::forward<A>(arguments)...); }

private:
    F functor_;
};

template <class F, class Callback, class R, class... A>
concept FunctorFor = !std::same_as<F, Callback> && std::is_invocable_r_v<R, F, A...>;

/// A `Value` is passed by reference and copied once, into the method's parameter.
template <class A>
using Passed = std::conditional_t<std::same_as<A, Value>, const Value&, A>;

/// The method behind a callback, for equality and for the log.
struct MethodBits {
    alignas(void*) unsigned char bytes[2 * sizeof(void*)] = {};
    bool operator==(const MethodBits& other) const { return std::memcmp(bytes, other.bytes, sizeof bytes) == 0; }
};

template <class M>
MethodBits BitsOf(M method) {
    static_assert(sizeof(M) <= sizeof(MethodBits));
    MethodBits bits;
    std::memcpy(bits.bytes, &method, sizeof method);
    return bits;
}
template <class M>
struct MethodClass;
template <class C, class F>
struct MethodClass<F C::*> {
    using Type = C;
};

template <class M>
M FromBits(const MethodBits& bits) {
    M method;
    std::memcpy(&method, bits.bytes, sizeof method);
    return method;
}
}

/// An object and one of its methods: `Bind(this, &HeroPanel::OnRole)`. Two callbacks are equal when
/// object and method are, whoever built them. The object is held weakly: when it is gone, a call does
/// nothing. A script's function and a lambda are callbacks too, equal only to copies of themselves.
template <class R, class... A>
class Callback<R(A...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class T, class M>
    Callback(T* target, M method)
        : target_(Ref<Object>(target)),
          call_(&CallMethod<typename detail::MethodClass<M>::Type, M>),
          bits_(detail::BitsOf(method)) {}

    template <detail::FunctorFor<Callback, R, A...> F>
    Callback(F functor) {
        if constexpr (std::is_pointer_v<F>) {
            call_ = &CallFunction<F>;
            bits_ = detail::BitsOf(functor);
        } else {
            own_ = New<detail::FunctorObject<F, R, A...>>(std::move(functor));
            call_ = &CallOwn;
        }
    }

    /// Two callbacks of the same script function are equal.
    static Callback Of(const Ref<Callable>& callable) {
        Callback made;
        if (callable) {
            made.own_ = callable;
            made.call_ = &CallCallable;
        }
        return made;
    }

    R operator()(detail::Passed<A>... arguments) const {
        return call_ ? call_(*this, std::forward<detail::Passed<A>>(arguments)...) : R();
    }

    /// Whether anything was set; it may be gone by now.
    explicit operator bool() const { return call_ != nullptr; }
    bool operator==(const Callback& other) const {
        return call_ == other.call_ && target_.SameLink(other.target_) && own_.Raw() == other.own_.Raw() &&
               bits_ == other.bits_;
    }
    bool operator==(std::nullptr_t) const { return !call_; }

    /// The object whose method it is; none for a function, or when the object is gone.
    Object* Target() const { return target_.Alive(); }
    Ref<Object> Function() const { return own_; }

private:
    template <class T, class M>
    static R CallMethod(const Callback& self, detail::Passed<A>... arguments) {
        Object* target = self.target_.Alive();
        if (!target) return R();
        return (static_cast<T*>(target)->*detail::FromBits<M>(self.bits_))(
            std::forward<detail::Passed<A>>(arguments)...);
    }
    template <class F>
    static R CallFunction(const Callback& self, detail::Passed<A>... arguments) {
        return detail::FromBits<F>(self.bits_)(std::forward<detail::Passed<A>>(arguments)...);
    }
    static R CallOwn(const Callback& self, detail::Passed<A>... arguments) {
        return static_cast<detail::FunctionObject<R, A...>*>(self.own_.Raw())
            ->Run(std::forward<detail::Passed<A>>(arguments)...);
    }

    static R CallCallable(const Callback& self, detail::Passed<A>... arguments) {
        Value values[] = {Value(arguments)..., Value()};
        Value result = static_cast<Callable*>(self.own_.Raw())->Run({values, sizeof...(A)});
        if constexpr (!std::is_void_v<R>) return result.IsNone() ? R() : result.template Convert<R>();
    }

    Weak<Object> target_;
    Ref<Object> own_;
    R (*call_)(const Callback&, detail::Passed<A>...) = nullptr;
    detail::MethodBits bits_;
};

namespace detail {
template <class M>
struct CallbackOf;
template <class C, class R, class... A>
struct CallbackOf<R (C::*)(A...)> {
    using Type = Callback<R(A...)>;
};
template <class C, class R, class... A>
struct CallbackOf<R (C::*)(A...) const> {
    using Type = Callback<R(A...)>;
};
}

/// The callback that calls `method` on `target`.
template <class T, class M>
typename detail::CallbackOf<M>::Type Bind(T* target, M method) {
    return {target, method};
}
template <class T, class M>
typename detail::CallbackOf<M>::Type Bind(const Ref<T>& target, M method) {
    return {target.Get(), method};
}

namespace detail {
template <class R, class... A>
class BoxedCallback final : public Callable {
public:
    explicit BoxedCallback(Callback<R(A...)> callback) : callback(std::move(callback)) {}
    Value Run(std::span<Value> arguments) override { return Run(arguments, std::index_sequence_for<A...>()); }
    const Callback<R(A...)> callback;

private:
    template <size_t... I>
    Value Run(std::span<Value> arguments, std::index_sequence<I...>) {
        auto argument = [&](size_t index) { return index < arguments.size() ? arguments[index] : Value(); };
        if constexpr (std::is_void_v<R>) {
            callback(argument(I).template Convert<std::remove_cvref_t<A>>()...);
            return {};
        } else {
            return Value(callback(argument(I).template Convert<std::remove_cvref_t<A>>()...));
        }
    }
};
}

/// Callbacks in payloads and row data are boxed; a script's function fits wherever one is asked for.
template <class R, class... A>
struct Conversion<Callback<R(A...)>> {
    using Type = Callback<R(A...)>;
    static Value To(const Type& from) {
        if (!from) return {};
        if (Ref<Callable> callable = Cast<Callable>(from.Function())) return Value(callable);
        return Value::Of(Ref<Object>(New<detail::BoxedCallback<R, A...>>(from)));
    }
    static Type From(const Value& value) {
        if (value.IsNone()) return {};
        if (auto box = value.As<detail::BoxedCallback<R, A...>>()) return box->callback;
        Ref<Callable> callable = value.As<Callable>();
        if (!callable) detail::ThrowWrongKind("a callback", value);
        return Type::Of(callable);
    }
    static Type Convert(const Value& value) { return From(value); }
};
