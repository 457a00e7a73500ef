/*
 * Shows the tasks that activate one hero's artifact and starts the activation. Create stores the
 * hero's template id before it calls Show, and Show fills the title, picture and skill only after
 * the base class has run and staticVo is set. Clicks that this panel does not handle go on to
 * ArtifactTasks.
 */
#include "client/bag/artifacts/ShenQiTaskPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticShenQiPool.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ShenQiModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

void ShenQiTaskPanel::OnStart() {
    // The main character's task may linger after the activation, and would block all others.
    if (Artifacts::IsActive(HeroDefine::MainRole) && Data().shenQiModel->id == HeroDefine::MainRole)
        Send<ShenQiPacket>(ShenQiPacket::OPERATE_FANGQI, HeroDefine::MainRole);
    ArtifactTasks::OnStart();
    OnClick(Bind(this, &ShenQiTaskPanel::BtnClick), btnInfo, btnType);
    listening.Add(Opcodes::RESPONSE_SHENQI, Bind(this, &ArtifactTasks::OnShenQiJiHuo));
}

void ShenQiTaskPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // Closing also destroys this panel, so it cannot stay on screen alone.
    Panels().Destroy(PANEL_ID::HeroTypeInfoPanel);
}

void ShenQiTaskPanel::Create(int templateId) {
    heroTemplatedId = templateId;
    Show(Value());
}

void ShenQiTaskPanel::Show(Value data) {
    ArtifactTasks::Show(data);
    if (!staticVo) return;
    txtTitle->SetText(staticVo->name);
    txtShenQiName->SetText(staticVo->name);
    if (imgArtifact) Artifacts::ShowPicture(staticVo, imgArtifact);
    Artifacts::ShowSkill(staticVo, 1, imgSkill, txtDesc);
}

void ShenQiTaskPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Artifacts::OpenInfo(staticVo);
    else if (clicked == btnType) Artifacts::OpenHeroType(heroTemplatedId);
    else if (clicked != btnJiHuo->GetNode()) ArtifactTasks::BtnClick(clicked);
    else if (Activate()) AudioManager::instance->PlayYinXiao("27_ShenQiJiHuoSuccess");
}
