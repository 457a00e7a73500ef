/*
 * Takes in the player's role and passes on what other parts need from it. After each message the
 * new level and name are compared with the ones handled last; a change of either rewrites the
 * device's list of servers and tells the login server, and a change of level also goes to the
 * publisher. The key rules at the top handle fields for which a plain read is not enough.
 */
#include "client/model/RoleVo.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/localStorage.h"
#include "client/login/FangChenMiHelper.h"
#include "client/model/DataPool.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/LoginManager.h"
#include "client/prelude.h"
#include "engine/net/HttpRequest.h"

// With 12 in the field, a sent 9 leaves 12 and a sent 15 makes it 15.
void KeepHighest(JsonReader& in, std::string_view key, int& field) {
    int sent = 0;
    in.Read(key, sent);
    field = std::max(field, sent);
}

void TakeAge(JsonReader& in, std::string_view key, int& field) {
    in.Read(key, field);
    // The helper may not exist yet; then the age just stays in the field.
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->SetAge(field);
}

void TakeIfInteger(JsonReader& in, std::string_view key, int64_t& field) {
    Value sent = in.Part(key)->Own();
    if (sent.Is<int>() || sent.Is<int64_t>()) in.Read(key, field);
}

void RoleVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Level 0 means that no role has been read so far. `lastLevel` starts at 0, so the first
    // message with a level passes here and is reported too.
    if (level == 0 || (level == lastLevel && roleName == lastName)) return;
    SaveMyServer();
    lastName = roleName;
    // A new name alone goes to the server lists but not to the publisher.
    if (level == lastLevel) return;
    Ref<GameMain> game = GameMain::instance;
    HarnothSDKManager::GetInstance()->ReportLevelUp(Number::ToText(game->serverVo->serverId), game->loginName, roleName,
                                                    Number::ToText(level), game->serverVo->serverName, createTime);
    lastLevel = level;
}

void RoleVo::UpdateCitySet(Ref<Json> message) {
    cityName1 = message->Text("name1");
    cityName2 = message->Text("name2");
}

bool RoleVo::IsNamed() const { return roleName != roleId; }

std::string RoleVo::GetPlatUserId() { return platUserId; }

int64_t RoleVo::GetResByType(int type) {
    // Reads the role in the data pool, whichever object the call is made on.
    RoleVo& role = *Data().roleVo;
    switch (type) {
        case ResourceType::DROP_YINGBI: return role.gold;
        case ResourceType::DROP_RMB: return role.rmb;
        case ResourceType::DROP_RONGYU: return role.rongyu;
        case ResourceType::DROP_HUNLI: return role.ronglian;
        case ResourceType::DROP_JIBANZHI: return role.jiban;
        case ResourceType::DROP_XUEJING: return role.xuejing;
        case ResourceType::DROP_WUJINGBI: return role.wujingbi;
        case ResourceType::DROP_LAXIANGBI: return role.laxiangbi;
        default: return 0;
    }
}

void RoleVo::SaveMyServer() {
    Ref<GameMain> game = GameMain::instance;
    const int serverId = game->serverVo->serverId;
    const std::string name = IsNamed() ? roleName : "新角色";

    Ref<Json> own = Json::MakeObject();
    own->Set("serverId", serverId);
    own->Set("loginName", game->loginName);
    own->Set("name", name);
    own->Set("level", level);
    Ref<Json> servers = Json::MakeArray();
    // The own entry goes in first, which puts it on top; the older ones follow in their order.
    servers->Add(own);
    Ref<Json> saved = localStorage::getArray("myServer1");
    for (int i = 0; i < saved->Count(); ++i) {
        Ref<Json> server = saved->At(i);
        Value id = server->Get("serverId"), account = server->Get("loginName");
        // Entries without a whole server id and a text account are dropped from the rewritten
        // list.
        if (!id.Is<int>() || !account.Is<std::string>()) continue;
        // Server and account together identify an entry: the same account on another server stays,
        // as does another account on this server.
        if (id.Get<int>() != serverId || account.Get<std::string>() != game->loginName) servers->Add(server);
    }
    localStorage::setItem("myServer1", servers->ToText());

    auto encode = [](const std::string& text) { return Text::Replace(HttpRequest::Encode(text), "%20", "+"); };
    HttpRequest::Get(
        LoginManager::GetLoginUrl() + "/JiLu?nickName=" + encode(game->openId.empty() ? game->userName : game->openId) +
        "&serverId=" + Number::ToText(serverId) + "&level=" + Number::ToText(level) + "&userName=" + encode(name))
        ->FinishAlone();
}
