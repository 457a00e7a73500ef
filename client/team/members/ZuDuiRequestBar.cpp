/*
 * Shows one applicant and sends the player's yes or no to the server. The first answer shuts the
 * row against further taps, and Create opens it again when the row gets its next applicant.
 */
#include "client/team/members/ZuDuiRequestBar.h"

#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/team/TeamRules.h"

void ZuDuiRequestBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZuDuiRequestBar::BtnClick), btnApply, btnRefuse);
}

void ZuDuiRequestBar::Create(Value applicant) {
    roleVo = applicant.As<ZuDuiRoleVo>();
    answering.Close();
    ShowView({});
}

void ZuDuiRequestBar::ShowView(Value) {
    txtLevel->SetText(HeroLook::LevelText(roleVo->level));
    txtName->SetText(Literal(roleVo->name));
    txtDamage->SetText(AITool::ZipNumber(roleVo->totalDamage));
    txtZhuanSheng->SetText(Number::ToText(roleVo->zhuansheng) + Tr("dishiwupi0087"));
    // Takes the former applicant's portrait off a reused row before the new one is asked for.
    texHead->SetPicture(nullptr);
    PlayerLook::ShowHead(texHead, roleVo->templateId);
}

void ZuDuiRequestBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnApply) Answer(ZuDuiPacket::AGREE_IN, "dishiwupi0085");
    else if (clicked == btnRefuse) Answer(ZuDuiPacket::REFUSE_IN, "dishiwupi0086");
}

void ZuDuiRequestBar::Answer(int operate, std::string tipKey) {
    // Stops a second tap from sending another answer, be it the same or the opposite. The tip
    // below follows the sending, not the server's reply.
    if (!answering.TryOpen()) return;
    TeamRules::SendAbout(operate, roleVo);
    Tip(Tr(tipKey, Literal(roleVo->name)));
}
