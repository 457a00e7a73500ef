/*
 * Runs the synthesis hall: choosing a target, paying, and revealing what came out. ShowView
 * redraws from the model on each answer. Synthesise opens `request` and sends; HeChengSuccess
 * reads the hero from the answer and plays the effect, and a timer then calls ShowResult, which
 * closes `request` and opens the reveal. When that reveal closes, OnPnClose rewinds the effect and
 * may offer a gift pack.
 */
#include "client/hero/synthesis/HeroHeChengPanel.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroHeChengPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/reveal/HeChengFailPanel.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroHeChengModel.h"
#include "client/model/HeroVo.h"
#include "client/model/PackageModel.h"
#include "client/model/ParamData.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/tweens/TweenController.h"

#include <chrono>

namespace {
constexpr int SettingsRow = 1;
constexpr int Voucher = 4300028;
constexpr int FigureDepth = 1;
/// Offered one after the other, for the best heroes.
constexpr int SuccessPacks[] = {167, 168, 169};
constexpr int LeavingPackType = 2;

bool IsEnglish() { return GameMain::instance->nowLanguage == LanguageDefine::English; }

// Null for an empty list, so callers have to expect that there is no hero.
Ref<StaticHeroVo> FirstOf(const Ref<List<int>>& templates) {
    return templates->IsEmpty() ? nullptr : Tables().staticHeroPool->GetStaticDataVo(templates->First());
}

// The target is the first of the model's hero ids.
Ref<StaticHeroVo> Target() { return FirstOf(Data().heroHeChengModel->heroIds); }

/// The hero that the first entry of a reward string names.
Ref<StaticHeroVo> HeroIn(const std::string& rewards) {
    // Entries are parted by '#' and fields by '|', and the second field of the first entry is the
    // template. From "1|25|3#1|40|1" this takes "1|25|3", cuts it to "25|3" and reads 25. A string
    // without '|' or without a number there gives null.
    std::string_view entry = std::string_view(rewards).substr(0, rewards.find('#'));
    size_t bar = entry.find('|');
    if (bar == std::string_view::npos) return nullptr;
    entry.remove_prefix(bar + 1);
    int templateId = 0;
    if (!Number::TryInt(entry.substr(0, entry.find('|')), templateId)) return nullptr;
    return Tables().staticHeroPool->GetStaticDataVo(templateId);
}
}

void HeroHeChengPanel::OnStart() {
    OnClick(Bind(this, &HeroHeChengPanel::BtnClick), btnRule, btnInfo, btnChoose, btnReset, btnHeCheng, btnTiQu);
    // ShowView ignores its argument, so it serves as listener for both answers and later as
    // callback of a closing reveal.
    listening.Add({Opcodes::RESPONSE_HERO_HECHENG, Opcodes::RESPONSE_HERO_REMOVE},
                  Bind(this, &HeroHeChengPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &HeroHeChengPanel::HeChengSuccess));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &HeroHeChengPanel::OnPackage));
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &HeroHeChengPanel::OnSelectHero));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &HeroHeChengPanel::OnPnClose));
    if (IsEnglish()) txtTime->GetNode()->Position({109, 333});
    ShowView({});
}

void HeroHeChengPanel::Remove() {
    listening.RemoveAll();
    Data().chuFaLiBaoModel->showChuFaLiBaoPanel = false;
    // The tables may not be loaded when the panel goes.
    if (!Tables().staticChuFaLiBaoPool) return;
    RefList<StaticChuFaLiBaoVo> packs = Tables().staticChuFaLiBaoPool->GetStaticDataListByType(LeavingPackType);
    // Stops at the first pack that starts, so leaving brings one offer at most.
    for (const Ref<StaticChuFaLiBaoVo>& pack : *packs)
        if (GiftPacks::Start(pack->id)) break;
}

// ---- drawing

void HeroHeChengPanel::ShowView(Value) {
    Ref<StaticHeroVo> target = Target();
    // The figure is rebuilt only for a different target; otherwise each answer would restart it.
    if (target && target->templeteId != lastHeroId) ShowFigure(target);
    txtName->SetText(target ? target->heroName : "");
    txtName1->SetText(target ? target->heroName : "");
    ShowIcons();
    ShowTimeLeft();
    OnPackage({});

    staticHeroHeChengVo = Tables().staticHeroHeChengPool->GetStaticDataVo(SettingsRow);
    if (!staticHeroHeChengVo) return Log::Error("the synthesis table has no row " + std::to_string(SettingsRow));
    // Only the first drawing writes the chance. Later changes wait for ShowResult, so the label
    // does not give the outcome away while the effect is still playing. The row must be read
    // before this, since Chance uses it.
    if (std::exchange(blInit, false)) txtGaiLv->SetText(Chance());
    txtJiBan->SetText(OutOf(Data().roleVo->jiban, staticHeroHeChengVo->jibanPrice));
    txtXueJing->SetText(OutOf(Data().roleVo->xuejing, staticHeroHeChengVo->xuejingPrice));
}

void HeroHeChengPanel::ShowFigure(Ref<StaticHeroVo> target) {
    lastHeroId = target->templeteId;
    // Both places are cleared, because the last target may have used the other one.
    Tools::ClearTransFormChild(tsHero);
    Tools::ClearTransFormChild(tsLiHui);
    groupLiHui->Active(target->blLiHui);
    groupHero->Active(!target->blLiHui);
    PleaseWait->Active(!target->blLiHui);
    if (target->blLiHui) HeroLook::MakeBigArt(tsLiHui, target);
    else HeroLook::MakeFigure(tsHero, target->templeteId, 0, FigureDepth);
}

/// The first icon is the month's hero, whoever the target is.
void HeroHeChengPanel::ShowIcons() {
    Ref<HeroHeChengModel> hall = Data().heroHeChengModel;
    // The shorter of the two lists sets the limit, so a missing icon or id is never read.
    for (int i = 0; i < std::min(heroIcons->Count(), hall->heroIds->Count()); ++i)
        HeroLook::ShowTemplate(heroIcons->At(i), hall->heroIds->At(i));
    Ref<StaticHeroVo> ofMonth = FirstOf(hall->lishiHeros);
    txtNowName->SetText(ofMonth ? ofMonth->heroName : "");
    if (ofMonth) HeroLook::ShowTemplate(heroIcons->First(), ofMonth->templeteId);
}

int HeroHeChengPanel::HoursLeftInMonth(int64_t serverMillis) {
    using namespace std::chrono;
    // Milliseconds become seconds, and eight hours are added so that days and months break at
    // midnight of UTC+8, whatever the device's time zone.
    sys_seconds now{seconds(serverMillis / 1000) + hours(8)};
    year_month_day today{floor<days>(now)};
    // The first day of the next month; adding a month to December also moves the year on. At 22:30
    // on the last day 1.5 hours are left, which the floor turns into 1.
    sys_days end{(today.year() / today.month() + months(1)) / 1};
    return static_cast<int>(floor<hours>(end - now).count());
}

void HeroHeChengPanel::ShowTimeLeft() {
    int left = HoursLeftInMonth(Data().GetServerTime());
    // 50 hours give 2 days and 2 hours.
    std::string days = std::to_string(left / 24), hours = std::to_string(left % 24);
    txtTime->SetText(days + Tr("dishiyipi0003") + hours + Tr("dishiyipi0004"));
    txtTime->GetNode()->Active(!IsEnglish());
    // In English the time left is part of this sentence, so the separate label above is hidden.
    txtTimeSSS2->SetText(IsEnglish() ? "[49C3FF]This [FF0000]SSS[-] hero will leave after [-][23DD83]" + days + "d " +
                                           hours + "h.[-]"
                                     : Tr("dishiwupi0603"));
}

void HeroHeChengPanel::OnPackage(Value) {
    Ref<PackageVo> vouchers = Data().packageModel->GetItemByTemplateId(Voucher);
    if (vouchers) txtItemNum->SetText(std::to_string(vouchers->num));
    // Having vouchers shows their number in place of the two prices. Synthesise reads this
    // visibility to decide whether the prices apply, so it is more than decoration.
    txtItemNum->GetNode()->Active(static_cast<bool>(vouchers));
    txtJiBan->GetNode()->Active(!vouchers);
    txtXueJing->GetNode()->Active(!vouchers);
}

std::string HeroHeChengPanel::Chance() {
    // The model's `exp` is added to the base chance of the row: 12 and 5 give "17%". Without a row
    // the base counts as 0.
    return std::to_string(Data().heroHeChengModel->exp + (staticHeroHeChengVo ? staticHeroHeChengVo->sss : 0)) + "%";
}

// ---- the player

void HeroHeChengPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRule) Panels().Create(PANEL_ID::HeChengRulePanel);
    else if (clicked == btnChoose) ChooseTarget();
    else if (clicked == btnReset) Send<HeroHeChengPacket>(0, HeroHeChengPacket::CHONGZHI);
    else if (clicked == btnHeCheng) Synthesise();
    else if (clicked == btnTiQu) Panels().Create(PANEL_ID::HERO_TIQUJIBAN_Panel);
    else if (clicked == btnInfo && Target()) {
        Shortcuts::OpenHero(Target());
    }
}

void HeroHeChengPanel::ChooseTarget() {
    // `param1` is the position that OnSelectHero sends back with the choice, here the first.
    Data().uiData->nowSelectNormalParam->param1 = 0;
    // Marks this panel as the one that asked, since the selection event is shared with others.
    Data().uiData->nowSelectNormalHeroPanel = PANEL_ID::HeroHeChengPanel;
    Panels().Create(PANEL_ID::HeChengGuanNormalSelectHeroPanel);
}

void HeroHeChengPanel::OnSelectHero(Value hero) {
    Ref<HeroVo> chosen = hero.As<HeroVo>();
    // A choice made for another panel is ignored.
    if (!chosen || Data().uiData->nowSelectNormalHeroPanel != PANEL_ID::HeroHeChengPanel) return;
    Send<HeroHeChengPacket>(0, HeroHeChengPacket::CHANGE, Data().uiData->nowSelectNormalParam->param1,
                            chosen->templateId);
    Panels().Destroy(PANEL_ID::HeChengGuanNormalSelectHeroPanel);
}

void HeroHeChengPanel::Synthesise() {
    // An open request blocks the button from the sending until the reveal, not just until the
    // answer.
    if (!staticHeroHeChengVo || request.IsOpen()) return;
    // With vouchers on show neither price is checked.
    if (!txtItemNum->GetNode()->Active()) {
        if (Data().roleVo->jiban < staticHeroHeChengVo->jibanPrice) return Tip(Tr("diwupi0078"));
        if (Data().roleVo->xuejing < staticHeroHeChengVo->xuejingPrice) return Tip(Tr("diwupi0125"));
    }
    AudioManager::instance->PlayYinXiao("7_HeCheng");
    request.Open();
    Send<HeroHeChengPacket>(SettingsRow, HeroHeChengPacket::HECHENG);
}

// ---- the result

void HeroHeChengPanel::HeChengSuccess(Value) {
    ShowView({});
    // Other requests are answered by the same opcode; they only cause the redraw above.
    if (Data().tipData->requestId != Opcodes::REQUEST_HERO_HECHENG) return;
    Ref<StaticHeroVo> result = HeroIn(Data().tipData->param2);
    // Without a hero there will be no reveal to end the wait, so it ends here.
    if (!result) return request.Close();
    heroVo = result;
    request.Open();  // until it is revealed

    Ref<MyDictionary<std::string, Value>> report = New<MyDictionary<std::string, Value>>();
    report->Set("概率", Chance());
    report->Set("英雄", heroVo->heroName);
    GameMain::instance->analyticsManager->OnSelfEvent("合成馆", report);

    Make("Effects/HeroHeCheng/HeroHeCheng_Tex_Xiao", tsResultEft);
    tcResult->PlayForward();
    // The reveal waits `showResultTime` while the effect plays, and the hero travels with the
    // event as its argument.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HeroHeChengPanel::ShowResult), showResultTime, heroVo, GetNode());
}

void HeroHeChengPanel::ShowResult(Value hero) {
    request.Close();
    txtGaiLv->SetText(Chance());
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HeroHeChengPanel::ShowResult));
    Ref<StaticHeroVo> result = hero.As<StaticHeroVo>();
    // HeroFirstGetManager does not queue an sss hero while the wish panel is closed, nor a lesser
    // one while this panel is open. The result is therefore revealed from here.
    if (result->color >= HeroDefine::ColorSSS) HeroFirstGetManager::Instance()->ShowGetHero(result);
    else if (auto panel = Panels().Open<HeChengFailPanel>())
        panel->Create(result, Bind(this, &HeroHeChengPanel::ShowView));
}

void HeroHeChengPanel::OnPnClose(Value panel) {
    // The event comes from other panels too. HeChengFailPanel derives from this type, so a lesser
    // result rewinds the effect as well.
    Ref<HeroFirstGetPanel> reveal = panel.As<HeroFirstGetPanel>();
    if (!reveal) return;
    tcResult->PlayReverse();
    // The flag is taken down as it is read, so one new sss hero cannot bring the offer again at a
    // later closing. It is set only for a hero new to the figure hall.
    if (!std::exchange(HeroFirstGetManager::Instance()->showSSSLiBao, false)) return;
    if (!reveal->GetHeroVo() || reveal->GetHeroVo()->color < HeroDefine::ColorSSS) return;
    // Goes on to the next pack only if the one before did not start.
    for (int pack : SuccessPacks)
        if (GiftPacks::Start(pack)) break;
}
