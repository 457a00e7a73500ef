/*
 * Moves a node by each drag step, once OnDragStart here has set the flag that OnDragMove checks.
 */
#include "engine/ui/DragItem.h"

#include "engine/ui/Touches.h"

void DragItem::OnPress(bool) {}
void DragItem::OnClick() {}

void DragItem::OnDragStart() { follows_ = true; }

void DragItem::OnDragMove(Vector2 step) {
    if (follows_) OwnNode()->Position(OwnNode()->Position() + step);
}

void DragItem::OnDragRelease() {}

void DragItem::OnDisable() { Touches::Lose(GetNode()); }
