/*
 * Keeps the pair of pieces and lays out their two cards with one footer. The order in ShowControls
 * matters: each card sizes its own widget, the comparison is fitted around both, and only then is
 * the footer placed by the outer frame.
 */
#include "client/equip/popups/EquipPairPopup.h"

#include "client/equip/EquipCard.h"
#include "client/equip/EquipCompareFit.h"
#include "client/equip/popups/EquipControls.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

void EquipPairPopup::OK(Value) { Discard(packageEquip); }

void EquipPairPopup::ShowControls() {
    controls1->Show(wareEquip);
    controls2->Show(packageEquip);
    controls1->card->FitInto(compareFit->childWidget1);
    controls2->card->FitInto(compareFit->childWidget2);
    compareFit->Fit();
    PlaceFooterBelow(compareFit->parentWidget1);
}

bool EquipPairPopup::Renew(Ref<EquipVo> worn, Ref<EquipVo> candidate) {
    if (!worn || !candidate) {
        Close();
        return false;
    }
    // Reached only with both records, so the pair is never half renewed.
    wareEquip = worn;
    packageEquip = candidate;
    return true;
}
