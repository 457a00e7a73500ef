#include "client/core/EventCenter.h"

#include "engine/base/Guard.h"

Ref<EventCenter> EventCenter::instance;

namespace {
constexpr size_t MaxIds = 1000;

/// Length and list are read anew at every step, since listeners add and remove while they are called.
template <class T, class... A> void CallAll(const Ref<ListenerArray<T>>& listeners, int id, const A&... arguments) {
    if (!listeners) return;
    std::vector<T>& list = listeners->list;
    for (size_t i = 0; i < list.size(); ++i) {
        // The call itself needs no copy: a callback reads nothing of its own once its method runs.
        if (!list[i]) continue;
        const Object* target = list[i].Target().Raw();  // for the log; what is let go lives until the end of the frame
        Guarded([&] { list[i](arguments...); },
                [&] {
                    return "event " + std::to_string(id) + " in " +
                           (target && !target->Gone() ? std::string(target->GetType().Name()) : "a script");
                });
    }
}
}

template <class T> int ListenerTable<T>::ContainId(int id) const {
    if (places_.empty()) return -1;
    auto place = places_.find(id);
    return place == places_.end() ? -1 : place->second;
}

template <class T> Ref<ListenerArray<T>> ListenerTable<T>::GetFunctions(int id) const {
    int place = ContainId(id);
    return place < 0 ? nullptr : lists_[place];
}

template <class T> void ListenerTable<T>::Add(int id, const T& callback) {
    int place = ContainId(id);
    if (place < 0) {
        if (ids_.size() == MaxIds) return Log::Error("too many event ids, " + std::to_string(id) + " is not heard");
        place = places_[id] = static_cast<int>(ids_.size());
        ids_.push_back(id);
        lists_.push_back(New<ListenerArray<T>>());
    }
    lists_[place]->Add(callback);
}

template <class T> void ListenerTable<T>::Remove(int id, const T& callback) {
    if (Ref<ListenerArray<T>> listeners = GetFunctions(id)) listeners->Remove(callback);
}

template <class T> void ListenerTable<T>::Clear() {
    ids_.clear();
    lists_.clear();
    places_.clear();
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
    CallAll(dicArray->GetFunctions(id), id, payload);
    CallAll(dicArrayWithId->GetFunctions(id), id, payload, id);
}

void EventCenter::Clear() { dicArray = New<DictionaryArray>(); }
