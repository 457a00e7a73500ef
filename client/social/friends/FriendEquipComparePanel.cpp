#include "client/social/friends/FriendEquipComparePanel.h"

#include "client/equip/EquipCompareFit.h"
#include "client/equip/EquipInfoOneCell.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

namespace {
/// A card hangs from its upper edge, and the widget around it is placed by its middle.
void Wrap(const Ref<EquipInfoOneCell>& card, const Ref<Widget>& around) {
    around->Height(card->container->Height());
    card->GetNode()->Position({0, static_cast<float>(around->Height()) / 2});
}
}

void FriendEquipComparePanel::Create(std::string name0, std::string name1, Ref<EquipVo> equipVo0, Ref<EquipVo> equipVo1,
                                     int level0, int level1) {
    equipCell0->Create(nullptr, equipVo0, false, false, level0);
    equipCell1->Create(nullptr, equipVo1, false, false, level1);
    Wrap(equipCell0, compareFit->childWidget1);
    Wrap(equipCell1, compareFit->childWidget2);
    compareFit->Fit();
    txtName0->SetText(Literal(name0));
    txtName1->SetText(Literal(name1));
}
