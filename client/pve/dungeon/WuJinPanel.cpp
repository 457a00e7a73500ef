/*
 * Shows the floors around the player's own and drives single fights, sweeps and runs of fights.
 * StartRun stores the length of the run and raises WuJinLianXu with true; UpdateLianXu answers by
 * sending a fight and opening nextFight, which a battle round then closes. The same event with
 * true asks for each further fight, and with false it ends the run. Attacking and LastBuff are
 * static, so the rows, the popup and the battle screen can use them without holding the panel.
 */
#include "client/pve/dungeon/WuJinPanel.h"

#include "client/battle/replay/BattleRound.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticWuJinPool.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/WuJingModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/shop/ShopPanel.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
constexpr int DailyFights = 300;  // on one floor
constexpr int FloorsBehind = 6, FloorsAhead = 4;
constexpr int ShortList = 6;  // so few floors stand a little lower
constexpr float ShortListShift = 100;
constexpr int TowerFormation = 6, TowerShop = 3;
constexpr int GuidePanel = static_cast<int>(PANEL_ID::WuJinPanel);

WuJingModel& Tower() { return *Data().wuJingModel; }

// The top is reached when the table has no row after the stored level, so a longer table raises it
// without a change here.
bool AtTop() { return !Tables().staticWuJinPool->GetStaticDataVo(Tower().level + 1); }

bool RefusesRun() { return WuJinPanel::RefusesFight(Tr("wujinta0008")); }
}

int WuJinPanel::LastBuff = 0;
bool WuJinPanel::Attacking = false;

bool WuJinPanel::RefusesFight(std::string advice) {
    if (Tower().attackTime <= DailyFights) return false;
    Tip(Tr("diqipi0050"));
    Tip(advice);
    return true;
}

void WuJinPanel::SendFight(std::string questName) {
    Send<WuJingPacket>(WuJingPacket::Operate_Attack);
    LastBuff = Tower().jianBuff;
    AnalyticsManager::instance->BeginQuest(questName);
}

void WuJinPanel::SuperAwake() {
    OnClick(Bind(this, &WuJinPanel::BtnClick), btnBuZhen, btnShop, btnBuff, groupBuff, btnSaoDang, btnLianXuTiaoZhan);
    // A fight whose request was lost never begins: the state that a relink brings, or opening the tower, ends the wait.
    UpdateAttacking({});
    listening.Add({Opcodes::RESPONSE_WUJING, GameEventTypeDefine::Update_WUJING},
                  Bind(this, &WuJinPanel::UpdateAttacking));
    // Both handlers hear the same two events: the one above ends the wait of the popup, this one
    // redraws the panel.
    listening.Add({Opcodes::RESPONSE_WUJING, GameEventTypeDefine::Update_WUJING}, Bind(this, &WuJinPanel::ShowView));
    listening.Add(GameEventTypeDefine::WuJinLianXu, Bind(this, &WuJinPanel::UpdateLianXu));
    listening.Add(GameEventTypeDefine::ShowBattleRound, Bind(this, &WuJinPanel::OnRound));
    ShowView({});
    groupBuff->Active(false);
    GuideManager::Instance()->AddGuideBtns(GuidePanel, btnLianXuTiaoZhan);
}

/// Whoever leaves in the middle of a run ends it: nobody would send its next fight.
void WuJinPanel::RemovePanel() { Data().uiData->wujinTiaoZhan10 = 0; }

// Takes back what SuperAwake registered, so the panel and button passed here must match the pair
// given there.
void WuJinPanel::Remove() { GuideManager::Instance()->RemoveGuideBtns(GuidePanel, btnLianXuTiaoZhan); }

void WuJinPanel::ShowView(Value) {
    WidgetTool::SetTappable(btnLianXuTiaoZhan, true);
    ListFloors();
    txtSaoDangLevel->SetText(Tr("wujin0002", Tower().level));
    // A sweep needs at least one cleared floor and a sweep left.
    bool canSweep = Tower().level != 0 && Tower().saodangTime > 0;
    WidgetTool::SetTappable(btnSaoDang->GetNode(), canSweep);
    WidgetTool::Light(btnSaoDang, canSweep);
    imgTip->Active(canSweep);
}

void WuJinPanel::ListFloors() {
    // With level 10 stored the list holds floors 5 to 14; with level 0 it holds 1 to 4. Floors
    // beyond the table are skipped below.
    int below = std::max(Tower().level - FloorsBehind, 0), last = Tower().level + FloorsAhead;
    // Read before the list is emptied, so that the player's place can be restored after the
    // rebuild.
    Vector2 place = barScroller->panel->ClipOffset();
    barScroller->Remove();
    for (int floor = below + 1; floor <= last; ++floor)
        if (Ref<StaticWuJinVo> row = Tables().staticWuJinPool->GetStaticDataVo(floor))
            barScroller->AddChild(floor % 2 == 1 ? "UI/WuJinPanel/WuJinBarRight" : "UI/WuJinPanel/WuJinBarLeft", row);
    // The flag falls back to true with each drawing, so a sweep keeps the place for one drawing
    // and the next one scrolls to the end again.
    if (!std::exchange(ifScroll, true)) return barScroller->MoveToOffset(place);

    barScroller->MoveToEnd();
    // Level 2 gives 6 - 0 = 6 floors and is shifted; level 3 gives 7 and stays at the end of the
    // list.
    if (last - below > ShortList) return;
    Ref<Node> list = barScroller->GetNode();
    // The node and the clip move by opposite amounts, so the visible window stays where it was
    // while the rows move within it. From a clip offset of 0 the node goes down by 100 and the
    // clip up by 100.
    list->Position(list->Position() + Vector3{0, barScroller->panel->ClipOffset().y - ShortListShift, 0});
    barScroller->panel->ClipOffset({0, ShortListShift});
}

void WuJinPanel::UpdateAttacking(Value) { Attacking = false; }

void WuJinPanel::BtnClick(Ref<Node> clicked) {
    // Touches are told apart by node name, so a node renamed in the template would fall through
    // all branches without a word.
    const std::string& name = clicked->Name();
    if (name == "btnBuZhen") {
        Shortcuts::EditFormation(TowerFormation);
    } else if (name == "btnShop") {
        if (Ref<ShopPanel> shop = Panels().Open<ShopPanel>()) shop->ChangeRadio(TowerShop);
    } else if (name == "btnRank") {
        Shortcuts::OpenRanking(RankPacket::WuJing);
    } else if (name == "btnBuff") {
        txtBuff->SetText(std::to_string(Tower().jianBuff) + "%");
        groupBuff->Active(true);
    } else if (name == "groupBuff") {
        groupBuff->Active(false);
    } else if (name == "btnSaoDang") {
        Sweep();
    } else if (name == "btnLianXuTiaoZhan") {
        StartRun();
    } else if (name == "btnLianXuTiaoZhanCancel") {
        StopRun(Tr("diqipi0057"));
    }
}

void WuJinPanel::Sweep() {
    if (Tower().saodangTime < 1) Tip(Tr("diqipi0059"));
    else Confirm(Tr("diqipi0058"), Bind(this, &WuJinPanel::OnSaoDangConfirm));
}

void WuJinPanel::OnSaoDangConfirm(Value) {
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
    Send<WuJingPacket>(WuJingPacket::Operate_SaoDang);
    // The drawing that follows the sweep then keeps the place where the player had scrolled.
    ifScroll = false;
}

// With a series of 10 and 295 fights made, the run is cut to 5. For a reborn player the series
// length is used as it is.
int WuJinPanel::RunLength() {
    int length = StageRules::TowerSeriesLength();
    return StageRules::Reborn() ? length : std::min(length, DailyFights - Tower().attackTime);
}

void WuJinPanel::StartRun() {
    // Both refusals come before the first change, so a run that cannot start leaves no count and
    // no disabled button behind.
    if (RefusesRun()) return;
    if (AtTop()) return Tip(Tr("wujinta0009"));
    Data().uiData->wujinTiaoZhan10 = RunLength();
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
    WidgetTool::SetTappable(btnLianXuTiaoZhan, false);
    // UpdateLianXu of this same panel hears the event and sends the first fight, so the length has
    // to be stored before it.
    Events().CallEvent(GameEventTypeDefine::WuJinLianXu, true);
    Tip(Tr("diqipi0056"));
    Events().CallEvent(GameEventTypeDefine::WuJinInfoDestroy, {});
}

void WuJinPanel::StopRun(std::string reason) {
    Data().uiData->wujinTiaoZhan10 = 0;
    WidgetTool::SetTappable(btnLianXuTiaoZhan, true);
    // This comes back to UpdateLianXu with false, which closes the battle screen if a fight was
    // still awaited.
    Events().CallEvent(GameEventTypeDefine::WuJinLianXu, false);
    Tip(reason);
}

void WuJinPanel::UpdateLianXu(Value goOn) {
    // Has to be read before Close, or the end of a run could no longer tell whether the battle
    // screen was waiting for a fight.
    const bool awaited = nextFight.IsOpen();
    nextFight.Close();
    if (!goOn.Get<bool>()) {
        if (awaited) Challenge::CloseBattleScreen();
    } else if (RefusesRun()) {
        Tower().attackTime = 0;
    } else {
        // Opened before the test for the top: StopRun raises the event with false, and the nested
        // call closes the battle screen just because this request is open.
        nextFight.Open(Bind(this, &WuJinPanel::LoseFight));
        if (AtTop()) StopRun(Tr("wujinta0009"));
        else CallSendPkt({});
    }
}

void WuJinPanel::CallSendPkt(Value) { SendFight("无尽" + std::to_string(Tower().level)); }

void WuJinPanel::OnRound(Value round) {
    // A round above 0 of a tower battle shows that the awaited fight has begun, so LoseFight is no
    // longer due.
    if (BattleRound::Of(round, BattleTypeDefine::WUJIN) > 0) nextFight.Close();
}

void WuJinPanel::LoseFight(Value) {
    StopRun(Tr("diwupi0061"));
    // Closed here directly, since UpdateLianXu does so only while nextFight is still open.
    Challenge::CloseBattleScreen();
}
