/*
 * Shows a fixed list of rewards for the first purchase and lets the player claim it, recharge or
 * look at the hero. ShowView runs at the start and after each recharge response, and sets the
 * buttons from PayModel alone; a claim changes nothing on screen until the server has answered.
 */
#include "client/shop/newcomer/ShouChongPanel.h"

#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/rewards/RewardText.h"
#include "engine/figure/Figure.h"

namespace {
constexpr int GiftHero = 80500008;
// Seven entries parted by #, one for each of drop1 to drop7. The last one holds the id of
// GiftHero, so the two constants have to change together.
constexpr const char* Gift = "3|0|500#18|0|12000#6|11700601|1#6|11700602|1#6|11700603|1#6|11700604|1#8|80500008|1";
}

void ShouChongPanel::OnStart() {
    OnClick(Bind(this, &ShouChongPanel::BtnClick), btnChongZhi, btnLingQu, btnInfo);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &ShouChongPanel::ShowView));
    ShowView({});
    anim->Queue("Idle", true);
}

void ShouChongPanel::ShowView(Value) {
    // Every redraw ends the open claim, which lets the button send again if the gift is still due.
    claiming.Close();
    RewardText::Show(
        New<List<Ref<DropItem>>>(std::initializer_list<Ref<DropItem>>{drop1, drop2, drop3, drop4, drop5, drop6, drop7}),
        Gift);
    const bool due = Data().payModel->CanRewardShouChong();
    btnLingQu->Active(due);
    imgTip->Active(due);
    // Decided apart from the claim: once something is paid and the gift is no longer due, neither
    // button shows.
    btnChongZhi->Active(Data().payModel->pays->IsEmpty());
}

void ShouChongPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLingQu) {
        if (claiming.TryOpen()) Send<ShouChongPacket>(ShouChongPacket::SHOUCHONG);
    } else if (clicked == btnChongZhi) {
        // No member of this panel is used after Destroy.
        Panels().Destroy(PANEL_ID::ShouChongPanel);
        Panels().Create(PANEL_ID::ChongZhiPanel);
    } else if (clicked == btnInfo) {
        Shortcuts::OpenHero(GiftHero);
    }
}
