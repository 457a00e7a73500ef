/*
 * Shows a hero as an animated figure with effects hung on its bones, and tells listeners what the
 * animation does. `Load` fetches the figure and fills three lists of effects that share one index;
 * `OnLateFrame` uses them to move each effect along with its bone, and `ChangeRanderQ` to sort it
 * before or behind the figure. What the figure reports goes through `Happened`, either to the
 * subscribers of a state or to the callback of the running attack. While there is no figure, the
 * calls that need one do nothing.
 */
#include "client/battle/SpineHeroView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/resources/ActivePool.h"
#include "client/prelude.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "engine/figure/Figure.h"

#include <cmath>
#include <numbers>

namespace {
// The size of the figure, and so also the factor from its bone places to the coordinates of this
// node.
constexpr float FigureScale = 12;
constexpr float TopSpeed = 2;
constexpr float GreyFill = 0.4f;
}

std::string SpineHeroView::FigurePath(std::string resName) { return "Heros/Figure(" + resName + ")"; }

std::string SpineHeroView::LargeFigurePath(std::string resName) { return "SpineHerosBig/" + resName; }

void SpineHeroView::OnStart() {
    // Only a view set up in advance builds itself from its own fields; any other waits for
    // `Create`.
    if (!initStatic) return;
    Create(heroId, -1, pifuId);
    ChangeAnimate(defaultAnim);
    // Its own depth is handed back in, because this call also sorts the effects around it.
    ChangeRanderQ(depthSoter->Depth());
}

void SpineHeroView::Create(int heroId, int, int pifuId) {
    this->heroId = heroId;
    this->pifuId = pifuId;
    Load(Tables().staticHeroPool->GetStaticDataVo(heroId),
         pifuId > 0 ? Tables().staticPiFuPool->GetStaticDataVo(pifuId, heroId) : nullptr);
}

void SpineHeroView::Create(Ref<StaticHeroVo> heroVo, Ref<StaticPiFuVo> staticPiFu) {
    if (!heroVo) return;
    heroId = heroVo->templeteId;
    if (staticPiFu) pifuId = staticPiFu->pifuId;
    Load(heroVo, staticPiFu);
}

/// A skin with a hero row of its own takes figure and effects from there; any other names its figure itself.
void SpineHeroView::Load(Ref<StaticHeroVo> hero, Ref<StaticPiFuVo> skin) {
    // The figure is loaded once; a later `Create` does not exchange it.
    if (!hero || anim) return;
    Ref<StaticHeroVo> skinRow = skin ? Tables().staticHeroPool->GetStaticDataVo(skin->templateId) : nullptr;
    if (skinRow) hero = skinRow;
    resName = skin && !skinRow ? skin->icon : hero->icon;
    Ref<Node> figure = ActivePool::instance->GetRes(FigurePath(resName), depthSoter->GetNode(), {},
                                                    {FigureScale, FigureScale, FigureScale});
    if (figure) anim = figure->Get<Figure>();
    if (!anim) return;

    // `Idle` plays first, so that the seek has something to move in. The start is the fraction of
    // id times phi: id 1 begins at about 0.618 of the length, id 2 at about 0.236.
    anim->Play("Idle", true);
    // Figures that appear together shall not breathe and blink in step.
    anim->Seek(static_cast<float>(std::fmod(anim->Id() * std::numbers::phi, 1.0)) * anim->LengthOf("Idle"));
    anim->speed = 1;
    anim->AddListener(Bind(this, &SpineHeroView::Happened));
    // Only these five are measured, and only where the figure has them. For any other name
    // `GetAnimDuration` returns 0.
    for (const char* name : {"Idle", "Attack01", "Attack02", "BeAttack", "Run"})
        if (float length = anim->LengthOf(name); length > 0) durations->Set(name, length);
    AttachEffects(hero);
}

void SpineHeroView::AttachEffects(Ref<StaticHeroVo> hero) {
    for (const std::string& entry : *hero->heroEfts) {
        if (entry.empty()) continue;
        // An entry holds name, side and bone: "fire|1|head" hangs the effect `fire` on the bone
        // `head`, in front of the figure; 0 would put it behind. A bad entry is logged and
        // skipped, and the others still load.
        std::vector<std::string> fields = Text::Split(entry, "|");
        int front = 0;
        if (fields.size() < 3 || !Number::TryInt(fields[1], front)) {
            Log::Error("hero " + resName + ": \"" + entry + "\" is no effect");
            continue;
        }
        Ref<Node> effect = Make("Effects/SpineHeroEfts/" + fields[0], GetNode());
        if (!effect) {
            Log::Error("英雄" + resName + "的特效：" + fields[0] + "缺失");
            continue;
        }
        // The three lists grow together, and only after every check has passed, or the indexes
        // would no longer match.
        eftSorterList->Add(effect->GetOrAdd<SelfRenderQueueSorter>());
        eftDepthList->Add(front);
        eftBonesList->Add(fields[2]);
    }
}

void SpineHeroView::OnLateFrame() {
    if (!anim) return;
    // An effect that is gone keeps its slot, so the indexes of the others stay right.
    for (int i = 0; i < eftSorterList->Count(); ++i) {
        if (!eftSorterList->At(i)) continue;  // it has played and removed itself
        Ref<Node> effect = eftSorterList->At(i)->GetNode();
        effect->Position(anim->BonePlace(eftBonesList->At(i)) * FigureScale);
        // A bone that points to 90 degrees leaves its effect unturned.
        effect->Rotation(anim->BoneRotation(eftBonesList->At(i)) - 90);
    }
}

void SpineHeroView::Destroy() {
    // A flash may still be running, and its listener has to go before the node does.
    FrameCenterManager::instance->RemoveListener(GetNode(), Bind(this, &SpineHeroView::UpdateFlashing));
    GetNode()->Destroy();
}

void SpineHeroView::ChangeAnimate(std::string anima, int, bool ifClear, AnimCallBack cb) {
    // `nowState` is the last state asked for here, even after the figure has gone back to `Idle`
    // by itself. Asking for `Attack01` twice in a row therefore plays it once, and the second
    // callback is not added.
    if (!anim || anima == nowState) return;
    if (ifClear) anim->ResetPose();
    nowState = anima;
    if (anima == "Attack01" || anima == "Attack02" || anima == "BeAttack") {
        if (anim->Play(anima, false)) anim->Queue("Idle", true);
    } else if (anima == "Dead") {
        anim->Play(anima, false);
    } else if (anima == "Idle" || anima == "Walk" || anima == "Run") {
        anim->Play(anima, true);
    }
    // It stays subscribed, and hears later completions too, until `RemoveAnimCallBack` takes it
    // out.
    if (cb) AddAnimCallBack("Complete", cb);
}

void SpineHeroView::Attack01(Callback<void()> cb) {
    // The callback waits for an event inside the animation, which comes through the last branch of
    // `Happened`. `nowState` is not touched, so the same attack can be played again at once.
    attackCb = cb;
    if (anim) anim->Play("Attack01", false);
}

void SpineHeroView::Attack02(Callback<void()> cb) {
    attackCb = cb;
    if (anim) anim->Play("Attack02", false);
}

float SpineHeroView::GetAnimDuration(std::string animName) {
    return durations->Has(animName) ? durations->Get(animName) : 0;
}

void SpineHeroView::AddAnimCallBack(std::string state, AnimCallBack cb) {
    if (anim) subscriptions.push_back({state, cb});
}

void SpineHeroView::RemoveAnimCallBack(std::string state, AnimCallBack cb) {
    // Removes one match only; a callback that was added twice has to be removed twice.
    auto found = std::ranges::find_if(
        subscriptions, [&](const Subscription& known) { return known.state == state && known.callback == cb; });
    if (found != subscriptions.end()) subscriptions.erase(found);
}

void SpineHeroView::AnimEvnt(Value, int, Value) {}

void SpineHeroView::Happened(std::string what) {
    Ref<AnimEntry> entry = New<AnimEntry>();
    // Filled in before `Idle` may start below, so that listeners learn which animation it was
    // about.
    entry->animation = anim->Playing();
    entry->loop = anim->Looping();
    if (what == "start") {
        Notify("Start", entry);
    } else if (what == "interrupt") {
        // An interrupted animation is over as well, so listeners for `End` hear of it after those
        // for `Interrupt`.
        Notify("Interrupt", entry);
        Notify("End", entry);
    } else if (what == "end") {
        Notify("End", entry);
    } else if (what == "complete") {
        // Before the listeners are told, so that an animation started by one of them is not
        // replaced by `Idle`.
        if (!anim->startLoop) anim->Play("Idle", true);
        Notify("Complete", entry);
    } else {
        attackCb();
    }
}

void SpineHeroView::Notify(std::string state, Ref<AnimEntry> entry) {
    // One that is removed during the round is still called in it, and one that is added waits for
    // the next.
    std::vector<Subscription> now = subscriptions;  // callbacks may add and remove others
    for (const Subscription& subscription : now)
        if (subscription.state == state) subscription.callback(entry);
}

void SpineHeroView::ChangeTimeScale(float timeScale) {
    // A scale of 3 becomes 2. `Resume` applies it at once, which also sets a stopped figure going.
    this->timeScale = std::min(timeScale, TopSpeed);
    Resume();
}

void SpineHeroView::Stop() {
    // `timeScale` is left alone, so `Resume` finds the former speed again.
    if (anim) anim->speed = 0;
}

void SpineHeroView::Resume() {
    if (!anim) return;
    anim->speed = timeScale;
    anim->GetNode()->NoteChange();
}

void SpineHeroView::ChangeRanderQ(int rq) {
    if (!anim) return;
    depthSoter->CreateSkeletonDepth(anim);
    // With `rq` 10, an effect marked for the front gets 11 and one marked 0 gets 9.
    for (int i = 0; i < eftSorterList->Count(); ++i)
        if (eftSorterList->At(i)) eftSorterList->At(i)->depth = eftDepthList->At(i) != 0 ? rq + 1 : rq - 1;
    depthSoter->Depth(rq);  // sorts the panel, so after the effects
}

void SpineHeroView::ChangeScale() {
    // Sets the mirrored scale rather than flipping the present one, so a second call changes
    // nothing.
    if (anim) anim->GetNode()->Scale({-FigureScale, FigureScale, 1});
}

void SpineHeroView::ChangePos(Vector3 position) { GetNode()->Position(position); }

// Grey is a black fill of 0.4. Flashing uses the same fill, so whichever comes later replaces the
// other.
void SpineHeroView::SetGrey(bool bl) { SetFill(bl ? GreyFill : 0, {0, 0, 0, 1}); }

void SpineHeroView::SetFill(float fill, Color color) {
    if (anim) anim->Fill(color, fill);
}

void SpineHeroView::Flashing(float tm, Curve curve, Color color) {
    if (!anim) return;
    flashingTm = tm;
    flashingStartTm = Clock::Time();
    this->curve = curve;
    flashingColor = color;
    FrameCenterManager::instance->AddListener(GetNode(), Bind(this, &SpineHeroView::UpdateFlashing));
}

void SpineHeroView::UpdateFlashing() {
    float passed = static_cast<float>(Clock::Time() - flashingStartTm);
    bool over = passed >= flashingTm;
    // The curve runs from 0 to 1 over the whole time: 0.05 of 0.2 seconds reads it at 0.25. The
    // last call reads exactly 1, so the fill ends on the curve's final value, and a duration of 0
    // is never divided by.
    SetFill(curve.At(over ? 1 : passed / flashingTm), flashingColor);
    if (over) FrameCenterManager::instance->RemoveListener(GetNode(), Bind(this, &SpineHeroView::UpdateFlashing));
}
