/*
 * Shows the task and the bonuses of one assist slot, and sends the player's choice to begin,
 * finish or give up that task. Create stores the record, the row and the slot, and a
 * RESPONSE_ZUZHAN message later redraws from them through ShowView. Beginning and giving up ask
 * for confirmation before SendOperation, while finishing sends at once and closes the panel.
 */
#include "client/bag/assists/ZhuZhanTaskPanel.h"

#include "client/bag/assists/Assists.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/rebirth/ZhuanShengTaskBar.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

namespace {
// The operations of `ZuZhanTaskPacket`.
constexpr int Begin = 1, Complete = 2, GiveUp = 3;

// Tasks start with slot 2, so slot 3 gives taskid2. Slot 1 and unknown slots give 0.
int TaskOf(const StaticZhuZhanVo& row, int slot) {
    switch (slot) {
        case 2: return row.taskid1;
        case 3: return row.taskid2;
        case 4: return row.taskid3;
        default: return 0;
    }
}
}

void ZhuZhanTaskPanel::SuperAwake() {
    OnClick(Bind(this, &ZhuZhanTaskPanel::BtnClick), btnStart, btnGiveup, btnFinish);
    listening.Add(Opcodes::RESPONSE_ZUZHAN, Bind(this, &ZhuZhanTaskPanel::ShowView));
}

void ZhuZhanTaskPanel::Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row, int slot) {
    zhuZhanVo = record;
    staticZhuZhanVo = row;
    pos = slot;
    ShowView({});
}

void ZhuZhanTaskPanel::ShowView(Value) {
    // The listener is bound in SuperAwake, so a message can come before Create has set the data.
    if (!zhuZhanVo || !staticZhuZhanVo) return;
    zhuZhanVo = Assists::RecordOf(zhuZhanVo->heroTemplateId);  // a new link brings new records
    txtTitle->SetText(Tr("dishipi0335", pos));
    ShowPromise();
    ShowTask();
}

void ZhuZhanTaskPanel::ShowPromise() {
    for (const Ref<HeroIcon>& icon : *heroIcons) icon->GetNode()->Active(false);
    Assists::ShowTemplate(heroIcons->First(), Assists::ExclusiveOf(staticZhuZhanVo, pos));
    // The attribute depends on the slot alone, so the three labels differ only in the amount that
    // their percent yields.
    auto bonus = [&](int percent) {
        return Assists::AttributeName(staticZhuZhanVo, pos) + "+" +
               std::to_string(Assists::Amount(staticZhuZhanVo, pos, percent));
    };
    txtAddSS->SetText(bonus(staticZhuZhanVo->ssPercent));
    txtAddSSS->SetText(bonus(staticZhuZhanVo->sssPercent));
    txtAddZhuanShu->SetText(bonus(staticZhuZhanVo->zhuanshuPercent));
}

void ZhuZhanTaskPanel::ShowTask() {
    // TaskDone is asked only when the running task belongs to this hero and slot, so a finished
    // task of another slot does not bring up btnFinish here.
    const bool running = Assists::TaskRunsFor(zhuZhanVo, pos), done = running && Assists::TaskDone();
    taskBar->Create(running ? Value(Data().zhuzhanModel->task) : Value(TaskOf(*staticZhuZhanVo, pos)));
    btnStart->Active(!running);
    // A task of any hero greys the button. BtnClick does not look at the grey; it asks Obstacle
    // and shows the reason as a tip.
    AITool::SetImgGrey(btnStart, Data().zhuzhanModel->id > 0);
    btnGiveup->Active(running && !done);
    btnFinish->Active(done);
}

void ZhuZhanTaskPanel::BtnClick(Ref<Node> clicked) {
    if (!zhuZhanVo) return;
    if (clicked == btnGiveup) {
        Confirm(Tr("dishipi0333"), Bind(this, &ZhuZhanTaskPanel::SendOperation), GiveUp);
    } else if (clicked == btnFinish) {
        Finish();
    } else if (clicked == btnStart && !Assists::TaskRunsFor(zhuZhanVo, pos)) {
        if (std::string obstacle = Obstacle(); obstacle.empty()) StartTask();
        else Tip(Tr(obstacle));
    }
}

// The first reason that applies wins: a task under way, then too few rebirths for the last slot,
// then a slot whose turn has not come.
std::string ZhuZhanTaskPanel::Obstacle() {
    if (int busy = Data().zhuzhanModel->id; busy > 0)
        return busy == zhuZhanVo->heroTemplateId ? "dishipi0331" : "dishipi0332";
    const bool last = pos == Assists::Slots;
    if (last && StageRules::Rebirths() < Assists::RebirthsForLastSlot) return "dishipi0330";
    if (Assists::IsNextToOpen(zhuZhanVo, pos)) return "";
    return last ? "dishipi0329" : "dishipi0328";
}

void ZhuZhanTaskPanel::StartTask() { Confirm(Tr("dishipi0334"), Bind(this, &ZhuZhanTaskPanel::SendOperation), Begin); }

void ZhuZhanTaskPanel::SendOperation(Value operation) {
    Send<ZuZhanTaskPacket>(operation.Convert<int>(), zhuZhanVo->heroTemplateId);
}

void ZhuZhanTaskPanel::Finish() {
    // Complete goes out only after a successful TryOpen, which keeps a quick second click from
    // sending it again.
    if (!finishing.TryOpen()) return;
    SendOperation(Complete);
    Panels().Destroy(intPanelId);
    Tip(Tr("dijiupi0012") + "！");
}
