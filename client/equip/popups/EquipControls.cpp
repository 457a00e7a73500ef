/*
 * Runs the buttons that equipment popups share: strengthening, reforging, the two locks and
 * showing a piece in chat. Wire connects the clicks, Show sets prices and locks for a piece, and
 * Click leads a button to its action with the piece and its hero's index. Several actions first
 * claim a piece whose appraisal is waiting, then send their own packet. The chat pause lives in
 * the shared data and is redrawn every frame.
 */
#include "client/equip/popups/EquipControls.h"

#include "client/config/StaticEquipStrengPool.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipCard.h"
#include "client/equip/EquipLocks.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/Strengthening.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/popups/EquipXiLianPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int StrengthenLockStage = 1300;
constexpr float ChatPauseSeconds = 30;
constexpr Color OpenCaption = Color::Bytes(96, 178, 131), ShutCaption = Color::Bytes(128, 128, 128);
}

void EquipControls::Wire(Callback<void(Ref<Node>)> handler) {
    OnClick(handler, btnStreng, btnYiJian, btnChat, btnLock, btnLockOff, btnQiangHuaLock, btnQiangHuaLockOff, btnXiLian,
            btnXiLianZhong);
    // Channel 0 hides the chat button altogether.
    btnChat->Active(SendEquipInfoPacket::LanguageChannel() != 0);
    ShowChatPause();
}

void EquipControls::OnFrame() { ShowChatPause(); }

void EquipControls::Show(Ref<EquipVo> piece) {
    bool reforges = EquipRules::CanReforge(piece->GetTemplate());
    // Only one of the two reforging buttons shows, depending on whether xilianIndex is 0; a piece
    // that cannot be reforged shows neither.
    btnXiLian->Active(reforges && piece->xilianIndex == 0);
    btnXiLianZhong->Active(reforges && piece->xilianIndex != 0);
    ShowPrices(piece);
    ShowLocks(piece);
}

void EquipControls::ShowPrices(Ref<EquipVo> piece) {
    int discount = Strengthening::Discount();
    groupSale->Active(discount > 0);
    for (const Ref<Label>& badge : *txtSale) badge->SetText("-" + Number::ToText(discount) + "%");
    txtNeedGold->SetText(AITool::ZipNumber(Number::ToLong(Strengthening::Cost(piece))));
    txtNeedGoldYiJian->SetText(AITool::ZipNumber(Strengthening::OneKeyPreview(piece)));
    Ref<StaticStrengPriceVo> price = Strengthening::NextPrice(piece);
    // The price is tested first because there may be no next row to read the gold from.
    redpoint->Active(price && Data().roleVo->gold >= price->needGold && !Strengthening::IsAtCap(piece) &&
                     !piece->strengSuo);
}

void EquipControls::ShowLocks(Ref<EquipVo> piece) {
    // Each lock has two buttons, of which the piece's state shows one; without offersLocks all
    // four stay hidden.
    btnLock->Active(offersLocks && !piece->suo);
    btnLockOff->Active(offersLocks && piece->suo);
    btnQiangHuaLock->Active(offersLocks && !piece->strengSuo);
    btnQiangHuaLockOff->Active(offersLocks && piece->strengSuo);
    bool open = StageRules::Passed(StrengthenLockStage);
    // ToggleStrengthenLock makes the same stage test and tells the player why the lock is shut.
    AITool::SetImgGrey(btnQiangHuaLock, !open);
    txtQiangHuaLock->TextColor(open ? OpenCaption : ShutCaption);
    for (const Ref<Node>& button : {btnStreng, btnYiJian}) AITool::SetImgGrey(button, piece->strengSuo);
}

// ShowLocks sets both buttons anew, so a popup that wants them hidden has to call this after each
// Show.
void EquipControls::HideStrengthenLock() {
    btnQiangHuaLock->Active(false);
    btnQiangHuaLockOff->Active(false);
}

void EquipControls::ShowChatPause() {
    // The pause is a point in time, not a counter: if it ends at 130 and the clock stands at 118,
    // the label shows 12. At zero or below the button opens again.
    int seconds = Number::ToInt(Data().lastShowTime - Clock::Time());
    bool paused = seconds > 0;
    if (paused) txtXuan->SetText(Number::ToText(seconds));
    txtXuan->GetNode()->Active(paused);
    imgXuan->Active(!paused);
    WidgetTool::SetTappable(btnChat, !paused);
}

void EquipControls::Click(Ref<Node> clicked, Ref<EquipVo> piece, int heroIndex) {
    // A node that matches none of these buttons is ignored, so a popup may pass on clicks that are
    // not meant for the controls.
    if (clicked == btnStreng) Strengthen(piece, heroIndex);
    else if (clicked == btnYiJian) StrengthenFully(piece, heroIndex);
    else if (clicked == btnLock || clicked == btnLockOff) ToggleLock(piece, heroIndex);
    else if (clicked == btnQiangHuaLock || clicked == btnQiangHuaLockOff) ToggleStrengthenLock(piece, heroIndex);
    else if (clicked == btnChat) ShowInChat(piece, heroIndex);
    else if (clicked == btnXiLian || clicked == btnXiLianZhong) {
        ClaimFirst(piece);
        if (auto reforging = Panels().Open<EquipXiLianPanel>()) reforging->Create(piece, heroIndex);
    }
}

void EquipControls::Strengthen(Ref<EquipVo> piece, int heroIndex) {
    if (piece->strengSuo) return;
    if (static_cast<double>(Data().roleVo->gold) < Strengthening::Cost(piece)) return Tip(Tr("diqipi0007"));
    // A piece without a next price row gets the same answer as one at its cap.
    if (Strengthening::IsAtCap(piece) || !Strengthening::NextPrice(piece)) return Tip(Tr("diqipi0109"));
    SendStrengthening(piece, heroIndex, 1, "39_EquipmentStrengthen");
}

void EquipControls::StrengthenFully(Ref<EquipVo> piece, int heroIndex) {
    if (piece->strengSuo) return;
    if (Strengthening::IsAtCap(piece)) return Tip(Tr("diqipi0109"));
    SendStrengthening(piece, heroIndex, Strengthening::OneKeyLevels(piece), "10_YiJianStrengthen");
}

void EquipControls::SendStrengthening(Ref<EquipVo> piece, int heroIndex, int levels, std::string sound) {
    if (single) AudioManager::instance->PlayYinXiao(sound);
    // The claim has to come before the strengthening packet, which names the piece by its index.
    ClaimFirst(piece);
    Send<EquipStrengPacket>(piece->index, heroIndex, levels);
    EquipLook::PlayStrengthening(card->skillIcon->GetNode());
}

// The result tells whether the piece was waiting, not whether a claim has just gone out: if
// TryOpen refuses, nothing is claimed but the answer is still true. ToggleLock chooses its hint by
// it.
bool EquipControls::ClaimFirst(Ref<EquipVo> piece) {
    claiming.Keep(Appraisal::Waiting);
    Ref<EquipVo> waiting = Appraisal::Waiting(piece->index);
    if (waiting && claiming.TryOpen(piece->index)) Appraisal::Claim(waiting);
    return waiting != nullptr;
}

void EquipControls::ToggleLock(Ref<EquipVo> piece, int heroIndex) {
    // If TryAsk refuses, neither the claim nor the lock packet goes out.
    if (!EquipLocks::TryAsk(piece)) return;
    bool claimed = ClaimFirst(piece);
    Send<EquipSuoPacket>(piece->index, heroIndex);
    if (claimed) Tip(Tr(piece->suo ? "fenhang0327" : "fenhang0328"));
    else Tip(Tr(piece->suo ? "diqipi0106" : "diqipi0108"));
}

void EquipControls::ToggleStrengthenLock(Ref<EquipVo> piece, int heroIndex) {
    // Until the stage is passed nothing is asked or sent, and the player only gets a hint, worded
    // by whether single is set.
    if (!StageRules::Passed(StrengthenLockStage))
        return Tip(single ? Tr("dishipi0009") : StageRules::LockedText(StrengthenLockStage));
    if (!EquipLocks::TryAsk(piece)) return;
    Tip(Tr(piece->strengSuo ? "dishipi0010" : "dishipi0011"));
    Send<EquipStrengSuoPacket>(piece->index, heroIndex);
}

void EquipControls::ShowInChat(Ref<EquipVo> piece, int heroIndex) {
    Ref<SendEquipInfoPacket> packet = New<SendEquipInfoPacket>();
    packet->heroIndex = heroIndex;
    packet->equipIndex = piece->index;
    ClaimFirst(piece);
    GameMain::Send(packet);
    Tip(Tr("diqipi0105"));
    // Sets the end of the pause 30 seconds ahead and draws it at once, so the button is shut
    // without waiting for the next frame.
    Data().lastShowTime = Clock::Time() + ChatPauseSeconds;
    ShowChatPause();
}
