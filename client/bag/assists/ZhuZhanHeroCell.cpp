/*
 * Shows one candidate and opens his preview on a click. Create unpacks the entry in the order in
 * which ZhuZhanHeroChoosePanel packs it, so the two must change together.
 */
#include "client/bag/assists/ZhuZhanHeroCell.h"

#include "client/bag/assists/Assists.h"
#include "client/bag/assists/ZhuZhanConfirmPanel.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void ZhuZhanHeroCell::OnCreate() { OnClick(Bind(this, &ZhuZhanHeroCell::BtnClick), heroIcon->GetNode()); }

void ZhuZhanHeroCell::Create(Value entry) {
    heroVo = GridRows::At(entry, 0).As<HeroVo>();
    zhuzhanVo = GridRows::At(entry, 1).As<ZhuZhanVo>();
    staticZhuZhanVo = GridRows::At(entry, 2).As<StaticZhuZhanVo>();
    // An empty place has no slot to convert, so the hero is tested first.
    pos = heroVo ? GridRows::At(entry, 3).Convert<int>() : 0;
    heroIcon->CreateHeroVo(heroVo);
    zhuanshu->Active(heroVo && heroVo->templateId == Assists::ExclusiveOf(staticZhuZhanVo, pos));
}

void ZhuZhanHeroCell::BtnClick(Ref<Node>) {
    // Empty places can be clicked too.
    if (!heroVo) return;
    if (auto preview = Panels().Open<ZhuZhanConfirmPanel>()) preview->Create(heroVo, pos, zhuzhanVo, staticZhuZhanVo);
}
