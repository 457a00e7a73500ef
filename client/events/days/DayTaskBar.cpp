#include "client/events/days/DayTaskBar.h"

#include "client/prelude.h"

void DayTaskBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &DayTaskBar::ClickBtn), btnLingQu);
}

void DayTaskBar::ClickBtn(Ref<Node>) {}
