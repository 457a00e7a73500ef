#pragma once

#include "client/core/TimeLine.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class GuideTipPanel;
class HeroPanelEquipComponent;
class HeroPanelShuXingComponent;
class HeroPanelTiShengComponent;
class HeroVo;
class SelectGroup;
class StaticHeroVo;

/// One hero with everything that improves him: his attributes, the ways to grow, his equipment. It pages through
/// the heroes of a formation.
class TEMPLATE("UI/HeroPanel/New/HeroPanel") HeroPanel : public BasePanel {
public:
    CHILD Ref<Image> texBg;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> groupMain;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgNameBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNameMain;
    CHILD Ref<Label> txtJie;
    Ref<List<Ref<Sprite>>> imgStars = New<List<Ref<Sprite>>>();
    CHILD Ref<Sprite> imgLock;
    CHILD Ref<Sprite> imgJueXing;
    CHILD Ref<Widget> titleContainer;
    CHILD Ref<Image> imgChengHao;
    CHILD Ref<Node> tsTab;
    Ref<EndlessScrollView> heroViewScroll;
    CHILD Ref<Node> tsCenter;
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> shuXingPt;
    CHILD Ref<Node> tiShengPt;
    CHILD Ref<Node> zhuangBeiPt;
    Ref<GuideTipPanel> guideTip93;
    Ref<List<Ref<Widget>>> fullScreenTs = New<List<Ref<Widget>>>(); // moved when it opens above the lowest layer

    Ref<HeroVo> nowHero;
    int nowHeroIndex = 0;
    Ref<StaticHeroVo> staticHero;
    int nowSelectTab = 0;
    Ref<HeroPanelShuXingComponent> shuXingComponent;
    Ref<HeroPanelTiShengComponent> tiShengComponent;
    Ref<HeroPanelEquipComponent> equipComponent;
    CallFunction endCall; // when the player closes the panel
    // The formation that is paged through; `buzhenPos` -1 pages none.
    Ref<List<Ref<HeroVo>>> buzhenHero = New<List<Ref<HeroVo>>>();
    int sysId = 0;
    int buzhenPos = -1;
    int nowPos = -1;
    bool ifBuzhen = false;
    int lastHeroTempelateId = -1;
    int lastPiFu = -1;

    // Red dots.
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

    void Create(Ref<HeroVo> nowHero, int buzhenPos, bool ifBuzhen, int sysId);
    void ShowBuZhen();
    void ShowStatic();
    void ShowHero();
    void ShowChengHao();
    void ShowJueXing();
    void OnSelect(int index);
    void UpdateRedPoint();
    void BtnClick(Ref<Node> clicked);

    void OnCreate() override;
    void OnStart() override;
    void ClosePanel() override;
    void Remove() override;
};
