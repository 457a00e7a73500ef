#pragma once

#include "client/ui/BasePanel.h"

class AttributeVo;
class EndlessScrollView;
class EquipConfigBodyCell;
class EquipNameEditPanel;
class EquipSaveVo;
class EquipVo;
class SpineHeroView;

/// The editor of one loadout. The player changes a working copy, which reaches the server only when he saves it.
class PANEL(EquipConfigInfoPanel, "UI/HeroPanel/EquipConfig/EquipConfigInfoPanel") EquipConfigInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Node> topPanel;  // what flies is made here
    CHILD Ref<EndlessScrollView> myscroller;
    CHILD Ref<EndlessScrollView> tsScroller;  // the filter strip
    CHILD Ref<Node> tsSelect;
    CHILD Ref<Label> inputName;
    CHILD Ref<Node> btnEditName;
    CHILD Ref<Node> btnSave;
    CHILD Ref<Label> txtNowWare;
    CHILD Ref<Image> bg;
    CHILD Ref<Label> txtLiLiang;
    CHILD Ref<Label> txtMinJie;
    CHILD Ref<Label> txtZhiLi;
    CHILD Ref<Label> txtRenXing;
    CHILD Ref<Label> txtTiZhi;
    CHILD Ref<Label> txtShengMing;
    CHILD Ref<Label> txtWuGong;
    CHILD Ref<Label> txtWuFang;
    CHILD Ref<Label> txtSuDu;
    CHILD Ref<Label> txtFaGong;
    CHILD Ref<Label> txtFaFang;
    CHILD Ref<Label> txtShiFaLv;
    CHILD Ref<Label> txtKangBaoLv;
    CHILD Ref<Label> txtBaoJiLv;
    CHILD Ref<Node> groupHero;  // the wearer's figure

    // What the working copy's pieces and suits add.
    float liliang = 0;
    float minjie = 0;
    float zhili = 0;
    float tizhi = 0;
    float shengming = 0;
    float wugong = 0;
    float wufang = 0;
    float sudu = 0;
    float fagong = 0;
    float fafang = 0;
    float renxing = 0;
    float shifalv = 0;
    float kangbaolv = 0;
    float baojilv = 0;

    Ref<EquipNameEditPanel> editPanel;
    Ref<EquipSaveVo> saveVo;  // as the server has it
    RefList<EquipConfigBodyCell> equips = NewList();
    Ref<EquipSaveVo> tempVo;  // the working copy
    RefList<EquipVo> tempPackage = NewList();
    Ref<SpineHeroView> heroView;
    int nowSortPos = -1;  // a slot, or -1 for all

    /// For the popups: has the editor toggle a piece, unless it already is where the player wants it.
    static void Hand(Ref<EquipVo> piece, bool wear);

    void Create(Ref<EquipSaveVo> page);
    /// Begins anew from what the server holds. Only over a relink the player's unsaved changes stay.
    void Show(Value message);
    /// Puts a piece into the working copy or takes it out; without one it only draws.
    void UpdateBody(Value piece);
    /// With `ifFirst` the first attribute grows by one percent for each level.
    void ChangeAdd(RefList<AttributeVo> atts, bool ifFirst, int level);
    void UpdatePackage();
    RefList<EquipVo> GetEquipByPos(RefList<EquipVo> allEquips, int warePos);
    void ShowPosBar();
    void SpringOnFinished(int position);
    void OnClicpMove(Ref<ClipPanel> panel);
    void ClickBtn(Ref<Node> clicked);
    void OnEditCall(Value);
    void ChangeName(Value);

    void OnStart() override;

private:
    void ShowWearer();
    /// Gives the working copy these pieces, as far as the player still has them.
    void TakeOver(RefList<EquipVo> pieces);
    void Toggle(Ref<EquipVo> piece);
    void MoveToBag(Ref<EquipVo> held);
    void ShowTotals();
    RefList<AttributeVo> SuitBonuses();
};
