/*
 * Fills the result screen of an awakening from static tables and the player's own hero. Create()
 * stores the template id and the copy's index, then Show() looks up the awakening row and passes
 * it to AwakeningLook for the skill texts and the figure. ShowAttributes() works from that same
 * row, so it has to run after the lookup.
 */
#include "client/hero/awakening/JueXingResultPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/awakening/AwakeningLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

#include <cmath>

namespace {
constexpr int FigureDepth = 2;

struct Attribute {
    int HeroVo::*value;
    const char* unit;
};
// The position here picks the label in txtValues and txtGains, so the order must match the labels
// in the prefab.
constexpr Attribute attributes[] = {{&HeroVo::liliang, ""}, {&HeroVo::zhili, ""}, {&HeroVo::mingjie, ""},
                                    {&HeroVo::renxing, ""}, {&HeroVo::tizi, ""},  {&HeroVo::crikang, "%"},
                                    {&HeroVo::cri, "%"}};
}

void JueXingResultPanel::SuperAwake() { OnClick(Bind(this, &JueXingResultPanel::ClickCloseBg), btnOK); }

void JueXingResultPanel::Remove() {
    // Remove() can run when the UI manager no longer exists, and then there is no panel to
    // destroy.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::JueXingPanel);
}

void JueXingResultPanel::Create(int templateId, int index) {
    this->templateId = templateId;
    this->index = index;
    Show(Value());
}

void JueXingResultPanel::Show(Value) {
    staticHeroVo = Tables().staticHeroPool->GetStaticDataVo(templateId);
    staticJueXingVo = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    // ShowAttributes() reads addPercent through this pointer without a check of its own.
    if (!staticJueXingVo) return;
    AwakeningLook::ShowSkill(staticJueXingVo, txtSkillName, txtSkillDesc, txtSkillType);
    if (Ref<StaticSkillVo> skill = Tables().staticSkillPool->GetStaticDataVo(staticJueXingVo->skillId))
        imgSkill->SetPicture(ResourceManager::instance->GetSkillIcon(skill->icon));
    if (Ref<StaticHeroVo> look = AwakeningLook::Template(staticJueXingVo)) {
        txtName->SetText(look->heroName);
        // Show() may run again on an open panel, so the previous figure goes before the next is
        // made.
        if (heroView) heroView->Destroy();
        heroView = AwakeningLook::MakeFigure(tsHero, staticJueXingVo, FigureDepth);
    }
    ShowAttributes();
}

void JueXingResultPanel::ShowAttributes() {
    Ref<HeroVo> hero = Data().heroModel->GetHero(index);
    if (!hero) return;
    float share = static_cast<float>(staticJueXingVo->addPercent) / 100;
    for (int i = 0; i < std::ssize(attributes); ++i) {
        int value = (*hero).*attributes[i].value;
        // Gains are rounded down: with addPercent 15, a value of 230 gives 34.5 and shows as
        // "+(34)".
        int gain = Number::ToInt(std::floor(share * static_cast<float>(value)));
        txtValues->At(i)->SetText(std::to_string(value) + attributes[i].unit);
        txtGains->At(i)->SetText("+(" + std::to_string(gain) + attributes[i].unit + ")");
    }
}
