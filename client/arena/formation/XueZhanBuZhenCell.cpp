/*
 * Connects the blood war's rows with the list of heroes beside them. A tap on a list cell opens
 * its buttons, which offer the hero to the `BloodWar` teams or open his `HeroPanel`; a slot can
 * take its hero out or open the same panel. Cells and slots know nothing of each other:
 * `BuZhenClick`, `ClickStage` and `XueZhanBuZhenUpdate` keep them in step.
 */
#include "client/arena/formation/XueZhanBuZhenCell.h"

#include "client/arena/formation/FillCells.h"
#include "client/arena/formation/WarTeams.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int TutorialHeroTapped = 34;
// Indexed by the template's `type`: 2 gives "xuezhan1 (41)", and 0 shows no mark.
constexpr const char* ClassMarks[] = {"", "xuezhan1 (42)", "xuezhan1 (41)", "xuezhan1 (40)"};

// The layer is worked out from the formation panel's id, so the hero panel comes above it. Returns
// null if the panel did not open, which callers must allow for.
Ref<HeroPanel> OpenHeroPanel(const Ref<HeroVo>& hero) {
    Ref<HeroPanel> panel =
        HeroPanel::OpenAbove(GlobalDefine::GetLayerIndex(static_cast<int>(PANEL_ID::XueZhanBuZhenPanel)));
    if (panel) panel->Create(hero, -1, true, 0);
    return panel;
}
}

// ---- the slot

void XueZhanBuZhenCellIcon::OnStart() {
    WarSlotIcon::OnStart();
    ::OnClick(Bind(this, &XueZhanBuZhenCellIcon::BtnClick), btnXiaZhen, btnPeiYang);
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &XueZhanBuZhenCellIcon::UpdateBuZhen));
    listening.Add(GameEventTypeDefine::ClickStage, Bind(this, &XueZhanBuZhenCellIcon::ClickStage));
    ClickStage({});
}

// Redraws the hero the slot already has; it does not read the team again.
void XueZhanBuZhenCellIcon::UpdateBuZhen(Value) { Show(); }

void XueZhanBuZhenCellIcon::ClickStage(Value) {
    btnXiaZhen->Active(false);
    btnPeiYang->Active(false);
}

void XueZhanBuZhenCellIcon::BtnClick(Ref<Node> clicked) {
    ClickStage({});
    // Also rules out an empty slot, so `RemoveHero` and the hero panel can use `nowHero` without a
    // test of their own.
    if (!MayMove()) return;
    if (clicked == btnXiaZhen) RemoveHero();
    else if (clicked == btnPeiYang) OpenHeroPanel(nowHero);
}

void XueZhanBuZhenCellIcon::RemoveHero() {
    // The main hero must stay in the formation; the player gets a message instead.
    if (nowHero->isMainRole) return Tip(Tr("diqipi0026"));
    // Empties the working copy only. `nowHero` stays until somebody calls `Create` again, which is
    // why the update is posted next.
    WarTeams::BloodWar()->Put(Ref<WarSlotIcon>(this), nullptr);
    Events().CallEvent(GameEventTypeDefine::XueZhanBuZhenUpdate, this);
}

// ---- the hero of the list

void XueZhanBuZhenCell::OnStart() {
    WarHeroCell::OnStart();
    OnClick(Bind(this, &XueZhanBuZhenCell::BtnClick), btnPeiYang, btnShangZhen);
    // `BuZhenClick` comes from whichever cell opens its buttons, so the one opened before closes.
    listening.Add({GameEventTypeDefine::BuZhenClick, GameEventTypeDefine::ClickStage},
                  Bind(this, &XueZhanBuZhenCell::UpdateClick));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &XueZhanBuZhenCell::UpdateLock));
}

void XueZhanBuZhenCell::Show() {
    WarHeroCell::Show();
    // A cell is drawn again for other heroes, so buttons opened for the last one must not stay.
    UpdateClick({});
    UpdateLock({});
    imgTanSuoZhong->Active(nowHero && Data().tansuoModel->HaveHero(nowHero->index));
    groupNew->Active(nowHero && nowHero->newHero);
    Ref<StaticHeroVo> row = Row();
    // A `type` outside 0 to 3 would read past the table; such a hero gets no mark.
    bool marked = row && row->type >= 0 && row->type < std::ssize(ClassMarks);
    typeImage->SpriteName(marked ? ClassMarks[row->type] : "");
}

void XueZhanBuZhenCell::UpdateClick(Value) {
    btnPeiYang->Active(false);
    btnShangZhen->Active(false);
}

void XueZhanBuZhenCell::UpdateLock(Value) { imgSuo->Active(nowHero && nowHero->suo); }

void XueZhanBuZhenCell::BtnClick(Ref<Node> clicked) {
    if (!nowHero) return;
    if (clicked == btnShangZhen) OfferUnlessPlaced(WarTeams::BloodWar(), "diqipi0023");
    else if (clicked == btnPeiYang) Train();
    else OpenButtons();
}

void XueZhanBuZhenCell::OpenButtons() {
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, TutorialHeroTapped);
    // Cleared on the hero, not just in the picture, so that the next `Show` keeps the mark hidden.
    nowHero->newHero = false;
    groupNew->Active(false);
    // This cell listens too and hides its own buttons on the event, so they can be shown only
    // after it.
    Events().CallEvent(GameEventTypeDefine::BuZhenClick, this);
    btnPeiYang->Active(!HoldsMaterial());
    btnShangZhen->Active(!HoldsMaterial());
    Events().CallEvent(GameEventTypeDefine::UpdateScrollV, GetNode());
}

void XueZhanBuZhenCell::Train() {
    Panels().Destroy(PANEL_ID::XueZhanBuZhenPanel);
    // The callback is static and so needs no cell: the formation panel was destroyed a line
    // earlier and is created anew when the hero panel ends.
    if (Ref<HeroPanel> panel = OpenHeroPanel(nowHero)) panel->endCall = &XueZhanBuZhenCell::ReopenFormation;
}

void XueZhanBuZhenCell::ReopenFormation() { Panels().Create(PANEL_ID::XueZhanBuZhenPanel); }

void XueZhanBuZhenBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    FillCells(data, cell1, cell2, cell3, cell4);
}
