/*
 * Times the chat, the friends, the ranks and the word filter with long lists in one running game.
 * Each screen is shown and left to settle for 60 frames, and then the event that its server
 * message would raise is called.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/social/chat/ChatMaxPanel.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
// The model gets the line before the event announces it. No frame is run here, so fifty lines can
// fall into one.
void Hear(int lines) {
    while (lines-- > 0) {
        Ref<Json> line = Json::Parse(R"({"a":"Finn","b":"Has anybody been past the ninth floor?","c":1,"d":0,"e":0,)"
                                     R"("f":100007,"g":80000001,"h":"","i":"7","j":5})");
        Data().chatModel->Update(line);
        Events().CallEvent(Opcodes::RESPONSE_CHAT, line);
    }
}

void Show(PANEL_ID panel) {
    Panels().ClearMainUpPanel(0);
    Panels().Create(panel);
    Engine::RunFrames(60);
}
}

void BenchSocial() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded+popular", {});
    game.Enter("crowded+popular");

    Show(PANEL_ID::ChatMaxPanel);
    ChatPanel::TurnAllTo(1, "");
    // Fills the channel to its limit, so that the measured line meets a full one.
    Hear(ChatModel::MAX_MESSAGES);
    Yardstick::TellFrame("one line into a full channel", 2, [] { Hear(1); });
    Yardstick::TellFrame("50 lines in one frame", 16, [] { Hear(50); });

    Show(PANEL_ID::FriendPanel);
    Yardstick::TellFrame("150 friends", 2, [] { Events().CallEvent(Opcodes::RESPONSE_FRIEND_IFNO, {}); });

    Show(PANEL_ID::RankingPanel);
    RefList<RankVo> ranks = Data().rankModel->ranks;
    while (ranks->Count() < 100) ranks->Add(Data().rankModel->meRank);
    Yardstick::TellFrame("100 ranks", 2, [] { Events().CallEvent(Opcodes::RESPONSE_RANK, {}); });

    std::string text;
    for (int i = 0; i < 10000; ++i) Tables().AddPbz("word" + std::to_string(i));
    // Twenty pieces of ten characters, "a word1000" to "a word8600", make the 200. Each holds a
    // blocked word, and shorter blocked ones such as "word1" too.
    for (int i = 0; i < 20; ++i) text += "a word" + std::to_string(1000 + i * 400);
    Yardstick::Tell("200 characters against 10,000 blocked words",
                    Yardstick::Best(20, [&] { ChatRules::Masked(text); }) / 1000, "ms", 5);
}
