/*
 * Lets the base class take the data first, then sets the icon it names.
 */
#include "client/arena/bloodwar/IconScrollCell.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

void IconScrollCell::Create(Value data) {
    SelfScrollBar::Create(data);
    icon->SetPicture(ResourceManager::instance->GetHeroIcon(data.Get<std::string>()));
}
