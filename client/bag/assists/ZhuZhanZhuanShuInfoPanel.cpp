/*
 * Shows for each of the four slots its exclusive hero and the bonus he gives at zhuanshuPercent.
 */
#include "client/bag/assists/ZhuZhanZhuanShuInfoPanel.h"

#include "client/bag/assists/Assists.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/prelude.h"

void ZhuZhanZhuanShuInfoPanel::Create(Ref<StaticZhuZhanVo> row) {
    staticVo = row;
    ShowView();
}

void ZhuZhanZhuanShuInfoPanel::ShowView() {
    int slot = 1;
    // Slots count from 1 but icons from 0, so slot 4 uses icon 3.
    for (const Ref<Label>& bonus : {txtAdd1, txtAdd2, txtAdd3, txtAdd4}) {
        Assists::ShowTemplate(heroicon->At(slot - 1), Assists::ExclusiveOf(staticVo, slot));
        bonus->SetText(Assists::BonusText(staticVo, slot, staticVo->zhuanshuPercent));
        ++slot;
    }
}
