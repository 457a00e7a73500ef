#pragma once

#include "client/model/UIDataModel.h"

class HeroVo;
class WarSlotIcon;

/// The three rows or teams that the player is arranging for one of the wars: a view of the working copies in
/// `UIDataModel`. A relink replaces those, so make it anew for every use. Teams count from 1.
class WarTeams : public Object {
public:
    static constexpr int Count = 3;

    static Ref<WarTeams> BloodWar();
    static Ref<WarTeams> PlaneWar();
    static Ref<WarTeams> CampWar();

    Ref<UIDataModel::Formation> Team(int pos);
    /// The team that holds this very hero; 0 for none.
    int TeamOf(Ref<HeroVo> hero);
    bool HasTemplate(int templateId);
    int HeroCount(int pos);
    int64_t Power(int pos);
    /// As requests list a team: by slot, 0 for an empty one.
    Ref<List<int>> Indexes(int pos);
    /// The player's heroes who are neither in a team nor seated in the collection hall, unsorted.
    RefList<HeroVo> Others();

    /// None empties the slot.
    void Put(Ref<WarSlotIcon> slot, Ref<HeroVo> hero);
    void Swap(Ref<WarSlotIcon> one, Ref<WarSlotIcon> other);
    /// Only the slots that both teams have, so that nobody stands twice.
    static void SwapTeams(Ref<UIDataModel::Formation> one, Ref<UIDataModel::Formation> other);

    /// All slots of a panel, in the order in which a drop meets them.
    template <class... Rows>
    static RefList<WarSlotIcon> AllSlots(const Rows&... rows) {
        RefList<WarSlotIcon> all = NewList();
        auto add = [&all](const auto& row) {
            for (const auto& slot : *row) all->Add(slot);
        };
        (add(rows), ...);
        return all;
    }
    /// The slot on which that one's hero was dropped, or none.
    static Ref<WarSlotIcon> SlotUnder(Ref<WarSlotIcon> dropped, RefList<WarSlotIcon> slots);
    /// Exchanges a dropped hero with whoever has the slot under him. False beside all slots.
    bool Drop(Ref<WarSlotIcon> dropped, RefList<WarSlotIcon> slots);
    /// Shows the teams in a panel's slots.
    template <class Row>
    void Show(const Row& first, const Row& second, const Row& third) {
        int pos = 0;
        for (const Row& row : {first, second, third}) {
            ++pos;
            for (int i = 0; i < row->Count(); ++i) row->At(i)->Create(pos, i, Team(pos)->Get(i));
        }
    }
    /// After a relink, which has emptied the working copies: the slots of the open panel still show what was arranged.
    void TakeBack(RefList<WarSlotIcon> slots);

    /// The rows of a hero list that keeps two empty ones at its end.
    static int PaddedRows(int heroes, int columns);

private:
    static Ref<WarTeams> Of(Ref<UIDataModel::Formation> first, Ref<UIDataModel::Formation> second,
                            Ref<UIDataModel::Formation> third);

    RefList<UIDataModel::Formation> teams = NewList();
};
