/*
 * Shows a finished duel's two players as winner and loser, and offers the battle statistics when
 * there are heroes to show. The result is read from the battle model, so the base class must have
 * been given its outcome before `ShowPlayers` runs. `ShowInfo` works apart from that: it keeps the
 * heroes and decides whether the button is there at all.
 */
#include "client/arena/wars/DuelResultPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

void DuelResultPanel::SuperAwake() {
    BattleOutcomePanel::SuperAwake();
    OnClick(Bind(this, &DuelResultPanel::BtnClick), btnInfo);
}

void DuelResultPanel::ShowInfo(RefList<BattleHero> heros) {
    role = heros;
    // A null list hides the button just as an empty one does.
    btnInfo->Active(heros && !heros->IsEmpty());
}

void DuelResultPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) ShowStatistics(clicked);
}

bool DuelResultPanel::AttackerWon() { return battleModel->winCamp == BattleModel::CAMP_ATTACK_ROLE; }

void DuelResultPanel::ShowPlayers() {
    if (AttackerWon()) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    auto show = [](const Ref<BattleRole>& player, bool won, const Ref<Sprite>& frame, const Ref<Image>& head,
                   const Ref<Label>& name, const Ref<Label>& result) {
        WarLook::ShowHead(head, player->templateId);
        for (const Ref<Widget>& part : {Ref<Widget>(head), Ref<Widget>(frame)}) WidgetTool::Light(part, won);
        name->SetText(Literal(player->roleName));
        result->SetText(won ? "WIN" : "LOSE");
        result->TextColor(won ? Color::Bytes(246, 190, 92) : Color::Bytes(190, 180, 172));
    };
    show(battleModel->attacker, AttackerWon(), iconBg1, icon1, txtName1, txtResult1);
    // The defender's result is the attacker's negated, so exactly one side is lit as the winner.
    show(battleModel->defencer, !AttackerWon(), iconBg2, icon2, txtName2, txtResult2);
}
