#include "client/stage/LevelUpAnimPanel.h"

#include "client/core/forms/AITool.h"
#include "client/model/AttributeVo.h"
#include "client/prelude.h"
#include "client/ui/tweens/TweenNumber.h"

void LevelUpAnimPanel::StartTotalZhanLi(int zhanli) {
    this->zhanli = 0;
    AddTotal(zhanli);
}

void LevelUpAnimPanel::AddTotal(int more) {
    TweenNumber::Begin(txtZhanLi, zhanli, zhanli + more);
    zhanli += more;
    Ref<TimeLine> time = TimeLine::GetInstance();
    time->RemoveTimeEvent(Bind(this, &LevelUpAnimPanel::Close));
    time->AddTimeEvent(Bind(this, &LevelUpAnimPanel::Close), 1.5f + zhanliUpTim, {}, GetNode());
}

void LevelUpAnimPanel::CreateShuXing(RefList<AttributeVo> atts) {
    txtShuXing->SetText(AITool::GetAttribute(atts, false));
}

void LevelUpAnimPanel::Close(Value) { Panels().Destroy(intPanelId); }
