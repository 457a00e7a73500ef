/*
 * Lays out four refining slots above the materials in the bag and claims finished slots together.
 * Both server replies lead to ShowView, which rebuilds the cells from the models. YiJianSelect is
 * shared with the material cells, which read it to decide what a tap does.
 */
#include "client/bag/refining/LianZhiPanel.h"

#include "client/bag/refining/LianZhiItem.h"
#include "client/bag/refining/PackageItem.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/LianZhiModel.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelfCheckBox.h"

bool LianZhiPanel::YiJianSelect = false;

namespace {
// The login name is part of the key, so accounts on one device keep their own setting.
std::string SwitchKey() { return GameMain::instance->loginName + "YiJianLianZhiCheck"; }
}

void LianZhiPanel::SuperAwake() {
    // The box is ticked when nothing is stored, so it starts ticked for a login that has never
    // changed it.
    YiJianSelect = localStorage::getItem(SwitchKey()).empty();
    selfCheckBox->Selected(YiJianSelect);
    selfCheckBox->callback = Bind(this, &LianZhiPanel::OnCheckBox);
    OnClick(Bind(this, &LianZhiPanel::BtnClick), btnYiJian);
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &LianZhiPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_LIANZHI, Bind(this, &LianZhiPanel::ShowView));
    ShowView({});
}

void LianZhiPanel::ShowView(Value) {
    // Must come before the cells are filled: a finished one calls ShowOpenYiJian from within
    // Create, and hiding afterwards would undo that.
    btnYiJian->Active(false);
    int slot = 0;
    for (const Ref<LianZhiItem>& cell : {cell1, cell2, cell3, cell4})
        cell->Create(++slot, Bind(this, &LianZhiPanel::ShowOpenYiJian));
    RefList<PackageVo> materials = Data().packageModel->GetItemByTypeint(ResourceType::ITEM_SUBTYPE_METARIAL);
    // Cells beyond the number of materials get none and are drawn empty. Materials beyond the
    // number of cells are not shown here.
    for (int i = 0; i < items->Count(); ++i) items->At(i)->Create(i < materials->Count() ? materials->At(i) : nullptr);
}

void LianZhiPanel::ShowOpenYiJian(Value) { btnYiJian->Active(true); }

void LianZhiPanel::OnCheckBox(int) {
    YiJianSelect = selfCheckBox->Selected();
    localStorage::setItem(SwitchKey(), YiJianSelect ? "" : "false");
}

void LianZhiPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnYiJian) return;
    AudioManager::instance->PlayYinXiao("28_Obtain");
    // Goes by the model's tip flag, not by the countdown. Claim itself drops a slot that is empty
    // or already asked for.
    for (const Ref<LianZhiItem>& cell : {cell1, cell2, cell3, cell4})
        if (cell->vo && cell->vo->tip) cell->Claim();
}
