/*
 * Previews a hero for one assist slot and places him there when the player confirms. Create has to
 * run first, because the click sends what it stored. After sending, the click closes this panel
 * and the hero list, and leaves a matching banter with ZhuZhanPanel, which starts it once the hero
 * is in his slot.
 */
#include "client/bag/assists/ZhuZhanConfirmPanel.h"

#include "client/bag/assists/Assists.h"
#include "client/bag/assists/ZhuZhanJuQingVo.h"
#include "client/bag/assists/ZhuZhanPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZhuZhanJuQingPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ZhuZhanConfirmPanel::SuperAwake() { OnClick(Bind(this, &ZhuZhanConfirmPanel::BtnClick), btnOK); }

void ZhuZhanConfirmPanel::Create(Ref<HeroVo> hero, int slot, Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row) {
    nowHero = hero;
    pos = slot;
    zhuzhanVo = record;
    heroIcon->CreateHeroVo(hero);
    for (const Ref<Label>& name : {txtName, txtName1})
        name->SetText(heroIcon->staticHero ? heroIcon->staticHero->heroName : "");
    const bool exclusive = hero->templateId == Assists::ExclusiveOf(row, slot);
    zhuanshu->Active(exclusive);
    feizhuanshu->Active(!exclusive);
    // Leaves out the set bonus, so the slot itself may show a higher figure later.
    txtAdd->SetText(Assists::BonusText(row, slot, Assists::PercentOf(row, slot, hero)));
}

void ZhuZhanConfirmPanel::BtnClick(Ref<Node> clicked) {
    // The guard is tested last, so that a click which sends nothing does not use it up.
    if (clicked != btnOK || !nowHero || !placing.TryOpen()) return;
    Send<ZuZhanHeroPacket>(Assists::Place, zhuzhanVo->heroTemplateId, pos, nowHero->index);
    Panels().Destroy(PANEL_ID::ZhuZhanHeroChoosePanel);
    Panels().Destroy(PANEL_ID::ZhuZhanConfirmPanel);
    PrepareBanter();
}

void ZhuZhanConfirmPanel::PrepareBanter() {
    Ref<Node> assists = Panels().GetPanelById(PANEL_ID::ZhuZhanPanel);
    Ref<StaticZhuZhanJuQingVo> row = Tables().staticZhuZhanJuQingPool->GetStaticDataVo(zhuzhanVo->heroTemplateId);
    // The hero is placed all the same; there is just no banter.
    if (!row || !assists) return;
    Ref<ZhuZhanJuQingVo> banter = New<ZhuZhanJuQingVo>();
    banter->talkVo =
        row->juqings->Find([&](const Ref<TalkVo>& talk) { return talk->templateId == nowHero->templateId; });
    banter->pos = pos;
    // When this hero has no lines with the owner, awaited keeps its value.
    if (banter->talkVo) assists->Get<ZhuZhanPanel>()->awaited = banter;
}
