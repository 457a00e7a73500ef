/*
 * Gives both frames the taller card's height and raises each card by half of what it lacks.
 */
#include "client/equip/EquipCompareFit.h"

#include "client/prelude.h"

void EquipCompareFit::Fit() {
    int height = std::max(childWidget1->Height(), childWidget2->Height());
    parentWidget1->Height(height);
    parentWidget2->Height(height);
    // Cards of 400 and 300 get y 0 and 50.
    for (const Ref<Widget>& card : {childWidget1, childWidget2})
        card->GetNode()->Position({card->GetNode()->Position().x, static_cast<float>(height - card->Height()) / 2});
}
