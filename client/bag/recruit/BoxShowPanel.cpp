/*
 * Stacks the quality bars from SS down to 1, each below the summed height of those before it.
 */
#include "client/bag/recruit/BoxShowPanel.h"

#include "client/bag/recruit/BoxShowBar.h"
#include "client/hero/HeroDefine.h"
#include "client/prelude.h"

void BoxShowPanel::OnStart() {
    started = true;
    Show();
}

void BoxShowPanel::Show() {
    BasePanel::Show();
    if (!started) return;
    // Show can run again, so the old bars have to go first.
    Tools::ClearTransFormChild(container->GetNode());
    int height = 0;
    for (int color = HeroDefine::ColorSS; color >= 1; --color) {
        Ref<BoxShowBar> bar = Make<BoxShowBar>(container->GetNode(), {0, static_cast<float>(-height), 0});
        bar->Create(color);
        height += bar->widThis->Height();
    }
    container->Height(height);
}
