#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class Figure;
class GuideTipPanel;
class StaticHeroVo;
class TweenController;

/// Recruiting: heroes are called one or ten at a time.
class PANEL(ZhaoMuPanel, "UI/ZhaoMuPanel/ZhaoMuPanel") ZhaoMuPanel : public BasePanel {
public:
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnOneRmb;
    CHILD Ref<Node> btnTenRmb;
    CHILD Ref<Label> txtOneRmb;
    CHILD Ref<Label> txtTenRmb;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Node> imgMianFei;
    CHILD Ref<Node> txtGengXin;
    CHILD Ref<Node> groupSale;
    CHILD_OR_NONE Ref<Label> txtSale;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Label> txtXueJing;
    CHILD Ref<GuideTipPanel> guideTip22;
    CHILD Ref<GuideTipPanel> guideTip65;
    CHILD Ref<GuideTipPanel> guideTip117;
    CHILD Ref<Figure> anim;
    CHILD Ref<Node> tsEft;
    CHILD Ref<TweenController> tc;  // clears the stage for the show of a ten pull
    CHILD Ref<Node> btnSkip;

    static OpenRequest request;                     // a pull that is to be answered, also while the panel is closed
    bool ifClick = false;                           // a pull is under way
    std::string shilianDrop;                        // what the ten pull brought, while its show plays
    RefList<StaticHeroVo> resultHeros = NewList();  // those of the last ten pull that are new to the player

    void OnStart() override;
    void OnFrame() override;
    void RemovePanel() override;
    void Remove() override;
    void BtnClick(Ref<Node> clicked);
    void UpdateView(Value data);
    void OnPackage(Value data);
    void OnGuideTip(Value data);
    void ShowResult(Value data);
    void ShowShiLianResult(Value data);
    void ShowTiaoGuo(Value data);
    /// A pull was sent: the buttons rest until its reply.
    void AwaitReply();

private:
    void OnLoggedIn(Value);
    void OnLost(Value);
    void PullOne();
    void PullTen();
    /// False while another pull is under way.
    bool Pull(int kind);
    void OfferTutorialTen();
    void PlayShow(std::string drops);
};
