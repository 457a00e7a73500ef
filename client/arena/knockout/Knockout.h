#pragma once

#include "engine/prelude.h"

class XueZhanBiWuVo;
class XueZhanModel;

/// The rules of the blood war's weekend. A round goes by the number of its players, 32 to 2.
class Knockout {
public:
    static constexpr int FirstRound = 32;
    static constexpr int Final = 2;
    // The two brackets.
    static constexpr int OwnServer = 0;
    static constexpr int AllServers = 1;
    // The moments of a round, for `XueZhanYaZhuPanel::getTargetTime`.
    static constexpr int BetsOpen = 1;
    static constexpr int BetsClose = 2;
    static constexpr int Fought = 3;
    static constexpr int PenaltyPerTitle = 10;  // percent of a champion's power
    static constexpr const char* Unknown = "？？？";

    /// This week's Friday 15:00.
    static int64_t Start();
    static bool TakesBets(int round);
    /// Three minutes after this week's matches of the round.
    static bool IsRevealed(int round);
    /// Revealed, or still last week's.
    static bool IsPublic(int round);

    /// A relink replaces the models, so ask again for every drawing.
    static Ref<XueZhanModel> Bracket(int type);
    static RefList<XueZhanBiWuVo> Matches(Ref<XueZhanModel> bracket, int round);
    /// None beyond the round's end.
    static Ref<XueZhanBiWuVo> MatchAt(Ref<XueZhanModel> bracket, int round, int place);
    /// The furthest round that was drawn; 0 for none.
    static int Stage(Ref<XueZhanModel> bracket);
    static bool HasBet(Ref<XueZhanModel> bracket, int round);
    /// Only the latest round that was drawn counts.
    static bool AwaitsBet(Ref<XueZhanModel> bracket);
    /// The side, 1 or 2, whose id is the winner's; 0 for neither.
    static int Winner(Ref<XueZhanBiWuVo> match);
    /// The winner of the final, once that is public.
    static int Champion(Ref<XueZhanModel> bracket);

    /// "-20%" for two titles in a row, hidden for none.
    static void ShowPenalty(Ref<Node> group, Ref<Label> label, int titles);

    /// `operate` is one of `XueZhanBiWuPacket` that both brackets know.
    static void Request(Ref<XueZhanModel> bracket, int operate, int index = 0, int round = 0);
    static void Replay(Ref<XueZhanModel> bracket, Ref<XueZhanBiWuVo> match, int round);
    static void OpenBetting(Ref<XueZhanModel> bracket, Ref<XueZhanBiWuVo> match, int round);
};
