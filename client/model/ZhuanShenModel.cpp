/*
 * Reads the rebirth state and rebuilds its two task lists, which are filled by a rule of their own
 * instead of ReadKeys.
 */
#include "client/model/ZhuanShenModel.h"

#include "client/model/Active7Vo.h"
#include "client/model/UnlockTask.h"
#include "engine/reflect/Records.h"

namespace {
void RefillTasks(JsonReader& in, std::string_view key, const RefList<Active7Vo>& tasks) {
    Ref<Json> sent = in.Items(key);
    tasks->Clear();
    AppendUnlockTasks(sent, tasks);
}
}

void ZhuanShenModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    JsonReader in(message);
    RefillTasks(in, "tasks", tasks);
    // Without this key the earlier list stays, unlike tasks, which is refilled every time.
    if (in.Has("lqTasks")) RefillTasks(in, "lqTasks", lqTasks);
    if (zhuanshen > 0) init = true;
}

Ref<Active7Vo> ZhuanShenModel::GetActive(int id) {
    return tasks->Find([&](const Ref<Active7Vo>& task) { return task->id == id; });
}
