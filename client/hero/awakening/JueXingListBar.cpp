/*
 * Fills a list bar with an awakening's name, state mark and figure, and opens the awakening on a
 * click. The scroller may call Create again on the same bar, so the figure is rebuilt only when
 * needed.
 */
#include "client/hero/awakening/JueXingListBar.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticJueXingPool.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/awakening/AwakeningLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
constexpr int FigureDepth = 14;
}

// The data must hold an awakening row, as it is used without a check.
void JueXingListBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    // Keeps the former row, which tells below whether the figure still fits.
    Ref<StaticJueXingVo> before = std::exchange(staticJueXingVo, data.As<StaticJueXingVo>());
    RefList<HeroVo> copies = Data().heroModel->GetHeroByTemplateId(staticJueXingVo->heroId);
    copies->Sort(HeroOrder::HighestGradeFirst);
    heroVo = copies->IsEmpty() ? nullptr : copies->First();

    txtName->SetText(staticJueXingVo->name);
    AwakeningLook::ShowState(staticJueXingVo->heroId, heroVo, weihuode, yijuexing, renwuzhong, weijuexing);
    // Name and mark are already fresh here; only the figure is spared. A bar that has none tries
    // again.
    if (heroView && before == staticJueXingVo) return;
    if (heroView) heroView->Destroy();
    heroView = AwakeningLook::MakeFigure(tsHeroView, staticJueXingVo, FigureDepth);
}

void JueXingListBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    AwakeningLook::Open(staticJueXingVo->heroId, heroVo);
}
