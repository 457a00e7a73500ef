#pragma once

#include "client/core/Listening.h"
#include "engine/ui/DragItem.h"

class HeroVo;
class ShengJiSelectHero;

/// One slot of a war's formation. It changes nothing itself: it posts its taps and drops, and the panel decides. All
/// slots of a panel share one space and lie more than twice `DropRadius` apart.
class WarSlotIcon : public DragItem {
public:
    static constexpr float DropRadius = 60;

    int pos = -1;    // the row or team, 1 to 3
    int index = -1;  // the key in its working copy
    Ref<HeroVo> nowHero;
    CHILD Ref<ShengJiSelectHero> heroIcon;
    Vector3 initPos;
    Vector3 targetPoint;  // where it was let go
    bool ifMv = false;    // the running drag moves it
    RefList<Widget> widgets = NewList();

    void Create(int pos, int index, Ref<HeroVo> heroVo);
    virtual void Show();
    /// Whether the panel has given it a slot.
    bool InUse() const;
    /// Whether that other icon was let go on this one.
    bool Catches(Ref<WarSlotIcon> dropped);

    void OnStart() override;
    void OnDestroy() override;
    void OnPress(bool down) override;
    void OnClick() override;
    void OnDragStart() override;
    void OnDragMove(Vector2 step) override;
    void OnDragRelease() override;

protected:
    /// A locked slot takes neither taps nor drags.
    virtual bool Locked();
    virtual bool MayMove();
    virtual void Tapped();
    /// By so many depths a held icon comes forward.
    virtual int Lift();
    /// The plane war shows everybody awakened and at one level.
    void ShowEqualised();

    Listening listening;

private:
    int lifted = 0;
};
