#include "client/net/LoginPackets.h"

#include "client/prelude.h"
#include "engine/storage/Settings.h"

namespace {
/// Accounts that the game made up for somebody who only wanted to play: "qal", seven characters, "zu".
bool IsGuest(const std::string& name) {
    return Text::Length(name) == 12 && name.starts_with("qal") && name.ends_with("zu");
}
}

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
    youke = IsGuest(game->userName) && IsGuest(game->loginName);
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
