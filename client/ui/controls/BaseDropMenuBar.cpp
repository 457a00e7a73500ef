/*
 * Remembers the value that a row is created with, so that a later click can send it along with the
 * event, after the base class has handled both steps.
 */
#include "client/ui/controls/BaseDropMenuBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void BaseDropMenuBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    this->data = data;
}

void BaseDropMenuBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    Events().CallEvent(GameEventTypeDefine::DropMenuEvent, data);
}
