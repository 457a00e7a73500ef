#include "client/ui/controls/BaseDropMenuBar.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"

void BaseDropMenuBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    this->data = data;
}

void BaseDropMenuBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    EventCenter::instance->CallEvent(GameEventTypeDefine::DropMenuEvent, data);
}
