#include "engine/assets/Scenes.h"

#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/scene/Frame.h"

namespace {
std::string current;
Ref<SceneLoading> waiting;
}

void SceneLoading::Allow() { allowed_ = true; }

void Scenes::Load(const std::string& name) {
    waiting = nullptr;
    current = name;
    Frame::ChangeScene([name] {
        Ref<Template> scene = Cast<Template>(Resources::Load("scenes/" + name));
        if (!scene) return Log::Error("there is no scene " + name);
        scene->Instantiate(Frame::SceneRoot());
    });
}

Ref<SceneLoading> Scenes::LoadLater(const std::string& name) {
    Resources::Load("scenes/" + name);
    waiting = New<SceneLoading>(name);
    return waiting;
}

const std::string& Scenes::Current() { return current; }

void Scenes::Keep(const Ref<Node>& node) { node->Parent(Frame::LastingRoot()); }

void Scenes::Start() {
    Frame::Join(Frame::Stage::Replies, [] {
        if (!waiting) return;
        Ref<SceneLoading> loading = waiting;
        loading->progress_ = 0.9f;
        if (!loading->allowed_) return;
        loading->progress_ = 1;
        Load(loading->name_);
    });
}
