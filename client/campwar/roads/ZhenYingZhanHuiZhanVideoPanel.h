#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class MyDateTime;
class SelectGroup;
class SelfScrollView;
class ZhenYingLogVo;

/// One fight with both players' faces. The first is the winner.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanVideoBar") ZhenYingZhanHuiZhanVideoBar
    : public SelfScrollBar {
public:
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtLianSheng1;  // the streak that goes on
    CHILD Ref<Label> txtLianSheng2;  // or the one that was ended
    CHILD Ref<Node> btnVideo;
    Ref<ZhenYingLogVo> logVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> obj) override;

    void OnStart() override;
};

/// The replays of the fights on the roads, on two tabs: the server marks those of the second.
class PANEL(ZhenYingZhanHuiZhanVideoPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanVideoPanel") ZhenYingZhanHuiZhanVideoPanel
    : public BasePanel {
public:
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<SelfScrollView> scrollView;
    CHILD Ref<Node> objEmpty;
    CHILD Ref<Node> btnLog;
    CHILD Ref<Label> txtCountDown;
    Ref<MyDateTime> nowDt;
    int nowType = 0;
    bool ifScroll = false;  // the tab is changing, so the list starts at its top

    void ShowView(Value);
    void OnSelect(int index);
    void BtnClick(Ref<Node> btn);

    void OnStart() override;
    void OnFrame() override;
};
