#pragma once

#include "engine/prelude.h"

class HeroIcon;
class MyDateTime;

/// What the screens of the arena and the three wars draw alike.
class WarLook {
public:
    static constexpr int EqualLevel = 150;  // of every hero in the plane war

    /// A hero's head; a template that the table lacks leaves the old picture.
    static void ShowHead(Ref<Image> image, int templateId);
    static void ShowHeadOrBlank(Ref<Image> image, int templateId);
    /// The head in the skin of the hero's awakening; without such a skin the old picture stays.
    static void ShowAwakened(Ref<Image> image, int templateId);
    /// Another player's heroes, of whom only the templates are known. Icons that are left over are hidden.
    static void ShowTeam(RefList<HeroIcon> icons, Ref<List<int>> templateIds, Ref<List<int>> awakened = nullptr);
    static Ref<List<int>> WithoutMainRole(Ref<List<int>> templateIds);

    /// The daily chest: grey when it was opened, and the effect in its place while it is ready.
    static void ShowChest(Ref<Sprite> chest, Ref<Node> effect, bool ready, bool opened);
    /// What a streak adds to a win; the table's last entry holds for all longer ones.
    static int StreakBonus(Ref<List<int>> bonuses, int streak);
    /// "1020(+20)", "980(-20)".
    static std::string ScoreText(int score, int before);
    /// Until the bets of a match open, then until they close: "05:07:09", without whole days. `clock` is of zone 0.
    static void ShowBettingTime(Ref<Label> caption, Ref<Label> time, Ref<MyDateTime> clock, int64_t opens,
                                int64_t closes);
};
