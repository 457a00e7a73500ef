/*
 * Loads the notice in the current language and shows it, and leads on to the next step when the
 * panel is removed. GetText and ShowButtonAfter share one request: the first waits for the text,
 * the second holds back the closing buttons. If loading fails, the text stays empty and the
 * buttons still come.
 */
#include "client/login/SystemGongGaoPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/update/UrlTool.h"
#include "client/login/accounts/NewLoginPanel.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "engine/net/HttpRequest.h"

void SystemGongGaoPanel::OnStart() {
    txtMsg->SetText("");
    if (!GameMain::instance->inReview) GetText();
}

Task SystemGongGaoPanel::GetText() {
    // The random number makes the address a different one each time, so that no cached notice is
    // shown.
    Ref<HttpRequest> request =
        HttpRequest::Get(UrlTool::GetUpdateUrl() + "gonggao" + NameOf(GameMain::instance->nowLanguage) +
                         ".txt?a=" + std::to_string(Random::Int(1, 9999999)));
    // Not awaited, so that the wait for the buttons runs beside the request.
    ShowButtonAfter(request);
    co_await request;
    if (std::string failure = request->DataFailure(); !failure.empty()) Log::Info(failure);
    else txtMsg->SetText(Text::Replace(request->Body(), "\r\n", "\n") + "\n");
}

/// The window takes the height of its text. Its button comes after that, or it would move away from under the finger,
/// but does not wait long for a silent server.
Task SystemGongGaoPanel::ShowButtonAfter(Ref<HttpRequest> request) {
    constexpr float Patience = 2;
    for (const Ref<Node>& button : *closeBgs) button->Active(false);
    const float asked = Clock::Time();
    while (!request->Done() && Clock::Time() - asked < Patience) co_await NextFrame();
    // The request may be done before its text is set, so a few frames more let the text and the
    // window's height settle.
    for (int frame = 0; frame < 3; ++frame) co_await NextFrame();
    for (const Ref<Node>& button : *closeBgs) button->Active(true);
}

void SystemGongGaoPanel::Remove() {
    // LoginTalkComponent listens for this and speaks its first line, unless the hero has spoken
    // already.
    Events().CallEvent(GameEventTypeDefine::LoginTalkFirst, {});
    if (!PlatConfig::IsOversea()) return;
    HarnothSDKManager::GetInstance()->Login();
    if (Ref<NewLoginPanel> accounts = Panels().Open<NewLoginPanel>()) accounts->SetQuDaoLogin();
}
