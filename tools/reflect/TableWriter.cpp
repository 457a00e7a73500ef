#include "tools/reflect/TableWriter.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <set>
#include <sstream>

namespace {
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
    std::string result;
    for (size_t i = 0; i < method.parameters.size(); ++i) {
        std::string type = method.parameters[i];
        if (type.rfind("const ", 0) == 0) type = type.substr(6);
        while (!type.empty() && (type.back() == '&' || type.back() == ' ')) type.pop_back();
        if (type.rfind("std::basic_string", 0) == 0) type = "string";
        if (type == "long") type = "int64";
        result += (i ? ", " : "") + type + (i < method.required ? "" : "=");
    }
    return result;
}

class Writer {
public:
    Writer(const HeaderModel& model, std::ostringstream& out) : model_(model), out_(out) {}

    void Write(const EnumInfo& info) {
        std::string name = Flat(info.name);
        out_ << "constexpr Constant constants_" << name << "[] = {";
        for (const std::string& value : info.values)
            out_ << "{\"" << value << "\", static_cast<int64_t>(" << info.name << "::" << value << ")}, ";
        out_ << "{}};\n";
        out_ << "const TypeTable table_" << name << "{.name = \"" << ScriptName(info.name)
             << "\", .constants = {constants_" << name << ", " << info.values.size() << "}};\n";
        Register(info.name);
    }

    void Write(const ClassInfo& info) {
        info_ = &info;
        name_ = Flat(info.name);
        isGame_ = IsGame(info.file);
        isObject_ = model_.Derives(info.name, "Object");
        isComponent_ = model_.Derives(info.name, "Component");
        ReadTemplates();
        if (isObject_) WriteFields();
        WriteStatics();
        WriteMethods();
        WriteConstructors();
        if (isObject_) {
            WriteReaders();
            WriteGeneratedMethods();
        }
        WriteTable();
    }

private:
    void Register(const std::string& name) {
        out_ << "const bool registered_" << Flat(name) << " = Type::Register(TypeOf<" << name << ">(), table_"
             << Flat(name) << ");\n\n";
    }

    bool Shown(bool isPublic) const { return isGame_ || isPublic; }

    void ReadTemplates() {
        templates_.clear();
        std::vector<std::string> parts;
        for (const std::string& mark : info_->marks)
            if (MarkParts(mark, "template", parts))
                templates_ += "{" + Quoted(parts[0]) + ", " + Quoted(parts.size() > 1 ? parts[1] : "") + "}, ";
    }

    /// What becomes of the field when a node tree is copied.
    const char* LinksOf(const FieldInfo& field) const {
        auto inner = [](const std::string& type, const std::string& outer) {
            return type.rfind(outer, 0) == 0 ? type.substr(outer.size(), type.size() - outer.size() - 1)
                                             : std::string();
        };
        std::string target = inner(field.type, "Ref<");
        auto inScene = [&](const std::string& name) { return name == "Node" || model_.Derives(name, "Component"); };
        if (inScene(target)) return "One";
        std::string items = inner(target, "List<");
        while (!items.empty() && items.back() == ' ') items.pop_back();
        if (!items.empty()) return inScene(inner(items, "Ref<")) ? "List" : "PlainList";
        return inner(target, "MyDictionary<").empty() ? "None" : "Dictionary";
    }

    void WriteFields() {
        fields_ = 0;
        std::ostringstream lines;
        for (const FieldInfo& field : info_->fields) {
            if (field.isStatic || field.isConstant) continue;
            std::string fill = "ByCode", count = "0";
            std::vector<std::string> parts;
            for (const std::string& mark : field.marks) {
                if (mark == "child") fill = "Child";
                else if (mark == "child-or-none") fill = "ChildOrNone";
                else if (MarkParts(mark, "children", parts)) fill = "Children", count = parts[0];
            }
            if (!field.supported || !Shown(field.isPublic)) {
                if (fill == "ByCode") continue;
                std::fprintf(stderr, "%s:%d: a template cannot fill %s\n", info_->file.c_str(), field.line,
                             field.name.c_str());
                std::exit(1);
            }
            lines << "    {\"" << field.name << "\", offsetof(" << info_->name << ", " << field.name << "), &kindOf<"
                  << field.type << ">, Field::Fill::" << fill << ", Field::Links::" << LinksOf(field) << ", " << count
                  << "},\n";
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
            lines << "    {\"" << field.name << "\", const_cast<" << field.type << "*>(" << place << "), &kindOf<"
                  << field.type << ">, " << (field.isConstant ? "true" : "false");
            if (!field.isConstant && isGame_)
                lines << ", &Keeper<" << place << ">::Keep, &Keeper<" << place << ">::Reset";
            else lines << ", nullptr, nullptr";
            lines << "},\n";
            ++statics_;
        }
        if (statics_) out_ << "const StaticField statics_" << name_ << "[] = {\n" << lines.str() << "};\n";
    }

    std::string Pointer(const MethodInfo& method) const {
        std::string plain = "&" + info_->name + "::" + method.name;
        if (!method.overloaded) return plain;
        std::string type = method.result + " (" + (method.isStatic ? "" : info_->name + "::") + "*)(" +
                           Joined(method.parameters, ", ") + ")" + (method.isConst ? " const" : "");
        return "static_cast<" + type + ">(" + plain + ")";
    }

    void WriteMethods() {
        methods_ = 0;
        std::ostringstream lines;
        for (const MethodInfo& method : info_->methods) {
            if (!method.supported || !Shown(method.isPublic)) continue;
            if (!method.isStatic && !isObject_) continue;
            std::string pointer = Pointer(method);
            lines << "    {\"" << method.name << "\", " << Quoted(FriendlyTypes(method)) << ", "
                  << method.parameters.size() << ", ";
            // Left-out arguments get their defaults from C++ itself, so such a call is written out.
            if (method.result == "Task" || method.required < method.parameters.size())
                lines << WrittenCall(method, "") << ", ";
            else lines << "&Invoker<" << pointer << ">::Run, ";
            if (method.isVirtual && !method.isPure && !method.isStatic)
                lines << WrittenCall(method, info_->name + "::");
            else lines << "nullptr";
            lines << ", " << (isGame_ && !method.isPure ? "&hook<" + pointer + ">" : "nullptr") << ", "
                  << (method.isStatic ? "true" : "false") << "},\n";
            ++methods_;
        }
        if (methods_) out_ << "const Method methods_" << name_ << "[] = {\n" << lines.str() << "};\n";
    }

    /// A call with as many arguments as are given. With the class as `owner` it runs exactly this class's body,
    /// whatever a class below made of it.
    std::string WrittenCall(const MethodInfo& method, const std::string& owner) const {
        std::string result = std::string("[](Object*") + (method.isStatic ? "" : " object") +
                             ", std::span<Value> arguments) -> Value { ";
        for (size_t count = method.required; count < method.parameters.size(); ++count)
            result += "if (arguments.size() <= " + std::to_string(count) + ") return " +
                      CallWith(method, count, owner) + "; ";
        return result + "return " + CallWith(method, method.parameters.size(), owner) + "; }";
    }

    std::string CallWith(const MethodInfo& method, size_t count, const std::string& owner) const {
        std::string declared, forwarded, types;
        for (size_t i = 0; i < count; ++i) {
            std::string name = "a" + std::to_string(i);
            declared += (i ? ", " : "") + method.parameters[i] + " " + name;
            forwarded += (i ? ", " : "") + std::string("std::forward<") + method.parameters[i] + ">(" + name + ")";
            types += ", " + method.parameters[i];
        }
        bool isTask = method.result == "Task";
        std::string result = isTask ? "void" : method.result;
        std::string target = method.isStatic ? info_->name + "::" : "static_cast<" + info_->name + "&>(self)." + owner;
        std::string call = target + method.name + "(" + forwarded + ")";
        std::string body = " -> " + result + " { return " + (isTask ? "void(" + call + ")" : call) + "; }";
        if (method.isStatic) return "CallFree<" + result + types + ">(+[](" + declared + ")" + body + ", arguments)";
        return "CallOwn<" + result + types + ">(+[]([[maybe_unused]] Object& self" + (count ? ", " : "") + declared +
               ")" + body + ", object, arguments)";
    }

    /// Like `WrittenCall`, for a constructor.
    std::string MakerOf(const MethodInfo& constructor) const {
        auto maker = [&](size_t count) {
            std::string types = info_->name;
            for (size_t i = 0; i < count; ++i) types += ", " + constructor.parameters[i];
            return "Maker<" + types + ">::Run";
        };
        size_t all = constructor.parameters.size();
        if (constructor.required == all) return "&" + maker(all);
        std::string result = "[](Object*, std::span<Value> arguments) -> Value { ";
        for (size_t count = constructor.required; count < all; ++count)
            result += "if (arguments.size() <= " + std::to_string(count) + ") return " + maker(count) +
                      "(nullptr, arguments); ";
        return result + "return " + maker(all) + "(nullptr, arguments); }";
    }

    void WriteConstructors() {
        constructors_ = 0;
        canMake_ = false;
        if (!isObject_ || info_->isAbstract) return;
        std::ostringstream lines;
        std::vector<MethodInfo> all = info_->constructors;
        if (all.empty()) {
            MethodInfo implicit;
            implicit.supported = true;
            all.push_back(implicit);
        }
        for (const MethodInfo& constructor : all) {
            if (!constructor.supported || !Shown(constructor.isPublic)) continue;
            if (constructor.parameters.empty()) canMake_ = true;
            lines << "    {\"new\", " << Quoted(FriendlyTypes(constructor)) << ", " << constructor.parameters.size()
                  << ", " << MakerOf(constructor) << ", nullptr, nullptr, true},\n";
            ++constructors_;
        }
        if (constructors_) out_ << "const Method constructors_" << name_ << "[] = {\n" << lines.str() << "};\n";
    }

    void WriteReaders() {
        std::ostringstream keys, columns, writes;
        std::vector<std::string> parts;
        bool sends = false;
        for (const ClassInfo* base = model_.Find(info_->base); base; base = model_.Find(base->base))
            sends |= std::find(base->marks.begin(), base->marks.end(), "fields-are-keys") != base->marks.end();
        for (const FieldInfo& field : info_->fields) {
            if (field.isStatic) continue;
            std::string key = field.name;
            for (const std::string& mark : field.marks) {
                if (MarkParts(mark, "key", parts)) {
                    key = parts[1];
                    if (!sends) keys << ReadKey(field, parts[0], parts[1], parts[2]);
                } else if (MarkParts(mark, "column", parts)) {
                    // The form may hold a "|" of its own.
                    columns << ReadColumn(field, parts[0], mark.substr(mark.find('|') + 1));
                }
            }
            if (sends && !Has(field, "not-sent")) {
                if (!field.supported) {
                    std::fprintf(stderr, "%s:%d: %s cannot be sent\n", info_->file.c_str(), field.line,
                                 field.name.c_str());
                    std::exit(1);
                }
                writes << "    json.Set(" << Quoted(key) << ", Value(self." << field.name << "));\n";
            }
        }
        hasKeys_ = !keys.str().empty();
        hasColumns_ = !columns.str().empty();
        hasWrites_ = !writes.str().empty();
        if (hasKeys_)
            out_ << "void ReadKeys_" << name_
                 << "(Object& record, JsonReader& in, [[maybe_unused]] int message) {\n    auto& self = static_cast<"
                 << info_->name << "&>(record);\n"
                 << keys.str() << "}\n";
        if (hasColumns_)
            out_ << "void ReadColumns_" << name_ << "(Object& row, const Cells& in) {\n    auto& self = static_cast<"
                 << info_->name << "&>(row);\n"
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
        if (rule.empty()) read = "in.Read(" + quoted + ", " + place + ")";
        else if (rule == "Refill" || rule == "Append") read = "in." + rule + "(" + quoted + ", " + place + ")";
        else if (rule.rfind("MergeBy(", 0) == 0) {
            std::string inside = rule.substr(8, rule.size() - 9);
            size_t comma = inside.find(',');
            // The element's class: Ref<List<Ref<X>>>.
            std::string element = field.type.substr(13, field.type.find('>') - 13);
            read = "in.Merge(" + quoted + ", " + place + ", &" + element + "::" + inside.substr(0, comma) + ", " +
                   inside.substr(comma + 1) + ")";
        } else read = rule + "(in, " + quoted + ", " + place + ")";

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
            statement += "    else " + std::string(message.empty() ? "" : "if (message == " + message + ") ") + place +
                         (rule == "Refill" ? "->Clear();\n" : " = New<" + list + ">();\n");
        }
        return statement;
    }

    static std::string ReadColumn(const FieldInfo& field, const std::string& column, const std::string& form) {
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
            if (isGame_)
                generated_ += "    if (::hook<" + pointer + "> && TakesHook(::hook<" + pointer +
                              ">, this)) [[unlikely]] return CallHook<void>(::hook<" + pointer + ">, this, message);\n";
            generated_ += "    ::ReadKeys(this, message);\n}\n";
        }
    }

    void WriteTable() {
        out_ << "const RootedTemplate templates_" << name_ << "[] = {" << templates_ << "{}};\n";
        out_ << "const TypeTable table_" << name_ << "{\n    .name = \"" << ScriptName(info_->name) << "\",\n";
        if (isObject_ && info_->name != "Object") out_ << "    .base = &TypeOf<" << info_->base << ">(),\n";
        if (isObject_ && fields_) out_ << "    .fields = fields_" << name_ << ",\n";
        if (statics_) out_ << "    .statics = statics_" << name_ << ",\n";
        if (methods_) out_ << "    .methods = methods_" << name_ << ",\n";
        if (constructors_) out_ << "    .constructors = constructors_" << name_ << ",\n";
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

private:
    const HeaderModel& model_;
    std::ostringstream& out_;
    const ClassInfo* info_ = nullptr;
    std::string name_, templates_;
    bool isGame_ = false, isObject_ = false, isComponent_ = false, canMake_ = false;
    bool hasKeys_ = false, hasColumns_ = false, hasWrites_ = false;
    int fields_ = 0, statics_ = 0, methods_ = 0, constructors_ = 0;
};

/// Classes that a text mentions: the tables need some of them whole.
void CollectNames(const std::string& type, std::set<std::string>& names) {
    std::string name;
    for (char c : type + " ") {
        if (std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == ':') name += c;
        else if (!name.empty()) names.insert(std::move(name)), name.clear();
    }
}
}

bool IsGame(const std::string& file) { return file.rfind("client/", 0) == 0; }

std::string WriteTables(const HeaderModel& model, const std::vector<std::string>& headers) {
    std::set<std::string> wanted(headers.begin(), headers.end()), included = wanted, mentioned;
    auto chosen = [&](const auto& info) { return wanted.count(info.file) > 0; };
    for (const ClassInfo& info : model.classes) {
        if (!chosen(info)) continue;
        for (const FieldInfo& field : info.fields)
            if (field.supported) CollectNames(field.type, mentioned);
        for (const MethodInfo& method : info.methods)
            if (method.supported) {
                CollectNames(method.result, mentioned);
                for (const std::string& parameter : method.parameters) CollectNames(parameter, mentioned);
            }
    }
    for (const std::string& name : mentioned)
        if (const ClassInfo* info = model.Find(name)) included.insert(info->file);

    std::ostringstream out;
    out << "#include \"engine/reflect/Tables.h\"\n#include \"engine/script/CallHook.h\"\n";
    for (const std::string& header : included) out << "#include \"" << header << "\"\n";
    out << "\nusing namespace detail;\n\nnamespace {\n";
    Writer writer(model, out);
    for (const EnumInfo& info : model.enums)
        if (chosen(info)) writer.Write(info);
    for (const ClassInfo& info : model.classes)
        if (chosen(info)) writer.Write(info);
    out << "}\n\n" << writer.generated_;
    return out.str();
}

std::string WriteMethods(const HeaderModel& model) {
    std::string lines;
    for (const ClassInfo& info : model.classes) {
        if (!IsGame(info.file)) continue;
        for (const MethodInfo& method : info.methods) {
            lines += info.name + "::" + method.name;
            if (method.isStatic) lines += " static";
            if (method.overloaded) lines += " overloaded";
            bool isValue = !method.isStatic && !model.Derives(info.name, "Object");  // scripts cannot hold its `this`
            if (!method.supported || isValue) lines += " closed";
            lines += "\n";
        }
    }
    return lines;
}
