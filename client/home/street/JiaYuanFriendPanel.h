#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class FriendVo;
class HeroStarComponent;
class InputField;

/// A friend whose home can be visited.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanFriendPanel/JiaYuanFriendBar") JiaYuanFriendBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> imgHead;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<HeroStarComponent> heroStar;
    CHILD Ref<Node> btnBaiFang;
    Ref<FriendVo> friendVo;
    Callback<void(std::string)> cb;  // gets his name

    void OnStart() override;
    /// A list of the friend and the callback.
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};

/// Whom to visit: a friend, any of them, or somebody by name.
class PANEL(JiaYuanFriendPanel, "UI/JiaYuanPanel/JiaYuanFriendPanel/JiaYuanFriendPanel") JiaYuanFriendPanel
    : public BasePanel {
public:
    CHILD Ref<InputField> inputName;
    CHILD Ref<Node> btnSearch;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnVisit;
    CHILD Ref<Node> btnBlock;
    CHILD Ref<Node> objEmpty;

    void OnStart() override;
    void ShowView();
    void BtnClick(Ref<Node> clicked);
    void SendVisitPkt(std::string name);

private:
    void VisitAnyFriend();
    void VisitTypedName();
};
