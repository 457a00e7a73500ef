/*
 * Shows two pieces of equipment for comparison, each on its own card with its owner's name. The
 * cards are filled first, then fitted into the two child widgets of compareFit, and Fit runs last
 * over both.
 */
#include "client/social/friends/FriendEquipComparePanel.h"

#include "client/equip/EquipCompareFit.h"
#include "client/equip/EquipInfoOneCell.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

void FriendEquipComparePanel::Create(std::string name0, std::string name1, Ref<EquipVo> equipVo0, Ref<EquipVo> equipVo1,
                                     int level0, int level1) {
    equipCell0->Create(nullptr, equipVo0, false, false, level0);
    equipCell1->Create(nullptr, equipVo1, false, false, level1);
    equipCell0->FitInto(compareFit->childWidget1);
    equipCell1->FitInto(compareFit->childWidget2);
    compareFit->Fit();
    txtName0->SetText(Literal(name0));
    txtName1->SetText(Literal(name1));
}
