/*
 * Lets the player spend vouchers on a small or a large box. ShowView takes the voucher count at
 * the start and at each ad or package response; BtnClick passes the box's price and operation to
 * Spend, which checks that count.
 */
#include "client/shop/ads/GuangGaoBoxPanel.h"

#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/ads/Videos.h"

void GuangGaoBoxPanel::OnStart() {
    listening.Add({Opcodes::RESPONSE_GUANGGAO, Opcodes::RESPONSE_PACKAGE}, Bind(this, &GuangGaoBoxPanel::ShowView));
    OnClick(Bind(this, &GuangGaoBoxPanel::BtnClick), btnBuyTen, btnBuyHand);
    Videos::ShowBoxRewards(dropItems);
    ShowView({});
}

void GuangGaoBoxPanel::ShowView(Value) {
    const int vouchers = Videos::Vouchers();
    // Only a changed count frees the buttons again, so a second click cannot spend the same
    // vouchers.
    if (std::exchange(juanNum, vouchers) != vouchers) spending.Close();
    labelShowNum->SetText(FillMarks("[44ffd0]^ [-]", {juanNum}));
    labelTen->SetText(Offers::CountAgainst(juanNum, Videos::SmallBox));
    labelHand->SetText(Offers::CountAgainst(juanNum, Videos::LargeBox));
}

void GuangGaoBoxPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuyTen) Spend(Videos::SmallBox, GuangGaoPacket::ShiLianChou);
    else if (clicked == btnBuyHand) Spend(Videos::LargeBox, GuangGaoPacket::BaiLianChou);
}

void GuangGaoBoxPanel::Spend(int vouchers, int operation) {
    // The count is tested first, so a refused click leaves no request open.
    if (juanNum < vouchers) Tip(Tr("fenhang0428"));
    else if (spending.TryOpen()) Send<GuangGaoPacket>(operation);
}
