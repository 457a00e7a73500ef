/*
 * Lets the player choose three heroes for a task, by hand or automatically, and send them off.
 * Create must find the task before OnStart, which moves a planned party into nowSelectHeros and
 * draws the view. ShowView rebuilds the grid on each server message, while ShowHero redraws only
 * what depends on the party. On closing, Remove writes a full party that was not sent back to the
 * plan.
 */
#include "client/team/dispatch/ZuDuiTaskInfoPanel.h"

#include "client/config/StaticZuDuiTaskPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/dispatch/DispatchRules.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/controls/WidgetAlign.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/DropItem.h"

namespace {
// Columns must equal the number of cells in a ZuDuiTaskHeroBar. Small collections are padded with
// blank places up to five rows.
constexpr int Columns = 5, LeastRows = 5;
// Indexed by hero type, so the order matters.
constexpr const char* TypeSprites[] = {"quan", "maoxianxiaodui (28)", "maoxianxiaodui (27)", "maoxianxiaodui (29)"};

std::string Plus(int amount) { return "+" + Number::ToText(amount); }

/// Single precision, as the server reckons.
int Percent(int percent, int amount) {
    // Converting before the division keeps the fraction: 50 percent of 150 is 0.5 * 150 = 75,
    // where whole numbers would give 50 / 100 = 0.
    return Number::ToInt(static_cast<float>(percent) / 100 * static_cast<float>(amount));
}
}

void ZuDuiTaskInfoPanel::Create(int taskId) {
    staticTaskVo = DispatchRules::Row(taskId);
    // Leaves taskVo unset, which OnStart and Remove take as the sign to do nothing.
    if (!staticTaskVo) return;
    taskVo = Data().zuDuiModel->GetTask(taskId);
    dropItem->Create(staticTaskVo->drop);
}

void ZuDuiTaskInfoPanel::OnStart() {
    if (!taskVo) return;
    Listener::Click click = Bind(this, &ZuDuiTaskInfoPanel::BtnClick);
    OnClick(click, btnRule, btnYiJian, btnPaiQuan);
    for (const Ref<HeroIcon>& slot : *heros) OnClick(click, slot);
    listening.Add(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Bind(this, &ZuDuiTaskInfoPanel::ShowView));
    // Comes before ShowView, because the cells turn planned heroes grey and would otherwise lock
    // this task's own party.
    TakeOverPlan();
    ShowView({});
}

void ZuDuiTaskInfoPanel::Remove() {
    // The same event is raised below; still listening, the panel would rebuild its view while
    // closing.
    listening.RemoveAll();
    if (!taskVo) return;
    WriteBackPlan();
    // Raised without a server message, so that listeners can take in the changed plan.
    Events().CallEvent(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, {});
}

void ZuDuiTaskInfoPanel::TakeOverPlan() {
    Ref<List<int>> planned = ZuDuiTaskTaskTempData::PartyOf(taskVo->taskId);
    if (!planned) return;
    nowSelectHeros->AddAll(DispatchRules::HeroesOf(planned));
    ZuDuiTaskTaskTempData::instance->ToolClearOneSel(taskVo->taskId);
    // Heroes the player no longer has were dropped by HeroesOf. A plan left with two of three is
    // given up entirely, and its entry is already gone.
    if (!HasParty()) nowSelectHeros->Clear();
}

void ZuDuiTaskInfoPanel::WriteBackPlan() {
    Ref<ZuDuiTaskTaskTempData> plan = ZuDuiTaskTaskTempData::instance;
    if (!plan) return;
    // Cleared even without a full party, so taking heroes out and closing the popup cancels the
    // plan.
    plan->ToolClearOneSel(taskVo->taskId);
    if (!HasParty()) return;
    Ref<List<int>> party = DispatchRules::IndexesOf(nowSelectHeros);
    // Takes these heroes out of other tasks' plans, also after sending, so none of them stays
    // planned twice.
    for (int index : *party) plan->ToolClearOneHero(index);
    // The three fixed places are valid because HasParty has checked the count above.
    if (!sent) plan->ToolThreeHeroId(taskVo->taskId, party->At(0), party->At(1), party->At(2));
}

bool ZuDuiTaskInfoPanel::HasParty() { return nowSelectHeros->Count() == DispatchRules::PartySize; }

void ZuDuiTaskInfoPanel::ShowView(Value) {
    // Every message brings new records of the tasks.
    if (Ref<ZuDuiTaskVo> latest = Data().zuDuiModel->GetTask(taskVo->taskId)) taskVo = latest;
    txtName->SetText(staticTaskVo->name);
    allHero = DispatchRules::FreeHeroes();
    // Highest score first. PickParty walks this same list, so the order also decides whom the
    // automatic choice prefers.
    allHero->Sort([this](const Ref<HeroVo>& a, const Ref<HeroVo>& b) { return Score(b) - Score(a); });
    CallBackFunctionWithObject choose = Bind(this, &ZuDuiTaskInfoPanel::ClickHero);
    scroller->Remove();
    // 7 heroes need two rows but get the least of five; 27 heroes need six.
    for (int row = 0; row < std::max(GridRows::Needed(allHero->Count(), Columns), LeastRows); ++row) {
        Ref<List<Value>> entry = NewList();
        // Row 1 covers heroes 5 to 9. Places past the last hero get an empty value, so the
        // callback and the party stay at places 5 and 6.
        for (int i = row * Columns; i < (row + 1) * Columns; ++i)
            entry->Add(i < allHero->Count() ? Value(allHero->At(i)) : Value());
        // The cells receive the list itself. Change nowSelectHeros in place and never assign a new
        // list, or the ticks would follow the old one.
        entry->AddAll(Pack(choose, nowSelectHeros));
        scroller->AddChild("UI/ZuDuiZhanPanel/ZuDuiTaskHeroBar", entry);
    }
    scroller->Init();
    ShowHero();
}

int ZuDuiTaskInfoPanel::Score(Ref<HeroVo> hero) {
    bool needed = taskVo->heroTypes->Contains(DispatchRules::TypeOfHero(hero->templateId));
    // With 10 for the hero's rarity and 20 for a type, a hero of a needed type scores 30, any
    // other of that rarity 10. Needs already met by the party are not considered.
    return DispatchRules::RarityBonus(staticTaskVo, hero->templateId) + (needed ? staticTaskVo->typeDamage : 0);
}

void ZuDuiTaskInfoPanel::ShowHero() {
    Ref<List<int>> templates =
        DispatchRules::IsOpen(taskVo) ? DispatchRules::TemplatesOf(nowSelectHeros) : taskVo->workHeroTemplateIds;
    ShowSlots(templates);
    ShowNeededTypes(templates);
    ShowEstimate(templates);
    align1->SetCenter(true, align1->space);
    align2->SetCenter(true, align2->space);
    // The grey look follows the party size, and Dispatch checks the size again.
    AITool::SetImgGrey(btnPaiQuan, !HasParty());
}

void ZuDuiTaskInfoPanel::ShowSlots(Ref<List<int>> templates) {
    for (int i = 0; i < heros->Count(); ++i) {
        Ref<HeroIcon> slot = heros->At(i);
        int templateId = i < templates->Count() ? templates->At(i) : 0;
        txtAdd->At(i)->SetText(Plus(DispatchRules::RarityBonus(staticTaskVo, templateId)) + " " + Tr("shijieboss0006"));
        // A sent party is known here by template only, while an open task shows the chosen heroes
        // themselves, so that BtnClick can find the hero in a touched slot.
        if (!DispatchRules::IsOpen(taskVo)) {
            BossMaps::ShowTemplate(slot, templateId);
            continue;
        }
        slot->simpleVo = nullptr;
        slot->CreateHeroVo(i < nowSelectHeros->Count() ? nowSelectHeros->At(i) : nullptr);
        slot->HideInfo();
    }
}

void ZuDuiTaskInfoPanel::ShowNeededTypes(Ref<List<int>> templates) {
    Ref<List<bool>> met = DispatchRules::TypesMet(taskVo, templates);
    // Bounded by both lists, as a task may need fewer or more types than there are sprites.
    for (int i = 0; i < std::min(needTypes->Count(), met->Count()); ++i) {
        int type = taskVo->heroTypes->At(i);
        // A type outside the table leaves the sprite as it was instead of reading past the array.
        if (type >= 0 && type < std::ssize(TypeSprites)) needTypes->At(i)->SpriteName(TypeSprites[type]);
        WidgetTool::Light(needTypes->At(i), met->At(i));
    }
}

void ZuDuiTaskInfoPanel::ShowEstimate(Ref<List<int>> templates) {
    int base = staticTaskVo->damage, bonus = DispatchRules::Bonus(taskVo, staticTaskVo, templates);
    int forTypes = DispatchRules::TypeBonus(taskVo, staticTaskVo, templates);
    bool open = DispatchRules::IsOpen(taskVo);
    // The rest after the types is the part for rarities: a bonus of 35 with 20 for types shows +15
    // and +20. These labels are blank once the task is no longer open, when the bonus appears in
    // the damage text instead.
    txtMyDamage0->SetText(open ? Plus(bonus - forTypes) : "");
    txtMyDamage1->SetText(open ? Plus(forTypes) : "");
    txtAllDamage->SetText(Tr("dishiwupi0814", Plus(forTypes)));
    int share = staticTaskVo->otherDamage;
    txtMyDamage->SetText(open ? Number::ToText(base) : DispatchRules::DamageText(base, bonus));
    // An open task shows the fixed share; otherwise the percentage applies to base and bonus
    // separately. A share of 50 with base 100 and bonus 40 reads "50 (+20)".
    txtTeamDamage->SetText(open ? Number::ToText(DispatchRules::TeamShare)
                                : DispatchRules::DamageText(Percent(share, base), Percent(share, bonus)));
}

void ZuDuiTaskInfoPanel::ClickHero(Value hero) {
    Ref<HeroVo> clicked = hero.As<HeroVo>();
    if (!clicked || !DispatchRules::IsOpen(taskVo)) return;
    // Found by index, since ShowView may have replaced the hero's object since he was chosen.
    int place = DispatchRules::IndexesOf(nowSelectHeros)->IndexOf(clicked->index);
    if (place >= 0) nowSelectHeros->RemoveAt(place);
    else if (!HasParty()) nowSelectHeros->Add(clicked);
    ShowHero();
}

void ZuDuiTaskInfoPanel::BtnClick(Ref<Node> clicked) {
    // The order matters: the rules open in any state, slots are told apart by their icon, and the
    // last two buttons work only on an open task.
    if (clicked == btnRule) {
        Panels().Create(PANEL_ID::ZuDuiTaskRulePanel);
    } else if (Ref<HeroIcon> slot = clicked->Get<HeroIcon>()) {
        if (!slot->heroVo) return;
        ClickHero(slot->heroVo);
        // Touched slots lie outside the grid, so the cells must be told to redraw their ticks.
        Events().CallEvent(GameEventTypeDefine::ZuDuiHeroSelect, {});
    } else if (!DispatchRules::IsOpen(taskVo)) Tip(Tr("dishisanpi0005"));
    else if (clicked == btnYiJian) PickParty();
    else if (clicked == btnPaiQuan) Dispatch();
}

void ZuDuiTaskInfoPanel::PickParty() {
    // The automatic choice discards the one made by hand. It can find fewer than three heroes, and
    // then the party still cannot be sent.
    nowSelectHeros->Clear();
    nowSelectHeros->AddAll(DispatchRules::PickParty(taskVo, allHero));
    ShowHero();
    Events().CallEvent(GameEventTypeDefine::ZuDuiHeroSelect, {});
}

void ZuDuiTaskInfoPanel::Dispatch() {
    if (!HasParty()) return Tip(Tr("dishisanpi0006"));
    Send<ZuDuiTaskPacket>(ZuDuiTaskPacket::START_TASK, taskVo->taskId, DispatchRules::IndexesOf(nowSelectHeros));
    // Set before the panel is destroyed, because WriteBackPlan reads it on closing and would
    // otherwise plan the sent party again.
    sent = true;
    Tip(Tr("juexing0006") + "！");
    Panels().Destroy(PANEL_ID::ZuDuiTaskInfoPanel);
}
