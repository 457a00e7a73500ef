/*
 * Declares a panel on its own UI template, addressed by template id.
 */
#pragma once

#include "client/ui/BasePanel.h"

/// The artifacts.
class TEMPLATE("UI/ShenQiPanel/ShenQiListPanel") ShenQiListPanel : public BasePanel {
public:
    void OpenShenQi(int templateId);
};
