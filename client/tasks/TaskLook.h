#pragma once

#include "engine/prelude.h"

class StaticTitleVo;

/// What the screens of tasks, achievements and titles draw alike.
class TaskLook {
public:
    /// "3/5" and the bar's share of it. A target of 0 leaves the bar empty.
    static void ShowProgress(Ref<Label> label, Ref<Sprite> bar, int reached, int target);
    /// One of the achievement pictures, at its own size.
    static void ShowTitle(Ref<Image> image, std::string picture);
    /// As many of the title's bonuses as there are slots; none without a title.
    static void ShowBonuses(Ref<StaticTitleVo> title, RefList<Sprite> icons, RefList<Label> values);
};
