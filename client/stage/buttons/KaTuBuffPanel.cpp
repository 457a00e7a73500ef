/*
 * Fills the notice with the current weakening and a step that grows with zhuanshen.
 */
#include "client/stage/buttons/KaTuBuffPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

void KaTuBuffPanel::OnStart() {
    BriefNotice::OnStart();
    txtBuff->SetText(Number::ToText(Data().fubenModel->jianBuff) + "%");
    // A zhuanshen of 0 gives 5, 3 gives 11, 10 or more gives 25.
    int step = std::min(5 + 2 * Data().zhuanShenModel->zhuanshen, 25);
    txtDesc->SetText(Text::Replace(Tr("dishiwupi0001", step, 50), "we-akened", "weakened"));
}
