#include "client/stage/GameLevelPanel.h"

#include "client/model/FubenModel.h"
#include "client/prelude.h"

void GameLevelPanel::OnStart() {
    listening.Add(GameEventTypeDefine::ShowNextLevelTitle, Bind(this, &GameLevelPanel::ShowTitle));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &GameLevelPanel::UpdateRoleInfo));
    // A relink renews the model, which would lock every feature until the next battle ends.
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &GameLevelPanel::ShowTitle));
    ShowTitle({});
}

void GameLevelPanel::OnDestroy() { listening.RemoveAll(); }

void GameLevelPanel::UpdateRoleInfo(Value) {
    if (std::exchange(firstTitle, false)) ShowTitle({});
}

void GameLevelPanel::ShowTitle(Value) { Data().fubenModel->nowGuaJiLevel = Data().fubenModel->guajiLevel; }

// TODO: challenge the boss, once or in a series.
Ref<GameLevelPanel> GameLevelPanel::instance;
void GameLevelPanel::AttackClick() {}
void GameLevelPanel::LianXuTiaoZhan() {}
void GameLevelPanel::LianXuTiaoZhanCancel() {}
