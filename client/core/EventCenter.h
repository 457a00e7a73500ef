#pragma once

#include "engine/prelude.h"

using CallBackFunctionWithObject = Callback<void(Value)>;
using CallBackFunction = Callback<void(Value, int)>;

class DictionaryArray;
class DictionaryArrayWithId;

/// The one event bus. Server messages are posted under their number with the message as payload, the
/// client's own events under the ids of `GameEventTypeDefine`.
class EventCenter : public Object {
public:
    EventCenter();

    static Ref<EventCenter> instance;

    Ref<DictionaryArray> dicArray;
    Ref<DictionaryArrayWithId> dicArrayWithId;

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
