/*
 * Looks up the row for the player's number of rebirths and shows its id and its bonus in percent;
 * without a row the panel closes itself at once.
 */
#include "client/hero/rebirth/ZhuanShengAttributePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

void ZhuanShengAttributePanel::OnStart() {
    Ref<StaticZhuanShenVo> row = Tables().staticZhuanShenPool->GetStaticDataVo(StageRules::Rebirths());
    if (!row) return Panels().Destroy(PANEL_ID::ZhuanShengAttributePanel);
    txtZhuan->SetText(Tr("unknow0004", row->id));
    txtAtt->SetText(std::to_string(row->shuxing) + "%");
}
