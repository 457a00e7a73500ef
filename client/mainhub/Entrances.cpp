#include "client/mainhub/Entrances.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/prelude.h"
#include "client/shop/recharge/YueKaPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

bool Entrances::IsOpen(PANEL_ID panel) {
    Ref<StaticSystemOpenVo> gate = Tables().staticSystemOpenPool->GetStaticDataVo(static_cast<int>(panel));
    if (!gate) return true;
    return gate->zhuansheng > 0 ? StageRules::Rebirths() >= gate->zhuansheng : StageRules::Passed(gate->openLevel);
}

void Entrances::OpenCampWar() {
    int64_t elapsed = Data().GetServerTime() - Data().zhenYingModel->zhenYingData->startTime;
    Panels().Create(elapsed <= ServerTime::Day       ? PANEL_ID::ZhenYingZhanBaoMingPanel
                    : elapsed <= 4 * ServerTime::Day ? PANEL_ID::ZhenYingZhanHuiZhanMainPanel
                                                     : PANEL_ID::ZhenYingZhanJueZhanMainPanel);
}

void Entrances::OpenCards() {
    if (Ref<YueKaPanel> cards = Panels().Open<YueKaPanel>()) cards->Create(0);
}
