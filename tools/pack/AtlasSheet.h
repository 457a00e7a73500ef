#pragma once

#include "tools/pack/Recipe.h"

#include <map>
#include <string>
#include <vector>

/// Lays drawn sprites side by side and writes them as one atlas: the index, then the picture.
class AtlasSheet {
public:
    /// Several names may share one picture.
    void Add(const std::vector<std::string>& names, Art art);
    std::string Write();

private:
    /// Between neighbours, so that a scaled sprite shows nothing of them.
    static constexpr int Gap = 2;

    struct Sprite {
        std::vector<std::string> names;
        Art art;
        int x = 0, y = 0;
    };
    std::vector<Sprite> sprites_;
};
