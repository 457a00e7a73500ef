#pragma once

#include "engine/prelude.h"

class AdVideoPlayer;
class DropItem;

/// What the screens with rewarded videos share.
class Videos {
public:
    static constexpr int DailyViews = 5;
    static constexpr float Cooldown = 5;
    // The vouchers that the two boxes cost.
    static constexpr int SmallBox = 10;
    static constexpr int LargeBox = 100;

    /// The watch vouchers in the bag.
    static int Vouchers();
    static void ShowViewRewards(RefList<DropItem> cells);
    /// All that a box may hold.
    static void ShowBoxRewards(RefList<DropItem> cells);

    /// Plays a video, or tells that there is none.
    static void Play(Ref<AdVideoPlayer> player);
    /// One frame of the play button's cooldown: shows it, and gives the seconds that are left.
    static float CoolDown(float left, Ref<Node> button, Ref<Node> group, Ref<Label> seconds);
    /// One of the videos' effects, for a second.
    static void Flash(std::string name, Ref<Node> parent, Vector3 position);
};
