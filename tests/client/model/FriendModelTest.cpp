/*
 * Drives the friend, mail and ranking models with server messages and checks how each one merges,
 * replaces or keeps what it already holds. For friends, operation 1 adds and 3 takes away; for
 * mails, 1 merges and 2 removes. Some tests hold on to an object from before a message to tell an
 * update in place from a new object. Where earlier entries would disturb a count, the model in
 * data is replaced first.
 */
#include "client/model/EmailModel.h"
#include "client/model/FriendModel.h"
#include "client/model/RankModel.h"
#include "client/model/SimpleHeroVo.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
class FriendModelTest : public ModelTest {
public:
    void Send(const std::string& keys) { Receive(Messages::Make(Opcodes::RESPONSE_FRIEND_IFNO, keys)); }
    // A reference to the slot in data, not to one model. Assigning to it swaps the model that
    // later messages fill.
    Ref<FriendModel>& model = data->friendModel;
};
// A space follows each id, so an empty list gives an empty text.
std::string Ids(const Ref<List<std::string>>& list) {
    std::string text;
    for (const std::string& id : *list) text += id + " ";
    return text;
}
}

TEST_F(FriendModelTest, ListsGrowAndShrinkByMessages) {
    // The doubled "a" must be stored once.
    Send(
        R"({"operate":1,"roleList":[{"roleId":"a","name":"Ann","city":"Paris"}],"friends":["a","b","a"],"applyIds":["c"],"blackList":["x"]})");
    // Ids already known are not added again, and a null list leaves the stored one alone. Role "a"
    // takes the new name but keeps its city, while "b" comes without a city and gets the fallback
    // text.
    Send(
        R"({"operate":1,"roleList":[{"roleId":"a","name":"Anna","city":"No"},{"roleId":"b"}],"friends":["b"],"blackList":null})");
    EXPECT_EQ(Ids(model->friends), "a b ");
    EXPECT_EQ(Ids(model->blacklist), "x ");
    ASSERT_EQ(model->roles->Count(), 2);
    EXPECT_EQ(model->GetRoleById("a")->name, "Anna");
    EXPECT_EQ(model->GetRoleById("a")->city, "Paris") << "two letters are no region";
    EXPECT_EQ(model->GetRoleById("b")->city, "地区未设置");

    // Operation 2 ignores the friend list, so "z" does not appear, but the gift counter is still
    // read.
    Send(R"({"operate":2,"friends":["z"],"zengsongTime":4})");
    EXPECT_EQ(Ids(model->friends), "a b ");
    EXPECT_EQ(model->zengsongTime, 4);

    // An id that is not in the list is skipped without harm.
    Send(R"({"operate":3,"friends":["a","nobody"],"applyIds":["c"],"blackList":["x"]})");
    EXPECT_EQ(Ids(model->friends) + "|" + Ids(model->applyIds) + "|" + Ids(model->blacklist), "b ||");
    EXPECT_EQ(model->roles->Count(), 2) << "what is known of a player stays";
    EXPECT_FALSE(model->GetRoleById("nobody"));
}

TEST_F(FriendModelTest, SevenPlayersFillAPage) {
    // Pages are the count divided by seven, rounded up, and at least one: 7 fit on one page, 8
    // need two, 14 still two and 15 three.
    const std::pair<int, int> CASES[] = {{0, 1}, {1, 1}, {7, 1}, {8, 2}, {14, 2}, {15, 3}};
    for (auto [count, pages] : CASES) {
        // Operation 1 adds to what is there, so without a fresh model the ids of earlier cases
        // would be counted again.
        model = New<FriendModel>();
        std::string ids;
        for (int i = 0; i < count; ++i) ids += (i ? ",\"" : "\"") + std::to_string(i) + "\"";
        Send(R"({"operate":1,"friends":[)" + ids + "]}");
        EXPECT_EQ(model->friendPage, pages) << count;
        EXPECT_EQ(model->blackPage, 1);
    }
}

TEST_F(FriendModelTest, GiftsOfTheDayAreCounted) {
    // Giving needs a friend who is not yet in zengsongs, here "b", and a counter below 20. Taking
    // needs an entry in lingqus and its own counter below 20. So 19 allows both and 20 neither. In
    // the last case the sole friend has had a gift and nothing waits to be taken.
    const struct {
        const char* message;
        bool give, take;
    } CASES[] = {
        {R"({})", false, false},
        {R"({"friends":["a","b"],"zengsongs":["a"],"lingqus":["a"],"zengsongTime":19,"lingquTime":19})", true, true},
        {R"({"friends":["a","b"],"zengsongs":["a"],"lingqus":["a"],"zengsongTime":20,"lingquTime":20})", false, false},
        {R"({"friends":["a"],"zengsongs":["a"]})", false, false},
    };
    for (const auto& c : CASES) {
        model = New<FriendModel>();
        Ref<Json> message = Messages::Make(Opcodes::RESPONSE_FRIEND_IFNO, c.message);
        // Added here so that the cases need not repeat it; without it the model would not merge
        // the lists.
        message->Set("operate", 1);
        Receive(message);
        EXPECT_EQ(model->CanZengSong(), c.give) << c.message;
        EXPECT_EQ(model->CanLingQu(), c.take) << c.message;
    }
}

TEST_F(FriendModelTest, LookedUpPlayers) {
    Receive(
        Messages::Make(Opcodes::RESPONSE_FRIEND_FIND_IFNO, R"({"role":{"name":"Bob","heros":[{"templateId":3}]}})"));
    EXPECT_EQ(model->roleInfo->name, "Bob");
    EXPECT_EQ(model->roleInfo->heros->At(0)->templateId, 3);
    // Held to show that the next message brings a new list for its null heroes instead of emptying
    // this one.
    RefList<SimpleHeroVo> kept = model->roleInfo->heros;
    Receive(Messages::Make(Opcodes::RESPONSE_FRIEND_FIND_IFNO, R"({"role":{"name":"Cid","heros":null}})"));
    EXPECT_EQ(model->roleInfo->heros->Count(), 0);
    EXPECT_EQ(kept->Count(), 1) << "who shows the old heroes keeps them";

    // The repeated id is stored once, and of the two roles with the same id the later one counts,
    // hence level 2.
    Receive(Messages::Make(
        1027, R"({"tuijians":["a","a","b"],"roleList":[{"roleId":"a","level":1},{"roleId":"a","level":2}]})"));
    EXPECT_EQ(Ids(model->tuijians), "a b ");
    EXPECT_EQ(model->tuijianRoles->Count(), 1);
    EXPECT_EQ(model->GetTuiJianRoleById("a")->level, 2);
}

namespace {
// A template, so that one set of checks serves both mailbox models. The message number decides
// which model is filled, so it must match the box passed in.
template <class Model>
void TestMailbox(ModelTest& test, int pd, const Ref<Model>& box) {
    auto send = [&](const std::string& keys) { test.Receive(Messages::Make(pd, keys)); };
    // "a" is the mail's id and "b" the kind that GetEmails filters by, so mails 1 and 3 are of
    // kind 1.
    send(R"({"operate":1,"emails":[{"a":1,"b":1,"c":"first","i":true},{"a":2,"b":2},{"a":3,"b":1}]})");
    // Kept to prove that a repeated id changes the existing mail, whose title must follow.
    Ref<EmailVo> first = box->GetEmail(1);
    send(R"({"operate":1,"emails":[{"a":1,"b":1,"c":"changed","i":true}]})");
    EXPECT_EQ(first->title, "changed");
    EXPECT_EQ(box->GetEmails(1)->Count(), 2);
    // Id 9 is unknown and removing it changes nothing; mails 1 and 3 remain.
    send(R"({"operate":2,"emails":[{"a":2},{"a":9}]})");
    EXPECT_FALSE(box->GetEmail(2));
    EXPECT_EQ(box->cells->Count(), 2);
    // An operation that the box does not know must not add its mail.
    send(R"({"operate":7,"emails":[{"a":5}]})");
    EXPECT_EQ(box->cells->Count(), 2);
}
}

TEST_F(FriendModelTest, MailsAreMergedAndRemovedByTheirIds) {
    TestMailbox(*this, 1050, data->emailModel);
    TestMailbox(*this, 1102, data->xueZhanEmail);

    // The old box still holds mails from the checks above, which could keep the tip on.
    Ref<EmailModel> box = data->emailModel = New<EmailModel>();
    // Mail 2 lacks "i" and so raises the tip; once it is removed, the remaining mail has the flag
    // and the tip goes out.
    Receive(Messages::Make(Opcodes::RESPONSE_EMAIL, R"({"operate":1,"emails":[{"a":1,"i":true},{"a":2}]})"));
    EXPECT_TRUE(box->tip);
    Receive(Messages::Make(Opcodes::RESPONSE_EMAIL, R"({"operate":2,"emails":[{"a":2}]})"));
    EXPECT_FALSE(box->tip);

    Ref<XueZhanEmailModel> bets = data->xueZhanEmail;
    Receive(Messages::Make(Opcodes::RESPONSE_XUEZHAN_EMAIL, R"({"rmb":5,"xuejing":3})"));
    // A key that is left out keeps its old value, so xuejing stays 3 while rmb changes.
    Receive(Messages::Make(Opcodes::RESPONSE_XUEZHAN_EMAIL, R"({"rmb":6})"));
    EXPECT_EQ(bets->rmb, 6);
    EXPECT_EQ(bets->xuejing, 3);
}

TEST_F(FriendModelTest, RankingsHaveTheFieldsOfTheirKind) {
    Ref<RankModel> ranks = data->rankModel;
    // The damage numbers of the second entry exceed 32 bits and must arrive unshortened. The entry
    // for the player himself has a bossNowDamage without a bossTotalDamage, so it reads 0.
    Receive(Messages::Make(Opcodes::RESPONSE_RANK, R"({"rankType":5,"meRank":{"roleName":"me","bossNowDamage":7},
        "roleList":[{"beiDongSkills":[1,2],"zhuDongSkills":null,"tibus":[{"templateId":4}]},
                    {"bossTotalDamage":5000000000,"bossNowDamage":6000000000}]})"));
    EXPECT_EQ(ranks->rankType, 5);
    EXPECT_EQ(ranks->meRank->bossNowDamage, 0) << "told only with the total";
    Ref<RankVo> first = ranks->ranks->At(0);
    EXPECT_EQ(first->beiDongSkills->Count(), 2);
    // Null and absent lists both end up as empty lists, so callers can count them without a check.
    EXPECT_EQ(first->zhuDongSkills->Count() + first->heros->Count() + first->duiwu1->Count(), 0);
    EXPECT_EQ(first->tibus->At(0)->templateId, 4);
    EXPECT_EQ(ranks->ranks->At(1)->bossNowDamage, 6000000000);

    Ref<RankVo> me = ranks->meRank;
    Receive(Messages::Make(Opcodes::RESPONSE_RANK, R"({"meRank":{"roleName":"still me"}})"));
    EXPECT_EQ(me->roleName, "me") << "each message brings new entries";
}
