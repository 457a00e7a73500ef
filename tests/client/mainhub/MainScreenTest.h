#pragma once

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/MainPanel.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

/// A player who is not reborn, and so meets the gates.
class MainScreenTest : public PlayerTest {
public:
    /// A dot on the screen, a flag that lights it, and a message after which it is drawn.
    struct Dot {
        const char* path;
        bool RedPointManager::*flag;
        int message;
    };

    MainScreenTest() : PlayerTest("settler") {}

    static Ref<MainPanel> Main() { return Panels().GetPanelById(PANEL_ID::MainPanel)->Get<MainPanel>(); }
    void Stage(int stage) {
        Server("player.set_stage(" + std::to_string(stage) + ")");
        Data().fubenModel->nowGuaJiLevel = stage;
    }
    void Page(int page) {
        Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, page);
        Seconds(0.3f);
    }
    /// Taps, and closes the panel again when it opened.
    bool Opens(const std::string& button, PANEL_ID panel) {
        Tap(button);
        bool opened = IsOpen(panel);
        Panels().Destroy(panel);
        Seconds(1);
        return opened;
    }

    /// Each dot follows its own flag when `draw` runs, and is drawn anew when its message arrives.
    void CheckDots(const Ref<Node>& screen, const std::vector<Dot>& dots, const std::function<void()>& draw) {
        for (const auto& [path, flag, message] : dots) {
            SCOPED_TRACE(std::string(path) + " " + std::to_string(message));
            Ref<Node> dot = screen->FindBelow(path);
            for (bool lit : {true, false}) {
                for (const Dot& other : dots) Dots().*other.flag = false;
                Dots().*flag = lit;
                draw();
                EXPECT_EQ(dot->Active(), lit);
            }
            Server("send(" + std::to_string(message) + ")");
            const bool drawn = dot->Active();
            dot->Active(!drawn);
            Server("send(" + std::to_string(message) + ")");
            EXPECT_EQ(dot->Active(), drawn);
        }
    }
};
