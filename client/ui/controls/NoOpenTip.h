#pragma once

#include "engine/prelude.h"

/// The button of a feature that is still to come: it says so.
class NoOpenTip : public Component {
public:
    Ref<Node> btn;

    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};

/// A button that removes the node it belongs to.
class ClickClose : public Component {
public:
    Ref<Node> btnClose;

    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};

/// Marks the place where toasts appear; scripts may give it a life.
class TipsPointManager : public Component {
public:
    void OnStart() override;
    void OnFrame() override;
};
