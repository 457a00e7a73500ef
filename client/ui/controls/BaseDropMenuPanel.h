#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// A list that drops down from a control. Every click on the stage closes it.
class BaseDropMenuPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    std::string menuType;  // which entries it offers

    virtual void Create(std::string menuType);
    virtual void ShowView();
    void ClosePanel(Value);

    void OnStart() override;
};
