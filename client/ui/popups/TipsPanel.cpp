/*
 * Sizes a toast to its text, lets it rise and destroys it after waitTime. Create sets text and
 * ground, and OnStart starts the timer and the tween from wherever the toast was placed. Lift and
 * WasRead serve the code that stacks toasts.
 */
#include "client/ui/popups/TipsPanel.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"
#include "client/ui/TipsId.h"

namespace {
constexpr int Margin = 120;
/// The widest text whose ground stays on the screen.
constexpr int MaxWidth = 584;
}

void TipsPanel::Create(std::string desc) {
    txtDesc->SetText(desc);
    if (txtDesc->Width() > MaxWidth) {
        // Wrapping has to be on before the width is cut, so that height and line count below fit
        // the wrapped text. The ground is then 584 + 120 = 704 wide.
        txtDesc->SetOverflow(Label::Overflow::Height);
        txtDesc->Width(MaxWidth);
    }
    spBg->Height(std::max(spBg->Height(), txtDesc->Height() + (txtDesc->LineCount() > 1 ? 16 : 2)));
    spBg->Width(txtDesc->Width() + Margin);
}

void TipsPanel::CreateAndId(std::string desc, int type) {
    // Only an exact match is swapped for the translated text; a changed wording passes through as
    // it came.
    bool chatLocked = type == TipTypeDefine::PUBLIC_TIP && desc == "通关1-100才能发言";
    Create(chatLocked ? Tr("diwupi0101") : desc);
}

std::string TipsPanel::GetTipsString(int id, std::string desc) {
    return id == TipsId::SHOP_SUCCESS ? Tr("dishipi0114") : desc;
}

bool TipsPanel::WasRead() {
    constexpr float ReadSeconds = 0.7f;
    // Before OnStart, shownAt is the largest float, so the difference is negative and the toast
    // counts as unread.
    return Clock::Time() - shownAt >= ReadSeconds;
}

void TipsPanel::OnStart() {
    shownAt = Clock::Time();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &TipsPanel::DestroyPanel), waitTime, {}, GetNode());
    if (!tp) tp = GetNode()->Get<TweenPosition>();
    if (!tp) return;
    tp->duration = waitTime;
    tp->from = GetNode()->Position();
    tp->to = tp->from + Vector3(0, Rise);
    tp->PlayForward();
}

void TipsPanel::Lift(float distance) {
    GetNode()->Position(GetNode()->Position() + Vector3(0, distance));
    if (!tp) return;
    // The tween sets the position from its two ends, so both move too, or the toast would jump
    // back. Lifted by 30, a path from 0 to 120 becomes 30 to 150.
    tp->from.y += distance;
    tp->to.y += distance;
}

void TipsPanel::DestroyPanel(Value) { GetNode()->Destroy(); }

void TipsPanel::Remove() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &TipsPanel::DestroyPanel)); }
