/*
 * Shows an entry of the chosen items and gives one unit back per step while it is held.
 * `OnTimeFunc` changes the entry through `ChosenItems`, announces it and goes on only while units
 * remain.
 */
#include "client/hero/materials/ShengJiSelectItem.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/materials/ChosenItems.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void ShengJiSelectItem::CreateItem(Ref<PackageVo> entry, bool showEft) {
    packageVo = entry;
    this->showEft = showEft;
    Show();
}

void ShengJiSelectItem::Show() {
    Ref<StaticItemVo> item = packageVo ? Tables().staticItemPool->GetStaticDataVo(packageVo->recordId) : nullptr;
    Ref<ResourceManager> pictures = ResourceManager::instance;
    // An empty slot gets the blank picture, since its icon is not hidden here.
    icon->SetPicture(item ? pictures->GetPublicIcon(item->icon) : WidgetTool::Blank());
    txtNum->SetText(packageVo ? std::to_string(packageVo->num) : "");
    bg->Active(static_cast<bool>(packageVo));
}

void ShengJiSelectItem::ShowEft() {}

void ShengJiSelectItem::Press(Ref<Node>, bool down) {
    ifPress = down;
    if (down && packageVo) BeginHold();
}

void ShengJiSelectItem::OnTimeFunc(Value) {
    CancelSteps();
    Ref<PackageVo> entry = packageVo;  // the page refills its slots at the event
    // An entry that is no longer chosen, for instance because the list was emptied during the
    // hold, ends the repetition.
    if (!entry || !ChosenItems::GiveBack(entry)) return;
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectItemDown, entry);
    if (entry->num > 0) Repeat();
}
