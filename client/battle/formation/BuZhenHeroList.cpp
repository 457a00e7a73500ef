/*
 * Draws the list from which heroes are put into a formation: cards in rows of four, and the tabs
 * that filter them by class. A card takes its hero, looks up his row and fills its widgets, or
 * hides its view if there is none. Cards talk to each other and to the rest of the editor through
 * events: opening one card's buttons closes those of the others, and the place button only
 * announces the hero, leaving the placement to whoever listens.
 */
#include "client/battle/formation/BuZhenHeroList.h"

#include "client/battle/BuZhenPanel.h"
#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/hero/widgets/ClassArt.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int TutorialPanel = static_cast<int>(PANEL_ID::BuZhenPanel);
constexpr int StageAfterTutorial = 9;

bool HasFreePlace(int sysId) {
    for (int index : *Data().buzhenVo->GetZhenRong(sysId))
        if (!Data().heroModel->GetHero(index)) return true;
    return false;
}
}

void WaitingHeroCard::OnStart() {
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &WaitingHeroCard::UpdateLock));
}

void WaitingHeroCard::UpdateLock(Value) {
    // The reply can arrive while the card has no hero.
    if (nowHero) imgSuo->Active(nowHero->suo);
}

// Reads nowHero throughout, so the caller has to set it first and pass the row that belongs to it.
bool WaitingHeroCard::ShowHero(Ref<StaticHeroVo> row) {
    groupView->Active(static_cast<bool>(row));
    if (!row) return false;
    imgTanSuoZhong->Active(Data().tansuoModel->HaveHero(nowHero->index));
    UpdateLock({});
    icon->SetPicture(HeroLook::Portrait(row, 0));
    txtStar->SetText("x" + std::to_string(nowHero->star));
    txtLevel->SetText(HeroLook::LevelText(nowHero->level));
    txtJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    HeroLook::ShowQuality(colorImage, row->color);
    FormationLook::ShowGround(colorImageBg, "ty_hdbg_", row->color);
    FormationLook::ShowClass(imgType, row->type);
    // Material heroes show no quality frame, grade or level.
    for (const Ref<Node>& growth : {colorImage->GetNode(), txtJie->GetNode(), txtLevel->GetNode()})
        growth->Active(nowHero->templateId != HeroDefine::Material);
    return true;
}

// ---- the formation's

void BuZhenHeroCell::OnStart() {
    // The base class subscribes the lock update, which would be lost without this call.
    WaitingHeroCard::OnStart();
    listening.Add({GameEventTypeDefine::BuZhenClick, GameEventTypeDefine::ClickStage},
                  Bind(this, &BuZhenHeroCell::UpdateClick));
    OnClick(Bind(this, &BuZhenHeroCell::BtnClick), btnShangZhen, btnPeiYang, GetNode());
    // Remembered rather than asked again in OnDestroy: the player may pass the stage while the
    // card lives, and the buttons registered here must still be taken out.
    knownToTutorial = Data().fubenModel->guajiLevel < StageAfterTutorial;
    if (!knownToTutorial) return;
    for (const Ref<Node>& button : {GetNode(), btnShangZhen})
        GuideManager::Instance()->AddGuideBtns(TutorialPanel, button);
}

void BuZhenHeroCell::OnDestroy() {
    ListeningComponent::OnDestroy();
    if (!knownToTutorial) return;
    for (const Ref<Node>& button : {GetNode(), btnShangZhen})
        GuideManager::Instance()->RemoveGuideBtns(TutorialPanel, button);
}

void BuZhenHeroCell::Create(Ref<HeroVo> hero, int sysId) {
    // A card that is given another hero must not keep the buttons open from the one before.
    groupBtn->Active(false);
    nowHero = hero;
    this->sysId = sysId;
    Show();
}

void BuZhenHeroCell::Show() {
    staticHero = nowHero ? nowHero->GetTemplate() : nullptr;
    if (!ShowHero(staticHero)) return;
    groupNew->Active(nowHero->newHero);
    // The hint needs both a free place and no hero of the same template in this formation, the
    // same rule by which BtnClick refuses a duplicate.
    imgTip0->Active(HasFreePlace(sysId) && !Data().buzhenVo->HadTemplateHero(nowHero->templateId, sysId));
}

void BuZhenHeroCell::UpdateClick(Value sender) {
    Ref<BuZhenHeroCell> card = sender.As<BuZhenHeroCell>();
    // The card that raised the event is skipped, as is a sender that is not a card.
    if (!card || card.Get() == this) return;
    groupBtn->Active(false);
    imgTip1->Active(false);
}

void BuZhenHeroCell::BtnClick(Ref<Node> clicked) {
    // An empty card ignores taps.
    if (!staticHero) return;
    if (clicked == btnShangZhen) {
        if (Data().buzhenVo->HadTemplateHero(nowHero->templateId, sysId)) Tip(Tr("diqipi0023"));
        else Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, nowHero);
    } else if (clicked == btnPeiYang) {
        if (auto panel = HeroPanel::OpenAbove(BuZhenPanel::HeroPanelLayer(sysId))) panel->Create(nowHero, -1, true, 0);
    } else {
        // What remains is a tap on the card itself.
        OpenButtons();
    }
}

void BuZhenHeroCell::OpenButtons() {
    for (int tutorialMark : {34, 78, 86}) Events().CallEvent(GameEventTypeDefine::ClickEquipItem, tutorialMark);
    // Cleared on the hero, not just on the card, so the badge stays away when Show runs again.
    nowHero->newHero = false;
    groupNew->Active(false);
    // Closes the other cards before this one opens its own buttons.
    Events().CallEvent(GameEventTypeDefine::BuZhenClick, this);
    groupBtn->Active(nowHero->templateId != HeroDefine::Material);
    // Copies the hint that Show worked out, so the button and the card agree.
    imgTip1->Active(imgTip0->Active());
    Events().CallEvent(GameEventTypeDefine::UpdateScrollV, GetNode());
}

void BuZhenHeroBar::OnStart() {}

void BuZhenHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    FillCells<HeroVo>(data, {cell1, cell2, cell3, cell4}, BuZhenPanel::buzhenSysId);
}

void BuZhenHeroPosBar::ShowView() {
    const ClassArt* art = ClassArt::Of(pos);
    // A pos that is neither a class nor All keeps the sprites of its template. All gives
    // "shaixuan_all02" and "shaixuan_all01".
    if (!art && pos != All) return;
    const std::string stem = std::string("shaixuan_") + (art ? art->stem : "all");
    imgSprite->SpriteName(stem + "02");
    // The defence tab has a name without a stem for this sprite.
    imgSpriteNS->SpriteName(pos == HeroDefine::TypeDefence ? "shaixuan_01" : stem + "01");
}
