#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

/// The catalogue of all that a shop may offer.
class TEMPLATE("UI/ShopPanel/ShopTuJianPanel") ShopTuJianPanel : public BasePanel {
public:
    /// As a picker of suit pieces between two grades: `func` gets the template id of the chosen one.
    void CreateChange(int min, int max, CallBackFunctionWithObject func, Value param);
};
