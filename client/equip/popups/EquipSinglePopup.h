#pragma once

#include "client/equip/popups/EquipPopup.h"

class EquipControls;
class EquipVo;

/// The layout of a popup with one card.
class EquipSinglePopup : public EquipPopup {
public:
    CHILD Ref<Widget> container;  // as tall as the card
    CHILD Ref<EquipControls> controls;
    // The parts of `controls`, for scripts and the tutorial.
    CHILD Ref<Node> btnStreng;
    CHILD Ref<Label> txtNeedGold;
    CHILD Ref<Node> redpoint;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Label> txtNeedGoldYiJian;
    CHILD Ref<Node> groupSale;
    CHILD Ref<Node> btnChat;
    CHILD Ref<Label> txtXuan;
    CHILD Ref<Node> imgXuan;
    CHILD Ref<Node> btnLock;
    CHILD Ref<Node> btnLockOff;
    CHILD Ref<Node> btnQiangHuaLock;
    CHILD Ref<Node> btnQiangHuaLockOff;
    CHILD Ref<Label> txtQiangHuaLock;
    CHILD Ref<Node> btnXiLian;
    CHILD Ref<Node> btnXiLianZhong;

    Ref<EquipVo> equipVo;  // none once the piece is gone

    void OK(Value);

protected:
    /// After the card was drawn.
    void ShowControls();
};
