#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class ShengJiSelectHero;

/// Turns spare heroes into bond points.
class PANEL(HERO_TIQUJIBAN_Panel, "UI/HeroPanel/jibanPanel/HeroTiQuJiBanPanel") HeroTiQuJiBanPanel : public BasePanel {
public:
    CHILD Ref<Node> btnShengJi;
    CHILD Ref<Node> btnFangRu;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<EndlessScrollView> myscroller;
    CHILDREN(15) RefList<ShengJiSelectHero> cells = NewList();
    Ref<HeroVo> nowHero;  // whose bonds led here; never offered
    bool ifRareS = false;
    bool showEft = false;

    void SuperAwake() override;
    void Create(Ref<HeroVo> hero);
    void ShowView(Value message);
    void SelectHero(Value changed);
    void OnClick(Ref<Node> clicked);
    void ConfirmOk(Value);
    void DropAllEquip(Value hero);
    void LianHuaSucccess(Value message);
    // Orders for scripts; see `HeroOrder`. The second is that of this panel.
    int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    int SortHero2(Ref<HeroVo> a, Ref<HeroVo> b);

private:
    /// The heroes who may be given away, in the order in which they are owned.
    RefList<HeroVo> Spare();
    RefList<HeroVo> SortedSpare();
    void Extract();
    void FillChoice();
    void AskOneKey();
    void ExtractAllCommon(Value);

    OpenRequest extracting;
};
