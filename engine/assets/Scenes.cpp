/*
 * Changes scenes by handing `Frame` a callback that builds the new tree below the scene root. A
 * scene loaded later waits in one shared place, where a step run with the frame's replies passes
 * it to `Load` once it is allowed. A newer request of either sort replaces the waiting one.
 */
#include "engine/assets/Scenes.h"

#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/scene/Frame.h"

namespace {
std::string current;
Ref<SceneLoading> waiting;

Ref<Template> Find(const std::string& name) { return Cast<Template>(Resources::Load("scenes/" + name)); }
}

void SceneLoading::Allow() { allowed_ = true; }

void Scenes::Load(const std::string& name, Ref<Template> scene) {
    waiting = nullptr;
    current = name;
    Frame::ChangeScene([name, scene] {
        Ref<Template> found = scene ? scene : Find(name);
        if (!found) return Log::Error("there is no scene " + name);
        found->Instantiate(Frame::SceneRoot());
    });
}

Ref<SceneLoading> Scenes::LoadLater(const std::string& name, Ref<Template> scene) {
    waiting = New<SceneLoading>(name, scene ? scene : Find(name));
    return waiting;
}

const std::string& Scenes::Current() { return current; }

void Scenes::Keep(const Ref<Node>& node) { node->Parent(Frame::LastingRoot()); }

void Scenes::Start() {
    Frame::Join(Frame::Stage::Replies, [] {
        if (!waiting) return;
        // `Load` clears `waiting` while it still uses the name by reference, so this reference
        // keeps the object alive until it returns.
        Ref<SceneLoading> loading = waiting;
        loading->progress_ = 0.9f;
        if (!loading->allowed_) return;
        loading->progress_ = 1;
        Load(loading->name_, loading->scene_);
    });
}
