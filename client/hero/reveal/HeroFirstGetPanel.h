#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// Presents one new hero over the whole screen. It cannot be closed in its first seconds.
class PANEL(HeroFirstGetPanel, "UI/ZhaoMuPanel/HeroFirstGetPanel") HeroFirstGetPanel : public BasePanel {
public:
    float closeTime = 2.5f;
    CHILD Ref<Node> trsEft0;
    CHILD Ref<Node> tsHero;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Sprite> imgDingWei;
    CHILD Ref<Sprite> imgDingWeiBg;
    CHILD Ref<Label> txtDingWei;
    CHILDREN(6) RefList<Widget> stars = NewList();
    CHILD Ref<Widget> starContainer;
    CHILD Ref<Node> btnClose;
    CHILD_OR_NONE Ref<Node> closeHint;  // appears when the panel can be closed
    bool closeEnable = false;
    CallBackFunctionWithObject cb;  // gets the hero when the panel is destroyed
    Ref<StaticHeroVo> staticHeroVo;

    void OnStart() override;
    void ClickCloseBg(Ref<Node> clicked) override;
    void Remove() override;
    virtual void BtnClick(Ref<Node> clicked);
    virtual void Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback);
    virtual void ShowView();
    Ref<StaticHeroVo> GetHeroVo();
    void EnableClose(Value);

private:
    void ShowQuality();
    void ShowStars();
    void ShowDuty();
};
