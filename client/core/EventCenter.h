#pragma once

#include "engine/prelude.h"

#include <array>

using CallBackFunctionWithObject = Callback<void(Value)>;
using CallBackFunction = Callback<void(Value, int)>;

/// The listeners of one event id. Removing one moves the last into its place; the order of the rest stays.
/// This order is part of the game's rules: whoever removes itself while it is called makes the last one
/// miss that event.
template <class T>
class ListenerArray : public Object {
public:
    std::vector<T> list;

    int Contain(const T& callback) const {
        for (size_t i = 0; i < list.size(); ++i)
            if (list[i] == callback) return static_cast<int>(i);
        return -1;
    }
    void Add(const T& callback) {
        if (Contain(callback) < 0) list.push_back(callback);
    }
    void Remove(const T& callback) {
        int index = Contain(callback);
        if (index < 0) return;
        list[index] = list.back();
        list.pop_back();
    }
    void Clear() { list.clear(); }
};
using DelegateFunctionArray = ListenerArray<CallBackFunctionWithObject>;
using DelegateArray = ListenerArray<CallBackFunction>;

/// Event ids and their listeners. An id keeps its place for the life of the table.
template <class T>
class ListenerTable : public Object {
public:
    int ContainId(int id) const;
    Ref<ListenerArray<T>> GetFunctions(int id) const;
    void Add(int id, const T& callback);
    void Remove(int id, const T& callback);
    void Clear();

private:
    /// Twice as many slots as there can be ids, so that a search mostly ends at its first one.
    static constexpr int SlotBits = 11;

    /// Where the id stands in `slots`, or the free one where it would.
    size_t SlotOf(int id) const;

    std::vector<int> indexArray;  // the ids
    std::vector<Ref<ListenerArray<T>>> dfArray;
    std::array<int16_t, 1 << SlotBits> slots{};  // an id's place in both, plus 1
};
using DictionaryArray = ListenerTable<CallBackFunctionWithObject>;
using DictionaryArrayWithId = ListenerTable<CallBackFunction>;

/// The one event bus. Server messages are posted under their number with the message as payload, the
/// client's own events under the ids of `GameEventTypeDefine`.
class EventCenter : public Object {
public:
    EventCenter();

    static Ref<EventCenter> instance;

    Ref<DictionaryArray> dicArray = New<DictionaryArray>();
    Ref<DictionaryArrayWithId> dicArrayWithId = New<DictionaryArrayWithId>();

    void AddListener(int id, CallBackFunctionWithObject callback);
    void RemoveListener(int id, CallBackFunctionWithObject callback);
    /// These also hear the id, and are called after all plain listeners.
    void AddListenerWithId(int id, CallBackFunction callback);
    void RemoveListenerWithId(int id, CallBackFunction callback);

    /// Calls the listeners as they stand at each step: one that is added on the way is called too.
    void CallEvent(int id, Value payload);
    /// Forgets the plain listeners.
    void Clear();
};
