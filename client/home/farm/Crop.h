#pragma once

#include "client/core/ListeningComponent.h"

/// The kinds of crop, which are reward types, and what a field's end time means.
class Crop {
public:
    // End times that are no times.
    static constexpr int64_t EMPTY = 0;
    static constexpr int64_t DRAWN = INT64_MAX;  // chosen, not planted yet

    static bool IsPlanted(int64_t endTime);
    static bool IsRipe(int64_t endTime);
    /// The ten reward types, by their slot in the farm's rows of icons.
    static Ref<List<int>> Types();
    /// 0 for a type that is no crop.
    static int SlotOf(int type);
    /// Empty for a type that is no crop.
    static std::string PictureName(int type);
    static int TypeOf(std::string reward);
    static std::string RipePicture(int type);
    /// Seedling, growing or ripe, as of now.
    static std::string PictureAt(int type, int64_t endTime);
};

/// An entry "type|id|count|weight" of what a field can grow or the pet can bring.
struct Odds {
    int type = 0;
    int weight = 0;

    /// In the order of the cell. What cannot be read has no weight.
    NOT_FOR_SCRIPTS static std::vector<Odds> ParseAll(std::string_view cell);
};

/// Soil with plants on it: the higher the field's level, the more of them.
class CropBed : public ListeningComponent {
public:
    CHILD Ref<Image> imgTuDi;
    CHILD Ref<Node> group2;
    CHILD Ref<Node> group4;
    CHILD Ref<Node> group6;
    CHILD Ref<Node> group8;
    CHILD Ref<Node> group9;
    Ref<Node> nowGroup;  // none while nothing is planted

    void ShowGroup(bool planted, int level);
    void ShowPlants(std::string picture);
};
