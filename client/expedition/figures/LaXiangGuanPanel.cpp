/*
 * Draws the hall from the model and the static tables: a sorted grid of figures, the summed
 * bonuses of the open ones, and the dots that mark something to do. OnStart draws once, and later
 * answers run Show, UpdatePt or both again, so a redraw starts from the current data. The rebirth
 * count decides whether the feeding tab is hidden, locked or open.
 */
#include "client/expedition/figures/LaXiangGuanPanel.h"

#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/config/StaticLaXiangRenWuPool.h"
#include "client/core/Any.h"
#include "client/expedition/dungeon/LaXiangFuBenTaskPanel.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int HallPage = 1, FeedingPage = 2;
constexpr int TilesInRow = 3;
// Kinds of attributes.
constexpr int Attack = 35, Magic = 9, Armour = 11, Ward = 36, Speed = 14, Life = 6;

// With a gate of 3, a count of 2 gives -1 and hides the tab, 3 gives 0 and shows it locked, and 4
// gives 1 and opens it.
int RebirthsPastGate() { return Data().zhuanShenModel->zhuanshen - Data().laxiangModel->zhuanshengXZ; }

// CanActivate is asked first, so such a figure gets 2 whatever its state says. A figure without a
// state falls to 0.
int GroupOf(const Ref<StaticLaXiangVo>& row) {
    Ref<LaXiangVo> figure = FigureHall::StateOf(row);
    return FigureHall::CanActivate(row) ? 2 : figure && figure->open ? 1 : 0;
}

float ShowSum(const Ref<Label>& label, int attribute) {
    float sum = 0;
    for (const Ref<LaXiangVo>& figure : *Data().laxiangModel->laxiangs) {
        // Figures that are not open, or that have no row in the table, add nothing to the sum.
        Ref<StaticLaXiangVo> row = figure->open ? Tables().staticLaXiangPool->GetStaticDataVo(figure->id) : nullptr;
        if (!row) continue;
        for (const Ref<SkillAttributeVo>& entry : *row->tupoAtt)
            if (entry->type == attribute) sum += FigureHall::BreakthroughBonus(entry, figure);
    }
    label->SetText("+" + Number::ToText(sum));
    return sum;
}
}

void LaXiangGuanPanel::OnStart() {
    OnClick(Bind(this, &LaXiangGuanPanel::BtnClose), btnClose, btnClose2);
    OnClick(Bind(this, &LaXiangGuanPanel::ClickBtn), btnChouJiang, btnKaoYan, btnRenWu);
    listening.Add({Opcodes::RESPONSE_LAXIANG, Opcodes::RESPONSE_SUCCESS_PACKAGE}, Bind(this, &LaXiangGuanPanel::Show));
    // A dungeon answer runs only this one: it can change the dots, but the list need not be
    // refilled for it.
    listening.Add({Opcodes::RESPONSE_LAXIANG, Opcodes::RESPONSE_LAXIANG_FUBEN, Opcodes::RESPONSE_SUCCESS_PACKAGE},
                  Bind(this, &LaXiangGuanPanel::UpdatePt));
    Show({});
    UpdatePt({});
    SetUpTabs();
}

void LaXiangGuanPanel::SetUpTabs() {
    btnS2->Active(RebirthsPastGate() >= 0);
    if (RebirthsPastGate() < 0) return;
    radioGroup->callBack = Bind(this, &LaXiangGuanPanel::ChangePage);
    radioGroup->callBackDisable = Bind(this, &LaXiangGuanPanel::HuiClick);
    radioGroup->SetIndex(HallPage);
    radioGroup->selects->At(1)->Enable(RebirthsPastGate() > 0);
}

void LaXiangGuanPanel::Show(Value) {
    FigureHall::ShowCoins(txtCoin);
    wugong = ShowSum(txtWuGong, Attack);
    fagong = ShowSum(txtFaGong, Magic);
    wufang = ShowSum(txtWuFang, Armour);
    fafang = ShowSum(txtFaFang, Ward);
    sudu = ShowSum(txtSuDu, Speed);
    shengming = ShowSum(txtShengMing, Life);
    UpdateDataGroup();
}

void LaXiangGuanPanel::UpdatePt(Value) {
    FigureHall::ShowCoins(txtCoin);
    imgPtFuben->Active(Data().laxiangModel->canAttackTime > 0);
    imgPtTask->Active(Any(Tables().staticLaXiangRenWuPool->datapool, LaXiangFuBenTaskPanel::CanClaim));
    imgPtLaXiang->Active(Any(Tables().staticLaXiangPool->datapool, [](auto& row) {
        return FigureHall::CanActivate(row) || FigureHall::CanBreakThrough(row);
    }));
}

void LaXiangGuanPanel::UpdateDataGroup() {
    RefList<StaticLaXiangVo> rows = Tables().staticLaXiangPool->datapool;
    rows->Sort(SortLaXiang);
    ListTool::Refill(scroller, [&] { GridRows::Add(scroller, "UI/LaXiangGuanPanel/LaXiangBar", rows, TilesInRow, 0); });
}

// A negative result puts a first: if a can be activated (2) and b is merely open (1), the order is
// 1 - 2 = -1. Within a group the higher templateId comes first.
int LaXiangGuanPanel::SortLaXiang(Ref<StaticLaXiangVo> a, Ref<StaticLaXiangVo> b) {
    int order = GroupOf(b) - GroupOf(a);
    return order != 0 ? order : b->templateId - a->templateId;
}

void LaXiangGuanPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnChouJiang) Panels().Create(PANEL_ID::LaXiangChouJiangPanel);
    else if (clicked == btnKaoYan) Panels().Create(PANEL_ID::LaXiangFuBenPanel);
    else if (clicked == btnRenWu) Panels().Create(PANEL_ID::LaXiangFuBenTaskPanel);
}

// The panels opened from the hall go with it, so none of them is left standing alone.
void LaXiangGuanPanel::BtnClose(Ref<Node>) {
    for (PANEL_ID id : {PANEL_ID::LaXiangGuanPanel, PANEL_ID::LaXiangPerfectPanel, PANEL_ID::LaXiangChouJiangPanel,
                        PANEL_ID::LaXiangFuBenPanel, PANEL_ID::LaXiangFuBenTaskPanel})
        Panels().Destroy(id);
}

// The feeding page lies over the hall as a panel of its own, so going back to the hall only
// destroys it. The rebirth count is checked here again, apart from the lock on the tab.
void LaXiangGuanPanel::ChangePage(int page) {
    if (page == HallPage) Panels().Destroy(PANEL_ID::LaXiangPerfectPanel);
    else if (page == FeedingPage && RebirthsPastGate() > 0) Panels().Create(PANEL_ID::LaXiangPerfectPanel);
}

void LaXiangGuanPanel::HuiClick(int) { Tip(Tr("dishiwupi0065")); }
