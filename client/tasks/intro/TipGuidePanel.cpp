/*
 * Types a tutorial text into the label over fixed steps. Create starts the typing, and OnFixedStep
 * goes on until TypeOn reports the end.
 */
#include "client/tasks/intro/TipGuidePanel.h"

#include "client/config/StaticGuidePool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/controls/Typewriter.h"

void TipGuidePanel::SuperAwake() { OnClick(Bind(this, &TipGuidePanel::BtnClick), btnNext); }

void TipGuidePanel::Create(Ref<StaticGuideVo> row) {
    guideVo = row;
    word = row->desc;
    wordIndex = 0;
    ifUpdate = true;
}

void TipGuidePanel::OnFixedStep() {
    if (ifUpdate) ifUpdate = !TypeOn(txtDesc, word, wordIndex, playSpeed, 4);
}

void TipGuidePanel::BtnClick(Ref<Node>) {
    // The tap works only once the whole text is out and while the role is still at this row's
    // step.
    if (guideVo && guideVo->id == Data().roleVo->guideId && wordIndex >= Text::Length(word))
        Panels().Destroy(intPanelId);
}
