/*
 * Holds the reward lists, voucher count, cooldown and short effects that the video screens share.
 * It keeps no state, so the caller owns the cooldown's remaining time.
 */
#include "client/shop/ads/Videos.h"

#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/ads/AdVideoPlayer.h"
#include "client/ui/effects/DeleteEft.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int VoucherItem = 4300038;
}

int Videos::Vouchers() { return Data().packageModel->GetItemNumByTemplateId(VoucherItem); }

void Videos::ShowViewRewards(RefList<DropItem> cells) { RewardText::Show(cells, "3|0|50#32|0|100#18|0|200"); }

void Videos::ShowBoxRewards(RefList<DropItem> cells) {
    RewardText::Show(cells, "3|0|100#32|0|500#18|0|500#34|0|100#5|4300026|1#25|0|1#29|0|500#26|0|500");
}

void Videos::Play(Ref<AdVideoPlayer> player) {
    if (player->GetAvailability()) player->PlayVideo("");
    else Tip(Tr("fenhang0437"));
}

// The caller must store the result and stop once it is zero or less. Adding 0.5 rounds to the
// nearest second: 2.6 shows 3, and 0.4 shows 0 while the button is still hidden.
float Videos::CoolDown(float left, Ref<Node> button, Ref<Node> group, Ref<Label> seconds) {
    left -= Clock::Delta();
    seconds->SetText(std::to_string(static_cast<int>(left + 0.5f)));
    Offers::ShowEither(left > 0, group, button);
    return left;
}

void Videos::Flash(std::string name, Ref<Node> parent, Vector3 position) {
    // DeleteEft is attached only when the effect could be made.
    if (Ref<Node> effect = Make("Effects/guanyinglibao/" + name, parent, position))
        effect->GetOrAdd<DeleteEft>()->deleteTime = 1;
}
