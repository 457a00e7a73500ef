#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class SelectGroup;

/// Buys the player's first plot, for gold or for diamonds.
class PANEL(JiaYuanBuyConfirmPanel, "UI/JiaYuanPanel/JiaYuanBuyConfirmPanel") JiaYuanBuyConfirmPanel
    : public BasePanel {
public:
    // The request's `buyType`.
    static constexpr int GOLD = 1;
    static constexpr int DIAMONDS = 2;

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnCancel;
    int jieIndex = 0;
    int quIndex = 0;
    int pos = 0;

    void OnStart() override;
    /// A plot of the block that the street shows.
    void Create(int pos);
    void BtnClick(Ref<Node> clicked);

private:
    void Buy();
    void OnHome(Value message);

    OpenRequest buying;
};
