/*
 * Shows which systems give double rewards now and leads the player to them. One table, indexed by
 * system number, supplies title, icon and target panel; the model decides whether a system is
 * doubled. The main panel makes a title cell for each doubled system that is listed, a click on a
 * cell opens the tip with its number, and the tip's button goes to the system.
 */
#include "client/events/bonus/DoubleSystemPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"

namespace {
struct System {
    const char* title;
    const char* sign;
    PANEL_ID panel;  // none: the battle view of the main screen
    bool listed = true;
};

// The position is the system number that the model and the tip's texts go by, so rows must not be
// reordered or removed. A row that is not listed gets no title but can still be a target.
constexpr System systems[] = {{"zhucheng0013", "icon_key", PANEL_ID::EverydayFuBenPanel},
                              {"zhucheng0027", "icon_moon", PANEL_ID::SpecialFuBenPanel},
                              {"zhucheng0022", "icon_tower", PANEL_ID::WuJinPanel, false},
                              {"zhucheng0009", "icon_person", PANEL_ID::LaXiangGuanPanel},
                              {"zhucheng0024", "icon_swords", PANEL_ID::PVPPanel},
                              {"zhucheng0023", "icon_drop", PANEL_ID::XueZhanJJCPanel},
                              {"dishiwupi0021", "icon_flag", PANEL_ID::NONE, false},
                              {"zhucheng0014", "icon_map", PANEL_ID::TanSuoPanel},
                              {"dishiwupi0022", "icon_skull", PANEL_ID::BossBattlePanel}};
constexpr int SystemCount = std::size(systems);

bool Exists(int system) { return system >= 0 && system < SystemCount; }

// The range check comes first, so a number outside the table is simply not doubled.
bool IsDoubled(int system) { return Exists(system) && Data().activeXueJingModel->DoubleSystem(system); }
}

void DoubleTitleCell::OnCreate() {
    container = GetNode()->Get<Widget>();
    OnClick(Bind(this, &DoubleTitleCell::BtnClick), GetNode());
}

void DoubleTitleCell::Create(int system) {
    type = system;
    if (Exists(type)) {
        txtTitle->SetText("【" + Tr(systems[type].title) + "】");
        imgSign->SpriteName(systems[type].sign);
    }
    // Measured after the text is set, as the row is laid out by these widths.
    container->Width(txtTitle->Width());
}

void DoubleTitleCell::BtnClick(Ref<Node>) {
    if (auto tip = Panels().Open<DoubleTipPanel>()) tip->Create(type);
}

void DoubleSystemPanel::OnStart() { ShowView(); }

void DoubleSystemPanel::ShowView() {
    RefList<Widget> titles = NewList();
    for (int system = 0; system < SystemCount; ++system) {
        if (!systems[system].listed || !IsDoubled(system)) continue;
        Ref<DoubleTitleCell> cell = Make<DoubleTitleCell>(container->GetNode());
        cell->Create(system);
        titles->Add(cell->container);
    }
    UITool::SetWidgetCenter(container, titles, true, 0);

    // A row that is wider than its window starts at its first title, and can be dragged.
    Ref<Node> row = container->GetNode();
    // For a row of 900 in a window of 600 the overhang is 300, and moving the centred row right by
    // 150 brings its left edge to the window's. A narrower row gives a negative overhang and stays
    // at 0.
    const float overhang = static_cast<float>(container->Width()) - row->GetAbove<ClipPanel>()->Width();
    row->Position({std::max(overhang / 2, 0.0f), row->Position().y});
}

void DoubleTipPanel::OnStart() { OnClick(Bind(this, &DoubleTipPanel::BtnClick), btnGo); }

void DoubleTipPanel::Create(int system) {
    type = system;
    // Shows the one text of this system; a number outside the list hides them all.
    for (int i = 0; i < txts->Count(); ++i) txts->At(i)->GetNode()->Active(i == type);
    btnGo->Active(IsDoubled(type));
    weikaifang->Active(!IsDoubled(type));
}

void DoubleTipPanel::BtnClick(Ref<Node> clicked) {
    constexpr int BattleView = 1;
    // Asked again because the doubling may have ended since the tip opened. It also keeps a bad
    // number away from the table.
    if (clicked != btnGo || !IsDoubled(type)) return;
    if (systems[type].panel == PANEL_ID::NONE) Events().CallEvent(GameEventTypeDefine::ChangeMainPanel, BattleView);
    else Panels().Create(systems[type].panel);
}
