#include "client/hero/rebirth/ZhuanShengAttributePanel.h"

#include "client/config/StaticZhuanShenPool.h"
#include "client/hero/HeroGates.h"
#include "client/prelude.h"

void ZhuanShengAttributePanel::OnStart() {
    Ref<StaticZhuanShenVo> row = Tables().staticZhuanShenPool->GetStaticDataVo(HeroGates::Rebirths());
    if (!row) return Panels().Destroy(PANEL_ID::ZhuanShengAttributePanel);
    txtZhuan->SetText(Tr("unknow0004", row->id));
    txtAtt->SetText(std::to_string(row->shuxing) + "%");
}
