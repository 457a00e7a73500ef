#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class EndlessScrollView;
class StaticLaoQuQianDaoVo;

/// A day of the returning player's sign-in.
class LaoQuQianDaoCell : public Component {
public:
    CHILD Ref<DropItem> dropItem;
    CHILDREN(1) RefList<Label> txtDays = NewList();
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> objKeLingQu;
    CHILD Ref<Node> objTiaoZhanZhong;
    CHILD Ref<Node> objDaiKaiQi;
    CHILD Ref<Node> objYiLingQu;
    Ref<StaticLaoQuQianDaoVo> nowVo;

    void OnStart() override;
    /// Without a row the cell hides.
    void Create(Ref<StaticLaoQuQianDaoVo> row);
    void Show();
    void BtnClick(Ref<Node> clicked);

private:
    OpenRequest claiming;
};

/// Three days side by side.
class TEMPLATE("UI/ActivePanel/LaoQuQianDaoPanel/LaoQuQianDaoBar") LaoQuQianDaoBar : public EndlessScrollerBar {
public:
    CHILD Ref<LaoQuQianDaoCell> cell0;
    CHILD Ref<LaoQuQianDaoCell> cell1;
    CHILD Ref<LaoQuQianDaoCell> cell2;

    void Create(Value data) override;
};

/// The sign-in of players who come from an old server: twenty fights unlock the day's reward.
class PANEL(LaoQuQianDaoPanel, "UI/ActivePanel/LaoQuQianDaoPanel/LaoQuQianDaoPanel") LaoQuQianDaoPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtChallenge;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Sprite> bgSprite;
    int nowDay = 1;

    void OnStart() override;
    void ShowView(Value message);
};
