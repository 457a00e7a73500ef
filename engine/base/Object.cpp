#include "engine/base/Object.h"

#include <string>
#include <vector>

namespace {
/// Objects without references, waiting for the end of the frame. A plain vector that is never torn
/// down: statics of the client may drop their last reference after every other static is gone.
std::vector<Object*>& Waiting() {
    static auto* waiting = new std::vector<Object*>;
    return *waiting;
}
int64_t liveCount = 0;
}

NullReference::NullReference(const Type& expected)
    : std::runtime_error("empty reference to " + std::string(expected.Name())) {}

void ThrowNullReference(const Type& expected) { throw NullReference(expected); }

Object::~Object() {
    if (link_) {
        link_->object = nullptr;
        if (--link_->count == 0) delete link_;
    }
    if (type_) --liveCount;
}

void Object::MadeAs(const Type& type) {
    type_ = &type;
    ++liveCount;
}

const Type& Object::GetType() const {
    static constinit Type unknown("Object");
    return type_ ? *type_ : unknown;
}

detail::WeakLink* Object::Link() {
    if (!link_) {
        link_ = new detail::WeakLink{this, 1}; // one for the object itself
    }
    return link_;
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
        if (object->count_ > 0) object->waiting_ = false;
        else delete object;
    }
    waiting.clear();
}

int64_t Object::LiveCount() { return liveCount; }
