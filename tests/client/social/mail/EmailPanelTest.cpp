/*
 * Feeds the mailbox with made-up server answers, taps its buttons, and checks what the rows show
 * and which requests leave. Mails go into the shared email model, so a test may send them before
 * or after it opens the panel. Sent() gives what was sent since its last call. In the requests,
 * operate 1 marks a mail as read, 2 claims its reward and 3 deletes it.
 */
#include "client/config/StaticDataPool.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/social/mail/EmailPanel.h"

#include "client/config/StaticStringPool.h"
#include "client/model/EmailModel.h"
#include "client/social/mail/EmailCell.h"
#include "client/social/mail/EmailInfoPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/ui/ScrollView.h"
#include "tests/PlayerTest.h"

class EmailPanelTest : public PlayerTest {
public:
    EmailPanelTest() {
        Data().emailModel = New<EmailModel>();  // whatever the sandbox has sent
        // The first row names the columns; ^1 and ^2 take the words that a title carries after its
        // key.
        Tables().staticStringPool->AddData(New<List<std::string>>(
            std::initializer_list<std::string>{"key,text", "gift,A gift of ^1 for ^2", "team,The team"}));
    }

    /// Mails that are new or changed.
    void ReceiveMails(const std::string& mails) {
        Receive(Opcodes::RESPONSE_EMAIL, R"("operate":1,"emails":[)" + mails + "]");
    }
    // The title is a key with two arguments and becomes "A gift of wood for you"; the body is in
    // no table and is shown as it stands. Each id is one second later than the one before: id 1 is
    // 09:07:04 UTC, shown as 17:7:4, eight hours ahead.
    static std::string Mail(int id, bool read, const char* reward = "", bool claimed = false, int type = 1) {
        auto flag = [](bool value) { return value ? "true" : "false"; };
        return "{\"a\":" + std::to_string(id) + ",\"b\":" + std::to_string(type) +
               ",\"c\":\"gift^wood^you\",\"d\":\"no such key\",\"e\":\"" + reward +
               "\",\"f\":" + std::to_string(1709629623000 + id * 1000) + ",\"g\":" + flag(claimed) +
               ",\"h\":\"team\",\"i\":" + flag(read) + "}";
    }
    Ref<EmailPanel> OpenMailbox() { return Open<EmailPanel>(); }
};

TEST_F(EmailPanelTest, ShowsMailsAsTheyArrive) {
    Ref<EmailPanel> panel = OpenMailbox();
    EXPECT_TRUE(panel->objEmpty->Active());
    // Mail 4 is read, but its unclaimed reward keeps it open. Mail 3 is of type 2 and gets no row.
    ReceiveMails(Mail(1, false) + "," + Mail(2, true) + "," + Mail(3, false, "", false, 2) + "," +
                 Mail(4, true, "1|0|5"));
    EXPECT_FALSE(panel->objEmpty->Active());
    // The latest first; other mailboxes' mails stay out.
    ASSERT_EQ(panel->myScroller->bars->Count(), 3);
    struct {
        int id;
        bool open;
    } expected[] = {{4, true}, {2, false}, {1, true}};
    for (int i = 0; i < 3; ++i) {
        Ref<EmailCell> cell = Cast<EmailCell>(panel->myScroller->GetBar(i));
        EXPECT_EQ(cell->emailVo->id, expected[i].id);
        EXPECT_EQ(cell->tsUnRead->Active(), expected[i].open);
        EXPECT_EQ(cell->tsRead->Active(), !expected[i].open);
        EXPECT_TRUE(cell->txtTitle->Live());
        EXPECT_EQ(cell->txtTitle->GetText(), "A gift of wood for you");
        EXPECT_EQ(cell->txtSendName->GetText(), "The team");
    }
    EXPECT_EQ(Cast<EmailCell>(panel->myScroller->GetBar(2))->txtTime->GetText(), "2024/3/5 17:7:4");
    // Read in the meantime: the same row shows it.
    ReceiveMails(Mail(1, true));
    EXPECT_TRUE(Cast<EmailCell>(panel->myScroller->GetBar(2))->tsRead->Active());
}

TEST_F(EmailPanelTest, AToastLeavesTheTouchedRowToBeRead) {
    ReceiveMails(Mail(1, true) + "," + Mail(2, true) + "," + Mail(3, true) + "," + Mail(4, true));
    Ref<Node> row = OpenMailbox()->myScroller->GetBar(3)->GetNode();
    Ref<Node> spot = Node::Make("low on the row", row);
    spot->Position({0, -60});
    Click(spot);
    Panels().Destroy(PANEL_ID::EMAILINFOPANEL);
    Tip("a toast");
    Ref<TipsPanel> toast = Panels().center->GetBelow<TipsPanel>()->Last();
    const float middle = Panels().center->ToLocal(row->WorldPosition()).y;
    for (int frame = 0; frame < 100; ++frame) {
        Frames(1);
        // At half the sum of both heights the toast would touch a band of 140 around the row's
        // middle. Every frame is checked, since the toast may move.
        ASSERT_GT(std::abs(toast->GetNode()->Position().y - middle), (140 + toast->spBg->Height()) / 2);
    }
}

TEST_F(EmailPanelTest, ALongListKeepsItsPlace) {
    std::string mails;
    for (int id = 1; id <= 60; ++id) mails += (id > 1 ? "," : "") + Mail(id, true);
    ReceiveMails(mails);
    Ref<EmailPanel> panel = OpenMailbox();
    panel->myScroller->MoveToIndex(30);
    // Mail 5 stands at index 55, and its change must not send the list back to the top.
    ReceiveMails(Mail(5, false));
    EXPECT_EQ(panel->myScroller->TopIndex(), 30);
}

TEST_F(EmailPanelTest, ClaimsAllAndDeletesWhatIsDone) {
    ReceiveMails(Mail(1, false, "1|0|5") + "," + Mail(2, true, "1|0|5") + "," + Mail(3, true, "1|0|5", true) + "," +
                 Mail(4, true) + "," + Mail(5, false) + "," + Mail(6, false, "1|0|5", true));
    Ref<EmailPanel> panel = OpenMailbox();
    // Mail 1 is read and claimed, 2 only claimed, and 6, whose reward is already taken, only read.
    // Mail 5 has no reward and stays unread. The second tap adds nothing while the answers are
    // due.
    for (int twice = 0; twice < 2; ++twice) Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"operate", "id"}), "1 1; 2 1; 2 2; 1 6");
    // Mail 6 goes too: the request just sent already counts it as read. Mails 1 and 2 are kept, as
    // their claims are unanswered.
    for (int twice = 0; twice < 2; ++twice) Tap(panel->btnDelete);
    EXPECT_EQ(Sent({"operate", "id"}), "3 3; 3 4; 3 6");
    ReceiveMails(Mail(1, true, "1|0|5", true) + "," + Mail(6, true, "1|0|5", true));
    // Four seconds are within the wait for an answer. With the twelve below they make sixteen, and
    // the claim of mail 2 may be sent again.
    Seconds(4);
    Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"operate", "id"}), "") << "the other answers are on their way";
    Seconds(12);
    Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"operate", "id"}), "2 2") << "that answer was lost";
    Panels().Destroy(PANEL_ID::EMAILPANEL);
    Frames();
    ReceiveMails(Mail(1, true));
}

TEST_F(EmailPanelTest, OnlyWhatWasRefusedIsClaimedAgainUntilThereIsANewLink) {
    ReceiveMails(Mail(1, true, "1|0|5") + "," + Mail(2, true, "1|0|5") + "," + Mail(3, true, "1|0|5"));
    Ref<EmailPanel> panel = OpenMailbox();
    Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"id"}), "1; 2; 3");
    ReceiveMails(Mail(1, true, "1|0|5", true));
    // The refusal is put down to the oldest unanswered claim. Mail 1 is answered, so 2 is free
    // again while 3 still waits; the end of the link frees both.
    Refuse(Opcodes::REQUEST_EMAIL, "Your bag is full.");
    Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"id"}), "2");
    OpenRequest::OnLinkEnd();
    Tap(panel->btnAllLingQu);
    EXPECT_EQ(Sent({"id"}), "2; 3");
}

TEST_F(EmailPanelTest, ATouchedMailOpensIsReadAndDeleted) {
    ReceiveMails(Text::Replace(Mail(1, false), "^you", "^[b]you"));
    Ref<EmailPanel> panel = OpenMailbox();
    Tap("EmailCell[1]");
    Ref<Node> node = Panels().GetPanelById(PANEL_ID::EMAILINFOPANEL);
    ASSERT_TRUE(node);
    Ref<EmailInfoPanel> details = node->Get<EmailInfoPanel>();
    EXPECT_EQ(Sent(), "REQUEST_EMAIL operate=1 id=1");
    EXPECT_EQ(details->txtTitle->GetText(), "A gift of wood for " + Literal("[b]you"));
    EXPECT_EQ(details->txtSendName->GetText(), "team");
    EXPECT_EQ(details->txtContent->GetText(), "no such key");
    EXPECT_EQ(details->txtTime->GetText(), "3/5/2024 17:7:4");
    EXPECT_FALSE(details->btnGetReward->Active());
    // The details stay open while the model under them is replaced, and must still delete the mail
    // by its id.
    Data().emailModel = New<EmailModel>();  // a relink
    ReceiveMails(Mail(1, true));
    EXPECT_EQ(Sent(), "") << "it is read";
    Frames();
    Tap(details->btnDelete);
    EXPECT_EQ(Sent(), "REQUEST_EMAIL operate=3 id=1");
    EXPECT_FALSE(IsOpen(PANEL_ID::EMAILINFOPANEL));
}

TEST_F(EmailPanelTest, ALongLetterScrollsToItsAttachments) {
    std::string letter;
    for (int line = 0; line < 40; ++line) letter += "Another line of a long letter to read. ";
    ReceiveMails(Text::Replace(Mail(1, true, "1|0|5"), "no such key", letter));
    OpenMailbox();
    Tap("EmailCell[1]");
    Ref<EmailInfoPanel> details = Panels().GetPanelById(PANEL_ID::EMAILINFOPANEL)->Get<EmailInfoPanel>();
    Ref<ClipPanel> window = details->scroller->Panel();
    const float lowerEdge = window->GetNode()->WorldPosition().y - window->Height() / 2;
    auto attachments = [&] { return details->rewardGroup->GetNode()->WorldPosition().y; };
    EXPECT_LT(attachments(), lowerEdge);
    for (int times = 0; times < 3; ++times) Drag(Find("EmailInfoPanel/face"), {0, 300});
    Frames(60);
    EXPECT_GT(attachments(), lowerEdge);
}

TEST_F(EmailPanelTest, TheOldestOfManyMailsCanBeOpened) {
    std::string mails;
    // With 36 mails the seconds run from 4 to 39. Mail 37 would show 17:7:40, which begins with
    // the text that finds mail 1 below.
    for (int id = 1; id <= 36; ++id) mails += (id > 1 ? "," : "") + Mail(id, false);
    ReceiveMails(mails);
    OpenMailbox();
    Tap("EmailCell{17:7:4}");
    EXPECT_EQ(Sent(), "REQUEST_EMAIL operate=1 id=1");
}
