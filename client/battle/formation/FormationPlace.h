#pragma once

#include "client/core/Listening.h"
#include "engine/ui/DragItem.h"

class HeroVo;
class SpineHeroView;
class StaticHeroVo;
class TouchArea;

/// A place in a formation editor: the figure of who stands there, which can be dragged. A drop is posted as
/// `BuZhenMove`; what it and a tap do is the editor's matter.
class FormationPlace : public DragItem {
public:
    int pos = 0;
    CHILD Ref<Node> heroViewParents;
    Ref<SpineHeroView> heroView;
    CHILD Ref<Node> shangZhenEftGroup;
    CHILD Ref<TouchArea> boxShangZhen;  // takes the taps while a hero of the list waits for a place
    Ref<TouchArea> boxSelf;             // takes them else
    Ref<StaticHeroVo> staticHero;
    Ref<HeroVo> nowHero;
    Ref<HeroVo> nowChangeHero;  // waits for a place
    int sysId = 0;
    Vector3 initPos;
    Vector3 targetPoint;  // where the finger let go
    bool ifMv = false;    // the drag moves the hero
    // For scripts: when the last drag began, and whether it was a long one, until the next touch.
    float startTime = 0;
    bool mv = false;

    virtual void Show();
    void SetDepth();
    /// A hero has come here, which the others may remark on.
    void Welcome(int templateId);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;
    void OnPress(bool down) override;
    void OnDragStart() override;
    void OnDragMove(Vector2 step) override;
    void OnDragRelease() override;

    void UpdateBuZhen(Value message);
    void BuZhenShangZhen(Value hero);
    virtual void ClickStage(Value sender);

private:
    void WaitForHero(bool waits);

    Listening listening;
};
