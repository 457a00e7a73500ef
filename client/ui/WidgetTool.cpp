/*
 * Sets tint, grey and touch state of widgets; `Lock` only changes the look, while `SetUsable`
 * changes look and touch together.
 */
#include "client/ui/WidgetTool.h"

#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

Ref<Picture> WidgetTool::Blank() { return ResourceManager::instance->GetPicRes("kong"); }

void WidgetTool::Light(Ref<Widget> widget, bool lit) { widget->Tint(lit ? Color::White() : Color::Black()); }

void WidgetTool::Lock(Ref<Node> button, bool locked) {
    AITool::SetImgGrey(button, locked);
    // The button must have a node `lock` with a sprite below it.
    Ref<Sprite> padlock = button->FindBelow("lock")->Get<Sprite>();
    padlock->GetNode()->Active(locked);
    // Comes after the greying, so the padlock keeps its own colours.
    Light(padlock, true);
}

void WidgetTool::SetTappable(Ref<Node> button, bool tappable) {
    if (Ref<TouchArea> area = button->Get<TouchArea>()) area->Enabled(tappable);
}

void WidgetTool::SetUsable(Ref<TouchArea> button, bool usable) {
    button->Enabled(usable);
    AITool::SetImgGrey(button->GetNode(), !usable);
}
