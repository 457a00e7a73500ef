#pragma once

#include "engine/reflect/Type.h"

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <type_traits>
#include <utility>

class Object;
template <class T>
class Ref;
template <class T>
class Weak;

/// Thrown where an empty reference is used, or one whose object was destroyed.
class NullReference : public std::runtime_error {
public:
    explicit NullReference(const Type& expected);
};

namespace detail {
/// The control block shared by all weak references to one object.
struct WeakLink {
    Object* object;
    uint32_t count;
};

/// The types of all instantiated classes, by type index.
extern const Type* madeTypes[];

template <class U, class T>
concept OtherKindOf = !std::same_as<U, T> && std::is_convertible_v<U*, T*>;
}

/// Base of every class of the client and of nodes, components and assets. Counts its references.
/// An object that nobody holds any more is freed at the end of the frame, never inside a callback,
/// so a method may finish after the last reference to its object was dropped.
/// Objects belong to the main thread.
class Object {
public:
    Object() = default;
    /// A copy is an object of its own: nobody holds it yet.
    Object(const Object&) {}
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

    /// True once a node or component was destroyed. References to it then read as empty.
    bool Gone() const { return gone_; }

    /// The exact class, as `New` made it.
    const Type& GetType() const { return type_ ? *detail::madeTypes[type_] : TypeOf<Object>(); }

    /// The reference count.
    int References() const { return static_cast<int>(count_); }

    /// Frees what nobody holds any more. The frame loop calls it last.
    static void FreeUnused();

    /// Objects alive now, for tests that look for leaks.
    static int64_t LiveCount();

protected:
    void MarkGone() { gone_ = true; }

private:
    template <class>
    friend class Ref;
    template <class>
    friend class Weak;
    template <class T>
    friend Ref<T> AsMade(T* object);

    void Hold() { ++count_; }
    void Release() {
        if (--count_ == 0) Unused();
    }
    void Unused();
    void MadeAs(const Type& type);
    detail::WeakLink* Link();

    // Tables hold objects by the ten thousand, so all this fits beside the vtable pointer into 16 bytes.
    uint32_t count_ = 0;
    uint16_t type_ = 0;
    bool gone_ = false;
    bool waiting_ : 1 = false;
    bool linked_ : 1 = false;  // it has a `WeakLink`
};

[[noreturn]] void ThrowNullReference(const Type& expected);

/// A strong, counted reference. Needs the class complete only where the object is used.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object_(object) { Hold(); }
    Ref(const Ref& other) : object_(other.object_) { Hold(); }
    Ref(Ref&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
    template <detail::OtherKindOf<T> U>
    Ref(const Ref<U>& other) : object_(other.Raw()) {
        Hold();
    }
    ~Ref() { Drop(); }

    Ref& operator=(const Ref& other) {
        Ref(other).Swap(*this);
        return *this;
    }
    Ref& operator=(Ref&& other) noexcept {
        Ref(std::move(other)).Swap(*this);
        return *this;
    }

    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }

    /// The object; throws when there is none.
    T* Get() const {
        if (!*this) ThrowNullReference(TypeOf<T>());
        return static_cast<T*>(object_);
    }

    /// False for an empty reference and for a destroyed node or component.
    explicit operator bool() const { return object_ != nullptr && !object_->gone_; }

    /// Two references are equal when they mean the same living object, or both none.
    template <class U>
    bool operator==(const Ref<U>& other) const {
        return Alive() == other.Alive();
    }
    bool operator==(std::nullptr_t) const { return !*this; }

    /// The object also after it was destroyed, for the engine's own bookkeeping.
    Object* Raw() const { return object_; }
    Object* Alive() const { return *this ? object_ : nullptr; }

    /// An unchecked downcast.
    static Ref Known(Object* object) {
        Ref made;
        made.object_ = object;
        made.Hold();
        return made;
    }

private:
    void Hold() {
        if (object_) object_->Hold();
    }
    void Drop() {
        if (object_) object_->Release();
    }
    void Swap(Ref& other) noexcept { std::swap(object_, other.object_); }

    Object* object_ = nullptr;
};

/// A weak reference: does not keep its object alive. For back references.
template <class T>
class Weak {
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    Weak(T* object) : Weak(Ref<T>(object)) {}
    Weak(const Ref<T>& object) {
        if (object.Raw()) Take(object.Raw()->Link());
    }
    Weak(const Weak& other) { Take(other.link_); }
    Weak(Weak&& other) noexcept : link_(std::exchange(other.link_, nullptr)) {}
    ~Weak() { Drop(); }

    Weak& operator=(const Weak& other) {
        Weak copy(other);
        std::swap(link_, copy.link_);
        return *this;
    }
    Weak& operator=(Weak&& other) noexcept {
        std::swap(link_, other.link_);
        return *this;
    }

    /// The object while it lives, else an empty reference.
    Ref<T> Lock() const { return Ref<T>::Known(Alive()); }
    T* operator->() const {
        Object* object = Alive();
        if (!object) ThrowNullReference(TypeOf<T>());
        return static_cast<T*>(object);
    }
    explicit operator bool() const { return Alive() != nullptr; }
    bool operator==(const Weak& other) const { return Alive() == other.Alive(); }
    bool operator==(const Ref<T>& other) const { return Alive() == other.Alive(); }

    Object* Alive() const { return link_ && link_->object && !link_->object->gone_ ? link_->object : nullptr; }
    /// True for the same object, also after it is gone.
    bool SameLink(const Weak& other) const { return link_ == other.link_; }

private:
    void Take(detail::WeakLink* link) {
        link_ = link;
        if (link_) ++link_->count;
    }
    void Drop() {
        if (link_ && --link_->count == 0) delete link_;
    }

    detail::WeakLink* link_ = nullptr;
};

namespace detail {
/// Runs the scripts that replace or extend a constructor; see `engine/reflect/Hook.h`.
extern bool anyConstructorHook;
void RunConstructorHooks(Object& made);
}

/// Takes an object that was just made as exactly `T`; scripts that extend its constructor run now.
template <class T>
Ref<T> AsMade(T* object) {
    static_cast<Object*>(object)->MadeAs(TypeOf<T>());
    Ref<T> made(object);
    if (detail::anyConstructorHook) detail::RunConstructorHooks(*object);
    return made;
}

/// Makes an object. Constructors are hooked here, after their own work.
template <class T, class... A>
Ref<T> New(A&&... arguments) {
    return AsMade(new T(std::forward<A>(arguments)...));
}

/// A checked cast: an empty reference when the object is not a `T`.
template <class T>
Ref<T> Cast(Object* object) {
    if (!object || object->Gone()) return nullptr;
    if (&object->GetType() == &TypeOf<T>()) return Ref<T>::Known(object);
    return Ref<T>(dynamic_cast<T*>(object));
}
template <class T, class U>
Ref<T> Cast(const Ref<U>& object) {
    return Cast<T>(object.Alive());
}
