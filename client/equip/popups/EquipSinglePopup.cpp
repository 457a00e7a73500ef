/*
 * Sizes the container to the card before placing the footer, whose position follows from the
 * container's height.
 */
#include "client/equip/popups/EquipSinglePopup.h"

#include "client/equip/EquipCard.h"
#include "client/equip/popups/EquipControls.h"
#include "client/prelude.h"

void EquipSinglePopup::OK(Value) { Discard(equipVo); }

void EquipSinglePopup::ShowControls() {
    controls->Show(equipVo);
    controls->card->FitInto(container);
    PlaceFooterBelow(container);
}
