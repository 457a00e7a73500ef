#include "engine/base/Object.h"

#include <algorithm>
#include <limits>
#include <string>
#include <unordered_map>
#include <vector>

namespace {
/// Objects without references, waiting for the end of the frame. A plain vector that is never torn
/// down: statics of the client may drop their last reference after every other static is gone.
std::vector<Object*>& Waiting() {
    static auto* waiting = new std::vector<Object*>;
    return *waiting;
}
/// Few objects are known weakly, so the others need no room for it. Never torn down either.
std::unordered_map<const Object*, detail::WeakLink*>& Links() {
    static auto* links = new std::unordered_map<const Object*, detail::WeakLink*>;
    return *links;
}
int64_t liveCount = 0;

constexpr size_t MostTypes = std::numeric_limits<uint16_t>::max();
uint16_t typeCount = 0;
}

const Type* detail::madeTypes[MostTypes + 1];

NullReference::NullReference(const Type& expected)
    : std::runtime_error("empty reference to " + std::string(expected.Name())) {}

void ThrowNullReference(const Type& expected) { throw NullReference(expected); }

Object::~Object() {
    // A constructor that threw, or a destructor, may have made and dropped a reference to its own object.
    if (waiting_) *std::find(Waiting().rbegin(), Waiting().rend(), this) = nullptr;
    if (linked_) {
        detail::WeakLink* link = Links().extract(this).mapped();
        link->object = nullptr;
        if (--link->count == 0) delete link;
    }
    if (type_) --liveCount;
}

void Object::MadeAs(const Type& type) {
    if (!type.number_) {
        if (typeCount == MostTypes) throw std::length_error("too many classes");
        type.number_ = ++typeCount;
        detail::madeTypes[typeCount] = &type;
    }
    type_ = type.number_;
    ++liveCount;
}

detail::WeakLink* Object::Link() {
    detail::WeakLink*& link = Links()[this];
    if (!link) link = new detail::WeakLink{this, 1};  // one for the object itself
    linked_ = true;
    return link;
}

void Object::Unused() {
    if (waiting_) return;
    waiting_ = true;
    Waiting().push_back(this);
}

void Object::FreeUnused() {
    // Freeing one object may drop the last reference to others: they join the list behind it.
    std::vector<Object*>& waiting = Waiting();
    for (size_t i = 0; i < waiting.size(); ++i) {
        Object* object = waiting[i];
        if (!object) continue;
        object->waiting_ = false;
        if (object->count_ == 0) delete object;
    }
    waiting.clear();
}

int64_t Object::LiveCount() { return liveCount; }
