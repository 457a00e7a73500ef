#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class SelfScrollView;

/// A level in the list of the odds panel.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanFarmPanel/JiaYuanRuleBar") JiaYuanRuleBar : public SelfScrollBar {
public:
    static constexpr int FARM = 0;
    static constexpr int PET = 1;

    int type = FARM;
    int level = 0;
    CHILD Ref<Label> txtLevel;

    static std::string Title(int type, int level);

    void BtnClick(Ref<Node> clicked) override;
    /// A list of the type and the level.
    void Create(Value data) override;
};

/// The odds of the crops, or of what the pet brings home, as a pie for each level. The panel's id says which.
class PANEL(JiaYuanFarmInfoPanel, "UI/JiaYuanPanel/JiaYuanFarmPanel/JiaYuanFarmInfoPanel")
    PANEL(JiaYuanPetInfoPanel, "UI/JiaYuanPanel/JiaYuanPetPanel/JiaYuanPetInfoPanel") JiaYuanRulePanel
    : public BasePanel {
public:
    int nowPage = 1;  // the level
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> groupScroll;
    CHILD Ref<SelfScrollView> scrollView;
    // One of each for an entry of the table, in its order.
    RefList<Sprite> imgProgress = NewList();
    RefList<Label> txtPercent = NewList();
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    CHILD Ref<Node> btnCloseScrollView;

    void OnStart() override;
    void BtnClick(Ref<Node> clicked);
    void ShowProgress();

private:
    int Kind();
    std::string OddsCell();
    void ShowPage(int page);
    void OnRowClick(Value level);
};
