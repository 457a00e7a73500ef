#pragma once

#include "client/ui/controls/BaseDropMenuBar.h"
#include "client/ui/controls/BaseDropMenuPanel.h"

/// One city or province.
class TEMPLATE("UI/SetPanel/CityDropMenuBar") CityDropMenuBar : public BaseDropMenuBar {
public:
    CHILD Ref<Label> txtName;

    void Create(Value data) override;
};

/// An entry of a drop-down menu.
class DropMenuVo : public Object {
public:
    std::string name;
    std::string menuType;  // the menu that it stands in
};

/// All provinces ("cityname1"), or the cities of one ("cityname2").
class PANEL(CityDropMenuPanel, "UI/SetPanel/CityDropMenuPanel") CityDropMenuPanel : public BaseDropMenuPanel {
public:
    CHILD Ref<Node> group;
    std::string name1;  // the province

    void Create(std::string menuType, std::string name1);
    void SetPosition(Vector3 localPosition);
    void ShowView() override;
};
