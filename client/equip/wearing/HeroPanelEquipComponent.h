#pragma once

#include "client/core/ListeningComponent.h"

class EndlessScrollView;
class EquipBodyCell;
class EquipConfigTip;
class EquipNameEditPanel;
class EquipSaveVo;
class EquipVo;
class HeroVo;
class StaticEquipVo;

/// The equipment tab of the hero panel: what the hero wears, the bag, and the buttons that dress him.
class TEMPLATE("UI/HeroPanel/New/HeroPanelEquipComponent") HeroPanelEquipComponent : public ListeningComponent {
public:
    CHILDREN(8) RefList<EquipBodyCell> equips = NewList();  // the weapon first, the off hand last
    CHILD Ref<EndlessScrollView> equipScrollView;
    CHILD Ref<EndlessScrollView> tabScrollView;
    CHILD Ref<Node> tsSelect;  // the marker of the filter strip
    CHILD Ref<Node> btnEquipInfo;
    CHILD Ref<Node> btnEquipSave;
    CHILD Ref<Node> btnEquipSaveNew;
    CHILD Ref<Node> btnEquipConfig;
    CHILD Ref<Node> btnYiJianShengJi;
    CHILD Ref<Node> btnYiJianEquip;
    CHILD Ref<Node> btnYiJianXieXia;
    CHILD Ref<Node> scrollerPosTs;  // pieces that leave a loadout fly to a grid in its space
    CHILD Ref<EquipConfigTip> equipConfigTip;
    CHILD Ref<ClipPanel> topPanel;
    CHILD Ref<Node> zhuangbeiPt;

    Ref<HeroVo> nowHero;
    Ref<EquipNameEditPanel> editPanel;
    bool ifShowFly = true;
    int nowSortPos = -1;  // a slot, or -1 for all
    bool moveToTop = true;
    RefList<EquipVo> allEquips = NewList();  // the bag in the order shown

    /// `depth` is that of the hero panel.
    void Create(Ref<HeroVo> hero, int depth);
    void UpdateZhuangBeiPt(bool show);
    void UpdateEquip(Value);
    void ShowView(Value heroReport);
    /// Follows the bag at an `EquipPackageUpdate`; without its payload it only draws.
    void UpdatePackage(Value update);
    void UpdateFuBen(Value);
    void BtnClick(Ref<Node> clicked);
    void OnEditCall(Value);
    RefList<EquipVo> GetEquipByPos(RefList<EquipVo> pieces, int position);
    void ShowPosBar();
    void SpringOnFinished(int position);
    void OnClicpMove(Ref<ClipPanel> panel);
    /// Gets the rows of the pieces that are about to be put on, and announces the suit bonuses that they reach.
    void ShowTaoZhuangTip(Value templates);
    /// For scripts.
    void ShowGuideTip();

    void OnStart() override;

private:
    bool LoadoutsAreLocked();
    Ref<EquipSaveVo> BoundPage();
    bool WearsExactly(Ref<EquipSaveVo> page);
    void ShowSaveButtons();
    void HideSaveButtons();
    void OpenOverview();
    void OpenLoadouts();
    void StrengthenAll();
    void EquipBest();
    void SaveIntoBoundPage();
    void FlyReplacedPieces(Ref<EquipSaveVo> page);
    void AskForNewPageName();
    /// The rows of the worn pieces.
    RefList<StaticEquipVo> WornTemplates();
    void MarkSuitSlots(RefList<StaticEquipVo> pieces, int suitId);
};
