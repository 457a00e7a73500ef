/*
 * Fills the cells of one maze line from the model, once on Create and again on each expedition
 * reply.
 */
#include "client/expedition/map/YuanZhengEventBar.h"

#include "client/expedition/map/YuanZhengEventCell.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void YuanZhengEventBar::OnStart() { listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengEventBar::Show)); }

void YuanZhengEventBar::Create(int line) {
    this->line = line;
    GetNode()->Active(line != Hidden);
    Show({});
}

void YuanZhengEventBar::Show(Value) {
    yzVo = Data().yuanzhengModel->GetLine(line);
    if (!yzVo) return;
    for (int pos = 1; pos <= cells->Count(); ++pos) {
        Ref<YuanZhengEventCell> cell = cells->At(pos - 1);
        cell->Create(pos, line);
        // The entrance is narrow.
        if (line == 1 && (pos == 1 || pos == cells->Count())) cell->GetNode()->Active(false);
    }
}
