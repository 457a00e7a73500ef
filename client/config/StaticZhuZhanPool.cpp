/*
 * Picks the values of a hero's assist slots by number; a number outside 1 to 4 yields null or 0.
 */
#include "client/config/StaticZhuZhanPool.h"

#include "client/model/AttributeVo.h"

RefList<AttributeVo> StaticZhuZhanVo::GetAttByPos(int pos) {
    switch (pos) {
        // Slots count from 1 but the fields from 0, so slot 3 gets att2.
        case 1: return att0;
        case 2: return att1;
        case 3: return att2;
        case 4: return att3;
        default: return nullptr;
    }
}

int StaticZhuZhanVo::GetEXAdd(int num) {
    switch (num) {
        // A single exclusive hero adds a fixed 1; the table has columns for 2 to 4 only.
        case 1: return 1;
        case 2: return addPercent_ex2;
        case 3: return addPercent_ex3;
        case 4: return addPercent_ex4;
        default: return 0;
    }
}

Ref<StaticZhuZhanVo> StaticZhuZhanPool::GetStaticDataVo(int templateId) {
    return First(&StaticZhuZhanVo::templateId, templateId);
}
