#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticTitleVo;

/// The titles that the player has or can earn.
class PANEL(TitlePanel, "UI/AchievementPanel/TitlePanel") TitlePanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollerTitle;

    void OnStart() override;
    void ShowTitle(Value message);
    /// The latest gain first; then those still to be earned, by their ids.
    int SortTitle(Ref<StaticTitleVo> a, Ref<StaticTitleVo> b);
};

/// One title: to be worn, taken off or looked at.
class TEMPLATE("UI/AchievementPanel/TitleBar") TitleBar : public EndlessScrollerBar {
public:
    CHILD Ref<Node> btnChange;
    CHILD Ref<Node> btnXieXia;
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Node> btnPreview;
    CHILD_OR_NONE Ref<Label> txtDesc;
    Ref<StaticTitleVo> staticTitleVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

private:
    OpenRequest changing;
};
