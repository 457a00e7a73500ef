#pragma once

#include "client/model/JiaJuVo.h"

/// A home as the street shows it.
class JieQuRoleVo : public Object {
public:
    KEY("a") std::string roleName;
    KEY("b") int pos = 0;
    KEY("c") int homeLevel = 0;
    KEY("d") Ref<List<int>> useJiaJus = NewList();
    KEY("e") Ref<List<int>> nongtianLevels = NewList();
    KEY("f") Ref<List<std::string>> ntRewards = NewList();
    KEY("g") int feiqiuLevel = 0;
    KEY("h") int chongwuLevel = 0;
    KEY("i", Append) Ref<List<int64_t>> ntEndTimes = NewList();
    KEY("j", Append) Ref<List<int>> useJiaJuX = NewList();
    KEY("k", Append) Ref<List<int>> useJiaJuY = NewList();
    KEY("l", Append) Ref<List<int>> useJiaJuR = NewList();
    RefList<JiaJuVo> useJiaJuList = NewList();

    void Update(Ref<Json> message);
    RefList<JiaJuVo> GetUsedJiaJuVosByType(int type);
};

/// The district of the street that was looked at last.
class JieQuModel : public Object {
public:
    KEY("a") int jieIndex = 0;
    KEY("b") int quIndex = 0;
    KEY("c") std::string quName;
    KEY("roles") RefList<JieQuRoleVo> roleVos = NewList();

    READS_KEYS void Update(Ref<Json> message);
    /// The home on a plot, or none.
    Ref<JieQuRoleVo> GetJieQuByPos(int pos);
};
