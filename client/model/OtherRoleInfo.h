/*
 * Holds another player's profile as one message brings it. HeroVo is only declared here, so a file
 * that looks into the heroes must include its full definition.
 */
#pragma once

#include "engine/prelude.h"

class HeroVo;

/// Another player's profile with his heroes and formation.
class OtherRoleInfo : public Object {
public:
    KEY("templateId") int templateId = 0;
    KEY("roleId") std::string roleId;
    KEY("roleName") std::string roleName;
    KEY("level") int level = 0;
    KEY("zhuanshen") int zhuanshen = 0;
    KEY("zhanli") int zhanli = 0;
    KEY("poses") Ref<List<int>> poses = NewList();
    KEY("heroMapList") RefList<HeroVo> heros = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
