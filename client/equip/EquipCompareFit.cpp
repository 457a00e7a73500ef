#include "client/equip/EquipCompareFit.h"

#include "client/prelude.h"

void EquipCompareFit::Fit() {
    int height = std::max(childWidget1->Height(), childWidget2->Height());
    parentWidget1->Height(height);
    parentWidget2->Height(height);
}
