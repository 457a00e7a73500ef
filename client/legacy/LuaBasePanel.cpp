/*
 * Runs a script in a table of its own and passes the life of the panel on to its functions.
 * SuperAwake fills the table, runs the script and keeps the functions that the later calls need.
 * Events go through the single method CallBack, which finds the script's callback by the id.
 * Remove undoes all of this.
 */
#include "client/legacy/LuaBasePanel.h"

#include "client/core/ScriptCallTool.h"
#include "client/prelude.h"
#include "engine/base/Guard.h"
#include "engine/script/Scripts.h"

void LuaBasePanel::SuperAwake() {
    luaEnv = ScriptCallTool::getLuaEnv();
    scriptEnv = New<ScriptTable>();
    scriptEnv->Set("self", this);
    // The nodes are set before the script runs, so its top-level code can already use them by
    // name.
    for (const Ref<Injection>& injection : *injections) {
        Ref<Node> node = injection->value ? injection->value : injection->GetNode();
        scriptEnv->Set(injection->name.empty() ? node->Name() : injection->name, node);
    }

    // The name with the ending is tried first, then the plain one.
    Ref<TextAsset> script = ScriptCallTool::GetScript(luaTextUrl + ".ab");
    if (!script) script = ScriptCallTool::GetScript(luaTextUrl);
    if (!script) return Log::Error("there is no script " + luaTextUrl);
    bool runs = Guarded(
        [&] {
            // A script that fails its check is not run, as both steps share one guard.
            ScriptCallTool::Verify(script);
            Scripts::Run(script->text, "LuaBasePanel", scriptEnv);
        },
        [&] { return "script " + luaTextUrl; });
    if (!runs) return;
    luaStart = scriptEnv->GetFunction("start");
    luaUpdate = scriptEnv->GetFunction("update");
    luaOnDestroy = scriptEnv->GetFunction("ondestroy");
    // Called last, when the other functions have been taken from the table.
    scriptEnv->GetFunction("awake")();
}

void LuaBasePanel::OnStart() { luaStart(); }
void LuaBasePanel::OnFrame() { luaUpdate(); }

void LuaBasePanel::Remove() {
    // Guarded, so that an error in the script does not keep the rest from being cleared.
    Guarded([&] { luaOnDestroy(); }, [&] { return "the end of " + luaTextUrl; });
    luaStart = luaUpdate = luaOnDestroy = nullptr;
    scriptEnv = nullptr;
    injections->Clear();
    // The ids in events say which listeners to remove, so the dictionary is replaced only after
    // this loop.
    for (int id : *events->key) Events().RemoveListenerWithId(id, Bind(this, &LuaBasePanel::CallBack));
    events = New<MyDictionary<int, CallBackFunctionWithObject>>();
}

void LuaBasePanel::SetData(Value given) { data = given; }

void LuaBasePanel::AddEvent(int id, CallBackFunctionWithObject callback) {
    Events().AddListenerWithId(id, Bind(this, &LuaBasePanel::CallBack));
    if (!events->Has(id)) events->Set(id, callback);
}

// Relies on AddEvent, which gives each id it listens to an entry in events.
void LuaBasePanel::CallBack(Value payload, int id) { events->Get(id)(payload); }
