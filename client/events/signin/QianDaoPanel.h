#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class DropItem;

/// A day of the seven-day sign-in.
class QianDaoBar : public ListeningComponent {
public:
    int day = 0;
    CHILD Ref<Node> icon;
    CHILD_OR_NONE Ref<DropItem> prize;
    CHILD Ref<Node> ylq;  // claimed
    CHILD Ref<Node> lq;   // claimable
    CHILD Ref<Node> dlq;  // still to come

    void OnStart() override;
    void Show(Value message);
    void ClickBtn(Ref<Node> clicked);

private:
    bool IsDue();
    void Preview();

    OpenRequest claiming;
};

/// The seven-day sign-in: one prize a day, in the order of the days.
class PANEL(QianDaoPanel, "UI/ActivePanel/QianDaoPanel") QianDaoPanel : public DrawerPanel {
public:
    void OnStart() override;
};
