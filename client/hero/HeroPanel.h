#pragma once

#include "client/core/TimeLine.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class GuideTipPanel;
class HeroPanelEquipComponent;
class HeroPanelShuXingComponent;
class HeroPanelTiShengComponent;
class HeroVo;
class SelectBtn;
class SelectGroup;
class StaticHeroVo;

/// One hero of the player, with tabs for attributes, improvement and equipment. It pages through a formation and
/// works out the red dots of all three tabs.
class PANEL(HeroPanel, "UI/HeroPanel/New/HeroPanel") HeroPanel : public BasePanel {
public:
    static constexpr int AttributesTab = 0;
    static constexpr int ImprovementTab = 1;
    static constexpr int EquipmentTab = 2;
    /// For `buzhenPos`.
    static constexpr int NoPaging = -1;

    /// The player has just changed equipment by hand; the equipment tab reads and clears it.
    LIVES_WITH(Scene) static inline bool ifZhuangBeiClick = false;

    CHILD Ref<Image> texBg;
    CHILD Ref<Node> stage;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> groupMain;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgNameBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNameMain;
    CHILD Ref<Label> txtJie;
    CHILDREN(6) RefList<Sprite> imgStars = NewList();
    CHILD Ref<Sprite> imgLock;
    CHILD Ref<Sprite> imgJueXing;
    CHILD Ref<Widget> titleContainer;
    CHILD Ref<Image> imgChengHao;
    CHILD Ref<Node> tsTab;
    CHILD Ref<EndlessScrollView> heroViewScroll;
    CHILD Ref<Node> tsCenter;
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> shuXingPt;
    CHILD Ref<Node> tiShengPt;
    CHILD Ref<Node> zhuangBeiPt;
    CHILD Ref<GuideTipPanel> guideTip93;
    RefList<Node> fullScreenTs = NewList();  // take the place of the bottom bar where the panel covers it

    Ref<HeroVo> nowHero;
    int nowHeroIndex = 0;
    Ref<StaticHeroVo> staticHero;
    int nowSelectTab = AttributesTab;
    // Made when their tab is first chosen.
    Ref<HeroPanelShuXingComponent> shuXingComponent;
    Ref<HeroPanelTiShengComponent> tiShengComponent;
    Ref<HeroPanelEquipComponent> equipComponent;
    CallFunction endCall;  // runs when the player closes the panel

    RefList<HeroVo> buzhenHero = NewList();
    int sysId = 0;  // which formation
    int buzhenPos = NoPaging;
    int nowPos = -1;        // in `buzhenHero`
    bool ifBuzhen = false;  // opened from a formation, so there is a way back
    // What the figures were made for.
    int lastHeroTempelateId = -1;
    int lastPiFu = -1;

    bool blTianFu = false;
    bool blJiNengMain = false;
    bool blJiNengHero = false;
    bool blShenQiMain = false;
    bool blShenQiHero = false;
    bool blDanYaoMain = false;
    bool blDanYaoHero = false;
    bool blZhuanSheng = false;
    bool blJueXing = false;
    bool blJinJie = false;
    bool blJiBan = false;
    bool blZhuZhan = false;

    /// Opens it in a layer of panels. When it is the page of the bar below them, that page comes back with its closing.
    static Ref<HeroPanel> OpenAbove(int layer);
    void Create(Ref<HeroVo> hero, int buzhenPos, bool ifBuzhen, int sysId);
    void OnSelect(int tab);
    void BtnClick(Ref<Node> clicked);
    void UpdateRedPoint();

    void SuperAwake() override;
    void OnStart() override;
    void ClickCloseBg(Ref<Node> clicked) override;
    void ClosePanel() override;

private:
    bool wasPage = false;

    void ShowBuZhen();
    void ShowStatic();
    void ShowHero();
    void ShowFigures();
    void ShowRoleName();
    void ShowChengHao();
    void ShowJueXing();
    void ShowEquipment();
    void OnSelectDisabled(int tab);
    void OnSwiped(Value);
    void Page(Ref<HeroVo> hero);
    void AddGuideButtons();
    Ref<SelectBtn> EquipmentButton();

    void FollowServer();
    void FollowStage();
    void OnChangeHeroView(Value);

    // Each works out the flags of the hero on show and hands them to their tab.
    void UpdateZhuangBeiPt();
    void UpdateTianFuPt();
    void UpdateJiNengPt();
    void UpdateJiBanPt();
    void UpdateJinJiePt();
    void UpdateJueXingPt();
    void UpdateZhuanShengPt();
    void UpdateShenQiPt();
    void UpdateDanYaoPt();
    void UpdateZhuZhanPt();
    void ShowTabDots();
};
