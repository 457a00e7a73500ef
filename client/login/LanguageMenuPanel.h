#pragma once

#include "client/ui/BasePanel.h"

class SelfScrollView;

/// The languages to choose from.
class TEMPLATE("UI/SetPanel/LanguageMenuPanel") LanguageMenuPanel : public BasePanel {
public:
    CHILD Ref<SelfScrollView> myScroller;

    void OnStart() override;
};
