#pragma once

#include "client/ui/BasePanel.h"

/// An announcement that runs over the screen. Shortly before it has left, the next one may begin.
class TEMPLATE("UI/PublicPanel/PaoMaDengPanel") PaoMaDengPanel : public BasePanel {
public:
    CHILD Ref<Widget> container;
    Ref<TweenPosition> tp;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Sprite> spBg;
    float waitTime = 0;
    float nextTime = 1;
    Callback<void()> cb;

    void Create(std::string desc, Callback<void()> cb);
    void ShowNext(Value);
    void DestroyPanel(Value);

    void OnLateFrame() override;
    void Remove() override;
};
