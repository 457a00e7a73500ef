#pragma once

#include "client/shop/giftpack/GiftPackPanel.h"

class StaticHeroVo;

/// Four packs, one after the other, that lead to a featured hero.
class PANEL(ZhengYiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/ZhengYiLiBaoPanel") ZhengYiLiBaoPanel
    : public GiftPackPanel {
public:
    CHILD Ref<Node> btnYiGouMai;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Sprite> imgNum;  // the pack's number, twice
    CHILD Ref<Sprite> imgNum1;
    CHILD Ref<Label> txtDesc;  // of the hero
    CHILD Ref<Label> txtDesc1;
    CHILD Ref<Node> btnStroy;
    Ref<StaticHeroVo> staticHeroVo;

    void ShowView(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
    void OnFrame() override;
};
