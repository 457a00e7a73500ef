#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// A chapter in the review's menu.
class TEMPLATE("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuMenuBar") JuQingHuiGuMenuBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtCharpter;
    int charpterId = 0;
    Callback<void(Value)> func;

    /// Gets a list of the chapter and the callback that is to hear of it.
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};
