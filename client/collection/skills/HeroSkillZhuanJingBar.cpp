/*
 * Draws the mastery row of the hero in nowHeroPanelHero and sends the requests that raise or reset
 * it. Create takes the skill and the hero, and Show reads both tables, prices the next level and
 * the one-key rise, and keeps the latter in maxPrice. Clicks and the SkillYiJian event rely on
 * what Show left behind, so Show must have run first. Refusal decides whether a rise may be sent,
 * and Raise sends it.
 */
#include "client/collection/skills/HeroSkillZhuanJingBar.h"

#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"

void HeroSkillZhuanJingBar::OnStart() {
    OnClick(Bind(this, &HeroSkillZhuanJingBar::BtnClick), btnUp, btnYiJian, btnReset);
    listening.Add(GameEventTypeDefine::SkillYiJian, Bind(this, &HeroSkillZhuanJingBar::OnSkillYiJian));
}

void HeroSkillZhuanJingBar::Create(Value data) {
    // The data holds only the skill. The hero comes from nowHeroPanelHero, which must be set
    // before this row is created.
    skillVo = data.As<SkillVo>();
    nowHeroVo = Data().uiData->nowHeroPanelHero;
    Show();
}

void HeroSkillZhuanJingBar::Show() {
    if (!skillVo || !nowHeroVo) return;
    // Each redraw closes the one-key request, so that it can be sent again.
    oneKey.Close();
    staticHeroVo = nowHeroVo->GetTemplate();
    staticZhuanSheng6Vo = Tables().staticZhuanSheng6Pool->GetStaticDataVo(nowHeroVo->templateId);
    // The labels keep their old content here. A missing mastery row also leaves its field null,
    // and the click and event handlers then do nothing.
    if (!staticHeroVo || !staticZhuanSheng6Vo)
        return Log::Error("the mastery table has no row " + std::to_string(nowHeroVo->templateId));
    int level = skillVo->skillLevel, costId = staticZhuanSheng6Vo->costId;
    // An inactive mastery has level -1, so with an add of 1.5 the product would be -1.5 and is
    // raised to 0; level 4 gives 6.
    float bonus = std::max(0.0f, staticZhuanSheng6Vo->add * static_cast<float>(level));
    txtName->SetText(Tr("dishiwupi0183"));
    txtLevel->SetText(HeroLook::LevelText(std::max(nowHeroVo->zs6SkillLevel, 0)));
    txtDesc->SetText(Tr("dishiwupi0184", staticHeroVo->heroName, Number::ToText(bonus)));

    maxPrice = SkillRules::OneKeyPrice(costId, level, nowHeroVo->level);
    // At level -1 the price reads 0, since a rise is not yet possible.
    txtYingBi->SetText(AITool::ZipNumber(level < 0 ? 0 : SkillRules::NextPrice(costId, level)));
    txtYiJian->SetText(AITool::ZipNumber(maxPrice));
    AITool::SetImgGrey(btnUp, level < 0);
    AITool::SetImgGrey(btnYiJian, level < 0);
    btnReset->Active(IsMastered());
    redpoint->Active(IsMastered() && SkillRules::IsWorthADot(costId, level, nowHeroVo->level));
}

// Looked up by template id, not by the hero's index.
bool HeroSkillZhuanJingBar::IsMastered() { return Data().skillZhuanJingModel->heros->Contains(nowHeroVo->templateId); }

void HeroSkillZhuanJingBar::BtnClick(Ref<Node> clicked) {
    if (!staticZhuanSheng6Vo) return;
    if (clicked == btnUp) LevelUp();
    else if (clicked == btnYiJian) BtnYiJian();
    else if (clicked == btnReset)
        SkillRules::AskReset(SkillRules::MasteryId, Bind(this, &HeroSkillZhuanJingBar::Reset));
}

void HeroSkillZhuanJingBar::LevelUp() {
    std::string refusal = Refusal(SkillRules::NextPrice(staticZhuanSheng6Vo->costId, skillVo->skillLevel));
    if (!refusal.empty()) Tip(Tr(refusal));
    else Raise(SkillCostPacket::LevelUp);
}

void HeroSkillZhuanJingBar::BtnYiJian() {
    std::string refusal = Refusal(maxPrice);
    if (!refusal.empty()) Tip(Tr(refusal));
    else if (oneKey.TryOpen()) Raise(SkillCostPacket::LevelMax);
}

// The event names a template, and a bar for another one ignores it. Unlike the button, it gives no
// message when the rise is refused.
void HeroSkillZhuanJingBar::OnSkillYiJian(Value templateId) {
    if (!staticZhuanSheng6Vo || nowHeroVo->templateId != templateId.Convert<int>()) return;
    if (Refusal(maxPrice).empty() && oneKey.TryOpen()) Raise(SkillCostPacket::LevelMax);
}

std::string HeroSkillZhuanJingBar::Refusal(int price) {
    // The order decides which text is shown: first an inactive mastery, then the hero's level as
    // the ceiling, then gold. At skill level 30 and hero level 30 the ceiling is named, however
    // little gold there is.
    if (!IsMastered() || skillVo->skillLevel < 0) return "diqipi0131";
    if (skillVo->skillLevel >= nowHeroVo->level) return "dishiwupi0182";
    return Data().roleVo->gold < price ? "diqipi0007" : "";
}

void HeroSkillZhuanJingBar::Raise(int operation) {
    // The mastery travels in the same packet as an ordinary skill, with MasteryId in place of a
    // skill id.
    Send<SkillCostPacket>(nowHeroVo->index, SkillRules::MasteryId, operation);
}

// The confirmation hands back the skill id, which is not needed here because it is always
// MasteryId.
void HeroSkillZhuanJingBar::Reset(Value) { SkillRules::SendReset(nowHeroVo, SkillRules::MasteryId); }
