/*
 * Fills the six cells of a hall from its static row and the player's entry for it. Create sets the
 * row, and Show runs again at each RESPONSE_HERO_TUJIAN, so the cells follow the server.
 */
#include "client/collection/TuJianGuanBar.h"

#include "client/collection/TuJianGuanCell.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void TuJianGuanBar::OnStart() {
    EndlessScrollerBar::OnStart();
    listening.Add(Opcodes::RESPONSE_HERO_TUJIAN, Bind(this, &TuJianGuanBar::Show));
    Show({});
}

void TuJianGuanBar::Create(Value row) {
    staticVo = row.As<StaticHeroTuJianVo>();
    Show({});
}

void TuJianGuanBar::Show(Value) {
    // OnStart calls this too, possibly before Create has set a row.
    if (!staticVo) return;
    txtGuanName->SetText(staticVo->tujianname);
    Ref<HeroTuJianVo> hall = Data().heroTuJianGuanModel->GetHeroTuJian(staticVo->id);
    int seat = 0;
    for (const Ref<TuJianGuanCell>& cell : {cell1, cell2, cell3, cell4, cell5, cell6})
        cell->Create(staticVo, ++seat, hall);
}
