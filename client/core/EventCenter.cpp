#include "client/core/EventCenter.h"

#include "engine/base/Guard.h"

Ref<EventCenter> EventCenter::instance;

namespace {
constexpr size_t MaxIds = 1000;

/// Length and list are read anew at every step, since listeners add and remove while they are called.
template <class T, class... A>
void CallAll(const std::vector<T>& list, int id, const A&... arguments) {
    for (size_t i = 0; i < list.size(); ++i) {
        // The call itself needs no copy: a callback reads nothing of its own once its method runs.
        const Object* target = list[i].Target();  // for the log; what is let go lives until the end of the frame
        Guarded([&] { list[i](arguments...); },
                [=] {
                    return "event " + std::to_string(id) + " in " +
                           (target ? std::string(target->GetType().Name()) : "a script");
                });
    }
}
}

template <class T>
inline size_t ListenerTable<T>::SlotOf(int id) const {
    size_t slot = static_cast<uint32_t>(id) * 0x9E3779B9u >> (32 - SlotBits);
    while (slots[slot] && indexArray[slots[slot] - 1] != id) slot = (slot + 1) % slots.size();
    return slot;
}

template <class T>
inline int ListenerTable<T>::ContainId(int id) const {
    return slots[SlotOf(id)] - 1;
}

template <class T>
inline Ref<ListenerArray<T>> ListenerTable<T>::GetFunctions(int id) const {
    int place = ContainId(id);
    return place < 0 ? nullptr : dfArray[place];
}

template <class T>
void ListenerTable<T>::Add(int id, const T& callback) {
    if (ContainId(id) < 0) {
        if (indexArray.size() == MaxIds)
            return Log::Error("too many event ids, " + std::to_string(id) + " is not heard");
        indexArray.push_back(id);
        dfArray.push_back(New<ListenerArray<T>>());
        slots[SlotOf(id)] = static_cast<int16_t>(indexArray.size());
    }
    GetFunctions(id)->Add(callback);
}

template <class T>
void ListenerTable<T>::Remove(int id, const T& callback) {
    if (Ref<ListenerArray<T>> listeners = GetFunctions(id)) listeners->Remove(callback);
}

template <class T>
void ListenerTable<T>::Clear() {
    indexArray.clear();
    dfArray.clear();
    slots = {};
}

template class ListenerTable<CallBackFunctionWithObject>;
template class ListenerTable<CallBackFunction>;

EventCenter::EventCenter() {
    if (!instance) instance = this;
}

void EventCenter::AddListener(int id, CallBackFunctionWithObject callback) { dicArray->Add(id, callback); }
void EventCenter::RemoveListener(int id, CallBackFunctionWithObject callback) { dicArray->Remove(id, callback); }
void EventCenter::AddListenerWithId(int id, CallBackFunction callback) { dicArrayWithId->Add(id, callback); }
void EventCenter::RemoveListenerWithId(int id, CallBackFunction callback) { dicArrayWithId->Remove(id, callback); }

void EventCenter::CallEvent(int id, Value payload) {
    if (auto plain = dicArray->GetFunctions(id)) CallAll(plain->list, id, payload);
    if (auto withId = dicArrayWithId->GetFunctions(id)) CallAll(withId->list, id, payload, id);
}

void EventCenter::Clear() { dicArray = New<DictionaryArray>(); }
