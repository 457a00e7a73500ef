#include "client/expedition/team/YuanZhengBuZhenBar.h"

#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void YuanZhengBuZhenCell::OnStart() {
    OnClick(Bind(this, &YuanZhengBuZhenCell::BtnClick), GetNode());
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &YuanZhengBuZhenCell::UpdateLock));
}

void YuanZhengBuZhenCell::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    Show();
}

void YuanZhengBuZhenCell::Show() {
    Ref<StaticHeroVo> row = nowHero ? ExpeditionTeam::RowOf(nowHero->index) : nullptr;
    groupView->Active(static_cast<bool>(row));
    if (!row) return;
    int life = ExpeditionTeam::Life(nowHero->index);
    AITool::SetImgGrey(groupView, life < 1);
    groupHp->Active(true);
    imgHp->FillAmount(HeroLook::Share(life, ExpeditionTeam::FullLife));
    imgTanSuoZhong->Active(Data().tansuoModel->HaveHero(nowHero->index));
    UpdateLock({});
    icon->SetPicture(HeroLook::Portrait(row, 0));
    txtJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    txtStar->SetText("x" + std::to_string(nowHero->star));
    txtLevel->SetText(HeroLook::LevelText(nowHero->level));
    HeroLook::ShowQuality(colorImage, row->color);
    FormationLook::ShowGround(colorImageBg, "ty_hdbg_", row->color);
    FormationLook::ShowClass(imgType, row->type);
    bool grows = nowHero->templateId != HeroDefine::Material;
    for (const Ref<Label>& growth : {txtJie, txtLevel}) growth->GetNode()->Active(grows);
    colorImage->GetNode()->Active(grows && !nowHero->isMainRole);
}

void YuanZhengBuZhenCell::UpdateLock(Value) {
    if (nowHero) imgSuo->Active(nowHero->suo);
}

void YuanZhengBuZhenCell::BtnClick(Ref<Node>) {
    if (!nowHero) return;
    auto isTwin = [&](const Ref<HeroVo>& placed) { return placed && placed->templateId == nowHero->templateId; };
    if (Any(Data().uiData->yuanzhengBuZhenData->value, isTwin)) Tip(Tr("diqipi0039"));
    else if (!ExpeditionTeam::Lives(nowHero->index)) Tip(Tr("diqipi0040"));
    else Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, nowHero);
}

void YuanZhengBuZhenBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    int place = 0;
    for (const Ref<YuanZhengBuZhenCell>& cell : {cell1, cell2, cell3, cell4})
        cell->Create(GridRows::At(row, place++).As<HeroVo>());
}
