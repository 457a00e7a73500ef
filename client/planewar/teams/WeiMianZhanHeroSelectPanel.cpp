#include "client/planewar/teams/WeiMianZhanHeroSelectPanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanBuZhenCell.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

void WeiMianZhanHeroSelectPanel::OnStart() { ShowView({}); }

bool WeiMianZhanHeroSelectPanel::MayFight(Ref<HeroVo> hero) {
    return hero->templateId != HeroDefine::MainRole && HeroLook::ColorOf(hero) > HeroDefine::ColorS &&
           !Data().heroTuJianGuanModel->HadHero(hero->index);
}

int WeiMianZhanHeroSelectPanel::SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2) { return WarTeams::SortHero(h1, h2); }

void WeiMianZhanHeroSelectPanel::ShowView(Value) {
    constexpr int Columns = WeiMianZhanBuZhenHeroBar::Columns;
    RefList<HeroVo> heroes = NewList();
    for (const Ref<HeroVo>& hero : *WarTeams::PlaneWar()->Others())
        if (MayFight(hero)) heroes->Add(hero);
    heroes->Sort(SortHero);
    objEmpty->Active(heroes->IsEmpty());

    int first = scroller->startIndex;
    Vector3 place = scroller->dragObject->Position();
    bool wasFilled = !scroller->vos->IsEmpty();
    Ref<Template> bar = Cast<Template>(ResourceManager::instance->StartLoadResource(
        "UI/WeiMianZhanPanel/WeiMianZhanBuZhenPanel/WeiMianZhanBuZhenHeroBar"));
    scroller->Remove();
    for (int row = 0; row < std::max(WorkingTeams::PickerRows, GridRows::Needed(heroes->Count(), Columns)); ++row) {
        Ref<List<Value>> cells = NewList();
        for (int i = row * Columns; i < (row + 1) * Columns; ++i)
            cells->Add(i < heroes->Count() ? heroes->ValueAt(i) : Value());
        scroller->AddChild(bar, cells, {0, 0, -1});
    }
    if (!wasFilled) return;
    scroller->MoveToIndex(first);
    scroller->DragObjectMove(place);
}
