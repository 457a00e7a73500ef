/*
 * Calls a described C++ method with loosely typed values. Both entry points share one routine,
 * which checks the object, converts the arguments into raw storage, picks a numbered form for the
 * dispatcher, and turns output parameters and the result back into values.
 */
#include "engine/base/Value.h"

#include <algorithm>

namespace {
/// An argument or a result as C++ has it, for the time of a call.
class Place {
public:
    Place() = default;
    Place(const Place&) = delete;
    ~Place() {
        if (kind_) kind_->destruct(bytes_);
    }

    void* Address() { return bytes_; }
    /// A value of this kind was constructed here.
    void Holds(const FieldKind* kind) { kind_ = kind; }

private:
    alignas(std::max_align_t) std::byte bytes_[FieldKind::MaxSize];
    const FieldKind* kind_ = nullptr;
};

Value Call(const Method& method, int firstForm, Object* self, std::span<Value> arguments) {
    if (!method.isStatic) {
        if (!self) ThrowNullReference(*method.owner);
        if (!self->GetType().Is(*method.owner)) throw WrongKind(method.owner->Name(), Value(self));
    }
    int given = static_cast<int>(std::min<size_t>(arguments.size(), method.count));
    // Surplus arguments are dropped; a required one that is missing is passed as an empty value.
    int passed = std::max<int>(given, method.required);
    Place places[Method::MaxParameters], result;
    void* addresses[Method::MaxParameters];
    for (int i = 0; i < passed; ++i) {
        const FieldKind* kind = method.kinds[i];
        kind->construct(addresses[i] = places[i].Address());
        // Marked only after construction, so an exception from `construct` does not lead to
        // destructing raw bytes.
        places[i].Holds(kind);
        if (i < given && !(method.IsOut(i) && arguments[i].IsNone())) kind->write(addresses[i], arguments[i]);
    }
    // With `firstForm` 10 and one required parameter of three, two arguments give form 11.
    method.dispatcher(firstForm + passed - method.required, self, addresses, result.Address());
    result.Holds(method.result);
    for (int i = 0; i < given; ++i)
        if (method.IsOut(i)) arguments[i] = method.kinds[i]->read(addresses[i]);
    return method.result ? method.result->read(result.Address()) : Value();
}
}

Value Method::Invoke(Object* self, std::span<Value> arguments) const { return Call(*this, firstForm, self, arguments); }

Value Method::InvokeOwn(Object* self, std::span<Value> arguments) const {
    // Skips the ordinary forms: if those are 10 to 12, the own bodies are 13 to 15.
    return Call(*this, firstForm + (isVirtual ? count - required + 1 : 0), self, arguments);
}
