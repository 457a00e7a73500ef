#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"

class HuoBanVo;
class JiaYuanHeroTalkController;
class JiaYuanModel;
class SpineHeroView;
class StaticHeroVo;
class StaticJiaYuanTalkSelfVo;
class TouchArea;

/// A resident of the house, who walks and talks, or the pet in the yard.
class JiaYuanHeroCell : public ListeningComponent {
public:
    /// The `hbIndex` of a record that stands for the pet.
    static constexpr int THE_PET = -2;

    Ref<HuoBanVo> huobanVo;
    Ref<JiaYuanModel> nowModel;
    Ref<StaticHeroVo> staticHeroVo;  // none for an empty cell and for the pet
    Ref<StaticJiaYuanTalkSelfVo> staticJiaYuanTalkSelfVo;
    Weak<JiaYuanHeroTalkController> controller;
    float walkSpeed = 100;  // units a second
    Ref<SpineHeroView> heroView;
    CHILD Ref<Node> tsHero;  // mirrors the figure
    CHILD Ref<Widget> objShadow;
    CHILD Ref<TouchArea> boxCollider;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Node> btnAddSpeed;
    CHILD Ref<Node> groupTalkL;
    CHILD Ref<Node> groupTalkR;
    CHILD Ref<Label> txtTalk;
    CHILD Ref<Label> txtTalk1;
    CHILD Ref<TweenScale> ts;  // of the bubble
    Ref<TweenPosition> tp;

    void OnCreate() override;
    /// Empty for no record. `path` is not used.
    void Create(Ref<HuoBanVo> record, Ref<JiaYuanModel> home, Value path = {});
    void CreateTalk(Ref<JiaYuanHeroTalkController> controller);
    void ShowTip(Value message);
    void BtnClick(Ref<Node> clicked);

    void StartTalk(std::string text);
    /// False when the hero has nothing to say.
    bool StartSelfTalk();
    void StopTalk(Value param = {});

    /// `arrived` gets `argument`.
    void Move(Vector3 end, Callback<void(int)> arrived, int argument);
    /// At once; a walk that is under way ends.
    void StandAt(Vector3 position);
    void ChangeDepth(int depth);

private:
    Ref<StaticHeroVo> FindRow();
    /// Nobody for the id 0.
    void ShowFigure(int heroId, int skin);
    void ShowPet();
    void ClickFigure();
    void AskSpeedUp();
    void SpeedUp(Value heroIndex);
    void OnArrived();

    Callback<void(int)> arrived;
    int arrivedArgument = 0;
    OpenRequest collecting;
};
