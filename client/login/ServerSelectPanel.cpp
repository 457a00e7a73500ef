/*
 * Builds a tab for each group of servers and fills the scroller with the group that is chosen.
 * Create keeps the callback and runs Init, which makes the tabs, finds the player's own servers
 * and picks the tab to open with. OnSelect turns a tab's index into entries and lays them out in
 * rows of two. The order in which Init adds tabs and the cases in EntriesOf depend on each other
 * and must be changed together.
 */
#include "client/login/ServerSelectPanel.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/localStorage.h"
#include "client/login/FirstPanel.h"
#include "client/login/ServerTabBar.h"
#include "client/net/LoginManager.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"

#include <algorithm>

namespace {
constexpr int InGroup = 10;
/// By its name. All others stand in the new one, so that none is lost.
bool IsInOldWorld(const Ref<StaticServerListVo>& server) { return server->serverName.starts_with("天启"); }
}

// The newest server is the first of the pool's list. While no list is loaded, no server is new.
bool ServerSelectPanel::IsNewest(const Ref<StaticServerListVo>& server) {
    Ref<StaticServerListPool> pool = LoginManager::loginInstance->staticServerListPool;
    return pool && pool->serverList && pool->serverList->Count() > 0 && pool->serverList->At(0) == server;
}

std::string ServerSelectPanel::StateName(bool isNew) {
    if (!isNew) return Tr("diwupi0013");
    return GameMain::instance->nowLanguage == LanguageDefine::English ? "New" : "新服";
}

void ServerSelectPanel::TellNoServer() {
    Tip(Tr("denglu0108"));
    if (Ref<FirstPanel> start = Frame::SceneRoot()->GetFirstBelow<FirstPanel>()) start->initServerList();
}

/// On the publisher's platforms servers are grouped by their numbers, elsewhere by the worlds in their names.
bool ServerSelectPanel::ByNumber() { return PlatConfig::IsOversea(); }

void ServerSelectPanel::Create(CallBackFunctionWithObject func) {
    // Must be kept before Init, because the entries made there carry it to the cells.
    this->func = func;
    Init();
}

void ServerSelectPanel::Init() {
    serverPool = LoginManager::loginInstance->staticServerListPool;
    int count = serverPool && serverPool->serverList ? serverPool->serverList->Count() : 0;
    AddTab(Tr("fenhang0329"));
    if (ByNumber()) {
        // Rounds the count up to full groups and goes down from there: 23 servers give last = 30,
        // 20 and 10, so the tabs read s21-s30, s11-s20 and s1-s10. Without servers no such tab is
        // made.
        for (int last = (count + InGroup - 1) / InGroup * InGroup; last > 0; last -= InGroup)
            AddTab("s" + std::to_string(last - InGroup + 1) + "-s" + std::to_string(last));
    } else {
        AddTab(Tr("dishiwupi0403"));
        AddTab(Tr("dishiwupi0404"));
        // This tab gets the index 3, for which EntriesOf shows every server.
        if (GameMain::instance->platId == PlatDefine::Plat_Test) AddTab(Tr("denglu0109"));
    }
    RefList<SelectBtn> buttons = NewList();
    for (const Ref<ServerTabBar>& tab : *tabs) buttons->Add(tab);
    selectGroup->callBack = Bind(this, &ServerSelectPanel::OnSelect);
    selectGroup->ExitStart(buttons);

    // Comes before the first OnSelect, because EntryOf and the choice of the first tab both look
    // into myServerArr.
    FindOwnServers();
    int recommended = Recommended();
    if (recommended < tabs->Count()) tabs->At(recommended)->objNew->Active(true);
    // Tab 0 opens for a player who has a role, and also when the recommended tab does not exist:
    // grouped by number with no servers, there is only tab 0 while the recommended index is 1.
    int first = myServerArr->Count() > 0 || recommended >= tabs->Count() ? 0 : recommended;
    selectGroup->SetIndex(first);
    OnSelect(first);
}

// By number the newest group is tab 1. By world the newest server decides: 1 when it is in the old
// world, 2 when it is in the new one.
int ServerSelectPanel::Recommended() {
    if (ByNumber() || !serverPool || !serverPool->serverList || serverPool->serverList->Count() == 0) return 1;
    return IsInOldWorld(serverPool->serverList->At(0)) ? 1 : 2;
}

Ref<ServerTabBar> ServerSelectPanel::AddTab(const std::string& name) {
    int height = 0;
    // Tabs are stacked downwards. After two tabs of height 60, a third of the same height stands
    // at y = -120 and the container grows to 180.
    for (const Ref<ServerTabBar>& tab : *tabs) height += tab->widget->Height();
    Ref<Node> made =
        Make("UI/LoginPanel/SelectServerPanel/ServerTabBar", container->GetNode(), {0, static_cast<float>(-height), 0});
    Ref<ServerTabBar> tab = made->Get<ServerTabBar>();
    // Read before the tab is added, so that it equals the tab's place in the list.
    tab->index = tabs->Count();
    tab->SetName(name);
    tabs->Add(tab);
    container->Height(height + tab->widget->Height());
    return tab;
}

void ServerSelectPanel::FindOwnServers() {
    Ref<Json> played = localStorage::getArray("myServer1");
    // The try stands inside the loop, so a damaged record costs only itself and the others are
    // still read.
    for (int i = 0; i < played->Count(); ++i) try {
            AddOwnServer(played->At(i));
        } catch (const BadJson& damaged) {
            Log::Warning(std::string("myServer1: ") + damaged.what());
        }
}

void ServerSelectPanel::AddOwnServer(const Ref<Json>& role) {
    // The device may remember roles of several accounts; only those of the current login name
    // count. A server that the pool does not know is left out as well.
    if (role->Text("loginName") != GameMain::instance->loginName || !serverPool) return;
    Ref<StaticServerListVo> server = serverPool->GetStaticDataVo(GameMain::instance->serverType, role->Int("serverId"));
    if (!server) return;
    Ref<Entry> entry = New<Entry>();
    for (const Value& value : {Value(server), Value(func), Value(role->Text("name")), Value(role->Int("level"))})
        entry->Add(value);
    myServerArr->Add(entry);
}

Ref<ServerSelectPanel::Entry> ServerSelectPanel::EntryOf(const Ref<StaticServerListVo>& server) {
    // A server with a role gives back its own entry, so the role is shown in the other tabs too.
    for (const Ref<Entry>& own : *myServerArr)
        if (own->At(0).Get<Ref<StaticServerListVo>>() == server) return own;
    Ref<Entry> entry = New<Entry>();
    entry->Add(server);
    entry->Add(func);
    return entry;
}

RefList<ServerSelectPanel::Entry> ServerSelectPanel::EntriesOf(int tab) {
    if (tab == 0) return myServerArr;
    RefList<Entry> entries = NewList();
    if (!serverPool || !serverPool->serverList) return entries;
    List<Ref<StaticServerListVo>>& servers = *serverPool->serverList;
    int count = servers.Count();
    // Groups count from the oldest server on, so only the newest group may be short.
    int newest = count % InGroup == 0 ? InGroup : count % InGroup;
    // With 23 servers newest is 3: tab 1 shows the places 0 to 2, tab 2 shows 3 to 12 and tab 3
    // shows 13 to 22. With 20 servers newest is 10 and not 0, or tab 1 would be empty.
    int begin = tab == 1 ? 0 : newest + (tab - 2) * InGroup, end = newest + (tab - 1) * InGroup;
    for (int i = 0; i < count; ++i) {
        bool shown = ByNumber() ? i >= begin && i < end
                     : tab == 1 ? IsInOldWorld(servers.At(i))
                     : tab == 2 ? !IsInOldWorld(servers.At(i))
                                : tab == 3;
        if (shown) entries->Add(EntryOf(servers.At(i)));
    }
    return entries;
}

void ServerSelectPanel::OnSelect(int index) {
    scroller->Remove();
    RefList<Entry> entries = EntriesOf(index);
    for (int i = 0; i < entries->Count(); i += 2) {
        RefList<Entry> row = NewList();
        row->Add(entries->At(i));
        // An odd count leaves the last place null, since a row reads two entries in any case.
        row->Add(i + 1 < entries->Count() ? entries->At(i + 1) : nullptr);
        scroller->AddChild("UI/LoginPanel/SelectServerPanel/ServerListBar", row);
    }
    scroller->Init();
}
