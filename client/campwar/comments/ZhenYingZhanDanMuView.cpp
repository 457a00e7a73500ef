/*
 * Lets comment texts fly through lanes, moving them once a frame. Each text from the event goes to
 * the lane with the fewest texts, behind the last one there. The cell moves itself and, once out
 * of view, reports its lane, so that the lane's count falls again.
 */
#include "client/campwar/comments/ZhenYingZhanDanMuView.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/prelude.h"

#include <cmath>

namespace {
constexpr int FullLane = 99;
constexpr float SpeedJitter = 0.2f;
constexpr float Gap = 150;  // a faster text catches up less than that on its way

std::string SwitchKey() { return "danmuswitch" + GameMain::instance->loginName; }
}

// Anything but a stored "false" counts as on.
bool ZhenYingZhanDanMuView::IsWanted() { return localStorage::getItem(SwitchKey()) != "false"; }

void ZhenYingZhanDanMuView::SetWanted(bool wanted) { localStorage::setItem(SwitchKey(), wanted ? "true" : "false"); }

void ZhenYingZhanDanMuView::OnStart() {
    listening.Add(GameEventTypeDefine::ShowDanMu, Bind(this, &ZhenYingZhanDanMuView::ShowDanMu));
    // A partial lane counts: a widget 90 high with lanes of 20 gets 5. Without a lane height there
    // are none, and ShowDanMu drops its texts.
    int lanes = height > 0 ? Number::ToInt(std::ceil(static_cast<float>(widget->Height()) / height)) : 0;
    for (int i = 0; i < lanes; ++i) lines->Add(0);
}

// On a tie the lower index wins: counts 2, 1, 1 give lane 1. When all lanes are full, lane 0 takes
// the text.
int ZhenYingZhanDanMuView::EmptiestLane() {
    int emptiest = 0;
    for (int lane = 1; lane < lines->Count(); ++lane)
        if (lines->At(lane) < std::min(lines->At(emptiest), FullLane)) emptiest = lane;
    return emptiest;
}

float ZhenYingZhanDanMuView::FreeFrom(int lane) {
    // Zero is the right edge. A text 80 wide at x -100 ends at -20, so the next starts at 130,
    // outside the view; one at -300 no longer holds it back.
    float free = 0;
    for (const Ref<ZhenYingZhanDanMuCell>& cell : *GetNode()->GetBelow<ZhenYingZhanDanMuCell>())
        if (cell->line == lane)
            free = std::max(free, cell->GetNode()->Position().x + cell->txtDesc->PrintedSize().x + Gap);
    return free;
}

void ZhenYingZhanDanMuView::ShowDanMu(Value text) {
    if (lines->IsEmpty()) return;
    int lane = EmptiestLane();
    Ref<ZhenYingZhanDanMuCell> cell =
        Make<ZhenYingZhanDanMuCell>(GetNode(), {FreeFrom(lane), -height * static_cast<float>(lane), 0});
    if (!cell) return;
    cell->Create(text.Get<std::string>(), deltaX, widget->Width(), lane,
                 Bind(this, &ZhenYingZhanDanMuView::CallBackDestroy));
    ++lines->At(lane);
}

void ZhenYingZhanDanMuView::CallBackDestroy(int line) { --lines->At(line); }

void ZhenYingZhanDanMuCell::Create(std::string text, float speed, int screenWidth, int line, Callback<void(int)> cb) {
    this->cb = cb;
    this->line = line;
    this->speed = speed + Random::Float(-SpeedJitter, SpeedJitter);
    this->screenWidth = screenWidth;
    txtDesc->SetText(text);
    ifUpdate = true;
}

void ZhenYingZhanDanMuCell::OnFrame() {
    if (!ifUpdate) return;
    Vector3 place = GetNode()->Position();
    place.x -= speed;
    GetNode()->Position(place);
    // The text's right end must pass the left edge: at a width of 400, a text 80 wide leaves below
    // x -480.
    if (place.x + txtDesc->PrintedSize().x >= static_cast<float>(-screenWidth)) return;
    ifUpdate = false;
    GetNode()->Destroy();
    cb(line);
}
