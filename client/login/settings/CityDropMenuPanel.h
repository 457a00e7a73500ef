#pragma once

#include "client/ui/controls/BaseDropMenuPanel.h"

/// All provinces ("cityname1"), or the cities of one ("cityname2").
class PANEL(CityDropMenuPanel, "UI/SetPanel/CityDropMenuPanel") CityDropMenuPanel : public BaseDropMenuPanel {
public:
    CHILD Ref<Node> group;
    std::string name1;  // the province

    void Create(std::string menuType, std::string name1);
    void SetPosition(Vector3 localPosition);
    void ShowView() override;
};
