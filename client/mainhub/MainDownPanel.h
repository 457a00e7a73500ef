#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class MainDownAnimController;
class SelectGroup;

/// The bar at the bottom of the main scene with its five pages: town, stage map, main role, formation and forge. New
/// players get them one by one.
class PANEL(MainDownPanel, "UI/MainPanel/MainDownPanel") MainDownPanel : public BasePanel {
public:
    static Ref<MainDownPanel> instance;

    int nowPage = 2;
    CHILD Ref<SelectGroup> selectGroup;
    RefList<MainDownAnimController> anims = NewList();
    // Lie over locked buttons.
    CHILD Ref<Node> imgZhuChengHui;
    CHILD Ref<Node> imgJueSeHui;
    CHILD Ref<Node> imgBuzhenHui;
    CHILD Ref<Node> imgDaZaoHui;
    CHILD Ref<Node> guideReturnTip;  // leads back to the stage map
    CHILD Ref<GuideTipPanel> guideTip46;
    CHILD Ref<GuideTipPanel> guideTip50;
    CHILD Ref<GuideTipPanel> guideTip54;
    CHILD Ref<GuideTipPanel> guideTip56;
    CHILD Ref<GuideTipPanel> guideTip60;
    CHILD Ref<GuideTipPanel> guideTip71;
    CHILD Ref<GuideTipPanel> guideTip131;
    CHILD Ref<GuideTipPanel> guideTip75;
    CHILD Ref<GuideTipPanel> guideTip88;
    CHILD Ref<GuideTipPanel> guideTip98;
    CHILD Ref<GuideTipPanel> guideTip92;
    CHILD Ref<GuideTipPanel> guideTip133;
    CHILD Ref<GuideTipPanel> guideTip134;
    // Each dot stands on the normal and on the selected look of its button.
    CHILD Ref<Node> zhuChengPT;
    CHILD Ref<Node> zhuChengPT1;
    CHILD Ref<Node> zhandouPT;
    CHILD Ref<Node> zhandouPT1;
    CHILD Ref<Node> juesePT;
    CHILD Ref<Node> juesePT1;
    CHILD Ref<Node> huobanPT;
    CHILD Ref<Node> huobanPT1;
    CHILD Ref<Node> zhaohuanPT;
    CHILD Ref<Node> zhaohuanPT1;
    bool keep = false;   // the shown page was touched again
    std::string strTph;  // tells the stage that unlocks a page
    bool blDownTipActive = false;

    // Copies of the red-dot flags behind the town, the main role and the formation.
    bool ifLaXiang = false;
    bool ifBoss = false;
    bool ifFuBen = false;
    bool ifTeShuFuBen = false;
    bool ifWuJin = false;
    bool ifJJc = false;
    bool ifZhaoHuan = false;
    bool ifTuJian = false;
    bool ifTanSuo = false;
    bool ifShenQi = false;
    bool ifLianZhi = false;
    bool ifJueXing = false;
    bool ifXueZhan = false;
    bool ifMiGong = false;
    bool ifZhuZhanZhuCheng = false;
    bool ifZuDui = false;
    bool ifJiaYuan = false;
    bool ifWeiMianZhan = false;

    bool ifZhuJueZhuangBeiStrength = false;
    bool ifZhuJueZhuangBeiUp = false;
    bool ifZhuJueDanYao = false;
    bool ifZhuJueSkill = false;
    bool ifZhuJueTianFu = false;
    bool ifZhuJueShenQi = false;

    bool ifHuoBanJiBan = false;
    bool ifHuoBanDanYao = false;
    bool ifHuoBanShengXing = false;
    bool ifHuoBanShengJie = false;
    bool ifHuoBanZhuangBeiStrength = false;
    bool ifHuoBanZhuangBeiUp = false;
    bool ifHuoBanSkill = false;
    bool ifBuZhen = false;
    bool ifHuoBanShenQi = false;
    bool ifZhuZhanBuZhen = false;
    bool ifZhuanJing = false;

    int GetNowPage();
    bool IsOnRoad();  // the page of the stage map, whatever lies over it
    /// The player looks at the stage map: no window is open, and no guide speaks.
    bool IsRoadInSight();
    void radioChangeHandler(int pg);
    void Reclick(int i);
    void ChangeMainMenu(Value page);
    void OpenSystem(Value);
    void CheckMainDownTipActive();
    void BtnClick(Ref<Node> clicked);
    void ShowReturnTip(Value);

    // ---- dots (MainDownPanelDots.cpp)

    void UpdateRedPoint(Value);
    // A page's flags are copied until one is found set: its dot shows then, whatever the others say.
    void UpdateZhuChengPoint(Value);
    void UpdateZhuJuePoint(Value);
    void UpdateHuoBanPoint(Value);
    void UpdateDaZaoPoint(Value);
    // The same for the flags that the role's and the heroes' messages can change.
    void UpdateRoleInfoZhuJue(Value);
    void UpdateRoleInfoHuoBan(Value);
    void UpdateRoleHeroInfoZhuJue(Value);
    void UpdateRoleHeroInfoHuoBan(Value);
    // Draw a page's dot from the copies.
    void UpdateZhuCheng();
    void UpdateZhuJue();
    void UpdateHuoBan();

    // Each copies one flag and draws its page's dot.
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
    void UpdateZhuZhanZhuChengPt(Value);
    void UpdateZuDuiPt(Value);
    void UpdateJiaYuanPt(Value);
    void UpdateWeiMianZhanPt(Value);
    void UpdateZhuJueZhuangBeiStrengthPt(Value);
    void UpdateZhuJueZhuangBeiUpPt(Value);
    void UpdateZhuJueDanYaoPt(Value);
    void UpdateZhuJueSkillPt(Value);
    void UpdateTianFuPt(Value);
    void UpdateZhuJueShenQi(Value);
    void UpdateHuoBanJiBanPt(Value);
    void UpdateHuoBanDanYaoPt(Value);
    void UpdateHuoBaShengXingPt(Value);
    void UpdateHuoBaShengJiePt(Value);
    void UpdateHuoBanZhuangBeiStrengthPt(Value);
    void UpdateHuoBanZhuangBeiUpPt(Value);
    void UpdateHuoBanSkillPt(Value);
    void UpdateBuZhenPt(Value);
    void UpdateHuoBanShenQiPt(Value);
    void UpdateZhuZhanBuZhenPt(Value);
    void UpdateZhuanSheng6Pt(Value);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    struct Page;
    static const Page pages[];
    NOT_FOR_SCRIPTS const Page* PageOf(int pg);
    NOT_FOR_SCRIPTS void TellLocked(const Page& page);
    void ShowTown();
    void ShowStageMap();
    void ShowMainRole();
    void ShowFormation();
    void ShowForge();
    /// Closes what lies above the page's panel when the page was touched again, else all. True for a fresh start.
    bool ClearFor(PANEL_ID panel);
    void CheckTips();
    void StartDots();
    NOT_FOR_SCRIPTS void CopyForTown(bool& copy, bool flag, int stage = 7);
    NOT_FOR_SCRIPTS void CopyForMainRole(bool& copy, bool flag);
    NOT_FOR_SCRIPTS void CopyForFormation(bool& copy, bool flag);
};
