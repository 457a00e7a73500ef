#pragma once

#include "engine/prelude.h"

class BasePanel;
class StaticServerListVo;
class WeiMianZhanBiWuVo;
class WeiMianZhanData;
class WeiMianZhanModel;

/// The calendar of the monthly plane war, and what its screens ask about the player's part in it. Times are those of
/// the server's clock, in milliseconds.
class PlaneWar {
public:
    static constexpr int TianQi = 1;         // every other faction is FeiLun
    static constexpr int SignUpLevel = 120;  // without a rebirth
    static constexpr int Challenges = 20;    // a day, in the selection
    static constexpr int Evenings = 6;       // of the finals, counted from 1
    static constexpr int FirstSelectionDay = 15, FirstFinalsDay = 20;

    static Ref<WeiMianZhanModel> Model();
    static Ref<WeiMianZhanData> Own();
    static bool IsTianQi();
    static int ChallengesUsed();
    /// Today's best against the opponent at this place of `roles`; 0 for an unknown one.
    static int ScoreAgainst(int opponent);
    static int ScoreToday();
    static int Score();

    static int64_t SelectionStart();
    static int64_t SelectionEnd();
    static bool InSelection();
    static int EveningOf(int match);
    static int64_t EveningStart(int evening);
    /// When the slot of its last match ends.
    static int64_t EveningEnd(int evening);
    /// An evening's matches are played from the highest number down.
    static int64_t MatchStart(int match);

    /// The player can take part in the coming war, and has not signed up. Only levels above the lowest are called.
    static bool AwaitsSignUp();
    static bool HasBet(Ref<WeiMianZhanBiWuVo> match);
    /// Its bets are open, and the player has placed none.
    static bool AwaitsBet(Ref<WeiMianZhanBiWuVo> match);

    /// None for a server that the list lacks.
    static Ref<StaticServerListVo> Server(int serverId);
    static int OwnServerId();
    /// False once the panel is closing, when it still gets events but must not open anything.
    static bool StillOpen(Ref<BasePanel> panel);
};
