#pragma once

#include "client/core/EventCenter.h"
#include "client/core/TimeLine.h"
#include "client/ui/BasePanel.h"

class ScriptTable;

/// Hands a node to the script of a `LuaBasePanel` that lists it: `btnOK: Button Injection name=ok`.
class Injection : public Component {
public:
    std::string name;  // the node's own when empty
    Ref<Node> value;   // its own node when none
};

/// A panel whose whole logic is a script with the functions "awake", "start", "update" and "ondestroy". What the
/// script defines stays in the panel's own table; `self` is the panel.
class LuaBasePanel : public BasePanel {
public:
    std::string luaTextUrl;
    RefList<Injection> injections = NewList();
    CallFunction luaStart;
    CallFunction luaUpdate;
    CallFunction luaOnDestroy;
    Ref<ScriptTable> scriptEnv;
    Ref<ScriptTable> luaEnv;
    Ref<MyDictionary<int, CallBackFunctionWithObject>> events = New<MyDictionary<int, CallBackFunctionWithObject>>();
    Value data;

    void SuperAwake() override;
    void Remove() override;
    void OnStart() override;
    void OnFrame() override;

    void SetData(Value given);
    /// The first callback of an id stays.
    void AddEvent(int id, CallBackFunctionWithObject callback);
    void CallBack(Value payload, int id);
};
