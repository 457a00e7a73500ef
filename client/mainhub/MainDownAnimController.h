#pragma once

#include "engine/prelude.h"

/// A page button of the bar at the bottom, which grows while its page is shown.
class TEMPLATE("UI/MainPanel/MainDownBtn") MainDownAnimController : public Component {
public:
    int page = 0;  // 1 to 5
    bool selected = false;
    Ref<Widget> widget;
    CHILD Ref<Sprite> icon;    // in the selected look
    CHILD Ref<Sprite> iconNS;  // in the normal one
    CHILD Ref<Label> text;
    Ref<TweenPosition> tpIcon;
    Ref<TweenPosition> tpWenZi;
    Ref<TweenScale> tsIcon;
    Ref<TweenScale> tsDi;
    Ref<TweenPosition> tpNsIcon;
    Ref<TweenScale> tsNsIcon;
    Ref<TweenScale> tsNsDi;

    void ChangePage(int page);
    void Revert(int page);
    /// From the icon's place to its middle, where rewards fly.
    Vector3 GetIconCenter();
    /// That middle as seen from a node.
    Vector3 GetIconLocalPos(Ref<Node> ts);

    void OnCreate() override;

private:
    Ref<Sprite> NowIcon();
};
