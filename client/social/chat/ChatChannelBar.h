#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// A channel or a private partner in the chooser.
class TEMPLATE("UI/ChatPanel/ChatChannelBar") ChatChannelBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Node> tip;
    int chatType = 0;
    std::string roleName;  // empty for a channel

    /// Gets the list [channel, partner].
    void Create(Value choice) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
};
