#pragma once

#include "engine/prelude.h"

class EndlessScrollView;
class ScrollView;
class SelectGroup;

/// A carousel of the banners that are switched on. It turns by itself, can be dragged, and has a dot for each.
class AdComponent : public Component {
public:
    RefList<Node> btnList = NewList();  // all banners, in their order
    CHILD Ref<Node> objContainer;       // hidden; they wait here for a page
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Widget> BarsGroup;  // holds the dots, below the page that is in view
    Ref<SelectGroup> selectGroup;
    std::string cellPath = "UI/GameLevelPanel/AdComponent/AdCell";
    std::string selectPath = "UI/GameLevelPanel/AdComponent/AdSelect";
    int space = 8;
    float time = 2;  // seconds between turns
    int nowSelectIndex = 0;

    RefList<Node> activeList = NewList();
    int currIndex = 0;
    float totalTime = 0;  // since the last turn or touch
    bool isHand = false;  // it is being dragged
    bool isAuto = false;  // it is turning
    int lastBarNum = 0;
    Ref<ScrollView> uiScrollView;

    /// To be called when a banner was switched. Gives how many are on.
    int Show();
    void ShowSelectView(RefList<Node> banners);
    void OnClipMove(Ref<ClipPanel>);
    void SpringOnFinished(Value);

    void OnStart() override;
    void OnFrame() override;
};
