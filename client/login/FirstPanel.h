#pragma once

#include "client/ui/BasePanel.h"

class HttpRequest;
class LoginTalkComponent;
class RateBar;
class SelfCheckBox;
class StaticServerListPool;
class UpdateBundleTool;

/// The start screen. It brings the client up to date, learns the servers and the server's time, and then lets the
/// player in. It runs again after every logout, without what the running client already has.
class PANEL(FirstPanel, "UI/LoginPanel/FirstPanel") FirstPanel : public BasePanel {
public:
    CHILD Ref<Node> objTobrisk;  // the maker's splash
    CHILD Ref<Node> logo;
    CHILD Ref<Node> txt;  // leads to the accounts when none is known
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnSwitch;
    CHILD Ref<Node> bg0;
    CHILD Ref<Node> bg1;
    CHILD Ref<Node> btnTest;
    // Pressed in the right order during the splash, they switch the test mode.
    CHILD Ref<Node> btnCode1;
    CHILD Ref<Node> btnCode2;
    CHILD Ref<RateBar> rateBar;
    CHILD Ref<Node> linking;  // in place of the buttons, until the server answers
    CHILD Ref<SelfCheckBox> checkAgreement;
    CHILD Ref<Node> btnAgreement;
    CHILD Ref<LoginTalkComponent> loginTalkComponent;
    CHILD Ref<Node> testLua;  // shown by developers: `txt` then opens the script tests
    bool testLuaPanel = false;
    bool updateOk = false;
    int nowUpdateIndex = 0;  // 1 once the language's packages had their turn
    Ref<List<std::string>> updateDateList = NewList();
    Ref<UpdateBundleTool> updateTool;
    int version = 1;  // of the newest package
    std::string nowCode;
    std::string strServerList;
    Ref<StaticServerListPool> staticServerListPool;

    // The way to the start button, in its order.
    void CheckCode();
    void StartGetUpdate();
    void ObbRetry(Value);
    Task GetUpdate();
    void Init();
    void UpdateProgress(Value progress);
    void UpdateFinish(Value);
    Task SendServerTimePkt();
    static void LoadConfig();
    Task initServerList();

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void AfterSplash(Value);
    static bool HasObb();
    void CheckObb(Value);
    void AskToRestart(Value);
    void TakeReviewFile(const std::string& text);
    void NoteVersion();
    bool UpdateLanguage();
    void ShowButtons();
    void ChooseServer();
    void StartGame();
    void LinkLater(Value);
    void ShowLinking(Value);
    void LoginAnswered(Value message);
};
