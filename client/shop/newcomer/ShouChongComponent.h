#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class EndlessScrollView;

/// The gifts for the player's first purchase, one a day.
class ShouChongComponent : public ListeningComponent {
public:
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> btnChongZhi;
    CHILD Ref<Node> groupDay1;
    CHILD Ref<Node> groupDay2;
    CHILD Ref<Node> groupDay3;
    CHILD Ref<EndlessScrollView> scrollView;

    /// The last claim was on an earlier day of the server's calendar.
    static bool CheckTime();
    static bool CanClaim();

    void OnChongZhi(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    OpenRequest claiming;
};
