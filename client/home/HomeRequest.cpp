/*
 * Builds the home's request packets and sends them, one helper for each set of fields; LevelUp
 * adds a check of the price before it sends.
 */
#include "client/home/HomeRequest.h"

#include "client/home/Home.h"
#include "client/model/DataPool.h"
#include "client/model/JiaJuVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/net/HomePackets.h"
#include "client/prelude.h"

void HomeRequest::Send(int operate, int buildType, int param, int index) {
    Ref<JiaYuanPacket> request = New<JiaYuanPacket>();
    request->operate = operate;
    request->buildType = buildType;
    request->param = param;
    request->index = index;
    GameMain::Send(request);
}

void HomeRequest::SendName(int operate, std::string name) {
    Ref<JiaYuanPacket> request = New<JiaYuanPacket>();
    request->operate = operate;
    request->cwName = name;
    GameMain::Send(request);
}

void HomeRequest::SendPiece(int operate, Ref<JiaJuVo> piece) {
    // The piece's type travels inside both coordinates: a piece of type 1 at cell (3, 4) is sent
    // as 3 + UPPER_LAYER and 4 + UPPER_LAYER.
    int raised = JiaJuVo::UPPER_LAYER * piece->type;
    Ref<JiaYuanPacket> request = New<JiaYuanPacket>();
    request->operate = operate;
    request->x = Number::ToInt(piece->pos.x) + raised;
    request->y = Number::ToInt(piece->pos.y) + raised;
    request->index = piece->id;
    if (operate == LEAVE_ITEM) request->cwName = Data().fJiaYuanModel->roleName;
    GameMain::Send(request);
}

void HomeRequest::LevelUp(int buildType, int field, int64_t needExp, int64_t needGold) {
    // Experience is tested first, so a player who lacks both is told of the experience only.
    // Having exactly the price is enough.
    if (Data().jiaYuanModel->canUseExp < needExp) return Tip(Tr("dishipi0067"));
    if (Data().roleVo->gold < needGold) return Tip(Tr(buildType == Home::FARM ? "dishipi0055" : "dishipi0068"));
    Send(LEVEL_UP, buildType, field);
}
