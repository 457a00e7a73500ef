/*
 * Runs the arena's main screen: it draws score, record, daily chest and opponents, and sends the
 * player's purchases and claims. SuperAwake subscribes to the server's answers and asks for the
 * arena data; the answer arrives in Show, which redraws everything from the shared models. Three
 * OpenRequest members guard the chest claim, the paid refresh and the challenge under way, each
 * closed when its answer is in. OnFrame counts down to the next list of opponents and asks for the
 * data again at zero.
 */
#include "client/arena/ladder/PVPPanel.h"

#include "client/arena/ladder/ArenaLook.h"
#include "client/arena/wars/WarLook.h"
#include "client/config/StaticJjcPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BattleModel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JjcModel.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/shop/ShopPanel.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/popups/BoxInfoPanel.h"
#include "client/ui/popups/BuyTimePanel.h"

namespace {
constexpr int DailyAttempts = 5, MostBought = 5, FightsForChest = 3;
constexpr int AttemptPrice = 10, ReportedAttemptPrice = 50, RefreshPrice = 50;
// In milliseconds, like the server time it is added to: 300'000 is five minutes.
constexpr int64_t RefreshPeriod = 300'000;
constexpr float ChestDelay = 0.1f;
// The arena among the formations, the rankings and the systems whose rewards an event doubles.
constexpr int ArenaFormation = 7, ArenaRanking = 4, ArenaDoubling = 4;

// These requests concern no opponent, so the id stays empty and the operation alone says what is
// wanted.
void Ask(int operate) { Send<JjcPacket>("", operate); }

std::string ChestContents() {
    Ref<StaticJjcVo> tier = ArenaLook::TierOf(Data().roleVo->jjJifen);
    if (!tier) return "";
    // Without a doubling event the configured string serves as it is. During one, each entry is
    // parsed, doubled and written back with a "#" behind it, so a count of 20 reads 40.
    if (!Data().activeXueJingModel->DoubleSystem(ArenaDoubling)) return tier->rcReward;
    std::string doubled;
    for (Reward reward : Reward::ParseAll(tier->rcReward)) {
        reward.count *= 2;
        doubled += reward.ToText() + "#";
    }
    return doubled;
}
}

int PVPPanel::lastJiFen = 0;

void PVPPanel::SuperAwake() {
    OnClick(Bind(this, &PVPPanel::BtnClick), btnBox, btnBuZhen, btnDuanWei, btnFlesh, btnShop, groupAdd);
    listening.Add(Opcodes::RESPONSE_JJC_DATA, Bind(this, &PVPPanel::Show));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &PVPPanel::OnBattle));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &PVPPanel::UpdateTime));
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &PVPPanel::ShowZhanLi));
    listening.Add(GameEventTypeDefine::ClickEquipItem, Bind(this, &PVPPanel::ClickItem));
    listening.Add(GameEventTypeDefine::PVPStart, Bind(this, &PVPPanel::AwaitFight));
    listening.Add(GameEventTypeDefine::PVPResultPanelClose, Bind(this, &PVPPanel::ClosePVPResultPanel));
    lianShengArray = New<List<int>>(std::initializer_list<int>{0, 3, 6, 9, 12, 15, 18, 21, 24, 27});
    // Remembered on opening, so that ClosePVPResultPanel can tell a changed tier from the one
    // already known.
    if (Ref<StaticJjcVo> tier = ArenaLook::TierOf(Data().roleVo->jjJifen)) txtRankNameLast = tier->duanwei;
    Ask(JjcPacket::JJC_DATA);
    GuideManager::Instance()->AddGuideBtns(static_cast<int>(PANEL_ID::PVPPanel), btnCloseBg);
}

void PVPPanel::Remove() { GuideManager::Instance()->RemoveGuideBtns(static_cast<int>(PANEL_ID::PVPPanel), btnCloseBg); }

// ---- drawing

void PVPPanel::Show(Value) {
    JjcModel& arena = *Data().jjcModel;
    // Fresh data settle both kinds of refresh: the paid one may be asked for again, and the
    // countdown may send its next request.
    refreshing.Close();
    shuaxin = false;
    // Held back until data arrive, because shuaxinTime is 0 before that and the countdown would
    // ask again at once.
    ifShowTime = true;
    shuaxinTime = arena.lastFlashTime + RefreshPeriod;
    if (!arena.jjcReward.empty()) Panels().Create(PANEL_ID::PVPSeasonResultPanel);
    WarLook::ShowChest(imgBox, eftTrans, arena.todayAttackTimes >= FightsForChest, arena.todayReward);
    txtTime->SetText(OutOf(arena.todayAttackTimes, FightsForChest));
    ShowRecord();
    ShowZhanLi({});
    UpdateTime({});
    // The claim counts as answered only when the data say that the chest was taken; other data
    // arriving in between leave the guard closed to a second claim.
    if (arena.todayReward) chestClaim.Close();
    // While a challenge is pending the old rows stay, since a refill would draw them with their
    // buttons unlocked.
    if (!challenging.IsOpen()) ShowOpponents({});
}

void PVPPanel::AwaitFight(Value) { challenging.Open(Bind(this, &PVPPanel::ShowOpponents)); }

/// The list may have been asked for before the challenge.
void PVPPanel::OnBattle(Value message) {
    // Results of other kinds of battle must not end the wait for this one.
    if (!BattleModel::IsOf(message, BattleTypeDefine::JJC)) return;
    challenging.Close();
    // Drawing the rows anew also unlocks their challenge buttons, through PVPChallengeBar::Show.
    ShowOpponents({});
}

void PVPPanel::ShowOpponents(Value) {
    ListTool::Refill(myScroller, "UI/PVPPanel/PVPChallengeBar", Data().jjcModel->roleList);
}

void PVPPanel::ShowRecord() {
    JjcModel& arena = *Data().jjcModel;
    int score = Data().roleVo->jjJifen;
    txtJiFen->SetText(std::to_string(score));
    ArenaLook::ShowTier(imgRank, txtRankName, ArenaLook::TierOf(score));
    // The total is summed here: 30 wins and 12 losses show 42 battles.
    txtBattleNum->SetText(FillMarks("^1 ^2", {arena.loseTime + arena.winTime, Tr("diwupi0323")}));
    txtWin->SetText(FillMarks("(^1 ^2/^3 ^4)", {arena.winTime, Tr("dishipi0200"), arena.loseTime, Tr("dishipi0201")}));
    txtFail->SetText(std::to_string(arena.loseTime));
    txtLianSheng->SetText(FillMarks("(^1 ^2)", {arena.linkWinTime, Tr("jingjichang0010")}));
    txtLianShengJiangLi->SetText(std::to_string(WarLook::StreakBonus(lianShengArray, arena.linkWinTime)));
}

void PVPPanel::UpdateTime(Value) { txtChallengeTime->SetText(OutOf(Data().roleVo->jjcTime, DailyAttempts)); }

void PVPPanel::ShowZhanLi(Value) { txtZhanLi->SetText(std::to_string(GetZhanLi())); }

// Adds up the power of the heroes in the arena formation; an index for which no hero is found adds
// nothing.
int64_t PVPPanel::GetZhanLi() {
    int64_t power = 0;
    for (int index : *Data().buzhenVo->GetZhenRong(ArenaFormation))
        if (Ref<HeroVo> hero = Data().heroModel->GetHero(index)) power += hero->GetZhanLi();
    return power;
}

void PVPPanel::OnFrame() {
    if (ifShowTime) ShowTime();
}

void PVPPanel::ShowTime() {
    int64_t left = shuaxinTime - Data().GetServerTime();
    // Whole seconds, not below zero: 125'900 milliseconds left give 125 seconds, which split into
    // 2 minutes and 5 seconds.
    int seconds = static_cast<int>(std::max<int64_t>(left / 1000, 0));
    txtFleshTime->SetText(AITool::SetNumTo2Lenth(seconds / 60) + "：" + AITool::SetNumTo2Lenth(seconds % 60));
    // The flag lets one request out at the deadline. Without it every frame past zero would ask
    // again until Show clears it.
    if (left > 0 || shuaxin) return;
    shuaxin = true;
    Ask(JjcPacket::JJC_DATA);
}

void PVPPanel::ClickItem(Value) {}

void PVPPanel::ClosePVPResultPanel(Value) {
    // Goes on only when data have come and the tier name on screen differs from the remembered
    // one; the new name is then stored, so one change sounds once.
    if (!ifShowTime || txtRankName->GetText() == txtRankNameLast) return;
    AudioManager::instance->PlayYinXiao("35_RankUpgrade");
    txtRankNameLast = txtRankName->GetText();
}

// ---- buttons

void PVPPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == groupAdd) {
        BuyAttempts();
    } else if (clicked == btnFlesh) {
        BuyRefresh();
    } else if (clicked == btnBox) {
        OpenChest();
    } else if (clicked == btnDuanWei) {
        Panels().Create(PANEL_ID::PVPDuanWeiInfoPanel);
    } else if (clicked == btnShop) {
        if (auto shop = Panels().Open<ShopPanel>()) shop->ChangeRadio(ShopPanel::P_JJC);
    } else if (clicked == btnBuZhen) {
        Shortcuts::EditFormation(ArenaFormation);
    } else if (clicked->Name() == "btnRank") {
        // The class holds no member for this button, so it is known by the name of its node.
        Shortcuts::OpenRanking(ArenaRanking);
    }
}

void PVPPanel::BuyAttempts() {
    // With 3 attempts bought already, 5 - 3 leaves 2, and that number is handed to the dialog.
    int left = MostBought - Data().roleVo->buyJjcTimes;
    if (left <= 0) return Tip(Tr("diwupi0053"));
    if (auto dialog = Panels().Open<BuyTimePanel>())
        dialog->CreateConfirm(AttemptPrice, Bind(this, &PVPPanel::OnBuyConfirm), left);
}

void PVPPanel::OnBuyConfirm(Value count) {
    AudioManager::instance->PlayYinXiao("19_BuyTimeSuccess");
    int attempts = count.Convert<int>();
    // The request carries no quantity, so three attempts take three sends.
    for (int i = 0; i < attempts; ++i) Ask(JjcPacket::BUY_JJCTIME);
    AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0222"), attempts, ReportedAttemptPrice);
}

void PVPPanel::BuyRefresh() {
    // Too little rmb ends in a tip; otherwise the player is asked first, and only OnShuaXinConfirm
    // sends the request.
    if (Data().roleVo->rmb < RefreshPrice) Tip(Tr("diwupi0107"));
    else Confirm(Tr("diqipi0034"), Bind(this, &PVPPanel::OnShuaXinConfirm));
}

void PVPPanel::OnShuaXinConfirm(Value) {
    // A second confirmation sends nothing while the first is unanswered; Show reopens the way.
    if (refreshing.TryOpen()) Ask(JjcPacket::JJC_FORCE_FLASH);
}

void PVPPanel::OpenChest() {
    // A chest already claimed gives a tip, three or more fights lead to the claim after a short
    // delay, and fewer only show what is inside.
    if (Data().jjcModel->todayReward) Tip(Tr("diqipi0021"));
    else if (Data().jjcModel->todayAttackTimes >= FightsForChest)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &PVPPanel::OnTimeLineFunc), ChestDelay, {}, GetNode());
    else if (auto preview = Panels().Open<BoxInfoPanel>()) preview->Create(ChestContents());
}

void PVPPanel::OnTimeLineFunc(Value) {
    // Several taps within the delay each schedule this call, and the guard lets one claim through.
    if (chestClaim.TryOpen()) Ask(JjcPacket::JJC_DAILY_REWARD);
}
