#pragma once

#include "engine/base/Callback.h"

#include <functional>
#include <string>

/// Thrown where a script fails; the text names the script's line.
class ScriptError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// A function of a script, as long as anybody holds it. The same function is always the same object.
class ScriptFunction : public Callable {
public:
    explicit ScriptFunction(int registered) : registered_(registered) {}
    ~ScriptFunction() override;

    Value Run(std::span<Value> arguments) override { return Run(arguments, {}); }
    /// `outs` takes the results behind the first.
    Value Run(std::span<Value> arguments, std::span<Value> outs);

    /// Where the environment keeps it.
    int Registered() const { return registered_; }

private:
    int registered_;
};

/// A script's own surroundings: what it does not find here it looks up among the globals.
class ScriptTable : public Object {
public:
    ScriptTable();
    ~ScriptTable() override;
    /// The table that all scripts share.
    static Ref<ScriptTable> Globals();

    void Set(const std::string& name, const Value& value);
    Value Get(const std::string& name);
    /// The function of that name, or an empty callback.
    Callback<void()> GetFunction(const std::string& name);

private:
    friend class Scripts;
    explicit ScriptTable(int registered) : registered_(registered) {}
    int registered_;
};

/// The one Lua environment of the program, made on first use.
///
/// Scripts see every class of the client by name, with fields, properties, methods, statics, constants
/// and constructors: `HeroPanel.instance`, `panel.txtName.Text = "Ann"`, `SkillVo()`. `Marks.h` says which
/// accessors are properties; reading a name never runs anything else. Methods are called with a colon, static ones
/// also with a point. Reference arguments come back as further results. Lists count from 0: `list[0]`,
/// `list:Count()`, `list:Add(3)`; `list{1, 2}` makes one, and `MyDictionary()` a dictionary with `Get`, `Set`, `Has`,
/// `key` and `value`. `pairs` walks both.
///
/// `hotfix(HeroPanel, "Show", function(self, hero) ... end)` puts a function in a method's place and
/// `hotfix(HeroPanel, "Show", nil)` takes it away; `"Create(int)"` picks one overload and `"new"` adds to
/// the constructor, for a table's row with its cells: `function(self, cells)`. Inside, `original(self, ...)` and
/// `base(self, ...)` call the replaced and the inherited method.
class Scripts {
public:
    /// Throws `ScriptError` when the text does not compile or fails.
    static void Run(const std::string& text, const std::string& chunkName);
    static void Run(const std::string& text, const std::string& chunkName, const Ref<ScriptTable>& surroundings);

    /// Makes a function known to scripts; for tools, never for downloaded scripts.
    static void Define(const std::string& name, std::function<Value(std::span<Value>)> function);

    /// The line that a running script of that name has come to; 0 when none runs.
    static int LineIn(const std::string& chunkName);

    /// Ends the environment; the next use makes a new one.
    static void Close();
};
