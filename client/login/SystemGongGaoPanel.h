#pragma once

#include "client/ui/BasePanel.h"

class HttpRequest;

/// The notice of the start screen, from the update server.
class PANEL(SystemGongGaoPanel, "UI/SystemGongGaoPanel/SystemGongGaoPanel") SystemGongGaoPanel : public BasePanel {
public:
    CHILD Ref<Label> txtMsg;

    void OnStart() override;
    void Remove() override;

private:
    Task GetText();
    Task ShowButtonAfter(Ref<HttpRequest> request);
};
