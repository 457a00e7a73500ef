/*
 * Answers what can be done with a figure by joining three sources: its table row, the player's
 * progress and the bag. Activation and breakthrough both use up to date lookups and both need an
 * item, but they exclude each other, since one wants a closed figure and the other an open one.
 */
#include "client/expedition/figures/FigureHall.h"

#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

Ref<LaXiangVo> FigureHall::StateOf(Ref<StaticLaXiangVo> row) {
    return Data().laxiangModel->GetLaXiang(row->templateId);
}

int FigureHall::Items(Ref<StaticLaXiangVo> row) {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(row->itemId);
    return stack ? stack->num : 0;
}

bool FigureHall::CanActivate(Ref<StaticLaXiangVo> row) {
    Ref<LaXiangVo> figure = StateOf(row);
    return figure && !figure->open && Items(row) > 0;
}

bool FigureHall::CanBreakThrough(Ref<StaticLaXiangVo> row) {
    Ref<LaXiangVo> figure = StateOf(row);
    return figure && figure->open && figure->jie < TopGrade && Items(row) > 0;
}

// Grade n takes n steps, so the grades already passed add up to jie * (jie - 1) / 2. At grade 4
// with progress 2 that is 6 + 2 = 8 steps, and the bonus is startValue + 8 * growValue.
float FigureHall::BreakthroughBonus(Ref<SkillAttributeVo> entry, Ref<LaXiangVo> figure) {
    int earlier = figure->jie < 1 ? 0 : figure->jie * (figure->jie - 1) / 2;
    return entry->startValue + entry->growValue * static_cast<float>(earlier + figure->progress);
}

Ref<StaticHeroVo> FigureHall::HeroOfItem(int itemId) {
    Ref<StaticLaXiangVo> row = Tables().staticLaXiangPool->GetStaticDataVoByItemId(itemId);
    return row ? Tables().staticHeroPool->GetStaticDataVo(row->templateId) : nullptr;
}

void FigureHall::ShowCoins(Ref<Label> label) { label->SetText(std::to_string(Data().roleVo->laxiangbi)); }
