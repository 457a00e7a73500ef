/*
 * Shows a hero's activated artifact and leads to its story, its hero type and its set bonuses.
 * `Create` stores the hero id, and `Show` looks the artifact up by it, both then and on each
 * artifact response.
 */
#include "client/bag/artifacts/ShenQiPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticShenQiPool.h"
#include "client/model/DataPool.h"
#include "client/model/ShenQiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ShenQiPanel::SuperAwake() {
    OnClick(Bind(this, &ShenQiPanel::BtnClick), btnInfo, btnType);
    for (const Ref<Sprite>& sign : *imgAdds) OnClick(Bind(this, &ShenQiPanel::BtnClick), sign->GetNode());
    listening.Add(Opcodes::RESPONSE_SHENQI, Bind(this, &ShenQiPanel::Show));
}

void ShenQiPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // The hero type panel is opened from here and would otherwise outlast this one.
    Panels().Destroy(PANEL_ID::HeroTypeInfoPanel);
}

void ShenQiPanel::Create(int heroTemplateId) {
    templateId = heroTemplateId;
    Show(Value());
}

void ShenQiPanel::Show(Value) {
    // `Draw` has to succeed before the name and picture are taken from `staticShenQiVo`.
    if (!Draw(Data().shenQiModel->GetShenQi(templateId))) return;
    txtShenQiName->SetText(staticShenQiVo->name);
    if (imgArtifact) Artifacts::ShowPicture(staticShenQiVo, imgArtifact);
}

void ShenQiPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Artifacts::OpenInfo(staticShenQiVo);
    else if (clicked == btnType) Artifacts::OpenHeroType(templateId);
    else OpenBonus(clicked);
}
