#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;
class WeiMianZhanBiWuVo;
class WeiMianZhanRoleVo;

/// Somebody's three teams as records to be shown. The server tells a team as three lists side by side, of templates,
/// stars and grades; they may be short or of unequal length. Teams count from 1, slots from 0.
class Lineup : public Object {
public:
    /// For every record with the lists `dw1` to `dwj3`.
    template <class Record>
    static Ref<Lineup> Of(const Ref<Record>& record) {
        Ref<Lineup> lineup = New<Lineup>();
        lineup->AddTeam(record->dw1, record->dwx1, record->dwj1);
        lineup->AddTeam(record->dw2, record->dwx2, record->dwj2);
        lineup->AddTeam(record->dw3, record->dwx3, record->dwj3);
        return lineup;
    }
    /// The holder of the best score against this player.
    static Ref<Lineup> OfBest(Ref<WeiMianZhanRoleVo> role);
    static Ref<Lineup> OfFirstSide(Ref<WeiMianZhanBiWuVo> match);
    static Ref<Lineup> OfSecondSide(Ref<WeiMianZhanBiWuVo> match);

    int Slots(int team);
    /// None for an empty slot, and beyond the team's end.
    Ref<HeroVo> Hero(int team, int slot);

    void Show(RefList<HeroIcon> first, RefList<HeroIcon> second, RefList<HeroIcon> third);
    /// The same, with the heads of the heroes' awakenings.
    void ShowAwakened(RefList<HeroIcon> first, RefList<HeroIcon> second, RefList<HeroIcon> third);
    /// Replaces what stands in `place` by the hero's figure, awakened; an unknown template leaves it empty.
    static void ShowFigure(Ref<Node> place, int templateId, int depth);

private:
    void AddTeam(Ref<List<int>> templates, Ref<List<int>> stars, Ref<List<int>> grades);

    Ref<List<RefList<HeroVo>>> teams = NewList();
};
