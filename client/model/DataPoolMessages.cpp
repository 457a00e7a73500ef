/*
 * Dispatches each server message by its opcode. The takers registered for the opcode read the
 * message into their models first. Then at most one follow-up from the table runs and does the
 * work that needs the pool as a whole, such as opening a panel or reporting to the SDK. Because of
 * that order a follow-up may rely on what the models now hold instead of reading the message
 * again. An opcode without an entry in the table ends with its takers.
 */
#include "client/config/StaticServerListPool.h"
#include "client/core/OpenRequest.h"
#include "client/model/BattleModel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/popups/EquipInfoPanel.h"

#include <unordered_map>

// What comes of the server's messages before the event bus tells them.

namespace {
/// The requests of calls and wishes outlive their panels, so a good result has to end them here, too.
void NoteResult(DataPool& pool, const Ref<Json>&) {
    pool.jiziModel->NoteResult(pool.tipData);
    const int request = pool.tipData->requestId;
    const bool outlives = request == Opcodes::REQUEST_CHOUJIANG || request == Opcodes::REQUEST_XINYUAN;
    // Requests of the two kinds above end on whatever result names them. The others end here only
    // if `WasRefused` holds for their id.
    if (outlives || WasRefused(request)) OpenRequest::OnRefused(request);
}

// Without "ok" the role stays as it was and nothing is reported. On success the name goes into
// `roleVo` first, since the report reads it from there.
void TakeNewRole(DataPool& pool, const Ref<Json>& message) {
    if (!message->Bool("ok")) return;
    pool.roleVo->roleName = message->Text("roleName");
    pool.roleVo->templateId = message->Int("templateId");
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    HarnothSDKManager::GetInstance()->ReportCreateRole(Number::ToText(server->serverId), GameMain::instance->loginName,
                                                       pool.roleVo->roleName, server->serverName);
}

void TakeClock(DataPool& pool, const Ref<Json>& message) {
    pool.SetServerTime(message->Long("a"));
    pool.key = message->Text("b");
}

// Each result gets a model of its own at the end of the list, so earlier battles are not
// overwritten.
void TakeBattle(DataPool& pool, const Ref<Json>& message) {
    Ref<BattleModel> battle = New<BattleModel>();
    battle->UpdateResult(message);
    pool.battleModels->Add(battle);
}

// The message itself is not needed, which lets one handler serve three opcodes in the table.
void UpdatePower(DataPool& pool, const Ref<Json>&) { pool.buzhenVo->UpDateZhanLi(); }

// The piece comes from `chatModel` and not from the message, so it has to be in place there before
// this runs.
void ShowEquip(DataPool& pool, const Ref<Json>&) {
    Panels().Open<EquipInfoPanel>()->Create(pool.chatModel->equipVo, true);
}

void TakeHome(DataPool& pool, const Ref<Json>& message) {
    // Homes of the player and of others share one message. The role id alone decides which model
    // reads it, so `roleVo` must already hold the player's id.
    bool own = message->Text("roleId") == pool.roleVo->roleId;
    (own ? pool.jiaYuanModel : pool.fJiaYuanModel)->Update(message);
}

void TakePacketIndex(DataPool& pool, const Ref<Json>& message) { pool.nowGetPacketIndex = message->Int("a"); }

// Gives a member function the plain signature that the table stores. The method is a template
// argument, so the pointer needs no captured state.
template <auto Method>
void Call(DataPool& pool, const Ref<Json>& message) {
    (pool.*Method)(message);
}

/// What no single model can do, once the model has taken the message.
const std::unordered_map<int, void (*)(DataPool&, const Ref<Json>&)> followUps = {
    {Opcodes::RESPONSE_LOGIN_MSG, &Call<&DataPool::TakeLogin>},
    {Opcodes::RESPONSE_ROLE_INFO, &Call<&DataPool::TakeRole>},
    {Opcodes::RESPONSE_SUCCESS_PACKAGE, &NoteResult},
    {Opcodes::RESPONSE_CREATE_ROLE, &TakeNewRole},
    {Opcodes::RESPONSE_NOTE, &TakeClock},
    {Opcodes::RESPONSE_BATTLE_RESULT, &TakeBattle},
    {Opcodes::RESPONSE_ROLE_HERO_INFO, &UpdatePower},
    {Opcodes::RESPONSE_BUZHEN, &UpdatePower},
    {Opcodes::RESPONSE_TIANFU, &UpdatePower},
    {Opcodes::RESPONSE_GET_EQUIP_INFO, &ShowEquip},
    {Opcodes::RESPONSE_JIAYUAN, &TakeHome},
    {Opcodes::RESPONSE_PACKET_INDEX, &TakePacketIndex},
    {Opcodes::RESPONSE_STARTPACKET_END, &Call<&DataPool::EndStart>},
};
}

void DataPool::Take(int pd, Ref<Json> message) {
    // The loop does not stop at the first match, as several takers may be registered for one
    // message.
    for (const MessageTaker& taker : StateTable::Of(TypeOf<DataPool>()).takers)
        if (taker.message == pd) taker.take(*this, message);
    if (auto followUp = followUps.find(pd); followUp != followUps.end()) followUp->second(*this, message);
}
