#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class ChatPanel;
class TweenOffset;
class ZuDuiMapCell;

/// The teams' war map, from which all that concerns teams is reached. It shows the model and sends nothing.
class PANEL(ZuDuiZhanPanel, "UI/ZuDuiZhanPanel/ZuDuiZhanPanel") ZuDuiZhanPanel : public BasePanel {
public:
    LIVES_WITH(Scene) static int nowZuDuiNanDu;  // the difficulty that is shown
    LIVES_WITH(Scene) static int maxZuDuiNanDu;  // that of the current map when the panel started

    CHILD Ref<Label> txtNanDu;
    CHILD Ref<Sprite> imgNanDu;
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    CHILD Ref<ClipPanel> scrollerPanel;
    CHILD Ref<ClipPanel> scroller;
    Ref<TweenPosition> tpScroller;
    Ref<TweenOffset> toScroller;
    CHILDREN(32) RefList<ZuDuiMapCell> cells = NewList();
    int lastLevel = 0;  // the map that the view last scrolled to
    CHILD Ref<Node> btnZongLan;
    CHILD Ref<Node> btnTeam;
    CHILD Ref<Node> btnTask;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> groupCreate;  // for a player without a team
    CHILD Ref<Node> btnCreate;
    CHILD Ref<Node> btnJoin;
    CHILD Ref<Node> xiaoduiPt;
    CHILD Ref<Node> taskPt;
    CHILD Ref<ChatPanel> chatPanel;
    CHILD Ref<Node> btnChatPanel;
    CHILD Ref<TweenPosition> tw;  // runs from the expanded chat to the collapsed one
    bool open = false;            // the chat is expanded

    void OnStart() override;
    void ShowView(Value);
    void UpdatePt(Value);
    void ShowNanDu();
    /// Slides the map until the scroller stands at x.
    void ScrollView(float x);
    void ShowChat(Value);
    void BtnClick(Ref<Node> clicked);

private:
    void Refresh(Value message);
    void FollowCurrentMap();
    void SettleWindow();
    void CollapseChat();
    void TurnTo(int difficulty);
    void OpenOverview();
};
