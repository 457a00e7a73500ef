/*
 * Turns a task's type code into a page of the bottom bar, a panel, or both. Jump looks the code up
 * in one table, asks for the page by an event, and then creates the panel. A code that is in no
 * row does nothing.
 */
#include "client/mainhub/JumpTool.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/elixirs/HeroDanYaoPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
// The values travel in the ChangeMainMenu event and must equal the page numbers of MainDownPanel.
// NoTab is no page and is not sent.
enum Tab { NoTab = 0, Map = 2, MainRole = 3, Formation = 4, Forge = 5 };

struct Way {
    std::vector<int> types;
    Tab tab;
    PANEL_ID panel;
};
// The first row holding a type wins, so keep each type in one row. Type 14 switches to page 3 and
// opens TianFuPanel; type 34 only opens LianZhiPanel.
const Way ways[] = {
    {{6, 7, 8, 9, 24, 25, 26, 27, 29, 30, 31, 32}, Formation, PANEL_ID::NONE},
    {{14}, MainRole, PANEL_ID::TianFuPanel},
    {{16, 17, 37, 38, 44, 55, 56, 57, 58}, Map, PANEL_ID::NONE},
    {{28, 41, 105}, MainRole, PANEL_ID::NONE},
    {{42, 43}, Forge, PANEL_ID::NONE},
    {{18, 19, 36}, NoTab, PANEL_ID::WuJinPanel},
    {{20, 45}, NoTab, PANEL_ID::ZhaoMuPanel},
    {{33, 53, 61, 63, 65, 66}, NoTab, PANEL_ID::PVPPanel},
    {{34}, NoTab, PANEL_ID::LianZhiPanel},
    {{35}, NoTab, PANEL_ID::HERO_DANYAO_PANEL},
    {{39}, NoTab, PANEL_ID::EverydayFuBenPanel},
    {{40}, NoTab, PANEL_ID::HERO_TIQUJIBAN_Panel},
    {{46, 54}, NoTab, PANEL_ID::BossBattlePanel},
    {{47}, NoTab, PANEL_ID::ShopPanel},
    {{48}, NoTab, PANEL_ID::QuickBattleConfirmPanel},
    {{49}, NoTab, PANEL_ID::LaXiangFuBenPanel},
    {{50}, NoTab, PANEL_ID::LaXiangGuanPanel},
    {{51}, NoTab, PANEL_ID::TanSuoPanel},
    {{52}, NoTab, PANEL_ID::SpecialFuBenPanel},
    {{60, 70, 71, 106}, NoTab, PANEL_ID::YuanZhengPanel},
    {{62, 67, 68, 107}, NoTab, PANEL_ID::XueZhanJJCPanel},
};
}

void JumpTool::Jump(int type) {
    auto way = std::find_if(std::begin(ways), std::end(ways), [type](const Way& known) {
        return std::find(known.types.begin(), known.types.end(), type) != known.types.end();
    });
    if (way == std::end(ways)) return;
    // The page goes first because changing it clears the panels above the main scene, which would
    // take a newly created one along.
    if (way->tab != NoTab) Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, static_cast<int>(way->tab));
    if (way->panel == PANEL_ID::NONE) return;
    Ref<Node> panel = Panels().Create(way->panel);
    // This panel has to be told whose elixirs to show; the others are created without further
    // data.
    if (panel && way->panel == PANEL_ID::HERO_DANYAO_PANEL)
        panel->Get<HeroDanYaoPanel>()->Create(Data().heroModel->GetMainRole());
}
