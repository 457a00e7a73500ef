#pragma once

#include "client/ui/BasePanel.h"

class AttributeVo;
class EndlessScrollView;
class HeroVo;
class ScrollView;
class SelectBtn;
class SelectGroup;
class StaticHeroVo;

/// The collection: the codex of all heroes, the normal and the advanced halls, and the skins.
class PANEL(HERO_TUJIAN_Panel, "UI/HeroTuJianPanel/HeroTuJianPanel") HeroTuJianPanel : public BasePanel {
public:
    static constexpr int CodexTab = 1;
    static constexpr int HallTab = 2;
    static constexpr int SkinTab = 3;
    static constexpr int AdvancedTab = 4;
    static constexpr int AllRaces = -1;

    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<Node> tabHall;
    CHILD Ref<SelectBtn> tabGaoJi;
    CHILD Ref<Node> redpoint;
    CHILD Ref<Node> redpointGaoJi;
    CHILD Ref<Node> groupCodex;
    CHILD Ref<SelectGroup> zhongzuSelect;
    CHILD Ref<ScrollView> codexScroller;
    CHILD Ref<Node> container;
    CHILD Ref<Node> groupSkin;
    CHILD Ref<EndlessScrollView> pifuScroller;
    CHILD Ref<Node> groupHall;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Node> groupNormal;
    CHILD Ref<Label> txtLiLiang;
    CHILD Ref<Label> txtMinJie;
    CHILD Ref<Label> txtZhiLi;
    CHILD Ref<Label> txtTiZhi;
    CHILD Ref<Label> txtRenXing;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Node> groupGaoJi;
    CHILD Ref<Label> txtGongJi;
    CHILD Ref<Label> txtSuDu;
    CHILD Ref<Label> txtFaGong;
    CHILD Ref<Label> txtShengMing;
    CHILD Ref<Label> txtWuFang;
    CHILD Ref<Label> txtFaFang;
    CHILD Ref<Label> txtZhanLiGaoJi;
    int nowType = CodexTab;
    int nowZhongZu = AllRaces;
    // What the normal halls give.
    float liliang = 0;
    float minjie = 0;
    float zhili = 0;
    float tizhi = 0;
    float renxing = 0;
    // What the advanced ones give.
    float gongji = 0;
    float sudu = 0;
    float fagong = 0;
    float shengming = 0;
    float wufang = 0;
    float fafang = 0;

    void SuperAwake() override;
    void ClosePanel() override;
    void ShowView();
    void radioChangeHandler(int evt);
    void OnZhongZuSelect(int index);
    void OnSelectDisable(int index);
    /// The picker's answer: the hero takes the seat that asked for him.
    void SelectNormalHero(Value hero);
    void UpdateInfo(Value message);
    void UpdateInfoGaoJi(Value message);
    void UpdateRedpoint(Value message);
    /// Adds a seat's bonus to the totals, raised by `fangda` percent.
    void ChangeAdd(RefList<AttributeVo> atts, int fangda);
    int SortHeroByColor(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b);

private:
    void ShowCodex();
    void ShowHalls();
    void ShowSkins();
    /// Of the halls that the open tab shows.
    void AddUpSeats();
    // The heroes' values hold the bonus already: these give the power that a hero would lose without it.
    int NormalGain(Ref<HeroVo> hero);
    int AdvancedGain(Ref<HeroVo> hero);
};
