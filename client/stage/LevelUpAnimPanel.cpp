/*
 * Shows a gain for a moment and then removes itself, in one of two ways. StartTotalZhanLi rolls
 * the power and ends by closing the panel; CreateLevelUp shows a banner and ends by destroying its
 * node. CreateShuXing adds attribute rows to the first.
 */
#include "client/stage/LevelUpAnimPanel.h"

#include "client/core/TimeLine.h"
#include "client/model/AttributeVo.h"
#include "client/prelude.h"
#include "client/stage/Rolling.h"
#include "client/stage/ShuXingUpTip.h"

void LevelUpAnimPanel::SuperAwake() {
    txtZhanLi->SetText("");
    for (const Ref<Node>& group : {groupZhanLi, groupZhuJue, groupHuoBan}) group->Active(false);
}

void LevelUpAnimPanel::StartTotalZhanLi(int zhanli) {
    // This hides the background that CreateShuXing switches on, so the rows have to be created
    // after this call.
    shuxingBg->GetNode()->Active(false);
    this->zhanli = zhanli;
    groupZhanLi->Active(true);
    ifUpdate = true;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LevelUpAnimPanel::Close), zhanliUpTim, {}, GetNode());
}

// The closing timer is not extended. StartTotalZhanLi overwrites the sum, so anything added before
// it is lost.
void LevelUpAnimPanel::AddTotal(int zhanli) { this->zhanli += zhanli; }

void LevelUpAnimPanel::OnFrame() {
    if (ifUpdate) txtZhanLi->SetText(Number::ToText(RollGain(zhanli, nowSpeedIndex)));
}

void LevelUpAnimPanel::CreateShuXing(RefList<AttributeVo> atts) {
    constexpr int RowHeight = 36;
    for (int i = 0; i < atts->Count(); ++i)
        Make<ShuXingUpTip>(tsShuXing->GetNode(), {0, static_cast<float>(-RowHeight * i), 0})
            ->Create(atts->At(i)->attLogic, Number::ToInt(atts->At(i)->attValue), i % 2 == 1);
    // Three attributes sit at 0, -36 and -72, which gives a height of 108 and a background of 181.
    tsShuXing->Height(RowHeight * atts->Count());
    shuxingBg->Height(tsShuXing->Height() + 73);
    shuxingBg->GetNode()->Active(true);
    groupZhanLi->Position({0, 180, 0});
}

void LevelUpAnimPanel::CreateLevelUp(bool ifMain) {
    this->ifMain = ifMain;
    (ifMain ? groupZhuJue : groupHuoBan)->Active(true);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LevelUpAnimPanel::DestroyBanner), levelUpTim, {}, GetNode());
}

void LevelUpAnimPanel::Close(Value) { Panels().Destroy(intPanelId); }
void LevelUpAnimPanel::DestroyBanner(Value) { GetNode()->Destroy(); }
