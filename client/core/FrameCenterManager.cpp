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

/// A callback may remove any others, and nobody is called twice: so the pass goes over the list as it was.
void FrameCenterManager::Update() {
    Ref<List<CallFunction>> before = list->Copy();
    for (int i = before->Count() - 1; i >= 0; --i) {
        CallFunction callback = before->At(i);
        int place = i < list->Count() && list->At(i) == callback ? i : list->IndexOf(callback);
        if (place < 0) continue;
        if (goList->At(place)) {
            Guarded([&] { callback(); }, [&] { return std::string("frame listener"); });
        } else {
            list->RemoveAt(place);
            goList->RemoveAt(place);
        }
    }
}
