/*
 * Gathers the look, skill text, state mark and opening rule that the awakening cells, bars and
 * panel share. It keeps no state: callers pass in the awakening row, the player's copy and the
 * nodes to fill, while progress is read from HeroGates and the awakening model.
 */
#include "client/hero/awakening/AwakeningLook.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/hero/HeroGates.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/awakening/JueXingPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/prelude.h"

namespace {
/// By `skillType`, from 1.
constexpr const char* skillKinds[] = {"diwupi0096", "diwupi0097", "diwupi0098"};
}

Ref<StaticHeroVo> AwakeningLook::Template(Ref<StaticJueXingVo> awakening) {
    Ref<StaticPiFuVo> skin = Tables().staticPiFuPool->GetStaticDataVo(awakening->skinId, awakening->heroId);
    if (!skin) return nullptr;
    Ref<StaticHeroVo> own = Tables().staticHeroPool->GetStaticDataVo(skin->templateId);
    return own ? own : Tables().staticHeroPool->GetStaticDataVo(awakening->heroId);
}

// A null result is normal, so callers must be ready to have no figure.
Ref<SpineHeroView> AwakeningLook::MakeFigure(Ref<Node> parent, Ref<StaticJueXingVo> awakening, int depth) {
    Ref<StaticHeroVo> row = Template(awakening);
    if (!row) return nullptr;
    // The skin id goes along only when the row is the hero's own; a separate row for the skin gets
    // 0.
    return HeroLook::MakeFigure(parent, row->templeteId, row->templeteId == awakening->heroId ? awakening->skinId : 0,
                                depth);
}

void AwakeningLook::ShowSkill(Ref<StaticJueXingVo> awakening, Ref<Label> name, Ref<Label> text, Ref<Label> kind) {
    if (Ref<StaticSkillVo> skill = Tables().staticSkillPool->GetStaticDataVo(awakening->skillId)) {
        name->SetText(skill->skillName);
        text->SetText(SkillDefine::GetSkillDesc(skill, 1, 0));
    }
    // Types count from 1, so type 1 reads the first entry; others leave the label alone.
    if (awakening->skillType >= 1 && awakening->skillType <= std::ssize(skillKinds))
        kind->SetText(Tr(skillKinds[awakening->skillType - 1]));
}

void AwakeningLook::ShowState(int templateId, Ref<HeroVo> copy, Ref<Node> unowned, Ref<Node> awakened,
                              Ref<Node> running, Ref<Node> asleep) {
    Ref<Node> shown = asleep;
    // The order decides: without a copy the hero shows as unowned, whatever else holds.
    if (!copy) shown = unowned;
    else if (HeroGates::IsAwakened(templateId)) shown = awakened;
    else if (Data().jueXingModel->id == templateId) shown = running;
    for (const Ref<Node>& mark : {unowned, awakened, running, asleep}) mark->Active(mark == shown);
}

bool AwakeningLook::Open(int templateId, Ref<HeroVo> copy) {
    if (HeroGates::IsAwakened(templateId) || !copy) {
        // Being awakened outranks having no copy, so a hero with both gets the first message.
        Tip(Tr(HeroGates::IsAwakened(templateId) ? "diwupi0092" : "diwupi0093"));
        return false;
    }
    Ref<JueXingPanel> panel = Panels().Open<JueXingPanel>();
    if (panel) panel->Create(templateId, copy->index);
    // False also when the panel did not open, so callers can tie further steps to success.
    return static_cast<bool>(panel);
}
