/*
 * Checks for a long row of buttons that a request is not sent twice while its answer is under way,
 * and that the answer makes the button work again. A Button describes one case: the account, the
 * way to the panel, the touches that send and the packet to look for. The single test is run once
 * per case. It opens the panel, presses, presses again without an answer, lets the answer in
 * through AnswerLate and then tries the button until it sends once more. The helpers at the top
 * build the opening steps, so that a case fits on one line.
 */
#include "client/core/OpenRequest.h"
#include "client/hero/elixirs/HeroDanYaoPanel.h"
#include "client/home/Home.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
// One case of the test. The cases are built before the tests run, so the functions in them must
// hold what they need by value.
struct Button {
    // Becomes part of the test's name, so it has to be unique and made of letters and digits.
    const char* name;
    // The account the player starts with; it is handed to the base class before anything is
    // opened.
    const char* situation;
    // Leads to the point just before the press. Requests sent on the way do not count, as the test
    // discards them.
    std::function<void(PlayerTest&)> open;
    /// What a player touches to send it; a question is agreed to.
    std::vector<const char*> touches;
    // Compared with pktId of the packets sent. Packets with another id are ignored, even if the
    // same touch causes them.
    int request;
    // With Again the button must send a second time after the answer. With Once the test ends
    // there, because the answer uses up what the button offers.
    enum { Once, Again } use = Again;  // whether there is more of it
};
// GoogleTest finds this by the argument's type and prints the name in its messages instead of the
// bytes of the struct.
void PrintTo(const Button& button, std::ostream* out) { *out << button.name; }

class LateAnswersTest : public PlayerTest, public testing::WithParamInterface<Button> {
public:
    LateAnswersTest() : PlayerTest(GetParam().situation) {}

    /// As a finger does it, whether the button takes the touch or not.
    void Press() {
        for (const char* touch : GetParam().touches) {
            // A touch whose node is not found is passed over without a failure: on a repeated
            // press the panel may have changed or closed. Whether anything was sent is judged by
            // Sends alone.
            if (Ref<Node> button = Find(touch)) Click(button);
            // Gives a panel opened by this touch time to appear before the next touch is looked
            // for.
            Frames(10);
        }
        // Some buttons ask before they send, and without agreement no request would go out.
        if (!Question().empty()) Agree();
    }
    /// Within so many seconds.
    bool Sends(float seconds) {
        // Looks first and waits afterwards, so a request that is already out is found without
        // delay. Sends(0.5f) looks three times, at 0, 0.25 and 0.5 seconds. What has been looked
        // at must not turn up again, or the first request would later pass for a second one.
        for (float waited = 0; waited <= seconds; waited += 0.25f, Seconds(0.25f))
            for (const Ref<Json>& request : SentRequests())
                if (request->Int("pktId") == GetParam().request) return true;
        return false;
    }
    static void CloseAllBut(const RefList<Node>& panels) {
        // Walks over a copy, because destroying a panel changes the list itself. Entries can be
        // null and are skipped.
        for (const Ref<Node>& panel : *Panels().goList->Copy())
            if (panel && !panels->Contains(panel)) Panels().DestroyInt(panel->Get<BasePanel>()->intPanelId);
    }
};

/// Touches lead on from the panel; Lua prepares the account.
std::function<void(PlayerTest&)> On(PANEL_ID panel, std::vector<const char*> way = {}, const char* lua = "") {
    // Captures by value, since the returned function runs long after the arguments of On are gone.
    return [=](PlayerTest& player) {
        // The account is prepared before the panel opens, so the panel sees the changed state from
        // its first moment.
        player.Server(lua);
        player.Open<BasePanel>(panel);
        for (const char* touch : way) {
            player.Tap(touch);
            // The next touch may be on something that only the answer to this one brings up.
            player.AnswerLate();
        }
    };
}

/// An event of this type in the middle of the first line.
std::function<void(PlayerTest&)> OnMazeEvent(const char* lua) {
    // The second touch is the one that sends a request, as the MazeLine case shows by stopping
    // before it. Here it is answered as well, so the event's own panel is open when the test
    // begins to press.
    return On(PANEL_ID::YuanZhengPanel, {"eventBar3/cells2", "eventBar3/cells2"}, lua);
}
}

/// On a phone in a train the answer is only late, and a second request would be a second purchase.
TEST_P(LateAnswersTest, ARequestIsNotSentAgainAndItsAnswerFreesTheButton) {
    // Comes before the opening steps, so that battles fought in the cases have a fixed outcome and
    // do not depend on chance.
    Server("battle.force('lose')");
    GetParam().open(*this);
    // Answers what the opening asked for; otherwise a request still waiting from there could block
    // the button before the first press.
    AnswerLate();
    Seconds(1);
    // Remembers the panels that belong to the case. It is a copy, because the live list grows with
    // what the press opens.
    const RefList<Node> open = Panels().goList->Copy();
    // Discards the requests of the opening, some of which have the same packet id as the button.
    Sent();
    Press();
    // Stops here if nothing was sent, as the rest would then prove nothing. Four seconds leave
    // room for buttons that send with a delay.
    ASSERT_TRUE(Sends(4));
    // The time of the first request, from which the limit further down is counted.
    const float sent = Clock::Time();
    Seconds(5);
    // The answer is still out. The touch may be refused or have no effect, but for three seconds
    // no second request may follow.
    Press();
    EXPECT_FALSE(Sends(3)) << "twice";

    AnswerLate();
    // True from the start for buttons used once, so the loop is skipped for them and the case ends
    // with the silence checked above.
    bool works = GetParam().use == Button::Once;
    // Ends one second before OpenRequest::Patience has passed since the first request. A button
    // that works within this time owes it to the answer and not to the waiting.
    while (!works && Clock::Time() < sent + OpenRequest::Patience - 1) {
        // The answer may open panels, such as one for a reward, that lie over the button. They are
        // closed before each new try, while the panels of the case stay.
        CloseAllBut(open);
        Press();
        // A short wait, so that several tries fit into the time that is left.
        works = Sends(0.5f);
    }
    EXPECT_TRUE(works) << "it was answered";
}

// clang-format off
INSTANTIATE_TEST_SUITE_P(, LateAnswersTest, testing::Values(
    Button{"TenCalls", "veteran", On(PANEL_ID::ZhaoMuPanel), {"btnSkip", "btnTenRmb"}, Opcodes::REQUEST_CHOUJIANG},
    Button{"TenWishes", "veteran", On(PANEL_ID::XinYuanPanel, {}, "give('5|4300033|40') state(RESPONSE_XINYUAN).c = row('XinYuanHero', 1)[1]"), {"btnZhaoMuTen"}, Opcodes::REQUEST_XINYUAN},
    Button{"LuckyBox", "veteran", On(PANEL_ID::LuckyBoxPanel), {"BtnOpenAll"}, Opcodes::REQUEST_XINYUN_BOX},
    Button{"TalentPoint", "veteran", On(PANEL_ID::TianFuBuyPanel, {}, "give(reward(REWARD.vip_exp, 5000))"), {"TianFuBuyPanel/btnBuy"}, Opcodes::REQUEST_TIANFU},
    Button{"Talent", "veteran", On(PANEL_ID::TianFuPanel, {"tab5"}), {"row1/btnLevelUp"}, Opcodes::REQUEST_TIANFU},
    Button{"Elixir", "veteran", [](PlayerTest& player) { player.Open<HeroDanYaoPanel>()->Create(Data().heroModel->GetMainRole()); }, {"cell1/btnUse"}, Opcodes::REQUEST_HERO_DANYAO},
    Button{"RebirthBoss", "rebirth-boss", On(PANEL_ID::ZhuanShengTaskPanel), {"btnBoss"}, Opcodes::REQUEST_ZHUANSHEN},
    Button{"Arena", "veteran", On(PANEL_ID::PVPPanel), {"PVPChallengeBar[1]/btnChallenge"}, Opcodes::REQUEST_JJCDATA},
    Button{"Opponents", "veteran", On(PANEL_ID::PVPPanel), {"btnFlesh"}, Opcodes::REQUEST_JJCDATA},
    Button{"BloodWar", "blood-war-monday", On(PANEL_ID::XueZhanJJCPanel, {"ConfirmPanel/btnOK"}), {"XueZhanJJCPanel/btnBattle"}, Opcodes::REQUEST_XUEZHAN},
    Button{"Replay", "blood-war-friday", On(PANEL_ID::XueZhanJJCPanel, {"ConfirmPanel/btnOK", "XueZhanJJCPanel/s1", "XueZhanJJCPanel/btnZhongLan"}, "clock.set(clock.next{wday = 6, hour = 21, min = 4})"), {"XueZhanZongLanPanel/cells00/btnVedio"}, Opcodes::REQUEST_XUEZHAN_BIWU},
    Button{"PlaneWar", "planewar-selection", [](PlayerTest& player) { player.Open<WeiMianZhanTiaoZhanPanel>()->Create(PlaneWar::Own()->roles->First()); }, {"WeiMianZhanTiaoZhanPanel/btnStart"}, Opcodes::REQUEST_WEIMIANZHAN_EVERYDAY, Button::Once},
    Button{"FigureDungeon", "sculptor", On(PANEL_ID::LaXiangFuBenPanel, {"LaXiangFuBenBar[2]/btnTiaoZhan"}), {"level3/3"}, Opcodes::REQUEST_LAXIANG_FUBEN},
    Button{"FigureDraw", "sculptor", On(PANEL_ID::LaXiangChouJiangPanel), {"btnOne"}, Opcodes::REQUEST_LAXIANG},
    Button{"FigurePrizes", "sculptor", On(PANEL_ID::LaXiangChouJiangPanel), {"btnReset"}, Opcodes::REQUEST_LAXIANG},
    Button{"FigureFood", "sculptor", On(PANEL_ID::LaXiangPerfectPanel), {"LaXiangPerfectCell[1]", "btnXianJi"}, Opcodes::REQUEST_LAXIANG},
    Button{"DailyDungeon", "plain-day", On(PANEL_ID::EverydayFuBenPanel, {"EverydayFuBenBar[1]"}), {"btnAttack"}, Opcodes::REQUEST_FUBEN_HUODONG},
    Button{"SpecialDungeon", "plain-day", On(PANEL_ID::SpecialFuBenPanel, {"SpecialFuBenBar[1]/txtFuBenName"}), {"btnAttack"}, Opcodes::REQUEST_FUBEN_TESHU},
    Button{"Tower", "veteran", On(PANEL_ID::WuJinPanel, {"WuJinBar[1]/btnInfo"}), {"WuJinInfo/btnChallenge"}, Opcodes::REQUEST_WUJING},
    Button{"WorldBoss", "veteran", On(PANEL_ID::BossBattlePanel), {"btnAttack"}, Opcodes::REQUEST_BOSS_DATA, Button::Once},
    Button{"EventBoss", "veteran", On(PANEL_ID::BossHuoDongPanel), {"btnAttack"}, Opcodes::REQUEST_BOSS_HUODONG_DATA},
    Button{"Bet", "betting-day", On(PANEL_ID::MoNiZhanPanel), {"btnZhiChi1"}, Opcodes::REQUEST_MONIZHAN, Button::Once},
    Button{"Insurance", "betting-day", On(PANEL_ID::MoNiZhanPanel), {"btnBuyBaoXian"}, Opcodes::REQUEST_MONIZHAN, Button::Once},
    Button{"SimulatedBattle", "bet-open", On(PANEL_ID::MoNiZhanPanel, {}, "state(RESPONSE_MONIZHAN).a = 1"), {"btnStart"}, Opcodes::REQUEST_MONIZHAN, Button::Once},
    Button{"MazeLine", "wandering", On(PANEL_ID::YuanZhengPanel, {"eventBar3/cells2"}, "state(RESPONSE_YUANZHENG).c = 14 expedition.lay(1)"), {"eventBar3/cells2"}, Opcodes::REQUEST_YUANZHENG, Button::Once},
    Button{"MazeBattle", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(1)"), {"YuanZhengBattleInfoPanel/btnStart"}, Opcodes::REQUEST_YUANZHENG, Button::Once},
    Button{"MazeTemple", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(3)"), {"btnChoose1"}, Opcodes::REQUEST_YUANZHENG, Button::Once},
    Button{"MazeRiddle", "wandering", OnMazeEvent("state(RESPONSE_YUANZHENG).c = 14 expedition.lay(9)"), {"btnAnswer1"}, Opcodes::REQUEST_YUANZHENG, Button::Once},
    Button{"MazeRevival", "awaiting-revival", On(PANEL_ID::YuanZhengRevivePanel, {"YuanZhengReviveHeroBar[1]/hero0"}), {"btnRevive"}, Opcodes::REQUEST_YUANZHENG, Button::Once},
    Button{"Exploration", "exploring", On(PANEL_ID::TanSuoPanel, {}, "clock.advance(43200)"), {"TanSuoBar[1]/btnGet"}, Opcodes::REQUEST_TANSUO, Button::Once},
    Button{"Resident", "homely", [](PlayerTest& player) { player.Open<JiaYuanHousePanel>(PANEL_ID::JiaYuanHousePanel)->Create(Home::OWN); }, {"heros0/boxCollider"}, Opcodes::REQUEST_JIAYUAN, Button::Once},
    Button{"Fund", "veteran", On(PANEL_ID::ChengZhanJiJin, {}, "state(RESPONSE_CHONGZHI).jijin = true"), {"btnLiJiLingQu"}, Opcodes::REQUEST_SHOUCHONG, Button::Once},
    Button{"Question", "veteran", On(PANEL_ID::DaTiPanel), {"DaTiPanel/btnStart"}, Opcodes::REQUEST_DATI, Button::Once},
    Button{"QuizAnswer", "veteran", On(PANEL_ID::DaTiPanel, {"DaTiPanel/btnStart"}), {"DaTiPanel/btnA"}, Opcodes::REQUEST_DATI, Button::Once},
    Button{"QuizAttempts", "veteran", On(PANEL_ID::DaTiPanel), {"groupDrop0", "BuyDaTiTimePanel/btnOK"}, Opcodes::REQUEST_DATI, Button::Once},
    Button{"VideoVoucher", "film-buff", On(PANEL_ID::GuangGaoPanel), {"btnYongJuan"}, Opcodes::REQUEST_GUANGGAO},
    Button{"Goods", "veteran", On(PANEL_ID::ShopPanel), {"btnShuaXin"}, Opcodes::REQUEST_SHOP},
    Button{"CampGoods", "veteran", On(PANEL_ID::ZhenYingZhanShopPanel, {"tabMarket"}), {"btnShuaXin"}, Opcodes::REQUEST_SHOP},
    Button{"Words", "collector", On(PANEL_ID::JiZiDuiHuanPanel), {"bar1/btnDuiHuan"}, Opcodes::REQUEST_JIZI},
    Button{"VipPack", "veteran", On(PANEL_ID::VipPanel, {}, "give(reward(REWARD.vip_exp, 5000))"), {"BtnBuy"}, Opcodes::REQUEST_SHOUCHONG, Button::Once}),
    [](const testing::TestParamInfo<Button>& button) { return std::string(button.param.name); });
// clang-format on
