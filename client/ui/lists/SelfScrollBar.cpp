/*
 * Reports a click on a row as an event that carries the row's node, and calls `Remove` again when
 * the row is destroyed.
 */
#include "client/ui/lists/SelfScrollBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void SelfScrollBar::OnStart() { OnClick(Bind(this, &SelfScrollBar::BtnClick), GetNode()); }

void SelfScrollBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, GetNode()); }

void SelfScrollBar::Create(Value) {}
void SelfScrollBar::Remove() {}

void SelfScrollBar::OnDestroy() {
    Remove();
    ListeningComponent::OnDestroy();
}
