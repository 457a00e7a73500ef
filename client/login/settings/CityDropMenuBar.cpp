/*
 * Shows the name of the DropMenuVo that CityDropMenuPanel packs for it.
 */
#include "client/login/settings/CityDropMenuBar.h"

#include "client/login/settings/DropMenuVo.h"

void CityDropMenuBar::Create(Value data) {
    BaseDropMenuBar::Create(data);
    txtName->SetText(data.Get<Ref<DropMenuVo>>()->name);
}
