#pragma once

#include "engine/prelude.h"

/// A hero who could wear a loadout. A touch hands his index to the callback.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipNowWareBar") EquipNowWareBar : public Component {
public:
    CHILD Ref<Label> txtName;
    int heroIndex = 0;
    int saveIndex = 0;
    std::string configName;
    Callback<void(int)> cb;

    void Create(int heroIndex, int saveIndex, std::string configName, Callback<void(int)> cb);
    void ClickBtn(Ref<Node> clicked);

    void OnCreate() override;
};
