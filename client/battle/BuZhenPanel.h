#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class BuZhenCell;
class BuZhenGuide;
class BuZhenInfoCell;
class EndlessScrollView;
class HeroVo;
class NowHeroInfo;

/// Sets the player's heroes into a formation. Every change is asked of the server at once; the places show what it
/// answers.
class PANEL(BuZhenPanel, "UI/BuZhenPanel/BuZhenPanel") PANEL(BuZhenPanel2, "UI/BuZhenPanel/BuZhenPanel2") BuZhenPanel
    : public BasePanel {
public:
    LIVES_WITH(Scene) static int buzhenSysId;  // the formation that the player edits now: 0 is the main one
    CHILDREN(6) RefList<BuZhenCell> heroCells;
    CHILDREN(6) RefList<BuZhenInfoCell> infoCells;
    CHILDREN(6) RefList<Node> shangzhenEft;  // mark where the chosen hero may go
    CHILD_OR_NONE Ref<Label> imgSys;         // the title
    CHILD Ref<Node> stageUp;
    CHILD Ref<Node> stageDown;
    // The heroes who wait, and the wheel that filters them.
    CHILD Ref<EndlessScrollView> myscroller;
    CHILD Ref<Node> groupTab;
    CHILD Ref<EndlessScrollView> tabScrollView;
    CHILD Ref<Node> tsSelect;
    int nowSortPos = -1;  // a class, or -1 for all
    bool moveToTop = false;
    // In their place while a hero is chosen.
    CHILD Ref<NowHeroInfo> nowSelectHero;
    CHILD Ref<BuZhenGuide> buzhenGuide;
    CHILD Ref<Node> groupZhuZhan;
    CHILDREN(4) RefList<Sprite> imgZhuZhan;

    void Create(int sysId);
    void OnStart() override;
    void Remove() override;
    void OnBuZhen(Value message);
    void OnRoleHeroInfo(Value message);
    void OnHeroRemove(Value);
    void UpdateUpHero();
    void UpdateHero();
    void ShowPosBar();
    void OnClicpMove(Ref<ClipPanel> wheel);
    /// Filters by a class.
    void SpringOnFinished(int pos);
    /// A hero of the list waits for a place, until `ClickStage`.
    void BuZhenShangZhen(Value hero);
    void ClickStage(Value);
    void ClickStageUp(Ref<Node>);
    // These do nothing; they are there for scripts.
    void UpdateGuiteTip();
    void OnClickBuZhen(Value);
    /// A hero was dragged and let go.
    void BuZhenMove(Value dragged);
    /// Only one place shows its buttons.
    void ClickHero(Value cell);

    /// The layer in which a hero's panel opens above the editor of this formation.
    static int HeroPanelLayer(int sysId);

    // Orders for scripts; see `HeroOrder`. The first is that of this list.
    static int SortBuZhen(Ref<HeroVo> a, Ref<HeroVo> b);
    static int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    static int SortHero2(Ref<HeroVo> a, Ref<HeroVo> b);

private:
    void OnPnClose(Value panel);
    void ShowChoice(bool choosing);
    void OfferPlaceToGuide(bool choosing);
    void ClickStageDown(Ref<Node>);
    bool GuideAllows(int from, int to);
    void MoveHero(Ref<BuZhenCell> from, Ref<BuZhenCell> to);

    int sysId = -1;  // the formation of this editor
};
