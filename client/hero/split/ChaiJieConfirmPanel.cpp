/*
 * Shows both outcomes of a split and sends the request for it when the player agrees. The panel
 * closes at once; the answer is handled by ChaiJiePanel.
 */
#include "client/hero/split/ChaiJieConfirmPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ChaiJieConfirmPanel::SuperAwake() { OnClick(Bind(this, &ChaiJieConfirmPanel::BtnClick), btnOK); }

void ChaiJieConfirmPanel::Create(Ref<HeroVo> hero1, Ref<HeroVo> hero2, Ref<StaticHeroVo> staticHero) {
    vo1 = hero1;
    vo2 = hero2;
    this->staticHero = staticHero;
    this->hero1->CreateHeroVo(vo1);
    this->hero2->CreateHeroVo(vo2);
    // `vo1` already has the grade taken off, so one is added back: a hero at grade 5 arrives here
    // with 4.
    txtName->SetText(staticHero->heroName + HeroLook::GradeText(vo1->pinjie + 1));
}

void ChaiJieConfirmPanel::BtnClick(Ref<Node>) {
    if (vo1) Send<HeroJiangJiePacket>(vo1->index);
    Panels().Destroy(PANEL_ID::ChaiJieConfirmPanel);
}
