/*
 * Translates channel numbers into names for display and camps into their channels, by plain
 * switches without state.
 */
#include "client/core/constants/ChatDefine.h"

#include "client/core/constants/ZhenYingDefine.h"
#include "client/prelude.h"

std::string ChatDefine::GetChatChannelName(int channel) {
    switch (channel) {
        case WORLD: return Tr("battle0006");
        case PRIVATE: return Tr("battle0011");
        case GROUP_CHANEL: return Tr("dishiyipi0119");
        case GROUPYQ_CHANEL: return Tr("dishierpi0035");
        case XueZhan: return Tr("paihang0007");
        case ZHENYING_RENZU: return Tr("dishipi0224");
        case ZHENYING_EMOZU: return ZhenYingDefine::GetZhongZuName(ZhenYingDefine::EMoZu);
        case ZHENYING_SHOUZU: return ZhenYingDefine::GetZhongZuName(ZhenYingDefine::ShouZu);
        case ZHENYING_WANGLINGZU: return Tr("dishipi0225");
        // Language channels share one name, from 10 to 100 with both ends included; 101 already
        // gives an empty text.
        default: return channel >= 10 && channel <= 100 ? Tr("dishiyipi0128") : "";
    }
}

// Races and channels follow different orders, 1 to 8 but 3 to 7, so the channel cannot be reckoned
// from the race.
int ChatDefine::GetChannelByZhenYingType(int race) {
    switch (race) {
        case ZhenYingDefine::RenZu: return ZHENYING_RENZU;
        case ZhenYingDefine::EMoZu: return ZHENYING_EMOZU;
        case ZhenYingDefine::ShouZu: return ZHENYING_SHOUZU;
        case ZhenYingDefine::WangLingZu: return ZHENYING_WANGLINGZU;
        default: return WORLD;
    }
}
