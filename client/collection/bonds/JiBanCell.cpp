/*
 * Shows one bond level of a hero and opens its story. Create sets the level, the hero and the
 * callback; Show derives the rest from the hero's jibanLevel and the player's points, and runs
 * again on ShowJiBanEft. A tap hides the cell's content while the story is open, and OnStoryClosed
 * brings it back and reports a newly opened level.
 */
#include "client/collection/bonds/JiBanCell.h"

#include "client/collection/bonds/HeroJiBanJuQingPanel.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr Color Locked = Color::Bytes(137, 137, 137), Opened = Color::Bytes(100, 228, 255);
}

int JiBanCell::NextCost(Ref<HeroVo> hero) {
    Ref<StaticHeroVo> row = hero->GetTemplate();
    if (!row) return 0;
    const int costs[] = {row->jiban1, row->jiban2, row->jiban3, row->jiban4};
    // jibanLevel is the number of levels already open, so it indexes the next price: at level 2
    // this is costs[2], which is jiban3. A level outside 0 to 3 costs 0.
    return hero->jibanLevel >= 0 && hero->jibanLevel < std::ssize(costs) ? costs[hero->jibanLevel] : 0;
}

void JiBanCell::OnStart() {
    for (const Ref<Node>& button : *btns) OnClick(Bind(this, &JiBanCell::BtnClick), button);
    listening.Add(GameEventTypeDefine::ShowJiBanEft, Bind(this, &JiBanCell::Show));
}

void JiBanCell::Create(int level, Ref<HeroVo> hero, Callback<void(int)> onOpened) {
    pos = level;
    nowHero = hero;
    cb = onOpened;
    Show({});
}

void JiBanCell::Show(Value) {
    Ref<StaticHeroVo> row = nowHero ? nowHero->GetTemplate() : nullptr;
    if (!row) return;
    Ref<StaticSkillVo> unlocked =
        pos < nowHero->skills->Count() ? SkillRules::RowOf(nowHero->skills->At(pos)) : nullptr;
    // Level pos goes with the skill at index pos, so the skill at index 0 is not shown by levels 1
    // to 4. A hero with too few skills leaves the label blank.
    skill->SetText(unlocked ? unlocked->skillName : "");
    bool opened = nowHero->jibanLevel >= pos;
    // Only the level right after the hero's own can light up: at level 1 that is the second cell,
    // given enough points.
    kejihuo->Active(pos == nowHero->jibanLevel + 1 && Data().roleVo->jiban >= NextCost(nowHero));
    WidgetTool::Light(bg, opened);
    txtAttribute->TextColor(opened ? Opened : Locked);
    txtAttribute->SetText(std::string(Text::Trim(BonusText(row))));
}

std::string JiBanCell::BonusText(Ref<StaticHeroVo> row) {
    const RefList<AttributeVo> first[] = {row->att1, row->att2, row->att3};
    // Levels 1 to 3 use att1 to att3; the fourth falls through to the line below, which also takes
    // zhujueAtt.
    if (pos >= 1 && pos <= std::ssize(first)) return AITool::GetAttribute(first[pos - 1], true);
    return AITool::GetAttributeAdd(row->att4, row->zhujueAtt, true);
}

void JiBanCell::BtnClick(Ref<Node>) {
    if (!nowHero) return;
    bool review = nowHero->jibanLevel >= pos;
    if (!review && Data().roleVo->jiban < NextCost(nowHero)) return Tip(Tr("diwupi0078"));
    auto story = Panels().Open<HeroJiBanJuQingPanel>();
    if (!story) return;
    // A locked cell tells the story of the hero's next level, not its own: a tap on the fourth
    // cell at level 1 begins level 2.
    story->Create(nowHero, review ? pos : nowHero->jibanLevel + 1, Bind(this, &JiBanCell::OnStoryClosed), review);
    // Hidden only after the panel has opened, because OnStoryClosed is what shows it again.
    groupCell->Active(false);
}

void JiBanCell::OnStoryClosed(Value answered) {
    groupCell->Active(true);
    // A retelling passes false. After a first telling the hero's level must match this cell's, or
    // there is nothing to celebrate.
    if (!answered.Convert<bool>() || nowHero->jibanLevel != pos) return;
    AudioManager::instance->PlayYinXiao("21_OpenJiBanSuccess");
    // The callback draws in HeroJiBanPanel, so it is skipped if that panel is gone.
    if (cb && Panels().GetPanelById(PANEL_ID::HERO_JIBAN_Panel)) cb(pos);
}
