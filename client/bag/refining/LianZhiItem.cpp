/*
 * Runs one refining slot: it shows the material and a countdown, and turns a tap into a claim or a
 * cancellation. Create binds the slot number to the model's entry, and OnFrame reckons the time
 * left anew in each frame into tm, which ClickBtn and Cancel go by. The claiming request keeps a
 * finished slot from being claimed twice.
 */
#include "client/bag/refining/LianZhiItem.h"

#include "client/bag/refining/Refining.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/forms/TimeText.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/LianZhiModel.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

void LianZhiItem::OnCreate() { OnClick(Bind(this, &LianZhiItem::ClickBtn), GetNode()); }

void LianZhiItem::Create(int slot, Callback<void(Value)> callback) {
    pos = slot;
    cb = callback;
    vo = Data().lianzhiModel->GetLianZhi(slot);
    // A claim counts as settled when the slot is seen empty. A refresh that still finds it in use
    // leaves the request as it is.
    if (!InUse()) claiming.Close();
    Show();
}

void LianZhiItem::UpdateLianZhi(Value) { Show(); }

bool LianZhiItem::InUse() { return vo && vo->itemId > 0; }

void LianZhiItem::Show() {
    imgTip->Active(false);
    icon->SetPicture(Refining::Icon(vo ? vo->itemId : 0));
    if (InUse()) {
        Ref<StaticItemVo> material = Tables().staticItemPool->GetStaticDataVo(vo->itemId);
        txtNum->SetText(std::to_string(vo->num));
        imgTarget->SetPicture(Refining::Icon(material ? material->itemId : 0));
        // Draws the countdown at once, so the slot does not show old values until the next frame.
        return OnFrame();
    }
    progress->FillAmount(1);
    txtNum->SetText("");
    txtProgress->SetText(TimeText::PaddedHours(0));
    imgTarget->GetNode()->Active(false);
}

void LianZhiItem::OnFrame() {
    if (!InUse()) return;
    tm = Refining::SecondsLeft(vo);
    bool done = tm == 0;
    // The time left is set against the whole: 3 units take 21600 seconds, so the bar is reckoned
    // from tm out of 21600.
    progress->FillAmount(HeroLook::Share(tm, int64_t{vo->num} * Refining::SecondsPerUnit));
    txtProgress->SetText(done ? Tr("chengjiu0012") : TimeText::PaddedHours(tm));
    imgTip->Active(done);
    imgTarget->GetNode()->Active(done);
    if (done && cb) cb(true);
}

void LianZhiItem::ClickBtn(Ref<Node>) {
    if (!InUse()) return;
    if (tm != 0) return Confirm(Tr("diqipi0103"), Bind(this, &LianZhiItem::Cancel));
    AudioManager::instance->PlayYinXiao("28_Obtain");
    Claim();
}

void LianZhiItem::Claim() {
    // InUse comes first, so that an empty slot does not open a request that nothing would answer.
    if (InUse() && claiming.TryOpen()) Send<LianZhiPacket>(LianZhiPacket::GETITEM, pos, vo->itemId);
}

/// What was finished while the question stood is not lost.
void LianZhiItem::Cancel(Value) {
    // tm keeps its last value when the slot empties, so both ways check InUse, Claim by itself.
    if (tm == 0) Claim();
    else if (InUse()) Send<LianZhiPacket>(LianZhiPacket::REMOVE, pos, vo->itemId);
}
