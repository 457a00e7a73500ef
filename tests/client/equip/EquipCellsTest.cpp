#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/equip/EquipInfoOneCell.h"
#include "client/equip/cells/EquipCell.h"
#include "client/equip/cells/HeroEquipBar.h"
#include "client/equip/cells/HeroEquipSelectPanel.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/wearing/HeroPanelEquipComponent.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "client/ui/effects/FlyEffect.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/client/hero/HeroesTest.h"

class EquipCellsTest : public HeroesTest {
public:
    static constexpr int Helmet = 11010104, Sword = 11020701, Greatsword = 11020903, Book = 11020802;
    static constexpr int SuitHood = 11700101, Suit = 1;

    Ref<EquipVo> Piece(int templateId) {
        Ref<EquipVo> piece = New<EquipVo>();
        piece->index = ++lastIndex_;
        piece->equipTemlateId = templateId;
        return piece;
    }
    static bool IsGreen(const Ref<Label>& label) { return label->TextColor() == Color::Bytes(35, 221, 131); }

private:
    int lastIndex_ = 9000;
};

TEST_F(EquipCellsTest, TheSlotPickerKeepsAnEmptyRowAndFollowsTheBag) {
    RefList<EquipVo> bag = Data().equipModel->items;
    bag->Clear();
    bag->Add(Piece(Sword));
    Ref<HeroEquipSelectPanel> picker = Open<HeroEquipSelectPanel>();
    picker->Create(1, Own(A), {});
    EXPECT_TRUE(picker->objEmpty->Active());
    for (auto [helmets, rows] : {std::pair{0, 4}, {12, 4}, {13, 5}}) {
        while (bag->Count() <= helmets) bag->Add(Piece(Helmet));
        Events().CallEvent(Opcodes::RESPONSE_EQUIP, {});
        EXPECT_EQ(picker->scroller->datas->Count(), rows) << helmets;
    }
}

TEST_F(EquipCellsTest, ATappedPieceIsComparedWithTheOneWornInItsPlace) {
    struct {
        int worn, tapped, slot;
        PANEL_ID card;
    } cases[] = {{Sword, Greatsword, 7, PANEL_ID::EquipInfoTwoPanel},
                 {Greatsword, Sword, 7, PANEL_ID::EquipInfoTwoPanel},
                 {Greatsword, Book, 8, PANEL_ID::EquipInfoOnePanel}};
    Ref<HeroEquipSelectPanel> picker = Open<HeroEquipSelectPanel>();
    for (const auto& c : cases) {
        Ref<HeroVo> hero = Own(A);
        hero->equips->Add(Piece(c.worn));
        Ref<EquipVo> piece = Piece(c.tapped);
        piece->newEquip = true;
        Data().equipModel->items->Clear();
        Data().equipModel->items->Add(piece);
        picker->Create(c.slot, hero, {});
        Tap("EquipCell{R.20}");
        EXPECT_TRUE(IsOpen(c.card)) << c.tapped;
        EXPECT_FALSE(piece->newEquip);
        Panels().Destroy(c.card);
        Seconds(1);
    }
}

TEST_F(EquipCellsTest, ABagRowComparesWithWhatTheHeroOfItsTabWears) {
    Ref<Node> hidden = Node::Make("tab");
    hidden->Active(false);
    Ref<HeroPanelEquipComponent> tab = hidden->Add<HeroPanelEquipComponent>();
    tab->nowHero = Own(A);
    tab->nowHero->equips->Add(Piece(Sword));
    Ref<List<Value>> row = NewList();
    for (int kind : {Greatsword, Helmet}) row->Add(Piece(kind));
    while (row->Count() < HeroEquipBar::Columns) row->Add({});
    row->Add(tab);
    Ref<HeroEquipBar> bar = Place<HeroEquipBar>();
    bar->Create(row);
    Frames();

    Tap(bar->equip5->GetNode());
    EXPECT_FALSE(IsOpen(PANEL_ID::EquipInfoOnePanel)) << "an empty cell";
    for (auto [cell, card] :
         {std::pair{bar->equip1, PANEL_ID::EquipInfoTwoPanel}, {bar->equip2, PANEL_ID::EquipInfoOnePanel}}) {
        Tap(cell->GetNode());
        EXPECT_TRUE(IsOpen(card));
        Panels().Destroy(card);
        Seconds(1);
    }
}

TEST_F(EquipCellsTest, OnlyAWornPieceFliesAndOnlyToAnOpenLoadoutEditor) {
    Ref<EquipVo> worn = Piece(Sword);
    Own(A)->equips->Add(worn);
    Ref<EquipCell> cell = Place<EquipCell>({200, -300, 0});
    cell->Create(worn);
    cell->ShowFly();
    EXPECT_EQ(Count("FlyEffect"), 0);

    Ref<EquipConfigInfoPanel> editor = Open<EquipConfigInfoPanel>();
    cell->Create(Piece(Sword));
    cell->ShowFly();
    EXPECT_EQ(Count("FlyEffect"), 0);

    cell->Create(worn);
    cell->ShowFly();
    RefList<FlyEffect> flying = editor->topPanel->GetBelow<FlyEffect>();
    ASSERT_EQ(flying->Count(), 1);
    EXPECT_EQ(flying->At(0)->tex->GetPicture(), cell->skillIcon->GetPicture());
    EXPECT_EQ(flying->At(0)->from, cell->skillIcon->GetNode()->WorldPosition());
    Seconds(1);
    EXPECT_EQ(Count("FlyEffect"), 0);
}

TEST_F(EquipCellsTest, TheCardHintsAtUnknownAttributesByQuality) {
    Ref<EquipInfoOneCell> card = Place<EquipInfoOneCell>();
    Ref<EquipVo> piece = Piece(Helmet);
    for (auto [color, rows] : {std::pair{7, 5}, {3, 2}, {2, 1}, {1, 1}, {0, 0}}) {
        piece->GetTemplate()->color = color;
        card->Create(nullptr, piece, false, true, -1);
        EXPECT_EQ(Count("EquipInfoOneCell/Label{？？？}"), rows) << color;
    }
}

TEST_F(EquipCellsTest, TheCardIsAsTallAsItsRows) {
    Ref<EquipInfoOneCell> card = Place<EquipInfoOneCell>();
    Ref<EquipVo> piece = Piece(Helmet);
    auto height = [&](const char* description, bool itemShow) {
        piece->GetTemplate()->desc = description;
        card->Create(nullptr, piece, false, itemShow, -1);
        Ref<Widget> last = card->showLines->Last();
        EXPECT_EQ(card->container->Height(), last->Height() - last->GetNode()->Position().y + 162 + 26);
        return card->container->Height();
    };
    EXPECT_EQ(height("没有", false), height("", false));
    int described = height("Three", false);
    EXPECT_EQ(described - card->txtDesc->Height() - 14, height("", false));
    EXPECT_LT(height("", true), height("", false));
}

TEST_F(EquipCellsTest, ASealHoldsBelowThePiecesGrade) {
    Ref<EquipInfoOneCell> card = Place<EquipInfoOneCell>();
    Ref<EquipVo> piece = Piece(Sword);
    piece->fengying = true;
    for (auto [level, sealed] : {std::pair{19, true}, {20, false}}) {
        card->Create(nullptr, piece, false, false, level);
        EXPECT_EQ(card->txtFengYing->Active(), sealed) << level;
    }
}

TEST_F(EquipCellsTest, TheCardCountsWornSuitPiecesAndTheirVariants) {
    RefList<StaticEquipVo> pieces = Tables().staticEquipPool->GetTaoZhuangData(Suit);
    Ref<StaticEquipVo> variant = pieces->At(5);
    variant->id = 11701406;
    Ref<HeroVo> hero = Own(A);
    Ref<EquipVo> hood = Piece(SuitHood);
    hero->equips->Add(hood);
    hero->equips->Add(Piece(variant->id));

    Ref<EquipInfoOneCell> card = Place<EquipInfoOneCell>();
    card->Create(hero, hood, false, false, -1);
    EXPECT_TRUE(card->ifEquip->Active());
    EXPECT_EQ(card->txtSetNum->GetText(), "2/8");
    EXPECT_TRUE(card->txtSetPart->At(1)->GetText().starts_with(variant->name));
    EXPECT_TRUE(IsGreen(card->txtSetPart->At(1)));
    EXPECT_FALSE(IsGreen(card->txtSetPart->At(2)));
    EXPECT_FALSE(card->txtSetPart->At(5)->Live());
    EXPECT_TRUE(IsGreen(card->txtSetAddType->At(0)));
    EXPECT_FALSE(IsGreen(card->txtSetAddType->At(1)));

    card->Create(nullptr, hood, false, false, -1);
    EXPECT_EQ(card->txtSetNum->GetText(), "0/8");
    EXPECT_FALSE(card->ifEquip->Active() || IsGreen(card->txtSetPart->At(1)) || IsGreen(card->txtSetAddType->At(0)));
}
