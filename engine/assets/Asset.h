#pragma once

#include "engine/base/Object.h"

#include <string>

/// Something loaded from a package or from the built-in store: a picture, a text, a clip, a template.
class Asset : public Object {
public:
    /// The file's name without folder and extension.
    std::string name;
};

/// A text file: a config table, a script, a notice.
class TextAsset : public Asset {
public:
    std::string text;
    /// The package it came in, and the signature that lay beside it. Both are empty for what ships inside the app.
    std::string package;
    std::string signature;
};
