#pragma once

#include "client/model/UnlockTask.h"

/// An artifact: its level and its four attribute slots.
class ShenQiVo : public Object {
public:
    KEY("a") int id = 0;  // the hero template it belongs to
    KEY("b") int level1 = 1;
    KEY("c") int attType1 = 0;
    KEY("d") int level2 = 1;
    KEY("e") int attType2 = 0;
    KEY("f") int level3 = 1;
    KEY("g") int attType3 = 0;
    KEY("h") int level4 = 1;
    KEY("i") int attType4 = 0;
    KEY("j") int level = 0;
    KEY("k") int exp = 0;

    READS_KEYS void Update(Ref<Json> message);
    /// Slots count from 1.
    int GetTypeByPos(int pos);
    int GetLevelByPos(int pos);
    /// Whether at least `target` slots have this attribute at this level.
    bool IfShuXingAdd(int type, int level, int target);
};

/// The artifacts: one for each hero template, and three forms for the main character.
class ShenQiModel : public Object {
public:
    // What unlocks the artifact `id`; below 1 none is being unlocked.
    RefList<Active7Vo> tasks = NewList();
    int id = -1;
    KEY("shenqis", MergeBy(id, "a")) RefList<ShenQiVo> shenqis = NewList();
    Ref<ShenQiVo> mainSq1 = New<ShenQiVo>();
    Ref<ShenQiVo> mainSq2 = New<ShenQiVo>();
    Ref<ShenQiVo> mainSq3 = New<ShenQiVo>();
    int nowUseId = 0;  // the main character's form, 1 to 3; below 1 he has none yet

    /// Message 1095.
    READS_KEYS void Update(Ref<Json> message);
    /// Message 1096.
    void UpdateTask(Ref<Json> message);
    /// Message 1103.
    void UpdateMainShenQi(Ref<Json> message);
    Ref<ShenQiVo> GetShenQi(int id);
    Ref<ShenQiVo> GetMainShenqi(int form);
    Ref<Active7Vo> GetActive(int id);
};
