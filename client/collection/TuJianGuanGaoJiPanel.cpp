/*
 * Draws one advanced hall from its static row and the player's entry. Create stores the row, and
 * ShowView fetches the entry again on every RESPONSE_HERO_TUJIAN, so nothing of it is cached here.
 */
#include "client/collection/TuJianGuanGaoJiPanel.h"

#include "client/collection/Halls.h"
#include "client/collection/TuJianGuanCell.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void TuJianGuanGaoJiPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_HERO_TUJIAN, Bind(this, &TuJianGuanGaoJiPanel::ShowView));
}

void TuJianGuanGaoJiPanel::Create(Ref<StaticHeroTuJianVo> row) {
    staticVo = row;
    ShowView({});
}

void TuJianGuanGaoJiPanel::ShowView(Value) {
    // The listener is in place from SuperAwake on, before Create has set a row.
    if (!staticVo) return;
    Ref<HeroTuJianVo> hall = Data().heroTuJianGuanModel->GetHeroTuJian(staticVo->id);
    auto showStep = [&](const Ref<Label>& line, int seats, const char* key, int percent) {
        line->SetText(Tr(key) + std::to_string(percent) + "%");
        // With four seats occupied, the lines for two and four take colorOpen and the line for six
        // takes colorClose.
        line->TextColor(Halls::Occupied(hall) >= seats ? colorOpen : colorClose);
    };
    showStep(txtFangDa2, 2, "dishiwupi0042", staticVo->fangda2);
    showStep(txtFangDa4, 4, "dishiwupi0043", staticVo->fangda4);
    showStep(txtFangDa6, 6, "dishiwupi0044", staticVo->fangda6);
    txtGuanName->SetText(staticVo->tujianname);
    int seat = 0;
    // Seats count from 1, so the order of this list decides which cell shows which seat.
    for (const Ref<TuJianGuanCell>& cell : {cell1, cell2, cell3, cell4, cell5, cell6})
        cell->Create(staticVo, ++seat, hall);
}
