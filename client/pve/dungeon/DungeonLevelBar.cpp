#include "client/pve/dungeon/DungeonLevelBar.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
void PlaceBehind(const Ref<Node>& badge, const Ref<Label>& count, float gap) {
    float end = count->Middle().x + static_cast<float>(count->Width()) / 2;
    float x = badge->Parent()->ToLocal(count->GetNode()->ToWorld({end, 0, 0})).x;
    badge->Position({x + gap, badge->Position().y, 0});
}
}

void DungeonLevelBar::AllowAttack(Value) { WidgetTool::SetTappable(btnAttack, true); }

bool DungeonLevelBar::HasAttempt() {
    if (time <= 0) Tip(Tr("diwupi0052"));
    return time > 0;
}

void DungeonLevelBar::BeginFight(std::string questName) {
    Data().fubenhuodongNow = fubenType;
    WidgetTool::SetTappable(btnAttack, false);
    attacking.Open(Bind(this, &DungeonLevelBar::AllowAttack));
    Challenge::Begin(questName);
}

void DungeonLevelBar::ShowBadges(bool doubled, float gap) {
    shuangbei0->Active(doubled);
    shuangbei1->Active(doubled);
    PlaceBehind(shuangbei0, iconDrop->txtNum, gap);
    PlaceBehind(shuangbei1, iconDropLast->txtNum, gap);
}

void DungeonLevelBar::WarnOfMissingLevel() {
    Log::Warning(FillMarks("dungeon ^1 has no level ^2", {fubenType, level}));
}
