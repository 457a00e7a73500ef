#pragma once

#include "client/ui/BasePanel.h"

class DropItem;

/// Lets the player choose the herb that pays for attempts of the quiz.
class PANEL(YaoCaoChoosePanel, "UI/DaTiPanel/YaoCaoChoosePanel") YaoCaoChoosePanel : public BasePanel {
public:
    CHILDREN(5) RefList<DropItem> items = NewList();
    Callback<void(Value)> func;
    Value param;

    /// `chosen` gets `argument` once a herb was picked.
    void Create(Callback<void(Value)> chosen, Value argument);
    void OnStart() override;
    void BtnClick(Ref<Node> clicked);
};
