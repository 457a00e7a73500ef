#pragma once

#include "engine/prelude.h"

class ChengJiuVo;
class DropItem;
class StaticAchievementVo;

/// A reached achievement with its reward, and what is left of its chain. The layout for the end of a chain lacks the
/// parts of the further steps.
class AchievementProgressCell : public Component {
public:
    // The plates behind the three names.
    CHILD Ref<Widget> titleBg1;
    CHILD Ref<Widget> titleBg2;
    CHILD_OR_NONE Ref<Widget> titleBg3;
    CHILD Ref<Label> txtAchievement;
    CHILD Ref<Label> txtNextAchievement;
    CHILD_OR_NONE Ref<Label> txtFinalAchievement;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Label> txtDesc;
    CHILD_OR_NONE Ref<Label> nextDesc;
    CHILD_OR_NONE Ref<Label> txtFinalDesc;
    CHILD_OR_NONE Ref<Label> txtProgress;
    CHILD_OR_NONE Ref<Sprite> imgProgress;
    CHILD_OR_NONE Ref<Label> txtFinalProgress;
    CHILD_OR_NONE Ref<Sprite> imgFinalProgress;
    CHILD Ref<Image> imgIcon;  // the chain's title
    CHILDREN(3) RefList<Sprite> attIcons = NewList();
    CHILDREN(3) RefList<Label> attValues = NewList();
    // The rows of the next and of the final step, and what stands in them.
    CHILD_OR_NONE Ref<Widget> centerWidget1;
    CHILD_OR_NONE Ref<Widget> centerWidget2;
    RefList<Widget> widgets1 = NewList();
    RefList<Widget> widgets2 = NewList();
    Ref<ChengJiuVo> chengjiuVo;
    RefList<DropItem> items = NewList();

    void Create(Ref<ChengJiuVo> entry);
    void ShowView(Value);
    /// Lets the rewards fly to the player's coins.
    void ShowEft();

private:
    void ShowRewards(std::string rewards);
    void ShowStepsAhead(Ref<StaticAchievementVo> next, Ref<StaticAchievementVo> last);
    void ShowTitle(int titleId);
};
