#pragma once

#include "client/events/offers/PackBar.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticChongZhiVo;
class StaticMengXinRewardVo;

/// A pack of the 15-day event. Its data is the pack's row and its kind.
class TEMPLATE("UI/ActivePanel/Active15Panel/Active15LiBaoBar") Active15LiBaoBar : public PackBar {
public:
    static constexpr int OpeningPack = 16;  // any other kind is a daily pack

    CHILD Ref<Node> containerInside;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Label> txtVipPoint;
    CHILD Ref<Node> btnYiGouMai;
    Ref<StaticMengXinRewardVo> staticMengXinRewardVo;
    Ref<StaticChongZhiVo> staticShopVo;
    int nowType = 0;

    void OnStart() override;
    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

private:
    void ShowRewards();
};

/// The packs for a server's opening; each is sold once.
class PANEL(Active15PanelKaiFu, "UI/ActivePanel/Active15Panel/Active15PanelKaiFu") Active15PanelKaiFu
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD_OR_NONE Ref<Node> topLiBaoPoint;
    CHILD_OR_NONE Ref<Node> btmPointLiBao;
    CHILD Ref<Label> txtTime;

    void OnStart() override;
    void ShowView(Value message);
};
