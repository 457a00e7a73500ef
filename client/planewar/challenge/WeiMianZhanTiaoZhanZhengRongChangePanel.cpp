/*
 * Edits the three teams side by side, writing each change into the shared working teams and
 * redrawing from them. A team drag runs through onDragStart, onDrag and onDragEnd: the slots hang
 * below the backdrop to travel with it, and return to `parentTrans` at the end. The backdrop
 * itself goes home after a drop, as only the teams' data is meant to change places. Single heroes
 * arrive through events, with `currentCellIcon` holding the slot tapped last. Closing posts
 * ChangePanelClose, after which the challenge panel takes moves again.
 */
#include "client/planewar/challenge/WeiMianZhanTiaoZhanZhengRongChangePanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanTiaoZhanCell.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
using Panel = WeiMianZhanTiaoZhanZhengRongChangePanel;
using Slot = WeiMianZhanTiaoZhanCellIcon;

constexpr int Teams[] = {1, 2, 3};
constexpr int DragLift = 50;

/// The panel's fields for one team.
struct Group {
    // These are references into the panel, so a Group may be a passing local: writing to `moving`
    // or `widgets` changes the panel's own field. It must not outlive the panel.
    Ref<Node>&backdrop, &candidate, &reach;
    RefList<Slot>&own, &enemy;
    Vector3 &home, &dropped;
    bool& moving;
    RefList<Widget>& widgets;
};

// A number other than 1 or 2 gives the third team.
Group GroupOf(Panel& p, int team) {
    if (team == 1)
        return {p.sprGroup1,     p.guangquana1,       p.guangquana2, p.herosMyLst1, p.herosEnemyLst1,
                p.initPosGroup1, p.targetPointGroup1, p.ifMv1,       p.widgets1};
    if (team == 2)
        return {p.sprGroup2,     p.guangquanb1,       p.guangquanb2, p.herosMyLst2, p.herosEnemyLst2,
                p.initPosGroup2, p.targetPointGroup2, p.ifMv2,       p.widgets2};
    return {p.sprGroup3,     p.guangquanc1,       p.guangquanc2, p.herosMyLst3, p.herosEnemyLst3,
            p.initPosGroup3, p.targetPointGroup3, p.ifMv3,       p.widgets3};
}

/// They keep their places on the screen.
void MoveBelow(const RefList<Slot>& slots, const Ref<Node>& parent) {
    for (const Ref<Slot>& slot : *slots) {
        // The place is read before the change of parent and written back after it; a position
        // relative to the old parent would make the slot jump.
        Vector3 place = slot->GetNode()->WorldPosition();
        slot->GetNode()->Parent(parent);
        slot->GetNode()->WorldPosition(place);
    }
}

void Lift(const RefList<Widget>& widgets, int depths) {
    // Depths are shifted, not set, so the widgets keep their order among themselves: 12 and 14
    // become 62 and 64, and the opposite shift restores them.
    for (const Ref<Widget>& widget : *widgets) widget->Depth(widget->Depth() + depths);
}
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::Create(Ref<WeiMianZhanRoleVo> vo) { weiMianZhanRoleVo = vo; }

void WeiMianZhanTiaoZhanZhengRongChangePanel::OnStart() {
    for (int team : Teams) {
        Group group = GroupOf(*this, team);
        // Home is noted once, before a drag can have moved the backdrop; onDragEnd returns it
        // there.
        group.home = group.backdrop->Position();
        Ref<Listener> finger = Listener::Of(group.backdrop);
        finger->onDragStart = Bind(this, &Panel::onDragStart);
        finger->onDrag = Bind(this, &Panel::onDrag);
        finger->onDragEnd = Bind(this, &Panel::onDragEnd);
    }
    OnClick(Bind(this, &Panel::BtnClick), btnSave);
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &Panel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &Panel::BuZhenMove));
    listening.Add(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, Bind(this, &Panel::IconClick));
    listening.Add(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragStart,
                  Bind(this, &Panel::WeiMianZhanTiaoZhanCellIconDragStart));
    listening.Add(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragEnd,
                  Bind(this, &Panel::WeiMianZhanTiaoZhanCellIconDragEnd));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &Panel::GoOn));
    HideHalos();
    ShowView({});
}

/// A relink has told the saved order, but the player goes on with the one that he sees.
void WeiMianZhanTiaoZhanZhengRongChangePanel::GoOn(Value) {
    // The slots still hold the heroes on the screen, so they are written over the reloaded teams.
    // Empty slots are written as well, to keep the saved order from showing through.
    for (const Ref<WarSlotIcon>& slot : *Slots()) WarTeams::PlaneWar()->Put(slot, slot->nowHero);
}

RefList<WarSlotIcon> WeiMianZhanTiaoZhanZhengRongChangePanel::Slots() {
    // Up to 18 slots, six for each team, in the order of the teams.
    return WarTeams::AllSlots(herosMyLst1, herosMyLst2, herosMyLst3);
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::Remove() {
    // This panel stops listening before it announces its closing, so it no longer reacts to events
    // that the announcement sets off.
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::ChangePanelClose, {});
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::ShowView(Value) {
    for (int team : Teams) {
        Group group = GroupOf(*this, team);
        WeiMianZhanTiaoZhanPanel::ShowPairing(team, group.own, group.enemy, weiMianZhanRoleVo);
    }
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSave) Confirm(Tr("weimian0055"), Bind(this, &Panel::ConfirmSave));
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::ConfirmSave(Value) {
    // Sent before the panel goes. Closing without saving sends nothing from here, but does not
    // undo the changes either.
    WorkingTeams::SendOrder();
    Panels().Destroy(PANEL_ID::WeiMianZhanTiaoZhanZhengRongChangePanel);
}

// ---- the look of a drag

/// New gear and another piece of music are told under the same numbers.
void WeiMianZhanTiaoZhanZhengRongChangePanel::WeiMianZhanTiaoZhanCellIconDragStart(Value icon) {
    if (icon.As<Slot>()) DimOpponent(true);
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::WeiMianZhanTiaoZhanCellIconDragEnd(Value icon) {
    if (icon.As<Slot>()) DimOpponent(false);
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::DimOpponent(bool dim) {
    const Color grey{0.49f, 0.49f, 0.49f, 1}, green = Color::Bytes(53, 234, 53);
    for (int team : Teams) {
        for (const Ref<Slot>& slot : *GroupOf(*this, team).enemy) {
            AITool::SetImgGrey(slot->GetNode(), dim);
            // The two labels are coloured apart from the greyed image, so on the way back they
            // need their normal colours again: green here, white for the level.
            slot->heroIcon->txtJie->Tint(dim ? grey : green);
            slot->heroIcon->txtLevel->Tint(dim ? grey : Color::White());
        }
    }
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::HideHalos() {
    for (const Ref<Node>& halo : {guangquana1, guangquanb1, guangquanc1, guangquana2, guangquanb2, guangquanc2})
        halo->Active(false);
}

// ---- dragging a team

int WeiMianZhanTiaoZhanZhengRongChangePanel::TeamOf(Ref<Node> backdrop) {
    // The third team is the fallback, so callers must pass one of the three backdrops.
    return backdrop == sprGroup1 ? 1 : backdrop == sprGroup2 ? 2 : 3;
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::onDragStart(Ref<Node> backdrop) {
    Group group = GroupOf(*this, TeamOf(backdrop));
    // A second start during the same drag is ignored. Lifting twice would raise the widgets by
    // 100, while the end takes back only 50.
    if (std::exchange(group.moving, true)) return;
    DimOpponent(true);
    // The slots must hang below the backdrop before GetBelow gathers the widgets, or they would
    // neither travel with it nor be lifted in front.
    MoveBelow(group.own, backdrop);
    group.widgets = backdrop->GetBelow<Widget>();
    Lift(group.widgets, DragLift);
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::onDrag(Ref<Node> backdrop, Vector2 delta) {
    // A drag that was never started, or has already ended, moves nothing and leaves no halo lit.
    if (!GroupOf(*this, TeamOf(backdrop)).moving) return HideHalos();
    backdrop->Position(backdrop->Position() + Vector3(delta.x, delta.y));
    for (int team : Teams) {
        Group other = GroupOf(*this, team);
        // Both other teams are marked as possible targets for the whole drag, and the second halo
        // is added within reach. With `groupDis` at 150, a distance of 149 lights it and 150 does
        // not.
        other.candidate->Active(other.backdrop != backdrop);
        other.reach->Active(other.backdrop != backdrop &&
                            Distance(other.backdrop->Position(), backdrop->Position()) < groupDis);
    }
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::onDragEnd(Ref<Node> backdrop) {
    Group group = GroupOf(*this, TeamOf(backdrop));
    // Without a matching start there is nothing to undo, and lowering the widgets anyway would
    // sink them by 50.
    if (!std::exchange(group.moving, false)) return;
    HideHalos();
    DimOpponent(false);
    // The drop point is noted before the backdrop goes home, because BuZhenGroupMove measures from
    // it.
    group.dropped = backdrop->Position();
    // The slots are still below the backdrop and ride home with it. Released first, they would
    // stay where the team was dropped.
    backdrop->Position(group.home);
    MoveBelow(group.own, parentTrans);
    // Uses the list gathered at the start, so exactly the lifted widgets are lowered.
    Lift(group.widgets, -DragLift);
    BuZhenGroupMove(backdrop);
}

/// A drop within reach of both other teams exchanges with one after the other.
void WeiMianZhanTiaoZhanZhengRongChangePanel::BuZhenGroupMove(Ref<Node> backdrop) {
    Ref<WarTeams> teams = WarTeams::PlaneWar();
    int team = TeamOf(backdrop);
    for (const Ref<Node>& other : *groupLst)
        if (other != backdrop && Distance(other->Position(), GroupOf(*this, team).dropped) < groupDis)
            ExchangeRankData(teams->Team(team), teams->Team(TeamOf(other)));
    ShowView({});
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::ExchangeRankData(Ref<UIDataModel::Formation> dic1,
                                                               Ref<UIDataModel::Formation> dic2) {
    WarTeams::SwapTeams(dic1, dic2);
}

// ---- moving a hero

void WeiMianZhanTiaoZhanZhengRongChangePanel::BuZhenMove(Value icon) {
    // The slots of all three teams are offered as targets, so a hero can change teams here. The
    // challenge panel offers only the six of its pairing.
    if (WarTeams::PlaneWar()->Drop(icon.As<Slot>(), Slots())) ShowView({});
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::IconClick(Value icon) {
    if (auto slot = icon.As<Slot>()) currentCellIcon = slot;
}

void WeiMianZhanTiaoZhanZhengRongChangePanel::BuZhenShangZhen(Value hero) {
    // ShowPairing gives a slot that the team lacks the team number -1. InUse is asked before `pos`
    // is used as a team.
    if (!currentCellIcon || !currentCellIcon->InUse() || !hero.As<HeroVo>()) return;
    currentHeroVo = hero.As<HeroVo>();
    // Three teams are on the screen at once, so the team comes from the tapped slot, not from a
    // shown pairing.
    WorkingTeams::Replace(currentCellIcon->pos, currentCellIcon, currentHeroVo);
    ShowView({});
    Panels().Destroy(PANEL_ID::WeiMianZhanTiaoZhanHeroSelectPanel);
}
