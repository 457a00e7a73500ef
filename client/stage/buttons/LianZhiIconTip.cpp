/*
 * Shows a cell for each refining slot whose tip is set and whose item is known, and rebuilds them
 * all at each message.
 */
#include "client/stage/buttons/LianZhiIconTip.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/LianZhiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void LianZhiIconTip::OnStart() {
    for (const Ref<Node>& cell : *cells) OnClick(Bind(this, &LianZhiIconTip::BtnClick), cell);
    listening.Add({GameEventTypeDefine::UpdateLianZhiTip, Opcodes::RESPONSE_LIANZHI},
                  Bind(this, &LianZhiIconTip::ShowView));
    ShowView({});
}

void LianZhiIconTip::ShowView(Value) {
    for (const Ref<Node>& cell : *cells) cell->Active(false);
    // Effects are made anew below and would pile up without this.
    for (const Ref<Node>& anchor : *trans) Tools::ClearTransFormChild(anchor);
    // Ids start at 1, places at 0, and place moves on only after a cell is filled: with slots 2
    // and 4 ready, cells 0 and 1 are used.
    for (int id = 1, place = 0; id <= cells->Count(); ++id) {
        Ref<LianZhiVo> slot = Data().lianzhiModel->GetLianZhi(id);
        if (!slot || slot->itemId <= 0 || !slot->tip) continue;
        Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(slot->itemId);
        if (!item) continue;
        cells->At(place)->Active(true);
        icons->At(place)->SpriteName(item->icon);
        icons->At(place)->MakePixelPerfect();
        Make("Effects/yaoji/" + item->icon, trans->At(place));
        txtNums->At(place++)->SetText("x" + Number::ToText(slot->num));
    }
}

void LianZhiIconTip::BtnClick(Ref<Node>) { Panels().Create(PANEL_ID::LianZhiPanel); }
