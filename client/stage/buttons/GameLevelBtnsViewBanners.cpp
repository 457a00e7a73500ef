/*
 * Keeps the banners of gift packs, wishes and videos in step with the models and the server time.
 * Each pack family has a row in packBanners that ties its node, countdown label, end time and
 * panel together, so one loop in OnFrame serves them all. Server messages lead to ShowChuFaLiBao,
 * which stores the end times through ShowUntil and opens new offers. An offer that has to wait
 * leaves offerWaits set, and OnFrame tries again when the way is free. A change in the banners
 * ends in ResetLiBaoPos, which lays out the carousel.
 */
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/XinYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/giftpack/XianShiLiBaoPanel.h"
#include "client/stage/StageRules.h"
#include "client/stage/buttons/AdComponent.h"
#include "client/stage/buttons/GameLevelBtnFit.h"
#include "client/stage/buttons/GameLevelBtnsView.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/TapShield.h"
#include "client/ui/audio/AudioManager.h"

namespace {
using View = GameLevelBtnsView;

// Holds member pointers, so the table needs no view to exist: view.*pack.end is the field of
// whichever view is passed.
struct PackBanner {
    Ref<Node> View::*banner;
    Ref<Label> View::*countdown;
    int64_t View::*end;
    PANEL_ID panel;
};
const PackBanner packBanners[] = {
    {&View::btnXianShiLiBao, &View::txtXianShiLiBao, &View::chufalibaoTargetTime, PANEL_ID::XianShiLiBaoPanel},
    {&View::btnZhengYiLiBao, &View::txtZhengYiLiBao, &View::zhengyilibaoTargetTime, PANEL_ID::ZhengYiLiBaoPanel},
    {&View::btnShenQiLiBao, &View::txtShenQiLiBao, &View::shenqilibaoTargetTime, PANEL_ID::ShenQiLiBaoPanel},
    {&View::btnJueXingLiBao, &View::txtJueXingLiBao, &View::juexinglibaoTargetTime, PANEL_ID::JueXingLiBaoPanel},
    {&View::btnMeiZhouLiBao, &View::txtMeiZhouLiBao, &View::meizhoulibaoTargetTime, PANEL_ID::MeiZhouLiBaoPanel},
    {&View::btnZhuangBeiLiBao, &View::txtZhuangBeiLiBao, &View::zhuangbeilibaoTargetTime,
     PANEL_ID::ZhuangBeiLiBaoPanel},
    {&View::btnHuoDongHuoBanLiBao, &View::txtHuoDongHuoBanLiBao, &View::huodonghuobanlibaoTargetTime,
     PANEL_ID::HuoDongHuoBanLiBaoPanel},
    {&View::btnHuoDongShenQiLiBao, &View::txtHuoDongShenQiLiBao, &View::huodongshenqilibaoTargetTime,
     PANEL_ID::HuoDongShenQiLiBaoPanel},
    {&View::btnHuoDongJueXingLiBao, &View::txtHuoDongJueXingLiBao, &View::huodongjuexinglibaoTargetTime,
     PANEL_ID::HuoDongJueXingLiBaoPanel},
    {&View::btnSSLiBao, &View::txtSSLiBao, &View::sslibaoTargetTime, PANEL_ID::SSLiBaoPanel},
    {&View::btnSSsuiJiLiBao, &View::txtSSsuiJiLiBao, &View::ssSuiJilibaoTargetTime, PANEL_ID::SSsuiJiLiBaoPanel},
};

constexpr int EventPackStage = 205;
constexpr int VideosADay = 5;

ChuFaLiBaoModel& Packs() { return *Data().chuFaLiBaoModel; }

// The panel must have a row in packBanners, as the search result is used directly. An end of 0
// hides the banner.
void ShowUntil(View& view, PANEL_ID panel, int64_t end) {
    const PackBanner& pack = *std::ranges::find(packBanners, panel, &PackBanner::panel);
    view.*pack.end = end;
    (view.*pack.banner)->Active(end > 0);
}

/// An offer that opens by itself waits until the guide has spoken and the player has seen what he won.
bool MustWait() { return GuideManager::Instance()->nowGuideVo || Panels().GetPanelById(PANEL_ID::BattleResultPanel); }
bool MayOpen(View& view) {
    view.offerWaits = MustWait();
    return !view.offerWaits;
}

/// Shows a family's banner until `end`, and opens its panel once if the offer is new.
void Offer(View& view, PANEL_ID panel, int64_t end, bool& isNew) {
    ShowUntil(view, panel, end);
    // MayOpen stands last because it writes offerWaits: an offer that is over or already seen must
    // not ask for another try. The flag is cleared only below, so a waiting offer stays new.
    if (end <= 0 || !isNew || !MayOpen(view)) return;
    isNew = false;
    AudioManager::instance->PlayYinXiao("huodongtanchu");
    TapShield::Cover(Panels().Create(panel));
}

/// The newest time-limited pack that runs and was not bought.
Ref<StaticChuFaLiBaoVo> LimitedPack() {
    int id = Packs().GetShowLiBaoId();
    return id < 0 ? nullptr : Tables().staticChuFaLiBaoPool->GetStaticDataVo(id);
}

// progressingIDs and startTimes run in parallel, so the place in one is the place in the other.
// The duration is multiplied to match the start times: a start of 1000000 and a duration of 60 end
// at 1060000. No pack, or one not in progress, gives 0.
int64_t EndOf(const Ref<StaticChuFaLiBaoVo>& pack) {
    int place = pack ? Packs().progressingIDs->IndexOf(pack->id) : -1;
    return place < 0 ? 0 : Packs().startTimes->At(place) + pack->duration * 1000;
}
}

void GameLevelBtnsView::StartBanners() {
    Listener::Click click = Bind(this, &GameLevelBtnsView::BtnClick);
    for (const PackBanner& pack : packBanners) OnClick(click, this->*pack.banner);
    OnClick(click, btnXinYuanHuoDong, btnGuangGao);
    listening.Add({Opcodes::RESPONSE_CHUFALIBAO, Opcodes::RESPONSE_CHONGZHI},
                  Bind(this, &GameLevelBtnsView::ShowChuFaLiBao));
    listening.Add(Opcodes::RESPONSE_XINYUAN, Bind(this, &GameLevelBtnsView::OnXinYuan));
    listening.Add(Opcodes::RESPONSE_GUANGGAO, Bind(this, &GameLevelBtnsView::OnGuangGao));
    // Comes after the listeners, since it can raise the very event that ShowChuFaLiBao answers.
    CheckChuFaLiBao();
    OnXinYuan({});
    OnGuangGao({});
}

void GameLevelBtnsView::BannerClick(Ref<Node> clicked) {
    // This panel has to be given its pack, so it is not simply created from the table. A click
    // after the end opens nothing.
    if (clicked == btnXianShiLiBao) {
        OpenXianShiLiBao();
        return;
    }
    for (const PackBanner& pack : packBanners)
        if (clicked == this->*pack.banner) Panels().Create(pack.panel);
}

// A filled carousel puts the folding row at 447, an empty one at 550.
void GameLevelBtnsView::ResetLiBaoPos() { btnFit->SetStartY(adComponent->Show() > 0 ? 447 : 550); }

void GameLevelBtnsView::OnFrame() {
    int64_t now = Data().GetServerTime();
    bool changed = false;
    for (const PackBanner& pack : packBanners) {
        // An end of 0 is never ahead of the clock, so families without an offer stay hidden.
        // Comparing with the old state before overwriting it lets the layout run only on a change,
        // not in each frame.
        bool runs = now < this->*pack.end;
        changed |= runs != (this->*pack.banner)->Active();
        (this->*pack.banner)->Active(runs);
        if (runs) (this->*pack.countdown)->SetText(AITool::GetCountDownString2(this->*pack.end));
    }
    if (changed) ResetLiBaoPos();
    if (offerWaits && !MustWait()) ShowChuFaLiBao({});

    bool wishes = Data().xinYuanModel->IfShowXinYuanHuoDong();
    if (wishes != btnXinYuanHuoDong->Active()) OnXinYuan({});
    if (wishes) txtXinYuan->SetText(AITool::GetCountDownString2(Data().xinYuanModel->endTime));
}

// ---- gift packs

/// The model tells of a new event pack by itself.
void GameLevelBtnsView::CheckChuFaLiBao() {
    if (!Packs().CheckHuoDongLiBao()) Events().CallEvent(Opcodes::RESPONSE_CHUFALIBAO, Value());
}

void GameLevelBtnsView::ShowChuFaLiBao(Value) {
    ChuFaLiBaoModel& packs = Packs();
    // Cleared first: if no offer asks again, a flag left set would make OnFrame call this in every
    // frame.
    offerWaits = false;
    Offer(*this, PANEL_ID::SSLiBaoPanel, packs.GetSSLiBaoTime(), packs.showSSLiBao);
    Offer(*this, PANEL_ID::SSsuiJiLiBaoPanel, packs.GetssSuiJiLiBaoTime(), packs.showSSsuiJiLiBao);
    ShowXianShiLiBao();
    Offer(*this, PANEL_ID::ZhengYiLiBaoPanel, packs.zhengyiIDs->IsEmpty() ? 0 : packs.GetZhengYiLiBaoTime(),
          packs.showZhengYiLiBaoPanel);
    Offer(*this, PANEL_ID::ZhuangBeiLiBaoPanel, packs.zhuangbeiIDs->IsEmpty() ? 0 : packs.GetZhuangBeiLiBaoTime(),
          packs.showZhuangBeiLiBaoPanel);
    ShowHuoDongLiBao();
    ResetLiBaoPos();
}

void GameLevelBtnsView::ShowXianShiLiBao() {
    ShowUntil(*this, PANEL_ID::XianShiLiBaoPanel, EndOf(LimitedPack()));
    // The test that opens the panel comes last, and the pack stays new if it fails, because the
    // flag is cleared only afterwards.
    if (!Packs().showChuFaLiBaoPanel || !LimitedPack() || !MayOpen(*this) || !OpenXianShiLiBao()) return;
    Packs().showChuFaLiBaoPanel = false;
    TapShield::Cover(Panels().GetPanelById(PANEL_ID::XianShiLiBaoPanel));
    AudioManager::instance->PlayYinXiao("huodongtanchu");
}

bool GameLevelBtnsView::OpenXianShiLiBao() {
    Ref<StaticChuFaLiBaoVo> pack = LimitedPack();
    chufalibaoTargetTime = EndOf(pack);
    // A missing pack has the end 0 and leaves here too, so Create gets a real one.
    if (chufalibaoTargetTime <= Data().GetServerTime()) return false;
    if (Ref<XianShiLiBaoPanel> offer = Panels().Open<XianShiLiBaoPanel>()) offer->Create(pack);
    return true;
}

void GameLevelBtnsView::ShowHuoDongLiBao() {
    // All three are hidden first, so that a change of event or the return below leaves no old
    // banner behind.
    for (PANEL_ID look :
         {PANEL_ID::HuoDongShenQiLiBaoPanel, PANEL_ID::HuoDongJueXingLiBaoPanel, PANEL_ID::HuoDongHuoBanLiBaoPanel})
        ShowUntil(*this, look, 0);
    if (!StageRules::Reborn() && StageRules::Stage() < EventPackStage) return;
    int64_t now = Data().GetServerTime();
    if (now > Packs().libaoStartTime && now < Packs().libaoEndTime)
        Offer(*this, Packs().GetHuoDongPanelId(), Packs().libaoEndTime, Packs().showHuoDongLiBaoPanel);
}

/// The Sunday offer is not on sale; a script may call this to bring it back.
void GameLevelBtnsView::ShowMeiZhouLiBao() {
    bool runs = !Packs().meizhouIDs->IsEmpty() && Packs().IfShowMeiZhouLiBao();
    Offer(*this, PANEL_ID::MeiZhouLiBaoPanel, runs ? MyDateTime::ServerMidnight() + ServerTime::Day : 0,
          Packs().showMeiZhouLiBaoPanel);
    ResetLiBaoPos();
}

// ---- wishes and videos

void GameLevelBtnsView::OnXinYuan(Value) {
    bool runs = Data().xinYuanModel->IfShowXinYuanHuoDong();
    // Set even if the banner is already up, as the group may have changed: group 3 gives
    // BANNER_XINYUAN03.
    if (runs) xinyuanImg->SpriteName("BANNER_XINYUAN0" + Number::ToText(Data().xinYuanModel->xinyuanGroupId));
    if (runs == btnXinYuanHuoDong->Active()) return;
    btnXinYuanHuoDong->Active(runs);
    ResetLiBaoPos();
}

void GameLevelBtnsView::OnGuangGao(Value) {
    const GuangGaoModel& videos = *Data().guangGaoModel;
    // With the limit of 5, four videos seen keep the banner and the fifth removes it.
    btnGuangGao->Active(StageRules::Passed(StageRules::VideoStage) && videos.seeTimes < VideosADay);
    bool crystals = videos.numCircle > 0;
    guangGaoImg->SpriteName(crystals ? "BANNER_MIANFEIXUEJING" : "BANNER_MIANFEISSS");
    guangGaoXueJing->Active(crystals);
    guangGaoSSS->Active(!crystals);
    ResetLiBaoPos();
}
