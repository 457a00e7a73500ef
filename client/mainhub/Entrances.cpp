/*
 * Opens the camp war by its phase, and the card panel. The phase is worked out from the time since
 * the war's start on each call.
 */
#include "client/mainhub/Entrances.h"

#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/prelude.h"
#include "client/shop/recharge/YueKaPanel.h"
#include "client/ui/PanelId.h"

void Entrances::OpenCampWar() {
    int64_t elapsed = Data().GetServerTime() - Data().zhenYingModel->zhenYingData->startTime;
    // Both limits are inclusive: exactly one day still gives sign-up, three days the second panel,
    // five days the last. A start that lies ahead makes elapsed negative and gives sign-up too.
    Panels().Create(elapsed <= ServerTime::Day       ? PANEL_ID::ZhenYingZhanBaoMingPanel
                    : elapsed <= 4 * ServerTime::Day ? PANEL_ID::ZhenYingZhanHuiZhanMainPanel
                                                     : PANEL_ID::ZhenYingZhanJueZhanMainPanel);
}

void Entrances::OpenCards() {
    if (Ref<YueKaPanel> cards = Panels().Open<YueKaPanel>()) cards->Create(0);
}
