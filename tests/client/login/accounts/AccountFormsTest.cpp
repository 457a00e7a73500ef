/*
 * Fills in the forms for registering, for phone codes, for new passwords and for visitors as a
 * player would, and checks the tip shown and the account kept afterwards. The fixture's
 * constructor starts the game, so a test begins at the first scene. Results are read from
 * configVo, from the record file and from the device's CredentialStore. Two tests replace the
 * login server with a LocalServer, to give answers that the usual one would not. Pauses between
 * steps matter, because a tip still on the screen would satisfy the next check.
 */
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/Tr.h"
#include "client/login/accounts/RegisterMobilePanel.h"
#include "client/login/accounts/VisitorLoginPanel.h"
#include "client/login/accounts/ZhuCePanel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/storage/CredentialStore.h"
#include "engine/storage/Settings.h"
#include "engine/ui/InputField.h"
#include "tests/client/login/StartTest.h"

namespace {
class AccountFormsTest : public StartTest {
public:
    AccountFormsTest() { StartGame(); }

    // Gives the panel a second after its creation, so that a test can type and press right away.
    void Open(PANEL_ID id) {
        Panels().Create(id);
        Seconds(1);
    }
    void Close(PANEL_ID id) {
        Panels().Destroy(id);
        Seconds(1);
    }
    // The account that the client remembers, as name/password.
    static std::string Account() { return Data().configVo->loginName + "/" + Data().configVo->loginPassword; }
};
}

TEST_F(AccountFormsTest, ANameMakesAnAccount) {
    struct Case {
        std::string name, password, confirm, tip;
    };
    Open(PANEL_ID::ZhuCePanel);
    // Five characters are too short for a password. Six pass, and the last row then fails at the
    // comparison with the repeated one.
    for (const Case& test : {Case{"", "secret", "secret", "diqipi0076"},
                             {"a b", "secret", "secret", "denglu0113"},
                             {"a中", "secret", "secret", "denglu0114"},
                             {"a，b", "secret", "secret", "denglu0115"},
                             {"a|b", "secret", "secret", "denglu0115"},
                             {"ann", "", "", "denglu0116"},
                             {"ann", "12345", "12345", "denglu0119"},
                             {"ann", "123456", "1234567", "denglu0123"}}) {
        Type("inputUserName", test.name);
        Type("inputPassword", test.password);
        Type("inputConfirm", test.confirm);
        Press("btnZhuChe");
        EXPECT_TRUE(Reads(Tr(test.tip))) << test.name << " " << test.password;
        // Lets the tip disappear. Two rows in succession expect denglu0115, and the old one would
        // pass for the new.
        Seconds(5);
    }
    // Name and password still stand in the form from the last row, so only the repeated password
    // has to be corrected.
    Type("inputConfirm", "123456");
    Press("btnZhuChe");
    EXPECT_TRUE(SoonReads(Tr("denglu0102")));
    EXPECT_EQ(Account(), "ann/123456");
    EXPECT_TRUE(Sees("LoginPanel/BtnLogin"));
    EXPECT_TRUE(Until([] { return !IsOpen(PANEL_ID::ZhuCePanel); }, 2));

    // The same name with another password: the server has it already and must refuse.
    Open(PANEL_ID::ZhuCePanel);
    Type("inputUserName", "ann");
    Type("inputPassword", "654321");
    Type("inputConfirm", "654321");
    Press("btnZhuChe");
    EXPECT_TRUE(SoonReads(Tr("denglu0105")));
}

TEST_F(AccountFormsTest, AMinuteLiesBetweenTwoPhoneCodes) {
    Open(PANEL_ID::RegisterMobilePanel);
    // Ten digits are one too few. The refusal must not start the wait, as the full number is
    // accepted straight afterwards.
    Type("inputPhone", "1380000000");
    Press("btnCode");
    EXPECT_TRUE(Reads(Tr("denglu0134")));
    Type("inputPhone", "13800000000");
    Press("btnCode");
    EXPECT_TRUE(SoonReads(Tr("denglu0137")));
    Type("inputPhone", "");
    Press("btnCode");
    EXPECT_TRUE(SoonReads("You can ask for another code in"));  // this form looks at the wait first

    Close(PANEL_ID::RegisterMobilePanel);
    Open(PANEL_ID::PasswordResetPanel);  // the wait is the same
    Seconds(5);
    // The same empty field as above, but this form checks the number before it looks at the wait.
    Type("inputPhone", "");
    Press("btnYanZhengMa");
    EXPECT_TRUE(Reads(Tr("denglu0133")));
    Type("inputPhone", "13800000000");
    // The time of the last code, from which both forms count the minute.
    float sent = Data().codeTime;
    while (Clock::Time() < sent + 59.2f) Frames();
    // At 59.2 seconds 0.8 are left, shown as 0 because the fraction is cut off. The code is still
    // refused; a second later, at 60.2, it is sent.
    Press("btnYanZhengMa");
    EXPECT_TRUE(Reads("another code in 0 seconds"));
    Seconds(1);
    Press("btnYanZhengMa");
    EXPECT_TRUE(Until([&] { return Data().codeTime > sent; }, 5));
}

TEST_F(AccountFormsTest, APhoneMakesAnAccountAndRenewsItsPassword) {
    Open(PANEL_ID::LoginPanel);
    Open(PANEL_ID::RegisterMobilePanel);
    Type("inputPhone", "13800000000");
    // One character is enough here, while ZhuCePanel refuses five.
    Type("inputPassword", "1");
    Type("inputConfirm", "1");
    Type("inputCode", "000000");
    Press("RegisterMobilePanel/btnReg");
    EXPECT_TRUE(SoonReads(Tr("denglu0139")));
    Type("inputCode", LoginServer::phoneCode);
    Press("RegisterMobilePanel/btnReg");
    EXPECT_TRUE(SoonReads(Tr("denglu0102")));
    // The second part, the password's place, is empty in the file. The password itself goes to the
    // CredentialStore under the account's name.
    EXPECT_EQ(Record(), "13800000000||0|\r\n\r\n1\r\n0\r\n0\n");
    EXPECT_EQ(CredentialStore::Get("13800000000"), "1");
    EXPECT_EQ(game->loginName + "/" + game->userName, "/13800000000");  // the login tells the game server's name
    Seconds(1);

    Open(PANEL_ID::PasswordResetPanel);
    Type("inputPhone", "13800000000");
    Type("inputPassword", "second");
    Type("inputConfirm", "second");
    Type("inputCode", LoginServer::phoneCode);
    // Named with its panel, since RegisterMobilePanel has a btnReg too.
    Press("PasswordResetPanel/btnReg");
    EXPECT_TRUE(SoonReads(Tr("denglu0125")));
    Seconds(1);
    // Nothing is typed, so this login succeeds only if the reset put the new password into the
    // form.
    Press("LoginPanel/BtnLogin");  // the form was filled
    EXPECT_TRUE(SoonReads(Tr("denglu0101")));

    // Who changes the password in the game must find the new one at the next start.
    Open(PANEL_ID::ZhuCeResetPanel);
    Type("txtOld", "second");
    Type("txtPassWord", "third1");
    Type("txtConfirm", "third1");
    Press("btnZhuChe");
    EXPECT_TRUE(SoonReads(Tr("denglu0124")));
    EXPECT_EQ(CredentialStore::Get("13800000000"), "third1");
}

TEST_F(AccountFormsTest, AVisitorPlaysAtOnceAndTiesTheAccountLater) {
    Press("FirstPanel/txt");
    Press("NewLoginPanel/btnYouKe");
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::NewLoginPanel));
    Press("btnVisitorLogin");
    ASSERT_TRUE(SoonSees("LoginPanel/BtnLogin"));
    Press("LoginPanel/BtnLogin");
    ASSERT_TRUE(SoonSees("LoginPanel2"));
    const std::string visitor = game->userName;
    // The visitor's name is made up by the client or server, so only its beginning and end can be
    // checked.
    EXPECT_TRUE(visitor.starts_with("qal") && visitor.ends_with("zu")) << visitor;

    Ref<VisitorLoginPanel> binding = Panels().Open<VisitorLoginPanel>();
    binding->CreateNickName(visitor);
    Seconds(1);
    EXPECT_TRUE(Reads(visitor));
    // With no password set for linked accounts the login has to stop: the name of the setting is
    // logged and openId stays empty.
    Settings::Set("linkedAccountPassword", "");
    binding->OnQQLogin("abc");
    Seconds(1);
    EXPECT_TRUE(Logged("linkedAccountPassword"));  // without it anybody could use the account
    EXPECT_EQ(Data().configVo->openId, "");
    Settings::Set("linkedAccountPassword", "112233");
    binding->OnQQLogin("abc");
    EXPECT_TRUE(SoonReads(Tr("denglu0131")));
    // The name is "qqopenid_" with the id "abc" behind it, and the password is the one from the
    // setting.
    EXPECT_EQ(Account(), "qqopenid_abc/112233");
    EXPECT_EQ(Data().configVo->openId, "qqopenid_abc");
    EXPECT_EQ(game->loginName + game->userName, "qqopenid_abcqqopenid_abc");
    EXPECT_TRUE(Record().starts_with("qqopenid_abc||"));
}

TEST_F(AccountFormsTest, AnAnswerThatNamesNoNewAccountCostsNoStoredOne) {
    Ref<LocalServer> server = New<LocalServer>();
    // Reports success and even a password, but no account name. The code follows the path:
    // "yanzhengcheck" for /LoginMobileCheck, otherwise "reg".
    server->onRequest = [](ServerRequest request) {
        const char* code = request.path == "/LoginMobileCheck" ? "yanzhengcheck" : "reg";
        return ServerAnswer{.body = R"({"state":"success","passWord":"123456","code":")" + std::string(code) + "\"}"};
    };
    // Both settings point to this server, so it does not matter which of them the client uses.
    for (const char* key : {"loginServer", "testLoginServer"}) Settings::Set(key, "http://" + server->Host());
    // The visitor's password is nowhere else in this test. If the nameless answer overwrote it,
    // the account would be lost.
    Data().configVo->loginName = "qalguest12zu";
    Data().configVo->loginPassword = "the only key";
    for (PANEL_ID form : {PANEL_ID::ZhuCePanel, PANEL_ID::RegisterMobilePanel}) {
        Open(form);
        // One value suits the name, the password, its repetition, the phone and the code alike, so
        // the form's own checks let it through.
        for (const Ref<InputField>& input : *Panels().GetPanelById(form)->GetBelow<InputField>())
            input->SetValue("123456");
        Press(form == PANEL_ID::ZhuCePanel ? "btnZhuChe" : "btnReg");
        EXPECT_TRUE(SoonReads(Tr("denglu0102")));
        EXPECT_EQ(Account(), "qalguest12zu/the only key") << static_cast<int>(form);
        Close(PANEL_ID::LoginPanel);
        Seconds(3);
    }
}

TEST_F(AccountFormsTest, EveryFormTellsThatAnUnknownAnswerIsAFailure) {
    Ref<LocalServer> server = New<LocalServer>();
    // Well-formed JSON with a code that none of the forms knows, so the failure cannot come from
    // parsing.
    server->onRequest = [](ServerRequest) { return ServerAnswer{.body = R"({"code":"maintenance"})"}; };
    for (const char* key : {"loginServer", "testLoginServer"}) Settings::Set(key, "http://" + server->Host());
    Settings::Set("linkedAccountPassword", "112233");
    game->userName = "ann";
    // A form and the button that sends it. An empty name means that the request starts with the
    // OnQQLogin event instead.
    struct Form {
        PANEL_ID panel;
        const char* button;
    };
    for (const Form& form : {Form{PANEL_ID::ZhuCePanel, "btnZhuChe"},
                             {PANEL_ID::ZhuCeResetPanel, "btnZhuChe"},
                             {PANEL_ID::RegisterMobilePanel, "btnReg"},
                             {PANEL_ID::PasswordResetPanel, "btnReg"},
                             {PANEL_ID::VisitorConfirmPanel, "btnFill"},
                             {PANEL_ID::VisitorLoginPanel, ""}}) {
        Open(form.panel);
        for (const Ref<InputField>& input : *Panels().GetPanelById(form.panel)->GetBelow<InputField>())
            input->SetValue("123456");
        if (*form.button) Press(form.button);
        else Events().CallEvent(GameEventTypeDefine::OnQQLogin, std::string("abc"));
        EXPECT_TRUE(SoonReads(Tr("denglu0071"))) << static_cast<int>(form.panel);
        Close(form.panel);
        // The next form expects the same text, so this one must be gone first.
        Seconds(3);
    }
}
