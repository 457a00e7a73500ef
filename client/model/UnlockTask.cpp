/*
 * Reads tasks from JSON into Active7Vo records: the list reader puts a fresh list in the caller's
 * place and has the append function add one new record per item, in the order received.
 */
#include "client/model/UnlockTask.h"

#include "client/model/Active7Vo.h"

void ReadUnlockTask(JsonReader& in, std::string_view key, Ref<Active7Vo>& task) { task->UpdateJueXing(in.Part(key)); }

void ReadUnlockTasks(JsonReader& in, std::string_view key, RefList<Active7Vo>& tasks) {
    Ref<Json> items = in.Items(key);
    tasks = NewList();
    AppendUnlockTasks(items, tasks);
}

void AppendUnlockTasks(const Ref<Json>& items, const RefList<Active7Vo>& tasks) {
    for (int i = 0; i < items->Count(); ++i) {
        Ref<Active7Vo> task = New<Active7Vo>();
        task->UpdateJueXing(items->At(i));
        tasks->Add(task);
    }
}
