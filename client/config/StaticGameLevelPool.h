#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticEnemyConfigVo;

/// One encounter of a stage, for players of one rebirth count.
class StaticGameLevelVo : public Object {
public:
    COLUMN(0) int id = 0;  // the stage
    COLUMN(1) int chapterId = 0;
    COLUMN(2) int danci = 0;                                          // 4: the stage's boss, else an idle encounter
    COLUMN(3) int outRate = 0;                                        // how often it is drawn among the idle encounters
    COLUMN(4, Cell::EnemySlots) RefList<StaticEnemyConfigVo> enemys;  // six, with gaps
    COLUMN(10) std::string icon;
    COLUMN(11) std::string name;  // three parts joined by "-"
    COLUMN(12) std::string desc;
    COLUMN(13) std::string dropData;
    COLUMN(14) std::string guajiDrop;                    // what an idle hour brings
    COLUMN(16, Cell::Escaped{",$"}) std::string juqing;  // "null": the stage has no story
    COLUMN(18) OPTIONAL int zhuanshen = 0;

    // The coins and the role experience of `guajiDrop`.
    std::string dropGold = "0";
    std::string dropExp = "0";

    void AfterRead();
};

/// The stages. Lookups answer for the player's current rebirth count; a stage that the table lacks is answered with
/// stage 1. The server may replace rows while the game runs.
class StaticGameLevelPool : public StaticPool {
public:
    Ref<MyDictionary<int, RefList<StaticGameLevelVo>>> datapool =
        New<MyDictionary<int, RefList<StaticGameLevelVo>>>();  // the rows of each stage

    /// The stage's boss, or none.
    Ref<StaticGameLevelVo> GetStaticDataVo(int id);
    /// The stage's idle encounters.
    RefList<StaticGameLevelVo> GetStaticDataVoRate(int id);
    std::string GetLevelName(int chapterId);
    /// Takes a row that the server sent. The story stays the one of the file.
    void UpdateStaticGameLevelVo(Ref<StaticGameLevelVo> newVo);

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;

private:
    RefList<StaticGameLevelVo> RowsOf(int id);
    int IndexOfSame(RefList<StaticGameLevelVo> rows, Ref<StaticGameLevelVo> vo);

    ListIndex<int> stages;  // over the keys of `datapool`
};
