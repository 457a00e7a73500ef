#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class FeiQiuVo;
class StaticJiaYuanFeiQiuVo;
class WidgetAlign;

/// A player whose likeness the monument may summon.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanMonumentPanel/JiaYuanMonumentBar") JiaYuanMonumentBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Image> imgHead;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILDREN(10) RefList<Node> star;  // one for each rebirth
    Ref<FeiQiuVo> feiQiuVo;

    void Create(Value data) override;
};

/// The monument: it summons a figure to be beaten, once a day and then for a card.
class PANEL(JiaYuanMonumentPanel, "UI/JiaYuanPanel/JiaYuanMonumentPanel/JiaYuanMonumentPanel") JiaYuanMonumentPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Node> btnZhaoHuan;
    CHILD Ref<Node> btnKaPianZhaoHuan;
    CHILD Ref<Node> btnAnPai;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<WidgetAlign> widgetAlign;
    CHILD Ref<EndlessScrollView> scroller;
    Ref<StaticJiaYuanFeiQiuVo> staticFeiQiuVo;
    bool clickZhaoHuan = false;  // the answer closes the panel

    void OnStart() override;
    void ShowView(Value message);
    void ShowPlayers(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    /// Also after a new link, which has emptied their list.
    void AskForPlayers(Value);
    void ShowSummonButtons();
    void AskLevelUp();
    void LevelUp(Value);
    void Summon();
    void AskCard();
    void UseCard(Value);

    OpenRequest summoning;
};
