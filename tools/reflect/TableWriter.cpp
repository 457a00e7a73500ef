/*
 * Turns the model into C++ source: tables of fields, methods, constructors and marks, and the
 * functions these point to. `Writer` takes one class after another; its steps leave flags and
 * counts that later steps and `WriteTable` read, so their order matters. `FindKindHomes` runs the
 * same `Writer` and drops the text, just to learn which types each header's tables refer to.
 * `WriteTables` then defines each such kind in its home's output and declares it in the others.
 * `WriteNames` and `WriteMethods` list, line by line, the names to replace and the methods with
 * hooks.
 */
#include "tools/reflect/TableWriter.h"

#include "tools/reflect/ScriptRules.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <set>
#include <sstream>

namespace {
// Escapes only quotes and backslashes, so the text must not contain line breaks.
std::string Quoted(const std::string& text) {
    std::string result = "\"";
    for (char c : text) {
        if (c == '"' || c == '\\') result += '\\';
        result += c;
    }
    return result + "\"";
}

std::string Joined(const std::vector<std::string>& pieces, const char* separator) {
    std::string result;
    for (const std::string& piece : pieces) result += (result.empty() ? "" : separator) + piece;
    return result;
}

/// What stands behind a mark's name: "key:|a|Refill" has "", "a", "Refill".
bool MarkParts(const std::string& mark, const std::string& name, std::vector<std::string>& parts) {
    // The colon belongs to the match, so "key" does not take a mark "keys:a". A match gives at
    // least one part, if an empty one; without a match `parts` keeps its old content.
    if (mark.rfind(name + ":", 0) != 0) return false;
    parts.clear();
    size_t from = name.size() + 1;
    for (;;) {
        size_t end = mark.find('|', from);
        parts.push_back(mark.substr(from, end == std::string::npos ? end : end - from));
        if (end == std::string::npos) return true;
        from = end + 1;
    }
}

// For marks without parts: the whole text must be equal.
bool Has(const FieldInfo& field, const std::string& mark) {
    return std::find(field.marks.begin(), field.marks.end(), mark) != field.marks.end();
}

std::string ScriptName(std::string name) {
    for (size_t at; (at = name.find("::")) != std::string::npos;) name.replace(at, 2, ".");
    return name;
}

/// A name that can be part of an identifier.
std::string Flat(std::string name) {
    for (size_t at; (at = name.find("::")) != std::string::npos;) name.replace(at, 2, "_");
    return name;
}

/// Parameter types as a script writes them to pick an overload: "int, string". A "=" follows those with a default.
std::string FriendlyTypes(const MethodInfo& method) {
    // For `(const std::string&, long = 0)`, with `required` 1, the result is "string, int64=".
    std::string result;
    for (size_t i = 0; i < method.parameters.size(); ++i) {
        std::string type = PlainType(method.parameters[i]);
        if (type.rfind("std::basic_string", 0) == 0) type = "string";
        if (type == "long") type = "int64";
        result += (i ? ", " : "") + type + (i < method.required ? "" : "=");
    }
    return result;
}

/// The name of a type's `FieldKind`: different for different types, and still readable in a linker's message.
std::string KindName(const std::string& type) {
    // Other characters become their code, the underscore included: "Ref<Node>" gives
    // "kindOf_Ref_60Node_62". Spaces are dropped, so they make no difference between types.
    std::string name = "kindOf_";
    for (char c : type) {
        if (std::isalnum(static_cast<unsigned char>(c))) name += c;
        else if (c != ' ') name += "_" + std::to_string(c);
    }
    return name;
}

// The method can write its answer into such a parameter, so the table marks it in a bit mask.
bool IsOut(const std::string& parameter) { return parameter.ends_with('&') && !parameter.starts_with("const "); }

bool HasResult(const MethodInfo& method) { return method.result != "void" && method.result != "Task"; }

/// How sources reach a registry: "Data()" for an object, the name for constants. Empty for all others.
std::string AccessOf(const std::string& name, const std::vector<std::string>& marks) {
    std::vector<std::string> parts;
    for (const std::string& mark : marks)
        if (MarkParts(mark, "registry", parts)) return parts[0].empty() ? name : parts[0];
    return "";
}

/// A field of a registry's object, or a method without parameters: the function that stands for it elsewhere.
struct Accessor {
    std::string name, type;
    bool isMethod;
};

std::vector<Accessor> AccessorsOf(const ClassInfo& info) {
    std::vector<Accessor> accessors;
    // No accessors for a class that is no registry, nor for one that only holds constants and is
    // reached by its own name.
    if (std::string access = AccessOf(info.name, info.marks); access.empty() || access == info.name) return accessors;
    for (const FieldInfo& field : info.fields)
        if (field.isPublic && !field.isStatic) accessors.push_back({field.name, field.type + "&", false});
    for (const MethodInfo& method : info.methods)
        if (method.isPublic && !method.isStatic && !method.overloaded && method.parameters.empty())
            accessors.push_back({method.name, method.result, true});
    return accessors;
}

std::string FunctionOf(const ClassInfo& info, const Accessor& accessor) { return info.name + "_" + accessor.name; }

// Compared as text with a constructor's parameter after `PlainType`, so it must match the
// canonical spelling to the letter.
const std::string CellTexts = "Ref<List<std::basic_string<char>>>";

// Writes the tables of one class at a time into `out_`. The state of the current class is reset by
// the step that fills it, while `generated_` and `kinds_` gather over all classes given to the
// same writer.
class Writer {
public:
    Writer(const HeaderModel& model, std::ostringstream& out) : model_(model), out_(out) {}

    void Write(const EnumInfo& info) {
        std::string name = Flat(info.name);
        // The empty element at the end keeps the array legal for an enumeration without values. It
        // is not counted: two values make three elements and a size of 2.
        out_ << "constexpr Constant constants_" << name << "[] = {";
        for (const auto& [value, number] : info.values) out_ << "{\"" << value << "\", " << number << "}, ";
        out_ << "{}};\n";
        out_ << "const TypeTable table_" << name << "{.name = \"" << ScriptName(info.name)
             << "\", .constants = {constants_" << name << ", " << info.values.size() << "}};\n";
        Register(info.name);
    }

    // `WriteReaders` must come before `WriteCalls`, because `ConstructorEntries` asks whether the
    // class has columns. `WriteTable` comes after the steps whose arrays and functions it refers
    // to. Plain structs get no fields or readers, only statics, methods and the like.
    void Write(const ClassInfo& info) {
        info_ = &info;
        name_ = Flat(info.name);
        isGame_ = IsGame(info.file);
        isObject_ = model_.Derives(info.name, "Object");
        isComponent_ = model_.Derives(info.name, "Component");
        ReadTemplates();
        if (isObject_) WriteFields();
        WriteStatics();
        if (isObject_) {
            WriteReaders();
            WriteGeneratedMethods();
        }
        WriteCalls();
        WriteTable();
        WriteState();
        for (const Accessor& accessor : AccessorsOf(info))
            generated_ += accessor.type + " " + FunctionOf(info, accessor) + "() { return " +
                          AccessOf(info.name, info.marks) + "." + accessor.name + (accessor.isMethod ? "()" : "") +
                          "; }\n";
    }

private:
    void Register(const std::string& name) {
        // The constant exists for its initializer, which registers the table while the program's
        // static objects are set up.
        out_ << "const bool registered_" << Flat(name) << " = Type::Register(TypeOf<" << name << ">(), table_"
             << Flat(name) << ");\n\n";
    }

    bool Shown(bool isPublic) const { return isGame_ || isPublic; }

    // Types must be named in tables through this function: it notes them in `kinds_`, and only
    // noted kinds are declared above the tables.
    std::string Kind(const std::string& type) {
        kinds_.insert(type);
        return "&" + KindName(type);
    }

    void ReadTemplates() {
        templates_.clear();
        std::vector<std::string> parts;
        for (const std::string& mark : info_->marks)
            if (MarkParts(mark, "template", parts)) {
                if (parts.size() > 1) CheckPresets(parts[1]);
                // `WriteTable` counts the opening braces to get the number of templates, so
                // neither part may contain one.
                templates_ += "{" + Quoted(parts[0]) + ", " + Quoted(parts.size() > 1 ? parts[1] : "") + "}, ";
            }
    }

    /// Stops the build at a template that sets a field to a name which its enumeration lacks.
    void CheckPresets(const std::string& presets) const {
        // Presets are words such as `mode=Fast`. The name is looked up among the fields of this
        // class and its bases, and the value among the names of the enumeration that is the
        // field's type. Fields of other types are not checked.
        std::istringstream words(presets);
        for (std::string word; words >> word;) {
            const size_t equals = word.find('=');
            const std::string name = word.substr(0, equals), value = word.substr(equals + 1);
            for (const ClassInfo* owner = info_; owner; owner = model_.Find(owner->base))
                for (const FieldInfo& field : owner->fields)
                    for (const EnumInfo& kind : model_.enums) {
                        if (field.name != name || field.type != kind.name) continue;
                        if (std::any_of(kind.values.begin(), kind.values.end(),
                                        [&](const auto& known) { return known.first == value; }))
                            continue;
                        std::fprintf(stderr, "%s: error: %s has no %s\n", info_->file.c_str(), kind.name.c_str(),
                                     value.c_str());
                        std::exit(1);
                    }
        }
    }

    /// What becomes of the field when a node tree is copied.
    const char* LinksOf(const FieldInfo& field) const {
        // Gives what stands between `outer` and the closing bracket: of "Ref<Node>", the 9 - 4 - 1
        // = 4 characters "Node". Empty when the type starts differently.
        auto inner = [](const std::string& type, const std::string& outer) {
            return type.rfind(outer, 0) == 0 ? type.substr(outer.size(), type.size() - outer.size() - 1)
                                             : std::string();
        };
        std::string target = inner(field.type, "Ref<");
        auto inScene = [&](const std::string& name) { return name == "Node" || model_.Derives(name, "Component"); };
        // Links to nodes and components come first, since such a target must not be taken for an
        // owned record below, even if the field is initialized with `New`.
        if (inScene(target)) return "One";
        std::string items = inner(target, "List<");
        while (!items.empty() && items.back() == ' ') items.pop_back();
        if (!items.empty()) return inScene(inner(items, "Ref<")) ? "List" : "PlainList";
        if (!inner(target, "MyDictionary<").empty()) return "Dictionary";
        if (field.type == "Value" || field.type.starts_with("Weak<")) return "Indirect";
        // A record counts as owned only if the field's own initializer makes it and the class
        // belongs to a component. `ownedByComponent_` must be set by `WriteFields` before this is
        // asked.
        return !target.empty() && field.initializedWithNew && ownedByComponent_ ? "Owned" : "None";
    }

    /// Stops the build at a field that the copies of a template would share with it.
    void CheckCopyable(const FieldInfo& field) const {
        if (!isComponent_ || !isGame_) return;
        // When both faults apply, the second message is the one shown.
        auto names = [&](const char* part) { return field.type.find(part) != std::string::npos; };
        const char* fault = nullptr;
        if (field.initializedWithThis) fault = "would refer to the template in every copy: set it in OnCreate";
        if (field.type.starts_with("std::") && (names("Ref<") || names("Weak<")))
            fault = "hides references from copying and destruction: use List or MyDictionary";
        if (!fault) return;
        std::fprintf(stderr, "%s:%d: %s %s\n", info_->file.c_str(), field.line, field.name.c_str(), fault);
        std::exit(1);
    }

    /// Whether a component makes a record of this class in an initializer, itself or through other such records.
    bool IsOwnedByComponent(const std::string& name, int depth = 0) const {
        // Looks for fields whose initializer makes this class or one derived from it, then asks
        // the same of the class that holds the field. A field of type "Ref<Stats>" names the 10 -
        // 5 = 5 characters "Stats". The depth limit ends the search when records make each other
        // in a circle.
        if (model_.Derives(name, "Component")) return true;
        for (const ClassInfo& owner : model_.classes)
            for (const FieldInfo& field : owner.fields) {
                if (!field.initializedWithNew || field.isStatic || !field.type.starts_with("Ref<")) continue;
                std::string record = field.type.substr(4, field.type.size() - 5);
                if (model_.Derives(record, name) && depth < 8 && IsOwnedByComponent(owner.name, depth + 1)) return true;
            }
        return false;
    }

    void WriteFields() {
        fields_ = 0;
        ownedByComponent_ = IsOwnedByComponent(info_->name);
        // Gathered apart from `out_`, because the array's head is written only when there is an
        // element; C++ has no empty arrays.
        std::ostringstream lines;
        for (const FieldInfo& field : info_->fields) {
            if (field.isStatic || field.isConstant) continue;
            // Comes before the test for support, since a `std::` container of references is
            // unsupported and would otherwise be passed over without a word.
            CheckCopyable(field);
            std::string fill = "ByCode", count = "0";
            std::vector<std::string> parts;
            for (const std::string& mark : field.marks) {
                if (mark == "child") fill = "Child";
                else if (mark == "child-or-none") fill = "ChildOrNone";
                else if (MarkParts(mark, "children", parts)) fill = "Children", count = parts[0];
            }
            // A field that cannot be in the table is left out silently, unless a mark asks for it
            // to be filled from the children: then the mark could have no effect, and the build
            // stops.
            if (!field.supported || !Shown(field.isPublic)) {
                if (fill == "ByCode") continue;
                std::fprintf(stderr, "%s:%d: a template cannot fill %s\n", info_->file.c_str(), field.line,
                             field.name.c_str());
                std::exit(1);
            }
            lines << "    {\"" << field.name << "\", offsetof(" << info_->name << ", " << field.name << "), "
                  << Kind(field.type) << ", Field::Fill::" << fill << ", Field::Links::" << LinksOf(field) << ", "
                  << count;
            // Only an owned record needs a function that copies it; the other entries end without
            // one.
            if (LinksOf(field) == std::string("Owned")) lines << ", &Clone<" << field.type << ">";
            lines << "},\n";
            ++fields_;
        }
        if (fields_) out_ << "const Field fields_" << name_ << "[] = {\n" << lines.str() << "};\n";
    }

    void WriteStatics() {
        statics_ = 0;
        std::ostringstream lines;
        for (const FieldInfo& field : info_->fields) {
            if (!field.isStatic || !field.supported || !Shown(field.isPublic)) continue;
            std::string place = "&" + info_->name + "::" + field.name;
            // The table holds plain pointers, so const is cast away, and the flag after the kind
            // records it. The last flag is set only for the client's statics that are not
            // constant.
            lines << "    {\"" << field.name << "\", const_cast<" << field.type << "*>(" << place << "), "
                  << Kind(field.type) << ", " << field.isConstant << ", " << (!field.isConstant && isGame_) << "},\n";
            ++statics_;
        }
        if (statics_) out_ << "const StaticField statics_" << name_ << "[] = {\n" << lines.str() << "};\n";
    }

    std::string Pointer(const MethodInfo& method) const {
        std::string plain = "&" + info_->name + "::" + method.name;
        // The address of an overloaded name is ambiguous without a cast. For a const `At(int)` of
        // `Map` that returns int, the type is "int (Map::*)(int) const".
        if (!method.overloaded) return plain;
        std::string type = method.result + " (" + (method.isStatic ? "" : info_->name + "::") + "*)(" +
                           Joined(method.parameters, ", ") + ")" + (method.isConst ? " const" : "");
        return "static_cast<" + type + ">(" + plain + ")";
    }

    /// The methods and constructors, and the one function that makes all their calls. That is plain code without
    /// templates, since there are ten thousand methods to compile; `Method::Invoke` converts the values.
    void WriteCalls() {
        cases_ = kindLists_ = "";
        forms_ = listedKinds_ = 0;
        std::vector<const MethodInfo*> listed;
        std::string methods;
        for (const MethodInfo& method : info_->methods) {
            if (!IsListed(model_, *info_, method)) continue;
            // `listed` grows in step with the entries of the methods' array, so a getter's index
            // from `FindProperties` is also its place in that array.
            listed.push_back(&method);
            methods += MethodEntry(method);
        }
        // Constructors share the numbers of the forms and the list of kinds with the methods. They
        // must be added before the switch and the list are written out.
        std::string constructors = ConstructorEntries();
        methods_ = !methods.empty();
        constructors_ = !constructors.empty();
        if (forms_)
            out_ << "void Call_" << name_ << "(int form, [[maybe_unused]] Object* self, "
                 << "[[maybe_unused]] void* const* places, [[maybe_unused]] void* result) {\n    switch (form) {\n"
                 << cases_ << "    }\n}\n";
        if (listedKinds_) out_ << "const FieldKind* const kinds_" << name_ << "[] = {" << kindLists_ << "};\n";
        if (methods_) out_ << "const Method methods_" << name_ << "[] = {\n" << methods << "};\n";
        if (constructors_) out_ << "const Method constructors_" << name_ << "[] = {\n" << constructors << "};\n";
        WriteProperties(listed);
    }

    void WriteProperties(const std::vector<const MethodInfo*>& listed) {
        std::string lines;
        // A class without listed methods has no properties either, so the text never names a
        // missing methods' array.
        for (const PropertyInfo& property : FindProperties(listed))
            lines += "    {" + Quoted(property.name) + ", methods_" + name_ + " + " + std::to_string(property.getter) +
                     ", " + (property.setter.empty() ? "nullptr" : Quoted(property.setter)) + "},\n";
        properties_ = !lines.empty();
        if (properties_) out_ << "const Property properties_" << name_ << "[] = {\n" << lines << "};\n";
    }

    std::string MethodEntry(const MethodInfo& method) {
        // `Entry` stores the current `forms_` as the method's first form, so it must run before
        // `AddForms` moves that number on.
        std::string entry =
            Entry(method, HasHook(model_, *info_, method) ? "&hook<" + Pointer(method) + ">" : "nullptr");
        std::string object = "static_cast<" + std::string(method.isConst ? "const " : "") + info_->name + "*>(self)->";
        AddForms(method, (method.isStatic ? info_->name + "::" : object) + method.name + "(");
        // The second set of forms names the class in the call and so reaches this class's own
        // body, not an override. It follows the first set directly: with one required and one
        // optional parameter, forms n and n + 1 are virtual, n + 2 and n + 3 direct. A pure method
        // gets no such set.
        if (method.isVirtual && !method.isPure) AddForms(method, object + info_->name + "::" + method.name + "(");
        return entry;
    }

    std::string ConstructorEntries() {
        canMake_ = false;
        // Runs after `canMake_` is cleared, so that an abstract class or a plain struct gets no
        // maker in its table.
        if (!isObject_ || info_->isAbstract) return "";
        std::vector<MethodInfo> all = info_->constructors;
        // A class that declares no constructor has the implicit one. It must be set as supported,
        // or the loop below would skip it.
        if (all.empty()) all.push_back({.supported = true});
        std::string entries;
        // Takes a copy, because a constructor is dressed up as a static method "new" that returns
        // an object, and the model must stay as it was read.
        auto add = [&](MethodInfo constructor, const std::string& call) {
            constructor.name = "new";
            constructor.result = "Ref<Object>";
            constructor.isStatic = true;
            entries += Entry(constructor, "nullptr");
            AddForms(constructor, call);
        };
        bool takesCells = false;
        for (const MethodInfo& constructor : all) {
            if (!constructor.supported || !Shown(constructor.isPublic)) continue;
            bool isEmpty = constructor.parameters.empty();
            // Only a constructor without parameters counts here, not one whose parameters all have
            // defaults.
            canMake_ |= isEmpty;
            takesCells |= constructor.parameters.size() == 1 && PlainType(constructor.parameters[0]) == CellTexts;
            add(constructor, (isEmpty ? "Make<" : "New<") + info_->name + ">(");
        }
        // A class that reads columns and can be made empty also gets a constructor from a row of
        // texts, unless it has its own. The call is left open after the type, so `AddForms` can
        // add the texts as the next argument.
        if (hasColumns_ && canMake_ && !takesCells)
            add({.parameters = {CellTexts}, .required = 1}, "detail::ReadRow(TypeOf<" + info_->name + ">(), ");
        return entries;
    }

    /// The `Method` whose forms are added next.
    std::string Entry(const MethodInfo& method, const std::string& hook) {
        size_t count = method.parameters.size();
        // Each method's kinds are a stretch of one shared array. After a method with two
        // parameters, the next one starts at `kinds_` + 2.
        std::string kinds = count ? "kinds_" + name_ + " + " + std::to_string(listedKinds_) : "nullptr";
        unsigned outs = 0;
        for (size_t i = 0; i < count; ++i, ++listedKinds_) {
            kindLists_ += Kind(PlainType(method.parameters[i])) + ", ";
            // Bit i stands for parameter i: `(int, int&)` gives 2.
            outs |= unsigned(IsOut(method.parameters[i])) << i;
        }
        std::ostringstream entry;
        // The values are filled in by position, so their order has to follow the members of
        // `Method`.
        entry << "    {" << Quoted(method.name) << ", " << Quoted(FriendlyTypes(method)) << ", &typeObject<"
              << info_->name << ">, &Call_" << name_ << ", " << kinds << ", "
              << (HasResult(method) ? Kind(PlainType(method.result)) : "nullptr") << ", " << hook << ", " << outs
              << ", " << forms_ << ", " << count << ", " << method.required << ", " << method.isStatic << ", "
              << (method.isVirtual && !method.isPure) << "},\n";
        return entry.str();
    }

    /// One call for each number of arguments, so that those left out get their defaults from C++ itself. `start` is
    /// the call up to its arguments.
    void AddForms(const MethodInfo& method, const std::string& start) {
        // For `(int a, int b = 1)` the forms are one call with `a` alone and one with both. The
        // form for a given number of arguments is thus the first form plus that number minus
        // `required`.
        for (size_t count = method.required; count <= method.parameters.size(); ++count) {
            std::vector<std::string> arguments;
            for (size_t i = 0; i < count; ++i) {
                const std::string& type = method.parameters[i];
                // A value is passed as an rvalue and may be moved out of its place. A reference is
                // bound to the place itself, so what the method writes there can be read back by
                // the caller.
                arguments.push_back("static_cast<" + type + (type.ends_with('&') ? "" : "&&") + ">(*static_cast<" +
                                    PlainType(type) + "*>(places[" + std::to_string(i) + "]))");
            }
            std::string call = start + Joined(arguments, ", ") + ")";
            // A result is constructed in the caller's storage, which must fit the plain type. A
            // returned reference is copied there, and a `Task` is dropped like void.
            cases_ += "        case " + std::to_string(forms_++) + ": " +
                      (HasResult(method) ? "::new (result) " + PlainType(method.result) : "static_cast<void>") + "(" +
                      call + "); break;\n";
        }
    }

    void WriteReaders() {
        std::ostringstream keys, columns, writes;
        std::vector<std::string> parts;
        bool sends = false;
        // The search starts at the base: the marked class itself is not a request, only what
        // derives from it. Fields of a request are written to JSON, not read from it.
        for (const ClassInfo* base = model_.Find(info_->base); base; base = model_.Find(base->base))
            sends |= std::find(base->marks.begin(), base->marks.end(), "fields-are-keys") != base->marks.end();
        for (const FieldInfo& field : info_->fields) {
            if (field.isStatic) continue;
            // A request's field is sent under its own name unless a key mark gives another.
            std::string key = field.name;
            for (const std::string& mark : field.marks) {
                // A key mark needs all three parts: message, key and rule. In "key:|a|Refill" the
                // message is empty, so the key is read for whichever message arrives.
                if (MarkParts(mark, "key", parts)) {
                    key = parts[1];
                    std::string message = parts[0].empty() ? "" : std::to_string(NumberOf(parts[0], field.line));
                    if (!sends) keys << ReadKey(field, message, parts[1], parts[2]);
                } else if (MarkParts(mark, "column", parts)) {
                    // The form may hold a "|" of its own.
                    columns << ReadColumn(field, parts[0], mark.substr(mark.find('|') + 1));
                }
            }
            if (sends) {
                // A field that no `Value` carries would be missing from the request, so the build
                // stops instead.
                if (!field.supported) Refuse(field.line, field.name + " cannot be sent");
                writes << "    json.Set(" << Quoted(key) << ", Value(self." << field.name << "));\n";
            }
        }
        // The call stands after the columns, so the method sees the fields filled. The search
        // stops at the first class that has it, which keeps it to one call even if several classes
        // in the chain declare one.
        for (const ClassInfo* owner = info_; owner; owner = model_.Find(owner->base))
            if (std::ranges::count(owner->methods, "AfterRead", &MethodInfo::name)) {
                columns << "    self.AfterRead();\n";
                break;
            }
        // An empty body means no function at all; `WriteTable` uses the same flags to leave out
        // the pointer to it.
        hasKeys_ = !keys.str().empty();
        hasColumns_ = !columns.str().empty();
        hasWrites_ = !writes.str().empty();
        if (hasKeys_)
            out_ << "void ReadKeys_" << name_
                 << "(Object& record, JsonReader& in, [[maybe_unused]] int message) {\n    auto& self = static_cast<"
                 << info_->name << "&>(record);\n"
                 << keys.str() << "}\n";
        if (hasColumns_)
            out_ << "void ReadColumns_" << name_
                 << "(Object& row, [[maybe_unused]] const Cells& in) {\n    auto& self = static_cast<" << info_->name
                 << "&>(row);\n"
                 << columns.str() << "}\n";
        if (hasWrites_)
            out_ << "void WriteKeys_" << name_
                 << "(const Object& request, Json& json) {\n    auto& self = static_cast<const " << info_->name
                 << "&>(request);\n"
                 << writes.str() << "}\n";
    }

    static std::string ReadKey(const FieldInfo& field, const std::string& message, const std::string& key,
                               const std::string& rule) {
        std::string quoted = Quoted(key), place = "self." + field.name, read;
        // The rule picks the call: none reads the value, "Refill" and "Append" are methods of the
        // reader, "MergeBy(...)" is taken apart below, and anything else is the name of a free
        // function that gets the reader, the key and the field.
        if (rule.empty()) read = "in.Read(" + quoted + ", " + place + ")";
        else if (rule == "Refill" || rule == "Append") read = "in." + rule + "(" + quoted + ", " + place + ")";
        else if (rule.rfind("MergeBy(", 0) == 0) {
            // Of "MergeBy(id, 5)" this leaves the 14 - 9 = 5 characters "id, 5". The part before
            // the comma is a member of the element's class, the rest goes into the call as it
            // stands.
            std::string inside = rule.substr(8, rule.size() - 9);
            size_t comma = inside.find(',');
            // The element's class: Ref<List<Ref<X>>>.
            std::string element = field.type.substr(13, field.type.find('>') - 13);
            read = "in.Merge(" + quoted + ", " + place + ", &" + element + "::" + inside.substr(0, comma) + ", " +
                   inside.substr(comma + 1) + ")";
        } else read = rule + "(in, " + quoted + ", " + place + ")";

        // Later marks replace the condition of earlier ones: "follows", then "optional" or
        // "empty-if-absent", then "if-not-null". The test for the message is joined to what is
        // left, as in `message == 7 && in.Has("a")`.
        std::string condition;
        std::vector<std::string> parts;
        for (const std::string& mark : field.marks)
            if (MarkParts(mark, "follows", parts)) condition = "in.Has(" + Quoted(parts[0]) + ")";
        if (Has(field, "optional") || Has(field, "empty-if-absent")) condition = "in.Has(" + quoted + ")";
        if (Has(field, "if-not-null")) condition = "in.HasValue(" + quoted + ")";
        if (!message.empty()) condition = "message == " + message + (condition.empty() ? "" : " && " + condition);
        std::string statement = (condition.empty() ? "    " : "    if (" + condition + ") ") + read + ";\n";
        if (Has(field, "empty-if-absent")) {
            // As the rule of the list says: the same one, or a new one.
            std::string list = field.type.substr(4, field.type.size() - 5);
            // The else belongs to the `if` above, which this mark guarantees. That `if` also fails
            // for other messages, so the message is tested again; otherwise each of them would
            // empty the list.
            statement += "    else " + std::string(message.empty() ? "" : "if (message == " + message + ") ") + place +
                         (rule == "Refill" ? "->Clear();\n" : " = New<" + list + ">();\n");
        }
        return statement;
    }

    static std::string ReadColumn(const FieldInfo& field, const std::string& column, const std::string& form) {
        // Unlike a key, the column goes into the code unquoted, as an expression. "optional" reads
        // it only where the row has it, and the field otherwise keeps its value.
        std::string place = "self." + field.name;
        std::string read =
            form.empty() ? "in.Read(" + column + ", " + place + ")" : form + "(in, " + column + ", " + place + ")";
        return (Has(field, "optional") ? "    if (in.Has(" + column + ")) " : "    ") + read + ";\n";
    }

    void WriteGeneratedMethods() {
        for (const MethodInfo& method : info_->methods) {
            if (!method.readsKeys) continue;
            std::string pointer = Pointer(method);
            generated_ += method.result + " " + info_->name + "::" + method.name + "(Ref<Json> message) {\n";
            // The body is written here, so the check for a script has to be written into it as
            // well. It stands before the reading, so that a script's version runs in place of it;
            // `WriteMethods` leaves these methods out.
            if (HasHook(model_, *info_, method))
                generated_ += "    if (Hook& woven = ::hook<" + pointer +
                              ">; woven.filled && TakesHook(woven, this)) [[unlikely]] "
                              "return RunHook(woven, this, {&message});\n";
            generated_ += "    ::ReadKeys(this, message);\n}\n";
        }
        // Defines the marked constructor without parameters and sets the request's number in it.
        for (const MethodInfo& constructor : info_->constructors)
            if (!constructor.sentAs.empty())
                generated_ += info_->name + "::" + info_->name +
                              "() { pktId = " + std::to_string(NumberOf(constructor.sentAs, constructor.line)) +
                              "; }\n";
    }

    // Ends the program, so no half-checked tables are returned. Being `noreturn`, it also lets
    // `NumberOf` end without a value.
    [[noreturn]] void Refuse(int line, const std::string& fault) const {
        std::fprintf(stderr, "%s:%d: error: %s\n", info_->file.c_str(), line, fault.c_str());
        std::exit(1);
    }

    /// The number of a message, a constant of one of the registries.
    long long NumberOf(const std::string& message, int line) const {
        // Only registries reached by their own name hold constants. Those have a mark, which is
        // why `ReadField` has worked out their values. The first constant of that name wins.
        for (const ClassInfo& info : model_.classes)
            if (AccessOf(info.name, info.marks) == info.name)
                for (const FieldInfo& field : info.fields)
                    if (field.name == message && field.value) return *field.value;
        Refuse(line, "there is no message " + message);
    }

    /// How long fields live, and which messages and files go to the objects in them.
    void WriteState() {
        std::ostringstream lifetimes, takers, loaded;
        std::vector<std::string> parts;
        for (const FieldInfo& field : info_->fields)
            for (const std::string& mark : field.marks) {
                // "lives-with" has to name a value of `Lifetime`; a wrong name shows up only when
                // the generated source is compiled.
                if (MarkParts(mark, "lives-with", parts)) {
                    if (!field.supported) Refuse(field.line, field.name + " cannot be made anew");
                    lifetimes << "    {\"" << field.name << "\", Lifetime::" << parts[0] << "},\n";
                } else if (MarkParts(mark, "takes", parts)) {
                    // A "takes" mark holds the message and the method. The function made from it
                    // passes the message on to the object in the owner's field.
                    takers << "    {" << NumberOf(parts[0], field.line)
                           << ", [](Object& owner, const Ref<Json>& message) { static_cast<" << info_->name
                           << "&>(owner)." << field.name << "->" << parts[1] << "(message); }},\n";
                } else if (MarkParts(mark, "loaded-from", parts)) {
                    loaded << "    {\"" << field.name << "\", " << Quoted(parts[0]) << "},\n";
                }
            }
        std::string lists;
        // Writes an array and notes its initializer in `lists`. C++ wants designated initializers
        // in the order of the members, so the three calls below must keep the order of
        // `StateTable`.
        auto add = [&](const std::string& type, const std::string& name, const std::string& lines) {
            if (lines.empty()) return;
            out_ << "const " << type << " " << name << "_" << name_ << "[] = {\n" << lines << "};\n";
            lists += "." + name + " = " + name + "_" + name_ + ", ";
        };
        add("MarkedLifetime", "lifetimes", lifetimes.str());
        add("MessageTaker", "takers", takers.str());
        add("LoadedField", "loaded", loaded.str());
        // A class without such marks gets no state table and is not registered.
        if (lists.empty()) return;
        out_ << "const StateTable state_" << name_ << "{" << lists << "};\n"
             << "const bool stateRegistered_" << name_ << " = StateTable::Register(TypeOf<" << info_->name
             << ">(), state_" << name_ << ");\n\n";
    }

    void WriteTable() {
        // Written even when there are no templates; the empty element at the end makes that legal
        // and is left out of the count.
        out_ << "const RootedTemplate templates_" << name_ << "[] = {" << templates_ << "{}};\n";
        // The entries are designated initializers and must keep the order of `TypeTable`'s
        // members.
        out_ << "const TypeTable table_" << name_ << "{\n    .name = \"" << ScriptName(info_->name) << "\",\n";
        // `Object` is the root, and plain structs have no base in the tables.
        if (isObject_ && info_->name != "Object") out_ << "    .base = &TypeOf<" << info_->base << ">(),\n";
        // `WriteFields` and `WriteReaders` are skipped for plain structs, so `fields_` and the
        // flags for readers may still be those of the class before. Hence the test for an object
        // here and below.
        if (isObject_ && fields_) out_ << "    .fields = fields_" << name_ << ",\n";
        if (statics_) out_ << "    .statics = statics_" << name_ << ",\n";
        if (methods_) out_ << "    .methods = methods_" << name_ << ",\n";
        if (constructors_) out_ << "    .constructors = constructors_" << name_ << ",\n";
        if (properties_) out_ << "    .properties = properties_" << name_ << ",\n";
        if (!templates_.empty())
            out_ << "    .templates = {templates_" << name_ << ", "
                 << std::count(templates_.begin(), templates_.end(), '{') << "},\n";
        if (canMake_) out_ << "    .make = &Make<" << info_->name << ">,\n";
        if (isComponent_ && canMake_) out_ << "    .componentKind = &KindOf<" << info_->name << ">,\n";
        if (isObject_ && hasKeys_) out_ << "    .readKeys = &ReadKeys_" << name_ << ",\n";
        if (isObject_ && hasColumns_) out_ << "    .readColumns = &ReadColumns_" << name_ << ",\n";
        if (isObject_ && hasWrites_) out_ << "    .writeKeys = &WriteKeys_" << name_ << ",\n";
        out_ << "};\n";
        Register(info_->name);
    }

public:
    /// Bodies that stand outside of the tables' own namespace.
    std::string generated_;
    /// The types whose kinds the tables refer to.
    std::set<std::string> kinds_;

private:
    const HeaderModel& model_;
    std::ostringstream& out_;
    bool ownedByComponent_ = false;
    // Points into the model, which must not change while the writer is at work.
    const ClassInfo* info_ = nullptr;
    std::string name_, templates_;
    bool isGame_ = false, isObject_ = false, isComponent_ = false, canMake_ = false;
    bool hasKeys_ = false, hasColumns_ = false, hasWrites_ = false;
    bool methods_ = false, constructors_ = false, properties_ = false;
    int fields_ = 0, statics_ = 0;
    // The text of the switch and of the kinds' array, built up by the entries until `WriteCalls`
    // prints both.
    std::string cases_, kindLists_;
    // The next free form and the next free place among the kinds. Both start again at 0 for each
    // class.
    int forms_ = 0, listedKinds_ = 0;
};

/// Classes that a text mentions: the tables need some of them whole.
void CollectNames(const std::string& type, std::set<std::string>& names) {
    std::string name;
    // The added space ends the last name. Colons count as part of one, so "Ref<AStarPath::Map>"
    // gives "Ref" and "AStarPath::Map".
    for (char c : type + " ") {
        if (std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == ':') name += c;
        else if (!name.empty()) names.insert(std::move(name)), name.clear();
    }
}
}

KindHomes FindKindHomes(const HeaderModel& model) {
    // The engine's headers come first: tools link its tables without the client's.
    auto order = [](const std::string& file) { return std::pair(IsGame(file), file); };
    KindHomes homes;
    // Enumerations are left out, since their tables refer to no kinds. The checks of the writer
    // run here for all classes, so a fault in one of them ends the program whichever headers are
    // wanted later.
    for (const ClassInfo& info : model.classes) {
        std::ostringstream unused;
        Writer writer(model, unused);
        writer.Write(info);
        for (const std::string& type : writer.kinds_) {
            std::string& home = homes[type];
            // The smallest home wins, so the result does not depend on the order of the classes.
            // In the pair, false sorts before true, and paths decide between files of the same
            // side.
            if (home.empty() || order(info.file) < order(home)) home = info.file;
        }
    }
    return homes;
}

std::string WriteTables(const HeaderModel& model, const KindHomes& homes, const std::vector<std::string>& headers) {
    std::set<std::string> wanted(headers.begin(), headers.end()), included = wanted;
    std::set<std::string> inFields, inKinds;
    std::ostringstream tables, kinds;
    // One writer for all wanted headers, so that a kind used by several classes is declared once.
    Writer writer(model, tables);
    for (const EnumInfo& info : model.enums)
        if (wanted.contains(info.file)) writer.Write(info);
    for (const ClassInfo& info : model.classes) {
        if (!wanted.contains(info.file)) continue;
        writer.Write(info);
        for (const FieldInfo& field : info.fields)
            if (field.supported && !field.isStatic) CollectNames(field.type, inFields);
    }
    for (const std::string& type : writer.kinds_) {
        // With an initializer this line is the definition, without one a declaration. The `extern`
        // gives the constant a name that other sources can link to, which const alone would
        // prevent.
        kinds << "extern constinit const FieldKind " << KindName(type);
        // `homes` must come from the same model: a type missing there makes `at` throw.
        if (wanted.contains(homes.at(type))) {
            kinds << " = KindFor<" << type << ">::kind";
            CollectNames(type, inKinds);
        }
        kinds << ";\n";
    }
    // Fields are made and read here. Elsewhere a reference needs its class only declared.
    for (const ClassInfo& info : model.classes)
        if (inFields.contains(info.name) || (inKinds.contains(info.name) && !model.Derives(info.name, "Object")))
            included.insert(info.file);

    std::string text = "#include \"engine/reflect/Tables.h\"\n#include \"engine/script/CallHook.h\"\n";
    for (const std::string& header : included) text += "#include \"" + header + "\"\n";
    // The kinds stand before the tables that point to them. The tables are private to the source,
    // while the generated bodies stand outside of the unnamed namespace, since other sources call
    // them.
    return text + "\nusing namespace detail;\n\n" + kinds.str() + "\nnamespace {\n" + tables.str() + "}\n\n" +
           writer.generated_;
}

std::string WriteNames(const HeaderModel& model) {
    std::string lines;
    auto add = [&](const std::string& file, const std::string& owner, const std::string& name,
                   const std::string& replacement, const std::string& declaration) {
        // Five columns with tabs between them: file, owner, name, replacement and the declaration
        // which that needs. The last is empty for constants.
        lines += file + "\t" + owner + "\t" + name + "\t" + replacement + "\t" + declaration + "\n";
    };
    for (const EnumInfo& info : model.enums) {
        // Only enumerations marked as registries are listed. A value 3 named `Door` in `Kind`
        // turns from "Kind::Door" into "Kind(3)".
        if (AccessOf(info.name, info.marks).empty()) continue;
        for (const auto& [name, value] : info.values)
            add(info.file, "", info.name + "::" + name, info.name + "(" + std::to_string(value) + ")", "");
    }
    for (const ClassInfo& info : model.classes) {
        const std::string access = AccessOf(info.name, info.marks);
        if (access == info.name)
            for (const FieldInfo& field : info.fields)
                if (field.value)
                    add(info.file, info.name, info.name + "::" + field.name,
                        field.type + "(" + std::to_string(*field.value) + ")", "");
        // For a registry `Items` reached by "Data()", the field `swords` turns from
        // "Data().swords" into "Items_swords()". A method gets no parentheses here, because those
        // of the call are already in the source.
        for (const Accessor& accessor : AccessorsOf(info)) {
            const std::string function = FunctionOf(info, accessor);
            std::string declaration;
            std::set<std::string> names;
            CollectNames(accessor.type, names);
            // The declaration has to stand without the registry's header, so the client's classes
            // in its type are declared first.
            for (const std::string& name : names)
                if (const ClassInfo* used = model.Find(name); used && IsGame(used->file))
                    declaration += "class " + name + "; ";
            add(info.file, info.name, access + "." + accessor.name, function + (accessor.isMethod ? "" : "()"),
                declaration + accessor.type + " " + function + "();");
        }
    }
    return lines;
}

std::string WriteMethods(const HeaderModel& model) {
    std::string lines;
    for (const ClassInfo& info : model.classes)
        for (const MethodInfo& method : info.methods) {
            // Methods that read keys have the check in their generated body already and would get
            // it twice.
            if (!HasHook(model, info, method) || method.readsKeys) continue;
            // A line reads like "Map::Size client/Map.h 0 static": the method, its file, the
            // number of parameters, then the words that apply.
            lines += info.name + "::" + method.name + " " + info.file + " " + std::to_string(method.parameters.size());
            if (method.isStatic) lines += " static";
            if (method.overloaded) lines += " overloaded";
            lines += "\n";
        }
    return lines;
}
