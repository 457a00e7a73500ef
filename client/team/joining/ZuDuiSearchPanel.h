#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class InputField;

/// The teams that a player without one can apply to.
class PANEL(ZuDuiSearchPanel, "UI/ZuDuiZhanPanel/ZuDuiSearchPanel") ZuDuiSearchPanel : public BasePanel {
public:
    LIVES_WITH(Run) static float LastFleshTime;  // real time of the last refresh by the button

    CHILD Ref<Sprite> btnReflesh;
    CHILD Ref<Node> btnSearch;
    CHILD Ref<InputField> inputName;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;
    CHILD Ref<Label> txtTime;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    bool ifFrame = false;  // the refresh button cools down

    void OnStart() override;
    void OnFrame() override;
    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowCoolDown(bool running);
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
