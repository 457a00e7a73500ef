#pragma once

#include "engine/prelude.h"

class MyDateTime;

/// What the screens of the camp war draw alike.
class CampLook {
public:
    // How the names of a camp's pictures end.
    static constexpr const char* BattleGround = "1";
    static constexpr const char* MapGround = "2";
    static constexpr const char* House = "3";
    static constexpr const char* Ruin = "4";
    static constexpr const char* Emblem = "5";
    static constexpr const char* Pennant = "6";
    static constexpr const char* Flag = "7";
    static constexpr const char* Glow = "7-guang";

    /// One of a camp's pictures at its own size; a camp that the table lacks leaves the old one.
    static void ShowPicture(Ref<Image> image, int camp, std::string ending);
    static std::string NameOf(int camp);
    /// Both camps' names, and beside them whose side each is.
    static void ShowSides(Ref<Label> name1, Ref<Label> side1, Ref<Label> name2, Ref<Label> side2);
    /// Two scores in percent of their sum. The larger is rounded up, the first of equal ones too, the other down.
    static void ShowShares(Ref<Label> firstShare, int64_t first, Ref<Label> secondShare, int64_t second);
    /// The player's place in the last ranking: a number among the best, else its band, else the text of `unrankedKey`.
    static std::string OwnPlace(std::string unrankedKey);
    /// "3:05:09", without whole days. `clock` is of zone 0 and keeps the time.
    static std::string TimeLeft(Ref<MyDateTime> clock, int64_t seconds);
    /// The evening's next fight behind a caption; the label is hidden while none is ahead.
    static void ShowNextFight(Ref<Label> label, Ref<MyDateTime> clock, std::string caption);
};
