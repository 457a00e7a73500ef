/*
 * Plays both the player and the server around the formation panel: taps and drags go in on one
 * side, answers on the other, and the requests sent and the heroes standing are compared as short
 * strings. The fixture leaves an open panel with three heroes placed, and its helpers reach it
 * through one member, which a test may point at another panel. Reading the sent requests also
 * empties their record, so each check sees what came after the previous one. A move shows on the
 * places once an answer arrives, not when it is requested.
 */
#include "client/battle/BuZhenPanel.h"

#include "client/battle/BuZhenCell.h"
#include "client/battle/formation/BuZhenBubbles.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

/// The formation with the main role and two ss heroes in it, and one who waits.
class BuZhenPanelTest : public PlayerTest {
public:
    BuZhenPanelTest() {
        Data().heroModel->cells->Clear();
        for (int index = 1; index <= 4; ++index) AddHero(index);
        // The position in the list is the place and the number is the hero's index, with 0 for
        // nobody: heroes 1, 2 and 3 stand at places 0, 1 and 3, and hero 4 is left over.
        Stand("[1,2,0,3,0,0]");
        panel = Panels().Open<BuZhenPanel>(PANEL_ID::BuZhenPanel2);
        panel->Create(0);
        Frames(2);
        // Drops what opening has sent, or the first check of a test would find it.
        Sent();
    }

    void AddHero(int index) {
        Ref<HeroVo> hero = New<HeroVo>();
        hero->index = index;
        hero->isMainRole = index == 1;
        // The index is unique, but templates repeat after eight heroes: 2 and 10 both get
        // 80500003.
        hero->templateId = hero->isMainRole ? 80000001 : 80500001 + index % 8;
        hero->level = hero->star = 1;
        Data().heroModel->cells->Add(hero);
    }
    void Stand(const std::string& poses) { Receive(Opcodes::RESPONSE_BUZHEN, "\"buzhen\":" + poses + ",\"arys\":[]"); }
    Ref<BuZhenCell> Cell(int pos) { return panel->heroCells->At(pos); }
    void DragOnto(int from, int to) {
        Drag(Cell(from)->GetNode(), (Cell(to)->GetNode()->Position() - Cell(from)->GetNode()->Position()).Flat(), 20);
        Frames();
    }
    std::string Moves() { return Sent({"operate", "heroIndex", "pos"}); }
    std::string Standing() {
        std::string heroes;
        for (const Ref<BuZhenCell>& cell : *panel->heroCells)
            heroes += cell->heroView ? std::to_string(cell->nowHero->index) : "-";
        return heroes;
    }

    Ref<BuZhenPanel> panel;
};

TEST_F(BuZhenPanelTest, HeroesAreSwappedByDragging) {
    EXPECT_EQ(Standing(), "12-3--");
    Vector3 home = Cell(1)->GetNode()->Position();
    DragOnto(1, 3);
    EXPECT_EQ(Moves(), "1 2 3");
    // The server decides: until it answers all stand where they stood.
    EXPECT_EQ(Cell(1)->GetNode()->Position(), home);
    EXPECT_EQ(Standing(), "12-3--");
    EXPECT_FALSE(Cell(1)->groupBtns->Active());
    Stand("[1,3,0,2,0,0]");
    EXPECT_EQ(Standing(), "13-2--");

    DragOnto(2, 0);  // nobody stands there
    Drag(Cell(0)->GetNode(), {0, -700}, 20);
    EXPECT_EQ(Moves(), "");

    // At this step of the guide the target counts: place 2 is refused and place 4 is accepted. The
    // request names hero 3, who stands at place 1 since the swap.
    GuideManager::Instance()->nowStep = 12;
    DragOnto(1, 2);
    EXPECT_EQ(Moves(), "");
    DragOnto(1, 4);
    EXPECT_EQ(Moves(), "1 3 4");
}

TEST_F(BuZhenPanelTest, AHeroOfTheListTakesThePlaceThatIsTouched) {
    auto choose = [&] {
        Tap("BuZhenHeroCell[1]");
        Tap("btnShangZhen");
    };
    Data().chuFaLiBaoModel->progressingIDs->Clear();
    constexpr int offer = 9000;
    Ref<StaticChuFaLiBaoVo> row = New<StaticChuFaLiBaoVo>();
    row->id = offer;
    row->type = 3;
    // A new pool with this one row, so that the offer requested can be no other than 9000.
    Tables().staticChuFaLiBaoPool = New<StaticChuFaLiBaoPool>();
    Tables().staticChuFaLiBaoPool->datapool->Add(row);
    choose();
    // The main role stands at place 0 and is not replaced. The choice outlives the refusal, for
    // the next touch, on the free place 4, sends it without choosing again.
    Click(Cell(0)->GetNode());
    EXPECT_EQ(Sent(), "");
    EXPECT_EQ(Tips(), Tr("diqipi0053"));
    Click(Cell(4)->GetNode());
    EXPECT_EQ(Sent(),
              "REQUEST_BUZHEN operate=1 pos=4 heroIndex=4 id=0; REQUEST_CHUFALIBAO id=" + std::to_string(offer));
    Data().chuFaLiBaoModel->progressingIDs->Add(offer);
    choose();
    Click(Cell(4)->GetNode());
    EXPECT_EQ(Moves(), "1 4 4");

    // Touches open the buttons again, those of one place at a time.
    Click(Cell(1)->GetNode());
    Click(Cell(3)->GetNode());
    EXPECT_FALSE(Cell(1)->groupBtns->Active());
    Tap(Cell(3)->btnXiaZhen);
    EXPECT_EQ(Moves(), "3 3 3");
}

TEST_F(BuZhenPanelTest, AnUnsteadyFingerStillPlacesTheNextHero) {
    Tap("BuZhenHeroCell[1]");
    Tap("btnShangZhen");
    Stand("[1,2,0,3,0,0]");  // the answer for the one before
    // A slide of 8 units still counts as a touch, and the choice must have survived the answer in
    // between.
    Drag(Cell(4)->GetNode(), {8, 0});
    Frames();
    EXPECT_EQ(Moves(), "1 4 4");
}

TEST_F(BuZhenPanelTest, TheListEndsInEmptyRows) {
    int heroes = 4;
    for (auto [waiting, rows] : {std::pair{1, 5}, {12, 5}, {13, 6}}) {
        while (heroes < waiting + 3) AddHero(++heroes);
        Stand("[1,2,0,3,0,0]");
        EXPECT_EQ(panel->myscroller->datas->Count(), rows) << waiting;
    }
}

TEST_F(BuZhenPanelTest, PlacesThatNameNobodyAreEmpty) {
    // Index 99 belongs to no hero, and the answer has three entries for six places; both leave a
    // place empty.
    Stand("[1,99,2]");
    EXPECT_EQ(Standing(), "1-2---");
}

TEST_F(BuZhenPanelTest, TheTutorialReplacesNobodyWhileAPlaceIsFreeAndNeverTheMainRole) {
    constexpr int Lesson = 6, Stage = 2;
    Data().zhuanShenModel->zhuanshen = 0;
    Data().fubenModel->guajiLevel = Stage;
    Data().roleVo->guideId = Lesson;
    for (int index = 5; index <= 7; ++index) AddHero(index);
    // Place 3 is preferred, then 4; in the third case the free place 0 is taken, though 2 and 5
    // are free too. With six heroes standing place 3 is taken over, unless the main role holds it
    // as in the fifth case, which gives 4.
    for (auto [standing, place] : {std::pair{"[0,1,0,0,0,0]", 3},
                                   {"[0,1,0,2,0,0]", 4},
                                   {"[0,2,0,1,3,0]", 0},
                                   {"[2,0,3,1,4,5]", 1},
                                   {"[2,3,4,1,5,6]", 4},
                                   {"[1,2,3,4,5,6]", 3}}) {
        Stand(standing);
        GuideManager::Instance()->Init();
        GuideManager::Instance()->StartGuide();
        Seconds(3);
        Tap("GuideMaskPanel/btnBuZhen");
        for (int row = 0; row < 3; ++row) {
            Seconds(1);
            if (row == 2) Stand(standing);  // an answer that is late
            Click(Find("guideAreaMask/texC"));
        }
        EXPECT_EQ(Sent({"pos"}).substr(0, 2), std::to_string(place) + ";") << standing;
    }
}

/// The daily hub leads from the formation page to the arena, whose editor opens over the page.
TEST_F(BuZhenPanelTest, TheFormationPageKeepsItsOwnBelowTheEditorOfAMode) {
    Ref<BuZhenPanel> arena = panel, page = Open<BuZhenPanel>();
    page->Create(0);
    arena->Create(7);
    // One answer carries both formations: the plain list belongs to the page, the entry with id 7
    // to the editor.
    Receive(Opcodes::RESPONSE_BUZHEN, R"("buzhen":[1,2,0,3,0,0],"arys":[{"id":7,"poses":[3,1,0,0,0,0]}])");
    EXPECT_EQ(Standing(), "31----");
    DragOnto(0, 3);
    EXPECT_EQ(Sent({"heroIndex", "pos", "id"}), "3 3 7");
    Ref<BuZhenBubbles> talk = page->GetNode()->GetFirstBelow<BuZhenBubbles>();
    talk->groupTalk->Active(true);

    Panels().Destroy(PANEL_ID::BuZhenPanel2);
    Frames(40);
    // The helpers must leave the destroyed editor before they are used again.
    panel = page;
    EXPECT_EQ(Standing(), "12-3--");
    EXPECT_FALSE(talk->groupTalk->Active());
    DragOnto(1, 3);
    EXPECT_EQ(Sent({"heroIndex", "pos", "id"}), "2 3 0");
    Tap("BuZhenHeroCell[1]");
    Tap("btnShangZhen");
    Click(Cell(4)->GetNode());
    EXPECT_EQ(Sent({"heroIndex", "pos", "id"}).substr(0, 5), "4 4 0");  // an offer may follow
}

TEST_F(BuZhenPanelTest, TrainingFromTheEditorOfAModeShowsTheHeroAlsoAboveThePageForHeroes) {
    auto shown = [] {
        Ref<Node> node = Panels().GetPanelById(PANEL_ID::HeroPanel);
        Ref<HeroPanel> hero = node ? node->Get<HeroPanel>() : nullptr;
        return hero ? std::pair{hero->nowLayer, hero->nowHero->index} : std::pair{-1, 0};
    };
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, 3);
    panel = Open<BuZhenPanel>(PANEL_ID::BuZhenPanel2);
    panel->Create(7);
    Frames(2);
    EXPECT_EQ(shown(), std::pair(0, 1));
    Click(Cell(1)->GetNode());
    // Opens hero 2 on layer 1, above the editor, while the page on layer 0 keeps hero 1 and is
    // found again after going back.
    Tap(Cell(1)->btnPeiYang);
    EXPECT_EQ(shown(), std::pair(1, 2));
    Back();
    Frames(2);
    EXPECT_EQ(shown(), std::pair(0, 1));
    EXPECT_TRUE(IsOpen(PANEL_ID::BuZhenPanel2));
}
