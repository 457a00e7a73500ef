/*
 * Shows one saved page of equipment and carries out what its buttons ask for. Create takes the
 * page and the hero from the row's data, and Show draws them. Putting on and deleting go to the
 * server as packets, while moving a page changes the local model and announces it. Renaming passes
 * through OnEditCall and ChangeName, and both deleting and renaming hold on to the page they began
 * with, because the row may change meanwhile.
 */
#include "client/equip/loadouts/EquipConfigBar.h"

#include "client/equip/EquipLook.h"
#include "client/equip/loadouts/EquipConfigBodyCell.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/loadouts/EquipNameEditPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/GridRows.h"

void EquipConfigBar::OnStart() {
    OnClick(Bind(this, &EquipConfigBar::BtnClick), btnEquip, btnUp, btnDown, btnConfig, btnDelete, groupName,
            txtNowWare);
}

void EquipConfigBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    saveVo = GridRows::At(row, 0).As<EquipSaveVo>();
    nowHero = GridRows::At(row, 1).As<HeroVo>();
    Show();
}

void EquipConfigBar::Show() {
    if (!saveVo) return;
    txtName->SetText(EquipLook::PageName(saveVo->pageName));
    Ref<HeroVo> wearer = Data().heroModel->GetEquipSaveHero(saveVo->index);
    imgChuanDaiZhong->Active(wearer && nowHero && wearer->index == nowHero->index);
    txtNowWare->SetText(EquipLook::WearerName(wearer));
    EquipConfigBodyCell::ShowPage(equips, saveVo, false);
    // An empty page can be neither put on nor deleted.
    for (const Ref<Node>& button : {btnEquip, btnDelete}) button->Active(!saveVo->equips->IsEmpty());
}

void EquipConfigBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(GetNode());
    if (!saveVo) return;
    // The buttons are told apart by their node names, so a new name in the template needs the same
    // change here.
    const std::string& name = clicked->Name();
    if (name == "btnEquip") PutOn(nowHero->index, "diqipi0114");
    else if (name == "btnSave") PutOn(saveVo->nowHeroIndex, "diqipi0115");
    else if (name == "btnUp" || name == "btnDown") Move(name == "btnUp");
    else if (name == "btnConfig") OpenEditor();
    else if (name == "btnDelete") Confirm(Tr("diqipi0116"), Bind(this, &EquipConfigBar::OnDelete), saveVo);
    else if (name == "groupName") {
        renamed = saveVo;
        editPanel =
            EquipNameEditPanel::OpenToRename(groupName->WorldPosition(), Bind(this, &EquipConfigBar::OnEditCall));
    }
}

void EquipConfigBar::PutOn(int heroIndex, std::string tip) {
    Send<EquipSaveUsePacket>(heroIndex, saveVo->index);
    Tip(Tr(tip));
}

void EquipConfigBar::Move(bool up) {
    Data().equipSaveModel->ChangeIndex(up, saveVo->index);
    // Raised locally, as if the server had answered, so that listeners take up the new order. No
    // packet is sent here.
    Events().CallEvent(Opcodes::RESPONSE_EQUIPSAVE, {});
}

void EquipConfigBar::OpenEditor() {
    AudioManager::instance->PlayYinXiao("9_EquipTiHuan");
    if (auto editor = Panels().Open<EquipConfigInfoPanel>()) editor->Create(saveVo);
}

void EquipConfigBar::OnDelete(Value page) {
    // The page travelled with the question, so the answer still concerns it if the row has moved
    // on. The current page serves only when none came along.
    Ref<EquipSaveVo> asked = page.As<EquipSaveVo>();
    // Deleting is sent as a change of the page's pieces that names no pieces; only the index goes
    // along.
    Send<EquipSavePacket>(EquipSavePacket::ChangeEquips, (asked ? asked : saveVo)->index);
}

void EquipConfigBar::OnEditCall(Value) {
    // The name is confirmed first, and ChangeName runs as the callback of that step.
    if (editPanel) editPanel->ConfirmName(Bind(this, &EquipConfigBar::ChangeName));
}

void EquipConfigBar::ChangeName(Value) {
    if (editPanel) editPanel->Rename(renamed);
}

void EquipConfigBar::CloseList(int heroIndex) {
    // Changes only the local record and redraws the row.
    saveVo->nowHeroIndex = heroIndex;
    Show();
}
