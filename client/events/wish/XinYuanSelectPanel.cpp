/*
 * Keeps a hero's details and the cells for choosing in step with the event data, which it reads at
 * the start and at each response.
 */
#include "client/events/wish/XinYuanSelectPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/events/wish/XinYuanSelectHeroCell.h"
#include "client/hero/info/HeroInfoPanel.h"
#include "client/model/DataPool.h"
#include "client/model/XinYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void XinYuanSelectPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_XINYUAN, Bind(this, &XinYuanSelectPanel::ShowView));
    ShowView({});
}

void XinYuanSelectPanel::ShowView(Value) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(Data().xinYuanModel->heroId);
    // Event messages also come without a change of hero, and then the details are not rebuilt.
    if (hero == showHeroVo) return;
    showHeroVo = hero;
    heroInfoPanel->Create(hero);
    for (const Ref<XinYuanSelectHeroCell>& cell : *cells) cell->ShowView();
}
