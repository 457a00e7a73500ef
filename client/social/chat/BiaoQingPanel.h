#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;

/// The emoji picker. It stays open for further choices.
class PANEL(BiaoQingPanel, "UI/ChatPanel/BiaoQingPanel") BiaoQingPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> ts;
    Callback<void(Value)> cb;  // gets the emoji's row
    Callback<void()> cbClose;
    int nowType = 1;
    bool move = false;  // the drawing starts at the top

    void Create(Callback<void(Value)> chosen, Callback<void()> closed, Vector3 position);
    void OnSelected(int index);
    void ShowView(Value);
    void SuperAwake() override;
    void Remove() override;
};
