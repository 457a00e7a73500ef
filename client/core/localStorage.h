#pragma once

#include "engine/prelude.h"

/// Small texts that the device keeps by their keys, and the file helpers of `Tools`.
class localStorage {
public:
    /// "" for a missing key.
    static std::string getItem(std::string key);
    static void setItem(std::string key, std::string value);
    /// A stored JSON text. What is missing or damaged reads as an empty object or array.
    static Ref<Json> getObject(std::string key);
    static Ref<Json> getArray(std::string key);

    static void CreateFile(std::string folder, std::string name, std::string text);
    static void DeleteFile(std::string folder, std::string name);
    static Ref<List<std::string>> LoadFile(std::string folder, std::string name);
};
