/*
 * Decides what follows when a battle is over. Show hands the rewards to the shared tip data, then
 * branches by battle type to a result panel, and for the stage map also to story, level-up and
 * next-level events. Report passes the outcome to the analytics on its own. Mute stores the time
 * of the player's choice, and IsMuted compares it with the server time so that the stage and
 * dungeon endings can close their result again at once.
 */
#include "client/battle/results/BattleEnd.h"

#include "client/arena/bloodwar/XueZhanResultPanel.h"
#include "client/arena/ladder/PVPResultPanel.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/BattleResultPanel.h"
#include "client/campwar/ZhenYingZhanResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/localStorage.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/FubenModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/MobileMessageTool.h"
#include "client/planewar/challenge/WeiMianZhanProcessResultPanel.h"
#include "client/prelude.h"
#include "client/pve/moni/MoNiZhanResultPanel.h"
#include "client/stage/BossSeries.h"
#include "client/stage/JuQingDialogPanel.h"
#include "client/stage/JuQingGuoGuanView.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/GetRewardTips.h"

namespace {
using Kind = BattleTypeDefine;

constexpr int Challenged = 2;  // a battle's `operate`

bool Won(const BattleModel& battle) { return battle.winCamp == BattleModel::CAMP_ATTACK_ROLE; }

bool InTutorial() { return static_cast<bool>(GuideManager::Instance()->nowGuideVo); }

// The choice is kept per player, outcome and battle type, so muting victories leaves defeats
// visible.
std::string MuteKey(bool won, int battleType) {
    return Data().roleVo->roleId + (won ? "#WinResult" : "#FailResult") + std::to_string(battleType);
}

/// Results and tips read the rewards from the last request's result.
void HandOverRewards(const BattleModel& battle) { Data().tipData->param2 = battle.dropData; }

void ShowResult(const BattleModel& battle, bool won, bool skip = false) {
    Ref<BattleResultPanel> result = Panels().Open<BattleResultPanel>();
    if (!result) return;
    result->skip = skip;
    result->Create(won, battle.battleType);
    result->ShowInfo(battle.attacker->heros);
}

void CloseResult() { Panels().Destroy(PANEL_ID::BattleResultPanel); }

void TellStory() {
    // The story is told only while zhuanshen is 0.
    if (Data().zhuanShenModel->zhuanshen != 0) return;
    // openLevel is already one past the stage just cleared: 12 means that stage 11 has fallen.
    int cleared = Data().fubenModel->openLevel - 1;
    Ref<StaticGameLevelVo> stage = Tables().staticGameLevelPool->GetStaticDataVo(cleared);
    if (stage && stage->juqing != "null")
        if (auto view = Panels().Open<JuQingGuoGuanView>()) view->Create(stage);
    Ref<StaticGuanKaJuQingVo> story = Tables().staticGuanKaPool->GetStaticDataVo(cleared);
    if (!story) return;
    // At this one stage the request for a comment takes the place of the story dialog.
    if (stage && stage->id == StageRules::ReviewStage)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_Comment, "");
    else if (auto dialog = Panels().Open<JuQingDialogPanel>()) dialog->CreateGuanKa(story);
}

void WinStageBoss(const BattleModel& battle) {
    HeroFirstGetManager::Instance()->ShowDelayHeroFirstGetPanel();
    // Must come before the panels are created: BattleSimpleResultPanel reads param2 in its
    // OnStart.
    HandOverRewards(battle);
    const bool inPassing = Data().inFuBenBattle;
    Panels().Create(inPassing ? PANEL_ID::BattleSimpleResultPanel : PANEL_ID::BattleResultPanel);
    Data().equipModel->UseHide();
    // Seen in passing, the short panel is all there is; the full result, its sound and the story
    // are left out.
    if (inPassing) return;
    bool muted = BattleEnd::IsMuted(true, Kind::FUBEN);
    ShowResult(battle, true, muted);
    // A muted result is still opened and filled before it is closed. In the tutorial it stays open
    // in spite of the choice.
    if (muted && !InTutorial()) CloseResult();
    AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    TellStory();
}

void LoseStageBoss(const BattleModel& battle) {
    if (!Data().inFuBenBattle) {
        HandOverRewards(battle);  // or the defeat would show what the last request brought
        ShowResult(battle, false);
        if (BattleEnd::IsMuted(false, Kind::FUBEN) && !InTutorial()) CloseResult();
    } else if (auto stage = Tables().staticGameLevelPool->GetStaticDataVo(Data().fubenModel->guajiLevel)) {
        Tip(Tr("diqipi0052", LanguageTool::GetMapName(stage->chapterId) + " " + StageRules::StageLabel(stage->id)));
    }
}

// A challenged boss gets a full ending, an idle victory only its drops and a possible level-up,
// and an idle defeat nothing of its own. The events at the end are sent in all these cases, after
// any result has been opened.
void EndOnStageMap(const Ref<BattlePanel>& stage, const BattleModel& battle) {
    if (battle.operate == Challenged) {
        if (Won(battle)) WinStageBoss(battle);
        else LoseStageBoss(battle);
    } else if (Won(battle)) {
        HandOverRewards(battle);
        // They would cover anything else.
        if (MainDownPanel::instance && MainDownPanel::instance->IsRoadInSight()) GetRewardTips::DropItem(false);
        if (Data().ShowLevelUp) Events().CallEvent(GameEventTypeDefine::ShowLevelUp, stage);
    }
    if (InTutorial()) BossSeries::Cancel();
    Events().CallEvent(GameEventTypeDefine::ShowNextLevelTitle, stage);
    Events().CallEvent(GameEventTypeDefine::GameLevelMap_Start, Kind::FUBEN);
}

void EndDungeon(const BattleModel& battle) {
    // Shared by both outcomes because only its moment differs: after a victory it runs before the
    // result opens, after a defeat once the result is there.
    auto reveal = [&battle] {
        if (battle.operate == Challenged) Data().equipModel->UseHide();
        else GetRewardTips::DropItem(false);
    };
    bool won = Won(battle);
    if (won) reveal();
    ShowResult(battle, won);
    // A muted defeat is closed only for WUJIN; in the other dungeons a defeat stays open whatever
    // IsMuted says.
    if ((won || battle.battleType == Kind::WUJIN) && BattleEnd::IsMuted(won, battle.battleType)) CloseResult();
    if (!won) reveal();
}

template <class P>
void EndBattleOfSeries(PANEL_ID id, const BattlePanel& stage) {
    Ref<P> result = Panels().Open<P>(id);
    if (!result) return;
    const Ref<BattleModel>& battle = stage.battleModel;
    // Shows the heroes of the side that won, which may be the defender, unlike ShowResult, which
    // takes the attacker's.
    result->ShowInfo((Won(*battle) ? battle->attacker : battle->defencer)->heros);
    result->Create(battle, stage.zhenYingZhanRound);
}
}

void BattleEnd::Show(Ref<BattlePanel> stage) {
    Ref<BattleModel> battle = stage->battleModel;
    if (Panels().GetPanelById(PANEL_ID::EnemyPosTipPanel)) Panels().Destroy(PANEL_ID::EnemyPosTipPanel);
    // With no boss of the series left, the flag must not outlast this battle.
    if (BossSeries::Left() < 1) Data().inBossBattle = false;
    // FUBEN is left out because its ending hands the rewards over itself, just in the branches
    // that show them. MONIZHAN leaves the shared data as it was.
    if (battle->battleType != Kind::FUBEN && battle->battleType != Kind::MONIZHAN) HandOverRewards(*battle);
    switch (battle->battleType) {
        case Kind::FUBEN: return EndOnStageMap(stage, *battle);
        case Kind::EVERYDAY_FUBEN:
        case Kind::WUJIN:
        case Kind::TESHUFUBEN:
        case Kind::LAXIANGFUBEN:
        case Kind::QIECUO:
        case Kind::YUANZHENG: return EndDungeon(*battle);
        case Kind::BOSS:
        case Kind::BOSSHUODONG:
        // These kinds are shown as won whatever winCamp says.
        case Kind::SHUANGMIANBOSS: return ShowResult(*battle, true);
        case Kind::ZHUANSHENG: return ShowResult(*battle, Won(*battle));
        case Kind::JJC:
            if (auto result = Panels().Open<PVPResultPanel>()) {
                result->ShowOutcome(battle);
                result->ShowInfo(battle->attacker->heros);
            }
            return;
        case Kind::XUEZHAN:
        case Kind::XUEZHAN_BIWU:
            if (auto result = Panels().Open<XueZhanResultPanel>()) result->Create(battle);
            return;
        case Kind::MONIZHAN:
            if (auto result = Panels().Open<MoNiZhanResultPanel>()) result->Create(battle);
            return;
        case Kind::ZHENYINGZHAN:
            return EndBattleOfSeries<ZhenYingZhanResultPanel>(PANEL_ID::ZhenYingZhanResultPanel, *stage);
        case Kind::WeiMianZhan:
        case Kind::WeiMianZhanJueZhan:
            return EndBattleOfSeries<WeiMianZhanProcessResultPanel>(PANEL_ID::WeiMianZhanProcessResultPanel, *stage);
        default:
            Log::Warning("battle: nothing follows type " + std::to_string(battle->battleType));
            // No result opens here that could take the battle screen with it, so it is destroyed
            // directly.
            Panels().Destroy(PANEL_ID::BattlePanel2);
    }
}

void BattleEnd::Report(Ref<BattleModel> battle) {
    constexpr int named[] = {Kind::EVERYDAY_FUBEN, Kind::JJC,          Kind::BOSS,    Kind::TESHUFUBEN,
                             Kind::BOSSHUODONG,    Kind::LAXIANGFUBEN, Kind::XUEZHAN, Kind::ZHUANSHENG};
    bool tower = battle->battleType == Kind::WUJIN;
    // FUBEN isn't in the list because it counts only as a challenged boss; idle fights go
    // unreported.
    if (!tower && !IsStageBoss(battle) && std::ranges::count(named, battle->battleType) == 0) return;
    // The tower's name is built from the battle's own param, so 37 gives "无尽37". The others use
    // the log string kept in uiData, which has to belong to this battle still.
    std::string name = tower ? "无尽" + std::to_string(battle->param) : Data().uiData->lastBattleLogString;
    if (Won(*battle)) AnalyticsManager::instance->SuccessQuest(name);
    else AnalyticsManager::instance->FailQuest(name);
}

bool BattleEnd::IsStageBoss(Ref<BattleModel> battle) {
    return battle->battleType == Kind::FUBEN && battle->operate == Challenged;
}

bool BattleEnd::IsMuted(bool won, int battleType) {
    constexpr int64_t Day = ServerTime::Day, FiveOClock = 5 * ServerTime::Hour;
    int64_t since = 0;
    // Whole days are cut off first, then one day and five hours are added. Muted at hour 25, the
    // result stays hidden until hour 53: 25 / 24 is 1, plus 1 makes 2 days or 48 hours, plus 5. A
    // choice made late in the day therefore holds for a shorter time than an early one.
    return Number::TryLong(localStorage::getItem(MuteKey(won, battleType)), since) &&
           Data().GetServerTime() < (since / Day + 1) * Day + FiveOClock;
}

void BattleEnd::Mute(bool won, int battleType, bool muted) {
    // "show" is not a number, so IsMuted fails to parse it and the result appears again.
    localStorage::setItem(MuteKey(won, battleType), muted ? std::to_string(Data().GetServerTime()) : "show");
}
