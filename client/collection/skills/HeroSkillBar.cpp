/*
 * Draws one skill of the hero on show and sends the requests that raise, slot or reset it. Create
 * takes the hero from UIDataModel, so the owner must set him there first; Show then finds the
 * skill's table row and fills the texts, icon, prices and lock. Taps pass through the checks in
 * Refusal before Raise sends a packet. Nothing here changes the skill itself: the new level
 * appears when the owner calls Create again after the server's report.
 */
#include "client/collection/skills/HeroSkillBar.h"

#include "client/collection/bonds/HeroJiBanPanel.h"
#include "client/collection/skills/SkillLook.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr const char* awakeningKinds[] = {"juexing0003", "diwupi0097", "diwupi0098"};
// Indexed by the skill's place in the hero's list minus one: place 1 takes the first hint, place 4
// the last.
constexpr const char* unlockHints[] = {"diwupi0117", "diwupi0118", "diwupi0119", "diwupi0120"};
// Ids that HeroSkillPanel::ClickItem compares with its guide tips.
constexpr int oneKeyTips[] = {96, 101, 103, 105, 107};
constexpr int RaisedByMastery = 0;  // a `skillType`
}

void HeroSkillBar::OnStart() {
    OnClick(Bind(this, &HeroSkillBar::BtnClick), btnReset, btnUp, btnYiJian, btnBg);
    listening.Add(GameEventTypeDefine::SkillYiJian, Bind(this, &HeroSkillBar::OnSkillYiJian));
}

void HeroSkillBar::Create(Value data) {
    skillVo = data.As<SkillVo>();
    nowHeroVo = Data().uiData->nowHeroPanelHero;
    Show();
}

void HeroSkillBar::Show() {
    // Drawing the row ends the wait for an answer, so a one-key raise and a slot request can be
    // sent again.
    oneKey.Close();
    slotting.Close();
    // An empty staticSkill marks a row with nothing to show. BtnClick and OnSkillYiJian test it
    // before they touch the skill or the hero.
    staticSkill = nowHeroVo ? SkillRules::RowOf(skillVo) : nullptr;
    GetNode()->Active(static_cast<bool>(staticSkill));
    if (!staticSkill) return;
    txtName->SetText(" " + staticSkill->skillName);
    txtLevel->SetText(HeroLook::LevelText(skillVo->open ? skillVo->skillLevel : 0));
    txtDesc->SetText(SkillDefine::GetSkillDesc(staticSkill, skillVo->skillLevel, MasteryBonus()));
    yzb->Active(IsSlotted());
    ShowSigns();
    ShowPrices();
    ShowLock();
}

void HeroSkillBar::ShowSigns() {
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->ifJuXingSkill(skillVo->skillId);
    if (txtJueXing) {
        // Kinds count from 1 and the table from 0, so skillType 2 shows "diwupi0097".
        if (!awakening) txtJueXing->SetText("");
        else if (awakening->skillType >= 1 && awakening->skillType <= std::ssize(awakeningKinds))
            txtJueXing->SetText(Tr(awakeningKinds[awakening->skillType - 1]));
    }
    if (imgType && nowHeroVo->isMainRole) SkillLook::ShowSkillMark(imgType, staticSkill);
    else if (imgType) imgType->GetNode()->Active(false);

    Ref<StaticHeroVo> hero = nowHeroVo->GetTemplate();
    // Ordinary skills of other heroes get an icon that depends on the hero's type. The main role
    // and awakening skills use the icon named in the skill's own row.
    if (hero && !awakening && !nowHeroVo->isMainRole) {
        imgIcon->SetPicture(HeroLook::SkillIcon(staticSkill, hero->type));
    } else {
        Ref<StaticHeroTianFuVo> talent = Tables().staticTianFuPool->GetStaticDataVoBySkillId(skillVo->skillId);
        bool inPageColours = talent && !awakening && staticSkill->chufaType == SkillRules::Basic;
        imgIcon->SetPicture(
            SkillLook::Icon(staticSkill->icon, inPageColours ? SkillLook::PageSuffix(talent->type) : ""));
    }
    WidgetTool::Light(imgIcon, skillVo->open);
}

void HeroSkillBar::ShowPrices() {
    int level = skillVo->skillLevel;
    // Kept for later, because the one-key button and the SkillYiJian event check the gold against
    // it.
    maxPrice = SkillRules::OneKeyPrice(staticSkill->costId, level, nowHeroVo->level);
    txtYingBi->SetText(AITool::ZipNumber(level < 1 ? 0 : SkillRules::NextPrice(staticSkill->costId, level)));
    txtYiJian->SetText(AITool::ZipNumber(skillVo->open ? maxPrice : 0));
    // The button goes only at the skill's own maximum. At skill level 30 of 50 with a hero of
    // level 30 it stays, and Refusal answers the tap.
    btnUp->Active(level < staticSkill->maxLevel);
    // Skills of other heroes always count as in use. One of the main role must be in a slot or
    // belong to the last page, so idle skills raise no dot.
    bool inUse = !nowHeroVo->isMainRole || staticSkill->mainRoleSkillType == SkillRules::LastPage || IsSlotted();
    redpoint->Active(skillVo->open && inUse && SkillRules::IsWorthADot(nowHeroVo, skillVo));
}

void HeroSkillBar::ShowLock() {
    if (skillVo->open || nowHeroVo->isMainRole) return txtOpen->SetText("");
    int bondLevel = nowHeroVo->skills->IndexOf(skillVo);
    if (bondLevel >= 1 && bondLevel <= std::ssize(unlockHints)) txtOpen->SetText(Tr(unlockHints[bondLevel - 1]));
}

// With an add of 0.5 and mastery level 3 the description gets a bonus of 1.5. The main role and
// skills of another skillType get none.
float HeroSkillBar::MasteryBonus() {
    if (nowHeroVo->isMainRole || staticSkill->skillType != RaisedByMastery) return 0;
    Ref<StaticZhuanSheng6Vo> mastery = Tables().staticZhuanSheng6Pool->GetStaticDataVo(nowHeroVo->templateId);
    // A mastery that is not active has level -1, and takes nothing away.
    return mastery ? mastery->add * static_cast<float>(std::max(nowHeroVo->zs6SkillLevel, 0)) : 0;
}

bool HeroSkillBar::IsSlotted() {
    // SlotsFor can give no list for a kind of skill, so it is tested before the search.
    Ref<List<int>> slots = SkillRules::SlotsFor(nowHeroVo, staticSkill->chufaType);
    return nowHeroVo->isMainRole && slots && slots->Contains(skillVo->skillId);
}

void HeroSkillBar::BtnClick(Ref<Node> clicked) {
    if (!staticSkill) return;
    if (clicked == btnUp) LevelUp();
    else if (clicked == btnYiJian) BtnYiJian();
    else if (clicked == btnBg) ZhuangBei();
    else if (clicked == btnReset) SkillRules::AskReset(skillVo->skillId, Bind(this, &HeroSkillBar::Reset));
}

void HeroSkillBar::LevelUp() {
    // The hint written by ShowLock doubles as the lock: while it holds text, a tap offers the
    // bonds panel and does not raise the skill.
    if (!txtOpen->GetText().empty()) return Confirm(Tr("fenhang0423"), Bind(this, &HeroSkillBar::OpenBonds));
    if (!CheckRaise(SkillRules::NextPrice(staticSkill->costId, skillVo->skillLevel))) return;
    Raise(SkillCostPacket::LevelUp);
    SkillLook::PlayLevelUp(imgIcon->GetNode()->Parent(), imgIcon->GetNode()->Position());
}

void HeroSkillBar::BtnYiJian() {
    if (!skillVo->open) return Confirm(Tr("fenhang0423"), Bind(this, &HeroSkillBar::OpenBonds));
    // The check comes first, so a refused tap does not leave the row waiting for an answer that
    // was never asked for.
    if (!CheckRaise(maxPrice) || !oneKey.TryOpen()) return;
    Raise(SkillCostPacket::LevelMax);
    SkillLook::PlayLevelUp(imgIcon->GetNode()->Parent(), imgIcon->GetNode()->Position());
    // The guide tips below are stepped on only for heroes other than the main role.
    if (nowHeroVo->isMainRole) return;
    for (int tip : oneKeyTips) Events().CallEvent(GameEventTypeDefine::ClickEquipItem, tip);
}

/// Each row measures its total against all the gold on its own: the server decides how far they get.
void HeroSkillBar::OnSkillYiJian(Value templateId) {
    if (!staticSkill || nowHeroVo->templateId != templateId.Convert<int>()) return;
    // Refusal is asked directly, not through CheckRaise: one event reaches every row, and each
    // that cannot rise would show its own tip.
    if (Refusal(maxPrice).empty() && oneKey.TryOpen()) Raise(SkillCostPacket::LevelMax);
}

// A level that is too low or at its cap is named before missing gold. The hero's level caps the
// skill too, and gold equal to the price is enough.
std::string HeroSkillBar::Refusal(int price) {
    int level = skillVo->skillLevel;
    if (level < 0) return "diqipi0131";
    if (level >= staticSkill->maxLevel || level >= nowHeroVo->level) return "diqipi0132";
    return Data().roleVo->gold < price ? "diqipi0007" : "";
}

bool HeroSkillBar::CheckRaise(int price) {
    std::string refusal = Refusal(price);
    if (!refusal.empty()) Tip(Tr(refusal));
    return refusal.empty();
}

void HeroSkillBar::Raise(int operation) {
    AudioManager::instance->PlayYinXiao("12_SkillUpgrade");
    Send<SkillCostPacket>(nowHeroVo->index, skillVo->skillId, operation);
}

void HeroSkillBar::ZhuangBei() {
    Ref<List<int>> slots = SkillRules::SlotsFor(nowHeroVo, staticSkill->chufaType);
    // A skill without slots, still locked, at level 0 or already in a slot makes the tap do
    // nothing, without a tip.
    if (!slots || !skillVo->open || skillVo->skillLevel <= 0 || yzb->Active()) return;
    bool active = staticSkill->chufaType == SkillRules::Active;
    int slot = active ? nowHeroVo->GetNoneZhuDongPos() : nowHeroVo->GetNoneBeiDongPos();
    // A negative place means that no slot of this kind is free.
    if (slot < 0) return Tip(Tr(active ? "diqipi0133" : "dishiwupi0178"));
    if (slotting.TryOpen()) Send<SkillCostPacket>(nowHeroVo->index, skillVo->skillId, SkillCostPacket::UP, slot);
}

void HeroSkillBar::OpenBonds(Value) {
    if (auto panel = Panels().Open<HeroJiBanPanel>()) panel->Create(nowHeroVo);
}

void HeroSkillBar::Reset(Value skillId) { SkillRules::SendReset(nowHeroVo, skillId.Convert<int>()); }
