/*
 * Gives a carousel row a hero figure only while it is near the middle: Create stores the hero and
 * the centre node, OnFrame builds or destroys the figure by distance, and taps step it through its
 * moves.
 */
#include "client/hero/widgets/HeroViewBar.h"

#include "client/battle/SpineHeroView.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

#include <iterator>

namespace {
constexpr float FigureRange = 720;
constexpr int FigureDepth = 2;
constexpr const char* moves[] = {"Attack01", "Attack02", "Run", "Idle"};
}

void HeroViewBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    nowState = 0;
    // OnFrame builds a figure only when none is held, so the former hero's must go before the row
    // shows another.
    DestroyFigure();
    nowHero = GridRows::At(data, 0).As<HeroVo>();
    tsCenter = GridRows::At(data, 1).As<Node>();
}

void HeroViewBar::OnFrame() {
    if (!nowHero || !tsCenter) return;
    if (std::abs(GetNode()->ToLocal(tsCenter->WorldPosition()).x) >= FigureRange) DestroyFigure();
    else if (!heroView) heroView = HeroLook::MakeFigure(tsHero, nowHero->templateId, nowHero->pifuId, FigureDepth);
}

void HeroViewBar::DestroyFigure() {
    if (heroView) heroView->Destroy();
    heroView = nullptr;
}

void HeroViewBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (!heroView) return;
    size_t move = static_cast<size_t>(nowState) % std::size(moves);
    heroView->ChangeAnimate(moves[move], 1, false, nullptr);
    // After Idle at 3 the next move is (3 + 1) % 4 = 0, the first attack again.
    nowState = static_cast<int>((move + 1) % std::size(moves));
}
