/*
 * Keeps two sets of artifacts: those of hero templates, found by id, and the main character's
 * three forms, found by number. Lookups that match nothing give null, so callers have to check.
 */
#include "client/model/ShenQiModel.h"

#include "client/model/Active7Vo.h"

int ShenQiVo::GetTypeByPos(int pos) {
    switch (pos) {
        case 1: return attType1;
        case 2: return attType2;
        case 3: return attType3;
        case 4: return attType4;
        default: return 0;
    }
}

int ShenQiVo::GetLevelByPos(int pos) {
    switch (pos) {
        case 1: return level1;
        case 2: return level2;
        case 3: return level3;
        case 4: return level4;
        default: return 0;
    }
}

// Types 2, 2, 2, 4 at levels 3, 5, 5, 1 have two slots of type 2 at level 5 or more: a target of 2
// is met, one of 3 is not.
bool ShenQiVo::IfShuXingAdd(int type, int level, int target) {
    int count = 0;
    for (int pos = 1; pos <= 4; ++pos) count += GetTypeByPos(pos) == type && GetLevelByPos(pos) >= level;
    return count >= target;
}

void ShenQiModel::UpdateTask(Ref<Json> message) {
    JsonReader in(message);
    in.Read("id", id);
    ReadUnlockTasks(in, "tasks", tasks);
}

void ShenQiModel::UpdateMainShenQi(Ref<Json> message) {
    nowUseId = message->Int("nowUseId");
    // Forms are told apart by their place in the array, not by id, so all three must come in
    // order.
    Ref<Json> forms = JsonReader(message).Items("shenqis");
    mainSq1->Update(forms->At(0));
    mainSq2->Update(forms->At(1));
    mainSq3->Update(forms->At(2));
}

Ref<ShenQiVo> ShenQiModel::GetShenQi(int id) {
    return shenqis->Find([&](auto& artifact) { return artifact->id == id; });
}

Ref<ShenQiVo> ShenQiModel::GetMainShenqi(int form) {
    switch (form) {
        case 1: return mainSq1;
        case 2: return mainSq2;
        case 3: return mainSq3;
        default: return nullptr;
    }
}

Ref<Active7Vo> ShenQiModel::GetActive(int id) {
    return tasks->Find([&](auto& task) { return task->id == id; });
}
