#include "tools/reflect/Weaver.h"

#include <cctype>
#include <cstring>
#include <optional>
#include <set>
#include <sstream>
#include <utility>
#include <vector>

namespace {
bool IsNamePart(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }

std::string Trim(const std::string& text) {
    size_t from = text.find_first_not_of(" \t\r\n");
    if (from == std::string::npos) return "";
    return text.substr(from, text.find_last_not_of(" \t\r\n") - from + 1);
}

/// The source with comments, texts and preprocessor lines blanked out, every other byte at its place.
std::string Blanked(const std::string& source) {
    std::string plain = source;
    auto blank = [&](size_t from, size_t to) {
        for (size_t i = from; i < to && i < plain.size(); ++i)
            if (plain[i] != '\n') plain[i] = ' ';
    };
    bool lineStart = true;
    for (size_t i = 0; i < source.size();) {
        char c = source[i];
        size_t end = i + 1;
        if (c == '/' && source[i + 1] == '/') {
            end = source.find('\n', i);
            blank(i, end);
        } else if (c == '/' && source[i + 1] == '*') {
            end = source.find("*/", i) + 2;
            blank(i, end);
        } else if (c == '#' && lineStart) {
            end = i;
            do end = source.find('\n', end + 1);
            while (end != std::string::npos && source[end - 1] == '\\');
            blank(i, end);
        } else if (c == 'R' && source[i + 1] == '"' && (i == 0 || !IsNamePart(source[i - 1]))) {
            size_t open = source.find('(', i);
            end = source.find(")" + source.substr(i + 2, open - i - 2) + "\"", open) + open - i;
            blank(i, end);
        } else if (c == '"' || (c == '\'' && (i == 0 || !std::isdigit(static_cast<unsigned char>(source[i - 1]))))) {
            while (end < source.size() && source[end] != c) end += source[end] == '\\' ? 2 : 1;
            ++end;
            blank(i + 1, end - 1);
        }
        if (end == std::string::npos) break;
        if (!std::isspace(static_cast<unsigned char>(c))) lineStart = false;
        if (source.find('\n', i) < end) lineStart = true;
        i = end;
    }
    return plain;
}

size_t Closing(const std::string& text, size_t open) {
    char from = text[open], to = from == '{' ? '}' : from == '(' ? ')' : '>';
    int depth = 0;
    for (size_t i = open; i < text.size(); ++i) {
        if (text[i] == from) ++depth;
        else if (text[i] == to && --depth == 0) return i;
    }
    return text.size();
}

struct Parameter {
    std::string type;
    std::string name;  // empty when the source gives none
    size_t end;        // where a name can be put
};

std::vector<Parameter> Parameters(const std::string& plain, size_t open, size_t close) {
    static const std::set<std::string> typeWords = {"const", "unsigned", "signed", "int",   "long",
                                                    "short", "char",     "bool",   "float", "double"};
    std::vector<Parameter> parameters;
    int depth = 0;
    size_t from = open + 1;
    for (size_t i = from; i <= close; ++i) {
        char c = plain[i];
        if (c == '<' || c == '(' || c == '{') ++depth;
        if (i < close && (c == '>' || c == ')' || c == '}')) --depth;
        if (i != close && !(c == ',' && depth == 0)) continue;
        std::string text = plain.substr(from, i - from), type = Trim(text);
        from = i + 1;
        if (type.empty() || type == "void") continue;
        size_t nameStart = type.size();
        while (nameStart > 0 && IsNamePart(type[nameStart - 1])) --nameStart;
        std::string name = type.substr(nameStart), before = Trim(type.substr(0, nameStart));
        bool named =
            !name.empty() && !before.empty() && before.back() != ':' && before != "const" && !typeWords.count(name);
        parameters.push_back({named ? before : type, named ? name : "", i});
    }
    return parameters;
}

/// The definition of a method, as far as a hook has to know it.
struct Definition {
    std::string name;  // "Class::Method"
    std::string result;
    std::vector<Parameter> parameters;
    bool isConst;
    size_t body;  // its opening brace

    std::string Owner() const { return name.substr(0, name.rfind("::")); }
};

/// What begins at `start` and has its first brace at `body`; none when that is no method of a class.
std::optional<Definition> ReadDefinition(const std::string& plain, size_t start, size_t body) {
    size_t open = plain.find('(', start);
    if (open >= body) return std::nullopt;
    size_t nameEnd = open;
    while (nameEnd > start && std::isspace(static_cast<unsigned char>(plain[nameEnd - 1]))) --nameEnd;
    size_t nameStart = nameEnd;
    while (nameStart > start && (IsNamePart(plain[nameStart - 1]) || plain[nameStart - 1] == ':')) --nameStart;
    std::string name = plain.substr(nameStart, nameEnd - nameStart);
    std::string result = Trim(plain.substr(start, nameStart - start));
    if (name.find("::") == std::string::npos || result.starts_with("template")) return std::nullopt;
    size_t close = Closing(plain, open);
    bool isConst = plain.substr(close, body - close).find("const") != std::string::npos;
    return Definition{name, result, Parameters(plain, open, close), isConst, body};
}

/// The method's address; of several with one name it takes a cast to choose.
std::string Address(const Definition& method, const WovenMethod& info) {
    if (!info.overloaded) return "&" + method.name;
    std::string types;
    for (const Parameter& parameter : method.parameters) types += (types.empty() ? "" : ", ") + parameter.type;
    return "static_cast<" + method.result + " (" + (info.isStatic ? "" : method.Owner() + "::") + "*)(" + types + ")" +
           (method.isConst ? " const" : "") + ">(&" + method.name + ")";
}

/// The check that goes into the first line of the body. All parameters have names by then.
std::string HookCheck(const Definition& method, const WovenMethod& info) {
    std::string arguments;
    for (const Parameter& parameter : method.parameters)
        arguments += (arguments.empty() ? "&" : ", &") + parameter.name;
    const std::string self = info.isStatic ? "nullptr" : "this";
    const bool isTask = method.result == "Task";
    const std::string call = (isTask || method.result == "void" ? "RunHook" : "CallHook<" + method.result + ">") +
                             "(woven, " + self + ", {" + arguments + "})";
    return " if (Hook& woven = ::hook<" + Address(method, info) + ">; woven.filled && TakesHook(woven, " + self +
           ")) [[unlikely]] " + (isTask ? "{ " + call + "; co_return; }" : "return " + call + ";");
}
}

WovenMethods ReadMethods(const std::string& text) {
    WovenMethods methods;
    std::istringstream lines(text);
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string name, header, word;
        size_t count = 0;
        words >> name >> header >> count;
        WovenMethod& method = methods[{name, count}];
        method.header = header;
        ++method.unwoven;
        while (words >> word) {
            method.isStatic |= word == "static";
            method.overloaded |= word == "overloaded";
        }
    }
    return methods;
}

Registries ReadNames(const std::string& text) {
    Registries registries;
    std::istringstream lines(text);
    for (std::string header, owner, name, replacement, declaration; std::getline(lines, header, '\t');) {
        std::getline(lines, owner, '\t');
        std::getline(lines, name, '\t');
        std::getline(lines, replacement, '\t');
        std::getline(lines, declaration);
        const size_t end = name.find_last_of(":.") + 1;
        Registry& registry = registries[header];
        registry.owner = owner;
        registry.access = name.substr(0, end);
        registry.names[name.substr(end)] = {replacement, declaration};
    }
    return registries;
}

namespace {
/// False when the source uses the registry in a way that takes its header.
bool Replace(std::string& source, const Registry& registry, std::string& declarations) {
    const std::string plain = Blanked(source);
    const std::string root = registry.access.substr(0, registry.access.find_last_not_of(":.") + 1);
    auto isWord = [&](size_t at, size_t size) {
        return (at == 0 || (!IsNamePart(plain[at - 1]) && !std::strchr(".>:", plain[at - 1]))) &&
               !IsNamePart(plain[at + size]);
    };
    if (!registry.owner.empty() && registry.owner != root)
        for (size_t at = 0; (at = plain.find(registry.owner, at)) != std::string::npos; ++at)
            if (isWord(at, registry.owner.size())) return false;
    std::string result;
    std::set<std::string> declared;
    size_t written = 0;
    for (size_t at = 0; (at = plain.find(root, at)) != std::string::npos; ++at) {
        if (!isWord(at, root.size())) continue;
        const bool named = plain.compare(at, registry.access.size(), registry.access) == 0;
        if (!named && registry.owner.empty()) continue;  // an enumeration as a type
        size_t from = at + registry.access.size(), end = from;
        while (end < plain.size() && IsNamePart(plain[end])) ++end;
        auto name = registry.names.find(plain.substr(from, end - from));
        if (!named || name == registry.names.end()) return false;
        if (declared.insert(name->first).second) declarations += name->second.declaration;
        result += source.substr(written, at - written) + name->second.replacement;
        written = end;
    }
    source = result + source.substr(written);
    return true;
}
}

std::string Narrow(std::string source, const Registries& registries) {
    for (const auto& [header, registry] : registries) {
        const std::string include = "#include \"" + header + "\"";
        std::string declarations;
        if (source.find(include) == std::string::npos || !Replace(source, registry, declarations)) continue;
        source.replace(source.find(include), include.size(), declarations);
    }
    return source;
}

std::vector<std::string> FindUnwoven(const WovenMethods& methods) {
    std::vector<std::string> errors;
    for (const auto& [key, method] : methods)
        if (method.unwoven > 0)
            errors.push_back(method.header + ": error: no source of the client has a body for " + key.first +
                             " that a hook can be woven into");
    return errors;
}

std::string Weave(const std::string& source, const std::string& file, WovenMethods& methods) {
    const std::string plain = Blanked(source);
    std::string woven = "#include \"engine/script/CallHook.h\"\n#line 1 \"" + file + "\"\n";
    size_t written = 0, statement = 0;
    auto copyTo = [&](size_t to) {
        woven += source.substr(written, to - written);
        written = to;
    };
    for (size_t i = 0; i < plain.size(); ++i) {
        if (plain[i] == ';' || plain[i] == '}') statement = i + 1;
        if (plain[i] != '{') continue;
        const size_t start = std::exchange(statement, i + 1), body = i;
        const std::string head = Trim(plain.substr(start, body - start));
        if (head.starts_with("namespace") || head.starts_with("extern"))
            continue;  // what is inside is still at the top
        i = Closing(plain, body);
        statement = i + 1;

        std::optional<Definition> method = ReadDefinition(plain, start, body);
        if (!method) continue;
        auto known = methods.find({method->name, method->parameters.size()});
        if (known == methods.end() || method->result.ends_with('&')) continue;
        --known->second.unwoven;
        for (size_t p = 0; p < method->parameters.size(); ++p) {
            Parameter& parameter = method->parameters[p];
            if (!parameter.name.empty()) continue;
            parameter.name = "unnamed" + std::to_string(p);
            copyTo(parameter.end);
            woven += " " + parameter.name;
        }
        copyTo(body + 1);
        woven += HookCheck(*method, known->second);
    }
    copyTo(source.size());
    return woven;
}
