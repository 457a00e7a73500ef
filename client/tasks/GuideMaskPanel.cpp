/*
 * Shows one tutorial row at a time and detects when the player has done it. A row method clears
 * its predecessor through Begin, then lifts a button, cuts a hole, or waits for a panel or a
 * formation reply. The handlers compare what happened with the current row and end in Complete,
 * which hands control back to GuideManager. Stop puts a lifted button back and forgets the row,
 * and may run several times, since both closing hooks call it.
 */
#include "client/tasks/GuideMaskPanel.h"

#include "client/config/StaticGuidePool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideAreaMask.h"
#include "client/tasks/GuideDefine.h"
#include "client/tasks/GuideIconFlyPanel2.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "engine/figure/Figure.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Touches.h"

namespace {
/// In place of a bubble's position.
constexpr int ArrowToRight = -2, ArrowToLeft = -3;
/// So long the second tap of a quick double one is still to come, in seconds.
constexpr float DoubleTap = 0.4f;

Vector3 PlaceOf(const StaticGuideVo& row) { return {static_cast<float>(row.px), static_cast<float>(row.py), 0}; }

/// Who stands in the first or the second slot of a formation row.
int HeroInSlot(const StaticGuideVo& row, int which) { return Data().buzhenVo->poses->At(row.param->At(which)); }

bool IsAwaited(const Value& panel, const StaticGuideVo& row) {
    Ref<BasePanel> told = panel.As<BasePanel>();
    return told && told->intPanelId == row.param->At(0);
}
}

void GuideMaskPanel::SuperAwake() {
    SetBlank();
    // These stay attached through all rows; blPnClose, blPnOpen and the row's type decide whether
    // an event matters.
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &GuideMaskPanel::OnPnClose));
    listening.Add(GameEventTypeDefine::PnOpen, Bind(this, &GuideMaskPanel::OnPnOpen));
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &GuideMaskPanel::OnBuZhen));
}

void GuideMaskPanel::RemovePanel() { Stop(); }

void GuideMaskPanel::Remove() { Stop(); }

void GuideMaskPanel::SetBlank() {
    for (const Ref<Node>& part : {buZhenMoveLtoR, buZhenMoveRtoL, groupGuideTipL, groupGuideTipR, guideBtnMask,
                                  guideAreaMask->GetNode(), guideBuZhenMask, objGuangQuan})
        part->Active(false);
    // The blocker is on by default, so between rows the screen takes no touches; rows that need a
    // free screen switch it off.
    colliderObj->Active(true);
}

bool GuideMaskPanel::Begin(Ref<StaticGuideVo> row) {
    // GuideManager may run the same row again, and a restart would throw away what it has set up.
    if (row == nowGuideVo) return false;
    Stop();
    nowGuideVo = row;
    // It reads the anchor from nowGuideVo, so the row must be set first.
    GetAnchorOffset();
    return true;
}

void GuideMaskPanel::Stop() {
    Listener::RemoveEveryClick(Bind(this, &GuideMaskPanel::OnAreaClick));
    blPnClose = blPnOpen = false;
    nowGuideVo = nullptr;
    ResetGuideBtn();
}

void GuideMaskPanel::Complete() {
    completedAt = Clock::Time();
    // GoNextGuide can start the next row before it returns, so a Stop after it would tear that row
    // down.
    Stop();
    GuideManager::Instance()->GoNextGuide();
}

bool GuideMaskPanel::IsSpeaking() { return groupGuideTipL->Active() || groupGuideTipR->Active(); }

void GuideMaskPanel::GetAnchorOffset() {
    // The distance is worked out once and reused for later rows. Anchor 1 adds it, -1 subtracts it
    // and other values leave the place as it is.
    if (anchorOffsetY == NotComputed) {
        int height = Number::ToInt(Screen::ActiveHeight());
        anchorOffsetY = static_cast<float>(height < 1442 ? height / 2 - Screen::DesignHeight / 2 : 80);
    }
    const int anchor = nowGuideVo->guideTipPosAnchor;
    anchorOffset = {0, anchor == 1 ? anchorOffsetY : anchor == -1 ? -anchorOffsetY : 0, 0};
}

void GuideMaskPanel::SetGuideTip() {
    const int position = nowGuideVo->guideTipPos;
    if (position == ArrowToRight || position == ArrowToLeft) {
        Ref<Node> arrow = position == ArrowToRight ? buZhenMoveLtoR : buZhenMoveRtoL;
        arrow->Active(true);
        arrow->Position(PlaceOf(*nowGuideVo) + anchorOffset);
    }
    // Negative values are not indices into tsPos; apart from the two arrows they show no tip.
    if (position < 0) return;
    const Vector3 place = tsPos->At(position)->Position();
    // The sign of x picks the bubble: at x = 120 the right one, at 0 or below the left one.
    const bool right = place.x > 0;
    Ref<Node> group = right ? groupGuideTipR : groupGuideTipL;
    group->Active(true);
    group->Position(place + anchorOffset);
    (right ? animR : animL)->Play("xinshouyindao", true);
    (right ? txtGuideTipR : txtGuideTipL)->SetText(nowGuideVo->desc);
    objGuangQuan->Active(nowGuideVo->guideType == GuideDefine::ClickBtn);
}

// ---- button rows

void GuideMaskPanel::AddGuideBtn(Ref<GuideBtnInfo> info, Ref<StaticGuideVo> row) {
    // The second check covers the time while the icon still flies: starting over would close the
    // notice and play it again.
    if (info->active || info == nowGuideBtnInfo) return;
    Stop();  // the row's button may have been replaced
    Begin(row);
    guideBtnMask->Active(true);
    // Set before the notice is created, since that may close at once and call SetGuideBtn.
    nowGuideBtnInfo = info;
    auto notice = row->flyId < 0 ? nullptr : Panels().Open<GuideIconFlyPanel2>();
    if (notice) notice->Create(row, Bind(this, &GuideMaskPanel::SetGuideBtn));
    else SetGuideBtn();
}

void GuideMaskPanel::SetGuideBtn() {
    // Stopping a row also closes its notice, whose callback then lands here with no button set;
    // the button's own panel may also have closed during the flight.
    if (!nowGuideBtnInfo || nowGuideBtnInfo->active || GuideManager::IsLeaving(nowGuideBtnInfo->btn)) return;
    Ref<Node> btn = nowGuideBtnInfo->btn;
    nowGuideBtnInfo->active = true;
    sorters = btn->GetBelow<SelfRenderQueueSorter>();
    // Parent and sibling place are noted before the move, as ResetGuideBtn needs them to put the
    // button back.
    lastBtnParent = btn->Parent();
    lastBtnPlace = btn->Place();
    Listener::Of(btn)->AddClick(Bind(this, &GuideMaskPanel::OnGuideClick));
    MoveButton(btn, liftedGroup);
    FollowButton();
    SetGuideTip();
}

void GuideMaskPanel::ResetGuideBtn() {
    SetBlank();
    // Cleared before anything is closed, so a callback from the notice finds no button to lift.
    Ref<GuideBtnInfo> info = std::exchange(nowGuideBtnInfo, nullptr);
    Ref<Node> parent = std::exchange(lastBtnParent, nullptr);
    if (!info) return;
    // A button that was not lifted yet is still where it belongs, so just the notice has to go.
    if (!std::exchange(info->active, false)) return Panels().Destroy(PANEL_ID::GuideIconFlyPanel2);
    if (Ref<Node> btn = info->btn) {
        Listener::Of(btn)->RemoveClick(Bind(this, &GuideMaskPanel::OnGuideClick));
        if (parent) {
            MoveButton(btn, parent);
            // Siblings may have gone meanwhile: a button from place 5 in a parent that now has 4
            // children goes to place 3.
            btn->Place(std::min(lastBtnPlace, parent->ChildCount() - 1));
        } else {
            // Its old parent is gone, and otherwise it would stay behind in the mask.
            btn->Destroy();
        }
        // Its panel closed without it, and must not act twice.
        if (GuideManager::IsLeaving(btn))
            for (const Ref<TouchArea>& area : *btn->GetBelow<TouchArea>()) area->Enabled(false);
    }
    sorters->Clear();
}

void GuideMaskPanel::MoveButton(Ref<Node> btn, Ref<Node> parent) {
    // The sorters leave before the parent changes and register again under the new one. Some may
    // have been destroyed since they were collected.
    for (const Ref<SelfRenderQueueSorter>& sorter : *sorters)
        if (sorter) sorter->Unregister();
    btn->Parent(parent);
    // Widgets look for the panel that draws them when they are shown.
    btn->Active(false);
    btn->Active(true);
    for (const Ref<SelfRenderQueueSorter>& sorter : *sorters)
        if (sorter) sorter->Register();
}

void GuideMaskPanel::OnLateFrame() {
    FollowButton();
    // After a row completed at 10.0 the blocker stays until 10.4 and then frees the hole.
    if (guideAreaMask->GetNode()->Active()) colliderObj->Active(Clock::Time() < completedAt + DoubleTap);
}

/// The button stays over its place, also while its panel slides in or the town scrolls.
void GuideMaskPanel::FollowButton() {
    if (!lastBtnParent || !nowGuideBtnInfo->btn) return;
    const Vector3 theirs = lastBtnParent->WorldScale(), own = GetNode()->WorldScale();
    liftedGroup->WorldPosition(lastBtnParent->WorldPosition());
    // The group takes on the old parent's world scale: with 0.5 there and 0.25 here it is scaled
    // by 2, so the button's local position and size still fit.
    liftedGroup->Scale({theirs.x / own.x, theirs.y / own.y, 1});
    Ref<Node> btn = nowGuideBtnInfo->btn;
    Ref<Widget> widget = btn->Get<Widget>();
    const Vector2 middle = widget ? widget->Middle() : Vector2();
    // The ring goes to the widget's middle, which need not be the node's own position.
    objGuangQuan->WorldPosition(btn->ToWorld({middle.x, middle.y, 0}));
}

void GuideMaskPanel::OnGuideClick(Ref<Node>) {
    if (nowGuideBtnInfo) Complete();
}

// ---- the other rows

void GuideMaskPanel::PanelClose(Ref<StaticGuideVo> row) {
    if (!Begin(row)) return;
    // A feature's notice comes only once, and the player may have looked in before he was led there.
    constexpr int Notice = static_cast<int>(PANEL_ID::OpenTipPanel);
    if (row->param->At(0) == Notice && !Panels().HadOpenPanel(Notice)) return Complete();
    // The player needs the screen to work in the panel and close it.
    colliderObj->Active(false);
    blPnClose = true;
}

void GuideMaskPanel::OnPnClose(Value panel) {
    // The flag is tested first: Stop clears it together with nowGuideVo, so a set flag means there
    // is a row to read.
    if (blPnClose && IsAwaited(panel, *nowGuideVo)) Complete();
}

/// A button acts before its row completes, so the panel that it opens may be there already.
void GuideMaskPanel::PanelOpen(Ref<StaticGuideVo> row) {
    if (!Begin(row)) return;
    // Set before the check below, because OnPnOpen ignores panels without it.
    blPnOpen = true;
    if (Ref<Node> open = Panels().GetPanelById(row->param->At(0))) OnPnOpen(open->Get<BasePanel>());
}

void GuideMaskPanel::OnPnOpen(Value panel) {
    // A param of 0 names no panel, so such a row is not completed by one opening.
    if (blPnOpen && nowGuideVo->param->At(0) != 0 && IsAwaited(panel, *nowGuideVo)) Complete();
}

/// The hole lies over the button that the row names, or else at the row's own place.
void GuideMaskPanel::AreaClick(Ref<StaticGuideVo> row) {
    if (!Begin(row)) return;
    Ref<Node> mask = guideAreaMask->GetNode();
    mask->Active(true);
    Ref<GuideBtnInfo> target = GuideManager::Instance()->ButtonOf(row);
    guideAreaMask->SetPosition(target ? mask->ToLocal(target->btn->WorldPosition()) : PlaceOf(*row) + anchorOffset,
                               row->param->At(0), row->param->At(1));
    Listener::AddEveryClick(Bind(this, &GuideMaskPanel::OnAreaClick));
    SetGuideTip();
}

/// The tap that completed the row before is told to everybody afterwards, and may have been the first of two.
void GuideMaskPanel::OnAreaClick(Ref<Node>) {
    // An active blocker means the double tap time is not over. The touch is converted to the
    // mask's local space, in which the hole is stored.
    if (!colliderObj->Active() && guideAreaMask->IfInArea(guideAreaMask->GetNode()->ToLocal(Touches::LastWorld())))
        Complete();
}

void GuideMaskPanel::BuZhenMove(Ref<StaticGuideVo> row) {
    constexpr int Height = 200;
    if (!Begin(row)) return;
    colliderObj->Active(false);
    lastIndex->Clear();
    // The heroes are noted before the player moves them, so OnBuZhen can recognise the swap.
    for (int which : {0, 1}) lastIndex->Add(HeroInSlot(*row, which));
    // The player has emptied both slots, and the mask would leave nobody to drag.
    if (lastIndex->At(0) == 0 && lastIndex->At(1) == 0) return Complete();

    // The dark parts begin 100 above and below the middle: with py 300 and no offset, at 400 and
    // 200.
    const Vector3 middle = Vector3(0, static_cast<float>(row->py), 0) + anchorOffset, up{0, Height / 2, 0};
    guideBuZhenMask->Active(true);
    tsBuZhenMaskU->Position(middle + up);
    tsBuZhenMaskD->Position(middle - up);
    tsBuZhenMaskC->GetNode()->Position(middle);
    tsBuZhenMaskC->Size(Screen::DesignWidth, Height);
    groupBuZhenGuide->Active(!row->desc.empty());
    txtBuZhenGuide->SetText(row->desc);
    SetGuideTip();
}

void GuideMaskPanel::OnBuZhen(Value) {
    if (!nowGuideVo || nowGuideVo->guideType != GuideDefine::BuZhenMove) return;
    // Both slots must have changed places: heroes 7 and 9 complete the row as 9 and 7, while
    // moving one of them elsewhere does not.
    if (HeroInSlot(*nowGuideVo, 0) == lastIndex->At(1) && HeroInSlot(*nowGuideVo, 1) == lastIndex->At(0)) Complete();
}
