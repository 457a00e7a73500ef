/*
 * Shows the members who wait outside the formation as cards with a life bar, four to a row. A tap
 * does not place the hero itself: it checks him against the draft formation and sends
 * `BuZhenShangZhen`, on which the panel lets him wait for a place.
 */
#include "client/expedition/team/YuanZhengBuZhenBar.h"

#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void YuanZhengBuZhenCell::OnStart() {
    WaitingHeroCard::OnStart();
    OnClick(Bind(this, &YuanZhengBuZhenCell::BtnClick), GetNode());
}

void YuanZhengBuZhenCell::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    Show();
}

void YuanZhengBuZhenCell::Show() {
    if (!ShowHero(nowHero ? ExpeditionTeam::RowOf(nowHero->index) : nullptr)) return;
    int life = ExpeditionTeam::Life(nowHero->index);
    // Life is a whole percent, so below 1 means fallen: the card turns grey and its bar is empty.
    AITool::SetImgGrey(groupView, life < 1);
    groupHp->Active(true);
    imgHp->FillAmount(HeroLook::Share(life, ExpeditionTeam::FullLife));
    if (nowHero->isMainRole) colorImage->GetNode()->Active(false);
}

void YuanZhengBuZhenCell::BtnClick(Ref<Node>) {
    if (!nowHero) return;
    // Empty places in the draft are null and must be passed over before the templates are
    // compared.
    auto isTwin = [&](const Ref<HeroVo>& placed) { return placed && placed->templateId == nowHero->templateId; };
    if (Any(Data().uiData->yuanzhengBuZhenData->value, isTwin)) Tip(Tr("diqipi0039"));
    else if (!ExpeditionTeam::Lives(nowHero->index)) Tip(Tr("diqipi0040"));
    else Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, nowHero);
}

void YuanZhengBuZhenBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    FillCells<HeroVo>(row, {cell1, cell2, cell3, cell4});
}
