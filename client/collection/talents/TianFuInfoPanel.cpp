/*
 * Shows one talent and asks the server to learn or raise it. Create stores the talent and draws
 * it, and every later talent report runs the same ShowView, which reads the level afresh and picks
 * one of three layouts: fourth tree, talent with a skill, or attributes only. LevelUp sends
 * requests for the missing prerequisites first and then for the talent itself. It leaves the shown
 * level and price as they are, so those change only when a report arrives.
 */
#include "client/collection/talents/TianFuInfoPanel.h"

#include "client/collection/skills/SkillLook.h"
#include "client/collection/skills/SkillRules.h"
#include "client/collection/talents/Talents.h"
#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/constants/AttributeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/TianFuModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

#include <cmath>

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::TianFuInfoPanel);
constexpr int Green = 2, Red = 6;
constexpr float NameGap = 3;

constexpr std::pair<int, const char*> attributeIcons[] = {{AttributeDefine::liliang, "tianfuliliang"},
                                                          {AttributeDefine::mingjie, "tianfuminjie"},
                                                          {AttributeDefine::zhili, "tianfuzhili"},
                                                          {AttributeDefine::tizi, "tianfutizhi"},
                                                          {AttributeDefine::renxing, "tianfurengxing"}};
}

void TianFuInfoPanel::SuperAwake() {
    OnClick(Bind(this, &TianFuInfoPanel::BtnClick), btnLevelUp);
    listening.Add(Opcodes::RESPONSE_TIANFU, Bind(this, &TianFuInfoPanel::ShowView));
    for (const Ref<Node>& button : {btnLevelUp, btnCloseBg}) GuideManager::Instance()->AddGuideBtns(GuideId, button);
}

void TianFuInfoPanel::Create(Ref<StaticHeroTianFuVo> talent) {
    staticVo = talent;
    ShowView({});
}

void TianFuInfoPanel::ShowView(Value) {
    // The listener is registered in SuperAwake, so a report can come before Create has supplied a
    // talent.
    if (!staticVo) return;
    // Looked up again on each report, because a talent that had no record before may have one now.
    // ShowPrerequisites and LevelUp use the record stored here.
    tianfuVo = Data().tianfuModel->GetTianFuVo(staticVo->id);
    int level = Talents::LevelOf(staticVo->id);
    // The three layouts exclude each other: a talent of the fourth tree never counts as having a
    // skill here, and the attribute layout is what remains when both flags are false.
    bool lord = staticVo->type == Talents::Lord, hasSkill = !lord && Talents::SkillOf(staticVo);
    groupLingZhu->Active(lord);
    groupNormal->Active(hasSkill);
    skillInfoGroup->Active(hasSkill);
    groupNormalShuXing->Active(!lord && !hasSkill);
    ShowAttributeIcon();
    ShowPrerequisites(level);
    if (lord) ShowLordTalent(level);
    else ShowTreeTalent(level);

    txtName->SetText(staticVo->name);
    txtLevel->SetText(HeroLook::LevelText(level));
    txtPrice->SetText(std::to_string(Talents::Price(staticVo, level)));
    UITool::SetWidgetLeft(nameContainer, New<List<Ref<Widget>>>(std::initializer_list<Ref<Widget>>{txtName, txtLevel}),
                          NameGap);
}

void TianFuInfoPanel::ShowAttributeIcon() {
    Ref<SkillAttributeVo> attribute = Talents::AttributeOf(staticVo);
    for (auto [kind, name] : attributeIcons) {
        // Without an attribute, or with a kind that the table above lacks, both images keep the
        // picture they had.
        if (!attribute || attribute->type != kind) continue;
        for (const Ref<Image>& image : {imgAdd, imgAdd1}) {
            image->SetPicture(SkillLook::Icon(name, SkillLook::PageSuffix(staticVo->type)));
            image->MakePixelPerfect();
        }
    }
}

// Lists the names of the talents needed first, coloured by whether this one can be opened now. Ids
// without a row in the pool are left out of the list.
void TianFuInfoPanel::ShowPrerequisites(int level) {
    std::vector<std::string> names;
    for (int id : *staticVo->qianzId)
        if (Ref<StaticHeroTianFuVo> needed = Tables().staticTianFuPool->GetStaticDataVo(id))
            names.push_back(needed->name);
    txtTiaoJianTF->SetText(Tr("dishiwupi0172") + Tr("tianfu0050") + Text::Join(names, Tr("tianfu0051")) + " " +
                           Tr("dishiwupi0173", Talents::TreeLevels));
    // Green needs both conditions: no record of the talent yet, and the model's consent to open
    // it.
    bool ready = !tianfuVo && Data().tianfuModel->CanOpenTianFu(staticVo->id);
    txtTiaoJianTF->TextColor(AITool::GetRareColor(ready ? Green : Red));
    // The line goes away once the talent has a level, or when the config names no prerequisite,
    // written as "0|0".
    txtTiaoJianTF->GetNode()->Active(staticVo->qianzStr != "0|0" && level < 1);
}

void TianFuInfoPanel::ShowLordTalent(int level) {
    imgAdd0->SetPicture(SkillLook::Icon(staticVo->icon, ""));
    WidgetTool::Light(imgAdd0, level >= 1);
    // A talent not yet learned shows the value of level 1 as a preview. Fractions are dropped, so
    // 12.7 is shown as 12.
    std::string value = std::to_string(Number::ToInt(std::floor(Talents::ValueAt(staticVo, std::max(level, 1)))));
    const std::string& desc = staticVo->desc;
    txtDesc0->SetText(Text::IndexOf(desc, "$") > 0 ? Text::Replace(desc, "$", value) : desc);
}

void TianFuInfoPanel::ShowTreeTalent(int level) {
    // The attributes are asked for by an index that starts at 0: level 3 passes 2, while levels 0
    // and 1 both pass 0, so an unlearned talent previews its first level.
    std::string attributes(Text::Trim(AITool::GetStaticAttribute(staticVo->skillAttributes, std::max(level - 1, 0))));
    // Both layouts get the text, since ShowView has made at most one of them visible.
    txtDesc->SetText(attributes);
    txtDesc1->SetText(attributes);
    WidgetTool::Light(skillIcon, level >= 1);
    Ref<StaticSkillVo> skill = Talents::SkillOf(staticVo);
    // A talent that only gives attributes ends here; the skill widgets below belong to a group
    // that ShowView has hidden.
    if (!skill) return;
    // Only basic skills take the icon variant of their tree; other skills use one icon everywhere.
    bool inPageColours = skill->chufaType == SkillRules::Basic;
    skillIcon->SetPicture(SkillLook::Icon(skill->icon, inPageColours ? SkillLook::PageSuffix(staticVo->type) : ""));
    SkillLook::ShowTalentMark(imgSkillType, skill, staticVo->type);
    txtSkillDesc->SetText(SkillDefine::GetSkillDesc(skill, 1, 0));
}

void TianFuInfoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLevelUp && staticVo) LevelUp();
}

/// The prerequisites are bought even when the talent itself is then out of reach.
void TianFuInfoPanel::LevelUp() {
    if (!Talents::MainRoleReaches(staticVo)) return Tip(Tr("tianfu0020", staticVo->openHeroLevel));
    // This must come before the checks below: it sends its requests at once, and its result is
    // needed to tell what is left for the talent.
    int spent = BuyPrerequisites();
    int level = Talents::LevelOf(staticVo->id), price = Talents::Price(staticVo, level);
    if (Talents::Points() < price) return Tip(Tr("diqipi0136"));
    if (tianfuVo && level >= staticVo->maxLevel) return Tip(Tr("diqipi0137"));
    // The earlier check compared the price with all points; this one first sets aside the
    // prerequisites. With 10 points read here, 4 spent and a price of 7, the first check passes
    // but 6 is too few, so the talent is not requested and no tip appears.
    if (Talents::Points() - spent < price) return;
    Send<TianFuPacket>(staticVo->id, Talents::Raise);
    AudioManager::instance->PlayYinXiao("44_TianFuLevelUp");
    // Only the step from level 0 counts as learning; later raises just play the sound.
    if (level == 0 && Data().tianfuModel->CanOpenTianFu(staticVo->id)) TellLearned();
}

int TianFuInfoPanel::BuyPrerequisites() {
    int spent = 0;
    // The sum also grows for steps that are not sent. With 7 points and prices 3, 5 and 2 it runs
    // 3, 8, 10: only the first step is sent and 10 is returned. The last step is held back
    // although 2 points would have paid for it, so no step is requested after one that was
    // skipped.
    for (const Ref<StaticHeroTianFuVo>& step : *Talents::MissingSteps(staticVo->id)) {
        spent += Talents::Price(step, 0);
        if (spent <= Talents::Points()) Send<TianFuPacket>(step->id, Talents::Raise);
    }
    return spent;
}

// A talent outside the fourth tree that has no skill gets no message.
void TianFuInfoPanel::TellLearned() {
    if (staticVo->type == Talents::Lord) Tip(Tr("diqipi0139", staticVo->name));
    else if (Ref<StaticSkillVo> skill = Talents::SkillOf(staticVo)) Tip(Tr("diqipi0138", skill->skillName));
}
