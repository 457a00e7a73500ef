#pragma once

#include "client/ui/BasePanel.h"

/// The rules of the blood war.
class PANEL(XueZhanRulePanel, "UI/XueZhanPanel/XueZhanRulePanel") XueZhanRulePanel : public BasePanel {
public:
    void Remove() override;
};
