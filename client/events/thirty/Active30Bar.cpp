/*
 * Draws one group of tasks as a row of the list and claims its rewards one at a time. Create takes
 * the group, and Show derives the rest from how many of its tasks are claimed and reached. A claim
 * leaves the group in Active30Panel::eftVo, where a row drawn later finds it, plays the effect and
 * clears it.
 */
#include "client/events/thirty/Active30Bar.h"

#include "client/core/forms/OutOf.h"
#include "client/events/days/DayTask.h"
#include "client/events/thirty/Active30HeroListPanel.h"
#include "client/events/thirty/Active30Panel.h"
#include "client/events/thirty/Active30TotalCell.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/rewards/RewardText.h"

void Active30Bar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &Active30Bar::BtnClick), btnLingQu);
}

void Active30Bar::Create(Value data) {
    claiming.Close();
    staticVo = data.As<Active30TotalCell>();
    Show();
}

void Active30Bar::Show() {
    txtTitle->SetText(staticVo->GetDesc());
    for (const Ref<Label>& label : *txtJiFen) label->SetText(Tr("fenhang0318", staticVo->jifen));
    RewardText::Show(drops, staticVo->GetReward());

    Ref<List<int>> progress = staticVo->GetProgress();
    const int claimed = progress->At(0), reached = progress->At(1);
    // With 3 tasks, 1 claimed and 2 reached is claimable, 2 and 2 is in progress, and 3 and 3 is
    // finished. An unknown task gives 9999 and 0, which shows as in progress.
    const bool claimable = claimed < reached, finished = !claimable && reached >= staticVo->active15Vos->Count();
    ShowProgress(claimed, reached);
    objKeLingQu->Active(claimable);
    objJinXingZhong->Active(!claimable && !finished);
    objYiLingQu->Active(finished);
    groupDrop->Active(!finished);
    ShowClaimEffect();
}

/// Heroes are counted towards the next one to claim; other tasks show their own count.
void Active30Bar::ShowProgress(int claimed, int reached) {
    // With 1 claimed and 2 reached this reads 2 of 2. Once all 3 are claimed the target stays 3,
    // as there is no fourth.
    int value = reached, target = claimed < staticVo->active15Vos->Count() ? claimed + 1 : claimed;
    if (!staticVo->IsAboutHeroes()) {
        Ref<DayTask> task = DayTask::OfThirtyDays(staticVo->GetCurrentVo());
        value = task->num;
        target = task->target;
    }
    txtTime->SetText(OutOf(value, target));
    imgProgress->FillAmount(HeroLook::Share(value, target));
}

void Active30Bar::ShowClaimEffect() {
    Tools::ClearTransFormChild(groupEft);
    Ref<Active30TotalCell> claimed = Active30Panel::eftVo;
    // The groups are built anew on each refill, so the claimed one is recognised by type and
    // colour and not by reference.
    if (!claimed || claimed->type != staticVo->type || claimed->color != staticVo->color) return;
    Make("Effects/30ri/saoguang2", groupEft);
    Active30Panel::eftVo = nullptr;
}

void Active30Bar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnLingQu) {
        const int id = staticVo->GetLingQuId();
        // The id is tested first, so a touch with nothing to claim does not open the request and
        // block a later one.
        if (id == -1 || !claiming.TryOpen()) return;
        DayEvent::Thirty.send(id);
        Active30Panel::eftVo = staticVo;
    } else if (staticVo->IsAboutHeroes()) {
        if (auto list = Panels().Open<Active30HeroListPanel>()) list->Create(staticVo);
    }
}
