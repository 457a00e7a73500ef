/*
 * Plays the arranging of furniture in the yard with a pointer, on a home built from tables of its
 * own. The fixture fills the pools and the home model before it opens the panel, because the
 * pieces are made from both. Carry then drags a piece by whole cells, and Moves gives the requests
 * that came of it: 15 for the place left, 14 for the place taken. Outside the decorating mode the
 * same drag moves the scene, so tests click btnZhuangBan first.
 */
#include "client/config/StaticDataPool.h"
#include "client/home/JiaYuanPanel.h"

#include "client/config/StaticJiaYuanMapPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/decoration/JiaYuanMovableCell.h"
#include "client/home/decoration/JiaYuanZhuangBanObj.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/scene/Input.h"
#include "tests/PlayerTest.h"

/// A home of 40 by 40 cells with a table, a lamp and a carpet below it.
class JiaYuanPanelTest : public PlayerTest {
public:
    static constexpr int Table = 1, Lamp = 2, Carpet = 3;

    JiaYuanPanelTest() {
        Ref<StaticDataPool> tables = StaticDataPool::instance;
        tables->staticJiaYuanMapPool = New<StaticJiaYuanMapPool>();
        for (int i = 0; i < 1600; ++i) {
            Ref<StaticJiaYuanMapVo> cell = New<StaticJiaYuanMapVo>();
            cell->x = i % 40;
            cell->y = i / 40;
            // The one blocked cell is column 12, row 3, at index 132.
            cell->state = i == 3 * 40 + 12 ? -1 : 0;
            tables->staticJiaYuanMapPool->datapool->Add(cell);
        }
        tables->staticJiaYuanZhuangBanPool = New<StaticJiaYuanZhuangBanPool>();
        // The numbers are id, layer, width and height. Table and lamp share layer 1 and bar each
        // other; the carpet in layer 0 lets them stand on it.
        for (auto [id, layer, width, height] : {std::array{Table, 1, 2, 2}, {Lamp, 1, 1, 1}, {Carpet, 0, 3, 2}}) {
            Ref<StaticJiaYuanZhuangBanVo> row = New<StaticJiaYuanZhuangBanVo>();
            row->id = id;
            row->icon = "lamp";
            row->layer = layer;
            row->width = width;
            row->height = height;
            tables->staticJiaYuanZhuangBanPool->datapool->Add(row);
        }
        Ref<JiaYuanModel> home = Data().jiaYuanModel;
        home->roleId = Data().roleVo->roleId;
        home->useJiaJuList->Clear();
        home->jiajus->Clear();
        home->useJiaJus->Clear();
        home->useJiaJuList->Add(New<JiaJuVo>(Table, 8, 4, 0));
        home->useJiaJuList->Add(New<JiaJuVo>(Lamp, 8, 2, 0));
        home->useJiaJuList->Add(New<JiaJuVo>(Carpet, 8, 4, 0));
        // Two lamps owned and one in use leave one in the store.
        home->jiajus->Add(Lamp);
        home->jiajus->Add(Lamp);
        home->useJiaJus->Add(Lamp);

        OpenYard();
        Sent();
    }

    void OpenYard() {
        panel = Open<JiaYuanPanel>();
        panel->Create(0);
        stage = panel->zhuangBan;
        stage->GetNode()->Position({-213, 600});  // the furniture is in sight
        Seconds(1);
    }

    Ref<JiaYuanMovableCell> Piece(int index) { return stage->cells->At(index); }
    /// So many columns to the right and rows down.
    void Carry(const Ref<JiaYuanMovableCell>& piece, int columns, int rows) {
        float down = -stage->blockHeigth * static_cast<float>(rows);
        // The grid is slanted: going down also shifts a cell sideways, by the height divided by
        // tan. The way is measured in the stage's own units, and taking the stage's place from the
        // converted point leaves the world distance for Drag.
        Vector3 way{stage->blockWidth * static_cast<float>(columns) + down / stage->tan, down};
        Drag(piece->GetNode(), (stage->stage->ToWorld(way) - stage->stage->WorldPosition()).Flat(), 20);
        Frames();
    }
    std::string Moves() { return Sent({"operate", "x", "y"}); }
    static uint32_t Changes(const Ref<Node>& node) { return node->Get<ClipPanel>()->Changes(); }

    Ref<JiaYuanPanel> panel;
    Ref<JiaYuanZhuangBanStage> stage;
};

TEST_F(JiaYuanPanelTest, FurnitureIsCarriedToFreeCells) {
    Ref<JiaYuanMovableCell> table = Piece(0), lamp = Piece(1);
    Vector3 start = table->GetNode()->Position();
    Carry(table, 1, 0);  // only while the player arranges his home; now it moves the scene
    Seconds(2);
    EXPECT_EQ(table->GetNode()->Position(), start);
    EXPECT_EQ(Moves(), "");

    Click(panel->btnZhuangBan);
    EXPECT_EQ(stage->stage->ChildCount(), 1600);
    Carry(table, 1, 0);  // over its own old cells
    // The table covers columns 8 and 9 and moves to 9 and 10; its own column 9 must not count as
    // taken. The old place is given up before the new one is taken.
    EXPECT_EQ(Moves(), "15 8 4; 14 9 4");
    EXPECT_NEAR(table->GetNode()->Position().x, start.x + stage->blockWidth, 0.01);
    // From 8, 2 the lamp would come to 9, 5 on the table, to 12, 3 on the blocked cell and to 8,
    // -1 outside. It must go back without a request.
    const struct {
        int columns, rows;
        const char* why;
    } refused[] = {{1, 3, "the table stands there"}, {4, 1, "blocked"}, {0, -3, "beside the grid"}};
    start = lamp->GetNode()->Position();
    for (const auto& [columns, rows, why] : refused) {
        Carry(lamp, columns, rows);
        EXPECT_EQ(Moves(), "") << why;
        EXPECT_EQ(lamp->GetNode()->Position(), start) << why;
    }
    Carry(lamp, 0, 2);  // the table left this cell; the carpet does not matter
    EXPECT_EQ(Moves(), "15 8 2; 14 8 4");
    // No tile may stay marked after the piece is put down.
    for (const Ref<JiaYuanZhuangBanObj>& tile : *stage->stage->GetBelow<JiaYuanZhuangBanObj>())
        ASSERT_FALSE(tile->select->Live()) << tile->text->GetText();
}

TEST_F(JiaYuanPanelTest, FurnitureIsTakenByWhatStandsOnItsCells) {
    Ref<Node> lamp = Piece(1)->GetNode(), light = Node::Make("light", lamp);
    light->Position({-35, 70});  // the picture stands upright on a turned grid
    // Drags by the child node, whose place is the point touched, and tells whether the lamp itself
    // moved within its parent.
    auto carried = [&] {
        Vector3 start = lamp->Position();
        Drag(light, {0, -100}, 20);
        Seconds(2);
        return lamp->Position() != start;
    };
    EXPECT_FALSE(carried()) << "it moves the scene";
    Click(panel->btnZhuangBan);
    EXPECT_TRUE(carried());
    light->Position({19, 96});
    EXPECT_FALSE(carried()) << "beside the lamp its picture is transparent";
}

TEST_F(JiaYuanPanelTest, WhatStandsFurtherDownIsInFront) {
    auto order = [&] {
        std::string pieces;
        // The list runs from back to front. A drawable that is not the icon of a piece is passed
        // over, so a piece counts once.
        for (const Ref<Drawable>& drawn : *stage->tsJiaJu->Get<ClipPanel>()->DrawList())
            if (Ref<JiaYuanMovableCell> piece = drawn->GetNode()->GetAbove<JiaYuanMovableCell>();
                piece && piece->icon == drawn)
                pieces += std::to_string(piece->staticZhuangBanVo->id);
        return pieces;
    };
    // The carpet lies lowest by its layer; then the lamp in row 2 comes before the table in row 4.
    // Five rows further down the lamp is in row 7 and passes in front.
    EXPECT_EQ(order(), "321");
    Click(panel->btnZhuangBan);
    Carry(Piece(1), 3, 5);
    EXPECT_EQ(order(), "312");
}

TEST_F(JiaYuanPanelTest, APieceOfTheStoreIsTakenOutAndPutDown) {
    Click(panel->btnZhuangBan);
    Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(Lamp);
    auto takeOut = [&] {
        Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanUp, row);
        Frames();
    };
    takeOut();
    takeOut();  // he owns two, and one stands in the home
    EXPECT_EQ(game.TakeTips().size(), 1u);
    // Three placed pieces and the one in hand.
    ASSERT_EQ(stage->cells->Count(), 4);
    Tap("zhuangBanMenu/btnBack");  // never put down: back in the store
    Seconds(1);
    EXPECT_EQ(stage->cells->Count(), 3);
    EXPECT_EQ(game.TakeTips().size(), 1u) << "and he is told";
    Click(panel->btnZhuangBan);
    takeOut();
    Carry(Piece(3), 1, 1);
    std::string request = Moves();
    // A piece from the store leaves no old place, so no 15 comes before the 14.
    EXPECT_EQ(request.substr(0, 3), "14 ") << request;
    EXPECT_TRUE(stage->tempCells->IsEmpty());
}

TEST_F(JiaYuanPanelTest, ClosingTheHomeUnderTheFingerChangesNothing) {
    for (bool placed : {true, false}) {
        Click(panel->btnZhuangBan);
        if (!placed)
            Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanUp,
                               Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(Lamp));
        Frames();
        Vector2 start = Piece(placed ? 0 : 3)->GetNode()->WorldPosition().Flat();
        // The pointer is worked by hand, as it has to be still down when the panel is destroyed.
        Input::MovePointer(Screen::ToPixel(start));
        Input::PressPointer();
        Frames();
        for (int i = 1; i <= 10; ++i) {
            Input::MovePointer(Screen::ToPixel(start + Vector2{0, -10.0f * static_cast<float>(i)}));
            Frames();
        }
        EXPECT_FALSE(stage->selected->IsEmpty());
        Panels().Destroy(PANEL_ID::JiaYuanPanel);
        Seconds(1);
        Input::ReleasePointer();
        Frames();
        EXPECT_EQ(Moves(), "");
        // panel and stage still refer to the destroyed yard; the next pass needs new ones.
        OpenYard();
    }
}

TEST_F(JiaYuanPanelTest, MovingTheSceneDrawsNothingAnew) {
    Click(panel->btnZhuangBan);
    Frames(2);
    Ref<Node> scene = panel->GetNode()->FindBelow("scrollView");
    // Counts for the scene, the tiles and the furniture; if they stay equal, the drag moved the
    // nodes without building their pictures again.
    auto changes = [&] { return std::array{Changes(scene), Changes(stage->stage), Changes(stage->tsJiaJu)}; };
    auto before = changes();
    Vector3 start = scene->Position();
    Drag(panel->imgHouse->GetNode(), {-150, 90}, 20);
    Seconds(1);
    EXPECT_LT(scene->Position().x, start.x - 100);
    EXPECT_GT(scene->Position().y, start.y + 50);
    EXPECT_EQ(changes(), before);
}
