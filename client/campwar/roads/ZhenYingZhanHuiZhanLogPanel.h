#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class MyDateTime;
class SelfScrollView;
class ZhenYingLogVo;

/// One fight as a sentence, with the button for its replay behind it.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanLogBar") ZhenYingZhanHuiZhanLogBar
    : public SelfScrollBar {
public:
    CHILD Ref<Label> txtLog;
    CHILD Ref<Sprite> btnVideo;
    Ref<ZhenYingLogVo> logVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> obj) override;

    void OnStart() override;
};

/// The fights on the roads so far. A reader at the end of the log follows the new ones.
class PANEL(ZhenYingZhanHuiZhanLogPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanLogPanel") ZhenYingZhanHuiZhanLogPanel
    : public BasePanel {
public:
    CHILD Ref<SelfScrollView> scrollView;
    CHILD Ref<Node> objEmpty;
    CHILD Ref<Node> btnVideo;
    CHILD Ref<Label> txtCountDown;
    Ref<MyDateTime> nowDt;

    void ShowView(Value);
    void BtnClick(Ref<Node> btn);

    void OnStart() override;
    void OnFrame() override;
};
