/*
 * Draws one hero with the state of its artifact and turns a tap into opening that artifact.
 * `Create` sets every state anew, since a cell may be filled again with another row. A tap uses
 * the row and callback stored there.
 */
#include "client/bag/artifacts/ShenQiHeroCell.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/ShenQiModel.h"
#include "client/prelude.h"

void ShenQiHeroCell::OnCreate() { OnClick(Bind(this, &ShenQiHeroCell::BtnClick), GetNode()); }

void ShenQiHeroCell::Create(Ref<StaticShenQiVo> row, Callback<void(Value)> callback) {
    staticShenQiVo = row;
    cb = callback;
    // A missing row and a missing hero both leave this null, which hides the cell and ends the
    // filling.
    staticHeroVo = row ? Tables().staticHeroPool->GetStaticDataVo(row->templateId) : nullptr;
    GetNode()->Active(staticHeroVo != nullptr);
    if (!staticHeroVo) return;

    int id = row->templateId;
    // The main character counts as owned without asking the hero model.
    bool mainRole = id == HeroDefine::MainRole, owned = mainRole || Data().heroModel->HaveHero(id);
    icon->SetPicture(ResourceManager::instance->GetHeroIcon(staticHeroVo->icon));
    HeroLook::ShowQuality(color, staticHeroVo->color);
    if (imgBg) imgBg->SpriteName(AITool::GetColorBg(mainRole ? HeroDefine::ColorSSS : staticHeroVo->color));
    AITool::SetImgGrey(GetNode(), !owned);

    bool active = Artifacts::IsActive(id), running = id == Data().shenQiModel->id;
    // The conditions exclude one another, so at most one marker shows; an unowned hero without an
    // active artifact shows none.
    yijihuo->Active(active);
    renwuzhong->Active(owned && !active && running);
    weijihuo->Active(owned && !active && !running && Artifacts::Waits());
}

void ShenQiHeroCell::BtnClick(Ref<Node>) {
    // The local reference keeps this row for the event even if the callback or `Open` fills the
    // cell anew.
    Ref<StaticShenQiVo> row = staticShenQiVo;
    if (!row) return;
    if (cb) cb(row->templateId);
    Artifacts::Open(row->templateId);
    Events().CallEvent(GameEventTypeDefine::ShenQiListScroll, row);
}
