#include "client/ui/lists/SelfScrollBar.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"

void SelfScrollBar::OnStart() { Listener::Of(GetNode())->onClick = Bind(this, &SelfScrollBar::BtnClick); }

void SelfScrollBar::BtnClick(Ref<Node>) {
    EventCenter::instance->CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, GetNode());
}

void SelfScrollBar::Create(Value) {}
void SelfScrollBar::Remove() {}
void SelfScrollBar::OnDestroy() { Remove(); }
