#pragma once

#include "engine/prelude.h"

/// Which languages the device has packages of, by their ids in the language table, and which one the next start takes.
class DeviceLanguages {
public:
    static inline const std::string ListKey = "LanguageList", ChosenKey = "nowLanguage";

    static Ref<List<int>> Ids();
    static bool Has(int id);
    static void Choose(int id);
    static bool IsChosen(int id);
};
