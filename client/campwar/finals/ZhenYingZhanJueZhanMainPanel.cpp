/*
 * Runs the hub from which a player reaches the matches of the finals and, if he has a match
 * himself, his teams. GetYaZhuTime turns a match number into the moments of its day, and OpenTeams
 * measures the server's clock against one of them. OnStart asks for all matches, and the handler
 * for that response sets the look of the teams button. The mark for fights and bets is worked out
 * anew in OnFrame instead.
 */
#include "client/campwar/finals/ZhenYingZhanJueZhanMainPanel.h"

#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanBuZhenPanel.h"
#include "client/campwar/ZhenYingZhanShopPanel.h"
#include "client/campwar/finals/Finals.h"
#include "client/core/Any.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int64_t BetsCloseEarlier = 30 * ServerTime::Minute, BetweenMatches = 5 * ServerTime::Minute;
}

int64_t ZhenYingZhanJueZhanMainPanel::GetYaZhuTime(int rank, int type) {
    int evening = Finals::EveningOf(rank);
    // Evenings count from the day after CampWar::RestDay, so evening 1 is RestDay + 1.
    int64_t midnight = CampWar::Midnight(CampWar::RestDay + evening);
    int64_t firstFight = midnight + CampWar::FightingHour * ServerTime::Hour;
    switch (type) {
        case Finals::BetsOpen: return midnight;
        case Finals::BetsClose: return firstFight - BetsCloseEarlier;
        case Finals::EveningBegins: return firstFight;
        // An evening is fought from its highest number down, five minutes apart. If its first
        // match were 32, match 32 would start with the evening, 31 five minutes later and 30 after
        // ten.
        case Finals::Fought: return firstFight + (Finals::FirstMatchOf(evening) - rank) * BetweenMatches;
        default: return 0;
    }
}

void ZhenYingZhanJueZhanMainPanel::OnStart() {
    ZhenYingZhanPanel::OnStart();
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, Bind(this, &ZhenYingZhanJueZhanMainPanel::ShowBiWu));
    Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETALLDATA);
    OnClick(Bind(this, &ZhenYingZhanJueZhanMainPanel::BtnClick), btnBuZhen, btnStart);
}

void ZhenYingZhanJueZhanMainPanel::Remove() {
    ZhenYingZhanPanel::Remove();
    // The teams panel is opened from this hub and mustn't outlive it. The test covers a removal
    // when the UI manager itself is already gone.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::ZhenYingZhanBuZhenPanel);
}

void ZhenYingZhanJueZhanMainPanel::OnFrame() {
    ZhenYingZhanPanel::OnFrame();
    // Either reason is enough to light the mark. Testing them each frame lets it change without a
    // message from the server.
    battlePoint->Active(CampWar::AreFighting(CampWar::State()->day) ||
                        Any(Data().zhenYingModel->biwuList, Finals::AwaitsBet));
}

void ZhenYingZhanJueZhanMainPanel::BtnClick(Ref<Node> btn) {
    ZhenYingZhanPanel::BtnClick(btn);
    if (btn == btnBuZhen) OpenTeams();
    else if (btn == btnStart) Panels().Create(PANEL_ID::ZhenYingZhanJueZhanPanel);
}

void ZhenYingZhanJueZhanMainPanel::OpenTeams() {
    Ref<ZhenYingBiWuVo> match = Finals::OwnMatch();
    if (!match) return Tip(Tr("dishipi0241"));
    // Teams can be changed until the day of the player's own match begins. The match has to be
    // found first, because the limit depends on its number.
    if (Data().GetServerTime() > GetYaZhuTime(match->rank, Finals::BetsOpen)) return Tip(Tr("dishipi0240"));
    ZhenYingZhanBuZhenPanel::OpenAt(ZhenYingZhanBuZhenPanel::TeamsOnly);
}

void ZhenYingZhanJueZhanMainPanel::ShowRoleVo(Value message) {
    ZhenYingZhanPanel::ShowRoleVo(message);
    shopPoint->Active(CampWar::State()->day == CampWar::LastDay && ZhenYingZhanShopPanel::AnyAffordable());
}

void ZhenYingZhanJueZhanMainPanel::ShowRank(Value) {
    int place = Data().rankModel->meRank->rank;
    // A place of 0 or less counts as none, and so does any place while baoming is unset; both show
    // the substitute text.
    txtRank->SetText(CampWar::State()->baoming && place > 0 ? std::to_string(place) : Tr("paihang0011"));
}

// Only the look changes here. OpenTeams tests for the player's match again and answers with a tip
// if there is none.
void ZhenYingZhanJueZhanMainPanel::ShowBiWu(Value) { AITool::SetImgGrey(btnBuZhen, !Finals::OwnMatch()); }
