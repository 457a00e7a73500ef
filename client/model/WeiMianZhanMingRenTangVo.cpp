/*
 * Rebuilds the finals of a past plane war as the match records that the running finals use. Tables
 * of member pointers say which match field takes which finalist field, so one copy routine serves
 * both sides. GetBiWuVo searches the list that GetMingRenTangBiWuVo built last: build before
 * looking up, and again once the rows have changed.
 */
#include "client/model/WeiMianZhanMingRenTangVo.h"

#include "client/hero/HeroDefine.h"
#include "client/model/WeiMianZhanBiWuVo.h"

namespace {
using Finalist = WeiMianZhanMingRenTangRoleVo;
using Match = WeiMianZhanBiWuVo;

/// Where a finalist's fields stand in a match: the two sides have fields of their own.
struct Side {
    std::string Match::*roleId;
    std::string Match::*roleName;
    int Match::*templateId;
    // The order is dw, dwx, dwj, each for teams 1 to 3, and has to agree with TEAMS because
    // SetSide pairs the two by index: entry 4 is dwx12 on side 1 and dwx2 in TEAMS.
    Ref<List<int>> Match::*teams[9];
    int Match::*zl[3];
};
constexpr Side SIDES[] = {{&Match::roleId1,
                           &Match::roleName1,
                           &Match::templateId1,
                           {&Match::dw11, &Match::dw12, &Match::dw13, &Match::dwx11, &Match::dwx12, &Match::dwx13,
                            &Match::dwj11, &Match::dwj12, &Match::dwj13},
                           {&Match::zl11, &Match::zl12, &Match::zl13}},
                          {&Match::roleId2,
                           &Match::roleName2,
                           &Match::templateId2,
                           {&Match::dw21, &Match::dw22, &Match::dw23, &Match::dwx21, &Match::dwx22, &Match::dwx23,
                            &Match::dwj21, &Match::dwj22, &Match::dwj23},
                           {&Match::zl21, &Match::zl22, &Match::zl23}}};
constexpr Ref<List<int>> Finalist::*TEAMS[] = {&Finalist::dw1,  &Finalist::dw2,  &Finalist::dw3,
                                               &Finalist::dwx1, &Finalist::dwx2, &Finalist::dwx3,
                                               &Finalist::dwj1, &Finalist::dwj2, &Finalist::dwj3};
constexpr int Finalist::*POWERS[] = {&Finalist::zl1, &Finalist::zl2, &Finalist::zl3};

void SetSide(Match& match, const Side& side, const Finalist& finalist) {
    match.*side.roleId = finalist.roleId;
    match.*side.roleName = finalist.roleName;
    match.*side.templateId = finalist.templateId;
    // The heroes are added to what the match holds, so its lists must be empty here; filling the
    // same side twice would double every team.
    for (int i = 0; i < 9; ++i) (match.*side.teams[i])->AddAll(finalist.*TEAMS[i]);
    for (int i = 0; i < 3; ++i) match.*side.zl[i] = finalist.*POWERS[i];
}

Ref<Finalist> MakeStandIn(const std::string& roleId, int index) {
    constexpr int HERO = 81500001, HEROS = 6, STARS = 6, GRADE = 6;
    Ref<Finalist> finalist = New<Finalist>();
    finalist->roleId = roleId;
    finalist->roleName = roleId + Number::ToText(index);
    finalist->templateId = HeroDefine::MainRole;
    // By the order of TEAMS, lists 0 to 2 get the hero template, 3 to 5 the stars and 6 to 8 the
    // grade, six entries each.
    for (int i = 0; i < 9; ++i)
        for (int hero = 0; hero < HEROS; ++hero) ((*finalist).*TEAMS[i])->Add(i < 3 ? HERO : i < 6 ? STARS : GRADE);
    finalist->zl1 = 12450;
    finalist->zl2 = 114514;
    finalist->zl3 = 10086;
    finalist->serverId = 7;
    return finalist;
}
}

RefList<WeiMianZhanBiWuVo> WeiMianZhanMingRenTangVo::GetMingRenTangBiWuVo() {
    // A new list instead of a cleared one, so a list that was returned earlier keeps its matches.
    biwuList = New<List<Ref<WeiMianZhanBiWuVo>>>();
    for (const Ref<WeiMianZhanMingRenTangListVo>& row : *list) {
        Ref<WeiMianZhanBiWuVo> match = New<WeiMianZhanBiWuVo>();
        // A row needs both finalists. TianQi goes to side 1 and FeiLun to side 2.
        SetSide(*match, SIDES[0], *row->tianQiRoleVo);
        SetSide(*match, SIDES[1], *row->feiLunRoleVo);
        match->winId = row->winnerRoleId;
        match->rank = row->rank;
        biwuList->Add(match);
    }
    return biwuList;
}

Ref<WeiMianZhanBiWuVo> WeiMianZhanMingRenTangVo::GetBiWuVo(int rank) {
    return biwuList->Find([&](const Ref<WeiMianZhanBiWuVo>& match) { return match->rank == rank; });
}

// The same two ids meet in all 32 matches and role1 wins each. The index ends up in the names: 3
// gives role13 against role23.
void WeiMianZhanMingRenTangVo::SetFakeIndex(int fakeIndex) {
    constexpr int MATCHES = 32;
    index = fakeIndex;
    list->Clear();
    for (int rank = 1; rank <= MATCHES; ++rank) {
        Ref<WeiMianZhanMingRenTangListVo> row = New<WeiMianZhanMingRenTangListVo>();
        row->rank = rank;
        row->winnerRoleId = "role1";
        row->tianQiRoleVo = MakeStandIn("role1", fakeIndex);
        row->feiLunRoleVo = MakeStandIn("role2", fakeIndex);
        list->Add(row);
    }
}
