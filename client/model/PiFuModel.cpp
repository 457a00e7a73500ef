/*
 * Finds a hero's skins by template id; a hero without an entry owns none.
 */
#include "client/model/PiFuModel.h"

Ref<PiFuVo> PiFuModel::GetPiFu(int heroId) {
    return pifus->Find([&](auto& skins) { return skins->heroId == heroId; });
}

bool PiFuModel::OwnedPiFu(int heroId, int skinId) {
    Ref<PiFuVo> skins = GetPiFu(heroId);
    return skins && skins->pifus->Contains(skinId);
}
