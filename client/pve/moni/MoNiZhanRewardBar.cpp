/*
 * Writes one past bet as a line of text, numbered from 1 by its place in the model's log.
 */
#include "client/pve/moni/MoNiZhanRewardBar.h"

#include "client/model/DataPool.h"
#include "client/model/MoNiZhanModel.h"
#include "client/prelude.h"

void MoNiZhanRewardBar::Create(Value record) {
    SelfScrollBar::Create(record);
    moNiZhanLogVo = record.As<MoNiZhanLogVo>();
    Show();
}

void MoNiZhanRewardBar::Show() {
    MoNiZhanLogVo& bet = *moNiZhanLogVo;
    int number = Data().moNiZhanModel->logs->IndexOf(moNiZhanLogVo) + 1;
    // An insured loss is shown at half the stake, so 100 reads as 50.
    if (bet.winCamp == bet.yazhuCamp) txtDesc->SetText(Tr("dishiwupi0261", number, bet.yazhuNum));
    else txtDesc->SetText(Tr("dishiwupi0262", number, bet.baoxian ? bet.yazhuNum / 2 : bet.yazhuNum));
}
