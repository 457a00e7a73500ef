/*
 * These tests feed the mailbox with server messages as JSON and check the rows, the details panel
 * and the packets that come back. Receive updates the mail model and then raises the event on
 * which an open panel redraws. In the other direction, a script hook on GameMain's Send writes
 * each mail packet into a string as "operate:id". Sent returns that string and empties it, so each
 * check covers only what went out since the one before.
 */
#include "client/social/EmailPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/EventCenter.h"
#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/net/RolePackets.h"
#include "client/social/EmailCell.h"
#include "client/social/EmailInfoPanel.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/assets/Resources.h"
#include "engine/script/Scripts.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

/// The mailbox with its real templates.
class EmailPanelTest : public PanelsTest {
public:
    EmailPanelTest() {
        Resources::SetFolder(Engine::GetOptions().content);
        // The first entry takes two parameters, so a title of "gift^wood^you" reads "A gift of
        // wood for you". Texts without an entry are expected to appear as they are.
        StaticDataPool::instance->staticStringPool =
            Filled<StaticStringPool>({"gift,A gift of ^1 for ^2", "team,The team"});
        // The function keeps a pointer to this fixture, whose string it appends to.
        Scripts::Define("noteSent", [this](std::span<Value> arguments) {
            Ref<EmailPacket> pkt = arguments[0].As<EmailPacket>();
            sent += std::to_string(pkt->operate) + ":" + std::to_string(pkt->id) + " ";
            return Value();
        });
        Scripts::Run("hotfix(GameMain, 'Send', function(pkt) noteSent(pkt) end)", "sent");
    }

    /// A message of the server: mails that are new or changed, or the ids of deleted ones.
    void Receive(const std::string& mails, int operate = 1) {
        Ref<Json> message = Json::Parse("{\"operate\":" + std::to_string(operate) + ",\"emails\":[" + mails + "]}");
        // The model has to come first, because handlers of the event read the mails from it.
        DataPool::instance->emailModel->Update(message);
        EventCenter::instance->CallEvent(Opcodes::RESPONSE_EMAIL, message);
        Frames();
    }
    // The time grows by one second with the id, so a higher id is also a later mail. The other
    // parameters set whether it is read, its reward, whether that was claimed, and the mailbox it
    // belongs to.
    static std::string Mail(int id, bool read, const char* reward = "", bool claimed = false, int type = 1) {
        auto flag = [](bool value) { return value ? "true" : "false"; };
        return "{\"a\":" + std::to_string(id) + ",\"b\":" + std::to_string(type) +
               ",\"c\":\"gift^wood^you\",\"d\":\"no such key\",\"e\":\"" + reward +
               "\",\"f\":" + std::to_string(1709629623000 + id * 1000) + ",\"g\":" + flag(claimed) +
               ",\"h\":\"team\",\"i\":" + flag(read) + "}";
    }
    Ref<EmailPanel> Open() {
        Ref<EmailPanel> panel = manager->Open<EmailPanel>(PANEL_ID::EMAILPANEL);
        Frames();
        return panel;
    }
    // The exchange hands over the text and leaves an empty string for the next check.
    std::string Sent() { return std::exchange(sent, ""); }

private:
    std::string sent;
};

TEST_F(EmailPanelTest, ShowsMailsAsTheyArrive) {
    Ref<EmailPanel> panel = Open();
    EXPECT_TRUE(panel->objEmpty->Active());
    // Mail 3 belongs to mailbox 2 and must not get a row. Mail 4 has been read, but its reward is
    // still unclaimed.
    Receive(Mail(1, false) + "," + Mail(2, true) + "," + Mail(3, false, "", false, 2) + "," + Mail(4, true, "1|0|5"));
    EXPECT_FALSE(panel->objEmpty->Active());
    // The latest first; other mailboxes' mails stay out.
    ASSERT_EQ(panel->myScroller->bars->Count(), 3);
    struct {
        int id;
        // A mail looks closed only when nothing is left to do: 4 still holds a reward and 1 is
        // unread, while 2 was read and has none.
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
    // Mail 1 carries 1709629624000 ms, which is 09:07:04 UTC on 5 March 2024. The panel shows it
    // eight hours ahead and without leading zeros.
    EXPECT_EQ(Cast<EmailCell>(panel->myScroller->GetBar(2))->txtTime->GetText(), "2024/3/5 17:7:4");
    // Read in the meantime: the same row shows it.
    Receive(Mail(1, true));
    EXPECT_TRUE(Cast<EmailCell>(panel->myScroller->GetBar(2))->tsRead->Active());
}

TEST_F(EmailPanelTest, ALongListKeepsItsPlace) {
    std::string mails;
    for (int id = 1; id <= 60; ++id) mails += (id > 1 ? "," : "") + Mail(id, true);
    Receive(mails);
    Ref<EmailPanel> panel = Open();
    panel->myScroller->MoveToIndex(30);
    // With the latest first, mail 5 of 60 is at index 55, below the place where the reader is. Its
    // change must not send the list back to the top.
    Receive(Mail(5, false));
    EXPECT_EQ(panel->myScroller->TopIndex(), 30);
}

TEST_F(EmailPanelTest, ClaimsAllAndDeletesWhatIsDone) {
    Receive(Mail(1, false, "1|0|5") + "," + Mail(2, true, "1|0|5") + "," + Mail(3, true, "1|0|5", true) + "," +
            Mail(4, true) + "," + Mail(5, false) + "," + Mail(6, false, "1|0|5", true));
    Ref<EmailPanel> panel = Open();
    Click(panel->btnAllLingQu);
    // Operate 1 marks a mail as read and 2 claims its reward. Mail 1 needs both and mail 2 only
    // the claim. Mail 6 was claimed before but is still unread, so it is just marked. Mail 5 has
    // no reward and is left alone.
    EXPECT_EQ(Sent(), "1:1 2:1 2:2 1:6 ");
    Click(panel->btnDelete);
    // Mail 6 counts as read since the step above, so it goes along with 3 and 4. The claims for 1
    // and 2 have had no answer yet, and 5 is unread, so these three stay.
    EXPECT_EQ(Sent(), "3:3 3:4 3:6 ");
    manager->Destroy(PANEL_ID::EMAILPANEL);
    Frames();
    // The panel is gone by now, and a message that arrives afterwards must not reach it.
    Receive(Mail(1, true));
}

TEST_F(EmailPanelTest, ATouchedMailOpensIsReadAndDeleted) {
    Receive(Mail(1, false));
    Ref<EmailPanel> panel = Open();
    Click(panel->myScroller->GetBar(0)->GetNode());
    Ref<Node> node = manager->GetPanelById(PANEL_ID::EMAILINFOPANEL);
    ASSERT_TRUE(node);
    Ref<EmailInfoPanel> details = node->Get<EmailInfoPanel>();
    // Opening an unread mail reports it as read at once.
    EXPECT_EQ(Sent(), "1:1 ");
    EXPECT_EQ(details->txtTitle->GetText(), "A gift of wood for you");
    // Unlike the row in the list, the details show the sender without looking the text up.
    EXPECT_EQ(details->txtSendName->GetText(), "team");
    EXPECT_EQ(details->txtContent->GetText(), "no such key");
    EXPECT_EQ(details->txtTime->GetText(), "3/5/2024 17:7:4");
    EXPECT_FALSE(details->btnGetReward->Active());
    Frames();
    Click(details->btnDelete);
    EXPECT_EQ(Sent(), "3:1 ");
    EXPECT_FALSE(IsOpen(PANEL_ID::EMAILINFOPANEL));
}
