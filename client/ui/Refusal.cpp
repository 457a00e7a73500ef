#include "client/ui/Refusal.h"

#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"

#include <climits>

namespace {
constexpr int Any = INT_MIN;

/// The results that say no, by their kind and first parameter. All others report what was done, or news.
using Kind = TipTypeDefine;
constexpr struct {
    int kind, param;
} refusals[] = {
    {Kind::CHANGE_NAME, 0},  {Kind::JIHUOMA_ERROR, Any},  {Kind::BOSS_TIP, Any},
    {Kind::FRIEND_TIP, 1},                                                         // the own list is full
    {Kind::FRIEND_TIP, 2},                                                         // theirs is
    {Kind::FRIEND_TIP, 3},                                                         // nobody has this name
    {Kind::BIWU_TIP, Any},   {Kind::EMAIL_TIP, 0},        {Kind::JIHUOMA_TIP, 0},  // unknown
    {Kind::JIHUOMA_TIP, 1},                                                        // used
    {Kind::JIHUOMA_TIP, 2},                                                        // expired
    {Kind::JIHUOMA_TIP, 4},                                                        // for another server
    {Kind::JIHUOMA_TIP, 5},                                                        // the player's level is too low
    {Kind::ACTIVE_TIP, Any}, {Kind::GROUP_BATTLE_TIP, 1}, {Kind::JJC_TIP, Any},
    {Kind::GROUP, 1},                               // the name is taken
    {Kind::GROUP, 3},                               // too little to pay with
    {Kind::GROUP, 5},                               // they are in a team
    {Kind::GROUP, 6},                               // it is full
    {Kind::GROUP, 8},                               // only the leader may
    {Kind::GROUP, 12},                              // words that cannot be used
    {Kind::GROUP, 14},                              // the application is void
    {Kind::GROUP, 15},                              // they left a team today
    {Kind::GROUP, 16},                              // the boss has moved on
    {Kind::GROUP, 18},                              // too many applications
    {Kind::CHAT, Any},       {Kind::JIEQU_TIP, 0},  // the plot is taken
    {Kind::JIEQU_TIP, 2},                           // too little to move with
    {Kind::JIEQU_TIP, 4},                           // there is no such home
    {Kind::PUBLIC_TIP, Any},
};
}

bool IsAnswerTo(int request) { return Data().tipData->requestId == request; }

bool WasRefused(int request) {
    const ResponseSuccessData& result = *Data().tipData;
    return IsAnswerTo(request) && std::ranges::any_of(refusals, [&](const auto& refusal) {
               return refusal.kind == result.successType && (refusal.param == Any || refusal.param == result.param1);
           });
}
