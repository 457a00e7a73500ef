#pragma once

#include "engine/prelude.h"

class JsonReader;

/// Tutorial steps come back in any order; the furthest counts.
void KeepHighest(JsonReader& in, std::string_view key, int& field);
/// The verified age goes to the rules for minors as soon as it is read.
void TakeAge(JsonReader& in, std::string_view key, int& field);
/// Leaves the field alone when the server sends something else than an integer.
void TakeIfInteger(JsonReader& in, std::string_view key, int64_t& field);

/// The player's own role as the server reports it: identity, level and everything that is paid with.
class RoleVo : public Object {
public:
    KEY("a") int templateId = 0;  // the hero of the portrait
    KEY("b") std::string roleId;
    KEY("c") std::string roleName;  // equal to `roleId` until the player chose one
    KEY("e") int tili = 0;
    KEY("f") int rmb = 0;  // diamonds
    KEY("g") int64_t gold = 0;
    KEY("h") int level = 0;
    KEY("i") int exp = 0;
    KEY("platUserName") std::string platUserId;
    KEY("j", KeepHighest) int guideId = 0;  // the furthest tutorial step
    KEY("k") int openLevel = 0;
    KEY("m") int nextExp = 1;
    KEY("o") int laxiangbi = 0;
    KEY("p") OPTIONAL int gm = 0;  // above 0: may mute others in the chat
    KEY("jjJifen") int jjJifen = 0;
    KEY("jjcTime") int jjcTime = 0;  // arena challenges left today
    KEY("buyJjcTimes") int buyJjcTimes = 0;
    KEY("rongyu") int rongyu = 0;
    KEY("youqingdian") int youqingdian = 0;
    KEY("ronglian") int ronglian = 0;
    KEY("jiban") int jiban = 0;
    KEY("xuejing") int xuejing = 0;
    KEY("totalRmb") int totalRmb = 0;
    KEY("wujingbi") int wujingbi = 0;
    KEY("tzSuiPian") int tzSuiPian = 0;
    KEY("shenqiSuiPian") int shenqiSuiPian = 0;
    KEY("yuanzhengBi") int yuanzhengBi = 0;
    KEY("q") OPTIONAL int64_t createTime = 0;
    KEY("r") OPTIONAL int zhengying = 0;                                  // what the camp war's shop takes
    KEY("s", TakeIfInteger) OPTIONAL int64_t zoneTime = 8 * 3600 * 1000;  // the server's time zone in milliseconds
    // From the identity check. Neither is ever logged or stored.
    KEY("sfz") IF_NOT_NULL std::string sfz;
    KEY("sfzName") IF_NOT_NULL std::string sfzName;
    KEY("year", TakeAge) IF_NOT_NULL int year = 0;
    KEY("onlineTime") IF_NOT_NULL int64_t onlineTime = 0;  // today's, in milliseconds

    std::string lastName;  // as on the device's list of servers
    std::string cityName1;
    std::string cityName2;
    // The figure hall's notes while it strengthens.
    bool ifLianXuUp = false;
    int saveZhanLi = 0;
    // No message fills these.
    int star = 0;
    int openJingYingLevel = 0;
    int nowJingYingLevel = 0;
    int jjcRank = 0;
    int vip = 0;
    bool init = true;

    /// Message 1001. A new level is reported to the publisher.
    void Update(Ref<Json> message);
    /// Message 1104.
    void UpdateCitySet(Ref<Json> message);
    /// The player has chosen a name.
    bool IsNamed() const;
    std::string GetPlatUserId();
    /// What the player holds of a resource; 0 for those that are not paid with.
    int64_t GetResByType(int type);
    /// Puts this role on top of the device's list of servers with a role, and tells the login server.
    void SaveMyServer();

private:
    int lastLevel = 0;  // as last reported
};
