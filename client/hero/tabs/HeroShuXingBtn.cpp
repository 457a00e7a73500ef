/*
 * An attribute's row listens to presses on its own node, opens the description bubble at the
 * node's world position on press down and destroys it on release.
 */
#include "client/hero/tabs/HeroShuXingBtn.h"

#include "client/hero/tabs/HeroShuXingDescPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void HeroShuXingBtn::OnStart() { Listener::Of(GetNode())->onPress = Bind(this, &HeroShuXingBtn::Press); }

void HeroShuXingBtn::Press(Ref<Node>, bool down) { OnPress(down); }

void HeroShuXingBtn::OnPress(bool pressed) {
    if (!pressed) return Panels().Destroy(PANEL_ID::HeroShuXingDescPanel);
    Vector3 place = GetNode()->WorldPosition();
    if (auto panel = Panels().Open<HeroShuXingDescPanel>()) panel->Create(type, place.x, place.y, place.z);
}
