#pragma once

#include "client/ui/BasePanel.h"

class SelectGroup;

/// How applicants are let in. The index of an option is the value of the setting.
class PANEL(ZuDuiShenHePanel, "UI/ZuDuiZhanPanel/ZuDuiShenHePanel") ZuDuiShenHePanel : public BasePanel {
public:
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> btnSave;

    void OnStart() override;
    void BtnClick(Ref<Node>);
};
