/*
 * Calls PayTool::StartPay() directly and follows a payment from the button to its result. Platform
 * and button decide whether the method panel opens, the phone is asked at once or nothing happens.
 * A cover named payRect blocks touches during some payments and must go away with the result.
 * PayToolTest keeps the phone silent and sends the results itself, while PurchaseTest lets the
 * requests be answered.
 */
#include "client/config/StaticDataPool.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/shop/PayTool.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/native/NativeHost.h"
#include "tests/PlayerTest.h"

namespace {
/// A phone that answers no payment by itself.
class PayToolTest : public PlayerTest {
public:
    // Fixed user, server, address and price let the tests spell out whole requests. User u7,
    // product 11, price 6 and server 3 give "u7ABCDE11ABCDE6ABCDE3". The product member is
    // declared last but is already built when this body runs.
    PayToolTest() {
        Data().roleVo->platUserId = "u7";
        Data().staticServerListVo = New<StaticServerListVo>();
        Data().staticServerListVo->serverId = 3;
        Data().staticServerListVo->ip = "1.2.3.4";
        Data().staticServerListVo->payport = 81;
        product->rmb = 6;
        product->androidId = "droid.six";
        product->iosId = "apple.six";
        for (const char* request : {"WeChatPay", "Alipay", "IAP", "pay"}) NativeHost::Answer(request, {});
        NativeCalls();
    }

    // Where the platform uses the method panel, this just opens it, and the phone is asked after a
    // method is tapped. On the other routes the request is out when this returns.
    void Buy(int platform, PayButton button) {
        PhoneSays(R"(PayResult%%{"status":"0"})");  // ends the order before
        GameMain::instance->platId = static_cast<PlatDefine>(platform);
        PayTool::StartPay(product, button);
        Frames(2);
    }
    void PhoneSays(const std::string& text) {
        NativeHost::Say(text);
        Frames(2);
    }

    Ref<StaticChongZhiVo> product = New<StaticChongZhiVo>(11);
};

TEST_F(PayToolTest, EachButtonSellsOnItsOwnPlatforms) {
    const std::pair<PayButton, const char*> rows[] = {
        {PayButton::ChongZhiBar, "M---MSS"},        {PayButton::ZhanLingBar, "M---MSS"},
        {PayButton::YueKaPanel, "MMMMMSS"},         {PayButton::QiRiComponent, "-----SS"},
        {PayButton::TeHuiGiftBar, "-----SS"},       {PayButton::Active15LiBaoBar, "-----SS"},
        {PayButton::Active15PanelMeiRi, "-----SS"}, {PayButton::SSLiBaoPanel, "M-IM-SS"}};
    for (auto [button, expected] : rows) {
        std::string routes;
        for (int platform = 0; platform <= 6; ++platform) {
            Buy(platform, button);
            std::string asked = NativeCalls();
            // No method is tapped here, so on this route the phone has not been asked. The panel
            // must be looked for before the empty request is read as '-'.
            routes += IsOpen(PANEL_ID::ChongZhiMethodPanel) ? 'M'
                      : asked.empty()                       ? '-'
                      : asked.starts_with("IAP")            ? 'I'
                                                            : 'S';
            // A panel left open would make the following platforms read as 'M' as well.
            Panels().Destroy(PANEL_ID::ChongZhiMethodPanel);
        }
        EXPECT_EQ(routes, expected);
    }
    Data().roleVo->platUserId = "";
    Buy(5, PayButton::ChongZhiBar);
    EXPECT_EQ(NativeCalls(), "");
}

TEST_F(PayToolTest, TheCoverEndsWithEveryResultAndOnlyASuccessClosesTheMethods) {
    const int diamonds = Data().roleVo->rmb;
    Buy(0, PayButton::ChongZhiBar);
    Tap("btnWeiXin");
    // The request names the method, then the server's address with a path for that method, then
    // "|" and the order text.
    EXPECT_EQ(NativeCalls(), "WeChatPay http://1.2.3.4:81/wx|u7ABCDE11ABCDE6ABCDE3");
    // The button still exists under the cover, but the touch must not reach it, or a second order
    // would start beside the first.
    Click(Find("btnAlipay"));
    EXPECT_EQ(NativeCalls(), "") << "the cover takes the touch";
    // A failure lifts the cover and keeps the method panel, so another method can be tried without
    // starting over.
    PhoneSays("OnPayFail%%");
    Tap("btnAlipay");
    EXPECT_EQ(NativeCalls(), "Alipay http://1.2.3.4:81/zfb|u7ABCDE11ABCDE6ABCDE3");
    PhoneSays("OnPaySuccess%%");
    EXPECT_FALSE(Find("payRect"));
    EXPECT_FALSE(IsOpen(PANEL_ID::ChongZhiMethodPanel));
    // The phone's success closes the panels but must not touch the balance, which would otherwise
    // be credited twice once the server reports it.
    EXPECT_EQ(Data().roleVo->rmb, diamonds) << "only the server credits";

    Buy(2, PayButton::ChengZhanJiJinPanel);
    EXPECT_EQ(NativeCalls(), "IAP http://1.2.3.4:81/ziji|u7ABCDE11ABCDE6ABCDE3");
    // Some rewards have nothing to do with the payment. A package with "d":33 must leave the cover
    // up, and the one with "d":1054 ends it without a word from the phone.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":0,"c":"","d":33)");
    EXPECT_TRUE(Find("payRect"));
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":0,"c":"","d":1054)");
    EXPECT_FALSE(Find("payRect"));
}

TEST_F(PayToolTest, ThePublisherGetsTheStoresOwnIdAndOneLimitedPackAtATime) {
    // The store id follows the platform: 5 sends androidId and 6 sends iosId, both with the same
    // order text and the publisher's own path.
    for (auto [platform, storeId] : {std::pair{5, "droid.six"}, {6, "apple.six"}}) {
        Buy(platform, platform == 5 ? PayButton::ChongZhiBar : PayButton::XianShiLiBaoBar);
        std::string asked = NativeCalls();
        for (const char* piece : {storeId, "u7ABCDE11ABCDE6ABCDE3", "1.2.3.4:81/haiwai"})
            EXPECT_NE(asked.find(piece), std::string::npos) << piece << " in " << asked;
    }
    EXPECT_FALSE(Find("payRect"));
    Buy(6, PayButton::XianShiLiBaoBar);
    EXPECT_EQ(NativeCalls(), "");
    EXPECT_EQ(Tips(), Tr("fenhang0343"));
}

TEST_F(PayToolTest, ALinkThatDropsDuringAPaymentCanBeMadeAgain) {
    Buy(2, PayButton::ChengZhanJiJinPanel);
    EXPECT_TRUE(Find("payRect"));
    // The cover is still up when the link drops. The question about linking again has to take
    // touches above it, or the player would be stuck.
    GameMain::instance->DestroyNet();
    Frames(5);
    Tap("ConfirmPanel/btnOK");
    EXPECT_FALSE(IsOpen(PANEL_ID::ConfirmPanel));
}

using PurchaseTest = PlayerTest;

// Runs on the plain PlayerTest, where payment requests are not silenced. An unreachable address
// must come back as a failure: the cover goes, and the method panel stays for another try.
TEST_F(PurchaseTest, APaymentThatReachesNoServerIsNoSuccess) {
    Data().staticServerListVo->ip = "pay.example.com";
    GameMain::instance->platId = PlatDefine::Plat_Test;
    PayTool::StartPay(Tables().staticChongZhiPool->GetStaticDataVo(11), PayButton::ChongZhiBar);
    Frames(2);
    Tap("btnWeiXin");
    Frames(2);
    EXPECT_FALSE(Find("payRect"));
    EXPECT_TRUE(IsOpen(PANEL_ID::ChongZhiMethodPanel));
}

TEST_F(PurchaseTest, APaymentThatCannotBeMadeLiftsTheCoverAndTheNextIsCredited) {
    LetSandboxAnswer();
    const int diamonds = Data().roleVo->rmb;
    GameMain::instance->platId = PlatDefine::Plat_Test;
    PayTool::StartPay(Tables().staticChongZhiPool->GetStaticDataVo(11), PayButton::ChongZhiBar);
    Frames(2);
    // The mode is switched after the method panel has opened, because the payment is made at the
    // tap that follows.
    Server("payments.mode = 'fail'");
    Tap("btnWeiXin");
    EXPECT_TRUE(Until([] { return !Find("payRect"); }));
    EXPECT_EQ(Data().roleVo->rmb, diamonds);

    Server("payments.mode = 'credit'");
    // The second payment starts from the same method panel without another StartPay(), so the
    // failure must have left the order usable.
    Tap("btnAlipay");
    // The credit comes from the server and the closing from the phone's result, so the test waits
    // until both have happened, in whichever order.
    EXPECT_TRUE(Until([&] { return Data().roleVo->rmb > diamonds && !IsOpen(PANEL_ID::ChongZhiMethodPanel); }));
    EXPECT_FALSE(Find("payRect"));
}
}
