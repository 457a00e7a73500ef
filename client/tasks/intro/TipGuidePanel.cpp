#include "client/tasks/intro/TipGuidePanel.h"

#include "client/config/StaticGuidePool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

void TipGuidePanel::SuperAwake() { OnClick(Bind(this, &TipGuidePanel::BtnClick), btnNext); }

void TipGuidePanel::Create(Ref<StaticGuideVo> row) {
    guideVo = row;
    word = row->desc;
    wordIndex = 0;
    ifUpdate = true;
}

void TipGuidePanel::OnFixedStep() {
    constexpr int StepsPerLetter = 4;
    if (!ifUpdate || ++playSpeed < StepsPerLetter) return;
    playSpeed = 0;
    txtDesc->SetText(Text::Sub(word, 0, wordIndex));
    ifUpdate = ++wordIndex <= Text::Length(word);
}

void TipGuidePanel::BtnClick(Ref<Node>) {
    if (guideVo && guideVo->id == Data().roleVo->guideId && wordIndex >= Text::Length(word))
        Panels().Destroy(intPanelId);
}
