/*
 * Runs one exploration slot through its states: idle, away and finished, told apart by startTime
 * and the server clock. Show takes the present slot from the model, draws the party and turns on
 * ifFrame; OnFrame then calls FrameTime, which sets the buttons and the growing yield until the
 * trip is finished. While idle, the party comes from Parties; once away, members and power come
 * from the slot itself. Start and Collect send the requests, and the next answer ends their wait
 * through Show.
 */
#include "client/pve/explore/TanSuoBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticTanSuoPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/LaoQuVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/pve/explore/Parties.h"
#include "client/pve/explore/TanSuoCell.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

#include <cmath>

namespace {
/// Nobody can be called back sooner.
constexpr int64_t LeastSeconds = 60;

// An absent table row is replaced by a new object, so the callers need no null test.
Ref<StaticTanSuoVo> Rates() {
    Ref<StaticTanSuoVo> row = Tables().staticTanSuoPool->GetStaticDataVo();
    return row ? row : New<StaticTanSuoVo>();
}

/// The talent counts in whole hundreds only.
float GoldFactor() { return static_cast<float>(1 + Data().tianfuModel->tansuo_jinbi_percent / 100); }

// Cuts off the fraction and turns a negative amount into 0.
int64_t Whole(float amount) { return std::max<int64_t>(Number::ToLong(std::floor(amount)), 0); }
}

// One for all bars, so while one slot is being collected the others cannot send either.
OpenRequest TanSuoBar::collecting;

void TanSuoBar::OnCreate() {
    btnStartCollider = btnStart->Get<TouchArea>();
    OnClick(Bind(this, &TanSuoBar::BtnClick), btnStart, btnGet, btnGetNow, imgMask);
    listening.Add(Opcodes::RESPONSE_TANSUO, Bind(this, &TanSuoBar::Show));
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &TanSuoBar::ChangeParty));
    listening.Add(GameEventTypeDefine::UpdateTanSuoPt, Bind(this, &TanSuoBar::ShowDots));
}

void TanSuoBar::Remove() { listening.RemoveAll(); }

void TanSuoBar::Create(Value slot) {
    tanSuoVo = slot.As<TanSuoVo>();
    groupId = tanSuoVo->id;
    Show({});
}

void TanSuoBar::Show(Value) {
    // A relink replaces the model and its slots.
    if (Ref<TanSuoVo> present = Data().tansuoModel->GetVo(groupId)) tanSuoVo = present;
    if (!tanSuoVo) return;
    starting.Close();
    collecting.Close();
    open = Parties::IsUnlocked(groupId);
    imgJieSuo->SetText(Parties::LockedText(groupId));
    imgJieSuo->GetNode()->Active(!open);
    imgMask->Active(!open);
    groupInfo->Active(open);
    // Slot 1 is called A, slot 2 B, and so on.
    imgName->SetText(Tr("tansuo0001", std::string(1, static_cast<char>('A' + groupId - 1))));
    ShowParty();
    // A finished trip or a collection has stopped the frame updates, so each answer has to start
    // them again.
    ifFrame = true;
    FrameTime();
}

void TanSuoBar::ShowParty() {
    bool idle = tanSuoVo->startTime == 0;
    Ref<List<int>> members = idle ? Parties::IndexesOf(groupId) : tanSuoVo->heroIndexs;
    // Cells beyond the last member get Nobody, which clears a hero shown there before.
    for (int i = 0; i < heroIcons->Count(); ++i)
        heroIcons->At(i)->Create(groupId, i < members->Count() ? members->At(i) : TanSuoCell::Nobody);
    int64_t power = idle ? Parties::PowerOf(groupId) : tanSuoVo->zhanli;
    txtZhanLi->SetText(Number::ToText(power));
    // For a slot that is away, FrameTime draws the yield instead, since it depends on the time.
    if (idle) ShowFullYield(power);
    ShowDots({});
}

void TanSuoBar::ShowDots(Value) {
    // The dots mark empty cells of an open, idle slot, and just while some hero is free to fill
    // them.
    bool invites = open && tanSuoVo->startTime == 0 && Parties::HasFreeHero();
    for (const Ref<TanSuoCell>& cell : *heroIcons) cell->imgPt->Active(invites && !cell->heroVo);
}

void TanSuoBar::OnFrame() {
    if (btnGetting->Active() && !collecting.IsOpen()) ifFrame = true;  // the request was lost
    if (ifFrame) FrameTime();
}

void TanSuoBar::FrameTime() {
    // Times are in milliseconds and startTime 0 means idle. A trip is finished 43,200,000 ms, or
    // 12 hours, after its start.
    int64_t now = Data().GetServerTime(), away = now - tanSuoVo->startTime;
    bool idle = tanSuoVo->startTime == 0, finished = !idle && away >= Parties::Seconds * 1000,
         running = !idle && !finished;
    bool tooSoon = running && away < LeastSeconds * 1000;
    btnStart->Active(idle && open);
    btnStartCollider->Enabled(!starting.IsOpen());
    btnGetNow->Active(running);
    btnGet->Active(finished);
    btnGetting->Active(false);
    imgGaiLv->Active(idle);
    imgHuoDe->Active(!idle);
    imgPt->Active(open && !running);
    imgHui->Active(tooSoon);
    txtCountDown->GetNode()->Active(tooSoon);
    txtTime->GetNode()->Active(!idle);
    // Comes after imgHui is set, because ShowRunning reads its state to decide on the countdown.
    if (running) ShowRunning(now);
    if (!finished) return;
    txtTime->SetText(TimeText::Hours(0));
    ShowFullYield(tanSuoVo->zhanli);
    // Nothing changes after the end, so the frame updates stop until the next Show.
    ifFrame = false;
}

void TanSuoBar::ShowRunning(int64_t now) {
    // Both times are cut to whole seconds before the subtraction, so the text changes together
    // with the server clock's seconds. A start at 1,900 ms seen at 2,100 ms already counts as 1
    // second.
    int64_t seconds = now / 1000 - tanSuoVo->startTime / 1000;
    txtTime->SetText(TimeText::Hours(Parties::Seconds - seconds));
    if (imgHui->Active()) txtCountDown->SetText(Number::ToText(LeastSeconds - seconds));
    // The rates are per hour and per point of power: a rate of 2 over 30 minutes with power 1000
    // gives 2 * 30 / 60 * 1000 = 1000.
    float minutes = static_cast<float>((now - tanSuoVo->startTime) / ServerTime::Minute),
          power = static_cast<float>(tanSuoVo->zhanli);
    ShowYield(Challenge::Raised(Whole(Rates()->exp * minutes / 60 * power), Data().laoquVo->addExp),
              Whole(Rates()->gold * minutes / 60 * power * GoldFactor()));
}

void TanSuoBar::ShowFullYield(int64_t power) {
    ShowYield(Whole(Rates()->exp * Parties::Hours * static_cast<float>(power)),
              Whole(Rates()->gold * Parties::Hours * static_cast<float>(power) * GoldFactor()));
}

void TanSuoBar::ShowYield(int64_t exp, int64_t gold) {
    // Doubling comes last, on amounts already cut to whole numbers.
    int factor = Challenge::IsDoubled(Challenge::Exploration) ? 2 : 1;
    txtExp->SetText(Number::ToText(exp * factor));
    txtGold->SetText(Number::ToText(gold * factor));
}

void TanSuoBar::ChangeParty(Value hero) {
    // All bars hear this event; nowTanSuoGroup names the one slot that the hero was chosen for.
    if (Data().uiData->nowTanSuoGroup != groupId) return;
    Ref<HeroVo> joining = hero.As<HeroVo>();
    // Without a hero nothing is added, but the party is still drawn again.
    if (joining && !Parties::Of(groupId)->Contains(joining)) Parties::Of(groupId)->Add(joining);
    if (Panels().GetPanelById(PANEL_ID::HERO_NORMAL_SELECT_PANEL)) Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
    ShowParty();
    // One hero fewer may be free now, so the other bars have to renew their dots too.
    Events().CallEvent(GameEventTypeDefine::UpdateTanSuoPt, {});
}

void TanSuoBar::BtnClick(Ref<Node> clicked) {
    if (clicked == btnStart) Start();
    else if (clicked == btnGet) Collect({});
    else if (clicked == btnGetNow) Confirm(Tr("diwupi0051"), Bind(this, &TanSuoBar::Collect));
    else if (clicked == imgMask && !open) Tip(Parties::LockedText(groupId));
}

void TanSuoBar::Start() {
    Ref<List<int>> members = Parties::IndexesOf(groupId);
    if (members->IsEmpty()) return Tip(Tr("diwupi0050"));
    starting.Open();
    // Blocks a second touch at once; FrameTime keeps it blocked for as long as starting is open.
    btnStartCollider->Enabled(false);
    Send<TanSuoPacket>(groupId, TanSuoPacket::START, members);
}

void TanSuoBar::Collect(Value) {
    // Guards both ways in, the finished trip and the confirmed early return, before anything is
    // sent or hidden.
    if (!collecting.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("28_Obtain");
    Send<TanSuoPacket>(groupId, TanSuoPacket::END);
    btnGet->Active(false);
    btnGetNow->Active(false);
    btnGetting->Active(true);
    // Noted now, while tanSuoVo still holds the start of this trip.
    Data().tansuoModel->lastTanSuoTime = tanSuoVo->startTime;
    // FrameTime would hide btnGetting on the next frame and bring the other buttons back. OnFrame
    // turns it on again once collecting is no longer open.
    ifFrame = false;
}
