/*
 * Finds triggered packs by id, by what triggers them, or by whether they are looked at after
 * battles.
 */
#include "client/config/StaticChuFaLiBaoPool.h"

Ref<StaticChuFaLiBaoVo> StaticChuFaLiBaoPool::GetStaticDataVo(int id) { return First(&StaticChuFaLiBaoVo::id, id); }

RefList<StaticChuFaLiBaoVo> StaticChuFaLiBaoPool::GetStaticDataListByChuFa(int flag) {
    // Higher bits are ignored: a flag of 3 asks for packs with `chufa` set, a flag of 2 for those
    // without.
    return All(&StaticChuFaLiBaoVo::chufa, (flag & 1) == 1);
}

RefList<StaticChuFaLiBaoVo> StaticChuFaLiBaoPool::GetStaticDataListByType(int type) {
    return All(&StaticChuFaLiBaoVo::type, type);
}
