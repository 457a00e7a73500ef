/*
 * Drives the forge, where pieces are smelted and appraised, and the exchange panel through taps
 * and made-up server messages, then compares the requests that go out. Put fills the bag silently,
 * so it comes before a panel opens; ReceivePieces, ReceiveRemoval and ReceiveWaiting arrive as
 * messages that open panels react to. Sent() and BatchSizes() take the recorded requests away, so
 * an expectation covers what was sent since the one before it. Seconds() lets burning, pauses
 * between steps and waits for answers run out.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipJianDingPool.h"
#include "client/config/StaticShopPool.h"
#include "client/core/TimeLine.h"
#include "client/equip/EquipLocks.h"
#include "client/equip/exchange/EquipChangePanel.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/EquipRongLianPanel.h"
#include "client/equip/forge/JianDingEquipNew.h"
#include "client/equip/forge/RongLianEquip.h"
#include "client/equip/forge/RongLianEquipSelectCell.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/PanelId.h"
#include "tests/client/equip/EquipTest.h"

#include <set>

class ForgeTest : public EquipTest {
public:
    // Returns the panel's node, because some tests look for the components below it.
    Ref<Node> OpenForge() { return Open<EquipRongLianPanel>()->GetNode(); }
    // An empty text makes an empty list: the server's word that no appraised piece is waiting any
    // more. A run needs it after a claim before it appraises again.
    void ReceiveWaiting(const std::string& records) {
        Receive(Opcodes::RESPONSE_EQUIP_JIANDING, R"("equips":[)" + records + "]");
    }
    // A refusal is named by the opcode of the request, whereas an answer comes under the opcode of
    // the response.
    void RefuseAppraisal() { Refuse(Opcodes::REQUEST_EQUIP_JIANDING); }
    /// Takes the requests, and tells how many pieces each lists.
    std::vector<int> BatchSizes() {
        std::vector<int> sizes;
        for (const Ref<Json>& request : SentRequests()) sizes.push_back(JsonReader(request).Items("equips")->Count());
        return sizes;
    }
};

// Of 104 pieces one gets locked and one is lost, which leaves 102. They go out as 101 and 1, so a
// smelting request holds up to 101 pieces, unlike a lock request, which ends at 100.
TEST_F(ForgeTest, PiecesThatWereLockedOrLostMeanwhileAreNotSmelted) {
    for (int index = 1; index <= 104; ++index) Put(index, Helmet);
    OpenForge();
    Tap("btnRongLian");
    // The second tap falls into the burning and must not add a second round of requests.
    Tap("btnRongLian");
    // Both messages come before the burning is over. The list of pieces therefore has to be
    // checked again when the requests are built, not just when the button is tapped.
    ReceivePieces(Record(104, Helmet, 6, 100, true));
    ReceiveRemoval(Record(103, Helmet));
    Seconds(1);
    EXPECT_EQ(BatchSizes(), (std::vector{101, 1}));
}

TEST_F(ForgeTest, TapsWhilePiecesBurnChangeNothing) {
    Put(1, Helmet);
    // The last digit becomes 5, a quality that is not selected beforehand; the helmet of quality 1
    // is.
    Put(2, Greatsword + 4);
    OpenForge();
    Tap("btnRongLian");
    // Tapping both cells turns the selection round: piece 1 drops out and piece 2 comes in. The
    // request still names piece 1, so smelting works on what was selected when the button was
    // tapped.
    for (const char* piece : {"RongLianEquipSelectCell[1]", "RongLianEquipSelectCell[2]"}) Tap(piece);
    Seconds(0.4f);
    EXPECT_EQ(IndexesOf(Data().uiData->rongLianSelectEquips), "2");
    Seconds(1);
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_RONGLIAN equips=[1]");
}

TEST_F(ForgeTest, ATapSelectsThePieceThatWasPressed) {
    Put(1, Helmet + 3);
    OpenForge();
    Ref<RongLianEquipSelectCell> cell = Find("RongLianEquipSelectCell{R.20}")->Get<RongLianEquipSelectCell>();
    // Press and release are called by hand so that the coat arrives right behind them. The list
    // may then show another piece in the same cell, yet the selection has to go to the one that
    // was under the finger.
    cell->Press(nullptr, true);
    cell->Press(nullptr, false);
    ReceivePieces(Record(2, Coat + 3));
    Seconds(1);
    EXPECT_EQ(IndexesOf(Data().uiData->rongLianSelectEquips), "1");
    // The mark has to follow the piece as well: one mark in the whole list, none left on a reused
    // cell.
    EXPECT_EQ(Count("selectImg"), 1);
}

TEST_F(ForgeTest, TheSuitBoxSendsOneRoundOfLocksAtATime) {
    Data().fubenModel->guajiLevel = 3001;
    for (int index = 1; index <= 250; ++index) Put(index, SuitHood)->suo = true;
    // Locked too, but of no suit. The batches add up to 100 + 100 + 50 = 250, which leaves this
    // piece out.
    Put(251, Helmet)->suo = true;
    OpenForge();
    Tap("checkboxSuoDing");
    // No answer has come yet, so this tap must not send another round.
    Tap("checkboxSuoDing");
    EXPECT_EQ(BatchSizes(), (std::vector{100, 100, 50}));
    EXPECT_TRUE(Find("checkboxSuoDing/select")) << "the box still says what was asked for";
}

TEST_F(ForgeTest, ThePriceIsShownRoundedAndTestedExactly) {
    // 10 less 25 percent is 7.5. Price() gives 7 for display, but the player's essence is compared
    // with 7.5: 7 is too little and 8 is enough.
    Tables().staticEquipJianDingPool->GetStaticDataVo(Data().roleVo->level)->ronglianzhi = 10;
    Data().tianfuModel->jiandingronglian_percent = 25;
    EXPECT_EQ(Appraisal::Price(), 7);
    OpenForge();
    // The case that sends nothing has to come first, since the request of the other one stays
    // unanswered.
    for (auto [essence, sent] : {std::pair{7, ""}, {8, "REQUEST_EQUIP_JIANDING wareType=3 operate=1"}}) {
        Data().roleVo->ronglian = essence;
        Tap("cell3");
        Tap("cell3");
        EXPECT_EQ(Sent(), sent);
    }
}

TEST_F(ForgeTest, ARunMovesOnByAnswersAndLeavesItsLastPiece) {
    OpenForge();
    // Ticked once for both passes: the end of a run leaves the mode switched on.
    Tap("JianDingEquipNew/checkbox");
    for (bool stopped : {true, false}) {
        Tap("cell7");
        Seconds(1);
        EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING wareType=7 operate=1");
        ReceiveWaiting(Record(1, Greatsword));
        Seconds(1);
        // Answers the claim. The request with operate=2 took the waiting piece, and this empty
        // list is what lets the run appraise again with operate=1.
        ReceiveWaiting("");
        Seconds(1);
        EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING wareType=7 operate=2; REQUEST_EQUIP_JIANDING wareType=7 operate=1");
        if (stopped) Tap("btnStop");
        // A sword would be claimed if the run were still going, so it proves that the button
        // stopped it. The suit blade ends the run without any button. Either way the last piece
        // stays unclaimed.
        ReceiveWaiting(Record(2, stopped ? Sword : SuitBlade));
        Seconds(1);
        EXPECT_EQ(Sent(), "");
        EXPECT_FALSE(Find("btnStop"));
        // Clears the piece left waiting, so that the next pass begins with an appraisal and not
        // with a claim.
        ReceiveWaiting("");
    }
}

TEST_F(ForgeTest, ARunEndsWithItsMode) {
    Data().fubenModel->guajiLevel = 1601;
    OpenForge();
    for (bool byTheHundred : {false, true}) {
        Tap("JianDingEquipNew/checkbox");
        Tap("cell7");
        EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING wareType=7 operate=1");
        // Two ways to leave the mode during a run: unticking its box, or confirming the settings
        // of the other mode.
        Tap(byTheHundred ? "jianDing100Mask" : "JianDingEquipNew/checkbox");
        if (byTheHundred) Tap("RongLianSetPanel/btnOK");
        EXPECT_FALSE(Find("btnStop"));
        // The appraisal already sent still gets its answers. Neither the piece nor the empty list
        // may set the ended run going again.
        for (const std::string& waiting : {Record(1, Sword), std::string()}) {
            ReceiveWaiting(waiting);
            Seconds(1);
        }
        EXPECT_EQ(Sent(), "") << "nobody asked for more";
    }
    Tap("cell7");
    // The list [1,2] does not name pieces, for no piece 2 exists in this test.
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING operate=3 index=7 equipIndexs=[1,2]");
}

TEST_F(ForgeTest, ARunThatLacksEssenceCanBeStopped) {
    OpenForge();
    Tap("JianDingEquipNew/checkbox");
    Tap("cell7");
    // Taken away after the first request, so the run gets its piece but cannot pay for another.
    Data().roleVo->ronglian = 0;
    ReceiveWaiting(Record(1, Sword));
    Seconds(1);
    // The button for viewing the waiting piece is hidden as long as the run lasts, even a stalled
    // one, and comes back once it is stopped.
    EXPECT_FALSE(Find("btnChaKan"));
    Tap("btnStop");
    EXPECT_FALSE(Find("btnStop"));
    EXPECT_TRUE(Find("btnChaKan"));
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING wareType=7 operate=1");
}

TEST_F(ForgeTest, EveryButtonOfAWaitingPieceClaimsItFirst) {
    constexpr int fineGreatsword = Greatsword + 4;
    OpenForge();
    // The last entry sends no request of its own but opens a panel. The loop does not close that
    // panel, so the entry has to stay last.
    for (auto [button, request] : {std::pair{"btnLock", "; REQUEST_EQUIP_SUO equipIndex=1 heroIndex=0"},
                                   {"btnStreng", "; REQUEST_EQUIP_STRENG equipIndex=1 heroIndex=0 level=1"},
                                   {"btnChat", "; REQUEST_SEND_EQUIP_INFO chanel=11 heroIndex=0 equipIndex=1"},
                                   {"btnXiLian", ""}}) {
        ReceiveWaiting(Record(1, fineGreatsword));
        Tap("btnChaKan");
        ReceivePieces(Record(2, Coat));  // does not concern the card
        Tap(button);
        // The claim goes first because the other requests address the piece by its index among the
        // player's pieces. No cell was tapped here, so wareType=7 follows from the piece.
        EXPECT_EQ(Sent(), std::string("REQUEST_EQUIP_JIANDING wareType=7 operate=2") + request);
        EXPECT_EQ(IsOpen(PANEL_ID::EquipXiLianPanel), button == std::string("btnXiLian"));
        Panels().Destroy(PANEL_ID::EquipInfoOnePanel);
        Seconds(1);
    }
}

TEST_F(ForgeTest, APieceThatTheTableLacksIsClaimedWhereThePlayerAppraises) {
    ExpectProblem("the equipment table has no row 99999999");
    OpenForge();
    ReceiveWaiting(Record(1, 99999999));
    // Without a table row the piece cannot tell where it belongs, so the claim takes the number of
    // the tapped cell. One tap both claims and appraises.
    Tap("cell3");
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING wareType=3 operate=2; REQUEST_EQUIP_JIANDING wareType=3 operate=1");
}

TEST_F(ForgeTest, AtEveryLevelTheForgeHasSuitPiecesThatCanBeExchangedToo) {
    for (int rebirths = 0; rebirths <= 8; ++rebirths) {
        Data().zhuanShenModel->zhuanshen = rebirths;
        std::set<int> sold;
        for (const Ref<StaticShopVo>& goods : *Tables().staticShopPool->GetStaticDataVoByType(ShopPanel::P_TAOZHUANG))
            sold.insert(goods->itemId);
        // Without rebirth the levels run from 23 to 160, otherwise from 140 to 260.
        for (int level = rebirths == 0 ? 23 : 140; level <= (rebirths == 0 ? 160 : 260); ++level) {
            MainRole()->level = level;
            // The argument runs through 1 to 8 as the level rises: level 23 gives 8, level 24
            // gives 1.
            RefList<StaticEquipVo> offer = Appraisal::SuitOffer(1 + level % 8);
            EXPECT_FALSE(offer->IsEmpty()) << rebirths << " " << level;
            for (const Ref<StaticEquipVo>& piece : *offer) EXPECT_TRUE(sold.contains(piece->id)) << piece->id;
        }
    }
}

TEST_F(ForgeTest, EachPiecesLocksWaitForTheirOwnAnswerOnly) {
    Ref<EquipVo> helmet = Put(1, Helmet), coat = Put(2, Coat);
    EXPECT_TRUE(EquipLocks::TryAsk(helmet));
    EXPECT_TRUE(EquipLocks::TryAsk(coat));
    EXPECT_FALSE(EquipLocks::TryAsk(helmet));
    // Stands in for the answer. A changed lock state is enough to end the wait for this piece; no
    // message is needed.
    helmet->suo = true;
    EXPECT_TRUE(EquipLocks::TryAsk(helmet));
}

TEST_F(ForgeTest, ARefusedHundredCanBeClosedAndTheListCatchesUp) {
    Put(1, Helmet);
    Put(2, Helmet);
    Ref<RongLianEquip> smelting = OpenForge()->GetFirstBelow<RongLianEquip>();
    Appraisal::AppraiseHundred(5);
    EXPECT_EQ(Sent(), "REQUEST_EQUIP_JIANDING operate=3 index=5 equipIndexs=[]");
    // Arrives while the result panel is open. The list behind it keeps showing piece 1 until the
    // panel has been closed.
    ReceiveRemoval(Record(1, Helmet));
    EXPECT_EQ(IndexesOf(smelting->allEquips), "1,2");
    Tap("JianDingResultPanel/btnLeave");
    Seconds(1);
    ReceivePieces(Record(3, Coat) + "," + Record(4, Coat));
    EXPECT_EQ(IndexesOf(smelting->allEquips), "4,3,2");
    Appraisal::AppraiseHundred(5);
    RefuseAppraisal();
    EXPECT_FALSE(IsOpen(PANEL_ID::JianDingResultPanel));
}

TEST_F(ForgeTest, ARefusedOrLostStepEndsTheRun) {
    OpenForge();
    for (bool refused : {true, false}) {
        Tap("JianDingEquipNew/checkbox");
        Tap("cell7");
        EXPECT_TRUE(Find("btnStop"));
        if (refused) RefuseAppraisal();
        // A refusal ends the run within a second. Without any answer the wait runs out within 16
        // seconds.
        Seconds(refused ? 1 : 16);
        EXPECT_FALSE(Find("btnStop"));
        // Unticks the box, so that the first tap of the next pass ticks it again.
        Tap("JianDingEquipNew/checkbox");
    }
}

TEST_F(ForgeTest, OnlyThePieceThatWasAskedForIsShownAsExchanged) {
    Ref<EquipChangePanel> exchange = Open<EquipChangePanel>();
    exchange->ChangeResult(SuitBlade);
    for (int input : {1, 2}) {
        // nowChoose says which of the two inputs the next chosen piece fills, so it is set before
        // each choice.
        exchange->nowChoose = input;
        exchange->ChooseEquip(Put(input, SuitHood));
    }
    Tap("btnChange");
    Agree();
    EXPECT_EQ(Sent(), "REQUEST_DUIHUAN_EQUIP targetId=11700607 equipIndex1=1 equipIndex2=2");
    Refuse(Opcodes::REQUEST_DUIHUAN_EQUIP);
    // The same kind of piece, but from elsewhere: the refusal must have ended the wait for it.
    ReceivePieces(Record(3, SuitBlade));
    EXPECT_FALSE(IsOpen(PANEL_ID::GetRewardPanel)) << "after a refusal";

    // Nothing is chosen again, so the target and both inputs have survived the refusal.
    Tap("btnChange");
    Agree();
    // The inputs vanish in one message and the result comes in the next. Only the second one may
    // open the popup.
    ReceiveRemoval(Record(1, SuitHood) + "," + Record(2, SuitHood));
    EXPECT_FALSE(IsOpen(PANEL_ID::GetRewardPanel));
    ReceivePieces(Record(4, SuitBlade));
    EXPECT_TRUE(IsOpen(PANEL_ID::GetRewardPanel));
    EXPECT_EQ(exchange->equipResult, 0);
}

TEST_F(ForgeTest, FiveHundredAppraisalsLeaveNothingBehind) {
    Ref<Node> forge = OpenForge();
    Ref<JianDingEquipNew> view = forge->GetFirstBelow<JianDingEquipNew>();
    // Counts the components below the forge and the running time lines, the two places where
    // forgotten effects would pile up.
    auto remains = [&] {
        return std::pair{forge->GetBelow<Component>()->Count(), TimeLine::GetInstance()->list->Count()};
    };
    Tap("JianDingEquipNew/checkbox");
    // Lets the opening settle, so that its own time lines are not part of the count to compare
    // with.
    Seconds(5);
    auto before = remains();
    Tap("cell1");
    for (int index = 1; index <= 500; ++index) {
        ReceiveWaiting(Record(index, Helmet));
        ReceiveWaiting("");
        // Asks for the next piece at once instead of waiting for the run's pause. No time passes
        // in the loop, so the effects of 500 pieces overlap.
        view->JianDing(1);
    }
    // A suit piece ends the run, after which 6 seconds must be enough for every effect to clean
    // up.
    ReceiveWaiting(Record(501, SuitHood));
    Seconds(6);
    EXPECT_EQ(remains(), before);
}
