/*
 * Answers what the bracket may show and accept at the moment, by comparing server time with the
 * target times of `XueZhanYaZhuPanel`. `Matches` is the one place that maps a round to its list;
 * `MatchAt`, `Stage` and `HasBet` build on it. Winners are kept apart from their publication:
 * `Winner` only compares ids, while `Champion` also asks `IsPublic`. Requests go out by the packet
 * type that fits the bracket.
 */
#include "client/arena/knockout/Knockout.h"

#include "client/arena/bloodwar/XueZhanJJCPanel.h"
#include "client/arena/knockout/XueZhanYaZhuPanel.h"
#include "client/core/Any.h"
#include "client/model/DataPool.h"
#include "client/model/XueZhanModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

namespace {
// In milliseconds: 180,000 are three minutes.
constexpr int64_t RevealDelay = 180'000;
}

int64_t Knockout::Start() { return XueZhanYaZhuPanel::getTargetTime(FirstRound, BetsOpen); }

bool Knockout::TakesBets(int round) {
    int64_t now = Data().GetServerTime();
    // Both ends are exclusive: at the very moment of opening or closing no bet is taken.
    return XueZhanYaZhuPanel::getTargetTime(round, BetsOpen) < now &&
           now < XueZhanYaZhuPanel::getTargetTime(round, BetsClose);
}

bool Knockout::IsRevealed(int round) {
    return Data().GetServerTime() > XueZhanYaZhuPanel::getTargetTime(round, Fought) + RevealDelay;
}

// Until `Start` the bracket still holds last week's results, which are no secret. From then on a
// round stays hidden until its own reveal.
bool Knockout::IsPublic(int round) { return IsRevealed(round) || Data().GetServerTime() < Start(); }

Ref<XueZhanModel> Knockout::Bracket(int type) {
    return type == OwnServer ? Data().xueZhanModel : Data().xuezhanQuanMingModel;
}

RefList<XueZhanBiWuVo> Knockout::Matches(Ref<XueZhanModel> bracket, int round) {
    switch (round) {
        case 32: return bracket->biwu32;
        case 16: return bracket->biwu16;
        case 8: return bracket->biwu8;
        case 4: return bracket->biwu4;
    }
    RefList<XueZhanBiWuVo> matches = NewList();
    // The final is a single object, not a list, so it is wrapped in a new one. An `index` of 0
    // counts as not drawn, and an unknown round gives an empty list.
    if (round == Final && bracket->biwu2 && bracket->biwu2->index != 0) matches->Add(bracket->biwu2);
    return matches;
}

Ref<XueZhanBiWuVo> Knockout::MatchAt(Ref<XueZhanModel> bracket, int round, int place) {
    RefList<XueZhanBiWuVo> matches = Matches(bracket, round);
    // Only the upper end is tested; `place` must not be negative.
    return place < matches->Count() ? matches->At(place) : nullptr;
}

int Knockout::Stage(Ref<XueZhanModel> bracket) {
    // Goes 2, 4, 8, 16, 32 and stops at the first round with matches: if the 8 are drawn but not
    // the 4, the answer is 8.
    for (int round = Final; round <= FirstRound; round *= 2)
        if (!Matches(bracket, round)->IsEmpty()) return round;
    return 0;
}

bool Knockout::HasBet(Ref<XueZhanModel> bracket, int round) {
    return Any(Matches(bracket, round), [](const Ref<XueZhanBiWuVo>& match) { return match->ya1 + match->ya2 != 0; });
}

bool Knockout::AwaitsBet(Ref<XueZhanModel> bracket) {
    int round = Stage(bracket);
    // A bet in the round of 16 does not help once the 8 are drawn: `HasBet` looks at the 8 alone.
    return TakesBets(round) && !HasBet(bracket, round);
}

int Knockout::Winner(Ref<XueZhanBiWuVo> match) {
    return match->winId == match->roleId1 ? 1 : match->winId == match->roleId2 ? 2 : 0;
}

int Knockout::Champion(Ref<XueZhanModel> bracket) {
    // `Winner` reads the match without a null test, so the final must be known to exist first.
    return bracket->biwu2 && IsPublic(Final) ? Winner(bracket->biwu2) : 0;
}

void Knockout::ShowPenalty(Ref<Node> group, Ref<Label> label, int titles) {
    group->Active(titles != 0);
    // Three titles give 3 * 10, shown as "-30%".
    if (titles != 0) label->SetText(FillMarks("-^%", {titles * PenaltyPerTitle}));
}

void Knockout::Request(Ref<XueZhanModel> bracket, int operate, int index, int round) {
    // The two brackets use different packets with the same three arguments.
    if (bracket->xueZhanType == OwnServer) Send<XueZhanBiWuPacket>(operate, index, round);
    else Send<XueZhanQuanMingPacket>(operate, index, round);
}

void Knockout::Replay(Ref<XueZhanModel> bracket, Ref<XueZhanBiWuVo> match, int round) {
    Request(bracket, XueZhanBiWuPacket::LUXIANG, match->index, round);
    // `XueZhanJJCPanel` keeps the round of the replay that was asked for.
    XueZhanJJCPanel::NowBattleType = round;
}

void Knockout::OpenBetting(Ref<XueZhanModel> bracket, Ref<XueZhanBiWuVo> match, int round) {
    if (auto popup = Panels().Open<XueZhanYaZhuPanel>()) popup->Create(match, round, bracket);
}
