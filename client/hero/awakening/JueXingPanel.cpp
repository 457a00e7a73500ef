/*
 * Leads one hero through his awakening: start a task, fulfil it or finish it with an item, then
 * awaken. Create stores the template and the copy's index and draws; later replies draw again
 * through Show. Clicks only send operations, and what the buttons offer follows from the awakening
 * model at the next draw.
 */
#include "client/hero/awakening/JueXingPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/HeroGates.h"
#include "client/hero/awakening/AwakeningLook.h"
#include "client/hero/awakening/JueXingResultPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/mainhub/JumpTool.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int FinishingItem = 4300036;
constexpr int LeastGrade = 3;
constexpr int NoTask = -1;
constexpr int FigureDepth = 1;
// The value packs that hold the finishing item, and their tabs.
constexpr int WeekPack = 20102, MonthPack = 20202;
constexpr int WeekTab = 2, MonthTab = 3;
}

void JueXingPanel::OnStart() {
    OnClick(Bind(this, &JueXingPanel::BtnClick), btnStart, btnGo, btnFangQi, btnLiJiWanCheng, btnJueXing);
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingPanel::Show));
}

void JueXingPanel::Create(int templateId, int index) {
    this->templateId = templateId;
    this->index = index;
    Show(Value());
}

void JueXingPanel::Show(Value) {
    // Any draw ends the wait for a start request, so the button works again before its time is up.
    start.Close();
    // Opens the result as soon as the hero counts as awakened; the drawing below still goes on.
    if (HeroGates::IsAwakened(templateId))
        if (auto result = Panels().Open<JueXingResultPanel>()) result->Create(templateId, index);

    staticJueXingVo = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    if (!staticJueXingVo) return;
    AwakeningLook::ShowSkill(staticJueXingVo, txtSkillName, txtSkillDesc, txtSkillType);
    // Show runs for each reply, so the figure is made once and kept.
    if (!heroView) ShowLook();
    staticTaskVo = Tables().staticShenQiTaskPool->GetStaticDataVo(staticJueXingVo->taskId);
    if (staticTaskVo) ShowTask();
}

void JueXingPanel::ShowLook() {
    Ref<StaticHeroVo> look = AwakeningLook::Template(staticJueXingVo);
    if (!look) return;
    heroView = AwakeningLook::MakeFigure(tsSkin, staticJueXingVo, FigureDepth);
    txtName->SetText(look->heroName);
    bgTexture->SetPicture(HeroLook::Background(look));
}

void JueXingPanel::ShowTask() {
    // The model holds one running task, so progress counts only if it belongs to this hero;
    // otherwise 0 is shown.
    bool begun = Data().jueXingModel->id == templateId;
    int done = begun ? Data().jueXingModel->task->num : 0;
    // With a target of 5, a count of 3 leaves the task running and 5 completes it.
    bool complete = begun && done >= staticTaskVo->target;
    txtTask->SetText(staticTaskVo->desc);
    txtProgress->SetText(OutOf(done, staticTaskVo->target));
    imgProgress->FillAmount(HeroLook::Share(done, staticTaskVo->target));

    // Exactly one of three stages shows: start, the running task with its buttons, or the
    // awakening.
    btnStart->Active(!begun);
    for (const Ref<Node>& node : {btnGo, btnFangQi, btnLiJiWanCheng, renwuzhong}) node->Active(begun && !complete);
    btnJueXing->Active(complete);

    itemNum = Data().packageModel->GetItemNumByTemplateId(FinishingItem);
    txtItemNum->SetText(std::to_string(itemNum));
    // Darkened but not hidden: a click without the item leads to the packs that hold it.
    HeroLook::Darken(btnLiJiWanCheng, itemNum < 1);
}

void JueXingPanel::BtnClick(Ref<Node> clicked) {
    // Without both table rows there is nothing to start or name, so clicks do nothing.
    if (!staticJueXingVo || !staticTaskVo) return;
    Callback<void(Value)> send = Bind(this, &JueXingPanel::SendOperation);
    if (clicked == btnStart) {
        StartTask();
    } else if (clicked == btnGo) {
        JumpTool::Jump(staticTaskVo->type);
        // Comes after the jump, which still reads this panel's task row.
        Panels().Destroy(PANEL_ID::JueXingPanel);
    } else if (clicked == btnJueXing) {
        Confirm(Tr("diqipi0047", staticJueXingVo->name), send, JueXingPacket::OPERATE_JIHUO);
    } else if (clicked == btnFangQi) {
        Confirm(Tr("dishiwupi0062", staticJueXingVo->name), send, JueXingPacket::OPERATE_FANGQI);
    } else if (clicked == btnLiJiWanCheng) {
        // The player may have bought one since the last draw.
        ShowTask();
        // Relies on ShowTask having just counted the items anew.
        if (itemNum >= 1) Confirm(Tr("fenhang0361"), send, JueXingPacket::OPERATE_USEITEM);
        else OfferFinishingItem();
    }
}

// The first rule that fails gives the message: a task already running, even this hero's own, then
// a missing copy, then too low a grade. Only a start that passes all three opens the wait, so a
// refusal never blocks the next click.
void JueXingPanel::StartTask() {
    Ref<HeroVo> hero = Data().heroModel->GetHero(index);
    if (Data().jueXingModel->id != NoTask) Tip(Tr("diqipi0046"));
    else if (!hero) Tip(Tr("diwupi0093"));
    else if (hero->pinjie < LeastGrade) Tip(Tr("diqipi0045"));
    else if (start.TryOpen()) SendOperation(JueXingPacket::OPERATE_START_TASK);
}

void JueXingPanel::OfferFinishingItem() {
    // The month pack is offered first, and the week pack once that is bought. With both bought
    // there is only a message.
    bool monthBought = Data().payModel->monthPays->Contains(MonthPack);
    if (monthBought && Data().payModel->weekPays->Contains(WeekPack)) return Tip(Tr("fenhang0359"));
    if (auto packs = Panels().Open<ChaoZhiLiBaoPanel>()) packs->Create(monthBought ? WeekTab : MonthTab);
}

// Takes a Value so that it can serve as the callback of Confirm; it must hold an int.
void JueXingPanel::SendOperation(Value operation) { Send<JueXingPacket>(operation.Get<int>(), templateId); }
