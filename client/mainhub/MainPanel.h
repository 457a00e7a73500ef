#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class MainBtnState;
class ScrollView;
class TweenOffset;

/// The main screen, below every other panel of the main scene: the stage map, or the town whose buildings open
/// the features. It also greets the player after a login (MainPanelPrompts.cpp).
class PANEL(MainPanel, "UI/MainPanel/MainPanel") MainPanel : public BasePanel {
public:
    /// Between the fields of an order's text.
    static inline const std::string splitString = "ABCDE";

    CHILD Ref<Node> battleGroup;
    CHILD Ref<Node> zhuchengGroup;
    CHILD Ref<ClipPanel> payRect;   // covers everything while a payment runs
    CHILD Ref<ClipPanel> scroller;  // the town
    Ref<TweenPosition> tpScroller;
    Ref<TweenOffset> toScroller;
    RefList<::ScrollView> drags = NewList();  // off while code moves the town
    Ref<Tween> mapTw;                         // plays when the town is first shown
    CHILD Ref<Node> transWeiMianZhanEft;

    // The buildings, each with its name plate, its dot and its tip bubbles.
    CHILD Ref<Sprite> btnZhaoMu;
    CHILD Ref<MainBtnState> jiuguanWenZi;
    CHILD Ref<Node> zhaohuanPt;
    CHILD Ref<GuideTipPanel> guideTip36;
    CHILD Ref<Sprite> btnFuBen;
    CHILD Ref<MainBtnState> fubenWenZi;
    CHILD Ref<Node> fubenPt;
    CHILD Ref<GuideTipPanel> guideTip35;
    CHILD Ref<Sprite> btnLianZhi;
    CHILD Ref<MainBtnState> lianzhiwenzi;
    CHILD Ref<Node> lianzhiPt;
    CHILD Ref<GuideTipPanel> guideTip15;
    CHILD Ref<Sprite> btnWuJin;
    CHILD Ref<MainBtnState> wujinwenzi;
    CHILD Ref<Node> wujinPt;
    CHILD Ref<GuideTipPanel> guideTip37;
    CHILD Ref<Sprite> groupTuJian;
    CHILD Ref<MainBtnState> tujianguanWenZi;
    CHILD Ref<Node> tujianPt;
    CHILD Ref<GuideTipPanel> guideTip38;
    CHILD Ref<Sprite> btnPVP;
    CHILD Ref<MainBtnState> jjcwenzi;
    CHILD Ref<Node> jjcPt;
    CHILD Ref<GuideTipPanel> guideTip39;
    CHILD Ref<Sprite> btnHeChengGuan;
    CHILD Ref<MainBtnState> hechengguanWenZi;
    CHILD Ref<GuideTipPanel> guideTip40;
    CHILD Ref<Sprite> btnBoss;
    CHILD Ref<MainBtnState> bosswenzi;
    CHILD Ref<Node> bossPt;
    CHILD Ref<GuideTipPanel> guideTip42;
    CHILD Ref<Sprite> btnSpecialFuBen;
    CHILD Ref<MainBtnState> teshufubenwenzi;
    CHILD Ref<Node> teshufubenPt;
    CHILD Ref<GuideTipPanel> guideTip45;
    CHILD Ref<GuideTipPanel> guideTip47;
    CHILD Ref<GuideTipPanel> guideTip132;
    CHILD Ref<Sprite> btnTanSuo;
    CHILD Ref<MainBtnState> tansuowenzi;
    CHILD Ref<Node> tansuoPt;
    CHILD Ref<GuideTipPanel> guideTip48;
    CHILD Ref<Sprite> btnShenQi;
    CHILD Ref<MainBtnState> shenqiwenzi;
    CHILD Ref<Node> shenqiPt;
    CHILD Ref<GuideTipPanel> guideTip53;
    CHILD Ref<Sprite> btnJueXing;
    CHILD Ref<MainBtnState> juexingwenzi;
    CHILD Ref<Node> jueXingPt;
    CHILD Ref<Sprite> btnXueZhan;
    CHILD Ref<MainBtnState> xuezhanwenzi;
    CHILD Ref<Node> xuezhanPt;
    CHILD Ref<GuideTipPanel> guideTip55;
    CHILD Ref<Sprite> btnLaXiang;
    CHILD Ref<MainBtnState> laxiangguanwenzi;
    CHILD Ref<Node> laxiangPt;
    CHILD Ref<GuideTipPanel> guideTip51;
    CHILD Ref<Sprite> btnYuanZheng;
    CHILD Ref<MainBtnState> yuanzhengwenzi;
    CHILD Ref<Node> migongPt;
    CHILD Ref<GuideTipPanel> guideTip57;
    CHILD Ref<Sprite> btnZuDui;
    CHILD Ref<MainBtnState> zuduiwenzi;
    CHILD Ref<Node> zuduiPt;
    CHILD Ref<GuideTipPanel> guideTip61;
    CHILD Ref<Sprite> btnJiaYuan;
    CHILD Ref<MainBtnState> jiayuanwenzi;
    CHILD Ref<Node> jiayuanpt;
    CHILD Ref<GuideTipPanel> guideTip72;
    CHILD Ref<Sprite> btnZhuZhan;
    CHILD Ref<MainBtnState> zhuzhanwenzi;
    CHILD Ref<Node> zhuzhanPt;
    CHILD Ref<Sprite> btnWeiMianZhan;
    CHILD Ref<MainBtnState> weimianzhanwenzi;
    CHILD Ref<Node> weimianzhanPt;
    CHILD Ref<Sprite> btnShop;
    CHILD Ref<MainBtnState> shopWenZi;

    bool inMainCityView = false;
    bool initYinYue = false;  // the opening sequence has started the music
    bool ifMapTwFinish = false;

    // ---- the town

    /// By the name of the button. The manager's gates refuse what is still locked, and tell why.
    void OpenPanel(Ref<Node> btn);
    /// 1 shows the stage map, 2 the town.
    void ChangePanel(Value view);
    void UpdateBtnState(Value);
    /// Slides the town to that position.
    void ScrollView(float x, float y);
    /// Brings the building into view that the tutorial or a tip bubble points at.
    void GuideScroll();
    void MapTwOnFinish();
    // For scripts.
    void OpenSystem(Value);
    void ClickChongZhi(Value);

    /// All dots. Like the looks of the buildings, they are only drawn while the town is shown.
    void UpdateTip(Value);
    void UpdateLaXiangPt(Value);
    void UpdateBossPt(Value);
    void UpdateFuBenPt(Value);
    void UpdateTeShuFuBenPt(Value);
    void UpdateWuJinPt(Value);
    void UpdateJJCPt(Value);
    void UpdateZhaoHuanPt(Value);
    void UpdateTuJianPt(Value);
    void UpdateTanSuoPt(Value);
    void UpdateShenQiPt(Value);
    void UpdateLianZhiPt(Value);
    void UpdateJueXingPt(Value);
    void UpdateXueZhanPt(Value);
    void UpdateMiGongPt(Value);
    void UpdateZhuZhanPt(Value);
    void UpdateZuDuiPt(Value);
    void UpdateJiaYuanPt(Value);
    void UpdateWeiMianZhanPt(Value);

    // ---- prompts

    /// The next step of comic, story and naming; for everybody else the offline income.
    void ShowGuide(Value);
    /// The offline income, once for each login or relink.
    void ShowGuaJi(Value);
    void OnStartPacketEnd(Value);
    /// Starts the tutorial; without one, the reminders follow.
    void OfflinePanelClose(Value);
    /// Asks to make room when the bag or the list of heroes is full.
    void RoleInfo(Value);
    void RongLian(Value);
    void FenJie(Value);
    void ShowAchievement(Value);
    // Each result of a payment lifts its cover.
    void PaySuccess(Value);
    void PayFail(Value);
    void GetSuccess(Value);

    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void Remove() override;

private:
    void Subscribe();
    void ShowDot(Ref<Node> dot, bool waiting);
    void ShowPlaneWar();
    void OpenPlaneWar();
    void OpenHome();
    void EnableDrags(bool enabled);
    void OnScrollEnd();
    void DelayedGuideScroll(Value);

    bool IsAskedSomethingElse();
    void RemindOfCampWar();
    void RemindOfTitle();
    void OfferWish();
    void OpenReminded(Value panelId);
    void HidePayCover();
};
