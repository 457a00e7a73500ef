/*
 * Shows one returned hero and replays the experience gained as a chain of bar fills. Create finds
 * the hero, Show works out the levels gained and starts the first fill, and the tween's end calls
 * NextFill until the last one is done.
 */
#include "client/pve/explore/TanSuoResultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticExpPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void TanSuoResultBar::Create(int heroIndex, int exp) {
    heroVo = Data().heroModel->GetHero(heroIndex);
    this->exp = exp;
    Show();
}

void TanSuoResultBar::Show() {
    GetNode()->Active(heroVo != nullptr);
    if (!heroVo) return;
    HeroLook::ShowTemplate(heroIcon, heroVo->templateId);
    if (Ref<StaticHeroVo> row = heroVo->GetTemplate()) txtName->SetText(row->heroName);
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtProgress->SetText(FillMarks("^1 / ^2", {heroVo->exp, heroVo->nextExp}));
    imgLevelUp->Active(false);

    finalwidth = HeroLook::Share(heroVo->exp, heroVo->nextExp);
    nowUp = 0;
    upLevel = CountLevels();
    txtLevelUp->SetText("+" + std::to_string(upLevel));
    tpBar->SetOnFinished(Bind(this, &TanSuoResultBar::NextFill));
    int64_t before = static_cast<int64_t>(heroVo->exp) - exp;
    if (upLevel == 0) return Fill(HeroLook::Share(before, heroVo->nextExp), finalwidth);
    // Not null here: a count above 0 means that CountLevels found this same row.
    int lastLevel = Tables().staticExpPool->GetStaticDataVo(heroVo->level - 1)->heroExp;
    Fill(HeroLook::Share(lastLevel + before, lastLevel), 1);
}

// Walks back from the current level. With a gain of 250, 30 now in the bar and rows of 100, 80 and
// 60, spent goes 220, 120, 40, -20, which makes 3 levels.
int TanSuoResultBar::CountLevels() {
    int levels = 0;
    for (int64_t spent = static_cast<int64_t>(exp) - heroVo->exp; spent > 0; ++levels) {
        Ref<StaticExpVo> row = Tables().staticExpPool->GetStaticDataVo(heroVo->level - levels - 1);
        if (!row) break;
        spent -= row->heroExp;
    }
    return levels;
}

void TanSuoResultBar::Fill(float from, float to) {
    imgBar1->FillAmount(to);
    imgBar2->FillAmount(from);
    tpBar->from = from;
    tpBar->to = to;
    tpBar->ResetToBeginning();
    tpBar->PlayForward();
}

// With upLevel 2 the fills end at 1, 1 and finalwidth; the third end shows the level-up mark.
void TanSuoResultBar::NextFill() {
    ++nowUp;
    if (nowUp <= upLevel) Fill(0, nowUp < upLevel ? 1 : finalwidth);
    else imgLevelUp->Active(upLevel != 0);
}
