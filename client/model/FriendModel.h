#pragma once

#include "client/model/KeyRules.h"
#include "engine/reflect/State.h"

class SimpleHeroVo;

/// A region of two characters or fewer is no region: the old one stays.
void TakeCity(JsonReader& in, std::string_view key, std::string& city);

/// What the friend lists show of another player.
class FriendVo : public Object {
public:
    KEY("roleId") std::string roleId;
    KEY("name") std::string name;
    KEY("level") int level = 0;
    KEY("zhanli") int zhanli = 0;
    KEY("online") bool online = false;
    KEY("lastLogoutTime") int64_t lastLogoutTime = 0;
    KEY("templateId") int templateId = 0;
    KEY("city", TakeCity) OPTIONAL std::string city = "地区未设置";
    KEY("a") OPTIONAL int zhuanshen = 0;
    KEY("b") OPTIONAL std::string groupName;

    READS_KEYS void Update(Ref<Json> message);
};

/// Another player with the heroes of his formation.
class RoleSimpleInfo : public FriendVo {
public:
    KEY("heros", NullIsEmpty) RefList<SimpleHeroVo> heros = NewList();

    /// Everything stands in the message's "role".
    void Update(Ref<Json> message);
};

/// Friends, applicants, the black list, recommended players and the day's gifts.
class FriendModel : public Object {
public:
    static constexpr int ACTION_ADD = 1;
    static constexpr int ACTION_DELETE = 3;

    RefList<FriendVo> roles = NewList();  // everybody who was ever in one of the lists
    int maxFriend = 150;
    int maxLingQu = 20;
    int maxZengSong = 20;
    KEY("zengsongTime") int zengsongTime = 0;  // gifts given today
    KEY("lingquTime") int lingquTime = 0;      // gifts claimed today
    KEY("qiecuoTime") int qiecuoTime = 0;      // friendly fights of today

    // Role ids.
    Ref<List<std::string>> friends = NewList();
    Ref<List<std::string>> applyIds = NewList();
    Ref<List<std::string>> zengsongs = NewList();  // got a gift today
    Ref<List<std::string>> lingqus = NewList();    // their gift waits to be claimed
    Ref<List<std::string>> blacklist = NewList();
    Ref<List<std::string>> tuijians = NewList();  // recommended

    RefList<FriendVo> tuijianRoles = NewList();
    int friendPage = 1;
    int applyPage = 1;
    int blackPage = 1;
    LIVES_WITH(Scene) Ref<RoleSimpleInfo> roleInfo = New<RoleSimpleInfo>();  // whom the player looked up last

    void Update(Ref<Json> message);
    void AddData(Ref<Json> message);
    void DeleteData(Ref<Json> message);
    void DeleteString(std::string roleId, Ref<List<std::string>> list);
    void UpdateTuiJian(Ref<Json> message);
    void UpdateRoleInfo(Ref<Json> message);

    /// None for an unknown player.
    Ref<FriendVo> GetRoleById(std::string roleId);
    Ref<FriendVo> GetTuiJianRoleById(std::string roleId);
    /// Some friend has no gift yet, and the day's gifts are not used up.
    bool CanZengSong();
    bool CanLingQu();
};
