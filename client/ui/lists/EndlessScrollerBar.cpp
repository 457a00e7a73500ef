/*
 * Gives every row its common base: a click on the row's node goes out as an event that carries the
 * node.
 */
#include "client/ui/lists/EndlessScrollerBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void EndlessScrollerBar::OnStart() { OnClick(Bind(this, &EndlessScrollerBar::BtnClick), GetNode()); }

void EndlessScrollerBar::Create(Value) {}

void EndlessScrollerBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, GetNode()); }

void EndlessScrollerBar::InitIndex(int newIndex) { index = newIndex; }
