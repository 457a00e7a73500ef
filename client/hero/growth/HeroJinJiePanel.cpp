/*
 * Switches between the level, star and grade pages, which share one hero grid, and pages through
 * the formation with the arrows. Create() sets the hero and ChangeSelect() the tab; both call
 * ShowPage() to place the grid, then hand the hero to the active page and refill the grid through
 * ShowHero(). GetHeroList() decides by tab who is offered. Server messages refresh the grid and
 * the red points, or rerun Create() when the hero's object was replaced.
 */
#include "client/hero/growth/HeroJinJiePanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/AnsweredRequest.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/growth/HeroPinJiePanel.h"
#include "client/hero/growth/HeroShengJiPanel.h"
#include "client/hero/growth/HeroShengXingPanel.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int Columns = 5, LeastRows = 4;
constexpr float GridWidth = 564, WellRim = 8;
constexpr float EffectSeconds = 1.5f;
/// From `LevelTab` on.
constexpr const char* Titles[] = {"juese0008", "juese0010", "juese0009"};

// Guards the arrays that ShowPage() indexes with nowType - LevelTab.
bool IsTab(int index) { return index >= HeroJinJiePanel::LevelTab && index <= HeroJinJiePanel::GradeTab; }
}

void HeroJinJiePanel::OnStart() {
    selectGroup->callBack = Bind(this, &HeroJinJiePanel::ChangeSelect);
    selectGroup->SetIndex(LevelTab);
    ChangeSelect(LevelTab);
    listening.Add(Opcodes::RESPONSE_HERO_REMOVE, Bind(this, &HeroJinJiePanel::ShowHero));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroJinJiePanel::OnHeroes));
    OnClick(Bind(this, &HeroJinJiePanel::BtnClick), btnLeft, btnRight);
}

void HeroJinJiePanel::Create(Ref<HeroVo> hero, int sysId) {
    nowHero = hero;
    this->sysId = sysId;
    buzhenHero = HeroPaging::Formation(sysId);
    // The main character is taken out, so the arrows pass him by.
    buzhenHero->Remove(Data().heroModel->GetMainRole());
    if (buzhenHero->Contains(hero)) nowPos = buzhenHero->IndexOf(hero);

    // The page must be active before it gets its hero, because HeroGrowthPage::SelectHero() skips
    // the slots of an inactive one.
    ShowPage();
    CallBackFunctionWithInt effect = Bind(this, &HeroJinJiePanel::AddLaXiangLeveUpEft);
    if (nowType == LevelTab) shengJiPanel->ChangeHero(hero, scrollView->GetNode(), effect);
    else if (nowType == StarTab) shengXingPanel->ChangeHero(hero, effect);
    else if (nowType == GradeTab) shengJiePanel->ChangeHero(hero, effect);
    ShowView({});
    ShowHero({});
    UpdatePt({});
}

void HeroJinJiePanel::ChangeSelect(int index) {
    nowType = index;
    ShowPage();
    CallBackFunctionWithInt effect = Bind(this, &HeroJinJiePanel::AddLaXiangLeveUpEft);
    // The level page was given the grid's node in Create(), so the other two tabs reset that page
    // and make sure the grid is visible.
    if (index == StarTab || index == GradeTab) {
        shengJiPanel->ResetItem();
        scrollView->GetNode()->Active(true);
    }
    if (index == LevelTab) shengJiPanel->ChangePage(nowHero, effect);
    else if (index == StarTab) shengXingPanel->ChangePage(nowHero, effect);
    else if (index == GradeTab) shengJiePanel->ChangePage(nowHero, effect);
    ShowHero({});
}

void HeroJinJiePanel::ShowPage() {
    if (!IsTab(nowType)) return;
    // The order must follow the tab constants: for StarTab, 2, the index 2 - 1 = 1 picks
    // shengXingPanel and the second title.
    const Ref<HeroGrowthPage> pages[] = {shengJiPanel, shengXingPanel, shengJiePanel};
    for (int i = 0; i < 3; ++i) pages[i]->GetNode()->Active(LevelTab + i == nowType);

    txtTitle->SetText(Tr(Titles[nowType - LevelTab]));
    Ref<Sprite> well = pages[nowType - LevelTab]->well;
    // The grid is emptied before it moves to the new page's ground; both callers refill it later
    // with ShowHero().
    scrollView->Remove();
    scrollView->GetNode()->Position(well->GetNode()->Position());
    // A ground 500 high gives a clip height of 492, which keeps the rows inside its rim.
    scrollView->panel->BaseClipRegion({0, 0, GridWidth, well->Height() - WellRim});
    scrollView->Resize();
}

void HeroJinJiePanel::ShowView(Value) {
    nowHero = OwnHeroes::Current(nowHero);
    nowHeroInfo->Create(nowHero);
    if (Ref<StaticHeroVo> row = nowHero->GetTemplate()) bgTexture->SetPicture(HeroLook::Background(row));
}

void HeroJinJiePanel::ShowHero(Value) {
    if (!nowHero) return;
    scrollView->Remove();
    GridRows::Add(scrollView, "UI/HeroPanel/shengjiPanel/ShengJiPackageHeroBar", GetHeroList(), Columns, LeastRows);
    scrollView->Init();
}

void HeroJinJiePanel::OnHeroes(Value message) {
    Ref<HeroVo> current = nowHero ? Data().heroModel->GetHero(nowHero->index) : nullptr;
    // The same index now leads to another object, so the panel and the chosen heroes would go on
    // showing old data.
    if (current && current != nowHero) {  // after a relink
        for (const Ref<HeroGrowthPage>& page : *GetNode()->GetBelow<HeroGrowthPage>())
            if (page->GetNode()->Active())
                ShengJiSelectHero::ChooseAgain(page->GetNode()->GetBelow<ShengJiSelectHero>());
        // Create() already refreshes the grid and the red points, so the steps below are not
        // needed.
        return Create(current, sysId);
    }
    // The fed heroes are reported gone before the new star is known, which decides who is offered next.
    if (AnsweredRequest(message) == Opcodes::REQUEST_HERO_ADDSTAR) ShowHero({});
    UpdatePt({});
}

void HeroJinJiePanel::UpdatePt(Value) {
    if (!nowHero) return;
    Ref<List<bool>> starAndGrade = RedPointTool::ShengXingShengJie(nowHero);
    ptShengXing->Active(starAndGrade->At(0));
    ptShengJie->Active(starAndGrade->At(1));
    ptShengJi->Active(RedPointTool::LevelUp(nowHero));
}

RefList<HeroVo> HeroJinJiePanel::GetHeroList() {
    const HeroUse use = nowType == LevelTab ? HeroUse::RaiseLevel : HeroUse::GiveUp;
    RefList<HeroVo> offered = NewList();
    for (const Ref<HeroVo>& hero : *Data().heroModel->GetFreeHeroes(use))
        if (IsMaterial(hero)) offered->Add(hero);
    // The grade tab offers copies of a single template and keeps the order the model gave.
    if (nowType != GradeTab) offered->Sort(SortHero);
    return offered;
}

bool HeroJinJiePanel::IsMaterial(Ref<HeroVo> hero) {
    // Compared by index, since two objects can stand for the same hero.
    if (hero->index == nowHero->index) return false;
    // A hero with 4 stars is offered others with exactly 4; on the grade tab the template has to
    // match, and the level tab takes any other free hero.
    if (nowType == StarTab) return hero->star == nowHero->star;
    return nowType != GradeTab || hero->templateId == nowHero->templateId;
}

int HeroJinJiePanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::CheapestFirst(a, b); }

void HeroJinJiePanel::BtnClick(Ref<Node> clicked) {
    // nowType is untouched, so the next hero opens on the same tab.
    if (Ref<HeroVo> next = HeroPaging::Beside(buzhenHero, nowPos, clicked == btnLeft ? -1 : 1)) Create(next, sysId);
}

void HeroJinJiePanel::AddLaXiangLeveUpEft(int) {
    HeroLook::PlayEffect("Effects/shengji/laxiangshengji", leveUpEftTrs, EffectSeconds);
}
