#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;

/// The shop for decorations, and the one for the items that a visitor leaves. A tab's index is its theme.
class PANEL(JiaYuanShopPanel, "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopPanel")
    PANEL(JiaYuanItemShopPanel, "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanItemShopPanel") JiaYuanShopPanel
    : public BasePanel {
public:
    /// Themes below it are those of items.
    static constexpr int FIRST_THEME = 1;
    static constexpr int ITEM_THEME = -1;

    CHILD_OR_NONE Ref<Node> btnShow;
    CHILD_OR_NONE Ref<Node> btnHide;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD_OR_NONE Ref<TweenPosition> tp;
    bool ifScroll = false;  // the list starts from its top
    Callback<void()> cb;

    void OnStart() override;
    void Remove() override;
    /// `cb` runs when the panel is gone.
    void InitCb(Callback<void()> cb);
    void ShowView(Value message);
    void ChangeSelect(int theme);
    void BtnClick(Ref<Node> clicked);

private:
    void Unfold(bool open);
    void Preview(Value row);
    void OnDragDrop(Value dragging);
};
