#include "client/login/LanguageDownloadPanel.h"

#include "client/config/StaticLanguagePool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/Tr.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/core/localStorage.h"
#include "client/ui/UIManager.h"

void LanguageDownloadPanel::SuperAwake() {
    Listener::Of(btnOK)->onClick = Bind(this, &LanguageDownloadPanel::BtnClick);
    EventCenter::instance->AddListener(GameEventTypeDefine::UPDATE_PROGRESS,
                                       Bind(this, &LanguageDownloadPanel::UpdateProgress));
    EventCenter::instance->AddListener(GameEventTypeDefine::UPDATE_FINISH,
                                       Bind(this, &LanguageDownloadPanel::UpdateFinish));
    btnOK->Active(false);
    if (btnCloseBg) btnCloseBg->Active(true);
}

void LanguageDownloadPanel::Remove() {
    EventCenter::instance->RemoveListener(GameEventTypeDefine::UPDATE_PROGRESS,
                                          Bind(this, &LanguageDownloadPanel::UpdateProgress));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::UPDATE_FINISH,
                                          Bind(this, &LanguageDownloadPanel::UpdateFinish));
}

void LanguageDownloadPanel::Create(Ref<StaticLanguageVo> language) {
    staticLanguageVo = language;
    if (!updateTool) updateTool = GetNode()->GetOrAdd<UpdateBundleTool>();
    updateTool->StartUpdate(language->downloadTag);
}

void LanguageDownloadPanel::UpdateProgress(Value progress) {
    std::vector<std::string> numbers = Text::Split(progress.ToText(), "#");
    if (numbers.size() < 3) return;
    txtProgress->SetText(numbers[1] + "/" + numbers[2]);
    int index = Number::ParseInt(numbers[1]), count = Number::ParseInt(numbers[2]);
    imgProgress->FillAmount(count > 0 ? static_cast<float>(index) / count : 0);
}

void LanguageDownloadPanel::UpdateFinish(Value) {
    Ref<Json> onDevice = localStorage::getArray("LanguageList");
    onDevice->Add(staticLanguageVo->id);
    jsonStr = onDevice->ToText();
    ifChange = true;
    Save({});
    btnOK->Active(true);
    if (btnCloseBg) btnCloseBg->Active(false);
}

void LanguageDownloadPanel::BtnClick(Ref<Node>) {
    UIManager::instance->CreateConfirmPanel(Tr("dijiupi0003"), Bind(this, &LanguageDownloadPanel::Save), {},
                                            Bind(this, &LanguageDownloadPanel::Save), {});
    UIManager::instance->Destroy(intPanelId);
}

void LanguageDownloadPanel::Save(Value) {
    if (!ifChange) return;
    localStorage::setItem("LanguageList", jsonStr);
    localStorage::setItem("nowLanguage", std::to_string(staticLanguageVo->id));
}
