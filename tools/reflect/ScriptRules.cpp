/*
 * Decides from the facts in the model which methods scripts see, which can be replaced, and which
 * pair up as properties. `HasHook` and `FindUnhookable` share the same tests, so a client method
 * that could have a hook either gets one, is marked as an exception, or is reported as an error.
 */
#include "tools/reflect/ScriptRules.h"

#include <algorithm>
#include <cctype>

namespace {
/// Scripts never hold a plain struct, so they cannot miss its methods.
bool CanHaveSelf(const HeaderModel& model, const ClassInfo& info, const MethodInfo& method) {
    return method.isStatic || model.Derives(info.name, "Object");
}

/// Empty when nothing is in the way.
std::string WhyNoHook(const MethodInfo& method) {
    if (!method.supported) return "takes or returns a type that no Value carries: use Ref, List, string or numbers";
    if (method.result.ends_with('&') || method.result.starts_with("std::basic_string_view"))
        return "returns a reference or a view: return a value";
    return method.isInline ? "has its body in the header: move it to the source" : "";
}

// The word must end where a new one starts: "GetName" starts with "Get", "Getter" does not. For a
// name equal to the word, the character read is the string's closing null, which counts as an end.
bool StartsWithWord(const std::string& name, const std::string& word) {
    return name.starts_with(word) && !std::islower(static_cast<unsigned char>(name[word.size()]));
}

/// Such a const method works something out or makes something; it is called.
bool IsVerb(const std::string& name) {
    for (const char* verb : {"Get", "To", "Copy", "Count", "Make", "Create", "Encode", "Write"})
        if (StartsWithWord(name, verb)) return true;
    return false;
}

// The prefix covers both string and string view, so a getter that returns the one pairs with a
// setter that takes the other.
std::string ScriptType(const std::string& type) {
    std::string plain = PlainType(type);
    return plain.starts_with("std::basic_string") ? "string" : plain;
}
}

bool IsGame(const std::string& file) { return file.starts_with("client/"); }

std::string PlainType(std::string type) {
    // "const Value &" loses its const, then the "&" and the space before it, and ends as "Value".
    if (type.starts_with("const ")) type.erase(0, 6);
    while (type.ends_with('&') || type.ends_with(' ')) type.pop_back();
    return type;
}

bool IsListed(const HeaderModel& model, const ClassInfo& info, const MethodInfo& method) {
    return method.supported && (method.isPublic || IsGame(info.file)) && CanHaveSelf(model, info, method);
}

bool HasHook(const HeaderModel& model, const ClassInfo& info, const MethodInfo& method) {
    return IsGame(info.file) && CanHaveSelf(model, info, method) && !method.isPure && !method.notForScripts &&
           WhyNoHook(method).empty();
}

std::vector<std::string> FindUnhookable(const HeaderModel& model) {
    std::vector<std::string> errors;
    for (const ClassInfo& info : model.classes) {
        if (!IsGame(info.file)) continue;
        for (const MethodInfo& method : info.methods) {
            if (method.notForScripts || method.isPure || !CanHaveSelf(model, info, method)) continue;
            if (std::string why = WhyNoHook(method); !why.empty())
                errors.push_back(info.file + ":" + std::to_string(method.line) + ": error: " + info.name +
                                 "::" + method.name + " " + why + ", or mark it NOT_FOR_SCRIPTS");
        }
    }
    return errors;
}

std::vector<PropertyInfo> FindProperties(const std::vector<const MethodInfo*>& methods) {
    // `getter` is an index into `methods`, so the caller's table must keep the same order.
    std::vector<PropertyInfo> properties;
    for (size_t i = 0; i < methods.size(); ++i) {
        const MethodInfo& getter = *methods[i];
        if (!getter.parameters.empty() || getter.result == "void" || getter.result == "Task") continue;
        auto hasSetter = [&](const std::string& name) {
            return std::ranges::any_of(methods, [&](const MethodInfo* setter) {
                return setter->name == name && setter->isStatic == getter.isStatic && setter->result == "void" &&
                       setter->parameters.size() == 1 && ScriptType(setter->parameters[0]) == ScriptType(getter.result);
            });
        };
        const std::string& name = getter.name;
        std::string noun = StartsWithWord(name, "Get") ? name.substr(3) : "";
        bool isInstance = getter.isStatic && (name == "Instance" || name == "instance");
        bool isAccessor = isInstance || (getter.isConst && !getter.overloaded && !IsVerb(name));
        // The first match wins. `Name()` with `Name(string)` gives "Name"; `GetName()` with
        // `SetName(string)` gives "Name" too. What remains needs a mark or the look of an accessor
        // and becomes read-only unless a "Set" method fits: `Speed()` finds `SetSpeed(float)`.
        if (hasSetter(name)) properties.push_back({name, i, name});
        else if (!noun.empty() && hasSetter("Set" + noun)) properties.push_back({noun, i, "Set" + noun});
        else if (getter.markedProperty || isAccessor)
            properties.push_back({name, i, hasSetter("Set" + name) ? "Set" + name : ""});
    }
    return properties;
}
