#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;
class PiFuVo;
class SpineHeroView;
class StaticPiFuVo;

/// The card of one look of a hero: the figure in it, and the buttons that buy and wear it.
class TEMPLATE("UI/HeroTuJianPanel/HeroSkinCell") HeroSkinCell : public EndlessScrollerBar {
public:
    CHILD Ref<Node> group;
    CHILD Ref<Node> imgClose;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> imgUsing;
    CHILD Ref<Node> btnUse;
    CHILD Ref<Node> groupBuy;
    CHILD Ref<Node> btnBuyZuanShi;
    CHILD Ref<Node> btnBuyRMB;
    CHILD Ref<Label> txtPriceZuanShi;
    CHILD Ref<Label> txtPriceRmb;
    CHILD Ref<Label> hdTxtLabel;  // where a skin that is not sold comes from
    // How the player's messages look with the skin's title.
    CHILD Ref<Node> groupChat;
    CHILD Ref<Image> imgHead;
    CHILD Ref<Image> imgTitleHe;
    CHILD Ref<Label> txtHeName;
    CHILD Ref<Sprite> imgBar;
    CHILD Ref<Sprite> imgBarZX;
    CHILD Ref<Sprite> imgBarYX;
    CHILD Ref<Sprite> imgBarYS;
    int pifuId = 0;
    int data_index = 0;
    Ref<HeroVo> heroVo;
    Ref<StaticPiFuVo> staticVo;
    Ref<PiFuVo> pifuVo;
    Ref<SpineHeroView> heroView;

    /// `HeroSkinPanel` tells the data.
    void Create(Value card) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void ClickBtn(Ref<Node> clicked);
    void OnBuyConfirm(Value);
    void OnStart() override;
    void OnFrame() override;

private:
    void ShowFigure();
    void ShowChat();
    void ShowOffer();
    void ShowWearing(bool owned);
    void AskToBuy();
};
