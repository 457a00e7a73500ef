/*
 * Compares the hero as he was before the split, given by the caller, with his present state in the
 * model, found by the same index. If he or his row is missing, the panel stays unfilled.
 */
#include "client/hero/split/ChaiJieResultPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

void ChaiJieResultPanel::OnStart() { AudioManager::instance->PlayYinXiao("34_ShengJieSuccess"); }

void ChaiJieResultPanel::Create(Ref<HeroVo> lastHero) {
    Ref<HeroVo> hero = Data().heroModel->GetHero(lastHero->index);
    Ref<StaticHeroVo> row = hero ? hero->GetTemplate() : nullptr;
    if (!row) return;
    txtName->SetText(row->heroName);
    ShowAttributes(lastHero, hero);
    // The model already has the lower grade, while ShowGrades wants the one before: 4 now is shown
    // as 5 and 4.
    ShowGrades(hero->pinjie + 1);
    heroResult1->CreateHeroVo(hero);
    heroResult2->CreateHeroVo(FreshCopy(hero->templateId));
}
