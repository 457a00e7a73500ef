/*
 * Shows the best score against one opponent, with its holder's name, head and awakened teams.
 * Create must supply the role before ShowView reads it, and the opponent's card opens the panel
 * only if a holder's name exists.
 */
#include "client/planewar/selection/WeiMianZhanZuiJiaPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/model/WeiMianZhanData.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"

void WeiMianZhanZuiJiaPanel::Create(Ref<WeiMianZhanRoleVo> roleVo) {
    this->roleVo = roleVo;
    ShowView();
}

void WeiMianZhanZuiJiaPanel::ShowView() {
    txtTitle->SetText(Tr(PlaneWar::IsTianQi() ? "weimian0040" : "weimian0041"));
    txtJiFen->SetText(std::to_string(roleVo->jifenZuiJia));
    txtName->SetText(Literal(roleVo->roleNameZuiJia));
    WarLook::ShowHead(texHead, roleVo->tempelateIdZuiJia);
    Lineup::OfBest(roleVo)->ShowAwakened(heros1, heros2, heros3);
}
