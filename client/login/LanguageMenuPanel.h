/*
 * Declares the panel that keeps the scroll view into which OnStart puts the rows.
 */
#pragma once

#include "client/ui/BasePanel.h"

class SelfScrollView;

/// The languages to choose from.
class PANEL(LanguageMenuPanel, "UI/SetPanel/LanguageMenuPanel") LanguageMenuPanel : public BasePanel {
public:
    CHILD Ref<SelfScrollView> myScroller;

    void OnStart() override;
};
