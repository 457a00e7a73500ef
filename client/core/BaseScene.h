#pragma once

#include "client/ui/PanelId.h"
#include "engine/prelude.h"

/// The root of a scene that is shown and hidden as a whole.
class BaseScene : public Component {
public:
    Ref<Node> sceneCamera;
    PANEL_ID sceneId = PANEL_ID::NONE;
    CHILD_OR_NONE Ref<Node> goBackBtn;

    virtual void Hide();
    virtual void Show();
};
