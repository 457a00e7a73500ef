/*
 * Edits the player's three teams in the working copies that WarTeams::CampWar() holds, apart from
 * the saved teams in ZhenYingModel. UpdateBuZhen copies saved to working, ShowView draws the
 * working copies, and taps, drags and swaps change them and redraw. On the first day the teams
 * reach the server only through Save, and sentTeams marks the wait for its answer; whichever of
 * the two possible answers comes first ends in FinishSignUp. On later days a swap is sent at once
 * and undone by a reload if refused.
 */
#include "client/campwar/ZhenYingZhanBuZhenPanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/ZhenYingZhanBuZhenCell.h"
#include "client/campwar/CampWar.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int TeamSize = 6;

bool IsSignUpDay() { return CampWar::State()->day == CampWar::SignUpDay; }

// A saved list may be shorter than a team; the missing entries read as 0, which SavedHero takes
// for an empty slot.
int EntryOf(const Ref<List<int>>& list, int slot) { return slot < list->Count() ? list->At(slot) : 0; }

/// A hero whom the player no longer owns still fights, and is shown by his template.
Ref<HeroVo> SavedHero(int index, int templateId) {
    if (index == 0) return nullptr;
    if (Ref<HeroVo> owned = Data().heroModel->GetHero(index)) return owned;
    Ref<HeroVo> gone = New<HeroVo>();
    gone->templateId = templateId;
    return gone;
}

// The two lists run in parallel: entry i of each describes slot i. All six slots are written, so
// heroes left from earlier edits disappear.
void Load(int team, const Ref<List<int>>& indexes, const Ref<List<int>>& templateIds) {
    Ref<UIDataModel::Formation> slots = WarTeams::CampWar()->Team(team);
    for (int i = 0; i < TeamSize; ++i) slots->Set(i, SavedHero(EntryOf(indexes, i), EntryOf(templateIds, i)));
}
}

void ZhenYingZhanBuZhenPanel::OpenAt(float height) {
    if (auto panel = Panels().Open<ZhenYingZhanBuZhenPanel>()) panel->PlayTween(height);
}

void ZhenYingZhanBuZhenPanel::PlayTween(float y) {
    // The target has to be set before the tween plays.
    tp->to = {0, y, 0};
    tp->PlayForward();
}

void ZhenYingZhanBuZhenPanel::OnStart() {
    OnClick(Bind(this, &ZhenYingZhanBuZhenPanel::BtnClick), btnDown1, btnDown2, btnUp2, btnUp3, btnBottom, btnTop);
    OnClick(Bind(this, &ZhenYingZhanBuZhenPanel::BtnSaveClick), btnSave);
    OnClick(Bind(this, &ZhenYingZhanBuZhenPanel::ClickStage), stage);
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &ZhenYingZhanBuZhenPanel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &ZhenYingZhanBuZhenPanel::BuZhenMove));
    listening.Add(GameEventTypeDefine::XueZhanBuZhenUpdate, Bind(this, &ZhenYingZhanBuZhenPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BUZHEN, Bind(this, &ZhenYingZhanBuZhenPanel::OnTeams));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &ZhenYingZhanBuZhenPanel::GoOn));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &ZhenYingZhanBuZhenPanel::OnResult));
    listening.Add(GameEventTypeDefine::XueZhanBuZhenCellIcon, Bind(this, &ZhenYingZhanBuZhenPanel::IconClick));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ZhenYingZhanBuZhenPanel::CloseIfSignedUp));
    // The teams are drawn at once from what the model holds.
    UpdateBuZhen({});
    // Saving belongs to the first day alone; afterwards SwapTeams sends each change itself.
    btnSave->Active(IsSignUpDay());
    txtTitle->SetText(Tr(IsSignUpDay() ? "dishipi0189" : "dishipi0218"));
}

void ZhenYingZhanBuZhenPanel::UpdateBuZhen(Value) {
    const ZhenYingModel& saved = *Data().zhenYingModel;
    // The loaded teams are the new starting order, so an earlier swap no longer counts.
    teamStr = "1#2#3";
    Load(1, saved.duiwu1, saved.id1);
    Load(2, saved.duiwu2, saved.id2);
    Load(3, saved.duiwu3, saved.id3);
    ShowView({});
}

/// A relink tells the saved teams too, but on the first day the player goes on with those that he is filling.
void ZhenYingZhanBuZhenPanel::OnTeams(Value message) {
    // Teams that arrive while the game is still loading are passed over; GoOn takes care of the
    // sheet once the start packets have ended.
    if (!Data().loadfinished) return;
    // After Save this message is the server's confirmation and not a reason to reload.
    if (sentTeams) FinishSignUp();
    else UpdateBuZhen(message);
}

void ZhenYingZhanBuZhenPanel::GoOn(Value) {
    if (!IsSignUpDay()) return UpdateBuZhen({});
    WarTeams::CampWar()->TakeBack(Slots());
    // Fetched before ShowView, which clears currentHeroVo through ClickStage; BuZhenShangZhen then
    // puts the choice back, or does nothing if there was none.
    Ref<HeroVo> placing = OwnHeroes::Current(currentHeroVo);
    ShowView({});
    BuZhenShangZhen(placing);
}

/// A change of order shows before the server agrees.
void ZhenYingZhanBuZhenPanel::OnResult(Value) {
    // Without this reset, the next teams message would be taken for a successful sign-up.
    if (WasRefused(Opcodes::REQUEST_ZHENYINGZHAN_BUZHEN)) sentTeams = false;
    // SwapTeams has already drawn the new order, so a refusal brings back the saved one.
    if (!IsSignUpDay() && WasRefused(Opcodes::REQUEST_ZHENYINGZHAN_BIWU)) UpdateBuZhen({});
}

// ---- drawing

RefList<WarSlotIcon> ZhenYingZhanBuZhenPanel::Slots() {
    return WarTeams::AllSlots(herosShouFa, herosQianPai, herosHouPai);
}

void ZhenYingZhanBuZhenPanel::ShowView(Value) {
    // Each redraw ends a pending choice and shows the hero list again.
    ClickStage(nullptr);
    const ZhenYingModel& saved = *Data().zhenYingModel;
    WarTeams::CampWar()->Show(herosShouFa, herosQianPai, herosHouPai);
    // The powers come from the saved teams, not from the working copies, so they stay hidden while
    // the player is still filling his teams.
    auto show = [](const Ref<Label>& label, int power) {
        label->SetText(std::to_string(power));
        label->GetNode()->Active(!IsSignUpDay());
    };
    show(txtZhanLi0, saved.zl1);
    show(txtZhanLi1, saved.zl2);
    show(txtZhanLi2, saved.zl3);
    ShowHeroList();
}

void ZhenYingZhanBuZhenPanel::ShowHeroList() {
    constexpr int Columns = ZhenYingZhanBuZhenBar::Columns;
    // Heroes already placed in a team aren't offered again.
    RefList<HeroVo> heroes = WarTeams::CampWar()->Others();
    heroes->Sort(SortHero);
    ListTool::RefillRows(scroller, "UI/ZhenYingZhanPanel/ZhenYingZhanBuZhenPanel/ZhenYingZhanBuZhenHeroBar",
                         InRows(heroes, Columns, WarTeams::PaddedRows(heroes->Count(), Columns)));
}

int ZhenYingZhanBuZhenPanel::SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2) { return HeroOrder::BestFirst(h1, h2); }

// ---- filling the teams

void ZhenYingZhanBuZhenPanel::ClickStage(Ref<Node>) {
    Events().CallEvent(GameEventTypeDefine::ClickStage, this);
    groupScroller->Active(true);
    nowSelectHero->GetNode()->Active(false);
    currentHeroVo = nullptr;
}

void ZhenYingZhanBuZhenPanel::BuZhenShangZhen(Value hero) {
    currentHeroVo = hero.As<HeroVo>();
    // A null hero only clears the choice and leaves the list in view.
    if (!currentHeroVo) return;
    groupScroller->Active(false);
    nowSelectHero->GetNode()->Active(true);
    nowSelectHero->Create(currentHeroVo);
}

void ZhenYingZhanBuZhenPanel::IconClick(Value icon) {
    Ref<WarSlotIcon> slot = icon.As<ZhenYingZhanBuZhenCellIcon>();
    // The event reaches every listener, so an icon that isn't one of this sheet's slots is
    // ignored.
    if (!slot || !Slots()->Contains(slot)) return;
    // The main role can't be tapped out of his slot.
    if (slot->nowHero && slot->nowHero->isMainRole) return Tip(Tr("diqipi0026"));
    // ShowView afterwards drops the choice, so each placing needs a new one.
    WarTeams::CampWar()->Put(slot, currentHeroVo);
    ShowView({});
}

void ZhenYingZhanBuZhenPanel::BuZhenMove(Value icon) {
    if (WarTeams::CampWar()->Drop(icon.As<ZhenYingZhanBuZhenCellIcon>(), Slots())) ShowView({});
}

void ZhenYingZhanBuZhenPanel::BtnSaveClick(Ref<Node>) {
    if (!saving.IsOpen()) Confirm(Tr("dishipi0190") + " ", Bind(this, &ZhenYingZhanBuZhenPanel::Save));
}

void ZhenYingZhanBuZhenPanel::Save(Value) {
    Ref<WarTeams> teams = WarTeams::CampWar();
    Send<ZhenYingBuZhenPacket>(teams->Indexes(1), teams->Indexes(2), teams->Indexes(3));
    saving.Open();
    // From here on a teams message, or a state with baoming set, counts as the answer.
    sentTeams = true;
}

void ZhenYingZhanBuZhenPanel::CloseIfSignedUp(Value) {
    // A state that doesn't yet show the sign-up leaves the sheet waiting.
    if (sentTeams && CampWar::State()->baoming) FinishSignUp();
}

void ZhenYingZhanBuZhenPanel::FinishSignUp() {
    // Cleared before the state is requested: its answer comes back to CloseIfSignedUp, which would
    // otherwise finish a second time.
    sentTeams = false;
    CampWar::AskForState();
    Tip(Tr("dishiyipi0076"));
    Panels().DestroyInt(intPanelId);
}

// ---- their order

void ZhenYingZhanBuZhenPanel::BtnClick(Ref<Node> clicked) {
    // Moving team 1 down and moving team 2 up are the same swap, so the buttons work in pairs.
    if (clicked == btnDown1 || clicked == btnUp2) SwapTeams(1, 2, "2#1#3");
    else if (clicked == btnDown2 || clicked == btnUp3) SwapTeams(2, 3, "1#3#2");
    else if (clicked == btnBottom || clicked == btnTop) SwapTeams(1, 3, "3#2#1");
}

// The order describes this one swap and not the sum of all: swapping teams 1 and 2 twice sends
// "2#1#3" both times, and the second restores the first order.
void ZhenYingZhanBuZhenPanel::SwapTeams(int one, int other, std::string order) {
    Ref<WarTeams> teams = WarTeams::CampWar();
    WarTeams::SwapTeams(teams->Team(one), teams->Team(other));
    teamStr = order;
    ShowView({});
    // On the first day the swap stays in the working copies and goes out with Save.
    if (IsSignUpDay()) return;
    Ref<ZhenYingBiWuPacket> request = New<ZhenYingBiWuPacket>();
    request->operate = ZhenYingBiWuPacket::BAOMING;
    request->roleId = order;
    GameMain::instance->Send(request);
}
