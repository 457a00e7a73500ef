#pragma once

#include "client/collection/talents/TalentRow.h"

/// A talent of the formation page.
class TianFuBuZhenCell : public TalentRow {
public:
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};
