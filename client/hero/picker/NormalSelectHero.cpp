/*
 * Draws a hero offered by the picker and reports a tap with the event `NormalSelectHero`, which
 * carries the hero. What is drawn depends on `nowSelectNormalHeroPanel`, the panel that asked, so
 * that value must be set before `Show` runs. A place without a hero stays blank and ignores taps.
 */
#include "client/hero/picker/NormalSelectHero.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

void NormalSelectHero::OnStart() {
    OnClick(Bind(this, &NormalSelectHero::BtnClick), GetNode());
    Show();
}

void NormalSelectHero::Create(Ref<HeroVo> hero) {
    heroVo = hero;
    Show();
}

void NormalSelectHero::Show() {
    Ref<StaticHeroVo> row = heroVo ? heroVo->GetTemplate() : nullptr;
    PANEL_ID asker = Data().uiData->nowSelectNormalHeroPanel;
    bool synthesis = row && asker == PANEL_ID::HeroHeChengPanel;
    bool appointment = row && asker == PANEL_ID::ZuDuiRenMingPanel;
    // These two pick a template, so the numbers of one copy would mislead.
    bool numbers = row && !synthesis && !appointment;

    // For the synthesis and the appointment this gives no stars, and level and grade are hidden,
    // while portrait, frame and quality stay.
    HeroLook::ShowStars(xxs, numbers ? heroVo->star : 0);
    txtLevel->GetNode()->Active(numbers);
    txtJie->GetNode()->Active(numbers);
    colorImage->GetNode()->Active(static_cast<bool>(row));
    colorBg->GetNode()->Active(static_cast<bool>(row));
    // `appointment` implies a row, so `row` is read only when it exists; the same holds for
    // `synthesis` below.
    objRenMingZhong->Active(appointment && Data().zuDuiModel->heroTemplateIds->Contains(row->templeteId));
    if (objYiYongYou) objYiYongYou->Active(synthesis && Data().heroModel->HaveHero(row->templeteId));
    // A place without a hero ends here, after the marks and numbers above were switched off.
    if (!row) return icon->SetPicture(WidgetTool::Blank());

    icon->SetPicture(HeroLook::Portrait(row, heroVo->pifuId));
    HeroLook::ShowQuality(colorImage, row->color);
    colorBg->SpriteName(AITool::GetColorBg(row->color));
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
}

void NormalSelectHero::BtnClick(Ref<Node>) {
    if (!heroVo) return;
    AudioManager::instance->PlayYinXiao("29_TuJianGuanPlaceHero");
    Events().CallEvent(GameEventTypeDefine::NormalSelectHero, heroVo);
}
