#pragma once

#include "engine/prelude.h"

class StaticSkillVo;

enum class EffetPathDefine { None = 0, TweenPosition = 1 };

/// One played skill: a part at the caster, one at or on its way to every target, and one over the whole stage. Each may
/// be missing; the hit comes once in any case. Delays are in seconds at speed 1.
class BaseSkillEffect : public Component {
public:
    bool front1 = true;
    float eft1Delay = 0.3f;
    CHILD_OR_NONE Ref<Node> eft1;
    bool front2 = true;
    float eft2Delay = 0.8f;
    CHILD_OR_NONE Ref<Node> eft2;
    EffetPathDefine eft2Type = EffetPathDefine::None;
    Vector2 eft2Offset;  // from the target to the end of the flight, for a caster on the left
    float eft2Duration = 0.2f;
    float beAttackDelay = 0.9f;
    float destroyDelay = 0.2f;  // at any speed
    bool front3 = true;
    float eft3Delay = 0.8f;
    CHILD_OR_NONE Ref<Node> eft3;

    int camp = 1;
    float timeScale = 1;
    int depth = 0;  // the caster's
    Callback<void()> beAttackCallBack;
    Callback<void()> cbDestroy;
    Vector3 startPos;
    Ref<List<Vector3>> endPos = NewList();
    bool blEft1 = false;  // was played
    bool blEft2 = false;
    bool blEft3 = false;
    Ref<Node> tsEft3Front;
    Ref<Node> tsEft3Back;
    Ref<StaticSkillVo> yinxiaoSkillVo;  // none: silent

    void Create(Ref<StaticSkillVo> yinxiaoSkillVo, int camp, int depth, Vector3 startPos, Ref<List<Vector3>> endPos,
                float timeScale, Callback<void()> beAttack, Ref<Node> tsEft3Back, Ref<Node> tsEft3Front,
                Callback<void()> cbDestroy);
    /// Removes it, and no hit comes any more.
    void Cancel();

private:
    void PlayAtCaster(Value);
    void PlayAtTargets(Value);
    void PlayOverStage(Value);
    void Hit(Value);
    void End(Value);
    void PlaySound(std::string name);
    bool ShowPart(Ref<Node> part, int partDepth);
};
