#pragma once

#include "client/social/friends/BaseFriendBar.h"
#include "client/ui/BasePanel.h"

class InputField;
class EndlessScrollView;
class TouchArea;

/// A player who was recommended or found. His button sends one request.
class TEMPLATE("UI/FriendPanel/FriendFindCell") FriendFindCell : public BaseFriendBar {
public:
    CHILD Ref<Node> btnSend;

    void Show(Value) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};

/// The page for new friends: those whom the server recommends, or one looked up by name.
class PANEL(FriendFindPanel, "UI/FriendPanel/FriendFindPanel") FriendFindPanel : public BasePanel {
public:
    CHILD Ref<Sprite> btnFlesh;  // other recommendations
    CHILD Ref<Node> btnFind;
    CHILD Ref<InputField> txtRoleName;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Label> txtTime;
    Ref<TouchArea> box;
    bool ifFrame = false;  // `btnFlesh` cools down
    bool init = false;     // it is the current page

    void Init();
    void Clear();
    void ShowView(Value message);
    void FindInfo(Value message);
    void BtnClick(Ref<Node> clicked);
    void SuperAwake() override;
    void OnFrame() override;

private:
    void CoolDown(bool running);
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
