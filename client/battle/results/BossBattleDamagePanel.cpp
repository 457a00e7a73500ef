/*
 * Lists the damage and healing of every hero of one side, with a selector to switch sides.
 * CreateXueZhanInfo collects the heroes and names of both, RadioChangeHandler picks one side, and
 * CreateInfo rebuilds the scroller. Each row travels as a list of three values, which
 * BossDamageBar unpacks by position.
 */
#include "client/battle/results/BossBattleDamagePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// Joins the fighters with both bench rows in a new list, leaving the battle's own lists as they
// are.
RefList<BattleHero> AllOf(const BattleRole& side) {
    RefList<BattleHero> all = NewList();
    for (const RefList<BattleHero>& part : {side.heros, side.qianpais, side.houpais})
        for (const Ref<BattleHero>& hero : *part) all->Add(hero);
    return all;
}

// Returns 0 when nobody has done anything, which avoids a division by zero.
float Share(int64_t value, int64_t best) { return best > 0 ? static_cast<float>(value) / static_cast<float>(best) : 0; }
}

void BossDamageBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    Ref<List<Value>> fields = data.As<List<Value>>();
    max = fields->At(0).Convert<int64_t>();
    role = fields->At(1).As<BattleHero>();
    if (!role) return;
    HeroLook::ShowTemplate(heroIcon, role->templeteId);
    barDamage->FillAmount(Share(role->damage, max));
    barHealth->FillAmount(Share(role->recover, max));
    txtDamage->SetText(AITool::SplitNumber(role->damage));
    txtHealth->SetText(AITool::SplitNumber(role->recover));
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(role->templeteId);
    // The main role shows the player's name sent along in the row, not a name from the hero table.
    txtName->SetText(role->templeteId == HeroDefine::MainRole ? fields->At(2).ToText() : row ? row->heroName : "");
    if (role->templeteId == HeroDefine::MainRole) heroIcon->imgColor->GetNode()->Active(false);
}

void BossBattleDamagePanel::SuperAwake() {
    selectGroup->callBack = Bind(this, &BossBattleDamagePanel::RadioChangeHandler);
    nowName = Literal(Data().roleVo->roleName);
}

void BossBattleDamagePanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

void BossBattleDamagePanel::CreateXueZhanInfo(Ref<BattleModel> battle) {
    role1 = AllOf(*battle->attacker);
    role2 = AllOf(*battle->defencer);
    for (const Ref<Label>& name : {name0, name00}) name->SetText(Literal(battle->attacker->roleName));
    for (const Ref<Label>& name : {name1, name10}) name->SetText(Literal(battle->defencer->roleName));
    ifXueZhan = true;
    selectGroup->SetIndex(0);
    // Builds the first list directly, so it doesn't depend on SetIndex calling back.
    RadioChangeHandler(0);
}

void BossBattleDamagePanel::RadioChangeHandler(int index) {
    if (index != 0 && index != 1) return;
    // The name is read back from the label, so the labels must be filled before this runs.
    nowName = (index == 0 ? name0 : name1)->GetText();
    CreateInfo(index == 0 ? role1 : role2);
}

void BossBattleDamagePanel::CreateInfo(RefList<BattleHero> fighters) {
    group->Active(ifXueZhan);
    groupScroller->Position({0, ifXueZhan ? 0.0f : 46.0f, 0});
    role = fighters;
    int64_t best = 0, total = 0;
    for (const Ref<BattleHero>& hero : *role) {
        // Damage and healing share one scale across the side: with a best of 800, 800 damage fills
        // its bar and 200 healing fills a quarter. The total counts damage alone.
        best = std::max({best, hero->damage, hero->recover});
        total += hero->damage;
    }
    // Clears the bars of the side shown before; otherwise the new ones would join them.
    scroller->Remove();
    for (const Ref<BattleHero>& hero : *role) {
        Ref<List<Value>> data = NewList();
        // The order is a contract with BossDamageBar::Create, which reads the best value at 0, the
        // hero at 1 and the name at 2.
        for (const Value& field : {Value(best), Value(hero), Value(nowName)}) data->Add(field);
        scroller->AddChild("UI/BossBattle/BossDamageBar", data);
    }
    scroller->Init();
    damage->SetText(AITool::ZipNumber(total));
}
