/*
 * Turns word pieces into a whole word and plays the reveal. A tap on btnHeCheng sends one request,
 * guarded by combining. The matching success message makes ShowResult pop up the picture and start
 * two tweens, and the end of tp runs ShowItemEft, which hides the picture and refreshes the four
 * icons. Package messages redraw the piece count alone, so the icons' counts change only at the
 * start and after a flight.
 */
#include "client/events/words/JiZiHeChengPanel.h"

#include "client/core/TimeLine.h"
#include "client/core/forms/OutOf.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/model/PackageModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr Vector3 IconMiddle{50, -50, 0};
constexpr float EffectSeconds = 2.2f;
}

void JiZiHeChengPanel::OnStart() {
    tp->SetOnFinished(Bind(this, &JiZiHeChengPanel::ShowItemEft));
    OnClick(Bind(this, &JiZiHeChengPanel::BtnClick), btnHeCheng, btnCloseResult);
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiZiHeChengPanel::ShowResult));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &JiZiHeChengPanel::ShowView));
    ShowView({});
    ShowItem();
    groupResult->Active(false);
    ts->ResetToBeginning();
    tp->ResetToBeginning();
}

void JiZiHeChengPanel::Remove() { StopEffect(); }

void JiZiHeChengPanel::ShowView(Value) {
    packageSuiPian = Data().packageModel->GetItemByTemplateId(JiZiModel::ZI_SUIPIAN);
    txtSuiPian->SetText(OutOf(packageSuiPian ? packageSuiPian->num : 0, PiecesAWord));
}

void JiZiHeChengPanel::ShowItem() {
    // The loop counts up from ZI1, so the four word ids must be consecutive and in the order of
    // the icons.
    int word = JiZiModel::ZI1;
    for (const Ref<DropItem>& icon : {itemGu, itemDai, itemZhan, itemZheng}) {
        icon->Create(EventTool::ItemEntry(word, EventTool::Held(word)));
        ++word;
    }
}

void JiZiHeChengPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnCloseResult) {
        ts->FinishNow();
        tp->FinishNow();  // its end calls `ShowItemEft`
    } else if (EventTool::Held(JiZiModel::ZI_SUIPIAN) < PiecesAWord) {
        Tip(Tr("dishiwupi0053"));
    } else if (combining.TryOpen()) {
        Send<JiZiPacket>(JiZiPacket::HECHENG);
    }
}

void JiZiHeChengPanel::ShowResult(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    // Success messages can answer other requests too; the three checks let through just the answer
    // to this synthesis.
    if (result.successType != 1 || result.requestId != Opcodes::REQUEST_JIZI || result.param1 != JiZiPacket::HECHENG)
        return;
    combining.Close();
    // Must come before AddTimeEvent below, because StopEffect removes this node's time events and
    // would drop the new one.
    StopEffect();
    eft01->Active(false);
    groupResult->Active(true);
    btnCloseResult->Active(true);
    eft02 = Make("Effects/jizi/02", eftGroup);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiZiHeChengPanel::ShowEft01), EffectSeconds, {}, GetNode());

    const Reward word = Reward::Parse(RewardText::First(result.param2)).value_or(Reward{});
    imgResult->SetPicture(word.Icon());
    for (const Ref<DropItem>& icon : {itemGu, itemDai, itemZhan, itemZheng}) {
        if (icon->itemId != word.id) continue;
        tsItemEft = icon->GetNode();
        // With an icon at (10, 20, 0) and its parent at (100, 0, 0), the target is (160, -30, 0).
        tp->to = tsItemEft->Position() + tsBottom->Position() + IconMiddle;
    }
    for (const Ref<Tween>& tween : std::initializer_list<Ref<Tween>>{ts, tp}) {
        tween->ResetToBeginning();
        tween->PlayForward();
    }
}

void JiZiHeChengPanel::ShowItemEft() {
    if (tsItemEft) Make("Effects/jizi/jizitexiao", tsItemEft, IconMiddle);
    groupResult->Active(false);
    btnCloseResult->Active(false);
    eft01->Active(true);
    // A flight that ends before EffectSeconds is up leaves ShowEft01 pending; this cancels it and
    // removes eft02.
    StopEffect();
    ShowItem();
}

void JiZiHeChengPanel::ShowEft01(Value) { eft01->Active(true); }

void JiZiHeChengPanel::StopEffect() {
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    if (eft02) eft02->Destroy();
}
