/*
 * Moves the handle to the pointer in each frame while it is pressed and turns its place into a
 * share of the track. `Press` only notes the state; the frame step does the rest and makes both
 * calls.
 */
#include "client/ui/controls/SelfSlideBar.h"

#include "engine/draw/Screen.h"
#include "engine/scene/Input.h"

#include <algorithm>

void SelfSlideBar::OnCreate() {
    if (!uiWidget) uiWidget = GetNode()->Get<Widget>();
    Listener::Of(btn)->onPress = Bind(this, &SelfSlideBar::Press);
}

void SelfSlideBar::Press(Ref<Node>, bool down) { ifPress = down; }

float SelfSlideBar::NowValue() const { return nowValue; }

void SelfSlideBar::NowValue(float value) {
    nowValue = value > 1 || value < 0 ? 0 : value;
    btn->Position({static_cast<float>(static_cast<int>(nowValue * uiWidget->Width())), 0, 0});
}

void SelfSlideBar::OnFrame() {
    if (!ifPress) {
        // The flag is cleared as it is read, so `OnChanged` comes once after the release, and not
        // at all if the handle stayed where it was.
        if (std::exchange(changing, false) && OnChanged) OnChanged();
        return;
    }
    lastPos = static_cast<int>(btn->Position().x);
    Vector2 finger = Screen::ToWorld(Input::Pointer());
    // The handle's position counts in its parent's space, so the pointer is brought there first.
    float along = btn->Parent()->ToLocal({finger.x, finger.y, 0}).x;
    int place = std::clamp(static_cast<int>(along), 0, uiWidget->Width());
    btn->Position({static_cast<float>(place), 0, 0});
    // A place of 100 on a track of 400 gives 0.25; a track without width gives 0 instead of a
    // division by zero.
    nowValue = uiWidget->Width() > 0 ? static_cast<float>(place) / uiWidget->Width() : 0;
    if (place == lastPos) return;
    changing = true;
    if (OnChanging) OnChanging();
}
