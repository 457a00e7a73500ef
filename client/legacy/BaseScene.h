#pragma once

#include "engine/prelude.h"

enum class PANEL_ID : int;

/// The root of a scene that is shown and hidden as a whole.
class BaseScene : public Component {
public:
    Ref<Node> sceneCamera;
    PANEL_ID sceneId{};
    CHILD_OR_NONE Ref<Node> goBackBtn;

    virtual void Hide();
    virtual void Show();
};
