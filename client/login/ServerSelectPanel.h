#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;
class ServerTabBar;
class StaticServerListPool;
class StaticServerListVo;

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
