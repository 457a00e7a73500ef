#include "client/ui/lists/EndlessScrollerBar.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"

void EndlessScrollerBar::OnStart() { Listener::Of(GetNode())->onClick = Bind(this, &EndlessScrollerBar::BtnClick); }

void EndlessScrollerBar::OnDestroy() {}

void EndlessScrollerBar::Create(Value) {}

void EndlessScrollerBar::BtnClick(Ref<Node>) {
    EventCenter::instance->CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, GetNode());
}

void EndlessScrollerBar::InitIndex(int newIndex) { index = newIndex; }
