#pragma once

#include "client/hero/widgets/HeroClassBar.h"

/// Filters artifacts by the class of their heroes, whose name it shows.
class TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBar") TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBarEmpty") ShenQiHeroPosBar
    : public HeroClassBar {
public:
    CHILD Ref<Label> txtPos;
    CHILD Ref<Label> txtPos1;

    void ShowView() override;
};
