/*
 * Loads a figure and its picture by name, plays it on a child node and destroys the effect's own
 * node when its time is up. If the skeleton is missing, Create stops early and no figure exists,
 * hence the null checks in the other methods.
 */
#include "client/ui/DragonEffect.h"

#include "client/core/ResourceManager.h"
#include "client/core/Tools.h"
#include "client/ui/ChangeRenderQ.h"

namespace {
constexpr int EffectLayer = 5;
}

/// The figure is drawn in the units of its file and shown a hundred times as large as that is loaded.
void DragonEffect::Create(std::string name, float seconds) {
    resName = name;
    playTimes = seconds;
    Ref<ResourceManager> resources = ResourceManager::instance;
    Ref<FigureData> skeleton = Cast<FigureData>(resources->StartLoadResource("DragonEffects/" + name + "_ske"));
    if (!skeleton) return Log::Error("no res :DragonEffects/" + name);
    armatureComponent = Node::Make(name, GetNode())->Add<Figure>();
    armatureComponent->data = skeleton;
    armatureComponent->picture = Cast<Picture>(resources->StartLoadResource("DragonEffects/" + name + "_tex"));
    armatureComponent->AddListener(Bind(this, &DragonEffect::Ended));
    Tools::ChangeMaskLayer(armatureComponent->GetNode(), EffectLayer);
    ChangeAnimate(name, nowPlayTimes);
    // Zero or negative seconds set no timer, and the effect stays until Destroy is called.
    if (playTimes > 0) TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DragonEffect::Go), playTimes, {}, GetNode());
}

void DragonEffect::ChangeAnimate(std::string animation, int times) {
    nowState = animation;
    nowPlayTimes = times;
    left = times;
    if (armatureComponent) armatureComponent->Play(animation, times != 1 && times != -1);
}

void DragonEffect::Ended(std::string what) {
    // With times 3 the figure loops: the first end leaves 2, the second leaves 1 and starts the
    // last round without looping. With times 0 it loops on.
    if (what == "complete" && left > 1 && --left == 1) armatureComponent->Play(nowState, false);
}

void DragonEffect::ChangeRanderQ(int q) { GetNode()->GetOrAdd<ChangeRenderQ>()->RenderQueue(q); }
void DragonEffect::Stop() {
    if (armatureComponent) armatureComponent->speed = 0;
}
void DragonEffect::Resume() {
    if (armatureComponent) armatureComponent->speed = 1;
}
void DragonEffect::Destroy() { GetNode()->Destroy(); }
void DragonEffect::Go(Value) { Destroy(); }
