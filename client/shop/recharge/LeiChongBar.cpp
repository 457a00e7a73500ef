/*
 * Draws the rewards for the recharge total, up to two tiers side by side, and sends their claims.
 * A bar splits its row into cells, and a cell derives its state from the pay model on each Show.
 * The click that finishes a grade also tells the panel to start the next one from its top.
 */
#include "client/shop/recharge/LeiChongBar.h"

#include "client/config/StaticActivePool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int TiersPerGrade = 15;
constexpr Color NowColor = Color::Bytes(108, 255, 170), TargetColor = Color::Bytes(246, 232, 255);
constexpr Color ClaimedColor = Color::Bytes(174, 174, 174);
}

void LeiChongBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    cell0->Create(GridRows::At(data, 0).As<StaticActiveVo>());
    const Value second = GridRows::At(data, 1);
    // A second entry without a value asks for the placeholder, while a text fails the cast and
    // hides the cell. The count is tested as well, since a row with a single entry has no second
    // cell.
    const bool hasSecond = data.As<ListBase>()->Count() > 1 && (second.IsNone() || second.As<StaticActiveVo>());
    cell1->GetNode()->Active(hasSecond);
    if (hasSecond) cell1->Create(second.As<StaticActiveVo>());
}

void LeiChongCell::OnStart() { OnClick(Bind(this, &LeiChongCell::BtnClick), btnLingqu); }

void LeiChongCell::Create(Ref<StaticActiveVo> tier) {
    staticVo = tier;
    Show();
}

void LeiChongCell::Show() {
    imgTip->Active(false);
    Offers::ShowEither(static_cast<bool>(staticVo), imgBg, imgMask);
    // Takes back the grey that a claimed tier may have left on this cell.
    if (!staticVo) return AITool::SetImgGrey(GetNode(), false);

    const int total = Data().payModel->rmb;
    imgDangwei->SetText(staticVo->icon);
    RewardText::Show(drops, staticVo->reward);
    txtTarget->SetText(Tr("chongzhi0016", staticVo->week));
    txtNow->SetText(OutOf(total, staticVo->week));

    const bool reached = total >= staticVo->week;
    const bool claimed = reached && Data().payModel->leijiChongReward->Contains(staticVo->week);
    btnLingqu->Active(reached && !claimed);
    // A redraw frees the button for another try, which matters after a claim was refused.
    claiming.Close();
    imgTip->Active(reached && !claimed);
    btnYiLingQu->Active(claimed);
    AITool::SetImgGrey(GetNode(), claimed);
    txtNow->TextColor(claimed ? ClaimedColor : NowColor);
    txtTarget->TextColor(claimed ? ClaimedColor : TargetColor);
}

void LeiChongCell::BtnClick(Ref<Node> clicked) {
    if (clicked != btnLingqu || !claiming.TryOpen()) return;
    Send<ShouChongPacket>(ShouChongPacket::LEICHONG, staticVo->week);
    AudioManager::instance->PlayYinXiao("43_ReceiveLeiChongReward");
    // The claim just sent is not in the list yet, hence the + 1: with 14 claimed, this is the
    // 15th, and 15 % 15 == 0 raises the event.
    if ((Data().payModel->leijiChongReward->Count() + 1) % TiersPerGrade == 0)
        Events().CallEvent(GameEventTypeDefine::UpdateLeiChong, {});
}
