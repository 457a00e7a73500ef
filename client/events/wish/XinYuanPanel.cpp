/*
 * Runs the draws of an event for one chosen hero: shows what a draw costs, sends it, and opens a
 * popup with the result. Event data arrives through ShowView, changes of the player's goods
 * through ShowCosts, and the answer to a draw through ShowResult. The static request outlives the
 * panel, so a draw sent before closing is picked up again in OnStart. While it is open the draw
 * buttons are hidden and HeroFirstGetManager holds back its own reveals; each way out of that
 * state has to lift the hold.
 */
#include "client/events/wish/XinYuanPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/events/EventTool.h"
#include "client/events/wish/XinYuanLiBaoPanel.h"
#include "client/events/wish/XinYuanRewardPanel.h"
#include "client/events/wish/XinYuanSelectHeroCell.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/XinYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"

namespace {
constexpr int Voucher = 4300033, CertainVoucher = 4300034;
constexpr int CrystalsADraw = 20, CrystalDraws = 20, Guarantee = 90, Ten = 10;

int CrystalDrawsLeft() { return CrystalDraws - Data().xinYuanModel->xuejingChouQuTime; }

std::string NameAtlas() {
    switch (GameMain::instance->nowLanguage) {
        case LanguageDefine::English: return "XYHD_EN";
        case LanguageDefine::TraditionalChinese: return "XYHD_CNF";
        default: return "XYHD_CNJ";
    }
}
}

OpenRequest XinYuanPanel::request;

void XinYuanPanel::OnStart() {
    txt_units = EventTool::ShortUnits();
    EventTool::FitFontToLanguage(txtXueJingCiShu);
    OnClick(Bind(this, &XinYuanPanel::BtnClick), btnRule, btnInfo, btnStroy, btnJiangLiYiLan, btnBide, btnZhaoMuOne,
            btnZhaoMuTen, btnXinYuanLoBao);
    listening.Add(Opcodes::RESPONSE_XINYUAN, Bind(this, &XinYuanPanel::ShowView));
    listening.Add({Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_PACKAGE}, Bind(this, &XinYuanPanel::ShowCosts));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &XinYuanPanel::ShowResult));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &XinYuanPanel::OnPnClose));
    sprHeroName->SetAtlas(Cast<Atlas>(ResourceManager::instance->StartLoadResource("PicRes/XinYuan/" + NameAtlas())));

    // The draw may have been sent by an earlier instance of the panel. Following it again hides
    // the buttons and sets the hold on reveals that RemovePanel released.
    if (request.IsOpen()) AwaitResult();
    Ref<XinYuanModel> wish = Data().xinYuanModel;
    // Without a chosen hero there is nothing to show yet: the first one on offer is chosen for the
    // player, and the response to that calls ShowView.
    if (wish->IFHeroIdNatural()) ShowView({});
    else if (!wish->heroIds->IsEmpty()) Send<XinYuanPacket>(Choose, wish->heroIds->First());
}

void XinYuanPanel::RemovePanel() {
    // With the panel gone its ShowResult can't lift the hold on hero reveals, so it is lifted
    // here. The request itself stays open for the next instance.
    if (request.IsOpen()) HeroFirstGetManager::Instance()->Release();
}

void XinYuanPanel::Remove() {
    // The UI manager can be gone by the time the panel is removed; then there are no popups to
    // close either.
    if (!UIManager::instance) return;
    for (PANEL_ID popup : {PANEL_ID::XinYuanLiBaoPanel, PANEL_ID::XinYuanSelectPanel, PANEL_ID::XinYuanShowPanel,
                           PANEL_ID::XinYuanRulePanel})
        Panels().Destroy(popup);
}

void XinYuanPanel::ShowView(Value) {
    const XinYuanModel& wish = *Data().xinYuanModel;
    const int64_t left = wish.endTime - Data().GetServerTime();
    // The event is over once no time is left, and the panel closes itself before anything is
    // drawn.
    if (left < 1) return Panels().Destroy(PANEL_ID::XinYuanPanel);
    txtShengYuTime->SetText("[b698ff]" + Tr("fenhang0344") + "[-][44FFD0]  " + EventTool::TimeLeft(left, txt_units) +
                            "[-]");
    // Counts down from 90: after 30 draws without success it shows 60.
    txtXuYaoBaoDi->SetText(Number::ToText(Guarantee - wish.chouQuShiBai));
    txtXueJingCiShu->SetText("[bfb7eb]" + Tr("fenhang0375") + "[-][44FFD0] " + Number::ToText(CrystalDrawsLeft()) +
                             "[-]");
    ShowHero();
    ShowCosts({});
    ShowDrawButtons();
}

void XinYuanPanel::ShowHero() {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(Data().xinYuanModel->heroId);
    // This runs at each event message, so an unchanged hero returns early and his figure is not
    // built anew. The cells below are redrawn only when the hero changes, too.
    if (!hero || hero == staticHeroVo) return;
    staticHeroVo = hero;
    sprHeroName->SpriteName(hero->icon);
    sprHeroName->MakePixelPerfect();
    // Both places are emptied, since the hero before may have used the other one.
    Tools::ClearTransFormChild(tsHero);
    Tools::ClearTransFormChild(tsLiHui);
    groupLiHui->Active(hero->blLiHui);
    groupHero->Active(!hero->blLiHui);
    if (hero->blLiHui) HeroLook::MakeBigArt(tsLiHui, hero);
    else HeroLook::MakeFigure(tsHero, hero->templeteId, 0, 1)->ChangeAnimate("Attack02");
    for (const Ref<XinYuanSelectHeroCell>& cell : *cells) cell->ShowView();
}

void XinYuanPanel::ShowCosts(Value) {
    const bool free = Data().xinYuanModel->ifFree;
    imgMianFei->Active(free);
    couldDan = ShowCost(1, free, txtXueJingOne, txtXinYuanJuanO);
    // A free draw covers a single draw only, so ten are always reckoned at full price.
    couldTen = ShowCost(Ten, false, txtXueJingTen, txtXinYuanJuanT);
    const int certain = EventTool::Held(CertainVoucher);
    txtBiDeJuan->SetText(OutOf(certain, 1));
    txtBiDeJuan->TextColor(certain < 1 ? colorR : colorG);
}

// Crystals count only while enough crystal draws are left for the whole batch. With 150 crystals,
// 20 draws left and 3 vouchers, one draw costs 20 and is payable in crystals; ten cost 200,
// neither means suffices, and the crystal label shows the shortage in red.
bool XinYuanPanel::ShowCost(int draws, bool free, Ref<Label> crystalLabel, Ref<Label> voucherLabel) {
    const int crystals = Data().roleVo->xuejing, vouchers = EventTool::Held(Voucher), price = CrystalsADraw * draws;
    const bool hasCrystals = crystals >= price, hasVouchers = vouchers >= draws, allowed = CrystalDrawsLeft() >= draws;
    const bool payable = free || hasVouchers || (hasCrystals && allowed);
    // Chooses the label, not the payment. Crystals come first, vouchers step in when crystals are
    // short or their draws used up, and crystals are shown again if both fall short. With 200
    // crystals, 5 draws left and 4 vouchers, ten draws show the vouchers in red.
    const bool inVouchers = hasCrystals ? !allowed : hasVouchers;
    crystalLabel->SetText(OutOf(crystals, price));
    voucherLabel->SetText(OutOf(vouchers, draws));
    crystalLabel->GetNode()->Active(!free && !inVouchers);
    voucherLabel->GetNode()->Active(!free && inVouchers);
    for (const Ref<Label>& label : {crystalLabel, voucherLabel}) label->TextColor(payable ? colorG : colorR);
    return payable;
}

void XinYuanPanel::ShowDrawButtons() {
    for (const Ref<Node>& button : {btnBide, btnZhaoMuOne, btnZhaoMuTen}) button->Active(!request.IsOpen());
}

void XinYuanPanel::BtnClick(Ref<Node> clicked) {
    // Until a hero is chosen no button does anything, so staticHeroVo is not needed before
    // ShowHero had its chance to set it.
    if (!Data().xinYuanModel->IFHeroIdNatural()) return;
    // The order of the branches matters. A draw button whose draw can't be paid fails its
    // condition and falls through to the offer of packs, so a new button needs a branch of its own
    // before that one. The story button is told apart there to keep it from ending up with the
    // packs.
    if (clicked == btnRule) Panels().Create(PANEL_ID::XinYuanRulePanel);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::XinYuanSelectPanel);
    else if (clicked == btnJiangLiYiLan) Panels().Create(PANEL_ID::XinYuanShowPanel);
    else if (clicked == btnXinYuanLoBao) OfferPacks(false);
    else if (clicked == btnZhaoMuOne && couldDan) SendDraw(DrawOne);
    else if (clicked == btnZhaoMuTen && couldTen) SendDraw(DrawTen);
    else if (clicked == btnBide && EventTool::Held(CertainVoucher) >= 1)
        Confirm(Tr("fenhang0380"), Bind(this, &XinYuanPanel::SendDraw), DrawCertain);
    else if (clicked != btnStroy) OfferPacks(true);
    else Shortcuts::OpenStory(staticHeroVo);
}

void XinYuanPanel::OfferPacks(bool lacking) {
    if (auto packs = Panels().Open<XinYuanLiBaoPanel>()) packs->Create(lacking);
}

// Takes a Value because the confirmation of the certain draw hands the operation back that way.
// The request must be opened before AwaitResult, which hides the buttons according to its state.
void XinYuanPanel::SendDraw(Value operate) {
    request.Open();
    AwaitResult();
    Send<XinYuanPacket>(operate.Convert<int>());
}

void XinYuanPanel::AwaitResult() {
    HeroFirstGetManager::Instance()->delayStart = true;  // the result popups reveal the heroes themselves
    // StopDrawing is the way out for a draw that brings no result; ShowResult handles the one that
    // does.
    request.Follow(Bind(this, &XinYuanPanel::StopDrawing));
    ShowDrawButtons();
}

/// Refused or lost: nobody else will reveal the heroes that came from elsewhere meanwhile.
void XinYuanPanel::StopDrawing(Value) {
    HeroFirstGetManager::Instance()->Release();
    ShowDrawButtons();
}

void XinYuanPanel::ShowResult(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    // The same message answers other requests as well; those must not close this draw.
    if (result.successType != 1 || result.requestId != Opcodes::REQUEST_XINYUAN) return;
    request.Close();
    ShowDrawButtons();
    HeroFirstGetManager::Instance()->delayStart = false;
    // The heroes held back during the draw are taken from the manager, so that it does not reveal
    // them a second time. They are kept for the check in OnPnClose.
    resultHeros = HeroFirstGetManager::Instance()->RemoveDelays();
    // The entries are joined by "#". Ten or more go to the popup with cards, fewer to the single
    // one, which shows just the first entry.
    if (Text::Split(result.param2, "#").size() < Ten) {
        if (auto one = Panels().Open<XinYuanRewardPanel>()) one->Create(result.param2);
    } else if (auto ten = Panels().Open<XinYuanRewardTenPanel>()) {
        ten->Create(result.param2);
    }
}

// The event comes for other panels too, among them the hero reveals, so only the two result popups
// pass. Waiting for them keeps the pack trigger from cutting into the show.
void XinYuanPanel::OnPnClose(Value panel) {
    constexpr int QualitySS = 5;
    if (!panel.As<XinYuanRewardPanel>() && !panel.As<XinYuanRewardTenPanel>()) return;
    // Only a quality of 6 or more among the new heroes sets it off; a hero the manager did not
    // hold back does not count.
    if (Any(resultHeros, [](const Ref<StaticHeroVo>& hero) { return hero->color > QualitySS; }))
        Data().xinYuanModel->ChuFaXinYuanLiBao();
}
