#include "client/core/OpenRequest.h"
#include "client/hero/elixirs/HeroDanYaoPanel.h"
#include "client/home/Home.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
struct Button {
    const char* name;
    const char* situation;
    std::function<void(PlayerTest&)> open;
    /// What a player touches to send it; a question is agreed to.
    std::vector<const char*> touches;
    int request;
    enum { Once, Again } use = Again;  // whether there is more of it
};
void PrintTo(const Button& button, std::ostream* out) { *out << button.name; }

class LateAnswersTest : public PlayerTest, public testing::WithParamInterface<Button> {
public:
    LateAnswersTest() : PlayerTest(GetParam().situation) {}

    /// As a finger does it, whether the button takes the touch or not.
    void Press() {
        for (const char* touch : GetParam().touches) {
            if (Ref<Node> button = Find(touch)) Click(button);
            Frames(10);
        }
        if (!Question().empty()) Agree();
    }
    /// Within so many seconds.
    bool Sends(float seconds) {
        for (float waited = 0; waited <= seconds; waited += 0.25f, Seconds(0.25f))
            for (const Ref<Json>& request : SentRequests())
                if (request->Int("pktId") == GetParam().request) return true;
        return false;
    }
    static void CloseAllBut(const RefList<Node>& panels) {
        for (const Ref<Node>& panel : *Panels().goList->Copy())
            if (panel && !panels->Contains(panel)) Panels().DestroyInt(panel->Get<BasePanel>()->intPanelId);
    }
};

/// Touches lead on from the panel; Lua prepares the account.
std::function<void(PlayerTest&)> On(PANEL_ID panel, std::vector<const char*> way = {}, const char* lua = "") {
    return [=](PlayerTest& player) {
        player.Server(lua);
        player.Open<BasePanel>(panel);
        for (const char* touch : way) {
            player.Tap(touch);
            player.AnswerLate();
        }
    };
}

/// An event of this type in the middle of the first line.
std::function<void(PlayerTest&)> OnMazeEvent(const char* lua) {
    return On(PANEL_ID::YuanZhengPanel, {"eventBar3/cells2", "eventBar3/cells2"}, lua);
}
}

/// On a phone in a train the answer is only late, and a second request would be a second purchase.
TEST_P(LateAnswersTest, ARequestIsNotSentAgainAndItsAnswerFreesTheButton) {
    Server("battle.force('lose')");
    GetParam().open(*this);
    AnswerLate();
    Seconds(1);
    const RefList<Node> open = Panels().goList->Copy();
    Sent();
    Press();
    ASSERT_TRUE(Sends(4));
    const float sent = Clock::Time();
    Seconds(5);
    Press();
    EXPECT_FALSE(Sends(3)) << "twice";

    AnswerLate();
    bool works = GetParam().use == Button::Once;
    while (!works && Clock::Time() < sent + OpenRequest::Patience - 1) {
        CloseAllBut(open);
        Press();
        works = Sends(0.5f);
    }
    EXPECT_TRUE(works) << "it was answered";
}

// clang-format off
INSTANTIATE_TEST_SUITE_P(, LateAnswersTest, testing::Values(
    Button{"TenCalls", "veteran", On(PANEL_ID::ZhaoMuPanel), {"btnSkip", "btnTenRmb"}, 6},
    Button{"TenWishes", "veteran", On(PANEL_ID::XinYuanPanel, {}, "give('5|4300033|40') state(RESPONSE_XINYUAN).c = row('XinYuanHero', 1)[1]"), {"btnZhaoMuTen"}, 32007},
    Button{"LuckyBox", "veteran", On(PANEL_ID::LuckyBoxPanel), {"BtnOpenAll"}, 2001},
    Button{"TalentPoint", "veteran", On(PANEL_ID::TianFuBuyPanel, {}, "give(reward(REWARD.vip_exp, 5000))"), {"TianFuBuyPanel/btnBuy"}, 240},
    Button{"Talent", "veteran", On(PANEL_ID::TianFuPanel, {"tab5"}), {"row1/btnLevelUp"}, 240},
    Button{"Elixir", "veteran", [](PlayerTest& player) { player.Open<HeroDanYaoPanel>()->Create(Data().heroModel->GetMainRole()); }, {"cell1/btnUse"}, 114},
    Button{"RebirthBoss", "rebirth-boss", On(PANEL_ID::ZhuanShengTaskPanel), {"btnBoss"}, 276},
    Button{"Arena", "veteran", On(PANEL_ID::PVPPanel), {"PVPChallengeBar[1]/btnChallenge"}, 7},
    Button{"BloodWar", "blood-war-monday", On(PANEL_ID::XueZhanJJCPanel, {"ConfirmPanel/btnOK"}), {"XueZhanJJCPanel/btnBattle"}, 270},
    Button{"Replay", "blood-war-friday", On(PANEL_ID::XueZhanJJCPanel, {"ConfirmPanel/btnOK", "XueZhanJJCPanel/s1", "XueZhanJJCPanel/btnZhongLan"}, "clock.set(clock.next{wday = 6, hour = 21, min = 4})"), {"XueZhanZongLanPanel/cells00/btnVedio"}, 271},
    Button{"PlaneWar", "planewar-selection", [](PlayerTest& player) { player.Open<WeiMianZhanTiaoZhanPanel>()->Create(PlaneWar::Own()->roles->First()); }, {"WeiMianZhanTiaoZhanPanel/btnStart"}, 304, Button::Once},
    Button{"FigureDungeon", "sculptor", On(PANEL_ID::LaXiangFuBenPanel, {"LaXiangFuBenBar[2]/btnTiaoZhan"}), {"level3/3"}, 264},
    Button{"FigureFood", "sculptor", On(PANEL_ID::LaXiangPerfectPanel), {"LaXiangPerfectCell[1]", "btnXianJi"}, 263},
    Button{"DailyDungeon", "plain-day", On(PANEL_ID::EverydayFuBenPanel, {"EverydayFuBenBar[1]"}), {"btnAttack"}, 243},
    Button{"SpecialDungeon", "plain-day", On(PANEL_ID::SpecialFuBenPanel, {"SpecialFuBenBar[1]/txtFuBenName"}), {"btnAttack"}, 259},
    Button{"Tower", "veteran", On(PANEL_ID::WuJinPanel, {"WuJinBar[1]/btnInfo"}), {"WuJinInfo/btnChallenge"}, 244},
    Button{"WorldBoss", "veteran", On(PANEL_ID::BossBattlePanel), {"btnAttack"}, 10, Button::Once},
    Button{"EventBoss", "veteran", On(PANEL_ID::BossHuoDongPanel), {"btnAttack"}, 260},
    Button{"Bet", "betting-day", On(PANEL_ID::MoNiZhanPanel), {"btnZhiChi1"}, 296, Button::Once},
    Button{"Insurance", "betting-day", On(PANEL_ID::MoNiZhanPanel), {"btnBuyBaoXian"}, 296, Button::Once},
    Button{"SimulatedBattle", "bet-open", On(PANEL_ID::MoNiZhanPanel, {}, "state(RESPONSE_MONIZHAN).a = 1"), {"btnStart"}, 296, Button::Once},
    Button{"MazeLine", "wandering", On(PANEL_ID::YuanZhengPanel, {"eventBar3/cells2"}, "state(RESPONSE_YUANZHENG).c = 14 expedition.lay(1)"), {"eventBar3/cells2"}, 277, Button::Once},
    Button{"MazeBattle", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(1)"), {"YuanZhengBattleInfoPanel/btnStart"}, 277, Button::Once},
    Button{"MazeTemple", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(3)"), {"btnChoose1"}, 277, Button::Once},
    Button{"MazeRiddle", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(9)"), {"btnAnswer1"}, 277, Button::Once},
    Button{"MazeRevival", "awaiting-revival", On(PANEL_ID::YuanZhengRevivePanel, {"YuanZhengReviveHeroBar[1]/hero0"}), {"btnRevive"}, 277, Button::Once},
    Button{"Exploration", "exploring", On(PANEL_ID::TanSuoPanel, {}, "clock.advance(43200)"), {"TanSuoBar[1]/btnGet"}, 262, Button::Once},
    Button{"Resident", "homely", [](PlayerTest& player) { player.Open<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel)->Create(Home::OWN); }, {"heros0/boxCollider"}, 290, Button::Once},
    Button{"Fund", "veteran", On(PANEL_ID::ChengZhanJiJin, {}, "state(RESPONSE_CHONGZHI).jijin = true"), {"btnLiJiLingQu"}, 35, Button::Once},
    Button{"Question", "veteran", On(PANEL_ID::DaTiPanel), {"DaTiPanel/btnStart"}, 265, Button::Once},
    Button{"QuizAnswer", "veteran", On(PANEL_ID::DaTiPanel, {"DaTiPanel/btnStart"}), {"DaTiPanel/btnA"}, 265, Button::Once},
    Button{"QuizAttempts", "veteran", On(PANEL_ID::DaTiPanel), {"groupDrop0", "BuyDaTiTimePanel/btnOK"}, 265, Button::Once},
    Button{"VideoVoucher", "film-buff", On(PANEL_ID::GuangGaoPanel), {"btnYongJuan"}, 401},
    Button{"VipPack", "veteran", On(PANEL_ID::VipPanel, {}, "give(reward(REWARD.vip_exp, 5000))"), {"BtnBuy"}, 35, Button::Once}),
    [](const testing::TestParamInfo<Button>& button) { return std::string(button.param.name); });
// clang-format on
