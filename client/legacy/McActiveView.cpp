/*
 * Instantiates a hero's picture template under its own node and shows one of its state rows at a
 * time. Create comes first, since it fills mcAnimation; ChangeAnimate then hides the current row,
 * finds the next through AnimationOf and starts it. The chosen depth stays in renderQ, so it
 * carries over from row to row.
 */
#include "client/legacy/McActiveView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/legacy/McAnimation.h"
#include "client/prelude.h"

void McActiveView::Create(int heroId, int, int pifuId) {
    this->heroId = heroId;
    this->pifuId = pifuId;
    resName = Tables().staticPiFuPool->IconOf(heroId, pifuId);
    Ref<Node> made = Make("Heros/" + resName, GetNode());
    if (!made) return;
    mcAnimation = made->Get<McAnimation>();
    struct Row {
        Ref<SpriteAnimation> animation;
        const char* state;
    };
    for (const Row& row :
         {Row{mcAnimation->Attack01, "_Attack01_"}, Row{mcAnimation->Attack02, "_Attack02_"},
          Row{mcAnimation->BeAttack, "_BeAttack_"}, Row{mcAnimation->Dead, "_Idle_"}, Row{mcAnimation->Idle, "_Idle_"},
          Row{mcAnimation->Run, "_Run_"}, Row{mcAnimation->Walk, "_Walk_"}}) {
        if (!row.animation) continue;
        // All rows start hidden, so that only the one ChangeAnimate picks is seen.
        row.animation->GetNode()->Active(false);
        row.animation->namePrefix = resName + row.state;
    }
    if (mcAnimation->Walk) mcAnimation->Walk->framesPerSecond = 15;
    ChangeAnimate("Idle", 0);
}

Ref<SpriteAnimation> McActiveView::AnimationOf(const std::string& state) {
    const McAnimation& rows = *mcAnimation;
    if (state == "Attack01") return rows.Attack01;
    if (state == "Attack02") return rows.Attack02;
    if (state == "BeAttack") return rows.BeAttack;
    if (state == "Dead") return rows.Dead;
    if (state == "Run") return rows.Run;
    // Walk is optional in the template, so Run stands in for it.
    if (state == "Walk") return rows.Walk ? rows.Walk : rows.Run;
    // An unknown name keeps the current row, which ChangeAnimate then starts over.
    return state == "Idle" ? rows.Idle : nowAnimation;
}

void McActiveView::ChangeAnimate(std::string state, int playTimes) {
    // Recorded even without pictures; Create sets Idle later, so a state asked for earlier is not
    // shown.
    nowState = state;
    nowPlayTimes = playTimes;
    if (!mcAnimation) return;
    if (nowAnimation) {
        nowAnimation->Pause();
        nowAnimation->GetNode()->Active(false);
    }
    nowAnimation = AnimationOf(state);
    if (!nowAnimation) return;
    if (state == "Idle") nowAnimation->framesPerSecond = 16;
    nowAnimation->GetNode()->Active(true);
    nowAnimation->Enabled(true);
    nowAnimation->loop = true;
    Resume();
    // The new row has a sprite of its own, which does not know the last depth yet.
    ChangeRanderQ(renderQ);
}

void McActiveView::ChangeRanderQ(int rq) {
    renderQ = rq;
    if (nowAnimation) nowAnimation->GetNode()->Get<Sprite>()->Depth(rq);
}

void McActiveView::ChangePos(Vector3 position) { GetNode()->Position(position); }

void McActiveView::ChangeScale() {
    // Sets the mirroring and does not toggle it: a second call changes nothing.
    if (nowAnimation) mcAnimation->GetNode()->Scale({-1, 1, 1});
}

void McActiveView::Stop() {
    if (nowAnimation) nowAnimation->Pause();
}

void McActiveView::Resume() {
    if (!nowAnimation) return;
    // Playing starts again at the first picture, not where Stop paused.
    nowAnimation->ResetToBeginning();
    nowAnimation->Play();
}

void McActiveView::Destroy() { GetNode()->Destroy(); }
