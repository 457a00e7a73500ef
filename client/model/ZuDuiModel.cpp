/*
 * Passes team messages to the player's team or the list of others, and looks up tasks and guards.
 */
#include "client/model/ZuDuiModel.h"

void ZuDuiModel::UpdateJunTuanInfo(Ref<Json> message) { junTuanInfoVo->Update(message); }

void ZuDuiModel::UpdateJtList(Ref<Json> message) { JsonReader(message).Read("groupList", jtList); }

// Replaced, not cleared: every field returns to its default, id to -1.
void ZuDuiModel::NoneJunTuan() { junTuanInfoVo = New<ZuDuiInfoVo>(); }

Ref<ZuDuiTaskVo> ZuDuiModel::GetTask(int id) {
    return cells->Find([&](const Ref<ZuDuiTaskVo>& task) { return task->taskId == id; });
}

int ZuDuiModel::GetMapHero(int mapId) {
    int index = mapIds->IndexOf(mapId);
    return index >= 0 && index < heroTemplateIds->Count() ? heroTemplateIds->At(index) : 0;
}
