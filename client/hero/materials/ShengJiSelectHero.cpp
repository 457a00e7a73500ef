/*
 * Shows a hero from `shengjiSelectHeros` and takes the hero out again on a tap. The tap changes
 * only the shared list and sends `ShengJiSelectHero`; the slot does not empty itself, so whoever
 * fills the slots has to call `Create` again.
 */
#include "client/hero/materials/ShengJiSelectHero.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"

void ShengJiSelectHero::ChooseAgain(RefList<ShengJiSelectHero> slots) {
    for (const Ref<ShengJiSelectHero>& slot : *slots) {
        // The old object still carries the index, by which the model finds the hero's present
        // object.
        Ref<HeroVo> shown = slot->heroVo, present = shown ? Data().heroModel->GetHero(shown->index) : nullptr;
        // A hero whose object was not replaced is skipped, as is one whom the model no longer has.
        // No event is sent here.
        if (present && present != shown) Data().uiData->shengjiSelectHeros->Add(present);
    }
}

void ShengJiSelectHero::OnStart() { OnClick(Bind(this, &ShengJiSelectHero::BtnClick), GetNode()); }

void ShengJiSelectHero::Create(Ref<HeroVo> hero, bool showEft) {
    heroVo = hero;
    this->showEft = showEft;
    Show();
}

void ShengJiSelectHero::Show() {
    Ref<StaticHeroVo> row = heroVo ? heroVo->GetTemplate() : nullptr;
    if (container) container->Active(static_cast<bool>(row));
    HeroLook::ShowStars(xxs, row && !heroVo->isMainRole ? heroVo->star : 0);
    if (!row) return;

    bool material = row->templeteId == HeroDefine::Material;
    bool graded = !material && !heroVo->isMainRole;
    if (bg) bg->Active(true);
    icon->GetNode()->Active(true);
    icon->SetPicture(HeroLook::Portrait(row, 0));
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtLevel->GetNode()->Active(!material);
    txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
    txtJie->GetNode()->Active(graded);
    HeroLook::ShowQuality(colorImage, row->color);
    colorImage->GetNode()->Active(graded);
    // The main role gets the SSS frame whatever quality its row states.
    int frame = row->templeteId == HeroDefine::MainRole ? HeroDefine::ColorSSS : row->color;
    if (imgBg) imgBg->SpriteName(AITool::GetColorBg(frame));
}

void ShengJiSelectHero::ShowEft() {}

void ShengJiSelectHero::BtnClick(Ref<Node>) {
    if (!heroVo) return;
    // The list changes before the event, so that listeners already read the choice without this
    // hero.
    Data().uiData->shengjiSelectHeros->Remove(heroVo);
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, heroVo);
}
