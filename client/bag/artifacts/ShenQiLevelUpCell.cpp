/*
 * Shows one attribute slot of an artifact and sends the requests to raise or reroll it. `Create`
 * fixes the artifact and slot, and `Show` reads the player's data and the tables again. A raise
 * opens `raising`, which blocks further raises until `Show` runs, so the owner has to call `Show`
 * after an update. The requests change no levels or currencies here.
 */
#include "client/bag/artifacts/ShenQiLevelUpCell.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiLevelPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int MaxLevel = 200;
constexpr std::pair<int, const char*> kindSigns[] = {{6, "zj_sm"},  {9, "zj_fg"},  {10, "zj_ff"}, {11, "zj_wf"},
                                                     {35, "zj_wg"}, {36, "zj_ff"}, {37, "zj_kb"}};
}

void ShenQiLevelUpCell::OnCreate() {
    OnClick(Bind(this, &ShenQiLevelUpCell::BtnClick), btnLevelUp, btnLevelUpTen, btnFlesh);
}

void ShenQiLevelUpCell::Create(int artifactId, int slot) {
    // Ids 1 to 3 are forms of the main character, so artifact 2 is sent under `MainRole`, while
    // any higher id is also its hero's template id.
    templateId = artifactId <= Artifacts::MainForms ? HeroDefine::MainRole : artifactId;
    id = artifactId;
    pos = slot;
    Show();
}

void ShenQiLevelUpCell::Show() {
    raising.Close();
    shenqiVo = Artifacts::Owned(id);
    staticShenQiVo = Tables().staticShenQiPool->GetStaticDataVo(id);
    // The row belongs to the slot's present level, so its costs are those of the next step.
    // Without an artifact there is no row, and the labels keep their texts.
    staticShenQiLevelVo =
        shenqiVo ? Tables().staticShenQiLevelPool->GetStaticDataVo(shenqiVo->GetLevelByPos(pos)) : nullptr;
    if (!staticShenQiLevelVo) return;
    int kind = shenqiVo->GetTypeByPos(pos);
    std::string name = AITool::GetAttributeDesc(kind);
    txtAddLU->SetText(name + "+" + staticShenQiLevelVo->GetAttByType(kind));
    ChangeImgIconBuyType(kind);
    txtSuiPian->SetText(std::to_string(staticShenQiLevelVo->costSuiPian));
    txtJiBan->SetText(std::to_string(staticShenQiLevelVo->costJiBan));
    // Puts a space before "Boon" so that it does not run into the attribute name; translations
    // without that word stay unchanged.
    txtNameLU->SetText(name + Text::Replace(Tr("dishiwupi0199"), "Boon", " Boon"));
    txtLevel->SetText(HeroLook::LevelText(shenqiVo->GetLevelByPos(pos)));
}

void ShenQiLevelUpCell::ChangeImgIconBuyType(int kind) {
    for (auto [known, sign] : kindSigns)
        if (known == kind) return imgIcon->SpriteName(sign);
    imgIcon->SpriteName("");
    // Logs the number of a kind that has no entry in `kindSigns`.
    Log::Info("当前空余神器类型：" + std::to_string(kind));
}

void ShenQiLevelUpCell::BtnClick(Ref<Node> clicked) {
    // `Raise` and `AskToReroll` use these two without checking them again.
    if (!shenqiVo || !staticShenQiVo) return;
    if (clicked == btnFlesh) AskToReroll();
    else if (clicked == btnLevelUp) Raise(1);
    else if (clicked == btnLevelUpTen) Raise(10);
}

/// Every step is counted at the price of the first.
void ShenQiLevelUpCell::Raise(int wanted) {
    // Each check that passes leaves room for at least one step, so the count below cannot drop to
    // zero.
    Ref<RoleVo> role = Data().roleVo;
    int level = shenqiVo->GetLevelByPos(pos);
    if (level >= MaxLevel) return Tip(Tr("diwupi0075"));
    if (level >= role->level) return Tip(Tr("diwupi0076"));
    Ref<StaticShenQiLevelVo> price = staticShenQiLevelVo;
    if (!price || raising.IsOpen()) return;
    if (role->shenqiSuiPian < price->costSuiPian) return Tip(Tr("diwupi0068"));
    if (role->jiban < price->costJiBan) return Tip(Tr("diwupi0078"));

    // With 10 wanted at slot level 195 and role level 198, the limits are 10, 5 and 3, so 3
    // remain. If 50 `shenqiSuiPian` are held at a cost of 20, that falls to 2.
    int steps = std::min({wanted, MaxLevel - level, role->level - level});
    // A cost of zero sets no limit and must not be divided by.
    if (price->costSuiPian > 0) steps = std::min(steps, role->shenqiSuiPian / price->costSuiPian);
    if (price->costJiBan > 0) steps = std::min(steps, role->jiban / price->costJiBan);
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_LEVELUP, templateId, pos, id, steps);
    AudioManager::instance->PlayYinXiao("34_ShengJieSuccess");
    raising.Open();
}

void ShenQiLevelUpCell::AskToReroll() {
    if (Data().roleVo->shenqiSuiPian < staticShenQiVo->shuaxinCost) return Tip(Tr("diwupi0068"));
    Confirm(Tr("diwupi0074", staticShenQiVo->shuaxinCost), Bind(this, &ShenQiLevelUpCell::OnFleshConfirm));
}

void ShenQiLevelUpCell::OnFleshConfirm(Value) { Send<ShenQiPacket>(ShenQiPacket::OPERATE_RANDOM, templateId, pos, id); }
