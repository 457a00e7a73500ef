/*
 * Turns the server's answer in `DataPool::tipData` into what the player sees. `SuccessTip` chooses
 * by `successType`: rewards go through `rewardWays`, which picks a display by request and first
 * parameter, plain messages go through `toldTexts`, and the other kinds have a function of their
 * own. Both tables are searched from the top, so the order of their rows counts. The rewards of a
 * new level are kept in `levelUpReward` until `TipLevelUp` has shown them.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/LinkQuestion.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/events/bonus/LuckyBoxGetRewardPanel.h"
#include "client/events/words/JiZiHuiShouPanel.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ads/GuangGaoBoxRewardPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/TipTypeDefine.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/GetRewardLightPanel.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "client/ui/rewards/GetRewardTips.h"
#include "client/ui/rewards/Reward.h"

#include <algorithm>
#include <climits>

// How the results of requests are shown. What the server sent stands in `DataPool::tipData`.

namespace {
// Matches whatever the first parameter is. A row with it catches what the rows above left over, so
// it must be the last of its kind.
constexpr int Any = INT_MIN;

// `tipData` has to be set before anything here runs. This refers to the shared object, not to a
// copy, so a change to `param2` is seen by the next reader.
const ResponseSuccessData& Result() { return *Data().tipData; }

// ---- rewards

void Nothing() {}
void Toasts() { GetRewardTips::DropItem(false); }
void ShowPanel() { GetRewardPanel::ShowResult(); }
void ShowLight(const std::string& rewards) {
    if (Ref<GetRewardLightPanel> panel = Panels().Open<GetRewardLightPanel>()) panel->Create(rewards);
}
void ShowLightPanel() { ShowLight(Result().param2); }

void ShowLightPanelOrSkin() {
    constexpr const char* skin = "33|80000001|42";
    // The skin is looked for anywhere in the reward text, so it may stand among other rewards; the
    // whole result then goes to the other panel.
    if (Result().param2.find(skin) == std::string::npos) ShowLightPanel();
    else Panels().Create(PANEL_ID::Active30RewardPanel);
}

/// Things get a panel, coins only toasts.
void ShowUsedItem() {
    std::vector<Reward> rewards = Reward::ParseAll(Result().param2);
    // The first reward alone decides for the whole list. An empty list counts as no thing and
    // gives toasts, unless `datiboxType` is at least 1.
    bool isThing = !rewards.empty() && rewards.front().IsThing();
    if (isThing || BuyPanel::datiboxType >= 1) ShowPanel();
    else Toasts();
}

void ShowAchievement() {
    // Added before the event goes out, so a handler that looks into `achId` finds the new id
    // there.
    Data().achId->Add(Result().param1);
    Events().CallEvent(GameEventTypeDefine::ShowAchievement, Result().param1);
}

void ShowQuizResult() { Panels().Create(PANEL_ID::DaTiResultPanel); }
void ShowRebirth() { Panels().Create(PANEL_ID::ZhuanShengRewardPanel); }
void ShowPetResult() { Panels().Create(PANEL_ID::JiaYuanPetResultPanel); }

void ShowTakenWords() {
    if (Ref<JiZiHuiShouPanel> panel = Panels().Open<JiZiHuiShouPanel>()) panel->Create(Result().param2);
}

void ShowAdvertBox() {
    if (Ref<GuangGaoBoxRewardPanel> panel = Panels().Open<GuangGaoBoxRewardPanel>())
        panel->Create(Result().param1, Result().param2);
}

void ShowPanelForAny() {
    if (!Result().param2.empty()) ShowPanel();
}

/// A page that shows its results itself may have been left meanwhile.
template <PANEL_ID page>
void ShowUnlessOpen() {
    // With the page open nothing is shown here. With it closed the panel appears, but only if the
    // result carries rewards.
    if (!Panels().GetPanelById(page)) ShowPanelForAny();
}

void ShowLuckyBox() {
    constexpr PANEL_ID id = PANEL_ID::LuckyBoxGetRewardPanel;
    // Has to be asked before `Open`, after which the panel would be found open in any case.
    bool open = Panels().HadOpenPanel(static_cast<int>(id));
    Ref<LuckyBoxGetRewardPanel> panel = Panels().Open<LuckyBoxGetRewardPanel>(id);
    if (!panel) return;
    // Only a newly opened panel is set up. A result that comes while it is open adds its reward to
    // those already there.
    if (!open) panel->Init(Data().xinYunBoxModel->boxNums);
    panel->AddReward(Result().param2);
}

/// How the rewards of some requests are shown when the result's first parameter is one of these (none: whatever it
/// is). Otherwise in the other way, or as a later line says.
struct RewardWay {
    // A request may stand in several rows; the search goes on to the next one only while neither
    // `params` nor `otherwise` settles it.
    std::vector<int> requests;
    std::vector<int> params;
    // Takes no arguments: the functions read the current result themselves through `Result()`.
    void (*show)();
    void (*otherwise)() = nullptr;
};
using Op = Opcodes;
// A row with `otherwise` ends the search for its requests, so it must come after their other rows.
// REQUEST_JIZI with parameter 2 fails the row for 4, which has no `otherwise`, and matches the
// next. With parameter 7 it fails all three, and the `Nothing` of the last keeps it silent.
const RewardWay rewardWays[] = {
    {{Op::REQUEST_PACKAGE}, {}, ShowUsedItem},
    {{Op::REQUEST_FUBEN_WIN, Op::REQUEST_SAODANG, Op::REQUEST_WUJING, Op::REQUEST_LAXIANG_FUBEN},
     {2},
     ShowPanel,
     Nothing},
    {{Op::REQUEST_JJCDATA, Op::REQUEST_ZHAOYUZHAN, Op::REQUEST_BIWU}, {3}, ShowPanel, Nothing},
    {{Op::REQUEST_BOSS_DATA, Op::REQUEST_GROUPBATTLE, Op::REQUEST_BOSS_HUODONG_DATA}, {4}, ShowPanel, Nothing},
    {{Op::REQUEST_FUBEN_HUODONG, Op::REQUEST_FUBEN_TESHU}, {4, 2}, ShowPanel, Nothing},
    {{Op::REQUEST_YUANZHENG}, {6, 10}, ShowPanel, Nothing},
    {{Op::REQUEST_CHOUJIANG}, {}, ShowUnlessOpen<PANEL_ID::ZhaoMuPanel>},
    {{Op::REQUEST_XINYUAN}, {}, ShowUnlessOpen<PANEL_ID::XinYuanPanel>},
    {{Op::REQUEST_HERO_HECHENG, Op::REQUEST_TANSUO, Op::REQUEST_LAXIANG}, {}, Nothing},
    {{Op::REQUEST_EVERYDAYTASK, Op::REQUEST_SHOP, Op::REQUEST_VIPREWARD, Op::REQUEST_CHONGZHI, Op::REQUEST_LIANZHI,
      Op::REQUEST_ZHOUQIANDAO, Op::REQUEST_ACTIVE15, Op::REQUEST_ACTIVE7, Op::REQUEST_XINGSHOUJINGYAN,
      Op::REQUEST_LAOQU_REWARD, Op::REQUEST_ACTIVE30, Op::REQUEST_TEHUI_REWARD, Op::REQUEST_MXFL, Op::REQUEST_ZHANLING},
     {},
     ShowLightPanelOrSkin},
    {{Op::REQUEST_SHOUCHONG}, {14, 1}, ShowPanel, ShowLightPanel},
    {{Op::REQUEST_GROUP_EVERYDAYTASK}, {0}, ShowLightPanel, ShowPanel},
    {{Op::REQUEST_CHENGJIU}, {}, ShowAchievement},
    {{Op::REQUEST_DATI}, {0}, ShowPanel, ShowQuizResult},
    {{Op::REQUEST_ZHUANSHEN}, {}, ShowRebirth},
    {{Op::REQUEST_JIAYUAN}, {8}, ShowPetResult},
    {{Op::REQUEST_JIAYUAN}, {6}, Toasts, ShowPanel},
    {{Op::REQUEST_JIZI}, {4}, ShowPanel},
    {{Op::REQUEST_JIZI}, {2}, ShowLightPanel},
    {{Op::REQUEST_JIZI}, {5}, ShowTakenWords, Nothing},
    {{Op::REQUEST_GUANGGAO}, {1, 2, 5, 6}, ShowPanel},
    {{Op::REQUEST_GUANGGAO}, {3, 4}, ShowAdvertBox, Nothing},
    {{Op::RESPONSE_CHONGZHI}, {}, ShowPanelForAny},  // a payment that nobody asked for
    {{Op::REQUEST_XINYUN_BOX}, {}, ShowLuckyBox},
};

void ShowReward() {
    auto has = [](const std::vector<int>& numbers, int number) {
        return std::find(numbers.begin(), numbers.end(), number) != numbers.end();
    };
    for (const RewardWay& way : rewardWays) {
        if (!has(way.requests, Result().requestId)) continue;
        // An empty `params` accepts the result at once, so further rows for the same request would
        // not be reached.
        if (way.params.empty() || has(way.params, Result().param1)) return way.show();
        if (way.otherwise) return way.otherwise();
    }
    // Reached when no row has settled the result, as for a request that the table does not name.
    Toasts();
}

// ---- what is only told

/// A toast for a kind of result and its first parameter.
struct Told {
    int type;
    int param;
    const char* text;
};
using Kind = TipTypeDefine;
// The first fitting row wins. CHANGE_NAME with 0 gives the first text and any other parameter the
// second; with the two rows swapped, the first text would never appear. A parameter without a row,
// such as 7 for GROUP, brings no toast.
const Told toldTexts[] = {
    {Kind::CHANGE_NAME, 0, "jieguo0003"},  {Kind::CHANGE_NAME, Any, "jieguo0004"},
    {Kind::FRIEND_TIP, 1, "diwupi0036"},   {Kind::FRIEND_TIP, 2, "diwupi0038"},
    {Kind::FRIEND_TIP, 3, "diwupi0039"},   {Kind::FRIEND_TIP, 4, "haoyou0010"},
    {Kind::EMAIL_TIP, 1, "jieguo0005"},    {Kind::EMAIL_TIP, 0, "jieguo0006"},
    {Kind::JIHUOMA_TIP, 0, "dijiupi0010"}, {Kind::JIHUOMA_TIP, 1, "dijiupi0009"},
    {Kind::JIHUOMA_TIP, 2, "dijiupi0011"}, {Kind::JIHUOMA_TIP, 3, "dijiupi0012"},
    {Kind::JIHUOMA_TIP, 4, "dijiupi0013"}, {Kind::JIHUOMA_TIP, 5, "dijiupi0014"},
    {Kind::JJC_TIP, Any, "diqipi0069"},    {Kind::GROUP, 1, "dishipi0465"},
    {Kind::GROUP, 2, "dishipi0466"},       {Kind::GROUP, 3, "dishipi0093"},
    {Kind::GROUP, 4, "dishipi0467"},       {Kind::GROUP, 5, "dishipi0468"},
    {Kind::GROUP, 6, "dishipi0469"},       {Kind::GROUP, 8, "dishipi0470"},
    {Kind::GROUP, 9, "dishipi0471"},       {Kind::GROUP, 10, "jieguo0007"},
    {Kind::GROUP, 11, "dishipi0472"},      {Kind::GROUP, 12, "dishipi0473"},
    {Kind::GROUP, 13, "dishipi0474"},  // names the team
    {Kind::GROUP, 14, "dishipi0475"},      {Kind::GROUP, 15, "dishipi0476"},
    {Kind::GROUP, 16, "dishipi0477"},      {Kind::GROUP, 17, "dishipi0478"},  // names the team
    {Kind::GROUP, 18, "dishipi0479"},      {Kind::CHAT, Any, "jieguo0008"},
    {Kind::JIEQU_TIP, 0, "dishiyipi0134"}, {Kind::JIEQU_TIP, 1, "dishiyipi0135"},
    {Kind::JIEQU_TIP, 2, "dishiyipi0136"},
};

// `value` is handed to the text lookup for whichever row fits. At most one toast is raised, and a
// result without a row passes silently.
void Tell(const std::string& value = "^") {
    for (const Told& told : toldTexts) {
        if (told.type != Result().successType || (told.param != Any && told.param != Result().param1)) continue;
        return Tip(Tr(told.text, value));
    }
}

/// The player is in no team any more.
void LeaveTeam() {
    for (PANEL_ID id :
         {PANEL_ID::ZuDuiTeamPanel, PANEL_ID::ZuDuiSubListPanel, PANEL_ID::ZuDuiBOSSInfoPanel, PANEL_ID::ZuDuiTaskPanel,
          PANEL_ID::ZuDuiTaskInfoPanel, PANEL_ID::ZuDuiInfoPanel, PANEL_ID::ZuDuiGongGaoPanel,
          PANEL_ID::ZuDuiRenamePanel, PANEL_ID::ZuDuiShenHePanel, PANEL_ID::ZuDuiFriendPanel})
        Panels().Destroy(id);
    // The model is emptied before the event, so handlers that read it already find the player
    // without a team.
    Data().zuDuiModel->NoneJunTuan();
    Events().CallEvent(Opcodes::RESPONSE_GROUP_INFO, {});
}

void TellTeam() {
    constexpr int Joined = 4, Left = 9;
    // Comes before `LeaveTeam`, which resets the model that the name is read from. The name is
    // fetched for every team result, so `junTuanInfoVo` must be set even where the text does not
    // use it.
    Tell(Literal(Data().zuDuiModel->junTuanInfoVo->name));
    if (Result().param1 == Joined) Panels().Create(PANEL_ID::JunTuanPanel);
    else if (Result().param1 == Left) LeaveTeam();
}

void TellBoughtGold() {
    std::string amount = std::to_string(Result().param1);
    // The result brings only a number, so the reward text is put together here: 500 becomes
    // "1|0|500".
    ShowLight("1|0|" + amount);
    Tip(Tr("goumaijinbi0003", amount));
}

void TellBoughtItem() {
    // The first parameter is the item's id. The item table has to know it, because the name is
    // read without a check.
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(Result().param1);
    Tip(Tr("jieguo0001", item->name, Result().param2));
}

void TellPaid() {
    // Any other text in the second parameter shows nothing.
    if (Result().param2 == "success") Tip(Tr("diqipi0091"));
    else if (Result().param2 == "fail") Tip(Tr("jieguo0009"));
}

void AskToLeave(const std::string& reason) {
    Callback<void(Value)> quit = Bind(GameMain::instance, &GameMain::Quit);
    // Both callbacks are the same, so either answer quits the game.
    LinkQuestion::Ask(reason, quit, quit);
}

void TellKickedOff() {
    AskToLeave(Tr("diqipi0066"));
    Data().tixiaxian = true;
}

/// The end of the link must not put its own question in the place of the reason.
void TellSuspended() {
    Ref<GameMain> game = GameMain::instance;
    // Set before the link is destroyed, so that whatever runs during `DestroyNet` already sees it.
    game->forceOut = true;
    game->DestroyNet();
    // Drops the timed calls that are still waiting. The question comes afterwards, so nothing it
    // may schedule is lost with them.
    TimeLine::GetInstance()->Clear();
    AskToLeave(Tr("diqipi0067"));
}
}

void UIManager::SuccessTip(Value) {
    // Has to be stored before the switch, since `TipLevelUp` shows only what stands in this field
    // and returns at once when it is empty.
    if (Result().successType == TipTypeDefine::ROLE_LEVELUP) levelUpReward = Result().param2;
    switch (Result().successType) {
        case TipTypeDefine::FENGHAO: return TellSuspended();
        case TipTypeDefine::GET_REWARD: return ShowReward();
        case TipTypeDefine::BUY_GOLD: return TellBoughtGold();
        case TipTypeDefine::BUY_SUCCESS: return TellBoughtItem();
        case TipTypeDefine::BUY_TILI: return Tip(Tr("jieguo0002", Result().param1));
        case TipTypeDefine::GROUP_BATTLE_TIP:
            // The second parameter is shown as it came, without a text lookup. Other first
            // parameters stay silent.
            if (Result().param1 == 1) Tip(Result().param2);
            return;
        case TipTypeDefine::ROLE_LEVELUP: return TipLevelUp();
        case TipTypeDefine::COST_TIP: return TellPaid();
        case TipTypeDefine::GROUP: return TellTeam();
        case TipTypeDefine::FORCE_OUT: return TellKickedOff();
        case TipTypeDefine::PUBLIC_TIP: return instance->CreateTipsPanel(Result().param2, TipTypeDefine::PUBLIC_TIP);
        // Kinds without a case of their own are looked up in `toldTexts`, and those without a row
        // there show nothing.
        default: return Tell();
    }
}

void UIManager::TipLevelUp() {
    if (levelUpReward.empty()) return;
    // `DropItem` is handed no rewards, so the kept text is put into the shared result first. This
    // replaces the second parameter of whatever result stands there now.
    Data().tipData->param2 = levelUpReward;
    GetRewardTips::DropItem(false);
    // Emptied so that a second call does not show the same rewards again.
    levelUpReward.clear();
}
