/*
 * Lists the bag's pieces in rows, lets boxes and taps fill a selection, and asks the server to
 * smelt it. The selection lives in the UI data and is shared with the cells, which read it again
 * on `RongLianEquipChange`. Smelting runs from AskToSmelt, sometimes through a confirmation, to
 * ConfirmOk, and after a delay to SendPkt; `click` is true during that delay. `allEquips` keeps
 * the shown order between updates of the bag, so the list does not jump while the player works in
 * it. The sheet around the list has a resting and a raised height, and FitList makes the list's
 * window follow.
 */
#include "client/equip/forge/RongLianEquip.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/localStorage.h"
#include "client/equip/EquipRules.h"
#include "client/equip/forge/RongLianEquipSelectBar.h"
#include "client/equip/wearing/BagOrder.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

#include <tuple>

namespace {
constexpr const char* BoxesKey = "ronglianSelected1";
constexpr int BoxesTickedAtFirst = 2;
constexpr int RebirthsForLastBox = 5;
constexpr int MinRows = 5;
constexpr int PiecesInRequest = 101;
constexpr float BurnSeconds = 0.75f;

// A reference, so that an assignment to it replaces the shared list itself.
RefList<EquipVo>& Selection() { return Data().uiData->rongLianSelectEquips; }

/// The pieces without those that are gone or were locked meanwhile.
RefList<EquipVo> Smeltable(RefList<EquipVo> pieces) {
    // Two differences make an intersection: of A, B and C, with B no longer fit for smelting,
    // `unfit` is B, and A and C remain.
    RefList<EquipVo> unfit = BagOrder::Without(pieces, Data().equipModel->GetCanRongLianEquip());
    return BagOrder::Without(pieces, unfit);
}
}

void RongLianEquip::OnCreate() {
    btnOpen->Active(true);
    btnClose->Active(false);
    ShowEquip = true;
    for (const auto& box : {box1, box2, box3, box4, box5, box6, box7}) {
        // The count grows as boxes are added: box1 sees 0 and box2 sees 1, so both start ticked,
        // while box3 sees 2 and does not.
        box->Selected(boxes->Count() < BoxesTickedAtFirst);
        box->callback = Bind(this, &RongLianEquip::OnSelect);
        boxes->Add(box);
    }
    box7->GetNode()->Active(StageRules::Rebirths() >= RebirthsForLastBox);
    RestoreBoxes();
    OnClick(Bind(this, &RongLianEquip::ClickBtn), btnRongLian, btnSort, btnOpen, btnClose);
    listening.Add(GameEventTypeDefine::EquipPackageUpdate, Bind(this, &RongLianEquip::ShowView));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &RongLianEquip::UpdateInfo));
    tp->ResetToBeginning();
    th->ResetToBeginning();
    // When the sheet unfolds, the window grows only after the movement has ended. Folding does not
    // wait for this; Expand calls FitList itself.
    th->SetOnFinished(Bind(this, &RongLianEquip::FitList));
}

void RongLianEquip::OnStart() {
    // Must be measured before FillScreen changes `th->from`. A sheet of 500 with a list of 460
    // gives 40, which FitList later takes off either height of the sheet.
    listMargin = th->from - Number::ToInt(myscroller->panel->Height());
    FillScreen();
    OnSelect(0);
    ShowView({});
}

void RongLianEquip::OnLateFrame() { FillScreen(); }

// ---- the boxes

/// The device keeps the choice of the last role only.
void RongLianEquip::RestoreBoxes() {
    std::vector<std::string> fields = Text::Split(localStorage::getItem(BoxesKey), "|");
    if (fields.empty() || fields.front() != Data().roleVo->roleId) return;
    // Field 0 is the role, so box i reads field i + 1. The role and four flags make five fields:
    // four boxes are set, and the others keep their first state.
    for (int i = 0; i < std::min(boxes->Count(), static_cast<int>(fields.size()) - 1); ++i)
        boxes->At(i)->Selected(fields[static_cast<size_t>(i) + 1] == "True");
}

void RongLianEquip::StoreBoxes() {
    std::string stored = Data().roleVo->roleId;
    // RestoreBoxes compares with exactly "True", so the spelling must stay the same in both
    // methods.
    for (const Ref<SelfCheckBox>& box : *boxes) stored += box->Selected() ? "|True" : "|False";
    localStorage::setItem(BoxesKey, stored);
}

void RongLianEquip::OnSelect(int) {
    // While pieces burn, a change of the boxes neither replaces the selection nor gets stored.
    if (click) return;
    Selection() =
        Data().equipModel->GetRongLianEquip(box1->Selected(), box2->Selected(), box3->Selected(), box4->Selected(),
                                            box5->Selected(), box6->Selected(), box7->Selected());
    // The cells read the selection when this event arrives, so it has to follow the assignment.
    Events().CallEvent(GameEventTypeDefine::RongLianEquipChange, {});
    StoreBoxes();
}

// ---- the list

void RongLianEquip::UpdateInfo(Value) { txtRongLian->SetText(Number::ToText(Data().roleVo->ronglian)); }

void RongLianEquip::ShowView(Value update) {
    UpdateInfo({});
    // The essence is brought up to date even while the list stands still.
    if (!ShowEquip) return;
    // An empty list is built and sorted from scratch. A filled one only takes in what changed, and
    // only if there is a payload; otherwise its rows are just drawn again.
    if (allEquips->IsEmpty()) {
        allEquips = EquipRules::Known(Data().equipModel->items);
        allEquips->Sort([this](const Ref<EquipVo>& a, const Ref<EquipVo>& b) { return SortEquipDesc(a, b); });
    } else if (!update.IsNone()) {
        FollowBag();
    }
    ShowRows(ifUp ? Vector2() : myscroller->panel->ClipOffset());
    ifUp = false;
}

/// New pieces go to the front, the latest first. Comparing with the bag also makes up for updates that were passed
/// over.
void RongLianEquip::FollowBag() {
    RefList<EquipVo> bag = Data().equipModel->items;
    // With C, A shown and a bag of A, B, D, the new pieces B, D turn into D, B. The kept A follows
    // and C drops out, which gives D, B, A.
    RefList<EquipVo> shown = EquipRules::Known(BagOrder::Without(bag, allEquips));
    shown->Reverse();
    shown->AddAll(BagOrder::Kept(allEquips, bag));
    allEquips = shown;
    Selection() = BagOrder::Kept(Selection(), bag);  // a relink replaces all records
}

void RongLianEquip::ShowRows(Vector2 place) {
    myscroller->Remove();
    GridRows::Add(myscroller, "UI/EquipPanel/RongLianEquipSelectBar", allEquips, RongLianEquipSelectBar::Columns,
                  MinRows, myscroller);
    myscroller->MoveToOffset(place);
}

int RongLianEquip::SortEquipDesc(Ref<EquipVo> a, Ref<EquipVo> b) {
    // Tuples compare from left to right and the smaller comes first: unlocked before locked, then
    // the lower colour, then new before old. Among new pieces the index is negated, so index 7
    // (-7) stands before index 3 (-3). Old pieces share 0 here, and their ties go to AITool.
    auto rank = [](const Ref<EquipVo>& piece) {
        return std::tuple(piece->suo, piece->GetTemplate()->color, !piece->newEquip,
                          piece->newEquip ? -piece->index : 0);
    };
    auto first = rank(a), second = rank(b);
    return first == second ? AITool::SortEquipDesc(a, b) : first < second ? -1 : 1;
}

void RongLianEquip::Expand(bool expanded) {
    tp->Play(expanded);
    th->Play(expanded);
    btnOpen->Active(!expanded);
    btnClose->Active(expanded);
    // FitList tells the two states apart by `btnClose`, so the buttons must be switched before
    // this call.
    if (!expanded) FitList();
}

/// The notch can change at any time; the sheet folds then.
void RongLianEquip::FillScreen() {
    // Only the part not yet added counts. If `above` lies at 60 and 40 were added before, `more`
    // is 20; the next frame then finds 0 and leaves. A negative value shrinks the sheet again.
    int more = above ? Number::ToInt(GetNode()->ToLocal(above->WorldPosition()).y) - added : 0;
    if (more == 0) return;
    added += more;
    // Both ends move by the same amount, so the way the sheet travels keeps its length.
    for (Vector3* place : {&tp->from, &tp->to}) place->y += static_cast<float>(more);
    for (int* height : {&th->from, &th->to}) *height += more;
    tp->ResetToBeginning();
    th->ResetToBeginning();
    Expand(false);
}

void RongLianEquip::FitList() {
    Ref<ClipPanel> window = myscroller->panel;
    float height = static_cast<float>((btnClose->Active() ? th->to : th->from) - listMargin);
    // Usually nothing has changed, and the rows need not be made again.
    if (height == window->Height()) return;
    // Read before the rows are removed, to bring the list back to the same spot afterwards.
    Vector2 place = window->ClipOffset();
    myscroller->Remove();
    // The upper edge stays.
    window->BaseClipRegion({0, (window->Height() - height) / 2, window->Width(), height});
    myscroller->Resize();
    ShowRows(place);
}

// ---- smelting

void RongLianEquip::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnOpen || clicked == btnClose) {
        Expand(clicked == btnOpen);
    } else if (clicked == btnSort) {
        // The empty list makes ShowView sort the whole bag anew.
        allEquips->Clear();
        ShowView({});
    } else if (clicked == btnRongLian) {
        AskToSmelt();
    }
}

void RongLianEquip::AskToSmelt() {
    if (click) return;
    // Pieces may have been locked or lost since they were selected, so the selection is checked
    // before the player is asked about it.
    Selection() = Smeltable(Selection());
    if (Selection()->IsEmpty()) return;
    bool holdsFine = Any(
        Selection(), [](const Ref<EquipVo>& piece) { return piece->GetTemplate()->color >= EquipRules::FineQuality; });
    if (holdsFine) Confirm(Tr("diwupi0123"), Bind(this, &RongLianEquip::ConfirmOk));
    else ConfirmOk({});
}

void RongLianEquip::ConfirmOk(Value) {
    AudioManager::instance->PlayYinXiao("16_SmelteEquipment");
    Events().CallEvent(GameEventTypeDefine::ShowRongLianEft, {});
    // A copy: taps go on changing the selection while these burn.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &RongLianEquip::SendPkt), BurnSeconds, Selection()->Copy(),
                                          GetNode());
    // Holds back a second request and the boxes until SendPkt runs. `ifUp` waits longer: the next
    // drawing of the list uses it up.
    click = true;
    ifUp = true;
}

void RongLianEquip::SendPkt(Value chosen) {
    click = false;
    // Checked once more, because the bag can change during the delay and the confirmation. Smelted
    // pieces stay in `allEquips` until an update of the bag reaches ShowView.
    RefList<EquipVo> pieces = Smeltable(chosen.As<List<Ref<EquipVo>>>());
    for (const Ref<List<int>>& batch : *EquipRules::Batches(pieces, PiecesInRequest)) Send<EquipRongLianPacket>(batch);
    Selection() = NewList();
    // Should the server refuse, no piece is left looking selected.
    Events().CallEvent(GameEventTypeDefine::RongLianEquipChange, {});
}
