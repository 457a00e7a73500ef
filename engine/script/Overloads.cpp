/*
 * Picks, among the overloads of a method or constructor, the one that a script's values fit best.
 * Pick and PickConstructor rank the candidates through RankOf, which cuts the text of the
 * parameter list apart with NextParameter and scores the given values with FitOf. The scores rest
 * on type names as the signature spells them. Nothing is kept between calls.
 */
#include "engine/script/Overloads.h"

#include "engine/base/Callback.h"
#include "engine/base/List.h"
#include "engine/base/MyDictionary.h"

#include <algorithm>
#include <tuple>

namespace {
// Points for one value, added up over all parameters. The gap between them leaves room for grades:
// 15 and 14 for number conversions, and one less for each step up to a base class.
constexpr int Exact = 16, Loose = 1, None = 0;

// Leaves the text as it was when it fails, so FitOf can try one start after the other.
bool TakeStart(std::string_view& text, std::string_view start) {
    if (!text.starts_with(start)) return false;
    text.remove_prefix(start.size());
    return true;
}

/// The nearer the parameter's class is to the object's own, the better.
int FitOfObject(const Object& object, std::string_view target) {
    // Lists and dictionaries match by kind alone. Their element types are not compared.
    if (target.starts_with("List<") || target == "ListBase")
        return dynamic_cast<const ListBase*>(&object) ? Exact : None;
    if (target.starts_with("MyDictionary<")) return dynamic_cast<const DictionaryBase*>(&object) ? Exact : None;
    // Signatures separate nested classes by "::", type names by a point: "Panel::Row" is looked
    // for as "Panel.Row".
    std::string name(target);
    for (size_t at; (at = name.find("::")) != std::string::npos;) name.replace(at, 2, ".");
    // The object's own class gives 16, its base 15, the next one 14. It stops at 2, so a named
    // base still beats the Loose of the fallback below.
    int fit = Exact;
    for (const Type* type = &object.GetType(); type; type = type->Base(), fit = std::max(fit - 1, Loose + 1))
        if (type->Name() == name) return fit;
    return target == "Object" ? Loose : None;
}

/// How well a parameter takes the value: `None` when it does not.
int FitOf(const Value& value, std::string_view parameter) {
    // Takes everything, but for one point, so an overload that names the value's kind wins.
    if (parameter == "Value") return Loose;
    if (parameter == "string") return value.Is<std::string>() ? Exact : value.IsNone() ? Loose : None;
    if (parameter == "bool") return value.Is<bool>() ? Exact : None;
    if (parameter.starts_with("Vector")) return value.Is<Vector3>() ? Exact : None;
    Object* object = value.ObjectOrNull();
    if (parameter.starts_with("Callback<")) return value.IsNone() || dynamic_cast<Callable*>(object) ? Exact : None;
    if (TakeStart(parameter, "Ref<") || TakeStart(parameter, "Weak<")) {
        // What is left of "Ref<Node>" is "Node>", so the bracket goes too.
        parameter.remove_suffix(1);
        while (parameter.ends_with(' ')) parameter.remove_suffix(1);
        return value.IsNone() ? Exact : object ? FitOfObject(*object, parameter) : None;
    }
    // An object fits a plain value type just when it is the box of that very type.
    if (object) return object->GetType().Name() == "Boxed<" + std::string(parameter) + ">" ? Exact : None;
    bool isReal = parameter == "float" || parameter == "double";
    if (value.Is<float>() || value.Is<double>()) return isReal ? Exact : Loose;
    // A whole number such as 5 gives 16 to int, 14 to float and 15 to other types such as int64,
    // so f(int64) is chosen before f(float).
    if (value.Is<int32_t>()) return parameter == "int" ? Exact : isReal ? Exact - 2 : Exact - 1;
    if (value.Is<int64_t>()) return parameter == "int64" ? Exact : isReal ? Exact - 2 : Loose;
    return None;
}

/// Cuts the next parameter off the list; commas inside of "<>" and "()" belong to its type.
std::string_view NextParameter(std::string_view& list) {
    // In "MyDictionary<int, string>, bool=" the first comma is at depth 1 and is passed over; the
    // second ends the parameter and goes together with the space after it. The last parameter has
    // no comma, hence the min.
    int depth = 0;
    size_t end = 0;
    for (; end < list.size() && (list[end] != ',' || depth); ++end) {
        if (list[end] == '<' || list[end] == '(') ++depth;
        if (list[end] == '>' || list[end] == ')') --depth;
    }
    std::string_view parameter = list.substr(0, end);
    list.remove_prefix(std::min(end + 2, list.size()));
    return parameter;
}

/// In the order in which they count.
struct Rank {
    bool isCallable = false;  // each value fits, and what is left out has a default
    bool hasCount = false;
    int fit = 0;
    int leftOut = 0;

    // Having the right count decides just between candidates that cannot be called. Otherwise the
    // sum of fits decides, then the fewer parameters left out: for one int, f(int) and f(int,
    // bool=) both have 16, and f(int) wins.
    bool operator<(const Rank& other) const {
        if (isCallable != other.isCallable) return other.isCallable;
        if (!isCallable && hasCount != other.hasCount) return other.hasCount;
        return std::tuple(fit, -leftOut) < std::tuple(other.fit, -other.leftOut);
    }
};

Rank RankOf(const Method& method, std::span<const Value> values) {
    int given = static_cast<int>(values.size());
    // Too many values rule a method out at once. For too few, the loop checks what is missing.
    Rank rank{given <= method.count, given == method.count, 0, std::max(method.count - given, 0)};
    std::string_view list = method.parameters;
    for (int i = 0; i < method.count; ++i) {
        std::string_view parameter = NextParameter(list);
        // The "=" at the end marks a default and must go before FitOf compares the type.
        bool hasDefault = parameter.ends_with('=');
        if (hasDefault) parameter.remove_suffix(1);
        // A reference that the method writes to may be left out, or be nil.
        bool isGiven = i < given && !(method.IsOut(i) && values[i].IsNone());
        int fit = isGiven ? FitOf(values[i], parameter) : 0;
        rank.isCallable &= isGiven ? fit != None : hasDefault || method.IsOut(i);
        rank.fit += fit;
    }
    return rank;
}
}

const Method* Overloads::Pick(const Type& type, std::string_view name, std::span<const Value> values, Call call) {
    const Method* best = nullptr;
    Rank bestRank;
    for (const Type* owner = &type; owner && owner->Table(); owner = owner->Base()) {
        for (const Method& method : owner->Table()->methods) {
            if (name != method.name) continue;
            // The object takes no part in the match. For a static method called with a point, the
            // first value is already an argument.
            bool hasObject = !values.empty() && (!method.isStatic || call == Call::WithColon);
            Rank rank = RankOf(method, values.subspan(hasObject));
            // Of equal ranks, the first one found stays.
            if (best && !(bestRank < rank)) continue;
            best = &method;
            bestRank = rank;
        }
        if (bestRank.isCallable) break;  // as in C++, the nearest class counts
    }
    return best;
}

const Method* Overloads::PickConstructor(const Type& type, std::span<const Value> values) {
    const Method* best = nullptr;
    Rank bestRank;
    for (const Method& constructor : type.Table()->constructors) {
        Rank rank = RankOf(constructor, values);
        // Forms that neither fit nor have the right count are dropped, so null tells the caller
        // that the count is wrong.
        if (!rank.isCallable && !rank.hasCount) continue;
        if (best && !(bestRank < rank)) continue;
        best = &constructor;
        bestRank = rank;
    }
    return best;
}
