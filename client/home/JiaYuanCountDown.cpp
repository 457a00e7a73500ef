/*
 * Counts down to the next event of one building in the player's own home. ShowView works out the
 * end time and shows or hides the clock; OnFrame rewrites the text when the second changes. When
 * the time has run out, OnFrame raises the home event itself, which brings control back to
 * ShowView for the following event.
 */
#include "client/home/JiaYuanCountDown.h"

#include "client/core/forms/MyDateTime.h"
#include "client/home/Home.h"
#include "client/home/farm/Crop.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr const char* icons[] = {"zhuchengicon", "nongtianicon", "fengbeiicon", "chongwuicon"};
/// The home's day begins at midnight in UTC+8, whatever the server's zone.
constexpr int64_t dayZone = 8 * 3'600'000;

int64_t NextDayBoundary() {
    int64_t today = MyDateTime::OfServer(Data().GetServerTime())->dt * 1000 / Home::DAY;
    // For day number 20000 this is the start of day 20001 less 8 hours, which is 16:00 UTC of day
    // 20000.
    return (today + 1) * Home::DAY - dayZone;
}
}

void JiaYuanCountDown::OnCreate() { listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanCountDown::ShowView)); }

void JiaYuanCountDown::OnStart() { ShowView({}); }

void JiaYuanCountDown::ShowView(Value) {
    endTime = NextEvent();
    // An event already past counts as none; otherwise the clock would run out again at once and
    // raise the home event over and over.
    if (endTime < Data().GetServerTime()) endTime = NONE;
    ifUpdate = endTime != NONE;
    // No remaining time that gets shown is -1, so the next frame is sure to write the text.
    time = -1;
    container->Active(ifUpdate);
    if (type < Home::HOUSE || type > Home::PET) return;
    imgIcon->SpriteName(icons[type - Home::HOUSE]);
    imgIcon->MakePixelPerfect();
}

int64_t JiaYuanCountDown::NextEvent() {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    int64_t first = NONE;
    switch (type) {
        case Home::HOUSE:
            for (const Ref<HuoBanVo>& resident : *home->GetHuoBanByType(Home::HOUSE))
                first = std::min(first, resident->startTime + Home::HALF_DAY);
            return first;
        case Home::FARM:
            for (int64_t end : *home->ntEndTimes)
                if (Crop::IsPlanted(end)) first = std::min(first, end);
            return first;
        case Home::MONUMENT: return !home->feiqiuRoleId.empty() && home->feiqiuHp == 0 ? NextDayBoundary() : NONE;
        case Home::PET: return home->chongwuTime > 0 ? NextDayBoundary() : NONE;
        default: return NONE;
    }
}

void JiaYuanCountDown::OnFrame() {
    if (!ifUpdate) return;
    // Both times are cut to whole seconds before the subtraction: an end at 10900 and a server
    // time of 9100 give 10 - 9 = 1. Zero is still shown; the clock ends at -1.
    int left = static_cast<int>(endTime / 1000 - Data().GetServerTime() / 1000);
    if (left < 0) {
        // Cleared before the event is raised, because ShowView listens to that event and may start
        // the next countdown.
        ifUpdate = false;
        container->Active(false);
        Events().CallEvent(Opcodes::RESPONSE_JIAYUAN, Value());  // the yard shows what is ready now
    } else if (std::exchange(time, left) != left) txtCountDown->SetText(Home::ClockText(left));
}
