/*
 * Slides a hint out and back with one tween; bl tells which way the next touch goes.
 */
#include "client/stage/buttons/ShiFaLv100.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"

void ShiFaLv100::OnStart() { OnClick(Bind(this, &ShiFaLv100::BtnClick), btnShiFa); }

void ShiFaLv100::BtnClick(Ref<Node>) {
    if (bl) return SlideBack({});
    bl = true;
    tw->PlayForward();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ShiFaLv100::SlideBack), 2, {}, GetNode());
}

void ShiFaLv100::SlideBack(Value) {
    // After a second touch the timer is still pending and would cut short the next showing.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ShiFaLv100::SlideBack));
    bl = false;
    tw->PlayReverse();
}
