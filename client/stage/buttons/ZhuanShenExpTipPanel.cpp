/*
 * Lists the parts of the experience bonus that apply now and adds them up. showRow hides a row
 * that does not apply, or else puts it in the layout and the total.
 */
#include "client/stage/buttons/ZhuanShenExpTipPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/UITool.h"

void ZhuanShenExpTipPanel::OnStart() {
    BriefNotice::OnStart();
    RefList<Widget> shown = NewList();
    int total = 0;
    auto showRow = [&](const Ref<Widget>& row, bool applies, int percent) {
        row->GetNode()->Active(applies);
        if (!applies) return;
        shown->Add(row);
        total += percent;
        if (Ref<Node> amount = row->GetNode()->Find("amount"))
            amount->Get<Label>()->SetText("+" + Number::ToText(percent) + "%");
    };
    Ref<StaticZhuanShenVo> rebirth = Tables().staticZhuanShenPool->GetStaticDataVo(Data().zhuanShenModel->zhuanshen);
    // The arguments are worked out before the call, so the percentage needs its own test for a
    // missing table row. The bonus ends on reaching expLevel.
    showRow(objZhuanSheng, rebirth && Data().roleVo->level < rebirth->expLevel, rebirth ? rebirth->expBuff : 0);
    showRow(objLaoQu, StageRules::ReturnExpBonus() > 0, StageRules::ReturnExpBonus());
    showRow(objActive30, StageRules::SkinExpBonus() > 0, StageRules::SkinExpBonus());
    txtAdd->SetText(Number::ToText(total) + "%");
    UITool::SetWidgetTop(widgetContainer, shown, 0);
    int height = 76;
    // Two rows 40 high make the bubble 156.
    for (const Ref<Widget>& row : *shown) height += row->Height();
    bubble->Height(height);
}
