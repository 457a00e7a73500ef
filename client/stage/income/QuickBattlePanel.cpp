/*
 * Sends the quick battle when the panel starts and shows the day's count with the rewards. Unlike
 * the offline panel it adds no rows for the kinds that are missing.
 */
#include "client/stage/income/QuickBattlePanel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"

void QuickBattlePanel::Create(bool ifJiaSuQuan) { this->ifJiaSuQuan = ifJiaSuQuan; }

void QuickBattlePanel::OnStart() {
    constexpr int SecondBattlePack = 174;
    // Both ways of paying are answered under the same operation, so the second argument does not
    // vary.
    Claim(ifJiaSuQuan ? FuBenPacket::Operate_USEDAOJU : FuBenPacket::Operate_SAODANG, FuBenPacket::Operate_SAODANG);
    if (Data().fubenModel->saodangNum == 1) GiftPacks::Start(SecondBattlePack);
}

void QuickBattlePanel::ShowResult(std::string rewards) {
    txtTime->SetText(Tr("dishiwupi0034", Data().fubenModel->saodangNum));
    ShowRewards(rewards);
}
