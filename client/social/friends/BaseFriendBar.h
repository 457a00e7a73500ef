#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class FriendVo;
class HeroStarComponent;

/// The base of every row that shows a friend, or somebody who may become one.
class BaseFriendBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtCity;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<HeroStarComponent> heroStar;
    Ref<FriendVo> mydata;  // none for an id without a record

    void Create(Value player) override;
    virtual void Show(Value);
    Ref<FriendVo> GetFriendVo();
    /// Lines the level and the rebirth badge up behind the name; for scripts.
    void SortPos();
    /// Tells the player when his list of friends is full.
    static bool HasRoomForFriend();
};
