#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// The channels and private partners to turn to. It slides out of its chat box.
class PANEL(ChatChannelChoosePanel, "UI/ChatPanel/ChatChannelChoosePanel") ChatChannelChoosePanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<TweenPosition> tw;  // from hidden to shown
    bool open = false;
    int nowState = 0;  // the channel that was shown when it opened

    void Create(int nowState);
    void Hide(Value);
    void ShowView(Value);
    void OnStart() override;

private:
    void AddRow(int channel, std::string partner);
    void SlideEnded();
    void FitSheet();
};
