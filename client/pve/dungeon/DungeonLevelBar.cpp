/*
 * Draws and drives the unfolded row of a dungeon, while subclasses supply the data and the
 * packets. Create stores the kind and calls the subclass's Show, which hands its levels to
 * ShowLevels. A click is checked here before Attack or the sweep is called, and BeginFight then
 * locks the button until a redraw.
 */
#include "client/pve/dungeon/DungeonLevelBar.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
void PlaceBehind(const Ref<Node>& badge, const Ref<Label>& count, float gap) {
    // The label's right end is its middle plus half its width: middle 10 and width 40 give 30. It
    // goes through world space because the badge is positioned within its own parent.
    float end = count->Middle().x + static_cast<float>(count->Width()) / 2;
    float x = badge->Parent()->ToLocal(count->GetNode()->ToWorld({end, 0, 0})).x;
    badge->Position({x + gap, badge->Position().y, 0});
}
}

void DungeonLevelBar::Start(int message, PANEL_ID panel) {
    DungeonBar::OnStart();
    OnClick(Bind(this, &DungeonLevelBar::ClickBtn), btnAttack, btnSaoDang);
    listening.Add(message, Bind(this, &DungeonLevelBar::Show));
    guidePanel = static_cast<int>(panel);
    GuideManager::Instance()->AddGuideBtns(guidePanel, btnAttack);
}

void DungeonLevelBar::OnDestroy() {
    DungeonBar::OnDestroy();
    GuideManager::Instance()->RemoveGuideBtns(guidePanel, btnAttack);
}

void DungeonLevelBar::Create(Value kind) {
    // Must be set before Show, which looks up the dungeon by it.
    fubenType = kind.Convert<int>();
    Show({});
}

void DungeonLevelBar::ShowLevels(std::string word, int attackable, std::string nextDrop, int cleared,
                                 std::string clearedDrop) {
    next = attackable;
    AllowAttack({});
    // The lock is already released, but the old texts stay; ClickBtn ignores attacks and sweeps
    // while `next` is 0.
    if (next == 0) return Log::Warning(FillMarks("dungeon ^1 has no level ^2", {fubenType, level}));
    // The parameter `level` hides the field of that name.
    auto show = [&](int level, const std::string& drop, const Ref<Label>& name, const Ref<DropItem>& icon) {
        name->SetText(word + std::to_string(level));
        ShowReward(icon, drop);
    };
    show(next, nextDrop, txtNanDu, iconDrop);
    // At the top level a subclass may pass the cleared level again; then `next` equals `level` and
    // the mark stays off.
    txtFirst->Active(next > level);
    groupLast->Active(cleared != 0);
    if (cleared != 0) show(cleared, clearedDrop, txtNanDuLast, iconDropLast);
}

void DungeonLevelBar::ClickBtn(Ref<Node> clicked) {
    // Comes before the checks below, so attempts can be bought when none are left.
    if (clicked->Name() == "txtTime") return OfferAttempts(Bind(this, &DungeonLevelBar::OnBuyConfirm));
    if (next == 0) return;
    if (time <= 0) return Tip(Tr("diwupi0052"));
    if (clicked == btnAttack) Attack();
    else if (clicked == btnSaoDang) Confirm(Tr("dishiwupi0028"), Bind(this, &DungeonLevelBar::OnSaoDangConfirm));
}

void DungeonLevelBar::AllowAttack(Value) {
    attacking.Close();
    WidgetTool::SetTappable(btnAttack, true);
}

void DungeonLevelBar::BeginFight(std::string dungeonName) {
    Data().fubenhuodongNow = fubenType;
    WidgetTool::SetTappable(btnAttack, false);
    attacking.Open(Bind(this, &DungeonLevelBar::AllowAttack));
    Challenge::Begin(dungeonName + std::to_string(next));
}

void DungeonLevelBar::ShowBadges(bool doubled, float gap) {
    shuangbei0->Active(doubled);
    shuangbei1->Active(doubled);
    // Reads the width of the count, so the rewards must be filled in by ShowLevels first.
    PlaceBehind(shuangbei0, iconDrop->txtNum, gap);
    PlaceBehind(shuangbei1, iconDropLast->txtNum, gap);
}
