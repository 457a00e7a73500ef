#pragma once

#include "engine/prelude.h"

class PackageVo;
class TaskVo;

/// A hero's figure.
class LaXiangVo : public Object {
public:
    KEY("id") int id = 0;  // the hero's template
    KEY("jie") int jie = 0;
    KEY("progress") int progress = 0;
    KEY("level") int level = 1;
    KEY("open") bool open = false;
    KEY("star6") bool star6 = false;
    KEY("jie6") bool jie6 = false;
    KEY("suo") OPTIONAL bool suo = false;  // its items are never fed

    READS_KEYS void Update(Ref<Json> message);
};

/// A slot of the draw.
class LaXiangChouJiangVo : public Object {
public:
    KEY("pos") int pos = 1;
    KEY("itemNum") int itemNum = 1;
    KEY("maxNum") int maxNum = 0;
    KEY("reward") std::string reward;

    READS_KEYS void Update(Ref<Json> message);
};

/// One figure item that can be fed to the player's own figure.
class LaXiangItemVo : public Object {
public:
    LaXiangItemVo() = default;
    explicit LaXiangItemVo(Ref<PackageVo> stack);

    int index = 0;
    int itemid = 0;
    int recordId = 0;  // row of the item table
};

/// The figure hall: figures, the draw, the dungeon, and the player's own figure that eats figure items.
class LaXiangModel : public Object {
public:
    KEY_IN(RESPONSE_LAXIANG, "laxiangs", MergeBy(id, "id")) RefList<LaXiangVo> laxiangs = NewList();
    KEY_IN(RESPONSE_LAXIANG, "choujiangs") RefList<LaXiangChouJiangVo> choujiangs = NewList();

    KEY_IN(RESPONSE_LAXIANG_FUBEN, "tasks") RefList<TaskVo> tasks = NewList();
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "difficulty") int difficulty = 1;  // the highest that is open
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "level") int level = 1;
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "canAttackTime") int canAttackTime = 0;
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "buyTime") int buyTime = 0;
    // What may be swept: weekdays with their levels and difficulties, side by side.
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "weeks") OPTIONAL Ref<List<int>> weeks = NewList();
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "levels") OPTIONAL Ref<List<int>> levels = NewList();
    KEY_IN(RESPONSE_LAXIANG_FUBEN, "difficultys") OPTIONAL Ref<List<int>> difficultys = NewList();
    // The player's own figure.
    int eightLevel = 0;
    int eightExp = 0;

    // Feeding: what is selected, what that brings and costs, and all that could be selected.
    RefList<LaXiangItemVo> itemSelectVos = NewList();
    int mayAddExp = 0;
    int mayNeedJiBan = 0;
    RefList<LaXiangItemVo> allItemVos = NewList();
    // What the feeding panel found out about the selection.
    bool ifCouldUp = true;
    bool ifOffLeve = true;
    int zhuanshengXZ = 7;

    void UpdateLaXiang(Ref<Json> message);
    void UpdateFuBen(Ref<Json> message);
    Ref<LaXiangVo> GetLaXiang(int id);
    Ref<TaskVo> GetTask(int id);
    Ref<LaXiangChouJiangVo> GetChouJiang(int pos);
    /// Lists anew what can be fed, one entry for each item, and empties the selection. Gives the list itself.
    RefList<LaXiangItemVo> GetAllItemLaXiangItem();
    void ClearTempLaXiangItemPool();
    /// Selects from the front of the list until the next item would not fit any more.
    void UpdateSelectLaXiangItem();
};
