#pragma once

#include "client/core/OpenRequest.h"

class EquipCard;
class EquipVo;

/// The buttons below an equipment card that every popup has: strengthening, the two locks, chat and reforging.
class EquipControls : public Component {
public:
    Ref<EquipCard> card;
    Ref<Node> btnStreng;
    Ref<Label> txtNeedGold;
    Ref<Node> redpoint;
    Ref<Node> btnYiJian;
    Ref<Label> txtNeedGoldYiJian;
    Ref<Node> groupSale;
    RefList<Label> txtSale = NewList();
    Ref<Node> btnChat;
    Ref<Label> txtXuan;  // the seconds until the next piece may be shown in chat
    Ref<Node> imgXuan;
    Ref<Node> btnLock;
    Ref<Node> btnLockOff;
    Ref<Node> btnQiangHuaLock;
    Ref<Node> btnQiangHuaLockOff;
    Ref<Label> txtQiangHuaLock;
    Ref<Node> btnXiLian;
    Ref<Node> btnXiLianZhong;  // while a line is chosen

    bool offersLocks = true;
    /// The hero's single popup has sounds, and its own words for the strengthen lock's gate.
    bool single = false;

    /// All clicks go to the popup, which hands them back to `Click`.
    void Wire(Callback<void(Ref<Node>)> handler);
    void Show(Ref<EquipVo> piece);
    void HideStrengthenLock();
    /// Does nothing for a button that is not one of these. `heroIndex` is 0 for a piece in the bag.
    void Click(Ref<Node> clicked, Ref<EquipVo> piece, int heroIndex);

    void OnFrame() override;

private:
    void ShowPrices(Ref<EquipVo> piece);
    void ShowLocks(Ref<EquipVo> piece);
    void ShowChatPause();
    /// The server does nothing with a piece that was just appraised before it is claimed. False for any other piece.
    bool ClaimFirst(Ref<EquipVo> piece);
    void Strengthen(Ref<EquipVo> piece, int heroIndex);
    void StrengthenFully(Ref<EquipVo> piece, int heroIndex);
    void SendStrengthening(Ref<EquipVo> piece, int heroIndex, int levels, std::string sound);
    void ToggleLock(Ref<EquipVo> piece, int heroIndex);
    void ToggleStrengthenLock(Ref<EquipVo> piece, int heroIndex);
    void ShowInChat(Ref<EquipVo> piece, int heroIndex);

    OpenRequests claiming;
};
