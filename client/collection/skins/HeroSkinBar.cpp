/*
 * Fills one button of a hero's skin strip from a packed list of skin id, hero and number. `Create`
 * unpacks the list into the fields and `Show` draws from them, looking up the table row and the
 * player's skins anew.
 */
#include "client/collection/skins/HeroSkinBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/PiFuModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void HeroSkinBar::Create(Value card) {
    pifuId = GridRows::At(card, 0).Convert<int>();
    heroVo = GridRows::At(card, 1).As<HeroVo>();
    data_index = GridRows::At(card, 2).Convert<int>();
    Show();
}

void HeroSkinBar::SetIndex(int place) { index = place; }

void HeroSkinBar::Show() {
    if (pifuId == -1) return;
    bool ownLook = pifuId == 0;
    // The hero's own look has no table row, so `staticVo` stays null for it and `ownLook` has to
    // be tested before the row is used.
    staticVo = ownLook ? nullptr : Tables().staticPiFuPool->GetStaticDataVo(pifuId, heroVo->templateId);
    pifuVo = Data().pifuModel->GetPiFu(heroVo->templateId);
    ObjhadGet->Active(ownLook || (staticVo && pifuVo && pifuVo->pifus->Contains(pifuId)));
    if (!ownLook && !staticVo) return;
    SkinNameLabel->SetText(ownLook ? Tr("dishiwupi0040") : staticVo->name);
    std::string icon = Tables().staticPiFuPool->IconOf(heroVo->templateId, pifuId);
    texIcon->SetPicture(ResourceManager::instance->GetHeroPiFuIcon(icon + "PF"));
}
