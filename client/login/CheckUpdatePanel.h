#pragma once

#include "client/ui/BasePanel.h"

/// This package is too old: on to the store.
class PANEL(CheckUpdatePanel, "UI/LoginPanel/CheckUpdatePanel") CheckUpdatePanel : public BasePanel {
public:
    CHILD Ref<Node> btnOK;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
