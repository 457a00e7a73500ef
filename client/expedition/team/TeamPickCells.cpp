/*
 * Draws the slots of the team pick and handles taps on slots and on the heroes offered. Both work
 * on the shared list `shengjiSelectHeros`: a tap on a slot takes its hero out and announces it by
 * `ShengJiSelectHero`, while a tap on an offered hero is either refused here or passed on to the
 * base class.
 */
#include "client/expedition/team/TeamPickCells.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void ShengJiSelectHeroNew::OnStart() { OnClick(Bind(this, &ShengJiSelectHeroNew::BtnClick), GetNode()); }

void ShengJiSelectHeroNew::Create(Ref<HeroVo> hero, int showEft) {
    heroVo = hero;
    this->showEft = showEft != 0;
    Show();
}

void ShengJiSelectHeroNew::Show() {
    Ref<StaticHeroVo> row = heroVo ? heroVo->GetTemplate() : nullptr;
    // A material hero gets a frame and stars but no level or grade; the main role gets a level but
    // no frame, stars or grade.
    bool grows = row && row->templeteId != HeroDefine::Material;
    bool framed = row && !heroVo->isMainRole;
    HeroLook::ShowStars(xxs, framed ? heroVo->star : 0);
    colorBg->GetNode()->Active(framed);
    colorImage->GetNode()->Active(grows);
    txtLevel->GetNode()->Active(grows);
    txtJie->GetNode()->Active(grows && framed);
    icon->SetPicture(row ? HeroLook::Portrait(row, 0) : WidgetTool::Blank());
    if (!row) return;
    HeroLook::ShowQuality(colorImage, row->color);
    colorBg->SpriteName(AITool::GetColorBg(row->color));
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
}

void ShengJiSelectHeroNew::BtnClick(Ref<Node>) {
    if (!heroVo) return;
    if (heroVo->isMainRole) return Tip(Tr("dishiwupi0117"));
    // The hero leaves the list before the event, because listeners redraw the slots from that
    // list.
    Data().uiData->shengjiSelectHeros->Remove(heroVo);
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, heroVo);
}

void ShengJiPackageHeroNew::ClickBtn(Ref<Node> clicked) {
    if (!heroVo) return;
    RefList<HeroVo> chosen = Data().uiData->shengjiSelectHeros;
    bool hasRoom = chosen->Count() < Data().uiData->shengjiSelectMaxNum;
    bool seated = Data().heroTuJianGuanModel->HadHero(heroVo->index);
    // A chosen hero matches his own template here, so while there is room a second tap on him ends
    // in this tip too.
    if (hasRoom && !seated && Any(chosen, [&](auto& other) { return other->templateId == heroVo->templateId; }))
        return Tip(Tr("diqipi0038"));
    ShengJiPackageHero::ClickBtn(clicked);
}
