/*
 * Shows the boss button in one of its states, either at once or after the animation that leads out
 * of the old one. ChangeState shuts the touch box and hands the new state to a TimeLine event, and
 * OnAnimStop adopts it when the event fires; SetState calls the same ending directly. Both drop a
 * pending event first, so the latest call wins.
 */
#include "client/stage/BossBtnState.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "engine/figure/Figure.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int NoState = 0;
/// By the state that is left.
constexpr const char* Transitions[] = {"Boss2tiaozhan", "tiaozhan2lianzhan", "lianzhan2tiaozhan"};
}

void BossBtnState::SetState(int state) {
    Rewind();
    if (state == Single) anim->Play("boss", false);
    else if (state == Series) anim->Hold("Boss2tiaozhan", 1.5f);
    else if (state == Cancel) anim->Hold("tiaozhan2lianzhan", 0.5f);
    OnAnimStop(state);
}

void BossBtnState::ChangeState(int state) {
    Rewind();
    isPlay = true;
    box->Enabled(false);
    float seconds = 0;
    if (NowState >= Single && NowState <= Cancel) {
        // The array starts at 0 and the states at 1: leaving Series, which is 2, plays entry 1.
        anim->Play(Transitions[NowState - Single], false);
        seconds = anim->LengthOf(Transitions[NowState - Single]);
    }
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BossBtnState::OnAnimStop), seconds, state, GetNode());
    ShowCaption(NoState);
}

void BossBtnState::OnAnimStop(Value state) {
    NowState = state.Convert<int>();
    box->Enabled(true);
    ShowCaption(NowState);
    isPlay = false;
}

void BossBtnState::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &BossBtnState::OnAnimStop)); }

void BossBtnState::Rewind() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &BossBtnState::OnAnimStop));
    anim->Clear();
    anim->ResetPose();
}

void BossBtnState::ShowCaption(int state) {
    txtAttack->Active(state == Single);
    txtLianXu->Active(state == Series);
    txtNum->Active(state == Cancel);
}
