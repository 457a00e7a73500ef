/*
 * Runs the draw for figure coins: it shows the slots, sends draws and resets, and reveals what was
 * won. Two kinds of answer arrive separately. The figure message brings new slot data to Show(),
 * which refills the cells only if shuaxin is set, while the success message brings the prize to
 * ShowEft(). A single prize is revealed first and its cell updated on closing; several prizes open
 * the reward popup and refill the cells at once. The two OpenRequest members keep a second draw or
 * reset from going out while one is pending.
 */
#include "client/expedition/figures/LaXiangChouJiangPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int DrawPrice = 500, ResetPrice = 4000;
/// In the place of a slot's position: the result is a list of rewards.
constexpr int SeveralSlots = -1;

// Shows the tip as a side effect, so callers need no message of their own. The exact price is
// enough: 500 coins pay for a draw, 499 do not.
bool CanPay(int price) {
    if (Data().roleVo->laxiangbi < price) Tip(Tr("diwupi0058"));
    return Data().roleVo->laxiangbi >= price;
}

// A pool is fresh while each slot still has its full count; one slot at 4 of 5 is enough to make
// it used. An empty list counts as fresh too.
bool IsFreshPool() {
    return !Any(Data().laxiangModel->choujiangs, [](auto& slot) { return slot->itemNum != slot->maxNum; });
}

// Null for an entry that does not parse and for a prize that is no figure; callers use this to
// choose between the hero's picture and a plain item.
Ref<StaticHeroVo> FigureIn(const std::string& entry) {
    std::optional<Reward> reward = Reward::Parse(entry);
    return reward && DropItem::GetLaXiangIdList(reward->id) ? FigureHall::HeroOfItem(reward->id) : nullptr;
}
}

void LaXiangChouJiangCell::Create(Ref<LaXiangChouJiangVo> slot) {
    choujiangVo = slot;
    GetNode()->Active(static_cast<bool>(slot));
    if (!slot) return;
    dropItem->Create(slot->reward);
    ShowCount();
    Ref<StaticHeroVo> hero = FigureIn(slot->reward);
    imgColor->GetNode()->Active(static_cast<bool>(hero));
    if (hero) HeroLook::ShowQuality(imgColor, hero->color);
}

void LaXiangChouJiangCell::Update1() {
    // If the model no longer has a slot at this position, the cell keeps the one it had, so
    // ShowCount() still has something to read.
    if (Ref<LaXiangChouJiangVo> now = Data().laxiangModel->GetChouJiang(choujiangVo->pos)) choujiangVo = now;
    ShowCount();
}

void LaXiangChouJiangCell::ShowCount() {
    txtNum->SetText(OutOf(choujiangVo->itemNum, choujiangVo->maxNum));
    WidgetTool::Light(dropItem->icon, choujiangVo->itemNum != 0);
}

// ---- the panel

void LaXiangChouJiangPanel::OnStart() {
    OnClick(Bind(this, &LaXiangChouJiangPanel::ClickBtn), btnReset, btnOne, groupYiJiHuo);
    groupYiJiHuo->Active(false);
    dropIcon->IgnoreTouches();
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &LaXiangChouJiangPanel::ShowEft));
    listening.Add(Opcodes::RESPONSE_LAXIANG, Bind(this, &LaXiangChouJiangPanel::Show));
    Show({});
}

void LaXiangChouJiangPanel::Show(Value) {
    FigureHall::ShowCoins(txtCoin);
    // Must come before the exchange below, which stores whether a reset is still pending. A draw's
    // answer during a reset leaves shuaxin true, so the cells are filled again later; the fresh
    // pool closes the request, fills them a last time and leaves it false.
    if (IsFreshPool()) resetting.Close();
    if (!std::exchange(shuaxin, resetting.IsOpen())) return;  // an earlier draw may be answered before the new prizes
    RefList<LaXiangChouJiangVo> slots = Data().laxiangModel->choujiangs;
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < slots->Count() ? slots->At(i) : nullptr);
}

void LaXiangChouJiangPanel::Rebuild() {
    shuaxin = true;
    Show({});
}

void LaXiangChouJiangPanel::ShowEft(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    if (result.requestId != Opcodes::REQUEST_LAXIANG || WasRefused(result.requestId)) return;
    drawing.Close();
    FigureHall::ShowCoins(txtCoin);
    // param1 decides the course: -1 means a list of rewards, another value except 0 is the slot's
    // position, and 0 reveals nothing.
    if (result.param1 == SeveralSlots) {
        if (auto popup = Panels().Open<GetRewardPanel>()) popup->ShowLaXiangNum();
        Rebuild();
    } else if (result.param1 != 0) {
        pos = result.param1;
        Reveal(RewardText::First(result.param2));
    }
}

void LaXiangChouJiangPanel::Reveal(std::string entry) {
    groupYiJiHuo->Active(true);
    Ref<StaticHeroVo> hero = FigureIn(entry);
    for (const Ref<Node>& part : {imgTxtlaxiang, imgHero->GetNode(), imgHeroName->GetNode()})
        part->Active(static_cast<bool>(hero));
    dropIcon->Create(hero ? "" : entry);
    if (!hero) return;
    imgHero->SetPicture(ResourceManager::instance->GetHeroFull(hero->icon + "full"));
    imgHeroName->SetPicture(ResourceManager::instance->GetHeroName(hero->icon));
    imgHeroName->MakePixelPerfect();
}

// Only now does the drawn slot show its new count, found by the position kept from ShowEft(). If
// the pool is fresh after the draw, the slots were renewed, so all cells are filled again.
void LaXiangChouJiangPanel::CloseReveal() {
    groupYiJiHuo->Active(false);
    for (const Ref<LaXiangChouJiangCell>& cell : *cells)
        if (cell->choujiangVo && cell->choujiangVo->pos == pos) cell->Update1();
    if (IsFreshPool()) Rebuild();
}

/// The back key closes what lies on top.
void LaXiangChouJiangPanel::ClickCloseBg(Ref<Node> clicked) {
    if (groupYiJiHuo->Active()) CloseReveal();
    else BasePanel::ClickCloseBg(clicked);
}

void LaXiangChouJiangPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == groupYiJiHuo) CloseReveal();
    else if (clicked == btnReset) Confirm(Tr("diwupi0057"), Bind(this, &LaXiangChouJiangPanel::OnResetConfirm));
    else if (clicked == btnOne && CanPay(DrawPrice))
        Confirm(Tr("laxiang0026"), Bind(this, &LaXiangChouJiangPanel::Draw));
}

void LaXiangChouJiangPanel::Draw(Value) {
    // Tested before the sound and the packet, so confirming again during a pending draw does
    // nothing.
    if (!drawing.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("6_LaXiangChouJiangReward");
    Send<LaXiangPacket>(0, LaXiangPacket::OPERATE_CHOUJIANG_ALL);
}

void LaXiangChouJiangPanel::OnResetConfirm(Value) {
    // The price is checked here, after the question, because ClickBtn() asks without checking. It
    // also comes before TryOpen(), so that a player who cannot pay leaves no request pending.
    if (!CanPay(ResetPrice) || !resetting.TryOpen()) return;
    Send<LaXiangPacket>(0, LaXiangPacket::OPERATE_FORCE_FLASH);
    shuaxin = true;
}
