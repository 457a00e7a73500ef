/*
 * Shows both roads during the evening's fights: strongholds, shares of the score, the player's own
 * figures, chat and flying comments. SuperAwake asks for the ranking and the state and draws what
 * is already known; later state messages redraw everything through ShowView. A battle message
 * starts a replay in series, and each closed panel is reported to it so that it can go on.
 */
#include "client/campwar/roads/ZhenYingZhanHuiZhanPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/comments/ZhenYingZhanDanMuView.h"
#include "client/campwar/roads/ZhenYingZhanZhunBeiJuDianCell.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelfCheckBox.h"

#include <cmath>

void ZhenYingZhanHuiZhanPanel::SuperAwake() {
    OnClick(Bind(this, &ZhenYingZhanHuiZhanPanel::BtnClick), btnRank, btnVideo, btnLog);
    checkDanMu->callback = Bind(this, &ZhenYingZhanHuiZhanPanel::OnSelectDanMu);
    checkDanMu->Selected(ZhenYingZhanDanMuView::IsWanted());
    // Set directly, so the container agrees with the box whether or not the line above runs the
    // callback.
    objDanMuContainer->Active(checkDanMu->Selected());
    CampWar::AskForRanking();
    CampWar::AskForState();
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ZhenYingZhanHuiZhanPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &ZhenYingZhanHuiZhanPanel::ShowRank));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BATTLE, Bind(this, &ZhenYingZhanHuiZhanPanel::ShowBattle));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &ZhenYingZhanHuiZhanPanel::AddBattlePlayIndex));
    // OnFrame passes this on for the countdown, so it has to exist before the first frame.
    nowDt = CampWar::LocalTime();
    // The channel has to be picked before the chat panel starts, hence here. A player without a
    // camp keeps the chat's own choice.
    if (int camp = CampWar::State()->camp; camp != CampWar::NoCamp)
        chatPanel->ChangeChannelBeforeStart(ChatDefine::GetChannelByZhenYingType(camp), "");
    ShowView({});
}

void ZhenYingZhanHuiZhanPanel::OnFrame() { CampLook::ShowNextFight(txtCountDown, nowDt, ""); }

void ZhenYingZhanHuiZhanPanel::ShowView(Value) {
    const ZhenYingData& war = *CampWar::State();
    ShowStrongholds();
    CampLook::ShowShares(txtR1JiFen1, war.road1Camp1JiFen, txtR1JiFen2, war.road1Camp2JiFen);
    CampLook::ShowShares(txtR2JiFen1, war.road2Camp1JiFen, txtR2JiFen2, war.road2Camp2JiFen);
    CampLook::ShowShares(txtJiFen1, CampWar::FirstCampTotal(), txtJiFen2, CampWar::SecondCampTotal());
    CampLook::ShowSides(txtZhenYing1, txtShiLi1, txtZhenYing2, txtShiLi2);
    ShowOwnFigures();
}

void ZhenYingZhanHuiZhanPanel::ShowStrongholds() {
    ZhenYingZhanZhunBeiJuDianCell::ShowRoad(1, cells1_1, cells1_2, false);
    ZhenYingZhanZhunBeiJuDianCell::ShowRoad(2, cells2_1, cells2_2, false);
    // The second camp faces left.
    for (const auto& cells : {cells1_2, cells2_2}) {
        for (const Ref<ZhenYingZhanZhunBeiJuDianCell>& cell : *cells) {
            Vector3 scale = cell->heroViewParent->Scale();
            // ShowView runs again with each state message, so the sign is forced rather than
            // flipped: 1 becomes -1, and -1 stays -1. A plain negation would turn the heroes round
            // at every second redraw. Height and depth keep their scale.
            cell->heroViewParent->Scale({-std::abs(scale.x), scale.y, scale.z});
        }
    }
}

void ZhenYingZhanHuiZhanPanel::ShowOwnFigures() {
    const ZhenYingData& war = *CampWar::State();
    // Without baoming each figure reads 0, whatever the state holds: winTimes of 3 would still
    // show 0.
    auto show = [&war](const Ref<Label>& label, int value) { label->SetText(std::to_string(war.baoming ? value : 0)); };
    show(txtMyJiFen, war.zhenyingJiFen);
    show(txtWinNum, war.winTimes);
    show(txtLoseNum, war.loseTimes);
    show(txtLianSheng, war.liansheng);
}

void ZhenYingZhanHuiZhanPanel::ShowRank(Value) { txtRank->SetText(CampLook::OwnPlace("dishipi0210")); }

void ZhenYingZhanHuiZhanPanel::ShowBattle(Value) {
    // A fight that begins changes the scores on show, so the state is asked for again, and its
    // answer comes back through ShowView.
    if (series.Begin(Data().zhenYingModel->zhenYingBattle)) CampWar::AskForState();
}

// Runs for every PnClose event, not just for a replay's; the closed value goes on unread, and
// series has to tell which one concerns it.
void ZhenYingZhanHuiZhanPanel::AddBattlePlayIndex(Value closed) { series.Continue(closed); }

void ZhenYingZhanHuiZhanPanel::OnSelectDanMu(int) {
    objDanMuContainer->Active(checkDanMu->Selected());
    // Stores the choice as well as applying it, because SuperAwake sets the box from IsWanted when
    // the panel is next opened.
    ZhenYingZhanDanMuView::SetWanted(checkDanMu->Selected());
}

void ZhenYingZhanHuiZhanPanel::BtnClick(Ref<Node> btn) {
    if (btn == btnRank) Panels().Create(PANEL_ID::ZhenYingZhanRankPanel);
    else if (btn == btnLog) Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanLogPanel);
    else if (btn == btnVideo) Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanVideoPanel);
}
