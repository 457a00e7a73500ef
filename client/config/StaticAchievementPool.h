/*
 * Binds each field of an achievement row to a table column and declares the searches over those
 * rows.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// An achievement.
class StaticAchievementVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int groupId = 0;  // those that are shown as one chain
    COLUMN(2) int type = 0;
    // Column 3 feeds two fields, its first part going here and its second to targetNum. From there
    // on a field's column number is one less than its place in the class, which matters when a
    // column is inserted.
    COLUMN(3, Cell::Part{0}) int param1 = 0;
    COLUMN(3, Cell::Part{1}) int targetNum = 0;
    COLUMN(4) std::string reward;
    COLUMN(5, Cell::Escaped{","}) std::string name;
    COLUMN(6, Cell::Escaped{","}) std::string desc;
    COLUMN(7) std::string icon;
    COLUMN(8) int titleId = 0;  // the title that it grants
};

/// The achievements.
class StaticAchievementPool : public TablePool<StaticAchievementVo> {
public:
    Ref<StaticAchievementVo> GetStaticDataVo(int id);
    Ref<StaticAchievementVo> GetStaticDataVoByTitle(int id);
    RefList<StaticAchievementVo> GetStaticDataVoByType(int type);
    RefList<StaticAchievementVo> GetStaticDataVoByGroup(int group);
};
