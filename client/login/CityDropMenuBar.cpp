/*
 * Shows the name of the menu entry it is given.
 */
#include "client/login/CityDropMenuBar.h"

#include "client/login/DropMenuVo.h"

void CityDropMenuBar::Create(Value data) {
    BaseDropMenuBar::Create(data);
    txtName->SetText(data.Get<Ref<DropMenuVo>>()->name);
}
