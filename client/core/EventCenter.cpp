/*
 * Delivers events to the listeners registered under their id. Two tables, one for plain listeners
 * and one for those that also receive the id, each keep a list of ids and, at the same place, the
 * listeners of that id. CallEvent serves the plain table first. Since listeners may register and
 * leave during a delivery, the loop goes by index over the live list, and Leave postpones a
 * removal until the outermost delivery has ended.
 */
#include "client/core/EventCenter.h"

#include "client/core/ListenerTables.h"
#include "engine/base/Guard.h"

#include <algorithm>

Ref<EventCenter> EventCenter::instance;

namespace {
constexpr int MaxIds = 1000;

// Fills the gap with the last item instead of moving all that follow, so the order changes: taking
// index 1 from A B C D leaves A D C. A negative index, the result for an absent item, does
// nothing.
template <class T>
void SwapOut(List<T>& list, int index) {
    if (index < 0) return;
    list.At(index) = list.Last();
    list.RemoveAt(list.Count() - 1);
}

std::string Describe(int id, const Object* target) {
    return "event " + std::to_string(id) + " in " + (target ? std::string(target->GetType().Name()) : "a script");
}

/// Length and list are read anew at every step, since listeners add and remove while they are called.
template <class T, class... A>
void CallAll(List<T>& list, auto hears, int id, const A&... arguments) {
    for (int i = 0; i < list.Count(); ++i) {
        // The call itself needs no copy: a callback reads nothing of its own once its method runs.
        const T& listener = list.At(i);
        // Asked right before each call, so a listener that left earlier in the same pass is passed
        // over.
        if (!hears(listener)) continue;
        const Object* target = listener.Target();  // for the log; what is let go lives until the end of the frame
        Guarded([&] { listener(arguments...); }, [=] { return Describe(id, target); });
    }
}

/// Appends a new id; false when the table is full.
bool Append(List<int>& ids, int id) {
    // With 1000 ids in the table a new one is refused. The callers then add no listener list
    // either, which keeps both lists equally long.
    if (ids.Count() >= MaxIds) {
        Log::Error("too many event ids, " + std::to_string(id) + " is not heard");
        return false;
    }
    ids.Add(id);
    return true;
}
}

// ---- plain listeners

int DelegateFunctionArray::length() const { return list->Count(); }
// Gives the place in the list, not a yes or no: 0 means present, a negative number absent.
int DelegateFunctionArray::Contain(CallBackFunctionWithObject callback) { return list->IndexOf(callback); }
void DelegateFunctionArray::Add(CallBackFunctionWithObject callback) {
    // A callback is listed once however often it is added, so one removal is enough.
    if (Contain(callback) < 0) list->Add(callback);
}
void DelegateFunctionArray::Remove(CallBackFunctionWithObject callback) { SwapOut(*list, Contain(callback)); }
void DelegateFunctionArray::Clear() { list->Clear(); }

int DictionaryArray::length() const { return indexArray->Count(); }
int DictionaryArray::ContainId(int id) { return index.IndexOf(indexArray, id); }

Ref<DelegateFunctionArray> DictionaryArray::GetFunctions(int id) {
    int place = ContainId(id);
    return place < 0 ? nullptr : dfArray->At(place);
}

void DictionaryArray::Add(int id, CallBackFunctionWithObject callback) {
    std::erase(left, std::pair(id, callback));  // who comes back does not hear the same event twice
    // Place n of indexArray belongs to place n of dfArray, so the two may only grow together.
    if (ContainId(id) < 0 && Append(*indexArray, id)) dfArray->Add(New<DelegateFunctionArray>());
    // Null here means that the table was full; the callback is then not kept.
    if (Ref<DelegateFunctionArray> listeners = GetFunctions(id)) listeners->Add(callback);
}

void DictionaryArray::Remove(int id, CallBackFunctionWithObject callback) {
    // The id and its list stay even when the last listener goes. So the places of other ids do not
    // shift, and the id still counts towards MaxIds.
    if (Ref<DelegateFunctionArray> listeners = GetFunctions(id)) listeners->Remove(callback);
}

void DictionaryArray::Leave(int id, CallBackFunctionWithObject callback) {
    // A removal swaps the last listener into the gap, perhaps to a place the running pass has
    // already left behind. During a delivery the pair is therefore only noted, and Tell removes it
    // at the end.
    if (telling > 0) left.emplace_back(id, callback);
    else Remove(id, callback);
}

void DictionaryArray::Tell(int id, const Value& payload) {
    Ref<DelegateFunctionArray> listeners = GetFunctions(id);
    if (!listeners) return;
    // A listener may post further events, so this counts nested deliveries of any id. With two
    // levels the inner one comes back to 1 and leaves the notes alone; the outer one reaches 0 and
    // carries them out.
    ++telling;
    auto stays = [&](const CallBackFunctionWithObject& listener) {
        return left.empty() || std::ranges::find(left, std::pair(id, listener)) == left.end();
    };
    CallAll(*listeners->list, stays, id, payload);
    if (--telling > 0 || left.empty()) return;
    // The exchange empties left first, and the loop runs over the pairs taken out of it.
    for (const auto& [event, callback] : std::exchange(left, {})) Remove(event, callback);
}

void DictionaryArray::Clear() {
    indexArray->Clear();
    dfArray->Clear();
}

// ---- listeners that also hear the id

int DelegateArray::length() const { return list->Count(); }
int DelegateArray::Contain(CallBackFunction callback) { return list->IndexOf(callback); }
void DelegateArray::Add(CallBackFunction callback) {
    if (Contain(callback) < 0) list->Add(callback);
}
void DelegateArray::Remove(CallBackFunction callback) { SwapOut(*list, Contain(callback)); }
void DelegateArray::Clear() { list->Clear(); }

int DictionaryArrayWithId::length() const { return indexArray->Count(); }
int DictionaryArrayWithId::ContainId(int id) { return index.IndexOf(indexArray, id); }

Ref<DelegateArray> DictionaryArrayWithId::GetFunctions(int id) {
    int place = ContainId(id);
    return place < 0 ? nullptr : dfArray->At(place);
}

// Pairs ids and lists as DictionaryArray does, but knows no Leave: a removal takes effect at once.
void DictionaryArrayWithId::Add(int id, CallBackFunction callback) {
    if (ContainId(id) < 0 && Append(*indexArray, id)) dfArray->Add(New<DelegateArray>());
    if (Ref<DelegateArray> listeners = GetFunctions(id)) listeners->Add(callback);
}

void DictionaryArrayWithId::Remove(int id, CallBackFunction callback) {
    if (Ref<DelegateArray> listeners = GetFunctions(id)) listeners->Remove(callback);
}

void DictionaryArrayWithId::Clear() {
    indexArray->Clear();
    dfArray->Clear();
}

// ---- the bus

EventCenter::EventCenter() : dicArray(New<DictionaryArray>()), dicArrayWithId(New<DictionaryArrayWithId>()) {
    // The first bus becomes the shared one; a later one does not replace it.
    if (!instance) instance = this;
}

void EventCenter::AddListener(int id, CallBackFunctionWithObject callback) { dicArray->Add(id, callback); }
void EventCenter::RemoveListener(int id, CallBackFunctionWithObject callback) { dicArray->Remove(id, callback); }
void EventCenter::AddListenerWithId(int id, CallBackFunction callback) { dicArrayWithId->Add(id, callback); }
void EventCenter::RemoveListenerWithId(int id, CallBackFunction callback) { dicArrayWithId->Remove(id, callback); }

void EventCenter::CallEvent(int id, Value payload) {
    dicArray->Tell(id, payload);
    auto anyone = [](const CallBackFunction&) { return true; };
    // Looked up only after the plain listeners have run, so a listener with id that they register
    // for this event is still called.
    if (auto withId = dicArrayWithId->GetFunctions(id)) CallAll(*withId->list, anyone, id, payload, id);
}

// A fresh table also drops the postponed removals, which emptying the old one would not. Listeners
// with id stay registered.
void EventCenter::Clear() { dicArray = New<DictionaryArray>(); }
