#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class HeroVo;
class StaticItemVo;

/// One elixir for one hero: how much of it he has taken, and the buttons to give, lock and undo it.
class TEMPLATE("UI/HeroDanYaoPanel/HeroDanYaoBar") HeroDanYaoBar : public ListeningComponent {
public:
    // The items.
    static constexpr int Strength = 4000005;
    static constexpr int Wisdom = 4000006;
    static constexpr int Agility = 4000007;
    static constexpr int Stamina = 4000008;
    static constexpr int Toughness = 4000020;

    CHILD Ref<Sprite> progress;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> btnUse;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> btnSuo;
    CHILD Ref<Node> btnJieSuo;
    CHILD Ref<Node> btnReset;
    CHILD Ref<Node> texiao;

    Ref<HeroVo> nowHeroVo;
    int itemId = 0;
    Ref<StaticItemVo> staticItemVo;
    int maxValue = 0;  // 0 where the table has no cap for the hero
    int nowValue = 0;
    PROPERTY bool click();  // a use is on its way

    void Create(Ref<HeroVo> hero, int itemId);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;

private:
    void ShowView(Value);
    bool IsLocked();
    void Use(bool asManyAsFit);
    void ToggleLock(Value);
    void AskReset();
    void Reset(Value);

    OpenRequest unlock;  // a second request would lock again
    OpenRequest use;
};
