#include "client/core/FrameCenterManager.h"

#include "engine/base/Guard.h"

Ref<FrameCenterManager> FrameCenterManager::instance;

void FrameCenterManager::AddListener(Ref<Node> owner, CallFunction callback) {
    if (!owner || list->Contains(callback)) return;
    list->Add(callback);
    goList->Add(owner);
}

void FrameCenterManager::RemoveListener(Ref<Node>, CallFunction callback) {
    int index = list->IndexOf(callback);
    if (index < 0) return;
    list->RemoveAt(index);
    goList->RemoveAt(index);
}

/// A callback may remove any others: the index then goes on below the shortened list, so nobody is called twice.
void FrameCenterManager::Update() {
    for (int i = list->Count() - 1; i >= 0; --i) {
        if (i >= list->Count()) continue;
        if (!goList->At(i)) {
            list->RemoveAt(i);
            goList->RemoveAt(i);
            continue;
        }
        CallFunction callback = list->At(i);
        Guarded([&] { callback(); }, [&] { return std::string("frame listener"); });
        if (i < list->Count() && !(list->At(i) == callback)) {
            // Something before this one went: continue in front of where it stands now.
            int now = list->IndexOf(callback);
            if (now >= 0) i = now;
        }
    }
}
