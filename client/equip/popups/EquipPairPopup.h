#pragma once

#include "client/equip/popups/EquipPopup.h"

class EquipCompareFit;
class EquipControls;
class EquipVo;

/// The layout of a popup that compares a worn piece, on side 1, with one of the bag, on side 2.
class EquipPairPopup : public EquipPopup {
public:
    CHILD Ref<EquipCompareFit> compareFit;
    CHILD Ref<EquipControls> controls1;
    CHILD Ref<EquipControls> controls2;
    // The parts of the controls, for scripts and the tutorial.
    CHILD Ref<Node> btnStreng1;
    CHILD Ref<Node> btnStreng2;
    CHILD Ref<Label> txtNeedGold1;
    CHILD Ref<Label> txtNeedGold2;
    CHILD Ref<Node> redpoint1;
    CHILD Ref<Node> redpoint2;
    CHILD Ref<Node> btnYiJian1;
    CHILD Ref<Node> btnYiJian2;
    CHILD Ref<Label> txtNeedGoldYiJian1;
    CHILD Ref<Label> txtNeedGoldYiJian2;
    CHILD Ref<Node> groupSale;
    CHILD Ref<Node> btnChat1;
    CHILD Ref<Node> btnChat2;
    CHILD Ref<Label> txtXuan0;
    CHILD Ref<Label> txtXuan1;
    CHILD Ref<Node> imgXuan0;
    CHILD Ref<Node> imgXuan1;
    CHILD Ref<Node> btnLock1;
    CHILD Ref<Node> btnLock2;
    CHILD Ref<Node> btnLockOff1;
    CHILD Ref<Node> btnLockOff2;
    CHILD Ref<Node> btnQiangHuaLock1;
    CHILD Ref<Node> btnQiangHuaLock2;
    CHILD Ref<Node> btnQiangHuaLockOff1;
    CHILD Ref<Node> btnQiangHuaLockOff2;
    CHILD Ref<Label> txtQiangHuaLock1;
    CHILD Ref<Label> txtQiangHuaLock2;
    CHILD Ref<Node> btnXiLian1;
    CHILD Ref<Node> btnXiLian2;
    CHILD Ref<Node> btnXiLianZhong1;
    CHILD Ref<Node> btnXiLianZhong2;

    Ref<EquipVo> wareEquip;
    Ref<EquipVo> packageEquip;

    void OK(Value);

protected:
    /// After the cards were drawn.
    void ShowControls();
    /// Takes the new records of both pieces. When either is gone, the popup closes and this is false.
    bool Renew(Ref<EquipVo> worn, Ref<EquipVo> candidate);
};
