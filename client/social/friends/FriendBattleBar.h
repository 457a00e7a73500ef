#pragma once

#include "client/social/friends/BaseFriendBar.h"
#include "engine/reflect/State.h"

class HeroIcon;
class RoleSimpleInfo;

/// Another player with his formation and power; a friend can be challenged to spar.
class TEMPLATE("UI/FriendPanel/FriendBattleBar") FriendBattleBar : public BaseFriendBar {
public:
    /// The game time until which no other spar can begin.
    LIVES_WITH(Run) static float AttackTime;

    CHILD Ref<Label> txtZhanLi;
    CHILDREN(5) RefList<HeroIcon> heros = NewList();
    CHILD Ref<Node> btnBattle;
    Ref<RoleSimpleInfo> roleVo;

    void Create(Value player) override;
    void Show(Value) override;
    void OnStart() override;

private:
    void Spar(Ref<Node>);
};
