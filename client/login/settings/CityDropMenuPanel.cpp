/*
 * Fills a drop-down with provinces, or with the cities of the province in name1. The menu type
 * picks the list, and each name becomes an entry that also carries the type. Create has to store
 * both before ShowView reads them.
 */
#include "client/login/settings/CityDropMenuPanel.h"

#include "client/config/StaticCitySetPool.h"
#include "client/config/StaticDataPool.h"
#include "client/login/settings/DropMenuVo.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void CityDropMenuPanel::Create(std::string menuType, std::string name1) {
    BaseDropMenuPanel::Create(menuType);
    this->name1 = name1;
}

void CityDropMenuPanel::SetPosition(Vector3 localPosition) { group->Position(localPosition); }

void CityDropMenuPanel::ShowView() {
    Ref<StaticCitySetPool> cities = Tables().staticCitySetPool;
    Ref<List<std::string>> names;
    if (menuType == "cityname1") names = cities->cityname1;
    else if (menuType == "cityname2")
        if (Ref<StaticCitySetVo> province = cities->GetStaticDataVo(name1)) names = province->name2;
    // An unknown menu type or province leaves the list null, and the scroller is then not touched
    // at all.
    if (!names) return;
    for (const std::string& name : *names) {
        Ref<DropMenuVo> entry = New<DropMenuVo>();
        entry->name = name;
        entry->menuType = menuType;
        myScroller->AddChild("UI/SetPanel/CityDropMenuBar", entry);
    }
    myScroller->Init();
}
