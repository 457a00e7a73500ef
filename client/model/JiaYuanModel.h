#pragma once

#include "client/model/JiaJuVo.h"
#include "client/model/KeyRules.h"

/// A hero at work in a home.
class HuoBanVo : public Object {
public:
    static constexpr int FARM = 2;  // the one building whose workers are found by their plot

    KEY("a") int buildType = 0;  // 1 house, 2 farm, 3 monument, 4 pet
    KEY("b") int param = 0;      // the place in the building; on the farm the plot
    KEY("c") int hbIndex = 0;    // the hero
    KEY("d") int64_t startTime = 0;
    KEY("e") int templateId = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// Something that happened in a home.
class LogVo : public Object {
public:
    KEY("a") int logType = 0;
    KEY("b") int64_t time = 0;
    KEY("c") std::string data;

    READS_KEYS void Update(Ref<Json> message);
};

/// A home: the player's own, or the one he visits.
class JiaYuanModel : public Object {
public:
    KEY("roleId") std::string roleId;
    KEY("roleName") std::string roleName;
    KEY("a") int jieIndex = 0;  // street
    KEY("b") int quIndex = 0;   // district
    KEY("c") int pos = 0;       // plot
    KEY("d") int homeLevel = 1;
    KEY("e") int canUseExp = 0;

    // The farm, by plot.
    KEY("f") Ref<List<int>> nongtianLevels = NewList();
    KEY("g") Ref<List<std::string>> ntRewards = NewList();
    KEY("h") Ref<List<int64_t>> ntEndTimes = NewList();  // the largest number: ready to be planted
    KEY("i") int flashNtTime = 0;                        // refreshes used today

    // The monument, and the player whose likeness stands there.
    KEY("j") int feiqiuLevel = 1;
    KEY("k") int feiqiuHp = 0;
    KEY("l", Inside<'a'>) std::string feiqiuRoleName;
    KEY("l", Inside<'b'>) int feiqiuRoleTemplateId = 0;
    KEY("l", Inside<'c'>) int feiqiuRoleZhuanShen = 0;
    KEY("l", Inside<'d'>) int feiqiuRoleLevel = 0;
    KEY("l", Inside<'e'>) std::string feiqiuRoleId;  // "norole" is a likeness of nobody

    // The pet.
    KEY("m") int chongwuLevel = 1;
    KEY("n") int chongwuExp = 0;
    KEY("o") int chongwuTime = 0;  // above 0 it was fed
    KEY("p") std::string chongwuReward;
    KEY("q") std::string chongwuName;
    KEY("r") int nameTime = 0;            // 0 until it has a name
    KEY("s") int64_t chongwuEndTime = 0;  // when it comes home; 0 while it is there

    // Decorations: one entry for each piece that the player owns, and for each that stands somewhere.
    KEY("t") Ref<List<int>> jiajus = NewList();
    KEY("u") Ref<List<int>> useJiaJus = NewList();

    KEY("v") RefList<HuoBanVo> hbList = NewList();
    KEY("w") std::string quName;
    KEY("x") RefList<LogVo> logList = NewList();
    KEY("y") int zanNum = 0;  // likes
    KEY("z") Ref<List<std::string>> todayDianZanRoles = NewList();

    // Where the pieces of `useJiaJus` stand.
    KEY("A") EMPTY_IF_ABSENT Ref<List<int>> useJiaJuX = NewList();
    KEY("B") EMPTY_IF_ABSENT Ref<List<int>> useJiaJuY = NewList();
    KEY("C") EMPTY_IF_ABSENT Ref<List<int>> useJiaJuR = NewList();
    KEY("D") OPTIONAL int feiqiuTime = 0;  // above 0 nobody can be summoned to the monument
    KEY("E") OPTIONAL int kuozhan = 0;     // how far the map is open, 0 to 2

    // What visitors left.
    KEY("F", Refill) EMPTY_IF_ABSENT Ref<List<std::string>> beUseRoleNames = NewList();
    KEY("G", Refill) EMPTY_IF_ABSENT Ref<List<int>> beUseItemIds = NewList();
    KEY("H", Refill) EMPTY_IF_ABSENT Ref<List<int>> beUseItemX = NewList();
    KEY("I", Refill) EMPTY_IF_ABSENT Ref<List<int>> beUseItemY = NewList();
    KEY("J", Refill) EMPTY_IF_ABSENT Ref<List<int>> beUseItemR = NewList();
    KEY("K", Refill) EMPTY_IF_ABSENT Ref<List<int64_t>> beUseItemTime = NewList();

    RefList<JiaJuVo> useJiaJuList = NewList();
    RefList<JiaYuanItemVo> useItemList = NewList();
    RefList<LogVo> readLogList = NewList();  // already shown as a notice
    bool ifInitRead = false;                 // `readLogList` was taken from the device

    void Update(Ref<Json> message);
    /// Puts all pieces back to where the server had them last.
    void ResetFurniture();
    /// Finds again which entries of the log this device has shown.
    void InitReadLog();

    RefList<HuoBanVo> GetHuoBanByType(int type);
    /// On the farm by the plot, elsewhere the first, second ... worker. None when nobody is there.
    Ref<HuoBanVo> GetHuoBanVoByIndex(int type, int index);
    /// That worker's hero, or -1.
    int GetHeroByIndex(int type, int index);
    /// The id once for each piece that is owned, or that stands somewhere.
    Ref<List<int>> GetJiaJusById(int id);
    Ref<List<int>> GetUsedJiaJusById(int id);
    RefList<JiaJuVo> GetUsedJiaJuVosByType(int type);
};
