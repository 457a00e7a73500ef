#pragma once

#include "client/ui/controls/SelectBtn.h"

/// One group of servers.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerTabBar") ServerTabBar : public SelectBtn {
public:
    CHILD Ref<Node> objNew;  // marks the recommended group
    Ref<Widget> widget;
    CHILD Ref<Label> txt;
    CHILD Ref<Label> txt1;  // the same in the selected look

    void SetName(const std::string& name);

    void OnCreate() override;
};
