#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroIcon;

/// A row of those who can have assists. Its data is five rows of the hero table.
class TEMPLATE("UI/ZhuZhanPanel/ZhuZhanSelectHeroBar") ZhuZhanSelectHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<HeroIcon> heroIcon0;
    CHILD Ref<HeroIcon> heroIcon1;
    CHILD Ref<HeroIcon> heroIcon2;
    CHILD Ref<HeroIcon> heroIcon3;
    CHILD Ref<HeroIcon> heroIcon4;
    CHILD Ref<Node> pt0;
    CHILD Ref<Node> pt1;
    CHILD Ref<Node> pt2;
    CHILD Ref<Node> pt3;
    CHILD Ref<Node> pt4;

    void OnCreate() override;
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};
