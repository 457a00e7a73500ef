/*
 * Fills in the login request and the heartbeat at the moment they are sent, when
 * NetWebSocket::SendPacket asks for their GetData.
 */
#include "client/net/LoginPackets.h"

#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/storage/Settings.h"

/// The password is the same for all: who plays was checked by the login server before.
LoginPacket::LoginPacket()
    : BasePacket(Opcodes::REQUEST_LOGIN_MSG),
      passWord(Settings::Text("loginPassword")),
      idfa(GameMain::instance->imei) {
    userName = passWord;
    Log::Hide(passWord);
}

Ref<Json> LoginPacket::GetData() {
    Ref<GameMain> game = GameMain::instance;
    // Set before the base class builds the JSON, whereas keyTime and key are put in by hand after
    // it. The key is made from the very keyTime that is sent, in whole seconds.
    youke = NameRules::IsGuest(game->userName) && NameRules::IsGuest(game->loginName);
    Ref<Json> json = BasePacket::GetData();
    Ref<DataPool> pool = DataPool::instance;
    keyTime = static_cast<int>(pool->GetServerTime() / 1000);
    key = pool->GetLoginKey(Settings::Text("keySalt"), keyTime, "", "").substr(0, 6);
    json->Set("keyTime", keyTime);
    json->Set("key", key);
    return json;
}

Ref<Json> HeatPacket::GetData() {
    showWaitingPanel = false;
    return BasePacket::GetData();
}
