/*
 * Runs the farm screen: it draws and sorts the field cells, tells them which crops are ticked, and
 * carries out planting in bulk and the target refresh. A run goes from StartRun to ShuaXin, which
 * looks for the next field to redraw, and to DoShuaXin, which lets that cell shuffle and send its
 * request. The answer comes back through OnHome, which calls ShuaXin again until no field is left
 * or StopRun ends the run. The two static members are shared with the cells, which refuse clicks
 * during a run.
 */
#include "client/home/farm/JiaYuanFarmPanel.h"

#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/home/HomeRequest.h"
#include "client/home/farm/Crop.h"
#include "client/home/farm/JiaYuanFarmCell.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Refusal.h"
#include "client/ui/controls/SelfCheckBox.h"

namespace {
// Limit for the target refresh; the button of a single field goes by the limit in its table row
// instead.
constexpr int dailyRefreshes = 100;
// Counted from the start of the shuffle, so it must stay well above the shuffle's length.
constexpr float patienceSeconds = 8;
}

bool JiaYuanFarmPanel::shuaxin = false;
Ref<List<int>> JiaYuanFarmPanel::nowSelectItems;

void JiaYuanFarmPanel::OnStart() {
    // The cells read this list, so it must exist before the first of them is drawn or hears of a
    // tick.
    nowSelectItems = New<List<int>>();
    shuaxin = false;
    OnClick(Bind(this, &JiaYuanFarmPanel::BtnClick), btnInfo, btnAnPai, btnShuaXin, btnYiJian);
    for (const Ref<SelfCheckBox>& box : *items) {
        box->callback = Bind(this, &JiaYuanFarmPanel::ChangeSelect);
        box->Selected(false);
    }
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanFarmPanel::OnHome));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiaYuanFarmPanel::OnResult));
    mask->Active(false);
    ShowView({});
}

// The flag is static and would otherwise stay set after the panel has gone.
void JiaYuanFarmPanel::Remove() { shuaxin = false; }

// The cells are drawn first because both the sorting and the tick boxes depend on what ShowView
// finds for them.
void JiaYuanFarmPanel::ShowView(Value) {
    for (const Ref<JiaYuanFarmCell>& cell : *farmCells) cell->Create();
    farmCells->Sort(SortShuaXin);
    UpdateSelect();
}

// A negative result puts a first: levels 5 and 3 give 3 - 5 = -2. Open fields come before locked
// ones, and locked ones follow by falling index.
int JiaYuanFarmPanel::SortShuaXin(Ref<JiaYuanFarmCell> a, Ref<JiaYuanFarmCell> b) {
    Ref<StaticJiaYuanNongTianVo> rowA = a->GetStaticNongTianVo(), rowB = b->GetStaticNongTianVo();
    if (rowA && rowB) return rowB->level - rowA->level;
    if (rowA || rowB) return rowA ? -1 : 1;
    return b->index - a->index;
}

/// The field with the most kinds of crop decides what can be ticked.
void JiaYuanFarmPanel::UpdateSelect() {
    txtShuaXin->SetText(OutOf(Data().jiaYuanModel->flashNtTime, dailyRefreshes));
    // Starts empty, so without an open field no box can be ticked.
    Ref<List<int>> most = NewList();
    for (const Ref<JiaYuanFarmCell>& cell : *farmCells)
        if (cell->GetRewardType()->Count() > most->Count()) most = cell->GetRewardType();
    for (const Ref<SelfCheckBox>& box : *items)
        box->Enable(Any(most, [&](int type) { return Crop::SlotOf(type) == box->value; }));
}

void JiaYuanFarmPanel::ChangeSelect(int slot) {
    // Remove tells whether the slot was ticked, which makes this a toggle. The list must change
    // before the event, since the cells look the slot up in it.
    if (!nowSelectItems->Remove(slot)) nowSelectItems->Add(slot);
    Events().CallEvent(GameEventTypeDefine::JiaYuanFarmSelect, slot);
}

void JiaYuanFarmPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::JiaYuanFarmInfoPanel);
    else if (clicked == btnAnPai) Panels().Create(PANEL_ID::JiaYuanWorkPanel);
    else if (clicked == btnShuaXin) StartRun();
    else if (clicked == btnYiJian) AskPlantAll();
}

void JiaYuanFarmPanel::AskPlantAll() {
    if (!Data().jiaYuanModel->ntEndTimes->Contains(Crop::DRAWN)) return Tip(Tr("dishipi0052"));
    Confirm(Tr("dishipi0051"), Bind(this, &JiaYuanFarmPanel::PlantAll));
}

// Walks the record and not farmCells, whose positions follow the level and are no field numbers.
// Each drawn field gets its own request.
void JiaYuanFarmPanel::PlantAll(Value) {
    Ref<List<int64_t>> ends = Data().jiaYuanModel->ntEndTimes;
    for (int field = 0; field < ends->Count(); ++field)
        if (ends->At(field) == Crop::DRAWN) HomeRequest::Send(HomeRequest::CROP, 0, field, HomeRequest::PLANT_CROP);
}

// ---- the target refresh

void JiaYuanFarmPanel::StartRun() {
    if (Data().jiaYuanModel->flashNtTime >= dailyRefreshes) return Tip(Tr("dishipi0053"));
    if (shuaxin) return;
    mask->Active(true);
    shuaxin = true;
    shuaXinIndex = 0;
    ShuaXin();
}

/// News that are not the answer, such as a like, must not start another paid refresh.
void JiaYuanFarmPanel::OnHome(Value message) {
    // Redrawing comes first, so that ShuaXin judges the cells by the new crops. While a cell still
    // shuffles, its request has not been sent, so the news can't be its answer. The index is valid
    // here because a run that passes the last cell clears shuaxin.
    ShowView(message);
    if (shuaxin && !farmCells->At(shuaXinIndex)->ifShuaXin && RunState() != askedIn) ShuaXin();
}

void JiaYuanFarmPanel::OnResult(Value) {
    if (WasRefused(Opcodes::REQUEST_JIAYUAN)) StopRun({});
}

/// What the answer to a refresh changes.
std::string JiaYuanFarmPanel::RunState() {
    Ref<JiaYuanFarmCell> cell = farmCells->At(shuaXinIndex);
    // Drawing the same crop again leaves end time and yield alike, so the refresh counter is part
    // of the text.
    return FillMarks("^1 ^2 ^3", {Data().jiaYuanModel->flashNtTime, cell->EndTime(), cell->Yield()});
}

void JiaYuanFarmPanel::ShuaXin() {
    if (!shuaxin) return;
    // The index stays on a field until its crop is wanted, so the same field may be refreshed many
    // times. Planted fields are passed over, as their planting group is hidden.
    for (; shuaXinIndex < farmCells->Count(); ++shuaXinIndex) {
        Ref<JiaYuanFarmCell> cell = farmCells->At(shuaXinIndex);
        if (!cell->GetIfShuaXinTarget() && cell->groupKeZhongZhi->Active()) return DoShuaXin(cell);
    }
    FinishRun();
}

void JiaYuanFarmPanel::DoShuaXin(Ref<JiaYuanFarmCell> cellObj) {
    Ref<StaticJiaYuanNongTianVo> row = cellObj->GetStaticNongTianVo();
    // Locked cells are sorted to the end, so the first one means that no open field remains.
    if (!row) return FinishRun();
    bool poor = Data().roleVo->gold < row->fleshGold;
    if (poor || Data().jiaYuanModel->flashNtTime >= dailyRefreshes) {
        Tip(Tr(poor ? "dishipi0055" : "dishipi0053"));
        return FinishRun();
    }
    // Taken before the request goes out, as OnHome recognises the answer by the difference.
    askedIn = RunState();
    cellObj->OnShuaXinConfirm();
    // The old timer must go, or it would end the run eight seconds after an earlier refresh
    // although answers keep coming.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanFarmPanel::StopRun));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanFarmPanel::StopRun), patienceSeconds, {}, GetNode());
}

void JiaYuanFarmPanel::FinishRun() {
    Tip(Tr("dishipi0054"));
    StopRun({});
}

/// Also after a refusal, and when no answer comes.
void JiaYuanFarmPanel::StopRun(Value) {
    // A timer left over from this run could otherwise stop the next one.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanFarmPanel::StopRun));
    shuaxin = false;
    mask->Active(false);
}
