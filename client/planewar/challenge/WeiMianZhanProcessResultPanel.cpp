#include "client/planewar/challenge/WeiMianZhanProcessResultPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
void ShowSide(const Ref<BattleRole>& player, bool won, const Ref<Sprite>& frame, const Ref<Image>& head,
              const Ref<Label>& name, const Ref<Label>& result) {
    WarLook::ShowFighter(player, won, head, name, result);
    WidgetTool::Light(frame, won);
    result->TextColor(won ? Color::Bytes(246, 190, 92) : Color::Bytes(190, 180, 172));
}
}

void WeiMianZhanProcessResultPanel::OnStart() {
    OnClick(Bind(this, &WeiMianZhanProcessResultPanel::BtnClick), btnInfo);
}

void WeiMianZhanProcessResultPanel::ShowInfo(RefList<BattleHero> heros) {
    role = heros;
    btnInfo->Active(heros && !heros->IsEmpty());
}

void WeiMianZhanProcessResultPanel::Create(Ref<BattleModel> battle, int round) {
    this->round = round;
    ShowOutcome(battle);
    ShowView();
}

void WeiMianZhanProcessResultPanel::ShowView() {
    bool won = battleModel->winCamp == BattleModel::CAMP_ATTACK_ROLE;
    if (won) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    txtRound->SetText(Tr("dishiwupi0133", round));
    ShowSide(battleModel->attacker, won, iconBg1, icon1, txtName1, txtResult1);
    ShowSide(battleModel->defencer, !won, iconBg2, icon2, txtName2, txtResult2);
}

void WeiMianZhanProcessResultPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) ShowStatistics(clicked);
}
