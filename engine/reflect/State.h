#pragma once

#include "engine/reflect/Marks.h"
#include "engine/reflect/Type.h"

#include <functional>
#include <optional>

/// What a piece of state can live as long as, the shortest first.
enum class Lifetime : uint8_t {
    Link,  // the connection to the server
    Scene,
    Player,  // while the same account plays on the same server
    Run,
    Device  // it is also stored
};

// ---- marks

/// The field lives as long as this, and starts anew after it. Without the mark it lives as long as its object; a static
/// field then lives as long as the run.
#define LIVES_WITH(lifetime) MARK("lives-with:" #lifetime)
/// A method of the object in this field takes that message of the server, before anybody hears of it.
#define TAKES(message, method) MARK("takes:" #message "|" #method)
/// The object in this field is filled from that file.
#define LOADED_FROM(file) MARK("loaded-from:" file)

// ---- what `tools/reflect` made of them

struct MarkedLifetime {
    const char* field;
    Lifetime lifetime;
};

struct MessageTaker {
    int message;
    void (*take)(Object& owner, const Ref<Json>& message);
};

struct LoadedField {
    const char* field;
    const char* file;
};

struct StateTable {
    std::span<const MarkedLifetime> lifetimes;
    std::span<const MessageTaker> takers;
    std::span<const LoadedField> loaded;

    /// An empty one for a class without such marks.
    static const StateTable& Of(const Type& type);
    static bool Register(const Type& type, const StateTable& table);

    std::optional<Lifetime> Find(std::string_view field) const;
};

/// Copies the fields whose marked lifetime fits, from one object to another of the same class.
void CopyState(Object& from, Object& to, const std::function<bool(Lifetime)>& fits);
/// All static fields that lived as long as this get their first values back.
void EndStatics(Lifetime ended);
