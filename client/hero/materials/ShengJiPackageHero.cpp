/*
 * Draws a hero as possible material and toggles the hero in the shared list `shengjiSelectHeros`
 * on a tap. `ClickBtn` asks `Refusal` first, changes the list and then sends `ShengJiSelectHero`.
 * The cell listens to that event itself and reads its mark from the list, so the mark also follows
 * changes made elsewhere, such as a slot that drops the hero.
 */
#include "client/hero/materials/ShengJiPackageHero.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ShengJiPackageHero::OnStart() {
    OnClick(Bind(this, &ShengJiPackageHero::ClickBtn), GetNode());
    listening.Add(GameEventTypeDefine::ShengJiSelectHero, Bind(this, &ShengJiPackageHero::SelectHero));
    SelectHero({});
}

void ShengJiPackageHero::Create(Ref<HeroVo> hero) {
    heroVo = hero;
    Show();
}

void ShengJiPackageHero::Show() {
    Ref<StaticHeroVo> row = heroVo ? heroVo->GetTemplate() : nullptr;
    container->Active(static_cast<bool>(row));
    HeroLook::ShowStars(xxs, row ? heroVo->star : 0);
    // Runs before the return so that a cell without a hero clears its mark.
    SelectHero({});
    if (!row) return;

    // Material heroes show neither level, grade nor quality sprite; the main role lacks only the
    // quality sprite.
    bool material = row->templeteId == HeroDefine::Material;
    icon->SetPicture(HeroLook::Portrait(row, 0));
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtLevel->GetNode()->Active(!material);
    txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
    txtJie->GetNode()->Active(!material);
    HeroLook::ShowQuality(colorImage, row->color);
    colorImage->GetNode()->Active(!material && !heroVo->isMainRole);
    if (colorBg) colorBg->SpriteName(AITool::GetColorBg(row->color));
}

void ShengJiPackageHero::SelectHero(Value) {
    bgSelect->Active(heroVo && Data().uiData->shengjiSelectHeros->Contains(heroVo));
}

void ShengJiPackageHero::ClickBtn(Ref<Node>) {
    if (!heroVo) return;
    if (std::string refusal = Refusal(); !refusal.empty()) return Tip(Tr(refusal));
    RefList<HeroVo> chosen = Data().uiData->shengjiSelectHeros;
    // `Remove` doubles as the test: it succeeds for a chosen hero, who is thereby dropped, and
    // fails for one who has to be added.
    if (!chosen->Remove(heroVo)) chosen->Add(heroVo);
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, heroVo);
}

/// A full selection also refuses those who are in it: their slots drop them.
std::string ShengJiPackageHero::Refusal() {
    RefList<HeroVo> chosen = Data().uiData->shengjiSelectHeros;
    if (Data().heroTuJianGuanModel->HadHero(heroVo->index)) return "diqipi0036";
    // With a maximum of 5, a tap at a count of 4 still passes, and the next one is refused at 5.
    if (chosen->Count() >= Data().uiData->shengjiSelectMaxNum) return "diqipi0037";
    auto isTwin = [&](const Ref<HeroVo>& other) { return other->templateId == heroVo->templateId; };
    if (Panels().GetPanelById(PANEL_ID::YuanZhengHeroChoosePanel) && chosen->Find(isTwin)) return "diqipi0038";
    return "";
}
