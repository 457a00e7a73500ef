/*
 * Parses the given headers with libclang as one source held in memory and turns what it finds into
 * a `HeaderModel`. `ReadHeaders` builds that source and ends the program on errors; then `Reader`
 * walks the top level and, from class to class, the nested scopes. Class templates are kept aside
 * as patterns, whose fields and base go to the classes that derive from them. C++ wants a base
 * complete before it is derived from, so the pattern is there in time. All texts are copied out of
 * libclang, so the model outlives the parsed unit.
 */
#include "tools/reflect/HeaderReader.h"

#include "engine/reflect/Type.h"

#include <clang-c/Index.h>

#include <cstdio>
#include <cstdlib>
#include <functional>
#include <set>

namespace {
// The caller owns a `CXString`: its characters are copied before it is disposed of, and a null
// text becomes an empty one.
std::string Take(CXString text) {
    const char* characters = clang_getCString(text);
    std::string result = characters ? characters : "";
    clang_disposeString(text);
    return result;
}

// Goes through the direct children only; callers that want more recurse themselves. The function
// travels as a bare pointer, which is enough because libclang calls it only until
// `clang_visitChildren` returns.
void Visit(CXCursor cursor, const std::function<void(CXCursor)>& visit) {
    clang_visitChildren(
        cursor,
        [](CXCursor child, CXCursor, CXClientData data) {
            (*static_cast<const std::function<void(CXCursor)>*>(data))(child);
            return CXChildVisit_Continue;
        },
        const_cast<void*>(static_cast<const void*>(&visit)));
}

std::vector<std::string> MarksOf(CXCursor cursor) {
    std::vector<std::string> marks;
    Visit(cursor, [&](CXCursor child) {
        if (clang_getCursorKind(child) == CXCursor_AnnotateAttr) marks.push_back(Take(clang_getCursorSpelling(child)));
    });
    return marks;
}

// Climbs the semantic parents up to the translation unit, so a `Map` inside `AStarPath` becomes
// "AStarPath::Map".
std::string QualifiedName(CXCursor cursor) {
    std::string name = Take(clang_getCursorSpelling(cursor));
    CXCursor parent = clang_getCursorSemanticParent(cursor);
    CXCursorKind kind = clang_getCursorKind(parent);
    if (kind == CXCursor_TranslationUnit || clang_Cursor_isNull(parent)) return name;
    return QualifiedName(parent) + "::" + name;
}

// The expansion location gives a declaration made by a macro the line where the macro is used.
int LineOf(CXCursor cursor) {
    unsigned line;
    clang_getExpansionLocation(clang_getCursorLocation(cursor), nullptr, &line, nullptr, nullptr);
    return static_cast<int>(line);
}

// The canonical type has its aliases resolved. Texts compared elsewhere, such as
// "std::basic_string<char>", rely on this.
std::string Spelling(CXType type) { return Take(clang_getTypeSpelling(clang_getCanonicalType(type))); }

bool StartsWith(const std::string& text, const char* start) { return text.rfind(start, 0) == 0; }

/// Types that `Value` can carry; everything else stays C++'s own business.
bool IsSupported(CXType type, bool asParameter) {
    type = clang_getCanonicalType(type);
    // A reference passes as a parameter or a method's result, but not as a field. Its target is
    // then checked as a plain value, so a reference to a string view is refused.
    if (type.kind == CXType_LValueReference) {
        CXType target = clang_getPointeeType(type);
        // The game's own methods may give back results through a reference.
        return asParameter && IsSupported(target, false);
    }
    // Relies on the order of libclang's enumeration, where the built-in arithmetic types stand
    // between these two.
    if (type.kind >= CXType_Bool && type.kind <= CXType_LongDouble) return type.kind != CXType_LongDouble;
    if (type.kind == CXType_Enum) return true;
    if (type.kind != CXType_Record) return false;
    std::string name = Take(clang_getTypeSpelling(type));
    if (StartsWith(name, "const ")) name = name.substr(6);
    static const std::set<std::string> values = {
        "std::basic_string<char>", "Value", "Vector2", "Vector3", "Color", "Region", "Curve"};
    if (values.count(name)) return true;
    if (asParameter && name == "std::basic_string_view<char>") return true;
    if (StartsWith(name, "Ref<") || StartsWith(name, "Weak<")) return name.find("detail::") == std::string::npos;
    // A callback is as good as its signature: the result must be void or a supported value, and
    // the arguments follow the rules for parameters.
    if (StartsWith(name, "Callback<")) {
        CXType signature = clang_Type_getTemplateArgumentAsType(type, 0);
        CXType result = clang_getResultType(signature);
        if (result.kind != CXType_Void && !IsSupported(result, false)) return false;
        for (int i = 0; i < clang_getNumArgTypes(signature); ++i)
            if (!IsSupported(clang_getArgType(signature, i), true)) return false;
        return true;
    }
    return false;
}

// A default argument shows up as an expression among the parameter's children.
bool HasDefault(CXCursor parameter) {
    bool found = false;
    Visit(parameter, [&](CXCursor child) { found |= clang_isExpression(clang_getCursorKind(child)) != 0; });
    return found;
}

// Searches the whole tree below the field, since `this` or `New` may be nested in casts and calls.
// The flags are only ever switched on, so one hit anywhere is enough.
void ReadInitializer(CXCursor cursor, FieldInfo& field) {
    Visit(cursor, [&](CXCursor child) {
        CXCursorKind kind = clang_getCursorKind(child);
        field.initializedWithThis |= kind == CXCursor_CXXThisExpr;
        field.initializedWithNew |= kind == CXCursor_DeclRefExpr && Take(clang_getCursorSpelling(child)) == "New";
        ReadInitializer(child, field);
    });
}

class Reader {
public:
    // The root is cut off paths as a plain prefix, so it has to end with a slash: with "src/",
    // "src/client/A.h" becomes "client/A.h".
    Reader(std::string root, HeaderModel& model) : root_(std::move(root)), model_(model) {}

    void ReadScope(CXCursor scope) {
        // Namespaces are not entered, so classes inside them stay out of the model. Forward
        // declarations and specializations of templates are skipped too.
        Visit(scope, [this](CXCursor cursor) {
            CXCursorKind kind = clang_getCursorKind(cursor);
            bool isClass = kind == CXCursor_ClassDecl || kind == CXCursor_StructDecl;
            if (kind == CXCursor_ClassTemplate) return ReadClassTemplate(cursor);
            if (!isClass && kind != CXCursor_EnumDecl) return;
            if (!clang_isCursorDefinition(cursor)) return;
            if (!clang_Cursor_isNull(clang_getSpecializedCursorTemplate(cursor))) return;
            std::string file = FileOf(cursor);
            std::string name = Take(clang_getCursorSpelling(cursor));
            // Unnamed types have an empty spelling or a description with spaces, depending on
            // libclang; neither can be named in a table.
            if (file.empty() || name.empty() || name.find(' ') != std::string::npos) return;
            if (isClass) ReadClass(cursor, file);
            else ReadEnum(cursor, file);
        });
    }

private:
    /// The file as it is included; empty for headers of the system and of libraries.
    std::string FileOf(CXCursor cursor) {
        CXFile file;
        clang_getExpansionLocation(clang_getCursorLocation(cursor), &file, nullptr, nullptr, nullptr);
        std::string name = Take(clang_getFileName(file));
        return StartsWith(name, root_.c_str()) ? name.substr(root_.size()) : "";
    }

    /// A class template has no table of its own. Classes that derive from one get its fields and its base.
    void ReadClassTemplate(CXCursor cursor) {
        if (FileOf(cursor).empty()) return;
        PatternInfo pattern;
        // The parameters are visited before the fields, so their number is known when a field of
        // the bare parameter's type is judged.
        Visit(cursor, [&](CXCursor member) {
            CXCursorKind kind = clang_getCursorKind(member);
            if (kind == CXCursor_TemplateTypeParameter)
                pattern.parameters.push_back(Take(clang_getCursorSpelling(member)));
            if (kind == CXCursor_CXXBaseSpecifier && pattern.base.empty())
                pattern.base = Take(clang_getTypeSpelling(clang_getCursorType(member)));
            if (kind != CXCursor_FieldDecl || clang_getCXXAccessSpecifier(member) != CX_CXXPublic) return;
            FieldInfo field;
            field.name = Take(clang_getCursorSpelling(member));
            // The type is kept as written, not canonical: `TakePattern` needs the parameter's name
            // in it to replace.
            field.type = Take(clang_getTypeSpelling(clang_getCursorType(member)));
            // A bare parameter stands for a value, such as a tween's `from`.
            field.supported = StartsWith(field.type, "Ref<") || StartsWith(field.type, "RefList<") ||
                              (pattern.parameters.size() == 1 && field.type == pattern.parameters[0]);
            pattern.fields.push_back(std::move(field));
        });
        patterns_[Take(clang_getCursorSpelling(cursor))] = std::move(pattern);
    }

    void TakePattern(ClassInfo& info) {
        // For the base "Base<Vector2>", `open` is 4 and the argument is the 13 - 4 - 2 = 7
        // characters "Vector2"; a field of type "Ref<T>" then becomes "Ref<Vector2>". Only
        // templates with exactly one type parameter are taken over.
        size_t open = info.base.find('<');
        auto found = patterns_.find(info.base.substr(0, open));
        if (open == std::string::npos || found == patterns_.end() || found->second.parameters.size() != 1) return;
        std::string argument = info.base.substr(open + 1, info.base.size() - open - 2);
        const std::string& parameter = found->second.parameters[0];
        for (FieldInfo field : found->second.fields) {
            // Goes on behind the inserted argument, so that a parameter's name within the argument
            // is not replaced again.
            for (size_t at = 0; (at = field.type.find(parameter, at)) != std::string::npos; at += argument.size())
                field.type.replace(at, parameter.size(), argument);
            info.fields.push_back(std::move(field));
        }
        // The template itself is not in the model. With its base put in its place, `Derives` can
        // follow the chain past it.
        info.base = found->second.base;
    }

    void ReadEnum(CXCursor cursor, const std::string& file) {
        EnumInfo info{QualifiedName(cursor), file, MarksOf(cursor), {}};
        Visit(cursor, [&](CXCursor child) {
            if (clang_getCursorKind(child) == CXCursor_EnumConstantDecl)
                info.values.push_back({Take(clang_getCursorSpelling(child)), clang_getEnumConstantDeclValue(child)});
        });
        model_.enums.push_back(std::move(info));
    }

    void ReadClass(CXCursor cursor, const std::string& file) {
        ClassInfo info;
        info.name = QualifiedName(cursor);
        info.file = file;
        info.marks = MarksOf(cursor);
        info.isAbstract = clang_CXXRecord_isAbstract(cursor);
        std::multiset<std::string> names;  // of all methods: a template overloads too
        Visit(cursor, [&](CXCursor member) {
            bool isPublic = clang_getCXXAccessSpecifier(member) == CX_CXXPublic;
            switch (clang_getCursorKind(member)) {
                case CXCursor_CXXBaseSpecifier:
                    // Only the first base counts; the model knows single inheritance.
                    if (info.base.empty()) info.base = Spelling(clang_getCursorType(member));
                    break;
                case CXCursor_FieldDecl:
                case CXCursor_VarDecl: ReadField(member, isPublic, info); break;
                case CXCursor_CXXMethod: ReadMethod(member, isPublic, info); break;
                case CXCursor_Constructor: ReadConstructor(member, isPublic, info); break;
                case CXCursor_FunctionTemplate: names.insert(Take(clang_getCursorSpelling(member))); break;
                default: break;
            }
        });
        // Needs the base, which is known only after the visit. The pattern's fields therefore
        // follow the class's own.
        TakePattern(info);
        for (const MethodInfo& method : info.methods) names.insert(method.name);
        for (MethodInfo& method : info.methods) method.overloaded |= names.count(method.name) > 1;
        // The index the class is about to get, so this must precede the push. Indices stay right
        // when the vector moves its elements.
        model_.byName[info.name] = model_.classes.size();
        model_.classes.push_back(std::move(info));
        ReadScope(cursor);
    }

    void ReadField(CXCursor member, bool isPublic, ClassInfo& info) {
        FieldInfo field;
        CXType type = clang_getCursorType(member);
        field.name = Take(clang_getCursorSpelling(member));
        field.isStatic = clang_getCursorKind(member) == CXCursor_VarDecl;
        field.isConstant = clang_isConstQualifiedType(clang_getCanonicalType(type));
        field.type = Spelling(type);
        // Constness is kept in `isConstant` instead, so that "const int" and "int" share one type
        // name.
        if (StartsWith(field.type, "const ")) field.type = field.type.substr(6);
        field.isPublic = isPublic;
        // A bit field has no address or offset that a table could hold.
        field.supported = !field.name.empty() && !clang_Cursor_isBitField(member) && IsSupported(type, false);
        // The canonical type is "const char *const". The cut above took the const of the
        // characters, not that of the pointer, which leaves this text.
        if (field.isStatic && field.isConstant && field.type == "char *const") {  // a text constant
            field.type = "const char *";
            field.supported = true;
        }
        field.marks = MarksOf(member);
        ReadInitializer(member, field);
        // Constants are worked out only for marked classes, whose marks `ReadClass` has read
        // before its members. Whatever is no whole number leaves `value` empty.
        if (field.isStatic && field.isConstant && !info.marks.empty()) {
            CXEvalResult result = clang_Cursor_Evaluate(member);
            if (clang_EvalResult_getKind(result) == CXEval_Int) field.value = clang_EvalResult_getAsLongLong(result);
            clang_EvalResult_dispose(result);
        }
        field.line = LineOf(member);
        // A declaration such as `int a, b;` puts its mark on both names, which shows as two
        // neighbours on one line.
        if (!info.fields.empty() && !field.marks.empty() && info.fields.back().line == field.line) {
            std::fprintf(stderr, "%s:%d: two marked fields on one line: the marks would count for both\n",
                         info.file.c_str(), field.line);
            std::exit(1);
        }
        info.fields.push_back(std::move(field));
    }

    void ReadMethod(CXCursor member, bool isPublic, ClassInfo& info) {
        MethodInfo method;
        method.name = Take(clang_getCursorSpelling(member));
        if (StartsWith(method.name, "operator") || clang_CXXMethod_isDefaulted(member)) return;
        if (clang_getCursorAvailability(member) == CXAvailability_NotAvailable) return;  // deleted
        CXType result = clang_getCursorResultType(member);
        method.result = Spelling(result);
        method.isStatic = clang_CXXMethod_isStatic(member);
        method.isConst = clang_CXXMethod_isConst(member);
        method.isVirtual = clang_CXXMethod_isVirtual(member);
        method.isPure = clang_CXXMethod_isPureVirtual(member);
        method.isPublic = isPublic;
        // Void and `Task` are let through although no `Value` carries them; the tables treat both
        // as no result. `ReadParameters` can only take this flag away, so it must be set first.
        method.supported = result.kind == CXType_Void || method.result == "Task" || IsSupported(result, true);
        method.isInline = clang_Cursor_isFunctionInlined(member);
        method.line = LineOf(member);
        for (const std::string& mark : MarksOf(member)) {
            method.readsKeys |= mark == "reads-keys";
            method.notForScripts |= mark == "not-for-scripts";
            method.markedProperty |= mark == "property";
        }
        ReadParameters(member, method);
        info.methods.push_back(std::move(method));
    }

    void ReadConstructor(CXCursor member, bool isPublic, ClassInfo& info) {
        if (clang_CXXConstructor_isCopyConstructor(member) || clang_CXXConstructor_isMoveConstructor(member)) return;
        MethodInfo constructor;
        constructor.isPublic = isPublic;
        constructor.supported = true;
        constructor.line = LineOf(member);
        for (const std::string& mark : MarksOf(member))
            if (StartsWith(mark, "sent-as:")) constructor.sentAs = mark.substr(mark.find(':') + 1);
        ReadParameters(member, constructor);
        info.constructors.push_back(std::move(constructor));
    }

    void ReadParameters(CXCursor member, MethodInfo& method) {
        for (int i = 0; i < clang_Cursor_getNumArguments(member); ++i) {
            CXCursor parameter = clang_Cursor_getArgument(member, static_cast<unsigned>(i));
            CXType type = clang_getCursorType(parameter);
            method.parameters.push_back(Spelling(type));
            // Ends as the place of the last parameter without a default: for `(int a, int b = 1)`
            // it is set to 1 at `a` and stays 1.
            if (!HasDefault(parameter)) method.required = method.parameters.size();
            method.supported &= IsSupported(type, true);
        }
        method.supported &= method.parameters.size() <= Method::MaxParameters;
        method.supported &= !clang_isFunctionTypeVariadic(clang_getCursorType(member));
    }

    // What is kept of a class template until a class derives from it. The field types still
    // contain the parameter's name.
    struct PatternInfo {
        std::vector<std::string> parameters;
        std::string base;
        std::vector<FieldInfo> fields;
    };

    std::string root_;
    HeaderModel& model_;
    std::map<std::string, PatternInfo> patterns_;
};
}

// Null for names the model lacks, such as bases from libraries. The pointer goes into `classes`
// and holds only until that vector changes.
const ClassInfo* HeaderModel::Find(const std::string& name) const {
    auto found = byName.find(name);
    return found == byName.end() ? nullptr : &classes[found->second];
}

// Follows the bases by name until one is not in the model. A class that is not in the model
// derives from nothing, not even from itself.
bool HeaderModel::Derives(const std::string& name, const std::string& base) const {
    for (const ClassInfo* info = Find(name); info; info = Find(info->base))
        if (info->name == base) return true;
    return false;
}

HeaderModel ReadHeaders(const std::string& root, const std::vector<std::string>& headers,
                        const std::vector<std::string>& compilerArguments) {
    // One source that includes all headers, so what they share is parsed once. It exists only in
    // memory, and `unsaved` points into these strings, which must live until the parse is over.
    std::string all;
    for (const std::string& header : headers) all += "#include \"" + header + "\"\n";
    std::string allName = root + "all-headers.cpp";
    CXUnsavedFile unsaved{allName.c_str(), all.c_str(), all.size()};

    std::vector<const char*> arguments = {"-xc++", "-std=c++20", "-DREFLECT", "-Wno-everything"};
    std::string include = "-I" + root;
    arguments.push_back(include.c_str());
    for (const std::string& argument : compilerArguments) arguments.push_back(argument.c_str());

    CXIndex index = clang_createIndex(0, 0);
    CXTranslationUnit unit = nullptr;
    // Bodies are skipped because only declarations are read. Going on after a fatal error, such as
    // a missing include, lets one run report the errors of other headers too.
    clang_parseTranslationUnit2(index, allName.c_str(), arguments.data(), static_cast<int>(arguments.size()), &unsaved,
                                1, CXTranslationUnit_SkipFunctionBodies | CXTranslationUnit_KeepGoing, &unit);
    if (!unit) {
        std::fprintf(stderr, "the headers could not be read\n");
        std::exit(1);
    }
    bool failed = false;
    for (unsigned i = 0; i < clang_getNumDiagnostics(unit); ++i) {
        CXDiagnostic diagnostic = clang_getDiagnostic(unit, i);
        if (clang_getDiagnosticSeverity(diagnostic) >= CXDiagnostic_Error) {
            std::fprintf(stderr, "%s\n",
                         Take(clang_formatDiagnostic(diagnostic, clang_defaultDiagnosticDisplayOptions())).c_str());
            failed = true;
        }
        clang_disposeDiagnostic(diagnostic);
    }
    if (failed) std::exit(1);

    HeaderModel model;
    Reader(root, model).ReadScope(clang_getTranslationUnitCursor(unit));
    // The unit goes before the index it was made in. Nothing in the model points into either.
    clang_disposeTranslationUnit(unit);
    clang_disposeIndex(index);
    return model;
}
