/*
 * A list row that pairs a hall's static row with the player's entry for it: Create sets the first,
 * and every UpdateRedpoint with a row fetches the second anew.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroTuJianVo;
class StaticHeroTuJianVo;

/// The door to an advanced hall.
class TEMPLATE("UI/HeroTuJianPanel/TuJianGuanGaoJiBar") TuJianGuanGaoJiBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> imgBg;
    CHILD Ref<Label> txtGuanName;
    CHILD Ref<Node> pt;
    Ref<StaticHeroTuJianVo> staticVo;
    Ref<HeroTuJianVo> heroTuJianVo;

    void Create(Value row) override;
    void UpdateRedpoint(Value message);
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};
