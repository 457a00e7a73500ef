/*
 * Touches the settings and rename panels as a player would and compares toasts, questions, stored
 * settings and sent requests with what is expected. The tests write model fields, the platform or
 * localStorage first, touch a control next, and read the outcome last through Tips(), Question()
 * or Sent(). That state outlives a single case, so the order of cases inside a loop matters.
 */
#include "client/login/settings/SetPanel.h"

#include "client/core/forms/Tr.h"
#include "client/core/localStorage.h"
#include "client/login/settings/RenamePanel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "engine/ui/InputField.h"
#include "tests/PlayerTest.h"

namespace {
class SetPanelTest : public PlayerTest {
public:
    SetPanelTest() {
        Data().zhuanShenModel->zhuanshen = 0;
        Data().fubenModel->guajiLevel = 50;
        settings = Open<SetPanel>();
        Frames(3);
    }
    /// What the player reads after a touch: a toast or a question.
    std::string Answer(const Ref<Node>& button) {
        // A question takes precedence over a toast. It is declined before returning, so that it
        // cannot stay open and be read as the answer to the next touch.
        settings->BtnClick(button);
        Frames(2);
        std::string question = Question();
        if (question.empty()) return Tips();
        Decline();
        return question;
    }
    Ref<SetPanel> settings;
};
}

TEST_F(SetPanelTest, LogoutsLieHalfAMinuteApart) {
    // The wait is 30000 ms, end included. After 20000 ms the refusal names the remaining "10"
    // seconds, after 30000 it still refuses with "0", and 30001 goes through, as do an empty and a
    // non-numeric entry.
    constexpr int64_t now = 1700000000500;
    GameMain::instance->platId = PlatDefine::Plat_IOS_Offical;
    for (const auto& [last, answer] :
         std::vector<std::pair<std::string, std::string>>{{"", Tr("diqipi0165")},
                                                          {"NaN", Tr("diqipi0165")},
                                                          {std::to_string(now - 20000), Tr("diqipi0166", "10")},
                                                          {std::to_string(now - 30000), Tr("diqipi0166", "0")},
                                                          {std::to_string(now - 30001), Tr("diqipi0165")}}) {
        localStorage::setItem("logoutTime", last);
        Data().SetServerTime(now);
        EXPECT_EQ(Answer(settings->btnLogout), answer) << last;
    }
}

TEST_F(SetPanelTest, KeywordsOpenOldZonesOnTheirPlatformOnly) {
    struct Case {
        const char* word;
        PlatDefine platform;
        const char* tip;
    };
    // The refused platform comes first for each word: acceptance stores "true" under the word and
    // no case removes it, so the reverse order would break the check for an empty entry.
    for (const Case& test : {Case{"qirvemtobak", PlatDefine::Plat_NONE, nullptr},
                             {"qirvemtobak", PlatDefine::Plat_IOS_Offical, "dishiwupi0210"},
                             {"dowsenkuplix", PlatDefine::Plat_IOS_Offical, nullptr},
                             {"dowsenkuplix", PlatDefine::Plat_NONE, "dishiwupi0211"}}) {
        GameMain::instance->platId = test.platform;
        settings->txtJiHuoMa->SetValue(test.word);
        EXPECT_EQ(Answer(settings->btnJiHuo), test.tip ? Tr(test.tip) : "");
        EXPECT_EQ(localStorage::getItem(test.word), test.tip ? "true" : "");
    }
}

TEST_F(SetPanelTest, SwitchesCountAtOnce) {
    Listener::Of(settings->checkLianXu->GetNode())->SendClick();
    EXPECT_EQ(Tips(), Tr("diqipi0162"));
    // Level 50 refused the switch and 51 allows it. The field is written directly, so the test
    // sends the role message itself.
    Data().fubenModel->guajiLevel = 51;
    Events().CallEvent(Opcodes::RESPONSE_ROLE_INFO, {});
    Listener::Of(settings->checkLianXu->GetNode())->SendClick();
    EXPECT_EQ(Tips(), Tr("diqipi0160"));
    EXPECT_EQ(localStorage::getItem(Data().roleVo->roleId + "lianxutiaozhan"), "true");
    Listener::Of(settings->checkShake->GetNode())->SendClick();
    EXPECT_TRUE(Data().ifShake);
    for (const char* loop : {"true", "", "true"}) {
        // Off is stored as an empty string, not as "false".
        Listener::Of(settings->imgLoop->GetNode())->SendClick();
        EXPECT_EQ(localStorage::getItem("backgroundMusicLoop"), loop);
    }
}

TEST_F(SetPanelTest, ANewNameIsCheckedBeforeAndAfterTheQuestion) {
    Ref<RenamePanel> rename = Open<RenamePanel>();
    Frames(3);
    for (const auto& [name, tip] :
         std::vector<std::pair<std::string, std::string>>{{"", "diqipi0076"}, {"a b", "diqipi0078"}}) {
        rename->inputName->SetValue(name);
        Tap(rename->btnOK);
        EXPECT_EQ(Tips(), Tr(tip));
    }
    EXPECT_TRUE(Question().empty());
    rename->inputName->SetValue("一二三四五六七");
    for (const auto& [diamonds, tip] :
         std::vector<std::pair<int, std::string>>{{99, "diwupi0107"}, {100, "diqipi0077"}}) {
        Tap(rename->btnOK);
        ASSERT_NE(Question(), "");
        // Changed while the question is up, because the balance counts at the moment of agreeing.
        // 99 fails on diamonds; 100 passes that check and then fails on the seven-character name.
        Data().roleVo->rmb = diamonds;
        Agree();
        EXPECT_EQ(Tips(), Tr(tip));
    }

    rename->inputName->SetValue("一二三");
    Sent();
    // The player still holds 100 diamonds from the last case. The first round sends the request
    // and the second must send nothing, so exactly one is expected.
    for (int i = 0; i < 2; ++i) {  // a name costs diamonds
        Tap(rename->btnOK);
        Agree();
    }
    EXPECT_EQ(Sent(), "REQUEST_CHANGE_ROLENAME roleName=一二三");
}
