#pragma once

#include "client/core/ListeningComponent.h"

class AdComponent;
class GameLevelBtnFit;

/// The small buttons and the timed banners of the stage screen, and what they announce after a battle. The banners are
/// in GameLevelBtnsViewBanners.cpp.
class GameLevelBtnsView : public ListeningComponent {
public:
    // The row of status buttons.
    CHILD Ref<Widget> container;
    CHILD Ref<Widget> btnBattleSpeed;
    CHILD Ref<Label> txtBattleSpeed;
    CHILD Ref<Widget> btnShiFaLv100;
    CHILD Ref<Widget> btnEmail;
    CHILD Ref<Widget> btnYaoJi;

    CHILD Ref<Node> btnExpBuff;
    CHILD Ref<Label> txtExpBuff;
    CHILD Ref<Node> btnKaTuBuff;

    // The folding row of a newcomer's features.
    CHILD Ref<GameLevelBtnFit> btnFit;
    CHILD Ref<Node> btnpt;
    CHILD Ref<Node> btnActive15;
    CHILD Ref<Node> active15Pt;
    CHILD Ref<Node> btnXinShouJingYan;
    CHILD Ref<Node> xinShouJingYanPt;
    CHILD Ref<Node> btnShouChong;
    CHILD Ref<Node> shouChongPt;
    CHILD Ref<Node> btnMengXinGongLve;

    CHILD Ref<AdComponent> adComponent;
    CHILD Ref<Node> btnXinYuanHuoDong;
    CHILD Ref<Label> txtXinYuan;
    CHILD Ref<Sprite> xinyuanImg;
    CHILD Ref<Node> btnGuangGao;
    CHILD Ref<Sprite> guangGaoImg;
    CHILD Ref<Node> guangGaoSSS;
    CHILD Ref<Node> guangGaoXueJing;
    // Each family of gift packs has a banner, its countdown, and the server time at which the offer ends, or 0.
    CHILD Ref<Node> btnXianShiLiBao;
    CHILD Ref<Label> txtXianShiLiBao;
    int64_t chufalibaoTargetTime = 0;
    CHILD Ref<Node> btnZhengYiLiBao;
    CHILD Ref<Label> txtZhengYiLiBao;
    int64_t zhengyilibaoTargetTime = 0;
    CHILD Ref<Node> btnShenQiLiBao;
    CHILD Ref<Label> txtShenQiLiBao;
    int64_t shenqilibaoTargetTime = 0;
    CHILD Ref<Node> btnJueXingLiBao;
    CHILD Ref<Label> txtJueXingLiBao;
    int64_t juexinglibaoTargetTime = 0;
    CHILD Ref<Node> btnMeiZhouLiBao;
    CHILD Ref<Label> txtMeiZhouLiBao;
    int64_t meizhoulibaoTargetTime = 0;
    CHILD Ref<Node> btnZhuangBeiLiBao;
    CHILD Ref<Label> txtZhuangBeiLiBao;
    int64_t zhuangbeilibaoTargetTime = 0;
    CHILD Ref<Node> btnHuoDongHuoBanLiBao;
    CHILD Ref<Label> txtHuoDongHuoBanLiBao;
    int64_t huodonghuobanlibaoTargetTime = 0;
    CHILD Ref<Node> btnHuoDongShenQiLiBao;
    CHILD Ref<Label> txtHuoDongShenQiLiBao;
    int64_t huodongshenqilibaoTargetTime = 0;
    CHILD Ref<Node> btnHuoDongJueXingLiBao;
    CHILD Ref<Label> txtHuoDongJueXingLiBao;
    int64_t huodongjuexinglibaoTargetTime = 0;
    CHILD Ref<Node> btnSSLiBao;
    CHILD Ref<Label> txtSSLiBao;
    int64_t sslibaoTargetTime = 0;
    CHILD Ref<Node> btnSSsuiJiLiBao;
    CHILD Ref<Label> txtSSsuiJiLiBao;
    int64_t ssSuiJilibaoTargetTime = 0;

    int lastLevel = 0;  // the stage when the last battle result closed
    int maxSpeed = 1;
    bool offerWaits = false;  // until nothing else speaks to the player

    void BtnClick(Ref<Node> clicked);
    void OnRoleInfo(Value);
    void OnEmail(Value);
    void OnLianZhi(Value);
    void ShowNextLevelTitle(Value);
    void ShowGongLveBtn(Value show);
    /// Lays out the status buttons.
    void SortBtn1();
    /// Lays out the folding row.
    void SortBtn2(Value);
    /// After a battle result: starts the packs that a win has earned ...
    void CheckChuFaLiBaoGuanQia(Value panel);
    /// ... and tells of what the new stage opens.
    void PnClose(Value panel);

    void CheckChuFaLiBao();
    /// Shows the banners of the running packs, and opens those that are new.
    void ShowChuFaLiBao(Value);
    void ShowHuoDongLiBao();
    void OnXinYuan(Value);
    void OnGuangGao(Value);
    /// Fills the carousel, and moves the folding row below it.
    void ResetLiBaoPos();

    void OnStart() override;
    void OnFrame() override;

private:
    void OnLoggedIn(Value);
    void OnPanelClosed(Value panel);
    void NextBattleSpeed();
    void ShowBattleSpeed();
    void StartBanners();
    void BannerClick(Ref<Node> clicked);
    void ShowXianShiLiBao();
    bool OpenXianShiLiBao();
    void ShowMeiZhouLiBao();
};
