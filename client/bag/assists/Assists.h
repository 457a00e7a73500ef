#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;
class StaticZhuZhanVo;
class ZhuZhanVo;

/// The rules that the assist screens share. Slots count from 1.
class Assists {
public:
    static constexpr int Slots = 4;
    static constexpr int RebirthsForFirstSlot = 3, RebirthsForLastSlot = 4;
    // The operations of `ZuZhanHeroPacket`.
    static constexpr int Place = 1;
    static constexpr int TakeOut = 2;

    /// The model's record, or a blank one that the model does not know. The main character's open slots follow from
    /// rebirths and level.
    static Ref<ZhuZhanVo> RecordOf(int ownerId);
    static bool IsOpen(Ref<ZhuZhanVo> record, int slot);
    static bool IsNextToOpen(Ref<ZhuZhanVo> record, int slot);
    /// Whether the task that opens this slot can begin. The main character has none.
    static bool CanUnlock(Ref<ZhuZhanVo> record, int slot);
    static bool TaskRunsFor(Ref<ZhuZhanVo> record, int slot);
    /// Of the task that runs.
    static bool TaskDone();

    /// Whether a hero may assist this owner: free, good enough, and another than he.
    static bool IsCandidate(Ref<HeroVo> hero, int ownerId);
    /// Whether a candidate could fill this open slot, or do better than who assists there.
    static bool CanImprove(Ref<ZhuZhanVo> record, int slot);
    /// The template of the slot's exclusive hero; 0 when the row names none.
    static int ExclusiveOf(Ref<StaticZhuZhanVo> row, int slot);
    static int ExclusivesPlaced(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row);

    /// How much of the slot's attribute this hero lends, without the set bonus.
    static int PercentOf(Ref<StaticZhuZhanVo> row, int slot, Ref<HeroVo> hero);
    static std::string AttributeName(Ref<StaticZhuZhanVo> row, int slot);
    /// So many percent of the slot's attribute, rounded down.
    static int Amount(Ref<StaticZhuZhanVo> row, int slot, int percent);
    /// "Life+12%", with `separator` after the name.
    static std::string BonusText(Ref<StaticZhuZhanVo> row, int slot, int percent, std::string separator = "");

    /// Portrait and quality of a template.
    static void ShowTemplate(Ref<HeroIcon> icon, int templateId);
};
