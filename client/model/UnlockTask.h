#pragma once

#include "engine/prelude.h"

class Active7Vo;
class JsonReader;

/// Features report the tasks that unlock something in a short form.
/// Fills the record that is there.
void ReadUnlockTask(JsonReader& in, std::string_view key, Ref<Active7Vo>& task);
/// A new list of new records.
void ReadUnlockTasks(JsonReader& in, std::string_view key, RefList<Active7Vo>& tasks);
void AppendUnlockTasks(const Ref<Json>& items, const RefList<Active7Vo>& tasks);
