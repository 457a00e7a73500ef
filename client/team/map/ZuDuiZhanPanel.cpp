/*
 * Runs the war map: its cells, the difficulty shown, the scrolling, the chat strip and the buttons
 * to the other team panels. The static difficulty is shared with the cells, which derive their map
 * ids from it, so it has to be set before they are drawn. Server events lead to Refresh, which
 * redraws the cells and the red dots. Turning to another difficulty redraws only the cells and the
 * title.
 */
#include "client/team/map/ZuDuiZhanPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/team/BossMaps.h"
#include "client/team/TeamRules.h"
#include "client/team/map/ZuDuiMapCell.h"
#include "client/team/map/ZuDuiZongLanPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/tweens/TweenOffset.h"
#include "engine/ui/InputField.h"

namespace {
struct DifficultyLook {
    const char* name;
    const char* sign;
};
constexpr DifficultyLook Difficulties[] = {
    {"dishiyipi0114", "xiaodui_08"}, {"dishiyipi0115", "xiaodui_09"}, {"dishiyipi0116", "xiaodui_10"}};

// For panels that lead into a team: a player who left one recently gets a tip with the remaining
// wait instead.
void OpenAfterWait(PANEL_ID panel, const char* waitKey) {
    int64_t since = Data().zuDuiModel->outGroupTime;
    if (TeamRules::MustWait(since)) Tip(TeamRules::WaitText(waitKey, since));
    else Panels().Create(panel);
}

void OpenForMembers(PANEL_ID panel) {
    if (TeamRules::InTeam()) Panels().Create(panel);
    else Tip(Tr("dishipi0459"));
}
}

int ZuDuiZhanPanel::nowZuDuiNanDu = 0;
int ZuDuiZhanPanel::maxZuDuiNanDu = 0;

void ZuDuiZhanPanel::OnStart() {
    // The current map's difficulty is both the one shown first and the highest that TurnTo allows.
    // It is read here only, so the limit stays the same while the panel is open.
    nowZuDuiNanDu = maxZuDuiNanDu = BossMaps::Difficulty(BossMaps::Current());
    // Bound once for all scrolls; SettleWindow reads the target that the latest ScrollView has
    // set.
    toScroller->SetOnFinished(Bind(this, &ZuDuiZhanPanel::SettleWindow));

    Listener::Click click = Bind(this, &ZuDuiZhanPanel::BtnClick);
    OnClick(click, chatPanel->txtMsg, btnCreate, btnJoin, btnTeam, btnTask, btnInfo, btnChatPanel, btnLeft, btnRight,
            btnZongLan);
    Listener::Of(chatPanel->btnChannel)->AddClick(click);
    Listener::Of(chatPanel->btnSend)->AddClick(click);
    listening.Add({Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Opcodes::RESPONSE_GROUP_INFO},
                  Bind(this, &ZuDuiZhanPanel::Refresh));
    listening.Add(Opcodes::RESPONSE_GROUP_LIST_INFO, Bind(this, &ZuDuiZhanPanel::UpdatePt));
    listening.Add(GameEventTypeDefine::FRIEND_CHAT, Bind(this, &ZuDuiZhanPanel::ShowChat));

    tw->FinishNow();
    ShowNanDu();
    Refresh({});
}

void ZuDuiZhanPanel::Refresh(Value message) {
    ShowView(message);
    UpdatePt(message);
}

void ZuDuiZhanPanel::ShowView(Value) {
    // The cells come first because FollowCurrentMap searches by the mapId that they set here.
    for (const Ref<ZuDuiMapCell>& cell : *cells) cell->ShowView();
    bool member = TeamRules::InTeam();
    // Grey is only a look; the clicks still arrive and are answered with a tip for players without
    // a team.
    for (const Ref<Node>& button : {btnTask, btnTeam, btnZongLan}) AITool::SetImgGrey(button, !member);
    groupCreate->Active(!member);
    chatPanel->GetNode()->Active(member);
    if (member) {
        CollapseChat();
        // Jumps to the end of the collapse, so a redraw shows the chat closed without playing the
        // movement.
        tw->FinishNow();
    }
    FollowCurrentMap();
}

void ZuDuiZhanPanel::FollowCurrentMap() {
    // Scrolls only when the current map has changed, so other redraws leave the player's own
    // scroll position alone.
    if (lastLevel == BossMaps::Current()) return;
    // Noted even if no cell shows that map, as when another difficulty is open; turning back later
    // does not scroll then.
    lastLevel = BossMaps::Current();
    if (Ref<ZuDuiMapCell> cell = cells->Find([&](const Ref<ZuDuiMapCell>& one) { return one->mapId == lastLevel; }))
        ScrollView(-cell->GetNode()->Position().x);
}

void ZuDuiZhanPanel::ScrollView(float x) {
    Vector3 from = scroller->GetNode()->Position();
    Region base = toScroller->pn->BaseClipRegion();
    tpScroller->from = from;
    tpScroller->to = {x, from.y, from.z};
    toScroller->duration = tpScroller->duration;
    // The clip offset runs against the position, so the window stays put while the map slides
    // under it. With base.x at 0, a move from 0 to -450 takes the offset from 0 to 450. Their sum
    // is -base.x at both ends, and both tweens need the same duration to keep it so in between.
    toScroller->from = {-from.x - base.x, -from.y - base.y};
    toScroller->to = {-x - base.x, -from.y - base.y};
    tpScroller->ResetToBeginning();
    tpScroller->PlayForward();
    toScroller->PlatForward();
}

/// The offset moves in fixed steps and may end one short, which would shift the ends of the map.
void ZuDuiZhanPanel::SettleWindow() { toScroller->pn->ClipOffset(toScroller->to); }

void ZuDuiZhanPanel::UpdatePt(Value) {
    xiaoduiPt->Active(RedPointTool::ZuDuiZhanRequest());
    taskPt->Active(RedPointTool::ZuDuiZhanTask());
}

void ZuDuiZhanPanel::ShowNanDu() {
    // The difficulty counts from 1 and the table from 0. Outside 1 to 3 the old title stays.
    if (nowZuDuiNanDu < 1 || nowZuDuiNanDu > std::ssize(Difficulties)) return;
    const DifficultyLook& look = Difficulties[nowZuDuiNanDu - 1];
    txtNanDu->SetText(Tr(look.name));
    imgNanDu->SpriteName(look.sign);
}

void ZuDuiZhanPanel::ShowChat(Value) {
    // The exchange marks the chat as open and yields the former state, so further messages don't
    // restart the movement. Reverse opens the strip, forward collapses it.
    if (!std::exchange(open, true)) tw->PlayReverse();
}

void ZuDuiZhanPanel::CollapseChat() {
    tw->PlayForward();
    open = false;
}

void ZuDuiZhanPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnCreate) OpenAfterWait(PANEL_ID::ZuDuiCreateTeamPanel, "dishipi0457");
    else if (clicked == btnJoin) OpenAfterWait(PANEL_ID::ZuDuiSearchPanel, "dishipi0458");
    else if (clicked == btnTeam) OpenForMembers(PANEL_ID::ZuDuiTeamPanel);
    else if (clicked == btnTask) OpenForMembers(PANEL_ID::ZuDuiTaskPanel);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::ZuDuiRulePanel);
    else if (clicked == btnZongLan) OpenOverview();
    else if (clicked == btnLeft) TurnTo(nowZuDuiNanDu - 1);
    else if (clicked == btnRight) TurnTo(nowZuDuiNanDu + 1);
    else if (clicked != btnChatPanel) ShowChat({});
    else if (open) CollapseChat();
}

void ZuDuiZhanPanel::TurnTo(int difficulty) {
    // Turning left from the first difficulty does nothing, while turning right past the highest
    // one gives a tip.
    if (difficulty < 1) return;
    if (difficulty > maxZuDuiNanDu) return Tip(Tr("diwupi0055"));
    nowZuDuiNanDu = difficulty;
    ShowView({});
    ShowNanDu();
}

void ZuDuiZhanPanel::OpenOverview() {
    if (!TeamRules::InTeam()) return Tip(Tr("dishipi0346"));
    if (Ref<ZuDuiZongLanPanel> overview = Panels().Open<ZuDuiZongLanPanel>())
        overview->Create(ZuDuiZongLanPanel::NoGroup, 1);
}
