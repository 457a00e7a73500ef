/*
 * Draws one opponent of the arena list and starts a fight against him. Create stores the row's
 * data and draws it; a tap on the challenge button raises PVPStart, on which every listening row
 * locks its button, and then sends the battle request. Show unlocks the button again, so a locked
 * row stays locked until it is next drawn. The score before the fight is left in shared state,
 * where the result panel finds it.
 */
#include "client/arena/ladder/PVPChallengeBar.h"

#include "client/arena/ladder/ArenaLook.h"
#include "client/arena/ladder/PVPPanel.h"
#include "client/arena/ladder/PVPPlayerInfoPanel.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/JjcModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int TutorialChallenged = 29;
constexpr int Hub = static_cast<int>(PANEL_ID::PVPPanel);
}

void PVPChallengeBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &PVPChallengeBar::BtnClick), btnChallenge, btnInfo);
    listening.Add(GameEventTypeDefine::PVPStart, Bind(this, &PVPChallengeBar::OnPvpStart));
    GuideManager::Instance()->AddGuideBtns(Hub, btnChallenge);
    // Show returns at once without data, so this call draws only a row whose Create has already
    // run.
    Show();
}

void PVPChallengeBar::OnDestroy() {
    EndlessScrollerBar::OnDestroy();
    GuideManager::Instance()->RemoveGuideBtns(Hub, btnChallenge);
}

void PVPChallengeBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    jjcVo = data.As<JjcRoleVo>();
    Show();
}

void PVPChallengeBar::Show() {
    if (!jjcVo) return;
    WidgetTool::SetTappable(btnChallenge, true);
    txtJiFen->SetText(std::to_string(jjcVo->jjJifen));
    txtZhanLi->SetText(std::to_string(jjcVo->zhanli));
    txtLevel->SetText(HeroLook::LevelText(jjcVo->level));
    txtName->SetText(Literal(jjcVo->roleName));
    ArenaLook::ShowTier(imgRank, txtDuanWei, ArenaLook::TierOf(jjcVo->jjJifen));
    // A beaten opponent shows the win mark in place of the challenge button, so this row offers no
    // second fight against him.
    bool beaten = Data().jjcModel->winIds->Contains(jjcVo->roleId);
    imgWin->Active(beaten);
    btnChallenge->Active(!beaten);
    WarLook::ShowHead(iconHead, jjcVo->templateId);
    heroStar->Create(jjcVo->zhuanshen);
}

void PVPChallengeBar::OnPvpStart(Value) { WidgetTool::SetTappable(btnChallenge, false); }

void PVPChallengeBar::BtnClick(Ref<Node> clicked) {
    if (clicked == btnChallenge) return Challenge();
    if (clicked != btnInfo) return;
    // The row's world position goes along so that the panel can place itself at the same height.
    if (auto info = Panels().Open<PVPPlayerInfoPanel>()) info->Create(jjcVo, GetNode()->WorldPosition());
}

void PVPChallengeBar::Challenge() {
    // With no attempt left the tip ends the matter before any row is locked or any request sent.
    if (Data().roleVo->jjcTime < 1) return Tip(Tr("diwupi0052"));
    AudioManager::instance->PlayYinXiao("18_Challenge");
    // PVPPanel hears this too and from then on leaves the list as it is until the battle result
    // arrives.
    Events().CallEvent(GameEventTypeDefine::PVPStart, this);
    Send<JjcPacket>(jjcVo->roleId, JjcPacket::JJC_BATTLE);
    // Read by PVPResultPanel to tell a win from a loss, so it must hold the score from before the
    // result.
    Data().lastPVPJifen = Data().roleVo->jjJifen;
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, TutorialChallenged);
    PVPPanel::lastJiFen = Data().roleVo->jjJifen;
    Data().uiData->lastBattleLogString = Tr("zhucheng0024");
    AnalyticsManager::instance->BeginQuest(Data().uiData->lastBattleLogString);
}
