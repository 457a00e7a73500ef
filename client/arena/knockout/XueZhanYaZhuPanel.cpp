/*
 * Opens one knockout match for betting and holds the weekly timetable that the countdown also
 * reads. Create stores the match, looks up the stakes of its round and asks the server for the
 * match's record; the reply runs Show, which fills in teams and powers and hands the betting hours
 * to the base panel's ShowMatch. The overrides at the end tell the base panel whether bets are
 * taken, how one is sent and where the chosen tier is kept.
 */
#include "client/arena/knockout/XueZhanYaZhuPanel.h"

#include "client/arena/knockout/Knockout.h"
#include "client/arena/wars/WarLook.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticXueZhanYaZhuPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/XueZhanModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

namespace {
constexpr int64_t Hour = ServerTime::Hour, Day = ServerTime::Day;
constexpr int64_t Friday = 4 * Day, Saturday = 5 * Day, Sunday = 6 * Day;

/// Times are counted from Monday's midnight.
struct Round {
    int players;
    int64_t betsOpen, fought;
};
// Bets on a round open at the moment the round before is fought, so the two have to be changed
// together: 32 is fought on Friday at 21:00 and 16 opens then.
constexpr Round rounds[] = {{32, Friday + 15 * Hour, Friday + 21 * Hour},
                            {16, Friday + 21 * Hour, Saturday + 14 * Hour},
                            {8, Saturday + 14 * Hour, Saturday + 21 * Hour},
                            {4, Saturday + 21 * Hour, Sunday + 14 * Hour},
                            {2, Sunday + 14 * Hour, Sunday + 21 * Hour}};

// Puts the front row before the back row and leaves out empty places, so {5, 0} and {0, 7} give
// {5, 7}.
Ref<List<int>> Substitutes(const Ref<List<int>>& front, const Ref<List<int>>& back) {
    Ref<List<int>> all = NewList();
    for (const Ref<List<int>>& row : {front, back})
        for (int templateId : *row)
            if (templateId != 0) all->Add(templateId);
    return all;
}
}

int XueZhanYaZhuPanel::lastChoose = 0;

int64_t XueZhanYaZhuPanel::getTargetTime(int index, int type) {
    int weekday = MyDateTime::OfServer(Data().GetServerTime())->dayOfWeek();
    // Relies on days numbered from Monday as 1 to Sunday as 7: on Wednesday, 3, it goes back two
    // days.
    int64_t monday = MyDateTime::ServerMidnight() - (weekday - 1) * Day;
    for (const Round& round : rounds) {
        if (round.players != index) continue;
        if (type == Knockout::BetsOpen) return monday + round.betsOpen;
        // Bets close half an hour before the fight, for the round of 32 on Friday at 20:30.
        return monday + round.fought - (type == Knockout::BetsClose ? 30 * ServerTime::Minute : 0);
    }
    return 0;
}

void XueZhanYaZhuPanel::SuperAwake() {
    BettingPanel::SuperAwake();
    listening.Add({Opcodes::RESPONSE_XUEZHAN_BIWU, Opcodes::RESPONSE_XUEZHAN_QUANMING},
                  Bind(this, &XueZhanYaZhuPanel::Show));
}

void XueZhanYaZhuPanel::Create(Ref<XueZhanBiWuVo> vo, int rank, Ref<XueZhanModel> nowXueZhanModel) {
    xuezhanVo = vo;
    this->rank = rank;
    this->nowXueZhanModel = nowXueZhanModel;
    staticYaZhuVo = Tables().staticXueZhanYaZhuPool->GetStaticDataVo(rank);
    // Without stakes nothing is requested, and the empty staticYaZhuVo keeps Show from drawing.
    if (!staticYaZhuVo) return Log::Warning("XueZhanYaZhu: no stakes for the round of " + std::to_string(rank));
    OfferStakes(ResourceType::DROP_RMB, staticYaZhuVo->price1, staticYaZhuVo->price2, staticYaZhuVo->price3,
                lastChoose);
    if (vo) Knockout::Request(nowXueZhanModel, XueZhanBiWuPacket::GETONEDATA, vo->index, rank);
}

void XueZhanYaZhuPanel::Show(Value) {
    if (!staticYaZhuVo || !xuezhanVo) return;
    // A whole bracket replaces the records, and a relink the model too.
    nowXueZhanModel = Knockout::Bracket(nowXueZhanModel->xueZhanType);
    // Finds the fresh record by its index; if none matches, the one held stays in use.
    for (const Ref<XueZhanBiWuVo>& match : *Knockout::Matches(nowXueZhanModel, rank))
        if (match->index == xuezhanVo->index) xuezhanVo = match;
    group->Active(true);
    heroStar1->Create(xuezhanVo->zhuanshen1);
    heroStar2->Create(xuezhanVo->zhuanshen2);
    ShowTeams();
    ShowPowers();
    ShowMatch(xuezhanVo, getTargetTime(rank, Knockout::BetsOpen), getTargetTime(rank, Knockout::BetsClose));
}

void XueZhanYaZhuPanel::ShowTeams() {
    XueZhanBiWuVo& match = *xuezhanVo;
    WarLook::ShowTeam(heroIconMain1, WarLook::WithoutMainRole(match.zr1), match.jx1);
    WarLook::ShowTeam(heroIconMain2, WarLook::WithoutMainRole(match.zr2), match.jx2);
    WarLook::ShowTeam(heroIconSub1, Substitutes(match.qp1, match.hp1), match.jx1);
    WarLook::ShowTeam(heroIconSub2, Substitutes(match.qp2, match.hp2), match.jx2);
}

void XueZhanYaZhuPanel::ShowPowers() {
    auto show = [this](const std::string& roleId, int64_t power, const Ref<Label>& label, const Ref<Node>& penalty,
                       const Ref<Label>& percent) {
        int titles = nowXueZhanModel->GetLastWinNum(roleId);
        Knockout::ShowPenalty(penalty, percent, titles);
        // Multiplies before dividing, so that whole numbers lose only the last fraction: a total
        // penalty of 30 turns 1005 into 1005 * 70 / 100 = 703. From a penalty of 100 on, the power
        // is 0 and not negative.
        label->SetText(std::to_string(power * std::max(0, 100 - titles * Knockout::PenaltyPerTitle) / 100));
    };
    show(xuezhanVo->roleId1, xuezhanVo->zl1, txtZhanLi0, groupBuff0, txtBuff0);
    show(xuezhanVo->roleId2, xuezhanVo->zl2, txtZhanLi1, groupBuff1, txtBuff1);
}

/// A bet on the all-server bracket would land on the own server's match of the same number.
bool XueZhanYaZhuPanel::TakesBets() {
    return nowXueZhanModel->xueZhanType == Knockout::OwnServer && BettingPanel::TakesBets();
}

void XueZhanYaZhuPanel::PlaceBet(Ref<BetSide> side, int stake) {
    Send<XueZhanBiWuPacket>(XueZhanBiWuPacket::XIAZHU, xuezhanVo->index, rank, stake, side->roleId);
    // Reported as soon as the bet is sent, without waiting for the server's answer.
    AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0121"), 1, stake);
}

// Kept in a static, so the next panel opened passes the same tier to OfferStakes.
void XueZhanYaZhuPanel::RememberTier(int tier) { lastChoose = tier; }

std::string XueZhanYaZhuPanel::ClosedText() { return ""; }
