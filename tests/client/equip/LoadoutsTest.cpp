/*
 * Exercises saved equipment pages: their order in the list panel and their contents in the editor.
 * The editor changes a working copy, tempVo, and lists the remaining pieces in tempPackage;
 * nothing is sent until the save button is tapped. Page messages arrive through ReceivePage and
 * may come in the middle of editing, so several tests check which side wins.
 */
#include "client/core/constants/EquipDefine.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/loadouts/EquipConfigPanel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/client/equip/EquipTest.h"

class LoadoutsTest : public EquipTest {
public:
    // Sends page 1 with the given pieces, and the ten pages in their plain order.
    void ReceivePage(const std::string& records) {
        Receive(Opcodes::RESPONSE_EQUIPSAVE,
                R"("als":[{"index":1,"pageName":"a","equips":[)" + records + R"(]}],"indexs":[1,2,3,4,5,6,7,8,9,10])");
    }
    // The page has to arrive first, because the editor is created from what the model holds for
    // page 1.
    Ref<EquipConfigInfoPanel> Edit(const std::string& records) {
        ReceivePage(records);
        Ref<EquipConfigInfoPanel> editor = Open<EquipConfigInfoPanel>();
        editor->Create(Data().equipSaveModel->GetActive(1));
        return editor;
    }
};

TEST_F(LoadoutsTest, AnUnsentOrderSurvivesAMessageAndIsSentOnce) {
    Open<EquipConfigPanel>()->Create(MainRole());
    Tap("EquipConfigBar[1]/btnDown");
    // Brings the plain order 1,2,3 while 2,1,3 is still unsent. The next tap moves the second bar
    // down and gives 2,3,1, so the message has not undone the first move.
    ReceivePage("");
    Tap("EquipConfigBar[2]/btnDown");
    EXPECT_EQ(Sent(), "");
    Back();
    Seconds(1);
    EXPECT_EQ(Sent(), "REQUEST_EQUIPSAVE_INDEXS indexs=[2,3,1,4,5,6,7,8,9,10]");
}

TEST_F(LoadoutsTest, SteppingThroughAnEmptiedFormationEnds) {
    Ref<EquipConfigPanel> list = Open<EquipConfigPanel>();
    list->Create(MainRole());
    // With every slot empty there is no next hero to find, so the search must give up and keep the
    // present one.
    for (int& slot : *Data().buzhenVo->poses) slot = 0;
    Tap("btnNext");
    EXPECT_EQ(list->nowHero, MainRole());
}

TEST_F(LoadoutsTest, TheEditorMatchesPiecesByIndexAndKeepsHandsApart) {
    // These are the bag's objects, while the page's are built from the message. Only the index
    // tells that they are the same pieces.
    Ref<EquipVo> sword = Put(1, Sword), book = Put(2, Book), greatsword = Put(3, Greatsword);
    Ref<EquipConfigInfoPanel> editor = Edit(Record(1, Sword) + "," + Record(2, Book));
    struct {
        Ref<EquipVo> piece;
        bool wear;
        const char* page;
    } steps[] = {
        {sword, true, "1,2"}, {sword, false, "2"}, {sword, false, "2"}, {greatsword, true, "3"}, {book, true, "2"}};
    for (const auto& step : steps) {
        EquipConfigInfoPanel::Hand(step.piece, step.wear);
        EXPECT_EQ(IndexesOf(editor->tempVo->equips), step.page);
    }
    // Three pieces exist and the book is on the page, which leaves the sword and the greatsword.
    EXPECT_EQ(editor->tempPackage->Count(), 2) << "no piece is listed twice";
    EXPECT_EQ(Sent(), "");
    Tap("btnSave");
    EXPECT_EQ(Sent(), "REQUEST_EQUIPSAVE operate=2 index=1 equipIndexs=[2]");
}

TEST_F(LoadoutsTest, UnsavedChangesOutlastARelinkUntilTheServerTellsWhatItHolds) {
    Put(1, Sword);
    Ref<EquipVo> coat = Put(2, Coat);
    Ref<EquipConfigInfoPanel> editor = Edit(Record(1, Sword));
    EquipConfigInfoPanel::Hand(coat, true);
    // A new link starts with a fresh model, and the server repeats the old page. The coat added by
    // hand must still be there.
    Data().equipSaveModel = New<EquipSaveModel>();
    ReceivePage(Record(1, Sword));
    EXPECT_EQ(IndexesOf(editor->tempVo->equips), "1,2");
    Tap("btnSave");
    // After saving, the server's page replaces the working copy. It lacks the coat, which goes
    // back among the unused pieces.
    ReceivePage(Record(1, Sword, 6, 200));
    EXPECT_EQ(IndexesOf(editor->tempVo->equips), "1");
    EXPECT_EQ(editor->tempVo->equips->First()->attributes->First()->attValue, 200);
    EXPECT_TRUE(editor->tempPackage->Contains(coat));
}

TEST_F(LoadoutsTest, TotalsAreRoundedShareByShare) {
    Ref<EquipConfigInfoPanel> editor = Edit("");
    Ref<EquipVo> strong = Put(1, Helmet, 1, 100);
    strong->strengLevel = 10;
    editor->UpdateBody(strong);
    // Three labels joined into one text: +110, +627 and +22.
    EXPECT_EQ(editor->txtLiLiang->GetText() + editor->txtWuGong->GetText() + editor->txtFaFang->GetText(),
              "+110+627+22");

    editor->UpdateBody(Put(2, SuitHood, 12, 5));
    // Adds to the hood already on the page, which makes two pieces of one suit.
    editor->UpdateBody(Put(3, SuitRobe));
    EXPECT_EQ(editor->txtBaoJiLv->GetText(), "+5.0%");
    EXPECT_EQ(editor->txtWuFang->GetText(), "+60") << "the suit's bonus for two pieces";
}

TEST_F(LoadoutsTest, AFilterShowsItsPiecesFromTheFirst) {
    for (int index = 1; index <= 60; ++index) Put(index, index % 2 ? Helmet : Coat);
    Ref<EquipConfigInfoPanel> editor = Edit("");
    // Away from the top first, since a position of 0 would otherwise prove nothing.
    editor->myscroller->MoveToEnd();
    editor->UpdateBody({});
    EXPECT_GT(editor->myscroller->TopIndex(), 0) << "a redraw keeps its place";
    editor->SpringOnFinished(EquipDefine::TOUKUI);
    EXPECT_EQ(editor->myscroller->TopIndex(), 0);
}

TEST_F(LoadoutsTest, AWornPieceOutOfTheLoadoutCanBeStrengthenedTwice) {
    Ref<EquipVo> worn = Put(1, Sword);
    MainRole()->equips->Add(worn);
    // Put also placed the sword in the bag. Now the hero alone has it.
    Bag()->Clear();
    Edit(Record(1, Sword));
    EquipConfigInfoPanel::Hand(worn, false);
    Tap("EquipConfigEquipBar/EquipCell{R.20}");
    Tap("btnStreng2");
    // A message about another piece must not close the card of one that the bag does not hold.
    ReceivePieces(Record(2, Helmet));
    EXPECT_TRUE(IsOpen(PANEL_ID::EquipConfigInfoTwoPanel));
}
