#pragma once

#include "engine/prelude.h"

class HeroVo;
class HuoBanVo;
class JiaYuanModel;

/// What the screens of a home agree on.
class Home {
public:
    // Whose home a panel shows.
    static constexpr int OWN = 0;
    static constexpr int VISITED = 1;
    // The kinds of map.
    static constexpr int YARD = 0;
    static constexpr int INTERIOR = 1;
    // The buildings.
    static constexpr int HOUSE = 1;
    static constexpr int FARM = 2;
    static constexpr int MONUMENT = 3;
    static constexpr int PET = 4;
    // The kinds of decoration.
    static constexpr int FURNITURE = 1;
    static constexpr int VISITORS_ITEM = 2;
    // Items of the bag.
    static constexpr int FIELD_SPEED_UP = 4200001;
    static constexpr int HOUSE_SPEED_UP = 4200002;
    static constexpr int PET_TREAT = 4200007;
    static constexpr int SUMMON_CARD = 4200008;
    static constexpr int MOVING_VOUCHER = 4200009;

    static constexpr int TOP_LEVEL = 50;
    // In milliseconds.
    static constexpr int64_t HALF_DAY = 43'200'000;
    static constexpr int64_t DAY = 2 * HALF_DAY;

    static Ref<JiaYuanModel> Of(int whose);
    /// By role id, which outlasts a renaming.
    static bool IsOwn(Ref<JiaYuanModel> home);
    /// A resident of the house who has worked for more than half a day.
    static bool IsReady(Ref<HuoBanVo> worker);
    static int ItemCount(int itemId);
    /// "Gold +500"; empty for a reward without a name.
    static std::string RewardLine(std::string reward);
    /// The hour of the day, minutes and seconds: "1:05:09".
    static std::string ClockText(int64_t seconds);

    /// A picture of the home's folder, at its own size.
    static void ShowPicture(Ref<Image> image, std::string name);
    static void ShowHead(Ref<Image> image, int heroId);
    static void ShowPurse(Ref<Label> gold, Ref<Label> diamonds);
};
