/*
 * Shows one reward box as closed, claimable or claimed, judged by the day's used challenges and
 * the list of claimed rewards. A click on it previews the contents until it is earned, then sends
 * the claim.
 */
#include "client/planewar/selection/WeiMianZhanXuanBaBox.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticWeiMianZhanJiFenPool.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"
#include "client/ui/popups/BoxInfoPanel.h"

void WeiMianZhanXuanBaBox::OnStart() { OnClick(Bind(this, &WeiMianZhanXuanBaBox::ClickBtn), GetNode()); }

void WeiMianZhanXuanBaBox::Create(int time) {
    this->time = time;
    // A redraw ends the pending claim, so TryOpen holds back repeated clicks only until the panel
    // next calls Create.
    claim.Close();
    Show();
}

bool WeiMianZhanXuanBaBox::Earned() { return PlaneWar::ChallengesUsed() >= time; }

bool WeiMianZhanXuanBaBox::Claimed() { return Earned() && PlaneWar::Own()->rewards->Contains(time); }

void WeiMianZhanXuanBaBox::Show() {
    // Without a row the earlier drops stay. Box 2 takes dailyReward3, and numbers above 2 take
    // dailyReward5.
    if (Ref<StaticWeiMianZhanJiFenVo> row = Tables().staticWeiMianZhanJiFenPool->vo)
        drops = time == 1 ? row->dailyReward1 : time == 2 ? row->dailyReward3 : row->dailyReward5;
    kelingqu->Active(Earned() && !Claimed());
    lingQu->Active(!Claimed());
    yilingQu->Active(Claimed());
}

void WeiMianZhanXuanBaBox::ClickBtn(Ref<Node>) {
    if (Claimed()) return Tip(Tr("diqipi0085"));
    if (!Earned()) {
        if (auto contents = Panels().Open<BoxInfoPanel>()) contents->Create(drops);
    } else if (claim.TryOpen()) {
        Send<WeiMianZhanChallengePacket>(WeiMianZhanChallengePacket::GET_REWARD, time);
    }
}
