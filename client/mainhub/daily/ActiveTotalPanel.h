#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// The activities tab of the daily hub: a strip of paid offers, a grid of the events, packs and services that are open
/// now, and a row of fixed entries.
class ActiveTotalPanel : public ListeningComponent {
public:
    // The strip.
    CHILD Ref<Widget> widgetContainer;
    CHILD Ref<Widget> btnShouChong;
    CHILD Ref<Node> ptShouChong;
    CHILD Ref<Widget> btnLeiChong;
    CHILD Ref<Node> ptChongZhi;
    CHILD Ref<Widget> btnYueKa;
    CHILD Ref<Node> ptYueKa;
    CHILD Ref<Widget> btnZhanLing;
    CHILD Ref<Node> ptZhanLing;

    // The fixed row.
    CHILD Ref<Node> btnPackage;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnFriend;
    CHILD Ref<Node> ptFriend;
    CHILD Ref<Node> btnEmail;
    CHILD Ref<Node> ptEmail;

    // The grid.
    CHILD Ref<Node> btnXiaoFeiFanLi;
    CHILD Ref<Node> ptFanLi;
    CHILD Ref<Node> btnTeHuiActive;
    CHILD Ref<Node> ptTeHui;
    CHILD Ref<Node> btnLuckyBox;
    CHILD Ref<Node> ptLuckyBox;
    CHILD Ref<Node> btnChengZhanJiJin;
    CHILD Ref<Node> ptJiJin;
    CHILD Ref<Node> btnXueJingUp;
    CHILD Ref<Node> btnLaXiangDuiHuan;
    CHILD Ref<Node> btnDoubleSystem;
    CHILD Ref<Node> btnQianDao;
    CHILD Ref<Node> ptQianDao;
    CHILD Ref<Node> btnActive15;
    CHILD Ref<Node> ptActive15;
    CHILD Ref<Node> btnActive30;
    CHILD Ref<Node> ptActive30;
    CHILD Ref<Node> btnDaTiHuoDong;
    CHILD Ref<Node> ptDaTiHuoDong;
    CHILD Ref<Node> btnActive7;
    CHILD Ref<Node> ptActive7;
    CHILD Ref<Node> btnBossHuoDong;
    CHILD Ref<Node> ptBossHuoDong;
    CHILD Ref<Node> btnXinShouJingYan;
    CHILD Ref<Node> ptXinShouJingYan;
    CHILD Ref<Node> btnLaoQuReward;
    CHILD Ref<Node> ptLaoQuReward;
    CHILD Ref<Node> btnZhenYingZhan;
    CHILD Ref<Node> ptZhenYingZhan;
    CHILD Ref<Label> txtZhenYingZhan;
    CHILD Ref<Node> btnMoNiZhan;
    CHILD Ref<Node> ptMoNiZhan;
    CHILD Ref<Node> btnJiZi;
    CHILD Ref<Node> ptJiZi;
    CHILD Ref<Node> btnShuangMianBoss;
    CHILD Ref<Node> ptShuangMianBoss;
    CHILD Ref<Node> btnGongLve;
    CHILD Ref<Node> btnZhiChong;
    CHILD Ref<Node> ptZhiChong;
    CHILD Ref<Node> btnTaoZhuangDuiHuan;
    CHILD Ref<Node> btnChaoZhiLiBao;
    CHILD Ref<Node> ptChaoZhi;
    CHILD Ref<Node> btnZhuangBeiLiBao;
    CHILD Ref<Label> txtZhuangBeiLiBaoTime;
    CHILD Ref<Node> btnZhengYiLiBao;
    CHILD Ref<Label> txtZhengYiLiBaoTime;
    CHILD Ref<Node> btnXinYuan;
    CHILD Ref<Node> ptXinYuan;
    CHILD Ref<Label> txtXinYuanTime;
    CHILD Ref<Node> btnSSLiBao;
    CHILD Ref<Label> txtSSLiBaoTime;
    CHILD Ref<Node> btnSSsuiJiLiBao;
    CHILD Ref<Label> txtSSsuiJiLiBaoTime;
    CHILD Ref<Node> btnGuangGao;
    CHILD Ref<Node> ptGuangGao;

    CHILD Ref<Node> Container1;  // the grid's window
    CHILD Ref<Node> Container2;  // what scrolls in it
    CHILD Ref<Node> Container3;  // the fixed row
    Vector3 firstObjPos;
    float leftRightDis = 100;
    float upDownDis = 100;
    float ContainerHeight = 0;     // the least height of `Container2`
    std::string strZhenYingZhan1;  // before the camp war starts
    std::string strZhenYingZhan2;  // from then on
    // When the countdowns end; 0 for none.
    int64_t zhengYiLiBaoTime = 0;
    int64_t zhuangBeiLiBaoTime = 0;
    int64_t sslibaoTargetTime = 0;
    int64_t ssSuiJilibaoTargetTime = 0;
    int64_t xinYuanEndTime = 0;
    RefList<Node> activeBtnLst = NewList();  // the grid's entries that are shown
    int row = 0;                             // of the last one, from 1
    int column = 0;
    float height = 0;

    /// Each time the tab is shown.
    void EnterPanel();
    /// Chooses the entries anew; a hidden tab leaves that to `EnterPanel`.
    void UpdateBtnState(Value);
    /// Puts the grid's entries in their places.
    void Show();
    Vector3 CalcPos(int index);
    void SetContainerHeight();
    /// By the name of the entry.
    void BtnClick(Ref<Node> entry);

    // The dots.
    void UpdateChongZhiPt(Value);
    void UpdateDaTiHuoDongPt(Value);
    void UpdateActive15Pt(Value);
    void UpdateActive30Pt(Value);
    void UpdateZhanLingPt(Value);
    void UpdateXinShouJingYanPt(Value);
    void UpdateActive7Pt(Value);
    void UpdateBossHuoDongPt(Value);
    void UpdateShuangMianBossPt(Value);
    void UpdateLaoQuRewardPt(Value);
    void UpdateZhenYingZhanPt(Value);
    void UpdateMoNiZhanPt(Value);
    void UpdateJiZiPt(Value);
    void UpdateFriendPt(Value);
    void UpdateEmailPt(Value);
    void UpdateXinYuanPt(Value);
    void OnXinYunBox(Value);
    void OnTeHuiReward(Value);
    void UpdateGuangGaoPt(Value);

    void OnCreate() override;
    void OnFrame() override;

private:
    void FillStrip();
    void FillGrid();
};
