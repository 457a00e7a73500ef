/*
 * Draws a row with score, team and substitutes, and keeps the team hidden for part of the week.
 * Create closes the bubble and calls Show, which fills the icons even while they are hidden and
 * then switches between the team and its placeholder. Each row also listens for touches on rows,
 * so that it can close its own bubble when another one is touched.
 */
#include "client/social/ranking/RankingXueZhanBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"

namespace {
constexpr int Thursday = 4;
}

void RankingXueZhanBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &RankingXueZhanBar::BtnClick), btnInfo, imgWenHao);
    for (const Ref<HeroIcon>& icon : *heroIcons) OnClick(Bind(this, &RankingXueZhanBar::BtnClick), icon->GetNode());
    btnInfo->Active(false);
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &RankingXueZhanBar::RowTouched));
}

void RankingXueZhanBar::Create(Value entry) {
    rankVo = entry.As<RankVo>();
    btnInfo->Active(false);
    Show();
}

void RankingXueZhanBar::Show() {
    if (!rankVo) return;
    txtZhanLi->SetText(Number::ToText(rankVo->jifen));
    PlayerLook::ShowHeroes(heroIcons, rankVo->heros);
    PlayerLook::ShowHeroes(heroIconTiBus, rankVo->tibus);
    // Uses the server's time, so changing the device's clock does not reveal a team early.
    bool revealed = MyDateTime::OfServer(Data().GetServerTime())->dayOfWeek() >= Thursday;
    heroGroup->Active(revealed);
    imgWenHao->Active(!revealed);
    ShowPlayer();
}

void RankingXueZhanBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (OpenHero(clicked)) return;
    // The placeholder just explains itself with a tip and leaves the bubble open. Touching the row
    // opens the bubble, and touching it again keeps it open; a touch on the bubble closes it.
    if (clicked == imgWenHao) Tip(Tr("diqipi0033"));
    else btnInfo->Active(clicked == GetNode());
}

void RankingXueZhanBar::RowTouched(Value row) {
    if (row.As<Node>() != GetNode()) btnInfo->Active(false);
}
