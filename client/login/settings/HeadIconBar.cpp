#include "client/login/settings/HeadIconBar.h"

#include "client/config/StaticHeroPool.h"
#include "client/login/settings/HeadIconCell.h"

void HeadIconBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    vos = data.Get<RefList<StaticHeroVo>>();
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < vos->Count() ? vos->At(i) : nullptr);
}
