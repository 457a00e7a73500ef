/*
 * Shows for five modes whether the tile is locked, waits for the player or is done for today.
 * OnCreate gathers the marks of the tiles into lists that the updates read by index, so it has to
 * run before them. EnterPanel refreshes the locks and then the marks, and later responses refresh
 * single tiles. The dots come from the flags of the shared red-point manager, while "done" comes
 * from attempt counters or from the same flag turned round.
 */
#include "client/mainhub/daily/RiChangFuBenPanel.h"

#include "client/mainhub/RedPointManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/JjcModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
// The values index modes, PtArr and sprCompleteArr alike, so their order must match the table
// below and the order of the tiles in fuBenBarTrans.
enum Entry { SpecialDungeons, DailyDungeons, WorldBoss, Arena, Expedition };

struct Mode {
    std::string_view tile;
    PANEL_ID panel;
};
constexpr Mode modes[] = {
    {"SpecialFuBenPanel", PANEL_ID::SpecialFuBenPanel}, {"EverydayFuBenPanel", PANEL_ID::EverydayFuBenPanel},
    {"BossBattlePanel", PANEL_ID::BossBattlePanel},     {"PVPPanel", PANEL_ID::PVPPanel},
    {"YuanZhengPanel", PANEL_ID::YuanZhengPanel},
};

// A name that is not in the table gives NONE, which btnOnClick takes as nothing to open.
PANEL_ID PanelOf(const Ref<Node>& tile) {
    auto mode = std::ranges::find(modes, tile->Name(), &Mode::tile);
    return mode == std::end(modes) ? PANEL_ID::NONE : mode->panel;
}

/// No attempt is left, and none can be bought.
bool UsedUp(int left, int bought) { return left < 1 && bought >= 3; }

/// On day 1 of the week all six dungeons are open, on each other day one.
bool DailyDungeonsDone() {
    const FubenHuoDongModel& today = *Data().fubenHuoDongModel;
    // The order is that of days 2 to 7, since the day picks its entry by index.
    const bool fromDayTwo[] = {
        UsedUp(today.jinbiTimes, today.buyjinbiTimes),   UsedUp(today.expTimes, today.buyexpTimes),
        UsedUp(today.jibanTimes, today.buyjibanTimes),   UsedUp(today.zuanshiTimes, today.buyzuanshiTimes),
        UsedUp(today.yaocaiTimes, today.buyyaocaiTimes), UsedUp(today.xuejingshiTimes, today.buyxuejingshiTimes)};
    if (today.week == 1) return std::ranges::all_of(fromDayTwo, std::identity());
    // Day 2 reads index 0, the jinbi counters, and day 7 index 5, the xuejingshi ones. The range
    // test guards the index, and a day outside 1 to 7 counts as not done.
    return today.week >= 2 && today.week <= 7 && fromDayTwo[today.week - 2];
}
}

void RiChangFuBenPanel::OnCreate() {
    listening.Add(Opcodes::RESPONSE_FUBEN_TESHU, Bind(this, &RiChangFuBenPanel::UpdateSpecialFuBenPt));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &RiChangFuBenPanel::UpdateFuBenPt));
    listening.Add({Opcodes::RESPONSE_BOSS_DATA, Opcodes::RESPONSE_BOSS_ME_INFO},
                  Bind(this, &RiChangFuBenPanel::UpdateWorldBossPt));
    listening.Add(Opcodes::RESPONSE_JJC_DATA, Bind(this, &RiChangFuBenPanel::UpdatePVPPanelPt));
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &RiChangFuBenPanel::UpdateYuanZhengPanelPt));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &RiChangFuBenPanel::ShowView));
    for (const Ref<Node>& tile : *fuBenBarTrans) {
        OnClick(Bind(this, &RiChangFuBenPanel::btnOnClick), tile);
        // Both lists grow by one entry for each tile, which keeps their indexes equal to the
        // tile's position.
        PtArr->Add(tile->Find("Pt"));
        sprCompleteArr->Add(tile->Find("SprComplete"));
    }
}

void RiChangFuBenPanel::EnterPanel() {
    ShowView({});
    UpdateSpecialFuBenPt({});
    UpdateFuBenPt({});
    UpdateWorldBossPt({});
    UpdatePVPPanelPt({});
    UpdateYuanZhengPanelPt({});
}

void RiChangFuBenPanel::ShowView(Value) {
    for (const Ref<Node>& tile : *fuBenBarTrans) SetOpenInfo(tile);
}

void RiChangFuBenPanel::SetOpenInfo(Ref<Node> tile) {
    Ref<StaticSystemOpenVo> gate = StageRules::GateOf(PanelOf(tile));
    tile->Find("SprOpen")->Active(gate != nullptr);
    // With no gate the dot and the mark are left as they are, because ShowState decides on them.
    if (!gate) return;
    tile->Find("Pt")->Active(false);
    tile->Find("SprComplete")->Active(false);
    tile->Find("SprOpen/Label")->Get<Label>()->SetText(StageRules::GateText(gate));
}

/// A locked tile already tells what it waits for, so there is no tip.
void RiChangFuBenPanel::btnOnClick(Ref<Node> tile) {
    if (PANEL_ID panel = PanelOf(tile); panel != PANEL_ID::NONE && StageRules::IsOpen(panel)) Panels().Create(panel);
}

void RiChangFuBenPanel::ShowState(int entry, bool waiting, bool done) {
    PtArr->At(entry)->Active(waiting);
    // A locked mode can look done, for instance when its flag is simply off, so the mark also
    // needs the mode to be open.
    sprCompleteArr->At(entry)->Active(done && StageRules::IsOpen(modes[entry].panel));
}

// All three dungeons must be used up: with two at 0 left and 3 bought, one attempt in the third
// still keeps the mark away.
void RiChangFuBenPanel::UpdateSpecialFuBenPt(Value) {
    const FubenTeShuModel& lairs = *Data().fubenTeShuModel;
    ShowState(SpecialDungeons, Dots().blTeShuFuBen,
              UsedUp(lairs.jgTimes, lairs.buyjgTimes) && UsedUp(lairs.wlTimes, lairs.buywlTimes) &&
                  UsedUp(lairs.sqTimes, lairs.buysqTimes));
}

void RiChangFuBenPanel::UpdateFuBenPt(Value) { ShowState(DailyDungeons, Dots().blFuBen, DailyDungeonsDone()); }

void RiChangFuBenPanel::UpdateWorldBossPt(Value) { ShowState(WorldBoss, Dots().blBoss, !Dots().blBoss); }

// Both limits count: 5 purchases with 9 attacks today is not done yet, the tenth attack makes it
// so.
void RiChangFuBenPanel::UpdatePVPPanelPt(Value) {
    ShowState(Arena, Dots().blJJC, Data().roleVo->buyJjcTimes >= 5 && Data().jjcModel->todayAttackTimes >= 10);
}

void RiChangFuBenPanel::UpdateYuanZhengPanelPt(Value) { ShowState(Expedition, Dots().blMiGong, !Dots().blMiGong); }
