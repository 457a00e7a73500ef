/*
 * Shows one section of a chapter and collects the stories in it that can be played again. The
 * button passes them on to the dialogue panel, and is hidden when there are none.
 */
#include "client/stage/review/JuQingHuiGuBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/core/forms/LanguageTool.h"
#include "client/prelude.h"
#include "client/stage/JuQingDialogPanel.h"
#include "client/stage/StageRules.h"

void JuQingHuiGuBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &JuQingHuiGuBar::BtnClick), btnJuQing);
}

void JuQingHuiGuBar::Create(Value section) {
    staticVo = section.As<StaticMiaoShuVo>();
    txtTitle->SetText(LanguageTool::GetMapName(staticVo->charpterId));
    txtInfo->SetText(staticVo->desc);
    // The current stage is not cleared yet, so the range ends one before it: for a section of
    // stages 11 to 20 and a player at 15, it covers 11 to 14.
    guanQiaVo = Tables().staticGuanKaPool->GetLastStaticDataVoByLevel(
        staticVo->startLevel, std::min(staticVo->endLevel, StageRules::Stage() - 1));
    btnJuQing->Active(!guanQiaVo->IsEmpty());
}

void JuQingHuiGuBar::BtnClick(Ref<Node> clicked) {
    if (clicked != btnJuQing) return EndlessScrollerBar::BtnClick(clicked);
    if (Ref<JuQingDialogPanel> story = Panels().Open<JuQingDialogPanel>())
        story->CreateHuiGu(guanQiaVo, staticVo->endLevel);
}
