/*
 * Looks at the server's clock once a second and acts on what has run out or begun. Each look first
 * closes the open pages whose end has passed, then reports a new calendar day, then a new day of
 * the seven-day event. The last seen second and days are kept in the object, so a change is
 * reported once. Redrawing is left to the listeners of the events raised here.
 */
#include "client/events/EventClock.h"

#include "client/core/forms/MyDateTime.h"
#include "client/events/offers/XiaoFeiFanLiPanel.h"
#include "client/model/Active15Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/TeHuiModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
int64_t FifteenDaysEnd() { return Data().active15Model->startTime == 0 ? 0 : Data().active15Model->EndTime(); }
int64_t WordsEnd() { return Data().activeXueJingModel->jiziEndTime; }

/// What newcomers have earned can be claimed as long as the 15-day event lists it.
int64_t RebateEnd() {
    // Reads the panel without a check, so this may run only while the panel exists.
    const bool newcomer = Panels().GetPanelById(PANEL_ID::XiaoFeiFanLiPanel)->Get<XiaoFeiFanLiPanel>()->type ==
                          XiaoFeiFanLiPanel::Newcomer;
    return newcomer ? FifteenDaysEnd() : Data().payModel->ljxfEndTime;
}

struct Page {
    PANEL_ID panel;
    int64_t (*end)();  // 0 while it is unknown, as after a new link
};
// The ends are functions, so every look reads the models anew and follows an end that has moved.
constexpr Page pages[] = {
    {PANEL_ID::Active7Panel, [] { return Data().active7Model->endTime; }},
    {PANEL_ID::Active15PanelMenu, FifteenDaysEnd},
    {PANEL_ID::Active15Panel, FifteenDaysEnd},
    {PANEL_ID::Active15PanelMeiRi, FifteenDaysEnd},
    {PANEL_ID::Active15PanelKaiFu, FifteenDaysEnd},
    {PANEL_ID::LuckyBoxPanel, [] { return Data().xinYunBoxModel->endTime; }},
    {PANEL_ID::TeHuiGiftPanel, [] { return Data().teHuiModel->endTime; }},
    {PANEL_ID::XiaoFeiFanLiPanel, RebateEnd},
    {PANEL_ID::XinYuanPanel, [] { return Data().xinYuanModel->endTime; }},
    {PANEL_ID::JiZiPanel, WordsEnd},
    {PANEL_ID::JiZiTaskPanel, WordsEnd},
    {PANEL_ID::JiZiHeChengPanel, WordsEnd},
    {PANEL_ID::JiZiDuiHuanPanel, WordsEnd},
    {PANEL_ID::DaTiPanel, [] { return Data().datiModel->endTime; }},
};

bool IsOver(const Page& page) {
    // Has to come before end(), because RebateEnd uses the open panel.
    if (!Panels().GetPanelById(page.panel)) return false;
    const int64_t end = page.end();
    // An end of 0 must not count as long past. The exact moment of the end already counts as over.
    return end > 0 && end <= Data().GetServerTime();
}
}

// Takes the present days as the starting point, so that the first look does not take them for a
// change.
void EventClock::OnStart() {
    day = MyDateTime::ServerMidnight();
    dayOfSeven = Data().active7Model->OverDay();
}

void EventClock::OnFrame() {
    // While the player links again his purchases are unknown, and so is the server's time zone.
    if (!Data().loadfinished) return;
    const int64_t now = Data().GetServerTime() / 1000;
    // exchange stores the new second and returns the old one, so the frames within one second stop
    // here.
    if (std::exchange(second, now) == now) return;
    ClosePages();
    const int64_t today = MyDateTime::ServerMidnight();
    if (std::exchange(day, today) != today) Events().CallEvent(Opcodes::RESPONSE_CHONGZHI, {});
    OpenNextOfSevenDays();
}

void EventClock::OpenNextOfSevenDays() {
    Active7Model& event = *Data().active7Model;
    const int now = event.OverDay();
    if (std::exchange(dayOfSeven, now) == now) return;
    // The tips are brought up to date before the event, so its listeners find them current.
    for (const Ref<Active7Vo>& task : *event.cells) task->UpdateTip();
    Events().CallEvent(Opcodes::RESPONSE_ACTIVE7, {});
}

void EventClock::ClosePages() {
    bool closed = false;
    for (const Page& page : pages) {
        if (!IsOver(page)) continue;
        Panels().Destroy(page.panel);
        closed = true;
    }
    // One message and one event are enough, however many pages closed in this look.
    if (!closed) return;
    Tip(Tr("dishisipi0010"));
    Events().CallEvent(Opcodes::RESPONSE_ACTIVE15, {});  // all entrances are chosen anew then
}
