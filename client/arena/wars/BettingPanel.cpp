/*
 * Lets the player stake on one of two sides while a time window is open. OfferStakes sets the
 * currency and three prices, ShowSides sets the sides and the window, and OnFrame then follows the
 * clock and redraws when betting opens or closes. A tap is checked by Refusal, confirmed by the
 * player, checked again and handed to PlaceBet. The stake stored on a side tells that the player
 * has bet.
 */
#include "client/arena/wars/BettingPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int Tiers = 3;
}

BetSide::BetSide(std::string roleId, std::string roleName, int templateId, int stake)
    : roleId(std::move(roleId)), roleName(std::move(roleName)), templateId(templateId), stake(stake) {}

void BettingPanel::SuperAwake() {
    OnClick(Bind(this, &BettingPanel::BtnClick), btnSupport0, btnSupport1);
    radioGroup->callBack = Bind(this, &BettingPanel::radioChangeHandler);
    // One object serves ShowBettingTime on every frame, in place of a new one each time.
    tempTime = New<MyDateTime>();
}

void BettingPanel::DestroyAnimation() {
    BasePanel::DestroyAnimation();
    listening.RemoveAll();
}

// ---- the stakes

void BettingPanel::OfferStakes(int currency, int price1, int price2, int price3, int tier) {
    resourceType = currency;
    // A button's index is its price, not its position. The group selects and reports by it, so
    // nowSelect is the stake itself.
    s0->index = price1;
    s1->index = price2;
    s2->index = price3;
    txtPrice0->SetText(std::to_string(price1));
    txtPrice1->SetText(std::to_string(price2));
    txtPrice2->SetText(std::to_string(price3));
    radioGroup->SetIndex(StakeButton(tier)->index);
}

// Any tier other than 0 and 1 falls to the third button.
Ref<SelectBtn> BettingPanel::StakeButton(int tier) { return tier == 0 ? s0 : tier == 1 ? s1 : s2; }

int BettingPanel::TierOf(int stake) {
    // Turns a price back into its tier: with 10, 50 and 100 on offer, 50 gives 1 and 70 gives -1.
    // Of equal prices the lowest tier is found.
    for (int tier = 0; tier < Tiers; ++tier)
        if (StakeButton(tier)->index == stake) return tier;
    return -1;
}

void BettingPanel::radioChangeHandler(int stake) {
    if (int tier = TierOf(stake); tier >= 0) RememberTier(tier);
}

void BettingPanel::RememberTier(int) {}

// The stake of whichever side has one, or 0 before a bet. Both sides must have been set by
// ShowSides.
int BettingPanel::Staked() { return sides->At(1)->stake != 0 ? sides->At(1)->stake : sides->At(0)->stake; }

// ---- drawing

void BettingPanel::ShowSides(Ref<BetSide> first, Ref<BetSide> second, int64_t opens, int64_t closes) {
    sides = New<List<Ref<BetSide>>>(std::initializer_list<Ref<BetSide>>{first, second});
    // A stake in the new data means that the pending bet was answered.
    if (Staked() != 0) bet.Close();
    targetStartSec = opens;
    targetEndSec = closes;
    ifUpdate = true;
    auto show = [](const Ref<BetSide>& side, const Ref<Image>& head, const Ref<Label>& name) {
        WarLook::ShowHead(head, side->templateId);
        // An empty role id marks a side that nobody fills yet, so a fixed text stands in for the
        // name.
        name->SetText(side->roleId.empty() ? Tr("dishiwupi0128") : Literal(side->roleName));
    };
    show(first, icon0, txtName0);
    show(second, icon1, txtName1);
    ShowStakes();
}

void BettingPanel::ShowStakes() {
    int staked = Staked();
    // Kept so that OnFrame can notice when the window opens or closes.
    windowOpen = TakesBets();
    bool free = windowOpen && staked == 0;
    auto show = [free](const Ref<BetSide>& side, const Ref<Sprite>& button, const Ref<Label>& caption) {
        bool backed = side->stake != 0;
        // While a bet can still be placed, each side with a role is lit; afterwards only the
        // backed one is.
        WidgetTool::Light(button, free ? !side->roleId.empty() : backed);
        button->SpriteName(backed ? "btn_green" : "btn_gold");
        caption->SetText(Tr(backed ? "xuezhan0147" : "xuezhan0104"));
    };
    show(sides->At(0), btnSupport0, txtSupport0);
    show(sides->At(1), btnSupport1, txtSupport1);
    // Stays -1 when nothing is staked or the stake matches no price on offer. OfferStakes must
    // have set the prices before this can find a match.
    int marked = staked != 0 ? TierOf(staked) : -1;
    if (marked >= 0) radioGroup->SetIndex(staked);
    // After a stake at the middle price only that button stays enabled; before a bet, within the
    // window, all three are.
    for (int tier = 0; tier < Tiers; ++tier) StakeButton(tier)->Enable(free || tier == marked);
}

void BettingPanel::OnFrame() {
    if (!ifUpdate) return;
    // Must come before ifUpdate is lowered, because later frames return early and could not redraw
    // the buttons.
    if (windowOpen != TakesBets()) ShowStakes();
    // At the end of the window the closed text is set once, and the panel then rests until
    // ShowSides raises the flag again.
    ifUpdate = Data().GetServerTime() < targetEndSec;
    imgTimeBg->GetNode()->Active(ifUpdate);
    if (ifUpdate) WarLook::ShowBettingTime(imgTimeBg, txtCountDown, tempTime, targetStartSec, targetEndSec);
    else txtCountDown->SetText(ClosedText());
}

std::string BettingPanel::ClosedText() { return Tr("dishiwupi0131"); }

// ---- the bet

bool BettingPanel::TakesBets() { return ServerTime::IsBetween(targetStartSec, targetEndSec); }

std::string BettingPanel::Refusal(int side) {
    // The result is a text key, empty when the bet may go ahead. When several reasons apply, the
    // first in this order is the one the player reads.
    if (!TakesBets()) return "diwupi0025";
    if (sides->At(side)->roleId.empty()) return "dishiwupi0128";
    if (Staked() != 0) return "diqipi0030";
    int stake = radioGroup->nowSelect;
    // Each currency is compared with its own balance, and a stake equal to the balance passes.
    if (resourceType == ResourceType::DROP_RMB && Data().roleVo->rmb < stake) return "diwupi0107";
    if (resourceType == ResourceType::DROP_XUEJING && Data().roleVo->xuejing < stake) return "diwupi0125";
    return "";
}

void BettingPanel::BtnClick(Ref<Node> clicked) {
    // Ignores taps before ShowSides has set the sides, and while a bet is on its way and its stake
    // has not come back.
    if (sides->IsEmpty() || (bet.IsOpen() && Staked() == 0)) return;
    int side = clicked == btnSupport0->GetNode() ? 0 : 1;
    if (std::string refusal = Refusal(side); !refusal.empty()) return Tip(Tr(refusal));
    Confirm(Tr("xuezhan0069", Literal(sides->At(side)->roleName)), Bind(this, &BettingPanel::OnBetConfirm), side);
}

/// The window may have closed while the question stood.
void BettingPanel::OnBetConfirm(Value side) {
    if (std::string refusal = Refusal(side.Get<int>()); !refusal.empty()) return Tip(Tr(refusal));
    // The guard keeps a second confirmation from placing the bet twice. The price is read here, so
    // the one selected at this moment counts.
    if (bet.TryOpen()) PlaceBet(sides->At(side.Get<int>()), radioGroup->nowSelect);
}

void BettingPanel::PlaceBet(Ref<BetSide>, int) {}
