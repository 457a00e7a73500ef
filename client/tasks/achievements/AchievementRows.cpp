/*
 * Draws achievement chains as list rows, a large one for a chain and a small one for a single
 * step. Create stores the row's data and then calls Show, which runs again on RESPONSE_CHENGJIU
 * and reads the player's progress anew. A tap on a large row changes nothing in the row itself: it
 * raises UpdateAchievement, and the listeners decide what unfolds.
 */
#include "client/tasks/achievements/AchievementRows.h"

#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChengJiuModel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"
#include "client/tasks/achievements/AchievementPanel.h"
#include "client/tasks/achievements/AchievementPreviewPanel.h"
#include "client/tasks/achievements/Achievements.h"
#include "client/ui/rewards/RewardText.h"

void AchievementCell::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &AchievementCell::BtnClick), btnPreview);
    listening.Add(Opcodes::RESPONSE_CHENGJIU, Bind(this, &AchievementCell::Show));
}

void AchievementCell::Create(Value data) {
    EndlessScrollerBar::Create(data);
    Ref<List<Value>> parts = data.As<List<Value>>();
    staticAchievementVo = parts->At(0).As<StaticAchievementVo>();
    achList = parts->At(1).As<List<Ref<StaticAchievementVo>>>();
    Show({});
}

void AchievementCell::Show(Value) {
    int reached = 0;
    // A reached step adds 1 and another adds 0, so a chain of 5 with 2 steps reached shows 2 of 5.
    for (const Ref<StaticAchievementVo>& step : *achList) reached += Achievements::IsReached(step);
    TaskLook::ShowProgress(txtProgress, imgProgress, reached, achList->Count());
    txtName->SetText(staticAchievementVo->desc);
    staticTitleVo = Tables().staticTitlePool->GetStaticDataVo(staticAchievementVo->titleId);
    // The icon and the preview button depend on the title of the final step. Without a row for its
    // titleId both are hidden, which also keeps a preview without a title from being asked for.
    for (const Ref<Node>& part : {imgIcon->GetNode(), btnPreview}) part->Active(static_cast<bool>(staticTitleVo));
    if (staticTitleVo) TaskLook::ShowTitle(imgIcon, staticTitleVo->icon);
    RewardText::Show(drops, staticAchievementVo->reward);
}

void AchievementCell::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnPreview) return AchievementPreviewPanel::OpenFor(staticTitleVo);
    // The steps of a chain share a type, so equal types mean that this chain is the unfolded one.
    // Its tap then sends an empty value, while a tap on another chain sends that chain's final
    // step.
    const bool unfolded = AchievementPanel::NowVo && AchievementPanel::NowVo->type == staticAchievementVo->type;
    Events().CallEvent(GameEventTypeDefine::UpdateAchievement, unfolded ? Value() : Value(staticAchievementVo));
}

void AchievementSmallBar::OnStart() {
    EndlessScrollerBar::OnStart();
    listening.Add(Opcodes::RESPONSE_CHENGJIU, Bind(this, &AchievementSmallBar::Show));
}

void AchievementSmallBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticAchievementVo = data.As<StaticAchievementVo>();
    Show({});
}

void AchievementSmallBar::Show(Value) {
    chengjiuVo = Data().chengjiuModel->GetActive(staticAchievementVo->id);
    // With num 3 and a target of 10 the brackets hold "3/10"; without an entry they hold "0 / 10".
    const std::string progress = chengjiuVo ? Number::ToText(chengjiuVo->num) + "/" : "0 / ";
    txtDesc->SetText(staticAchievementVo->desc + "（" + progress + Number::ToText(staticAchievementVo->targetNum) +
                     "）");
    imgWanCheng->Active(Achievements::IsReached(staticAchievementVo));
    RewardText::Show(drops, staticAchievementVo->reward);
}
