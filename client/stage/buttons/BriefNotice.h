#pragma once

#include "client/ui/BasePanel.h"

/// A bubble beside a button of the stage screen. It goes by itself after three seconds.
class BriefNotice : public BasePanel {
public:
    void DestroyPanel(Value);

    void OnStart() override;
    void RemovePanel() override;
};
