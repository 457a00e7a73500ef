#pragma once

#include "client/hero/widgets/HeroClassBar.h"

/// A class by its name.
class TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBar") TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBarEmpty") ShenQiHeroPosBar
    : public HeroClassBar {
public:
    CHILD Ref<Label> txtPos;
    CHILD Ref<Label> txtPos1;

    void ShowView() override;
};
