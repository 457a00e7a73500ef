#pragma once

#include "client/ui/BasePanel.h"

class DragItem;
class GuideTipPanel;
class MainBtnState;
class TweenOffset;

/// The main screen, below every other panel of the main scene: the stage map, or the town whose buildings open
/// the features.
class TEMPLATE("UI/MainPanel/MainPanel") MainPanel : public BasePanel {
public:
    /// Between the fields of an order's text.
    static inline const std::string splitString = "ABCDE";

    CHILD Ref<Node> battleGroup;
    CHILD Ref<Node> zhuchengGroup;
    CHILD Ref<ClipPanel> scroller;
    Ref<TweenPosition> tpScroller;
    Ref<TweenOffset> toScroller;
    Ref<List<Ref<DragItem>>> drags = New<List<Ref<DragItem>>>();
    Ref<Tween> mapTw;
    CHILD Ref<ClipPanel> payRect; // covers everything while a payment runs
    CHILD Ref<Node> transWeiMianZhanEft;

    // The buildings ...
    CHILD Ref<Sprite> btnZhaoMu;
    CHILD Ref<Sprite> btnFuBen;
    CHILD Ref<Sprite> btnLianZhi;
    CHILD Ref<Sprite> btnWuJin;
    CHILD Ref<Sprite> groupTuJian;
    CHILD Ref<Sprite> btnPVP;
    CHILD Ref<Sprite> btnSpecialFuBen;
    CHILD Ref<Sprite> btnTanSuo;
    CHILD Ref<Sprite> btnBoss;
    CHILD Ref<Sprite> btnHeChengGuan;
    CHILD Ref<Sprite> btnShenQi;
    CHILD Ref<Sprite> btnJueXing;
    CHILD Ref<Sprite> btnXueZhan;
    CHILD Ref<Sprite> btnLaXiang;
    CHILD Ref<Sprite> btnYuanZheng;
    CHILD Ref<Sprite> btnZuDui;
    CHILD Ref<Sprite> btnJiaYuan;
    CHILD Ref<Sprite> btnZhuZhan;
    CHILD Ref<Sprite> btnWeiMianZhan;
    CHILD Ref<Sprite> btnShop;
    // ... their name plates ...
    CHILD Ref<MainBtnState> jiuguanWenZi;
    CHILD Ref<MainBtnState> fubenWenZi;
    CHILD Ref<MainBtnState> lianzhiwenzi;
    CHILD Ref<MainBtnState> wujinwenzi;
    CHILD Ref<MainBtnState> tujianguanWenZi;
    CHILD Ref<MainBtnState> jjcwenzi;
    CHILD Ref<MainBtnState> teshufubenwenzi;
    CHILD Ref<MainBtnState> tansuowenzi;
    CHILD Ref<MainBtnState> bosswenzi;
    CHILD Ref<MainBtnState> hechengguanWenZi;
    CHILD Ref<MainBtnState> shenqiwenzi;
    CHILD Ref<MainBtnState> juexingwenzi;
    CHILD Ref<MainBtnState> xuezhanwenzi;
    CHILD Ref<MainBtnState> laxiangguanwenzi;
    CHILD Ref<MainBtnState> yuanzhengwenzi;
    CHILD Ref<MainBtnState> zuduiwenzi;
    CHILD Ref<MainBtnState> jiayuanwenzi;
    CHILD Ref<MainBtnState> zhuzhanwenzi;
    CHILD Ref<MainBtnState> weimianzhanwenzi;
    CHILD Ref<MainBtnState> shopWenZi;
    // ... and their red dots.
    CHILD Ref<Node> zhaohuanPt;
    CHILD Ref<Node> fubenPt;
    CHILD Ref<Node> lianzhiPt;
    CHILD Ref<Node> wujinPt;
    CHILD Ref<Node> tujianPt;
    CHILD Ref<Node> jjcPt;
    CHILD Ref<Node> teshufubenPt;
    CHILD Ref<Node> tansuoPt;
    CHILD Ref<Node> bossPt;
    CHILD Ref<Node> shenqiPt;
    CHILD Ref<Node> jueXingPt;
    CHILD Ref<Node> xuezhanPt;
    CHILD Ref<Node> laxiangPt;
    CHILD Ref<Node> migongPt;
    CHILD Ref<Node> zuduiPt;
    CHILD Ref<Node> jiayuanpt;
    CHILD Ref<Node> zhuzhanPt;
    CHILD Ref<Node> weimianzhanPt;
    // Tips on the buildings, by their ids.
    CHILD Ref<GuideTipPanel> guideTip15;
    CHILD Ref<GuideTipPanel> guideTip35;
    CHILD Ref<GuideTipPanel> guideTip36;
    CHILD Ref<GuideTipPanel> guideTip37;
    CHILD Ref<GuideTipPanel> guideTip38;
    CHILD Ref<GuideTipPanel> guideTip39;
    CHILD Ref<GuideTipPanel> guideTip40;
    CHILD Ref<GuideTipPanel> guideTip42;
    CHILD Ref<GuideTipPanel> guideTip45;
    CHILD Ref<GuideTipPanel> guideTip47;
    CHILD Ref<GuideTipPanel> guideTip48;
    CHILD Ref<GuideTipPanel> guideTip51;
    CHILD Ref<GuideTipPanel> guideTip53;
    CHILD Ref<GuideTipPanel> guideTip55;
    CHILD Ref<GuideTipPanel> guideTip57;
    CHILD Ref<GuideTipPanel> guideTip61;
    CHILD Ref<GuideTipPanel> guideTip72;
    CHILD Ref<GuideTipPanel> guideTip132;

    bool inMainCityView = false;
    bool initYinYue = false;
    bool ifMapTwFinish = false;

    void OnCreate() override;
    void OnFrame() override;
    void OnDestroy() override;

    void OpenPanel(Ref<Node> btn);
    /// 1 shows the stage map, 2 the town.
    void ChangePanel(Value view);
    void UpdateBtnState(Value);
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
    void ScrollView(float x, float y);
    void GuideScroll();
    void MapTwOnFinish();
    void OpenSystem(Value);
    void ClickChongZhi(Value);

    // What comes up without being asked for.
    void ShowGuide(Value);
    void ShowGuaJi(Value);
    void OnStartPacketEnd(Value);
    void OfflinePanelClose(Value);
    void RoleInfo(Value);
    void RongLian(Value);
    void FenJie(Value);
    void ShowAchievement(Value);
    void PaySuccess(Value);
    void PayFail(Value);
    void GetSuccess(Value);
};
