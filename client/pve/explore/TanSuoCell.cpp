/*
 * Draws one place of an exploring party and turns a touch on it into a change of that party.
 * Create stores the slot and the hero's index, and Show looks the hero up and keeps it in heroVo.
 * BtnClick then acts on that stored hero, so it works on what was last drawn.
 */
#include "client/pve/explore/TanSuoCell.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/pve/explore/Parties.h"
#include "client/ui/PanelId.h"

void TanSuoCell::OnCreate() { OnClick(Bind(this, &TanSuoCell::BtnClick), GetNode()); }

void TanSuoCell::Create(int groupId, int index) {
    this->groupId = groupId;
    this->index = index;
    Show();
}

void TanSuoCell::Show() {
    heroVo = index == Nobody ? nullptr : Data().heroModel->GetHero(index);
    btnAdd->Active(!heroVo);
    imgPt->Active(false);
    if (heroVo) {
        HeroLook::ShowTemplate(heroIcon, heroVo->templateId, heroVo->star, heroVo->pinjie);
        txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
        txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    }
    for (const Ref<Node>& part : {heroIcon->GetNode(), txtJie->GetNode(), txtLevel->GetNode()})
        part->Active(heroVo != nullptr);
}

void TanSuoCell::BtnClick(Ref<Node>) {
    Ref<TanSuoVo> slot = Data().tansuoModel->GetVo(groupId);
    // A start time other than 0 means the party is away, so its places are locked.
    if (!slot || slot->startTime != 0) return;
    Data().uiData->nowTanSuoGroup = groupId;
    if (heroVo) {
        // Removal is announced at once; filling waits for the selection panel, which is opened
        // without arguments.
        Parties::Of(groupId)->Remove(heroVo);
        Events().CallEvent(GameEventTypeDefine::NormalSelectHero, {});
    } else {
        Data().uiData->nowSelectNormalHeroPanel = PANEL_ID::TanSuoPanel;
        Panels().Create(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
    }
}
