#pragma once

#include "engine/prelude.h"

/// Saves what was said, for the people who run the game on a desktop.
class BtnSaveChatLog : public Component {
public:
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
