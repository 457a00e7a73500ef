/*
 * Turns the skill cell of an enemy row into a list of opened skills and finds enemies by their id.
 */
#include "client/config/StaticEnemyPool.h"

#include "client/model/HeroVo.h"

void StaticEnemyVo::ReadSkills(const Cells& in, int column, RefList<SkillVo>& field) {
    RefList<SkillVo> skills = NewList();
    Cell::ForPieces(in.At(column), '#', [&](std::string_view entry) {
        // An empty piece would otherwise add a skill with default values. "101|3#102|1" gives two
        // skills, at levels 3 and 1.
        if (entry.empty()) return;
        Ref<SkillVo> skill = New<SkillVo>();
        Cells::Parse(Cell::PieceOf(entry, 0), skill->skillId);
        Cells::Parse(Cell::PieceOf(entry, 1), skill->skillLevel);
        skill->open = true;
        skills->Add(skill);
    });
    field = skills;
}

Ref<StaticEnemyVo> StaticEnemyPool::GetStaticDataVo(int enemyId) { return First(&StaticEnemyVo::enemyId, enemyId); }
