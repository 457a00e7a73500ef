/*
 * Asks to visit a home by a player's name and opens it when the server sends it. Ask puts a
 * component on the asking node to listen; either end, the home itself or a result with noSuchHome,
 * stops the listening.
 */
#include "client/home/street/HomeVisit.h"

#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/JiaYuanPanel.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/TipTypeDefine.h"

namespace {
constexpr int noSuchHome = 4;
}

void HomeVisit::Ask(Ref<Node> asker, std::string roleName) {
    HomeRequest::SendName(HomeRequest::VISIT, roleName);
    Ref<HomeVisit> visit = asker->GetOrAdd<HomeVisit>();
    visit->listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(visit.Get(), &HomeVisit::OnHome));
    visit->listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(visit.Get(), &HomeVisit::OnResult));
}

bool HomeVisit::IsAnswer(Value message) {
    Ref<Json> home = message.As<Json>();
    // The player's own home comes under the same opcode, so it is told apart by its roleId.
    return home && home->Text("roleId") != Data().roleVo->roleId;
}

void HomeVisit::OnHome(Value message) {
    if (!IsAnswer(message)) return;
    // Stops first, so that a later home answer opens nothing more.
    listening.RemoveAll();
    if (Ref<JiaYuanPanel> home = Panels().Open<JiaYuanPanel>(PANEL_ID::JiaYuanPanel1)) home->Create(Home::VISITED);
}

void HomeVisit::OnResult(Value) {
    if (Data().tipData->successType == TipTypeDefine::JIEQU_TIP && Data().tipData->param1 == noSuchHome)
        listening.RemoveAll();
}
