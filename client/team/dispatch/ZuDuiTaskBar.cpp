/*
 * Shows one team task in a scrolling list and offers the button that fits its state: dispatch
 * while open, claim once ended. Create stores the task, Show draws what the server's record says,
 * and AddShow then lays a locally planned party over an open task. While the task runs, OnFrame
 * redraws the countdown until the end time is reached.
 */
#include "client/team/dispatch/ZuDuiTaskBar.h"

#include "client/config/StaticZuDuiTaskPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/TimeText.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/dispatch/DispatchRules.h"
#include "client/team/dispatch/ZuDuiTaskInfoPanel.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"

void ZuDuiTaskBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZuDuiTaskBar::BtnClick), btnLingQu, btnPaiQian);
}

void ZuDuiTaskBar::Create(Value task) {
    taskVo = task.As<ZuDuiTaskVo>();
    // Clears what an earlier task may have left in the bar: its countdown stops, and the claim
    // button can send again.
    ifUpdate = false;
    claiming.Close();
    Show();
    // Must follow Show, since it reads the state of the dispatch button that Show sets and
    // replaces the empty party drawn there.
    AddShow();
}

void ZuDuiTaskBar::Show() {
    staticTaskVo = DispatchRules::Row(taskVo->taskId);
    txtTaskName->SetText(staticTaskVo ? staticTaskVo->name : "");
    // Without a table row the bar keeps an empty name and no drop, and BtnClick will not open the
    // popup.
    drop->GetNode()->Active(static_cast<bool>(staticTaskVo));
    if (staticTaskVo) drop->Create(staticTaskVo->drop);

    bool open = DispatchRules::IsOpen(taskVo);
    ShowParty(open ? New<List<int>>() : taskVo->workHeroTemplateIds);
    btnPaiQian->Active(open);
    imgYiLingQu->Active(!open && taskVo->reward);
    // All three start hidden, so open and claimed tasks need no more work; ShowCountdown turns on
    // what a running or ended task needs.
    for (const Ref<Node>& part : {txtProgress->GetNode(), btnLingQu, imgJingXingZhong}) part->Active(false);
    // ShowCountdown uses this clock, so it has to exist before the call below.
    tm = New<MyDateTime>(Data().GetServerTime() / 1000);
    if (!open && !taskVo->reward) ShowCountdown();
}

void ZuDuiTaskBar::AddShow() {
    Ref<List<int>> planned = ZuDuiTaskTaskTempData::PartyOf(taskVo->taskId);
    if (planned && btnPaiQian->Active() && !taskVo->reward)
        ShowParty(DispatchRules::TemplatesOf(DispatchRules::HeroesOf(planned)));
}

void ZuDuiTaskBar::ShowParty(Ref<List<int>> templates) {
    // Slots beyond the party get template 0, which hides the icon.
    for (int i = 0; i < heros->Count(); ++i)
        BossMaps::ShowTemplate(heros->At(i), i < templates->Count() ? templates->At(i) : 0);
    bool manned = staticTaskVo && !templates->IsEmpty();
    std::string damage = "0";
    // Bonus reads the table row, so it is called only when there is one; otherwise the damage
    // stays 0.
    if (manned)
        damage = DispatchRules::DamageText(staticTaskVo->damage, DispatchRules::Bonus(taskVo, staticTaskVo, templates));
    txtMyDamage->SetText(Tr("dishipi0408", damage));
    txtTeamDamage->SetText(Tr("dishipi0409", manned ? DispatchRules::TeamShare : 0));
}

void ZuDuiTaskBar::OnFrame() {
    if (ifUpdate) ShowCountdown();
}

void ZuDuiTaskBar::ShowCountdown() {
    int64_t now = Data().GetServerTime();
    // The call that finds the end time reached clears the flag, swaps the countdown for the claim
    // button, and so stops OnFrame from calling again.
    ifUpdate = now < taskVo->endTime;
    txtProgress->GetNode()->Active(ifUpdate);
    imgJingXingZhong->Active(ifUpdate);
    btnLingQu->Active(!ifUpdate);
    if (!ifUpdate) return;
    // Each time is cut to seconds before subtracting: an end at 90500 and now at 30900 leave 90 -
    // 30 = 60 seconds.
    tm->UpdateTime(taskVo->endTime / 1000 - now / 1000);
    txtProgress->SetText(TimeText::PaddedHours(tm->SecondOfDay()));
}

void ZuDuiTaskBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // The request is tried only after the button matches, so other clicks do not use it up. While
    // it is open, further touches send no second claim.
    if (clicked == btnLingQu && claiming.TryOpen()) {
        AudioManager::instance->PlayYinXiao("2_ReceiveTaskReward");
        Send<ZuDuiTaskPacket>(ZuDuiTaskPacket::GET_REWARD, taskVo->taskId);
    } else if (clicked == btnPaiQian && staticTaskVo) {
        // The popup gets its task through Create; its OnStart does nothing without one.
        if (Ref<ZuDuiTaskInfoPanel> popup = Panels().Open<ZuDuiTaskInfoPanel>()) popup->Create(taskVo->taskId);
    }
}
