#pragma once

#include "client/model/JiaJuVo.h"

/// A home as the street shows it.
class JieQuRoleVo : public Object {
public:
    KEY("a") std::string roleName;
    KEY("b") int pos = 0;
    KEY("c") int homeLevel = 0;
    KEY("d") Ref<List<int>> useJiaJus = New<List<int>>();
    KEY("e") Ref<List<int>> nongtianLevels = New<List<int>>();
    KEY("f") Ref<List<std::string>> ntRewards = New<List<std::string>>();
    KEY("g") int feiqiuLevel = 0;
    KEY("h") int chongwuLevel = 0;
    KEY("i", Append) Ref<List<int64_t>> ntEndTimes = New<List<int64_t>>();
    KEY("j", Append) Ref<List<int>> useJiaJuX = New<List<int>>();
    KEY("k", Append) Ref<List<int>> useJiaJuY = New<List<int>>();
    KEY("l", Append) Ref<List<int>> useJiaJuR = New<List<int>>();
    Ref<List<Ref<JiaJuVo>>> useJiaJuList = New<List<Ref<JiaJuVo>>>();

    void Update(Ref<Json> message);
    Ref<List<Ref<JiaJuVo>>> GetUsedJiaJuVosByType(int type);
};

/// The district of the street that was looked at last.
class JieQuModel : public Object {
public:
    KEY("a") int jieIndex = 0;
    KEY("b") int quIndex = 0;
    KEY("c") std::string quName;
    KEY("roles") Ref<List<Ref<JieQuRoleVo>>> roleVos = New<List<Ref<JieQuRoleVo>>>();

    READS_KEYS void Update(Ref<Json> message);
    /// The home on a plot, or none.
    Ref<JieQuRoleVo> GetJieQuByPos(int pos);
};
