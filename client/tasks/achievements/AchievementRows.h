#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ChengJiuVo;
class DropItem;
class StaticAchievementVo;
class StaticTitleVo;

/// A chain of achievements, and what waits at its end. A tap unfolds its steps.
class TEMPLATE("UI/AchievementPanel/AchievementCell") AchievementCell : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Node> btnPreview;
    CHILD Ref<Image> imgIcon;  // the title
    CHILDREN(2) RefList<DropItem> drops = NewList();
    RefList<StaticAchievementVo> achList = NewList();
    Ref<StaticAchievementVo> staticAchievementVo;  // the final step
    Ref<StaticTitleVo> staticTitleVo;

    void OnStart() override;
    /// A list of the final step and the list of all steps.
    void Create(Value data) override;
    void Show(Value message);
    void BtnClick(Ref<Node> clicked) override;
};

/// One step of an unfolded chain.
class TEMPLATE("UI/AchievementPanel/AchievementSmallBar") AchievementSmallBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> imgWanCheng;
    CHILDREN(2) RefList<DropItem> drops = NewList();
    Ref<StaticAchievementVo> staticAchievementVo;
    Ref<ChengJiuVo> chengjiuVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show(Value message);
};
