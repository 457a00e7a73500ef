#pragma once

#include "engine/prelude.h"

class Figure;
class SelfRenderQueueSorter;
class StaticHeroVo;
class StaticPiFuVo;

/// The animation that a callback of a `SpineHeroView` is told about.
class AnimEntry : public Object {
public:
    std::string animation;
    bool loop = false;
};
using AnimCallBack = Callback<void(Ref<AnimEntry>)>;

/// The animated figure of a hero or an enemy. It stands on the node's origin, looks right and is some 175 units tall.
/// A view shows one hero for good: for another, destroy it and make a new one.
///
///     heroView = Make<SpineHeroView>(tsHero);
///     heroView->Create(hero->templateId, -1, hero->pifuId);
///     heroView->ChangeRanderQ(3);
///
/// When the hero has no row or no figure, the view stays empty and its operations do nothing.
class TEMPLATE("UI/BattlePanel/SpineActiveView") SpineHeroView : public Component {
public:
    CHILD Ref<SelfRenderQueueSorter> depthSoter;
    Ref<Figure> anim;
    std::string resName;
    /// What `ChangeAnimate` accepted last, also after that has handed over to "Idle".
    std::string nowState = "Idle";
    float timeScale = 1;
    int heroId = 0;
    int pifuId = 0;  // 0 or less: the hero's own look
    std::string defaultAnim = "Idle";
    /// Builds itself in its first frame from `heroId`, `pifuId` and `defaultAnim`.
    bool initStatic = false;
    Ref<MyDictionary<std::string, float>> durations = New<MyDictionary<std::string, float>>();

    // One entry in each for every effect that follows a bone.
    Ref<List<std::string>> eftBonesList = New<List<std::string>>();
    Ref<List<int>> eftDepthList = New<List<int>>();  // 0 behind the figure, else in front
    RefList<SelfRenderQueueSorter> eftSorterList = NewList();

    Callback<void()> attackCb;
    float flashingTm = 0;
    double flashingStartTm = 0;
    Curve curve;
    Color flashingColor;

    /// The path of the template that holds the figure of that name.
    static std::string FigurePath(std::string resName);
    /// The same figure, some 500 units tall around its origin and without a view: its `Figure` plays "animation".
    static std::string LargeFigurePath(std::string resName);

    /// `gindex` is not used.
    void Create(int heroId, int gindex, int pifuId);
    void Create(Ref<StaticHeroVo> heroVo, Ref<StaticPiFuVo> staticPiFu);
    void Destroy();

    /// "Idle", "Walk" and "Run" loop; "Attack01", "Attack02" and "BeAttack" play once and hand over to "Idle"; "Dead"
    /// stays down. Asking for `nowState` does nothing. `cb` stays registered for "Complete"; `playTimes` is not used.
    void ChangeAnimate(std::string anima, int playTimes = -1, bool ifClear = false, AnimCallBack cb = nullptr);
    /// Once, with nothing after it; `cb` is called when the blow lands.
    void Attack01(Callback<void()> cb);
    void Attack02(Callback<void()> cb);
    /// In seconds; 0 for "Dead", "Walk" and unknown names.
    float GetAnimDuration(std::string animName);
    /// `state` is "Start", "End", "Interrupt" or "Complete".
    void AddAnimCallBack(std::string state, AnimCallBack cb);
    void RemoveAnimCallBack(std::string state, AnimCallBack cb);
    /// Does nothing; it is there for scripts.
    void AnimEvnt(Value state, int trackIndex, Value event);

    /// Capped at 2.
    void ChangeTimeScale(float timeScale);
    void Stop();
    void Resume();

    /// Its depth among the widgets of its panel.
    void ChangeRanderQ(int rq);
    /// Looks left from now on.
    void ChangeScale();
    void ChangePos(Vector3 position);

    void SetGrey(bool bl);
    void SetFill(float fill, Color color);
    /// Fills by the curve over `tm` seconds of game time. The last fill stays, so the curve should end at 0.
    void Flashing(float tm, Curve curve, Color color);

    void OnStart() override;
    void OnLateFrame() override;

private:
    void Load(Ref<StaticHeroVo> hero, Ref<StaticPiFuVo> skin);
    void AttachEffects(Ref<StaticHeroVo> hero);
    void Happened(std::string what);
    void Notify(std::string state, Ref<AnimEntry> entry);
    void UpdateFlashing();

    struct Subscription {
        std::string state;
        AnimCallBack callback;
    };
    std::vector<Subscription> subscriptions;
};
