/*
 * A row of the drop-down for places, which adds only a name label.
 */
#pragma once

#include "client/ui/controls/BaseDropMenuBar.h"

/// One city or province.
class TEMPLATE("UI/SetPanel/CityDropMenuBar") CityDropMenuBar : public BaseDropMenuBar {
public:
    CHILD Ref<Label> txtName;

    void Create(Value data) override;
};
