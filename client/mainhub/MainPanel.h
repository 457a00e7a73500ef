#pragma once

#include "client/ui/BasePanel.h"

class MainBtnState;

/// The main screen, below every other panel of the main scene: the stage map, or the town whose buildings open
/// the features.
// TODO: the dots and bubbles of the buildings, the prompts after a login, and the start of the tutorial.
class TEMPLATE("UI/MainPanel/MainPanel") MainPanel : public BasePanel {
public:
    /// Between the fields of an order's text.
    static inline const std::string splitString = "ABCDE";

    CHILD Ref<Node> battleGroup;
    CHILD Ref<Node> zhuchengGroup;
    CHILD Ref<ClipPanel> payRect;  // covers everything while a payment runs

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
    CHILD Ref<Sprite> btnShop;
    // ... and their name plates.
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
    bool inMainCityView = false;

    void OpenPanel(Ref<Node> btn);
    /// 1 shows the stage map, 2 the town.
    void ChangePanel(Value view);
    void UpdateBtnState(Value);
    void RoleInfo(Value);
    void ShowGuide(Value);
    // Each result of a payment lifts its cover.
    void PaySuccess(Value);
    void PayFail(Value);
    void GetSuccess(Value);

    void OnStart() override;
    void Remove() override;

private:
    void HidePayCover();
};
