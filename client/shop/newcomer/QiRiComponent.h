#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class EndlessScrollView;
class StaticChongZhiVo;

/// The seven-day pack: bought once, it gives one gift a day.
class QiRiComponent : public ListeningComponent {
public:
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> btnChongZhi;
    CHILD Ref<EndlessScrollView> scrollView;
    Ref<StaticChongZhiVo> staticChongZhiVo;
    bool init = true;  // a redraw scrolls to the next gift

    /// The last claim was on an earlier day of the server's calendar.
    static bool CheckTime();
    static bool CanClaim();

    void OnChongZhi(Value message);
    void ShowView();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    OpenRequest claiming;
};
