/*
 * Checks how heroes are dressed: the one-key choice, the order of the bag, and the cards for
 * strengthening, locking and reforging. Most tests change the shared model or table rows first and
 * open the panel afterwards, so that it draws from the new values. Requests are read back with
 * Sent(), often reduced to one field. The suit popup is driven by events, which the equipment tab
 * has to be open to hear.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/VipTool.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/equip/popups/EquipXiLianPanel.h"
#include "client/equip/wearing/BagOrder.h"
#include "client/equip/wearing/HeroPanelEquipComponent.h"
#include "client/equip/wearing/TaoZhuangTip.h"
#include "client/equip/wearing/YiJianEquip.h"
#include "client/model/DataPool.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/ui/TouchArea.h"
#include "tests/client/equip/EquipTest.h"

class WearingTest : public EquipTest {
public:
    Ref<EquipInfoOnePanel> OpenCard(const Ref<EquipVo>& piece) {
        Ref<EquipInfoOnePanel> card = Open<EquipInfoOnePanel>();
        card->Create(MainRole(), piece, false);
        return card;
    }
};

// Two one-handed pieces are weighed together against a two-handed one: 50 + 51 = 101 beats 100,
// while 50 + 50 = 100 is a tie and goes to the greatsword. A suit is looked for only among the
// pieces chosen by power. A hood with 900 brings in the robe with 200 and drops a coat with 800,
// whereas a hood that loses to a helmet brings nothing.
TEST_F(WearingTest, OneKeyChoosesByPowerWeaponKindAndSuit) {
    constexpr int Life = 6, Magic = 9, Armour = 11, Attack = 35;
    struct Piece {
        int templateId, attribute, value;
    };
    // The pieces get the indexes 1, 2, 3 ...
    struct {
        const char* what;
        // Written into the hero's table row. It decides which attributes suit his hands: in these
        // cases 2 prefers Magic, 3 wants Armour in the off hand or else Attack, and 0 weighs them
        // alike.
        int equipType;
        std::vector<Piece> bag;
        // The indexes in the request, or an empty text if no request goes out.
        const char* chosen;
    } cases[] = {
        {"nothing to wear", 0, {}, ""},
        {"the first of equals", 0, {{Helmet, Life, 100}, {Helmet, Life, 200}, {Helmet, Life, 200}}, "[2]"},
        {"two hands beat both", 0, {{Sword, Attack, 50}, {Book, Magic, 51}, {Greatsword, Attack, 100}}, "[1,2]"},
        {"a tie is two-handed", 0, {{Sword, Attack, 50}, {Book, Magic, 50}, {Greatsword, Attack, 100}}, "[3]"},
        {"a caster's weak staff", 2, {{Sword, Magic, 10}, {Greatsword, Attack, 900}}, "[1]"},
        {"a half-suitable pair", 1, {{Sword, Attack, 90}, {Book, Magic, 90}, {Greatsword, Attack, 100}}, "[3]"},
        {"nothing suits", 2, {{Sword, Attack, 10}, {Greatsword, Attack, 100}}, "[2]"},
        {"a shield first", 3, {{Sword, Attack, 50}, {Book, Attack, 500}, {Book, Armour, 10}}, "[1,3]"},
        {"else an attacking off hand", 3, {{Sword, Attack, 50}, {Book, Magic, 500}, {Book, Attack, 10}}, "[1,3]"},
        {"a suit displaces stronger pieces",
         0,
         {{SuitHood, Life, 900}, {Coat, Life, 800}, {SuitRobe, Life, 100}, {SuitRobe, Life, 200}},
         "[1,4]"},
        {"no chosen piece has the suit", 0, {{Helmet, Life, 900}, {SuitHood, Life, 100}}, "[1]"},
        {"a suit's blade brings an off hand",
         0,
         {{SuitHood, Life, 900}, {SuitBlade, Attack, 10}, {Book, Magic, 10}, {Greatsword, Attack, 900}},
         "[1,2,3]"},
        {"a suit's off hand brings a sword",
         0,
         {{SuitHood, Life, 900}, {SuitLantern, Magic, 10}, {Sword, Attack, 10}, {Greatsword, Attack, 900}},
         "[1,2,3]"},
    };
    for (const auto& c : cases) {
        Bag()->Clear();
        for (const Piece& piece : c.bag) Put(Bag()->Count() + 1, piece.templateId, piece.attribute, piece.value);
        // The row is shared by all cases, so each one sets it, even to 0.
        Tables().staticHeroPool->GetStaticDataVo(MainRole()->templateId)->equipType = c.equipType;
        New<YiJianEquip>(MainRole())->Equip();
        EXPECT_EQ(Sent({"equipIndexs"}), c.chosen) << c.what;
    }
}

TEST_F(WearingTest, NewPiecesAreMergedWithoutMovingThoseShown) {
    RefList<EquipVo> shown = NewList(), added = NewList();
    // The index equals the quality here, and the new pieces below have 10 more, so the result can
    // be read as qualities.
    for (int quality : {4, 2, 5}) shown->Add(Put(quality, Helmet + quality - 1));
    for (int quality : {1, 3, 4, 5}) added->Add(Put(10 + quality, Helmet + quality - 1));
    // Already shown, so the merge must not list it twice.
    added->Add(shown->First());
    BagOrder::Merge(shown, added);
    // The shown pieces stay in the order 4, 2, 5, although it is not sorted. A new piece goes
    // before the first shown one of lower quality: 15 before 4, then 14 and 13 before 2. Piece 11
    // finds none lower and goes last. Between equals the shown piece stays in front, as 4 does
    // before 14.
    EXPECT_EQ(IndexesOf(shown), "15,4,14,13,2,5,11");
}

TEST_F(WearingTest, StrengtheningIsPricedWithTheDiscount) {
    // One price for every level, so the figures do not depend on the level the piece has.
    for (const Ref<StaticStrengPriceVo>& row : *Tables().staticEquipStrengPool->datapool) row->needGold = 1000;
    Ref<EquipVo> piece = Put(1, Helmet);
    piece->strengLevel = 14;
    struct {
        int discount, gold;
        const char *price, *preview;
        // Not the same as being able to pay for one level: with 900 gold at a price of 900 the
        // button works, yet the dot stays off.
        bool dot;
        const char* levels;  // asked for by the two buttons
    } cases[] = {{0, 3500, "1,000", "4,000", true, "1; 3"},
                 {10, 3500, "900", "3,600", true, "1; 4"},
                 {10, 900, "900", "900", false, "1; 1"},
                 {10, 899, "900", "900", false, "0"}};
    for (const auto& c : cases) {
        // 10 percent off 1000 makes 900. So 900 gold pays for exactly one level, and 899 for none.
        VipTool::GetVip(0)->StrongCostReduce = c.discount;
        Data().roleVo->gold = c.gold;
        // Opened anew for every case, after discount and gold are set. The piece stays at level 14
        // because no answer ever raises it.
        Ref<EquipInfoOnePanel> card = OpenCard(piece);
        EXPECT_EQ(card->txtNeedGold->GetText(), c.price);
        EXPECT_EQ(card->txtNeedGoldYiJian->GetText(), c.preview);
        EXPECT_EQ(card->redpoint->Active(), c.dot);
        Tap("btnStreng");
        Tap("btnYiJian");
        EXPECT_EQ(Sent({"level"}), c.levels) << c.gold;
    }
    EXPECT_EQ(Tips(), Tr("diqipi0007"));
}

TEST_F(WearingTest, TheTabIgnoresThePlaneWarsEventsOfTheSameNumbers) {
    Put(1, Helmet);
    Tap("btnJueSe");
    Tap("btnZhuangBei");
    // A node that is no equipment cell. A handler that went by the event's number alone would take
    // it for one.
    Ref<Node> stranger = Find("btnYiJianEquip");
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, stranger);
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragStart, stranger);
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::TaoZhuangTipPanel));
    // The helmet is still shown once, so no cell was dragged out or copied.
    EXPECT_EQ(Count("EquipCell{R.20}"), 1);
}

TEST_F(WearingTest, ASuitIsAnnouncedWhenMoreOfItIsPutOn) {
    const struct {
        const char* what;
        std::vector<int> worn, putOn;
        // Bonuses come at two and at four pieces, so three pieces still light one.
        int lit;  // bonuses reached; -1: no popup
    } cases[] = {{"one piece reaches nothing", {}, {SuitHood}, -1},
                 {"the second reaches the first bonus", {SuitHood}, {SuitRobe}, 1},
                 {"all of it was worn", {SuitHood, SuitRobe}, {SuitHood, SuitRobe}, -1},
                 {"a third beside those worn", {SuitHood, SuitRobe}, {SuitHood, SuitRobe, SuitBlade}, 1},
                 {"a fourth reaches the next bonus", {SuitHood, SuitRobe, SuitBlade}, {SuitLantern}, 2},
                 {"a piece of no suit", {SuitHood}, {Coat}, -1}};
    Tap("btnJueSe");
    Tap("btnZhuangBei");
    Ref<HeroPanelEquipComponent> tab = Find("HeroPanelEquipComponent")->Get<HeroPanelEquipComponent>();
    auto putOn = [this](const std::vector<int>& ids) {
        RefList<StaticEquipVo> rows = NewList();
        for (int id : ids) rows->Add(Tables().staticEquipPool->GetStaticDataVo(id));
        // The event carries the rows of everything put on, including pieces worn before. The tab
        // has to compare them with what it last saw.
        Events().CallEvent(GameEventTypeDefine::ShowTaoZhuangTip, rows);
        Frames(2);
    };
    auto fanfareSounds = [] {
        return Any(AudioManager::instance->yinxiaoSource, [](const Ref<AudioSource>& source) {
            return source->Playing() && source->clip->name == "41_TaoZhuangJiHuo";
        });
    };
    for (const auto& c : cases) {
        MainRole()->equips->Clear();
        for (int id : c.worn) MainRole()->equips->Add(Put(id, id));
        // Lets the tab take note of what is worn before the event comes; it compares against this
        // state.
        tab->UpdateEquip({});
        putOn(c.putOn);
        Ref<Node> popup = Find("TaoZhuangTipPanel");
        // Starts at 0 if there is a popup, and each bonus line in the active colour adds 1. That
        // keeps a popup without lit lines apart from no popup.
        int lit = popup ? 0 : -1;
        if (popup)
            for (const Ref<TaoZhuangTip>& bonus : *popup->GetBelow<TaoZhuangTip>())
                lit += bonus->txtDesc->TextColor() == bonus->colorActive;
        EXPECT_EQ(lit, c.lit) << c.what;
        EXPECT_EQ(fanfareSounds(), lit >= 0) << c.what;
        // Longer than the popup lasts, so that neither it nor its sound reaches into the next
        // case.
        Seconds(4);
    }

    // A second suit takes the popup over, for its full time.
    MainRole()->equips->Clear();
    tab->UpdateEquip({});
    putOn({SuitHood, SuitRobe});
    int lines = Count("TaoZhuangTip");
    Seconds(2);
    // Comes 2 seconds into the first popup. Two more seconds later the lines are still there, and
    // after a third they are gone, so the time starts again with the second suit.
    putOn({SuitHood, SuitRobe, SuitBlade});
    // The lines of the first suit are replaced, not added to.
    EXPECT_EQ(Count("TaoZhuangTip"), lines);
    Seconds(2);
    EXPECT_EQ(Count("TaoZhuangTip"), lines);
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::TaoZhuangTipPanel));
}

TEST_F(WearingTest, ALockIsAskedForOnceUntilItIsAnswered) {
    OpenCard(Put(1, Helmet));
    Tap("btnLock");
    Tap("btnLock");
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_SUO equipIndex=1 heroIndex=0");
    ReceivePieces(Record(1, Helmet, 6, 100, true));
    Tap("btnLockOff");
    // The same text as for locking: the request names the piece but not the wanted state, so a
    // repeated one would undo the first. That is why the second tap has to be held back.
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_SUO equipIndex=1 heroIndex=0");
}

TEST_F(WearingTest, ReforgingStopsAtTheDailyLimitAndAtADoubleTap) {
    Ref<EquipVo> piece = Put(1, SuitHood);
    piece->xilianIndex = 1;
    Open<EquipXiLianPanel>()->Create(piece, MainRole()->index);
    Tap("EquipXiLianPanel/btnXiLian");
    EXPECT_EQ(Sent(), "REQUEST_EQUIPXILIAN equipIndex=1 heroIndex=0 operate=3 xilianIndex=0");
    // The button is off right after the tap. It has to be on again a second later, or the next tap
    // could not raise the tip.
    EXPECT_FALSE(Find("EquipXiLianPanel/btnXiLian")->Get<TouchArea>()->Enabled());
    Seconds(1);
    // Reaching the limit is enough; it need not be exceeded.
    piece->xilianTimes = VipTool::GetVip(0)->countsXiLianEquipEveryDay;
    Tap("EquipXiLianPanel/btnXiLian");
    EXPECT_EQ(Sent(), "");
    EXPECT_EQ(Tips(), Tr("diqipi0111"));
}
