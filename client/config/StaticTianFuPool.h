#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class SkillAttributeVo;

/// A talent of the main character.
class StaticHeroTianFuVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int type = 0;  // its page
    COLUMN(2) std::string name;
    COLUMN(3) std::string desc;
    COLUMN(4) std::string icon;
    COLUMN(5, Cell::Part{0}) int openLevel = 0;
    COLUMN(5, Cell::Part{1}) int openSkillId = 0;  // the skill that it unlocks
    COLUMN(6, Cell::SkillAttributes) RefList<SkillAttributeVo> skillAttributes;
    COLUMN(7) std::string qianzStr;  // "-1|-1" keeps it off the pages
    COLUMN(8) int maxLevel = 0;
    COLUMN(9) int levelUpId = 0;  // its lines in the price table
    COLUMN(10) int openHeroLevel = 0;
    COLUMN(12) int zhuansheng = 0;  // the rebirth count that it needs

    // The talents that it needs, and their levels.
    Ref<List<int>> qianzId = NewList();
    Ref<List<int>> qianzLevel = NewList();

    void AfterRead();
};

/// The talents.
class StaticTianFuPool : public TablePool<StaticHeroTianFuVo> {
public:
    Ref<StaticHeroTianFuVo> GetStaticDataVo(int id);
    Ref<StaticHeroTianFuVo> GetStaticDataVoBySkillId(int id);
    /// The talents of a page.
    RefList<StaticHeroTianFuVo> GetStaticDataVoByType(int type);
};
