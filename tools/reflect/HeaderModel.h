#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

/// What `HeaderReader` found in the headers.
struct FieldInfo {
    std::string name;
    std::string type;  // as C++ writes it anywhere
    std::vector<std::string> marks;
    int line = 0;
    bool isStatic = false;
    bool isConstant = false;
    bool isPublic = true;
    bool supported = false;  // its type can travel in a value
    bool initializedWithNew = false;
    bool initializedWithThis = false;
    std::optional<long long> value;  // of a constant that is a whole number
};

struct MethodInfo {
    std::string name;
    std::string result;
    std::vector<std::string> parameters;
    size_t required = 0;  // how many of them have no default
    bool isStatic = false;
    bool isConst = false;
    bool isVirtual = false;
    bool isPure = false;
    bool isPublic = true;
    bool readsKeys = false;  // the build writes its body
    std::string sentAs;      // the same, for a request's constructor: the name of its number
    bool supported = false;
    bool overloaded = false;
    bool isInline = false;  // its body stands in the header
    bool notForScripts = false;
    bool markedProperty = false;
    int line = 0;
};

struct ClassInfo {
    std::string name;  // with the classes around it: "AStarPath::Map"
    std::string base;
    std::string file;  // as it is included
    std::vector<std::string> marks;
    std::vector<FieldInfo> fields;
    std::vector<MethodInfo> methods;
    std::vector<MethodInfo> constructors;
    bool isAbstract = false;
};

struct EnumInfo {
    std::string name;
    std::string file;
    std::vector<std::string> marks;
    std::vector<std::pair<std::string, long long>> values;
};

struct HeaderModel {
    std::vector<ClassInfo> classes;
    std::vector<EnumInfo> enums;

    const ClassInfo* Find(const std::string& name) const;
    /// True for the class itself and what derives from it.
    bool Derives(const std::string& name, const std::string& base) const;

    std::map<std::string, size_t> byName;
};
