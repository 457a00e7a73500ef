#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class NowHeroInfo;
class UIDataModel;
class WarSlotIcon;
class XueZhanBuZhenCellIcon;

/// Where the player fills the blood war's first row and its two rows of substitutes. Closing it saves them.
class PANEL(XueZhanBuZhenPanel, "UI/XueZhanPanel/XueZhanBuZhenPanel") XueZhanBuZhenPanel : public BasePanel {
public:
    CHILD Ref<Node> stage;
    CHILD Ref<Label> txtZhanLi0;
    CHILD Ref<Label> txtZhanLi1;
    CHILD Ref<Label> txtZhanLi2;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<NowHeroInfo> nowSelectHero;
    CHILD Ref<Node> groupSelect;
    CHILDREN(6) RefList<XueZhanBuZhenCellIcon> herosShouFa = NewList();
    CHILDREN(5) RefList<XueZhanBuZhenCellIcon> herosQianPai = NewList();
    CHILDREN(5) RefList<XueZhanBuZhenCellIcon> herosHouPai = NewList();
    Ref<HeroVo> currentHeroVo;  // waits for the tap on a slot
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;

    /// Loads the server's rows into the working copies.
    void UpdateBuZhen(Value);
    void ShowView(Value);
    /// Drops the chosen hero.
    void ClickStage(Ref<Node> clicked);
    void BuZhenShangZhen(Value hero);
    void IconClick(Value icon);
    void BuZhenMove(Value icon);
    void BtnClick(Ref<Node> clicked);
    static int SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2);

    void SuperAwake() override;
    void ClosePanel() override;
    void Remove() override;

private:
    RefList<WarSlotIcon> Slots();
    void ShowHeroList();
    void OnRows(Value message);
    void GoOn(Value);
    /// True, and the player is told, when this is an empty slot of the substitutes and they are complete.
    bool RefusesNewcomer(Ref<WarSlotIcon> slot);
    void Save();

    Ref<UIDataModel> loadedInto;  // whose working copies hold rows that came from the server
};
