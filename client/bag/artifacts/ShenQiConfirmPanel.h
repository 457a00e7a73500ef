#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

/// Asks before an artifact's tasks begin.
class PANEL(ShenQiConfirmPanel, "UI/ShenQiPanel/ShenQiConfirmPanel") ShenQiConfirmPanel : public BasePanel {
public:
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnCancel;
    int heroTemplateId = 0;

    void OnStart() override;
    void Create(int templateId);
    void BtnClick(Ref<Node> clicked);
    /// The server told of the tasks: it closes.
    void Show(Value data);

private:
    void Begin();

    OpenRequest request;
};
