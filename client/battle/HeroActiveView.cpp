/*
 * Builds a hero's figure from a resource name and passes orders on to it. `Create` looks the name
 * up by hero and skin and hands it to `CreateTest`, which builds the figure below this node and
 * starts the current state. Without a figure, animation, mirroring and speed are left alone.
 */
#include "client/battle/HeroActiveView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/prelude.h"
#include "client/ui/effects/ChangeRenderQ.h"
#include "client/ui/figures/Armature.h"
#include "engine/figure/Figure.h"

void HeroActiveView::Create(int heroId, int, int pifuId) {
    this->heroId = heroId;
    this->pifuId = pifuId;
    CreateTest(Tables().staticPiFuPool->IconOf(heroId, pifuId));
}

void HeroActiveView::CreateTest(std::string resName) {
    this->resName = resName;
    armatureComponent = Armature::Build("Heros/" + resName, resName, GetNode());
    ChangeAnimate(nowState, nowPlayTimes);
}

void HeroActiveView::ChangeAnimate(std::string state, int playTimes) {
    // Kept even when there is no figure yet, so that `CreateTest` can start with what was asked
    // for earlier.
    nowState = state;
    nowPlayTimes = playTimes;
    if (armatureComponent) armatureComponent->PlayTimes(state, playTimes);
}

void HeroActiveView::ChangePos(Vector3 position) { GetNode()->Position(position); }

void HeroActiveView::ChangeScale() {
    if (armatureComponent) armatureComponent->Mirror(true);
}

void HeroActiveView::ChangeRanderQ(int rq) { GetNode()->GetOrAdd<ChangeRenderQ>()->RenderQueue(rq); }

void HeroActiveView::Stop() {
    if (armatureComponent) armatureComponent->speed = 0;
}

void HeroActiveView::Resume() {
    // Back to normal speed, whatever it was before `Stop`.
    if (armatureComponent) armatureComponent->speed = 1;
}

void HeroActiveView::Destroy() { GetNode()->Destroy(); }
