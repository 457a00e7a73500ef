/*
 * Turns presses, taps and drags on one formation slot into events that carry the slot itself. A
 * drag moves only the icon: on release the drop point is kept in `targetPoint`, the icon goes back
 * to `initPos`, and `BuZhenMove` is posted. `Catches` then lets another slot compare its own place
 * with that point. Subclasses steer this through `Locked`, `MayMove`, `Tapped` and `Lift`.
 */
#include "client/arena/formation/WarSlotIcon.h"

#include "client/arena/wars/WarLook.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void WarSlotIcon::OnStart() {
    DragItem::OnStart();
    WidgetTool::SetTappable(heroIcon->GetNode(), false);
    // Every release puts the icon back here, so this must be read before the first drag.
    initPos = GetNode()->Position();
    // Hidden ones too: a slot that is empty now will have a portrait to lift.
    widgets = GetNode()->GetBelow<Widget>();
    Show();
}

void WarSlotIcon::OnDestroy() { listening.RemoveAll(); }

void WarSlotIcon::Create(int pos, int index, Ref<HeroVo> heroVo) {
    this->pos = pos;
    this->index = index;
    nowHero = heroVo;
    Show();
}

void WarSlotIcon::Show() { heroIcon->Create(nowHero, false); }

void WarSlotIcon::ShowEqualised() {
    if (!nowHero) return;
    WarLook::ShowAwakened(heroIcon->icon, nowHero->templateId);
    heroIcon->txtLevel->SetText(HeroLook::LevelText(WarLook::EqualLevel));
}

bool WarSlotIcon::InUse() const { return pos > 0; }

// The limit is exclusive: a drop 59 away is caught, one exactly 60 away is not. The dropped icon
// is back home by now, so only its `targetPoint` counts.
bool WarSlotIcon::Catches(Ref<WarSlotIcon> dropped) {
    return dropped.Get() != this && Distance(GetNode()->Position(), dropped->targetPoint) < DropRadius;
}

bool WarSlotIcon::Locked() { return false; }

bool WarSlotIcon::MayMove() { return nowHero && nowHero->index != 0; }

void WarSlotIcon::Tapped() { Events().CallEvent(GameEventTypeDefine::XueZhanBuZhenCellIcon, this); }

int WarSlotIcon::Lift() { return 20; }

void WarSlotIcon::OnPress(bool down) {
    DragItem::OnPress(down);
    int lift = down && !Locked() ? Lift() : 0;
    // Depths shift by the difference, so repeated calls don't add up: pressing adds 20 - 0, a
    // second press 20 - 20, letting go 0 - 20. An icon that becomes locked while held still gets
    // its old depths back.
    for (const Ref<Widget>& widget : *widgets) widget->Depth(widget->Depth() + lift - lifted);
    lifted = lift;
}

void WarSlotIcon::OnClick() {
    if (Locked()) return;
    DragItem::OnClick();
    Tapped();
}

void WarSlotIcon::OnDragStart() {
    if (Locked()) return;
    DragItem::OnDragStart();
    // Decided once per drag; `OnDragMove` and the release rely on it.
    ifMv = MayMove();
}

void WarSlotIcon::OnDragMove(Vector2 step) {
    if (ifMv) DragItem::OnDragMove(step);
}

void WarSlotIcon::OnDragRelease() {
    DragItem::OnDragRelease();
    ifMv = false;
    // Must be read before the next line moves the icon home, or the drop point is lost.
    targetPoint = GetNode()->Position();
    GetNode()->Position(initPos);
    if (!Locked()) Events().CallEvent(GameEventTypeDefine::BuZhenMove, this);
}
