/*
 * Fills one cell from an awakening row: it finds the hero's table row, picks the player's
 * strongest copy, and draws portrait, quality and state mark. The copy found then is the one a
 * click passes on to the awakening panel.
 */
#include "client/hero/awakening/JueXingHeroCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/awakening/AwakeningLook.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void JueXingHeroCell::OnStart() { OnClick(Bind(this, &JueXingHeroCell::BtnClick), GetNode()); }

void JueXingHeroCell::Create(Ref<StaticJueXingVo> awakening) {
    staticJueXingVo = awakening;
    staticHeroVo = awakening ? Tables().staticHeroPool->GetStaticDataVo(awakening->heroId) : nullptr;
    // An awakening whose hero is not in the table hides the cell just as an empty slot does.
    GetNode()->Active(static_cast<bool>(staticHeroVo));
    if (!staticHeroVo) return;

    RefList<HeroVo> copies = Data().heroModel->GetHeroByTemplateId(awakening->heroId);
    // Sorted so that the first is the strongest; the panel opens for that copy.
    copies->Sort(HeroOrder::StrongestFirst);
    heroVo = copies->IsEmpty() ? nullptr : copies->First();

    icon->SetPicture(HeroLook::Portrait(staticHeroVo, awakening->skinId));
    HeroLook::ShowQuality(color, staticHeroVo->color);
    AwakeningLook::ShowState(awakening->heroId, heroVo, weihuode, yijuexing, renwuzhong, weijuexing);
    AITool::SetImgGrey(GetNode(), !heroVo);
}

void JueXingHeroCell::BtnClick(Ref<Node>) {
    // Listeners hear of the row only if the panel really opened, not after a refusal.
    if (AwakeningLook::Open(staticJueXingVo->heroId, heroVo))
        Events().CallEvent(GameEventTypeDefine::ShenQiListScroll, staticJueXingVo);
}
