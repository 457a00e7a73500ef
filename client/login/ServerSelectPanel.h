#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class SelectGroup;
class StaticServerListPool;
class StaticServerListVo;

/// A game server to choose, with the player's role on it when there is one.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerListCell") ServerListCell : public Component {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> groupHuo;
    CHILD Ref<Node> groupXin;
    CHILD Ref<Label> txtHot;
    CHILD Ref<Label> txtNew;
    CHILD Ref<Widget> nameContainer;
    CHILD Ref<Label> txtRoleName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> objLine;
    Ref<StaticServerListVo> staticVo;
    CallBackFunctionWithObject func;

    /// The server, whom to tell of the choice, and perhaps the role's name and level; none hides the cell.
    void Create(Ref<List<Value>> entry);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};

/// A row of two servers.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerListBar") ServerListBar : public EndlessScrollerBar {
public:
    CHILD Ref<ServerListCell> cell0;
    CHILD Ref<ServerListCell> cell1;

    void Create(Value data) override;
};

/// One group of servers.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerTabBar") ServerTabBar : public SelectBtn {
public:
    CHILD Ref<Node> objNew;  // marks the recommended group
    Ref<Widget> widget;
    CHILD Ref<Label> txt;
    CHILD Ref<Label> txt1;  // the same in the selected look

    void SetName(const std::string& name);

    void OnCreate() override;
};

/// All game servers in groups; first those on which the player has a role.
class PANEL(SelectServerPanel, "UI/LoginPanel/SelectServerPanel/SelectServerPanel") ServerSelectPanel
    : public BasePanel {
public:
    using Entry = List<Value>;  // see `ServerListCell::Create`

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Widget> container;  // holds the tabs
    CHILD Ref<EndlessScrollView> scroller;
    CallBackFunctionWithObject func;
    RefList<Entry> myServerArr = NewList();
    Ref<StaticServerListPool> serverPool;

    /// `func` hears that a server was chosen.
    void Create(CallBackFunctionWithObject func);
    void OnSelect(int index);

    /// Only the newest server counts as new, all others as busy.
    static bool IsNewest(const Ref<StaticServerListVo>& server);
    static std::string StateName(bool isNew);
    /// Asks for the list again as well, for the player's next try.
    static void TellNoServer();

private:
    void Init();
    Ref<ServerTabBar> AddTab(const std::string& name);
    void FindOwnServers();
    void AddOwnServer(const Ref<Json>& role);
    RefList<Entry> EntriesOf(int tab);
    Ref<Entry> EntryOf(const Ref<StaticServerListVo>& server);
    int Recommended();
    static bool ByNumber();

    RefList<ServerTabBar> tabs = NewList();
};
