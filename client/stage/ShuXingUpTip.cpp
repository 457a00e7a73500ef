/*
 * Fills one attribute row and rolls its number on a clock of its own. OnFrame does nothing until
 * Create has set ifUpdate.
 */
#include "client/stage/ShuXingUpTip.h"

#include "client/core/constants/AttributeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/prelude.h"
#include "client/stage/Rolling.h"

void ShuXingUpTip::Create(int attType, int addValue, bool showBg) {
    this->attType = attType;
    this->addValue = addValue;
    txtShuXing->SetText(AITool::GetAttributeDesc(attType));
    ShowNumber(addValue);
    bg->Active(showBg);
    ifUpdate = true;
}

void ShuXingUpTip::OnFrame() {
    if (ifUpdate) ShowNumber(RollGain(addValue, nowSpeedIndex));
}

void ShuXingUpTip::ShowNumber(int64_t number) {
    // Create stores attType before it calls this, as the type decides the unit: 12 reads "+12%"
    // for these three and "+12" for others.
    bool rate = attType == AttributeDefine::cri_percent || attType == AttributeDefine::shifalv_percent ||
                attType == AttributeDefine::cri_kang;
    txtNumber->SetText("+" + Number::ToText(number) + (rate ? "%" : ""));
}
