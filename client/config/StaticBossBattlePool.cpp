/*
 * Finds a boss by hero template and level together, and brings the skill cells into the form the
 * row promises.
 */
#include "client/config/StaticBossBattlePool.h"

void StaticBossBattleVo::ReadSkillInfo(const Cells& in, int column, Ref<List<std::string>>& field) {
    field = New<List<std::string>>();
    // Gathers three neighbouring columns, starting with the given one, into one list.
    for (int i = 0; i < 3; ++i) field->Add(std::string(in.At(column + i)));
}

void StaticBossBattleVo::AfterRead() {
    // Drops an id that also stands earlier, so 5, 7, 5 becomes 5, 7. Walking backwards keeps the
    // indexes still to be visited valid after a removal.
    for (int i = skillId->Count() - 1; i >= 0; --i)
        if (skillId->IndexOf(skillId->At(i)) < i) skillId->RemoveAt(i);
}

Ref<StaticBossBattleVo> StaticBossBattlePool::GetStaticDataVo(int templateId, int level) {
    return First(&StaticBossBattleVo::templateId, templateId, &StaticBossBattleVo::level, level);
}
