/*
 * Keeps the friend lists as role ids and the players behind them in `roles`, joined by `roleId`. A
 * message first refreshes the day's counters, then adds to or deletes from the lists, and the page
 * counts follow last. Recommended players have their own pair of lists, which each message
 * replaces.
 */
#include "client/model/FriendModel.h"

#include "engine/reflect/Records.h"

namespace {
constexpr int PAGE_SIZE = 7;

// Rounds up: 7 ids fill one page and 8 need two. An empty list still has one page, since -1 / 7 is
// 0 in integer division.
int Pages(const Ref<List<std::string>>& list) { return (list->Count() - 1) / PAGE_SIZE + 1; }

// Skips ids already listed, so a repeated message makes no duplicates and the order stays.
void AddNew(JsonReader& in, std::string_view key, const Ref<List<std::string>>& list) {
    Ref<List<std::string>> ids;
    in.Read(key, ids);
    for (const std::string& id : *ids)
        if (!list->Contains(id)) list->Add(id);
}
}

void TakeCity(JsonReader& in, std::string_view key, std::string& city) {
    // Read into a local first, so that a value too short never touches `city`.
    std::string sent;
    in.Read(key, sent);
    if (Text::Length(sent) > 2) city = sent;
}

void RoleSimpleInfo::Update(Ref<Json> message) {
    Ref<Json> role = message->At("role");
    // The base reads its own keys from the same object, then `ReadKeys` takes those of this class.
    FriendVo::Update(role);
    ReadKeys(this, role);
}

void FriendModel::Update(Ref<Json> message) {
    if (!message) return;
    int operate = message->Int("operate");
    ReadKeys(this, message);
    if (operate == ACTION_ADD) AddData(message);
    else if (operate == ACTION_DELETE) DeleteData(message);
    // Counted after the lists have changed, or the pages would be those of the previous state.
    friendPage = Pages(friends);
    applyPage = Pages(applyIds);
    blackPage = Pages(blacklist);
}

void FriendModel::AddData(Ref<Json> message) {
    JsonReader in(message);
    // A player already known is updated by `roleId` instead of being listed twice.
    in.Merge("roleList", roles, &FriendVo::roleId, "roleId");
    AddNew(in, "friends", friends);
    AddNew(in, "applyIds", applyIds);
    AddNew(in, "zengsongs", zengsongs);
    AddNew(in, "lingqus", lingqus);
    if (in.HasValue("blackList")) AddNew(in, "blackList", blacklist);
}

void FriendModel::DeleteData(Ref<Json> message) {
    // `roles` is not among them: a removed friend can still be found by id.
    const std::pair<const char*, Ref<List<std::string>>> lists[] = {{"friends", friends},
                                                                    {"applyIds", applyIds},
                                                                    {"zengsongs", zengsongs},
                                                                    {"lingqus", lingqus},
                                                                    {"blackList", blacklist}};
    JsonReader in(message);
    for (const auto& [key, list] : lists) {
        Ref<List<std::string>> ids;
        in.Read(key, ids);
        for (const std::string& id : *ids) DeleteString(id, list);
    }
}

void FriendModel::DeleteString(std::string roleId, Ref<List<std::string>> list) { list->Remove(roleId); }

void FriendModel::UpdateTuiJian(Ref<Json> message) {
    // Starting from empty lists drops the earlier recommendations, as the two calls below only add
    // or update.
    tuijians = New<List<std::string>>();
    tuijianRoles = New<List<Ref<FriendVo>>>();
    JsonReader in(message);
    AddNew(in, "tuijians", tuijians);
    in.Merge("roleList", tuijianRoles, &FriendVo::roleId, "roleId");
}

void FriendModel::UpdateRoleInfo(Ref<Json> message) { roleInfo->Update(message); }

Ref<FriendVo> FriendModel::GetRoleById(std::string roleId) {
    return roles->Find([&](const Ref<FriendVo>& role) { return role->roleId == roleId; });
}

Ref<FriendVo> FriendModel::GetTuiJianRoleById(std::string roleId) {
    return tuijianRoles->Find([&](const Ref<FriendVo>& role) { return role->roleId == roleId; });
}

bool FriendModel::CanZengSong() {
    // The limit goes first: with 20 of 20 gifts given, the answer is no even if a friend has none
    // yet.
    if (zengsongTime >= maxZengSong) return false;
    for (const std::string& id : *friends)
        if (!zengsongs->Contains(id)) return true;
    return false;
}

bool FriendModel::CanLingQu() { return !lingqus->IsEmpty() && lingquTime < maxLingQu; }
