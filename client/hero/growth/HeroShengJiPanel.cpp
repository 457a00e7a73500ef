/*
 * Feeds the hero in nowHero with EXP items or with other heroes; nowType says which of the two
 * pages is open. Chosen items sit in the shared uiData list and chosen heroes in Chosen(), and
 * changes to either end in Preview, which draws the gain and returns the levels. A click on the
 * feed button goes through the questions that apply and then sends one packet, with the request
 * opened just before. For items, OnPackage settles the feed once the bag holds fewer EXP units
 * than it did at sending.
 */
#include "client/hero/growth/HeroShengJiPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/AnsweredRequest.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/growth/HeroExp.h"
#include "client/hero/materials/ChosenItems.h"
#include "client/hero/materials/ShengJiItemBar.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/hero/materials/ShengJiSelectItem.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int ExpItemType = 14;
constexpr int Columns = 5, LeastRows = 4;
constexpr int LevelUpEffect = 0;
/// Lets the question before it close.
constexpr float QuestionPause = 0.2f;

RefList<PackageVo> ChosenEntries() { return Data().uiData->shengjiSelectItems; }
RefList<PackageVo> ExpStacks() { return Data().packageModel->GetItemByItemType(ExpItemType); }

// An item without a table row is worth 0, so it adds nothing to the preview and FillItems passes
// it over.
int64_t ExpOfOne(const Ref<PackageVo>& stack) {
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(stack->recordId);
    return item ? item->itemValue : 0;
}

int64_t UnitsInBag() {
    int64_t units = 0;
    RefList<PackageVo> stacks = ExpStacks();
    for (const Ref<PackageVo>& stack : *stacks) units += stack->num;
    return units;
}
}

void HeroShengJiPanel::OnCreate() {
    HeroGrowthPage::OnCreate();
    ResetItem();
}

void HeroShengJiPanel::OnStart() {
    HeroGrowthPage::OnStart();
    selectGroup->callBack = Bind(this, &HeroShengJiPanel::ChangeSelect);
    selectGroup->SetIndex(ItemsPage);
    // Called directly as well, so that the groups and the selection are set whether or not
    // SetIndex runs the callback.
    ChangeSelect(ItemsPage);
    ::OnClick(Bind(this, &HeroShengJiPanel::OnClick), btnShengJi, btnFangRu);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroShengJiPanel::OnRoleHeroInfo));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &HeroShengJiPanel::OnPackage));
    listening.Add(GameEventTypeDefine::ShengJiSelectItemDown, Bind(this, &HeroShengJiPanel::UpdateItem));
    FillSlots();
    ShowItem({});
}

void HeroShengJiPanel::OnDestroy() {
    // The chosen items belong to Data(), not to the panel, so they would still be there after it
    // is gone.
    ResetItem();
    ClearChosen();
    HeroGrowthPage::OnDestroy();
}

void HeroShengJiPanel::ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    // The hero is set first because ChangeSelect already runs UpdateItem, which previews against
    // it.
    nowHero = hero;
    this->cb = cb;
    BeginChoosing();
    selectGroup->SetIndex(ItemsPage);
    ChangeSelect(ItemsPage);
    ShowView();
}

void HeroShengJiPanel::ChangeHero(Ref<HeroVo> hero, Ref<Node> scrollHero, CallBackFunctionWithInt cb) {
    nowHero = hero;
    this->scrollHero = scrollHero;
    this->cb = cb;
    ShowView();
}

// Puts a new list in place instead of emptying the old one, so code that still holds the old list
// sees no change in it.
void HeroShengJiPanel::ResetItem() { Data().uiData->shengjiSelectItems = New<List<Ref<PackageVo>>>(); }

void HeroShengJiPanel::ChangeSelect(int page) {
    // Set before anything is redrawn, because SelectHero returns at once while this is ItemsPage.
    nowType = page;
    ResetItem();
    groupItem->Active(page == ItemsPage);
    groupHero->Active(page != ItemsPage);
    if (scrollHero) scrollHero->Active(page != ItemsPage);
    UpdateItem({});
    if (page == ItemsPage) return;
    ClearChosen();
    // Sent after ClearChosen, so that listeners find no hero chosen.
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, {});
}

// ---- drawing

void HeroShengJiPanel::ShowView() {
    if (!nowHero) return;
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    // One level above the main hero: with that hero at 40, FillItems aims at 41. Without a main
    // hero the aim is 0.
    maxFangRuLevel = mainRole ? mainRole->level + 1 : 0;
    ShowProgress();
    UpdateItem({});
    // Comes after UpdateItem because both draw the same preview bar. On the heroes page the chosen
    // heroes must have the last word.
    SelectHero({});
}

void HeroShengJiPanel::ShowProgress() {
    if (!nowHero) return;
    progress->FillAmount(HeroLook::Share(nowHero->exp, nowHero->nextExp));
    txtProgress->SetText(std::to_string(nowHero->exp) + " /" + std::to_string(nowHero->nextExp));
}

void HeroShengJiPanel::ShowItem(Value) {
    ShowProgress();
    ListTool::Refill(itemscroller, [&] {
        GridRows::Add(itemscroller, "UI/HeroPanel/shengjiPanel/ShengJiItemBar", ExpStacks(), Columns, LeastRows);
    });
}

void HeroShengJiPanel::UpdateItem(Value changedEntry) {
    for (const Ref<EndlessScrollerBar>& row : *itemscroller->bars) Cast<ShengJiItemBar>(row)->UpdateView(changedEntry);
    RefList<PackageVo> entries = ChosenEntries();
    // Slots beyond the last entry are given null, which takes away what they showed before.
    for (int i = 0; i < items->Count(); ++i)
        items->At(i)->CreateItem(i < entries->Count() ? entries->At(i) : nullptr, false);

    int64_t added = 0;
    // Three units worth 500 and two worth 100 give 3 * 500 + 2 * 100 = 1700.
    for (const Ref<PackageVo>& entry : *entries) added += ExpOfOne(entry) * entry->num;
    txtExp->SetText(entries->IsEmpty() ? "" : "+" + AITool::ZipNumber(added));
    if (!nowHero) return;
    fangruPt->Active(added == 0 && RedPointTool::LevelUp(nowHero));
    // Reaching the player's level is still fine: with the player at 50 and the hero at 48, two
    // levels leave this false and three set it. Preview is needed here for its drawing too.
    yichu = Data().roleVo->level < nowHero->level + Preview(added);
}

void HeroShengJiPanel::SelectHero(Value) {
    if (!GetNode()->Active() || !nowHero || nowType == ItemsPage) return;
    FillSlots();
    lastSelect = Chosen()->Count();
    if (lastSelect > 0) {
        Preview(ChosenHeroesExp());
        return;
    }
    ShowAddLevel(0);
    // Preview(0) would fill the bar up to the EXP that the hero has already; with nobody chosen it
    // is emptied instead.
    progressPre->FillAmount(0);
}

int64_t HeroShengJiPanel::ChosenHeroesExp() {
    int64_t added = 0;
    for (const Ref<HeroVo>& fed : *Chosen()) added += HeroExp::Worth(fed, nowHero->level);
    return added;
}

int HeroShengJiPanel::Preview(int64_t added) {
    // EXP already held counts towards the next level: with 300 held and 900 added, the levels are
    // worked out from 1200. The returned number is not held back when nothing was added, only the
    // label is.
    int64_t total = added + nowHero->exp;
    progressPre->FillAmount(HeroLook::Share(total, nowHero->nextExp));
    int levels = HeroExp::LevelsGained(nowHero->level, total);
    ShowAddLevel(added > 0 ? levels : 0);  // a bar can be full already
    return levels;
}

void HeroShengJiPanel::ShowAddLevel(int levels) {
    Ref<Node> node = txtAddLevel->GetNode();
    node->Active(levels > 0);
    txtAddLevel->SetText("+" + std::to_string(levels));
    // Puts the label to the left of txtExp by that label's width: at x 200 and width 60 it goes to
    // 140. The text of txtExp must therefore be set before this runs, as UpdateItem does.
    node->Position({txtExp->GetNode()->Position().x - static_cast<float>(txtExp->Width()), node->Position().y});
}

// ---- the player

void HeroShengJiPanel::OnClick(Ref<Node> clicked) {
    if (!nowHero) return;
    // btnFangRu fills the selection of the open page, and the other button feeds it. The check for
    // an empty selection or an open request below is for items; FeedHeroes makes its own.
    if (clicked == btnFangRu && nowType == ItemsPage) FillItems();
    else if (clicked == btnFangRu) FillHeroes();
    else if (nowType != ItemsPage) FeedHeroes();
    else if (ChosenEntries()->IsEmpty() || request.IsOpen()) return;
    else if (yichu) Confirm(Tr("diqipi0145"), Bind(this, &HeroShengJiPanel::ConfirmItem));
    else ConfirmItem({});
}

int HeroShengJiPanel::Sort(Ref<PackageVo> a, Ref<PackageVo> b) {
    // Gives -1, 0 or 1 without a subtraction of ids that could overflow. Ids 7 and 9 give 0 - 1 =
    // -1, so lower ids come first.
    return (a->recordId > b->recordId) - (a->recordId < b->recordId);
}

/// Never beyond the aim: the first unit that would overshoot ends the fill, though a later stack may be smaller.
void HeroShengJiPanel::FillItems() {
    // Starts from nothing, so every unit in the bag is free to take and a second click does not
    // add to the first fill.
    ResetItem();
    int64_t missing = HeroExp::MissingTo(nowHero, maxFangRuLevel);
    RefList<PackageVo> stacks = ExpStacks()->Copy();
    stacks->Sort(Sort);
    for (const Ref<PackageVo>& stack : *stacks) {
        int64_t worth = ExpOfOne(stack);
        // Also keeps the division below from dividing by zero.
        if (worth <= 0) continue;
        // With 1250 missing, a worth of 500 and a stack of 10, two units are taken and 250 stay
        // missing; 2 < 10 then ends the loop. A negative amount missing is clamped to 0, and the
        // upper bound keeps the cast within int.
        int taken = ChosenItems::Take(stack, static_cast<int>(std::clamp<int64_t>(missing / worth, 0, INT32_MAX)));
        missing -= taken * worth;
        if (taken < stack->num) break;
    }
    UpdateItem({});
}

void HeroShengJiPanel::FillHeroes() {
    RefList<HeroVo> spare = Data().heroModel->GetFreeHeroes(HeroUse::RaiseLevel);
    spare->Sort(HeroOrder::CheapestFirst);
    ClearChosen();
    for (const Ref<HeroVo>& hero : *spare) {
        if (Chosen()->Count() == cells->Count()) break;
        // The hero being raised can be among the free ones and must not be fed to itself.
        if (hero->index != nowHero->index) Chosen()->Add(hero);
    }
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, {});
}

void HeroShengJiPanel::FeedHeroes() {
    if (Chosen()->IsEmpty() || request.IsOpen()) return;
    FillSlots();
    // Worked out anew at the click, since SelectHero previews the heroes without setting yichu.
    yichu = Data().roleVo->level < nowHero->level + Preview(ChosenHeroesExp());
    if (AskToUndress()) return;
    ifRareS = Any(Chosen(), [](const Ref<HeroVo>& hero) {
        // Heroes of the Material template never raise the question, whatever their colour.
        return hero->templateId != HeroDefine::Material && HeroLook::ColorOf(hero) >= HeroDefine::ColorS;
    });
    if (ifRareS) Confirm(Tr("diqipi0144"), Bind(this, &HeroShengJiPanel::ConfirmOk));
    else ConfirmOk({});
}

void HeroShengJiPanel::ConfirmOk(Value) {
    if (!yichu) return ConfirmYiChu({});
    // The request is not open during the pause, so a second click can come here again. Removing
    // the earlier event first leaves one question, not two.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HeroShengJiPanel::AskYiChu));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HeroShengJiPanel::AskYiChu), QuestionPause, {}, GetNode());
}

void HeroShengJiPanel::AskYiChu(Value) { Confirm(Tr("diqipi0145"), Bind(this, &HeroShengJiPanel::ConfirmYiChu)); }

void HeroShengJiPanel::ConfirmYiChu(Value) {
    // Time has passed since the click if a question was asked, so the selection may be empty or
    // the page hidden by now.
    if (Chosen()->IsEmpty() || !GetNode()->Active()) return;
    for (int i = 0; i < std::min(Chosen()->Count(), cells->Count()); ++i) cells->At(i)->ShowEft();
    request.Open();
    Send<HeroShengJiPacket>(nowHero->index, ChosenIndexes());
    ShowGrowth(LevelUpEffect, "48_LevelUpHero");
}

void HeroShengJiPanel::ConfirmItem(Value) {
    if (ChosenEntries()->IsEmpty()) return;
    // The two lists run in parallel: the count at a position belongs to the id at the same
    // position.
    Ref<List<int>> ids = NewList(), counts = NewList();
    for (const Ref<PackageVo>& entry : *ChosenEntries()) {
        ids->Add(entry->recordId);
        counts->Add(entry->num);
    }
    request.Open();
    // Counted before sending, so that OnPackage compares with the bag as it was without the feed.
    unitsAtFeed = UnitsInBag();
    Send<UseExpItemPacket>(nowHero->index, ids, counts);
    ShowGrowth(LevelUpEffect, "48_LevelUpHero");
}

// ---- the server

/// Idle fights send bag reports too. Only one with fewer EXP items says that the feed was taken.
void HeroShengJiPanel::OnPackage(Value) {
    // Suppose 30 units at the feed of 5. A report with 33 moves the mark to 33, and the next one
    // with 28 is below it and settles the feed. With the mark at 0 no report can be lower, so
    // nothing is settled.
    if (UnitsInBag() < unitsAtFeed) {
        unitsAtFeed = 0;
        request.Close();
        ResetItem();
    } else if (unitsAtFeed > 0) {
        unitsAtFeed = UnitsInBag();  // spoils must not hide what the feed takes
    }
    // Trims the selection to the new bag before the rows and slots are drawn from it.
    ChosenItems::FitToBag();
    ShowItem({});
    if (nowType == ItemsPage) UpdateItem({});
}

void HeroShengJiPanel::OnRoleHeroInfo(Value message) {
    int answered = AnsweredRequest(message);
    if (answered == Opcodes::REQUEST_HERO_SHENGJI) {
        for (const Ref<ShengJiSelectItem>& slot : *items) slot->ShowEft();
        ResetItem();
    }
    // Hero reports that answer some other request leave the page as it is.
    if (answered == Opcodes::REQUEST_HERO_SHENGJI || answered == Opcodes::REQUEST_USE_EXPITEM) ShowView();
}
