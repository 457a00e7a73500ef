/*
 * Downloads the package of one language and makes it the chosen one. Create starts the updater,
 * whose events move the bar; UpdateFinish then adds the language to the list on the device, saves
 * the choice and shows the OK button. That button opens a notice, whose answers both save again,
 * and closes the panel.
 */
#include "client/login/LanguageDownloadPanel.h"

#include "client/config/StaticLanguagePool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/prelude.h"

void LanguageDownloadPanel::SuperAwake() {
    OnClick(Bind(this, &LanguageDownloadPanel::BtnClick), btnOK);
    listening.Add(GameEventTypeDefine::UPDATE_PROGRESS, Bind(this, &LanguageDownloadPanel::UpdateProgress));
    listening.Add(GameEventTypeDefine::UPDATE_FINISH, Bind(this, &LanguageDownloadPanel::UpdateFinish));
    btnOK->Active(false);
    if (btnCloseBg) btnCloseBg->Active(true);
}

void LanguageDownloadPanel::Create(Ref<StaticLanguageVo> language) {
    staticLanguageVo = language;
    // A second Create reuses the updater that is already there.
    if (!updateTool) updateTool = GetNode()->GetOrAdd<UpdateBundleTool>();
    updateTool->StartUpdate(language->downloadTag);
}

void LanguageDownloadPanel::UpdateProgress(Value progress) {
    std::vector<std::string> numbers = Text::Split(progress.ToText(), "#");
    if (numbers.size() < 3) return;
    int index = Number::ParseInt(numbers[1]), count = Number::ParseInt(numbers[2]);
    // The first part is not used: 1#2#8 shows 2/8 and fills a quarter. A count of 0 gives an empty
    // text and an empty bar.
    txtProgress->SetText(count > 0 ? numbers[1] + "/" + numbers[2] : "");
    imgProgress->FillAmount(count > 0 ? static_cast<float>(index) / count : 0);
}

void LanguageDownloadPanel::UpdateFinish(Value) {
    Ref<Json> onDevice = localStorage::getArray(DeviceLanguages::ListKey);
    onDevice->Add(staticLanguageVo->id);
    jsonStr = onDevice->ToText();
    // Save returns at once while this is false, so it and jsonStr must both be set before the
    // call.
    ifChange = true;
    Save({});
    imgProgress->FillAmount(1);  // also when nothing had to be fetched
    btnOK->Active(true);
    if (btnCloseBg) btnCloseBg->Active(false);
}

void LanguageDownloadPanel::BtnClick(Ref<Node>) {
    Panels().CreateConfirmPanel(Tr("dijiupi0003"), Bind(this, &LanguageDownloadPanel::Save), {},
                                Bind(this, &LanguageDownloadPanel::Save), {});
    Panels().Destroy(intPanelId);
}

void LanguageDownloadPanel::Save(Value) {
    if (!ifChange) return;
    localStorage::setItem(DeviceLanguages::ListKey, jsonStr);
    DeviceLanguages::Choose(staticLanguageVo->id);
}
