/*
 * Switches between the talent trees and the two row pages, shows the points left and asks for
 * resets. The chosen tab ends up in nowType, which decides what ShowView displays and what
 * AskReset offers. Tree cells are fixed and get refilled with the rows of the current tree, while
 * the row pages are created and destroyed with their tab. Talent reports run ShowView again, so
 * points and cells follow the server.
 */
#include "client/collection/talents/TianFuPanel.h"

#include "client/collection/talents/Talents.h"
#include "client/collection/talents/TianFuCell.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int TipStep = 23, TipRow = 6;  // where the tutorial hands over to the tip
constexpr int TipBefore = 118;
// The server's names for what is reset. The last two are not the pages' own numbers.
constexpr int ResetTrees = 101, ResetAttributes = 6, ResetFormation = 5;
constexpr int ResetPrice = 100;
}

void TianFuPanel::SuperAwake() {
    OnClick(Bind(this, &TianFuPanel::BtnClick), btnBuy, btnReset);
    listening.Add(Opcodes::RESPONSE_TIANFU, Bind(this, &TianFuPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_OPENSYSTEM, Bind(this, &TianFuPanel::OnTipSeen));
    selectGroup->callBack = Bind(this, &TianFuPanel::OnChange);
    selectGroup->SetIndex(Talents::Might);
    // Called directly so that the first page is drawn whether or not SetIndex runs the callback; a
    // repeated call for a tree only fills the cells again.
    OnChange(Talents::Might);
}

void TianFuPanel::Remove() {
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
    guideTip119->ClickTip();
}

void TianFuPanel::OnChange(int index) {
    // The old page goes first, so at most one of the two row pages exists at a time.
    if (objShuXing) objShuXing->Destroy();
    if (objBuZhen) objBuZhen->Destroy();
    // Must be set before ShowView, which picks groups and cells by it.
    nowType = index;
    ShowView({});
    objShuXing = index == Talents::Attributes ? Make("UI/TianFuPanel/TianFuShuXing", pages) : nullptr;
    objBuZhen = index == Talents::Formation ? Make("UI/TianFuPanel/TianFuBuZhen", pages) : nullptr;
    // The page brings its own clip panel, which has to lie one step above this panel's to be drawn
    // over it.
    if (objShuXing) objShuXing->GetFirstBelow<ClipPanel>()->Depth(GetNode()->Get<ClipPanel>()->Depth() + 1);
}

void TianFuPanel::ShowView(Value) {
    Ref<GuideManager> guide = GuideManager::Instance();
    if (guide->nowStep == TipStep && guide->nowIndex == TipRow) guideTip119->CheckActive();
    txtPrice->SetText(std::to_string(Talents::Points()));
    groupLiLiang->Active(nowType == Talents::Might);
    groupFaShu->Active(nowType == Talents::Magic);
    groupFuZhu->Active(nowType == Talents::Support);
    groupLingZhu->Active(nowType == Talents::Lord);
    // These comparisons rely on the order of the page numbers: the three ordinary trees come
    // first, then the fourth, then the row pages.
    groupBattle->Active(nowType <= Talents::Support);
    if (nowType <= Talents::Lord) ShowCells(nowType == Talents::Lord ? lingzhuCells : cells);
}

void TianFuPanel::ShowCells(RefList<TianFuCell> tree) {
    RefList<StaticHeroTianFuVo> rows = Tables().staticTianFuPool->GetStaticDataVoByType(nowType);
    // Spare cells get -1 instead of an id, which also replaces the talent they held for a previous
    // tree. With 20 cells and 18 rows, the last two get -1; rows beyond the number of cells are
    // not shown.
    for (int i = 0; i < tree->Count(); ++i) tree->At(i)->Create(i < rows->Count() ? rows->At(i)->id : -1);
}

void TianFuPanel::OnTipSeen(Value) {
    if (Data().openSystemModel->openBtns->Contains(TipBefore)) guideTip119->CheckActive();
}

void TianFuPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) Panels().Create(PANEL_ID::TianFuBuyPanel);
    else if (clicked == btnReset) AskReset();
}

void TianFuPanel::AskReset() {
    // The group number travels through the confirmation and comes back as the argument of Reset,
    // so a later change of tab does not alter what is reset.
    auto ask = [this](const char* question, int group) {
        Confirm(Tr(question), Bind(this, &TianFuPanel::Reset), group);
    };
    if (nowType == Talents::Attributes) {
        if (Talents::AttributesAreOpen()) ask("dishipi0175", ResetAttributes);
        else Tip(Tr("dishipi0174"));
    } else if (nowType == Talents::Formation) {
        if (Talents::FormationIsOpen()) ask("dishipi0177", ResetFormation);
        else Tip(Tr("dishipi0176"));
    } else {
        // One request covers the trees; it does not carry the number of the tree on view.
        ask("dishipi0173", ResetTrees);
    }
}

void TianFuPanel::Reset(Value group) {
    // The packet's first value, a talent id when raising, holds the group here.
    Send<TianFuPacket>(group.Convert<int>(), Talents::Reset);
    AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0174"), 1, ResetPrice);
}
