/*
 * Shows a stack of the bag less its reserved units, and sets units aside while it is held. `Press`
 * starts the timer; `OnTimeFunc` takes one unit, redraws, announces the change and books the next
 * step. The counts are read from `ChosenItems` at each redraw.
 */
#include "client/hero/materials/ShengJiItemCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/materials/ChosenItems.h"
#include "client/prelude.h"

void ShengJiItemCell::Create(Ref<PackageVo> stack) {
    // The finger meant the stack that was here before.
    if (stack != packageVo) CancelSteps();
    packageVo = stack;
    Show(nullptr);
}

void ShengJiItemCell::Show(Ref<PackageVo>) {
    container->Active(static_cast<bool>(packageVo));
    // Comes before the return so that an emptied cell loses its mark too.
    SelectHero();
    if (!packageVo) return;
    txtNum->SetText(std::to_string(ChosenItems::Left(packageVo)));
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(packageVo->recordId);
    icon->SetPicture(item ? ResourceManager::instance->GetPublicIcon(item->icon) : nullptr);
    if (imgBg && item) imgBg->SpriteName(AITool::GetColorBg(item->color));
}

void ShengJiItemCell::UpdateYiJian(Value) { Show(nullptr); }

void ShengJiItemCell::SelectHero() { bgSelect->Active(packageVo && ChosenItems::Reserved(packageVo) > 0); }

void ShengJiItemCell::Press(Ref<Node>, bool down) {
    // Repeated reports of "down" within one hold start no second timer.
    if (down && !ifPress) BeginHold();
    ifPress = down;
}

void ShengJiItemCell::OnTimeFunc(Value) {
    CancelSteps();
    // Once nothing is left, the hold ends here without an event, as `Repeat` is not reached.
    if (!packageVo || ChosenItems::Take(packageVo, 1) == 0) return;
    Show(nullptr);
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectItemDown, {});
    Repeat();
}
