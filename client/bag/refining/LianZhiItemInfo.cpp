/*
 * Shows one material stack and puts a single unit of it into a still per tap. Create sets the
 * stack, and the replies for refining and for the bag lead to FindStack, which looks it up again
 * before Show redraws.
 */
#include "client/bag/refining/LianZhiItemInfo.h"

#include "client/bag/refining/Refining.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
// Counted inclusively: a stack of 10 has no mark, one of 11 has it if a still has room.
constexpr int MarkedFrom = 11;
}

void LianZhiItemInfo::SuperAwake() {
    OnClick(Bind(this, &LianZhiItemInfo::BtnClick), btnLianZhi);
    listening.Add({Opcodes::RESPONSE_LIANZHI, Opcodes::RESPONSE_PACKAGE}, Bind(this, &LianZhiItemInfo::FindStack));
}

void LianZhiItemInfo::Create(Ref<PackageVo> stack) {
    packageVo = stack;
    Show();
}

void LianZhiItemInfo::FindStack(Value) {
    if (!packageVo) return;
    Ref<PackageVo> now = Data().packageModel->GetItemByIndex(packageVo->index);
    // The place in the bag may hold another material by now, so the record must match too.
    // Otherwise the old stack is kept with a count of 0, and the popup still has something to
    // show.
    if (now && now->recordId == packageVo->recordId) packageVo = now;
    else packageVo->num = 0;
    Show();
}

void LianZhiItemInfo::Show() {
    BasePanel::Show();
    Ref<StaticItemVo> item = packageVo ? Tables().staticItemPool->GetStaticDataVo(packageVo->recordId) : nullptr;
    if (!item) return;
    txtNum->SetText("[F5C8AD]" + Tr("lianzhi0008") + "[23DD83]" + std::to_string(packageVo->num));
    txtTime->SetText("[F5C8AD]" + Text::Replace(Tr("lianzhi0009"), "2", "[23DD83]2[-]"));
    txtName->SetText(item->name);
    txtDesc->SetText(item->desc);
    icon->SetPicture(Refining::Icon(item->recordId));
    imgTip->Active(packageVo->num >= MarkedFrom && Refining::HasRoomFor(packageVo));
}

void LianZhiItemInfo::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLianZhi && packageVo) Refining::PutIn(packageVo, 1);
}
