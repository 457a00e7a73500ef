#pragma once

#include "engine/prelude.h"

class StaticItemVo;

/// A stack of one item in the bag.
class PackageVo : public Object {
public:
    KEY("a") int index = 0;  // the bag's slot
    KEY("b") int recordId = 0;
    KEY("c") int num = 1;

    READS_KEYS void Update(Ref<Json> message);
};

/// The bag.
class PackageModel : public Object {
public:
    RefList<PackageVo> items = NewList();
    bool tip = false;  // something can be used now

    /// Message 1003: changes and adds stacks; those without a piece left go.
    void Update(Ref<Json> message);
    Ref<PackageVo> GetItemByIndex(int index);
    void RemoveItem(Ref<PackageVo> stack);
    Ref<PackageVo> GetItemByTemplateId(int id);
    /// Of the first stack alone.
    int GetItemNumByTemplateId(int id);
    RefList<PackageVo> GetItemByTypeint(int type);
    RefList<PackageVo> GetItemByItemType(int type);

private:
    void UpdateTip();
};
