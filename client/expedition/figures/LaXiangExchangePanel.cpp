/*
 * Exchanges the items of one figure for those of another of the same quality, at a price in coins
 * for each. Both sides are chosen in the same picker, which leaves its choice in the shared uiData
 * and raises an event; nowSelectType tells SelectItem() which side it belongs to. Each change of a
 * side goes through ShowView(), which derives the two table rows, the limit and the price from the
 * chosen stacks. Price(), Pick() and Exchange() rely on those rows, so a stack must not be changed
 * without redrawing.
 */
#include "client/expedition/figures/LaXiangExchangePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/expedition/figures/NormalSelectItemPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Refusal.h"
#include "client/ui/rewards/DropItem.h"

int LaXiangExchangePanel::nowSelectType = LaXiangExchangePanel::Source;

namespace {
RefList<PackageVo> Sources() {
    RefList<PackageVo> stacks = NewList();
    for (const Ref<PackageVo>& stack : *Data().packageModel->items)
        if (stack->num > 0 && DropItem::GetLaXiangIdList(stack->recordId)) stacks->Add(stack);
    return stacks;
}

// An item without a hero has quality 0, so it matches only others of quality 0.
int QualityOf(int itemId) {
    Ref<StaticHeroVo> hero = FigureHall::HeroOfItem(itemId);
    return hero ? hero->color : 0;
}

// Builds stacks that carry just the item's id, since the player need not own a target. The source
// itself is left out: with three figures of equal quality, two are offered.
RefList<PackageVo> TargetsFor(int itemId) {
    RefList<PackageVo> stacks = NewList();
    for (const Ref<StaticLaXiangVo>& row : *Tables().staticLaXiangPool->datapool) {
        if (row->itemId == itemId || QualityOf(row->itemId) != QualityOf(itemId)) continue;
        stacks->Add(New<PackageVo>());
        stacks->Last()->recordId = row->itemId;
    }
    return stacks;
}

/// Gives the figure's row.
Ref<StaticLaXiangVo> ShowSide(const Ref<PackageVo>& stack, const Ref<Node>& empty, const Ref<Node>& filled,
                              const Ref<Image>& icon, const Ref<Label>& name) {
    // A stack whose item belongs to no figure is treated like no stack: the empty side is shown
    // and the caller gets null.
    Ref<StaticLaXiangVo> row = stack ? Tables().staticLaXiangPool->GetStaticDataVoByItemId(stack->recordId) : nullptr;
    Ref<StaticHeroVo> hero = row ? FigureHall::HeroOfItem(row->itemId) : nullptr;
    empty->Active(!row);
    filled->Active(static_cast<bool>(row));
    name->SetText(row ? row->name : "");
    icon->SetPicture(hero ? HeroLook::Portrait(hero, 0) : nullptr);
    return row;
}
}

void LaXiangExchangePanel::OnStart() {
    // The static survives the panel, so a side left by an earlier visit is reset.
    nowSelectType = Source;
    OnClick(Bind(this, &LaXiangExchangePanel::BtnClick), btnChooese, btnChooeseHero, btnResult, btnResultHero, btnAdd,
            btnMinus, btnMax, btnMin, btnExchange);
    listening.Add(GameEventTypeDefine::NormalSelectItem, Bind(this, &LaXiangExchangePanel::SelectItem));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &LaXiangExchangePanel::SuccessPackage));
    ShowView();
}

void LaXiangExchangePanel::Remove() {
    // The panel may be removed after the data pool is gone, hence the test. Clearing the shared
    // choice keeps it from outliving this panel.
    if (DataPool::instance) Data().uiData->nowSelectItemVo = nullptr;
}

void LaXiangExchangePanel::ShowView() {
    FigureHall::ShowCoins(txtCoin);
    nowChooseLaXiangVo = ShowSide(nowChooseItem, btnChooese, btnChooeseHero, sourceIcon, txtSourceName);
    nowResultLaXiangVo = ShowSide(nowResultItem, btnResult, btnResultHero, targetIcon, txtTargetName);
    // The limit must be set before SetAmount(), which clamps to it. Each redraw puts the amount
    // back to 1, so an amount chosen for one stack is not carried to another.
    if (nowChooseItem) maxNum = nowChooseItem->num;
    txtSourceCount->SetText(nowChooseItem ? std::to_string(maxNum) : "");
    SetAmount(1);
}

int64_t LaXiangExchangePanel::Price() {
    // Widened before the multiplication, so that a large price times a large amount does not
    // overflow an int.
    return nowChooseLaXiangVo ? int64_t{nowChooseLaXiangVo->exchangePrice} * nowNum : 0;
}

void LaXiangExchangePanel::SetAmount(int amount) {
    // The lower bound is applied last and wins even if maxNum is 0. With maxNum 5, a request for 6
    // gives 5 and a request for 0 gives 1.
    nowNum = std::max(1, std::min(amount, maxNum));
    ChangeNum();
}

void LaXiangExchangePanel::ChangeNum() {
    txtCost->SetText(std::to_string(Price()));
    txtNum->SetText(std::to_string(nowNum));
    AITool::SetImgGrey(btnMinus, !nowChooseItem || nowNum == 1);
    AITool::SetImgGrey(btnAdd, !nowChooseItem || nowNum == maxNum);
}

void LaXiangExchangePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnChooese) Pick(Source);
    else if (clicked == btnResult) Pick(Target);
    else if (clicked == btnChooeseHero) Clear(Source);
    else if (clicked == btnResultHero) Clear(Target);
    else if (clicked == btnAdd) SetAmount(nowNum + 1);
    else if (clicked == btnMinus) SetAmount(nowNum - 1);
    else if (clicked == btnMax) SetAmount(maxNum);
    else if (clicked == btnMin) SetAmount(1);
    else if (clicked == btnExchange) Exchange();
}

void LaXiangExchangePanel::Pick(int side) {
    // Targets depend on the source's quality, so the source comes first. Its row also proves that
    // nowChooseItem is set, which TargetsFor() needs below.
    if (side == Target && !nowChooseLaXiangVo) return Tip(Tr("dishiwupi0063"));
    // Stored before the picker opens, because SelectItem() reads it when the choice arrives.
    nowSelectType = side;
    if (auto picker = Panels().Open<NormalSelectItemPanel>())
        picker->Create(side == Source ? Sources() : TargetsFor(nowChooseItem->recordId));
}

void LaXiangExchangePanel::SelectItem(Value) {
    (nowSelectType == Source ? nowChooseItem : nowResultItem) = Data().uiData->nowSelectItemVo;
    ShowView();
}

// The target goes in both cases, since it was offered for the quality of the old source. Clearing
// the target alone keeps the source.
void LaXiangExchangePanel::Clear(int side) {
    Data().uiData->nowSelectItemVo = nullptr;
    nowResultItem = nullptr;
    if (side == Source) nowChooseItem = nullptr;
    ShowView();
}

// The checks run from source to target to coins, and the first that fails gives its tip. The
// request is opened last, so a failed check leaves nothing pending.
void LaXiangExchangePanel::Exchange() {
    if (!nowChooseLaXiangVo) return Tip(Tr("diqipi0014"));
    if (!nowResultLaXiangVo) return Tip(Tr("diqipi0013"));
    if (Data().roleVo->laxiangbi < Price()) return Tip(Tr("diwupi0058"));
    if (exchanging.TryOpen()) Send<LaXiangDuiHuanPacket>(nowResultItem->recordId, nowChooseItem->recordId, nowNum);
}

void LaXiangExchangePanel::SuccessPackage(Value) {
    if (Data().tipData->requestId != Opcodes::REQUEST_LAXIANGDUIHUAN) return;
    // Closed before the refusal is looked at, so that the player can try again after one. The
    // choices are then kept; a success clears both sides, as the source's count is out of date.
    exchanging.Close();
    if (WasRefused(Opcodes::REQUEST_LAXIANGDUIHUAN)) return;
    Panels().Create(PANEL_ID::GetRewardPanel);
    Tip(Tr("diqipi0015"));
    Clear(Source);
}
