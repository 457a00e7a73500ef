#pragma once

#include "client/core/EventCenter.h"
#include "engine/base/ListIndex.h"

// What the event bus keeps its listeners in. These are classes and no templates, so that scripts can use and hook them.

/// The listeners of one event id. Removing one moves the last into its place; the order of the rest stays.
/// This order is part of the game's rules: whoever removes itself while it is called makes the last one
/// miss that event.
class DelegateFunctionArray : public Object {
public:
    Ref<List<CallBackFunctionWithObject>> list = NewList();

    int length() const;
    /// Its index, or -1.
    int Contain(CallBackFunctionWithObject callback);
    void Add(CallBackFunctionWithObject callback);
    void Remove(CallBackFunctionWithObject callback);
    void Clear();
};

/// The same for listeners that also hear the id.
class DelegateArray : public Object {
public:
    Ref<List<CallBackFunction>> list = NewList();

    int length() const;
    /// Its index, or -1.
    int Contain(CallBackFunction callback);
    void Add(CallBackFunction callback);
    void Remove(CallBackFunction callback);
    void Clear();
};

/// Event ids and their listeners. An id keeps its place for the life of the table.
class DictionaryArray : public Object {
public:
    Ref<List<int>> indexArray = NewList();  // the ids
    RefList<DelegateFunctionArray> dfArray = NewList();

    int length() const;
    /// Its place, or -1.
    int ContainId(int id);
    Ref<DelegateFunctionArray> GetFunctions(int id);
    void Add(int id, CallBackFunctionWithObject callback);
    void Remove(int id, CallBackFunctionWithObject callback);
    /// The same, but nobody else misses an event that is being told: the place is given away after it.
    void Leave(int id, CallBackFunctionWithObject callback);
    void Clear();
    NOT_FOR_SCRIPTS void Tell(int id, const Value& payload);

private:
    ListIndex<int> index;
    std::vector<std::pair<int, CallBackFunctionWithObject>> left;  // they hear no more, but still have their places
    int telling = 0;                                               // events, one within the other
};

/// The same for listeners that also hear the id.
class DictionaryArrayWithId : public Object {
public:
    Ref<List<int>> indexArray = NewList();  // the ids
    RefList<DelegateArray> dfArray = NewList();

    int length() const;
    /// Its place, or -1.
    int ContainId(int id);
    Ref<DelegateArray> GetFunctions(int id);
    void Add(int id, CallBackFunction callback);
    void Remove(int id, CallBackFunction callback);
    void Clear();

private:
    ListIndex<int> index;
};
