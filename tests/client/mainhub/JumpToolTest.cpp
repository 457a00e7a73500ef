/*
 * Checks where JumpTool::Jump leads for a task type: to a menu tab, announced by the
 * ChangeMainMenu event, to a panel, whose id ends up in panels->nowId, or to both, as for type 14.
 * Types 59 and -1 must move neither.
 */
#include "client/mainhub/JumpTool.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "tests/client/ui/PanelsTest.h"

class JumpToolTest : public PanelsTest {};

TEST_F(JumpToolTest, TasksLeadToATabOrAPanel) {
    int tab = 0;
    Events().AddListener(GameEventTypeDefine::ChangeMainMenu, [&](Value to) { tab = to.Get<int>(); });
    struct {
        int type, tab;
        PANEL_ID panel;
    } cases[] = {{6, 4, PANEL_ID::NONE},  {14, 3, PANEL_ID::TianFuPanel}, {38, 2, PANEL_ID::NONE},
                 {43, 5, PANEL_ID::NONE}, {47, 0, PANEL_ID::ShopPanel},   {107, 0, PANEL_ID::XueZhanJJCPanel},
                 {59, 0, PANEL_ID::NONE}, {-1, 0, PANEL_ID::NONE}};
    for (auto& expected : cases) {
        // A minimal layout, so that the expected panel can be opened.
        if (expected.panel != PANEL_ID::NONE) Write(expected.panel, "panel: ClipPanel BasePanel\n");
        // Both results are cleared, or the previous case's target could pass for this one's.
        tab = 0;
        panels->nowId = 0;
        JumpTool::Jump(expected.type);
        EXPECT_EQ(tab, expected.tab) << expected.type;
        EXPECT_EQ(panels->nowId, static_cast<int>(expected.panel)) << expected.type;
    }
}
