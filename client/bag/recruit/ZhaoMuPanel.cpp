/*
 * Takes a recruit pull from the button to its result. A click goes through PullOne or PullTen to
 * Pull, which sends the packet and blocks further pulls with ifClick. On the reply, ShowResult
 * opens the reward panel of a single pull at once, while a ten pull plays a show that
 * ShowShiLianResult ends by timer, by skipping or on leaving. While the reply is awaited,
 * HeroFirstGetManager holds its reveals back, and the code that ends the wait releases them or
 * takes them over. A non-empty shilianDrop means that the show is running.
 */
#include "client/bag/recruit/ZhaoMuPanel.h"

#include "client/bag/recruit/RecruitRules.h"
#include "client/bag/recruit/ZHaoMuRewardPanel.h"
#include "client/bag/recruit/ZhaoMuRewardTenPanel.h"
#include "client/core/TimeLine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/TipTypeDefine.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/tweens/TweenController.h"
#include "engine/figure/Figure.h"

namespace {
constexpr int GuidePanel = static_cast<int>(PANEL_ID::ZhaoMuPanel);
constexpr int SinglePullTip = 22, PullAgainTip = 116;
constexpr int Essence = 50, EventEssence = 65;
constexpr float ShowSeconds = 4.9f, SkipAfterSeconds = 2;
constexpr int OtherSingle = 3, OtherTen = 4;  // a reply may name its kind so, too

bool Seen(int tip) { return Data().openSystemModel->openBtns->Contains(tip); }

// Looks at the first reward only, and an empty list counts as no hero.
bool BeginsWithHero(const std::string& drops) {
    std::vector<Reward> rewards = Reward::ParseAll(drops);
    return !rewards.empty() && rewards.front().type == ResourceType::DROP_HERO;
}
}

// Shared by all instances, so a panel opened anew still knows that a pull is unanswered.
OpenRequest ZhaoMuPanel::request;

void ZhaoMuPanel::OnStart() {
    AddRoleResPanel(1);
    OnClick(Bind(this, &ZhaoMuPanel::BtnClick), btnInfo, btnOneRmb, btnTenRmb, btnSkip);
    listening.Add(Opcodes::RESPONSE_CHOUJIANG, Bind(this, &ZhaoMuPanel::UpdateView));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &ZhaoMuPanel::ShowResult));
    listening.Add(Opcodes::RESPONSE_ACTIVEXUEJING, Bind(this, &ZhaoMuPanel::UpdateView));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &ZhaoMuPanel::OnPackage));
    listening.Add(Opcodes::RESPONSE_OPENSYSTEM, Bind(this, &ZhaoMuPanel::OnGuideTip));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &ZhaoMuPanel::OnLoggedIn));
    UpdateView({});
    OnPackage({});
    guideTip22->CheckActive();
    OfferTutorialTen();
    btnSkip->Active(false);
    // A pull sent by an earlier panel may still be open. This one takes over the waiting and
    // blocks new pulls meanwhile.
    if (request.IsOpen()) AwaitReply();
    for (const Ref<Node>& button : {btnOneRmb, btnTenRmb, btnCloseBg})
        GuideManager::Instance()->AddGuideBtns(GuidePanel, button);
}

/// Who leaves during the show sees its heroes at once; who leaves before the reply gets them in the common popup.
void ZhaoMuPanel::RemovePanel() {
    if (!shilianDrop.empty()) ShowShiLianResult({});
    OnLost({});
}

void ZhaoMuPanel::Remove() {
    listening.RemoveAll();
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, 1);
    guideTip117->ClickTip();
}

void ZhaoMuPanel::OnFrame() {
    // Asked on each frame, since the single pull becomes free by the passing of time alone.
    bool free = RecruitRules::SingleIsFree();
    imgTip->Active(free);
    imgMianFei->Active(free);
    txtGengXin->Active(!free);
    txtOneRmb->GetNode()->Active(!free);
}

void ZhaoMuPanel::UpdateView(Value) {
    txtXueJing->SetText(Tr("jiuguan0004", RecruitRules::InEssenceEvent() ? EventEssence : Essence));
    int discount = RecruitRules::Discount();
    groupSale->Active(discount >= 1);
    if (txtSale && discount >= 1) txtSale->SetText("-" + std::to_string(discount) + "%");
    txtOneRmb->SetText(std::to_string(RecruitRules::Price(RecruitRules::Single)));
    // The tutorial's ten pull is free, so the label shows 0 as long as guideTip65 is active.
    txtTenRmb->SetText(std::to_string(guideTip65->active ? 0 : RecruitRules::TenCost()));
}

void ZhaoMuPanel::OnPackage(Value) { RecruitRules::ShowInvitations(txtItemNum, txtTenRmb); }

void ZhaoMuPanel::OnGuideTip(Value) {
    if (Seen(PullAgainTip)) guideTip117->CheckActive();
}

void ZhaoMuPanel::OfferTutorialTen() {
    if (Seen(SinglePullTip) && Data().choujiangVo->tenRmbExp == 0) guideTip65->CheckActive();
    // Redraws after CheckActive, because an active guideTip65 turns the price of the ten pull into
    // 0.
    UpdateView({});
}

/// A pull that went down with the old link is over, and must not cost the player his free ten.
void ZhaoMuPanel::OnLoggedIn(Value) {
    request.Close();
    // Pulling is allowed again unless a show still runs; in that case ShowShiLianResult lifts the
    // block at its end.
    ifClick = !shilianDrop.empty();
    OfferTutorialTen();
}

void ZhaoMuPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::BoxShowPanel);
    else if (clicked == btnOneRmb) PullOne();
    else if (clicked == btnTenRmb) PullTen();
    else if (clicked == btnSkip) ShowShiLianResult({});
}

void ZhaoMuPanel::PullOne() {
    guideTip22->ClickTip();
    bool free = RecruitRules::SingleIsFree();
    if (!free && Data().roleVo->rmb < RecruitRules::Price(RecruitRules::Single)) return Tip(Tr("diwupi0107"));
    // Reported only when the pull was sent and had to be paid for. Pull returns false while
    // another one is under way.
    if (Pull(RecruitRules::Single) && !free) RecruitRules::ReportPurchase(RecruitRules::Single);
}

void ZhaoMuPanel::PullTen() {
    // The single pull has to come first: the ten pull is refused until PullOne has clicked its tip
    // away.
    if (guideTip22->active) return Tip(Tr("dishipi0180"));
    if (guideTip65->active) {
        // The tutorial pull has no price check and no purchase report. The tip goes only when the
        // pull was sent, so a blocked click keeps the free ten.
        if (Pull(RecruitRules::Ten)) guideTip65->ClickTip();
        return;
    }
    if (Data().roleVo->rmb < RecruitRules::TenCost()) return Tip(Tr("diwupi0107"));
    if (Pull(RecruitRules::Ten)) RecruitRules::ReportPurchase(RecruitRules::Ten);
}

// Returns whether the packet was sent. AwaitReply sets ifClick, so a second click before the reply
// stops at the first line.
bool ZhaoMuPanel::Pull(int kind) {
    if (ifClick) return false;
    Send<ChouJiangPacket>(kind);
    request.Open();
    AwaitReply();
    return true;
}

void ZhaoMuPanel::AwaitReply() {
    ifClick = true;
    request.Follow(Bind(this, &ZhaoMuPanel::OnLost));
    // From here on the manager holds new heroes back. OnLost releases them, and ShowResult either
    // shows them or takes them over.
    HeroFirstGetManager::Instance()->delayStart = true;
}

/// Heroes that came from elsewhere meanwhile wait for the pull's show, which will not come.
void ZhaoMuPanel::OnLost(Value) {
    ifClick = false;
    HeroFirstGetManager::Instance()->Release();
}

void ZhaoMuPanel::ShowResult(Value) {
    // Runs before the check of requestId, so replies to other requests refresh the tutorial offer
    // as well.
    OfferTutorialTen();
    Ref<ResponseSuccessData> reply = Data().tipData;
    if (reply->requestId != Opcodes::REQUEST_CHOUJIANG) return;

    request.Close();
    Ref<HeroFirstGetManager> reveals = HeroFirstGetManager::Instance();
    reveals->delayStart = false;
    // Another success type gives kind 0, which matches no pull and ends with the held reveals
    // being shown.
    int kind = reply->successType == TipTypeDefine::GET_REWARD ? reply->param1 : 0;
    // Returns with ifClick still set, so no pull can start during the show; ShowShiLianResult
    // clears it.
    if (kind == RecruitRules::Ten || kind == OtherTen) return PlayShow(reply->param2);
    ifClick = false;

    if ((kind == RecruitRules::Single || kind == OtherSingle) && BeginsWithHero(reply->param2)) {
        reveals->RemoveDelays();  // a single pull reveals its hero anyway
        if (auto result = Panels().Open<ZHaoMuRewardPanel>()) result->Create(reply->param2);
    } else {
        reveals->ShowDelayHeroFirstGetPanel();
    }
}

void ZhaoMuPanel::PlayShow(std::string drops) {
    // Taken out of the manager's queue and kept for the results panel, which gets them together
    // with the drops.
    resultHeros = HeroFirstGetManager::Instance()->RemoveDelays();
    anim->Play("10lianchou", false);
    anim->Queue("xunhuan", true);
    Make("Effects/ZhaoMuPanel/NEW/10lianchou", tsEft);
    shilianDrop = drops;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZhaoMuPanel::ShowShiLianResult), ShowSeconds, {}, GetNode());
    // The skip button comes after 2 seconds and the show ends by itself at 4.9, which leaves 2.9
    // seconds for skipping.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZhaoMuPanel::ShowTiaoGuo), SkipAfterSeconds, {}, GetNode());
    tc->PlayForward();
}

void ZhaoMuPanel::ShowTiaoGuo(Value) { btnSkip->Active(true); }

void ZhaoMuPanel::ShowShiLianResult(Value) {
    // Skipping or leaving can come before the timer, which would otherwise open the results a
    // second time, with shilianDrop already empty.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ZhaoMuPanel::ShowShiLianResult));
    btnSkip->Active(false);
    tc->PlayReverse();
    if (auto results = Panels().Open<ZhaoMuRewardTenPanel>()) results->Create(shilianDrop, resultHeros);
    // Cleared only after the results panel has been given the drops. From now on RemovePanel sees
    // no show to finish.
    shilianDrop.clear();
    ifClick = false;
    anim->Play("xunhuan", true);
    Tools::ClearTransFormChild(tsEft);
}
