#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class EmailVo;
class EndlessScrollView;

/// The mailbox: what the server keeps for the player.
class PANEL(EMAILPANEL, "UI/EmailPanel/EmailPanel") EmailPanel : public DrawerPanel {
public:
    CHILD Ref<Node> objEmpty;
    CHILD Ref<Node> btnAllLingQu;
    CHILD Ref<Node> btnDelete;
    CHILD Ref<EndlessScrollView> myScroller;

    void SuperAwake() override;
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    /// The later mail first.
    int Sort(Ref<EmailVo> a, Ref<EmailVo> b);

private:
    void ClaimAll();
    void DeleteRead();

    OpenRequests claiming, deleting;
};
