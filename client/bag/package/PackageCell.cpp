/*
 * Draws one bag cell and answers its click. Create stores both references, and Show switches the
 * labels and then picks one of three paths, which all end in ShowThing for the picture, the name
 * and the frame. A click opens the info of the piece or the popup of the stack, and an empty cell
 * ignores it.
 */
#include "client/bag/package/PackageCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/model/EquipVo.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/DropItem.h"

void PackageCell::OnCreate() { OnClick(Bind(this, &PackageCell::BtnClick), GetNode()); }

void PackageCell::Create(Ref<EquipVo> piece, Ref<PackageVo> stack) {
    equipVo = piece;
    packageVo = stack;
    Show();
}

void PackageCell::Show() {
    icon->Tint(Color::White());
    // Set before ShowStack, which reads the state of this node to choose between a hero picture
    // and a public icon.
    laxiangKuang->Active(packageVo && DropItem::GetLaXiangIdList(packageVo->recordId));
    txtNum->GetNode()->Active(packageVo != nullptr);
    txtLevel->GetNode()->Active(equipVo != nullptr);
    txtJie->GetNode()->Active(equipVo != nullptr);
    if (packageVo) ShowStack();
    else if (equipVo) ShowPiece();
    else ShowNothing();
}

void PackageCell::ShowStack() {
    txtNum->SetText(std::to_string(packageVo->num));
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(packageVo->recordId);
    if (!item) return ShowNothing();
    ShowThing(laxiangKuang->Active() ? ResourceManager::instance->GetHeroIcon(item->icon)
                                     : ResourceManager::instance->GetPublicIcon(item->icon),
              item->name, AITool::GetColorBg(item->color));
}

void PackageCell::ShowPiece() {
    Ref<StaticEquipVo> row = equipVo->GetTemplate();
    if (!row) return ShowNothing();
    txtJie->SetText("R." + std::to_string(row->zhuangdeng));
    txtLevel->SetText("lv." + std::to_string(equipVo->strengLevel));
    ShowThing(ResourceManager::instance->GetEquipIcon(row->icon), row->name, AITool::GetEquipColorBg(row));
}

// ShowPiece comes here too when the table row is missing. Its two labels are active then, so their
// texts have to be emptied.
void PackageCell::ShowNothing() {
    txtLevel->SetText("");
    txtJie->SetText("");
    ShowThing(WidgetTool::Blank(), "", "");
}

void PackageCell::ShowThing(Ref<Picture> picture, std::string name, std::string frame) {
    icon->SetPicture(picture);
    txtName->SetText(name);
    // A template may lack equipBg. Picture and name are set before this check, so they show
    // anyway.
    if (!equipBg) return;
    equipBg->GetNode()->Active(!frame.empty());
    if (frame.empty()) return;
    // The sprite has to be chosen first, since MakePixelPerfect takes the size from it.
    equipBg->SpriteName(frame);
    equipBg->MakePixelPerfect();
}

void PackageCell::BtnClick(Ref<Node>) {
    if (equipVo) {
        // Open may give null, and then the click does nothing.
        if (auto popup = Panels().Open<EquipInfoOnePanel>()) popup->Create(nullptr, equipVo, false);
    } else if (packageVo) {
        BuyPanel::About(packageVo);
    }
}
