#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class EquipVo;
class HeroVo;
class SelectGroup;
class SelfCheckBox;

/// What a hero's equipment adds up to: his pieces, his suits and his combat values, a page each. It stands over the
/// equipment tab, which stays usable.
class PANEL(HeroEquipInfoPanel, "UI/HeroPanel/New/Equip/HeroEquipInfoPanel") HeroEquipInfoPanel : public BasePanel {
public:
    Ref<HeroVo> nowHero;
    RefList<EquipVo> equips = NewList();
    RefList<EquipVo> useEquips = NewList();  // by slot; none where he wears nothing
    CHILD Ref<EndlessScrollView> equipScrollView;
    CHILD Ref<Node> suitScrollView;
    CHILD Ref<Node> btnLeave;
    CHILD Ref<Node> objWuTaoZhuang;
    CHILD Ref<SelfCheckBox> checkBox;  // ticked: the tab does not bring it up again today
    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<Node> QuicklyGroup;
    CHILD Ref<Node> EquScrollGroup;  // holds the next two
    CHILD Ref<Node> piecesPage;
    CHILD Ref<Node> suitsPage;
    CHILD Ref<Label> LabShiFaLv;
    CHILD Ref<Label> LabKangBaoLv;
    CHILD Ref<Label> LabBaoJiLv;
    CHILD Ref<Label> LabLife;
    CHILD Ref<Label> LabSpeed;
    CHILD Ref<Label> LabPhysicAttack;
    CHILD Ref<Label> LabMagicAttack;
    CHILD Ref<Label> LabPhysicDefense;
    CHILD Ref<Label> LabMagicDefense;

    void Create(Ref<HeroVo> hero);
    void ShowView(Value message);
    void ChangePage(int page);
    void OnCheck(int);
    void ClickBtn(Ref<Node> clicked);

    void SuperAwake() override;

private:
    void ShowSlots();
    void ShowValues();
    /// What the skills in use add to the hero's own cast rate.
    int SkillCastRate();
};
