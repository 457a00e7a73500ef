#pragma once

#include "client/core/Listening.h"
#include "engine/prelude.h"
#include "engine/ui/DragItem.h"

class HeroVo;
class SpineHeroView;
class StaticHeroVo;

/// A place of a formation with the hero who stands there. Dragged onto another place he moves or swaps. The place
/// only asks the server; it is drawn anew when the formation comes back.
class TEMPLATE("UI/BuZhenPanel/BuZhenCell") BuZhenCell : public DragItem {
public:
    int pos = 0;
    CHILD Ref<Node> heroViewParents;
    Ref<SpineHeroView> heroView;
    CHILD Ref<Node> groupBtns;
    CHILD Ref<Node> btnXiaZhen;
    CHILD Ref<Node> btnPeiYang;
    CHILD Ref<Node> shangZhenEftGroup;
    CHILD Ref<TouchArea> boxShangZhen;  // takes the taps while a hero of the list waits for a place
    Ref<TouchArea> boxSelf;             // takes them else
    Ref<StaticHeroVo> staticHero;
    Ref<HeroVo> nowHero;
    Ref<HeroVo> nowChangeHero;  // waits for a place
    Callback<void(Value)> cb;   // the buttons of this place opened
    int sysId = 0;
    Vector3 initPos;
    Vector3 targetPoint;  // where the finger let go
    float startTime = 0;
    bool mv = false;    // the click that follows belongs to a drag
    bool ifMv = false;  // the drag moves the hero

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId, Callback<void(Value)> cb);
    void Show();
    void SetDepth();

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;
    void OnPress(bool down) override;
    void OnClick() override;
    void OnDragStart() override;
    void OnDragMove(Vector2 step) override;
    void OnDragRelease() override;

    void UpdateBuZhen(Value message);
    void BuZhenShangZhen(Value hero);
    void ClickStage(Value);
    void ClickShangZhen(Ref<Node> clicked);
    void BtnClick(Ref<Node> clicked);

private:
    void WaitForHero(bool waits);
    bool PlaceHero();
    void CheckChuFaLiBaoBuZhen();
    void RemoveHero(Ref<HeroVo> hero);
    void TrainHero(Ref<HeroVo> hero);

    Listening listening;
};
