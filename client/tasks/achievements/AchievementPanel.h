#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class SelectGroup;
class StaticAchievementVo;

/// The achievements, a tab for each group and a row for each chain. The server completes and pays them by itself.
class PANEL(AchievementPanel, "UI/AchievementPanel/AchievementPanel") AchievementPanel : public BasePanel {
public:
    /// The final step of the chain that is unfolded.
    LIVES_WITH(Scene) static Ref<StaticAchievementVo> NowVo;

    CHILD Ref<Label> txtAchTitle;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnHelp;
    int lastIndex = 0;      // of the chain that was unfolded last
    bool ifScroll = false;  // while a change of tabs rebuilds the list

    void OnStart() override;
    void ChangePage(int page);
    /// Unfolds the chain of this step; without one all are folded.
    void ShowAchievement(Value row);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowHeader(Value message);
    /// Gives the number of chains.
    int FillList();
};

/// The rules of achievements.
class PANEL(AchievementInfoPanel, "UI/AchievementPanel/AchievementInfoPanel") AchievementInfoPanel : public BasePanel {
};
