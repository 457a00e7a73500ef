#pragma once

#include "engine/prelude.h"

/// The pictures of one tour file, numbered in their order, and overview sheets with eight of them at half size.
class Album {
public:
    /// Every file's name starts with `prefix`. Without a folder the pictures are only drawn.
    Album(std::string folder, std::string prefix);
    ~Album();

    void Add(const std::string& name);

private:
    void AddToSheet(const Ref<Picture>& picture);
    void SaveSheet();

    std::string folder_, prefix_;
    int count_ = 0;
    std::string sheet_;  // RGBA
    int cellWidth_ = 0, cellHeight_ = 0;
};
