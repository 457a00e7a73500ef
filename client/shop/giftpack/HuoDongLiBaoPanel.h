#pragma once

#include "client/shop/giftpack/GiftPackPanel.h"

class Figure;
class SpineHeroView;
class StaticHeroVo;

/// The pack of the event that runs now. It can be bought once.
class PANEL(HuoDongShenQiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/HuoDongShenQiLiBaoPanel")
    PANEL(HuoDongJueXingLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/HuoDongJueXingLiBaoPanel") HuoDongLiBaoPanel
    : public GiftPackPanel {
public:
    CHILD Ref<Figure> anim;
    CHILD Ref<Widget> itemParnet;
    CHILD Ref<Label> txtCountDown;
    CHILD_OR_NONE Ref<Label> txtXianGou;
    CHILD Ref<Node> btnYiGouMai;
    CHILD_OR_NONE Ref<Node> btnHeroShow;
    int buyNum = 0;

    void OnPaySuccess(Value) override;
    void BtnClick(Ref<Node> clicked) override;
    void ShowView(Value message) override;
    void OnStart() override;
    void OnFrame() override;

private:
    void CentreRewards();
};

/// An event pack whose first reward is a hero, who is shown with it.
class PANEL(HuoDongHuoBanLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/HuoDongHuoBanLiBaoPanel") HuoDongHuoBanLiBaoPanel
    : public HuoDongLiBaoPanel {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnStroy;
    CHILD Ref<SpineHeroView> spineHeroView;
    Ref<StaticHeroVo> staticHeroVo;

    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};
