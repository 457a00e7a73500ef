#pragma once

#include "client/arena/formation/WarHeroCell.h"
#include "client/arena/formation/WarSlotIcon.h"
#include "client/ui/lists/EndlessScrollerBar.h"

/// A slot of the blood war's three rows.
class XueZhanBuZhenCellIcon : public WarSlotIcon {
public:
    // Only scripts show these.
    CHILD Ref<Node> btnXiaZhen;
    CHILD Ref<Node> btnPeiYang;

    void UpdateBuZhen(Value);
    /// Hides the buttons.
    void ClickStage(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void RemoveHero();
};

/// A hero beside the blood war's rows. A tap opens its buttons: place and train.
class XueZhanBuZhenCell : public WarHeroCell {
public:
    CHILD Ref<Node> btnShangZhen;
    CHILD Ref<Node> btnPeiYang;
    CHILD Ref<Node> groupNew;
    CHILD Ref<Sprite> typeImage;
    CHILD Ref<Node> imgSuo;
    CHILD Ref<Node> imgTanSuoZhong;

    void Show() override;
    void BtnClick(Ref<Node> clicked) override;
    /// Hides the buttons: only one cell shows them.
    void UpdateClick(Value);
    void UpdateLock(Value);

    void OnStart() override;

private:
    void OpenButtons();
    void Train();
    static void ReopenFormation();
};

/// Four heroes; its data is a row of `GridRows`.
class TEMPLATE("UI/XueZhanPanel/XueZhanBuZhenHeroBar") XueZhanBuZhenBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 4;

    CHILD Ref<XueZhanBuZhenCell> cell1;
    CHILD Ref<XueZhanBuZhenCell> cell2;
    CHILD Ref<XueZhanBuZhenCell> cell3;
    CHILD Ref<XueZhanBuZhenCell> cell4;

    void Create(Value data) override;
};
