/*
 * Keeps one slot of a formation showing its hero and turns touches on it into events. Two touch
 * areas take turns: boxShangZhen is enabled while a hero waits for a place, boxSelf otherwise. A
 * drag never changes the formation here: on release the node goes back to its start and BuZhenMove
 * hands this place to the listeners. The figure is rebuilt by Show when RESPONSE_BUZHEN arrives.
 */
#include "client/battle/formation/FormationPlace.h"

#include "client/battle/SpineHeroView.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int pressedDepth = 40;
constexpr float LongDrag = 0.2f;  // seconds
}

void FormationPlace::OnCreate() { boxSelf = GetNode()->GetOrAdd<TouchArea>(); }

void FormationPlace::OnStart() {
    DragItem::OnStart();
    // Taken once; OnDragRelease puts the node back here after each drag, so a later change of its
    // home must also update initPos.
    initPos = GetNode()->Position();
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &FormationPlace::UpdateBuZhen));
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &FormationPlace::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::ClickStage, Bind(this, &FormationPlace::ClickStage));
    Show();
}

void FormationPlace::OnDestroy() { listening.RemoveAll(); }

void FormationPlace::Show() {
    if (heroView) std::exchange(heroView, nullptr)->Destroy();
    if (nowHero) {
        heroView = Make<SpineHeroView>(heroViewParents);
        heroView->Create(nowHero->templateId, -1, nowHero->pifuId);
        SetDepth();
    }
    WaitForHero(false);
}

/// Those further down stand in front.
void FormationPlace::SetDepth() {
    // Position 0 gives 2 and position 5 gives 22. Up to position 9 (38) this stays below
    // pressedDepth, so a pressed figure is in front of the others.
    if (heroView) heroView->ChangeRanderQ(2 + 4 * pos);
}

void FormationPlace::Welcome(int templateId) {
    Make("Effects/BuZhenPanel/Shang_Zhen", shangZhenEftGroup);
    Events().CallEvent(GameEventTypeDefine::BuZhenUp,
                       New<List<int>>(std::initializer_list<int>{pos, templateId, sysId}));
}

void FormationPlace::WaitForHero(bool waits) {
    boxSelf->Enabled(!waits);
    boxShangZhen->Enabled(waits);
}

// ---- events

void FormationPlace::UpdateBuZhen(Value) { Show(); }

void FormationPlace::BuZhenShangZhen(Value hero) {
    nowChangeHero = hero.As<HeroVo>();
    WaitForHero(true);
}

void FormationPlace::ClickStage(Value) {
    nowChangeHero = nullptr;
    WaitForHero(false);
}

// ---- the finger

void FormationPlace::OnPress(bool down) {
    DragItem::OnPress(down);
    if (down) mv = false;
    if (down && heroView) heroView->ChangeRanderQ(pressedDepth);
    else SetDepth();
}

void FormationPlace::OnDragStart() {
    DragItem::OnDragStart();
    startTime = Clock::Time();
    Events().CallEvent(GameEventTypeDefine::DragDrop, true);
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, 8);
    // While a hero waits, ifMv stays false and the drag moves nothing, though the release is still
    // posted.
    if (!nowChangeHero) ifMv = static_cast<bool>(nowHero);
}

void FormationPlace::OnDragMove(Vector2 step) {
    if (ifMv) DragItem::OnDragMove(step);
}

void FormationPlace::OnDragRelease() {
    DragItem::OnDragRelease();
    mv = Clock::Time() - startTime >= LongDrag;
    Events().CallEvent(GameEventTypeDefine::DragDrop, false);
    ifMv = false;
    // Must be read before the node is put back, and both must be done before BuZhenMove, whose
    // listeners receive this place.
    targetPoint = GetNode()->Position();
    GetNode()->Position(initPos);
    Events().CallEvent(GameEventTypeDefine::BuZhenMove, Ref<FormationPlace>(this));
    // The tap of an unsteady finger still places who waits.
    if (!nowChangeHero) Events().CallEvent(GameEventTypeDefine::ClickStage, GetNode());
}
