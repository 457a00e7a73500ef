/*
 * Shows the home's pet, sends the requests to feed and name it, and shows what it brought back.
 * What is drawn comes from the shared home model: ShowView runs at the start and after home
 * answers, and merely hides the panel until nameTime is set. From a feeding click on, ifFeed runs
 * ahead of the model, blocking a second click and keeping the pet in sight; a refusal or a new
 * link clears it through StartAgain. The result panel works by itself and shares the figure
 * through MakePet.
 */
#include "client/home/pet/JiaYuanPetPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticJiaYuanChongWuPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/farm/Crop.h"
#include "client/home/pet/JiaYuanPetRenamePanel.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Refusal.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
/// Two kinds of gear that only the pet's table knows.
constexpr int fittingGear = 36, otherGear = 37;
// The order is that of the seven pictures in items, as GetItemIndex turns a place here into an
// index there. Change both together.
constexpr int findTypes[] = {ResourceType::DROP_YINGBI,
                             fittingGear,
                             otherGear,
                             ResourceType::DROP_JIBANZHI,
                             ResourceType::DROP_ShenQiSuiPian,
                             ResourceType::DROP_RMB,
                             ResourceType::DROP_XUEJING};
constexpr int petDepth = 20;
constexpr float eatingSeconds = 0.69f;

/// Gear for about the level of the main hero.
bool Fits(int equipId) {
    constexpr int topLevel = 200;
    Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(equipId);
    Ref<HeroVo> hero = Data().heroModel->GetMainRole();
    // Both bounds are rounded down to steps of 5: a hero of level 43 gets 40 to 50. They are also
    // held in range, so level 2 gives 1 to 5 and level 198 gives 195 to 200; without a hero it is
    // 1 to 1.
    int lowest = hero ? std::max((hero->level - 3) / 5 * 5, 1) : 1;
    int highest = hero ? std::min((hero->level + 7) / 5 * 5, topLevel) : 1;
    return row && row->zhuangdeng >= lowest && row->zhuangdeng <= highest;
}

// Null when there are no words for the reward's type. Gear arrives as one type here, and Fits
// splits it.
const char* RemarkKey(const Reward& find) {
    switch (find.type) {
        case ResourceType::DROP_YINGBI: return "dishipi0100";
        case ResourceType::DROP_EQUIP: return Fits(find.id) ? "dishipi0101" : "dishipi0102";
        case ResourceType::DROP_JIBANZHI: return "dishipi0103";
        case ResourceType::DROP_ShenQiSuiPian: return "dishipi0104";
        case ResourceType::DROP_RMB: return "dishipi0105";
        case ResourceType::DROP_XUEJING: return "dishipi0106";
        default: return nullptr;
    }
}
}

int JiaYuanPetPanel::GetItemIndex(int type) {
    const int* found = std::ranges::find(findTypes, type);
    // An unlisted type shares place 0 with DROP_YINGBI, so ShowLevel can index items without a
    // check.
    return found == std::end(findTypes) ? 0 : static_cast<int>(found - findTypes);
}

Ref<SpineHeroView> JiaYuanPetPanel::MakePet(Ref<Node> parent) {
    // Cleared before the row is looked up, so a level without one leaves the node empty.
    Tools::ClearTransFormChild(parent);
    Ref<StaticJiaYuanChongWuVo> row =
        Tables().staticJiaYuanChongWuPool->GetStaticDataVo(Data().jiaYuanModel->chongwuLevel);
    return row ? HeroLook::MakeFigure(parent, row->icon, 0, petDepth) : nullptr;
}

void JiaYuanPetPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanPetPanel::BtnClick), btnAnPai, btnInfo, btnRename, btnFeed);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanPetPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiaYuanPetPanel::OnResult));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &JiaYuanPetPanel::StartAgain));
    ShowView({});
    AskFirstName();
}

void JiaYuanPetPanel::AskFirstName() {
    // StartAgain can come while the question is still open, so an open rename panel is left as it
    // is.
    if (Data().jiaYuanModel->nameTime != 0 || Panels().GetPanelById(PANEL_ID::JiaYuanPetRenamePanel)) return;
    AskName(JiaYuanPetRenamePanel::FIRST_NAME);
}

void JiaYuanPetPanel::ShowView(Value) {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    // The flag becomes an alpha of 1 or 0, so the panel of a nameless pet is there but unseen
    // during the naming.
    GetNode()->Get<ClipPanel>()->Alpha(home->nameTime != 0);
    if (home->nameTime == 0) return;  // it is named first
    staticChongWuVo = Tables().staticJiaYuanChongWuPool->GetStaticDataVo(home->chongwuLevel);
    // Made once: a rebuild at a later answer would cut the animation that ClickFeed started.
    if (!petView) petView = MakePet(tsPet);
    txtName->SetText(Literal(home->chongwuName));
    txtLevel->SetText(HeroLook::LevelText(home->chongwuLevel));
    if (staticChongWuVo) ShowLevel();
    AITool::SetImgGrey(btnFeed, home->chongwuTime > 0);
    // The answer to a feeding may already carry the end of the outing; ifFeed holds the absence
    // back so that the pet can be seen eating.
    bool away = home->chongwuEndTime != 0 && Data().GetServerTime() <= home->chongwuEndTime && !ifFeed;
    objOut->Active(away);
    if (petView) petView->GetNode()->Active(!away);
}

void JiaYuanPetPanel::OnResult(Value) {
    if (WasRefused(Opcodes::REQUEST_JIAYUAN)) StartAgain({});
}

/// The request was refused or lost with the link: only the server's record tells whether the pet has eaten or has a
/// name.
void JiaYuanPetPanel::StartAgain(Value) {
    // Cleared before the redraw, because ShowView reads ifFeed.
    if (std::exchange(ifFeed, false)) ShowView({});
    AskFirstName();
}

void JiaYuanPetPanel::ShowLevel() {
    int exp = Data().jiaYuanModel->chongwuExp;
    txtExp->SetText(std::to_string(exp) + " / " + std::to_string(staticChongWuVo->needExp));
    imgExp->FillAmount(HeroLook::Share(exp, staticChongWuVo->needExp));
    txtAdd->SetText(Tr("dishipi0086", staticChongWuVo->farmUpPercent));
    txtGold->SetText(std::to_string(staticChongWuVo->needGold));
    // First all dark, then lit for what this level can bring, so a change of level leaves no stale
    // picture lit. A weight of 0 counts as not on offer.
    for (const Ref<Sprite>& item : *items) item->Tint(Color::Black());
    for (const Odds& odds : Odds::ParseAll(staticChongWuVo->wanderReward))
        if (odds.weight != 0) items->At(GetItemIndex(odds.type))->Tint(Color::White());
}

void JiaYuanPetPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnAnPai) Panels().Create(PANEL_ID::JiaYuanWorkPanel);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::JiaYuanPetInfoPanel);
    else if (clicked == btnRename) AskName(JiaYuanPetRenamePanel::NEW_NAME);
    else if (clicked == btnFeed) ClickFeed();
}

void JiaYuanPetPanel::AskName(int type) {
    if (auto naming = Panels().Open<JiaYuanPetRenamePanel>()) naming->Create(type);
}

void JiaYuanPetPanel::ClickFeed() {
    // Catches a second click before the model has heard of the first.
    if (ifFeed) return Tip(Tr("dishipi0088"));
    if (Data().GetServerTime() < Data().jiaYuanModel->chongwuEndTime) return Tip(Tr("dishipi0089"));
    if (Data().jiaYuanModel->chongwuTime != 0) return Tip(Tr("dishipi0088"));
    if (Home::ItemCount(Home::PET_TREAT) == 0) Feed({});
    else
        Panels().CreateConfirmPanel(Tr("dishipi0090"), Bind(this, &JiaYuanPetPanel::GiveTreat), {},
                                    Bind(this, &JiaYuanPetPanel::Feed), {});
    ifFeed = true;
    Play("Attack01");
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanPetPanel::Play), eatingSeconds, "Idle", GetNode());
}

void JiaYuanPetPanel::Feed(Value) { HomeRequest::Send(HomeRequest::FEED_PET); }

void JiaYuanPetPanel::GiveTreat(Value) { HomeRequest::Send(HomeRequest::USE_ITEM, Home::PET, 0, Home::PET_TREAT); }

void JiaYuanPetPanel::Play(Value animation) {
    if (petView) petView->ChangeAnimate(animation.Get<std::string>());
}

void JiaYuanPetResultPanel::OnStart() {
    AudioManager::instance->PlayYinXiao("28_Obtain");
    JiaYuanPetPanel::MakePet(tsPet);
    const std::string& find = Data().tipData->param2;
    // Text that does not parse gives a default Reward, and a type without a remark leaves the
    // label untouched.
    if (const char* remark = RemarkKey(Reward::Parse(find).value_or(Reward()))) txtDesc->SetText(Tr(remark));
    dropItem->Create(find);
}
