/*
 * Grades rewards by a fixed switch from the reward's type to its quality, so diamonds give 5 and
 * coins 3.
 */
#include "client/core/constants/ResourceType.h"

int ResourceType::GetResourceRare(int type) {
    switch (type) {
        case DROP_WMZ_1: return 7;
        case DROP_XUEJING:
        case DROP_WMZ_2: return 6;
        case DROP_RMB:
        case DROP_WMZ_3: return 5;
        case DROP_JIBANZHI:
        case DROP_ShenQiSuiPian:
        case DROP_ZHUANGBAN:
        case DROP_WMZ_4_16: return 4;
        case DROP_YINGBI:
        case DROP_RONGYU:
        case DROP_HERO_EXP:
        case DROP_HUNLI:
        // This label also answers for ADD_RENGXING, which has the same number, 25.
        case DROP_ROLE_EXP:
        case DROP_TIANFU:
        case DROP_WUJINGBI:
        case DROP_TAOZHUANGSUIPIAN:
        case DROP_LAXIANGBI:
        case DROP_YUANZHENGBI:
        case DROP_ZHENYINGBI:
        case DROP_WMZ_17_32: return 3;
        case DROP_WMZ_JUNTUAN:
        case DROP_WMZ_TIANXUAN: return 2;
        // A new type lands here, at the lowest quality, until it gets a label above.
        default: return 1;
    }
}
