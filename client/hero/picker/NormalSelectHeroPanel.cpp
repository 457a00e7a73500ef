/*
 * Builds the list of heroes that the asking panel may choose from and shows it in rows of five.
 * `ShowView` reads the asker from `nowSelectNormalHeroPanel`, `Candidates` picks the matching
 * filter, and the result is sorted and handed to the scroller. The filters read the hero model and
 * put their results in new lists; where a template is wanted rather than a copy, a `StandIn` may
 * take the hero's place.
 */
#include "client/hero/picker/NormalSelectHeroPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroHeChengModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/ParamData.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/pve/explore/Parties.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

#include <set>

namespace {
// `Columns` has to match the five cells of `NormalSelectHeroBar`.
constexpr int Columns = 5, MinRows = 8;
constexpr int HouseGender = 1;

template <class Test>
RefList<HeroVo> Those(const RefList<HeroVo>& heroes, Test test) {
    RefList<HeroVo> chosen = NewList();
    for (const Ref<HeroVo>& hero : *heroes)
        if (test(hero)) chosen->Add(hero);
    return chosen;
}

/// A hero who stands for a template, not for a copy that the player owns.
Ref<HeroVo> StandIn(int templateId, int star) {
    // Only template and star are set, so a receiver of such a pick has to go by `templateId`, not
    // by `index`.
    Ref<HeroVo> hero = New<HeroVo>();
    hero->templateId = templateId;
    hero->star = star;
    return hero;
}

bool LivesAtHome(const Ref<HeroVo>& hero) {
    // Companions refer to a hero by index, so another copy of the same template is still free.
    for (const Ref<HuoBanVo>& companion : *Data().jiaYuanModel->hbList)
        if (companion->hbIndex == hero->index) return true;
    return false;
}
}

void NormalSelectHeroPanel::OnStart() { ShowView({}); }

void NormalSelectHeroPanel::ShowView(Value) {
    PANEL_ID asker = Data().uiData->nowSelectNormalHeroPanel;
    RefList<HeroVo> heroes = Candidates(asker);
    // This sorts in place; the candidates are always a fresh list, so the model's own order stays
    // as it is.
    heroes->Sort(asker == PANEL_ID::ZuDuiRenMingPanel ? SortRenMing : HeroOrder::BestFirst);
    myScroller->Remove();
    GridRows::Add(myScroller, "UI/HeroTuJianPanel/NormalSelectHeroBar", heroes, Columns, MinRows);
    myScroller->Init();
    if (objEmpty) objEmpty->Active(heroes->IsEmpty());
}

int NormalSelectHeroPanel::SortRenMing(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::AppointedFirst(a, b); }

RefList<HeroVo> NormalSelectHeroPanel::Candidates(PANEL_ID asker) {
    switch (asker) {
        case PANEL_ID::HERO_TUJIAN_Panel: return ForHallSeat();
        case PANEL_ID::TanSuoPanel: return ForExploration();
        case PANEL_ID::HeroHeChengPanel: return ForSynthesisTarget();
        case PANEL_ID::HERO_NORMAL_SELECT_PANEL: return ForSynthesisMaterial();
        case PANEL_ID::ZuDuiRenMingPanel: return ForAppointment();
        case PANEL_ID::JiaYuanHousePanel: return ForHouse();
        case PANEL_ID::JiaYuanWorkPanel: return ForWorkPlace();
        default: return NewList();
    }
}

RefList<HeroVo> NormalSelectHeroPanel::ForHallSeat() {
    // The asker must have set `nowSelectNormalParam` before; its `param3` holds the template that
    // the seat takes.
    int wanted = Data().uiData->nowSelectNormalParam->param3;
    return Those(Data().heroModel->GetFreeHeroes(HeroUse::SitInHall),
                 [&](const Ref<HeroVo>& hero) { return hero->templateId == wanted; });
}

RefList<HeroVo> NormalSelectHeroPanel::ForExploration() { return Those(Data().heroModel->cells, Parties::CanJoin); }

/// Each template once: those that the player owns, and those that the synthesis made before.
RefList<HeroVo> NormalSelectHeroPanel::ForSynthesisTarget() {
    Ref<HeroHeChengModel> synthesis = Data().heroHeChengModel;
    Ref<List<int>> wishes = Tables().staticXinYuanHeroPool->GetXinYuanHeroIds();
    std::set<int> listed{HeroDefine::MainRole};  // of the best quality too, but nothing can make a second one
    // It records the id as it answers: of three copies of template 12 the first passes and the
    // other two fail. An id in the synthesis's `heroIds` fails without being recorded.
    auto isNew = [&](int id) { return !synthesis->heroIds->Contains(id) && listed.insert(id).second; };

    RefList<HeroVo> heroes = Those(Data().heroModel->cells, [&](const Ref<HeroVo>& hero) {
        // `isNew` comes last, so a hero turned down for quality or wishes is not recorded, and the
        // loop below can still add the template.
        return HeroLook::ColorOf(hero) > HeroDefine::ColorSS && !wishes->Contains(hero->templateId) &&
               isNew(hero->templateId);
    });
    // Ids without a row are passed over, and neither quality nor wishes are checked for these.
    for (int id : *synthesis->lishiHeros)
        if (Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(id); row && isNew(id))
            heroes->Add(StandIn(id, row->star));
    return heroes;
}

RefList<HeroVo> NormalSelectHeroPanel::ForSynthesisMaterial() {
    return Those(Data().heroModel->cells, [](const Ref<HeroVo>& hero) {
        return HeroLook::ColorOf(hero) == HeroDefine::ColorSS &&
               !Data().heroHeChengModel->heroIds->Contains(hero->templateId);
    });
}

RefList<HeroVo> NormalSelectHeroPanel::ForAppointment() {
    RefList<HeroVo> heroes = NewList();
    // The main role counts as listed from the start, so it is not offered.
    std::set<int> listed{HeroDefine::MainRole};
    for (const Ref<HeroVo>& hero : *Data().heroModel->cells)
        if (listed.insert(hero->templateId).second) heroes->Add(StandIn(hero->templateId, 0));
    return heroes;
}

RefList<HeroVo> NormalSelectHeroPanel::ForHouse() {
    return Those(Data().heroModel->cells, [](const Ref<HeroVo>& hero) {
        Ref<StaticHeroVo> row = hero->GetTemplate();
        return row && row->color > HeroDefine::ColorB && row->gender == HouseGender && !LivesAtHome(hero);
    });
}

RefList<HeroVo> NormalSelectHeroPanel::ForWorkPlace() {
    return Those(Data().heroModel->cells, [](const Ref<HeroVo>& hero) {
        // Gender does not matter here, but the quality must be above S, where the house takes
        // those above B.
        return HeroLook::ColorOf(hero) > HeroDefine::ColorS && !LivesAtHome(hero);
    });
}
