#pragma once

#include "client/ui/BasePanel.h"

/// The way into the camp war until its first day is over: who meets whom, a countdown, and the sign-up.
class PANEL(ZhenYingZhanBaoMingPanel, "UI/ZhenYingZhanPanel/ZhenYingZhanBaoMingPanel") ZhenYingZhanBaoMingPanel
    : public BasePanel {
public:
    CHILD Ref<Image> img;
    CHILDREN(2) RefList<Image> imgCamp = NewList();
    CHILDREN(2) RefList<Label> txtCamp = NewList();
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnBaoMing;
    CHILD Ref<Node> btnYiBaoMing;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Label> txtBaoMing;
    int64_t deltaSeconds = 0;  // until the sign-up closes
    bool ifUpdate = true;

    void ShowView(Value);
    void BtnClick(Ref<Node> btn);

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowPairing();
    void ShowButtons(bool open);
    void ShowWait(int seconds);
    void ShowSignUp(int secondsLeft);
    void SignUp();

    bool answeredInTime = false;  // the server told the state before the sign-up closed
};
