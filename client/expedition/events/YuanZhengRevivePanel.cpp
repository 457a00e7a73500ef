/*
 * Lets one fallen hero be picked from rows of four, sends the request and plays the awakening once
 * the answer allows it. A tap on a row reaches SelectHero() through the callback stored as the
 * last value of that row, and Show() then rebuilds the list and the grey figure. The rows read the
 * panel's static selectIndex and Reviving, so both must be right before a row draws or handles a
 * tap.
 */
#include "client/expedition/events/YuanZhengRevivePanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/YuanZhengHeroCell.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

int YuanZhengRevivePanel::selectIndex = 0;
bool YuanZhengRevivePanel::Reviving = false;

namespace {
constexpr int HeroesInRow = 4;
constexpr int FigureDepth = 20;
constexpr float WakeDelay = 0.1f, FadeDelay = 6;
}

void YuanZhengReviveHeroBar::OnStart() {
    OnClick(Bind(this, &YuanZhengReviveHeroBar::BtnClick), hero0, hero1, hero2, hero3);
}

void YuanZhengReviveHeroBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    data = row;
    int place = 0;
    for (const Ref<YuanZhengHeroCell>& cell : {hero0, hero1, hero2, hero3})
        cell->Create(GridRows::At(row, place++).Convert<int>(), false, false);
    // The loop has raised place to 4, the slot after the four heroes, where the panel's Show() has
    // GridRows put SelectHero().
    func = GridRows::At(row, place).Convert<Callback<void(int)>>();
    Show();
}

void YuanZhengReviveHeroBar::Show() {
    // An empty place has index 0 and so has an empty selection; without the first test the padding
    // would be ticked.
    for (const auto& [cell, tick] : {std::pair{hero0, gou1}, {hero1, gou2}, {hero2, gou3}, {hero3, gou4}})
        tick->Active(cell->index != 0 && cell->index == YuanZhengRevivePanel::selectIndex);
}

void YuanZhengReviveHeroBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    int hero = clicked->Get<YuanZhengHeroCell>()->index;
    if (hero == 0 || !func || YuanZhengRevivePanel::Reviving) return;
    if (ExpeditionTeam::Lives(hero)) return Tip(Tr("diqipi0041"));
    Callback<void(int)> select = func;  // it fills this row anew
    select(hero);
    Show();
}

// ---- the panel

void YuanZhengRevivePanel::OnStart() {
    // The statics outlast a panel, so a choice or a lock left by an earlier one would otherwise
    // carry over.
    selectIndex = 0;
    Reviving = false;
    OnClick(Bind(this, &YuanZhengRevivePanel::BtnClick), btnRevive, heroGroup);
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengRevivePanel::OnRevive));
    Show({});
}

void YuanZhengRevivePanel::Remove() {
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::YuanZhengEventBarUpdate, this);
    // The delayed steps of OnRevive() are bound to this panel and must not fire once it is gone.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
}

int YuanZhengRevivePanel::Sort(int a, int b) { return ExpeditionTeam::Life(a) - ExpeditionTeam::Life(b); }

void YuanZhengRevivePanel::Show(Value) {
    // Sorting and padding work on a copy, which leaves the model's order alone. The padding comes
    // last so that the empty places stay behind the heroes: six heroes fill two rows, eight places
    // in all.
    Ref<List<int>> team = Data().yuanzhengModel->heroIndexs->Copy();
    team->Sort(Sort);
    team->Resize(GridRows::Needed(team->Count(), HeroesInRow) * HeroesInRow);
    scroller->Remove();
    GridRows::Add(scroller, "UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengReviveHeroBar", team, HeroesInRow, 0,
                  Bind(this, &YuanZhengRevivePanel::SelectHero));
    scroller->Init();
    ShowFigure();
}

void YuanZhengRevivePanel::ShowFigure() {
    // The field is emptied before anything else, so it stays null when nobody is selected;
    // OnRevive1() tests for that.
    if (heroView) std::exchange(heroView, nullptr)->Destroy();
    Ref<StaticHeroVo> row = ExpeditionTeam::RowOf(selectIndex);
    if (!row) return;
    heroView = HeroLook::MakeFigure(heroGroup, row->templeteId, 0, FigureDepth);
    heroView->SetGrey(true);
    heroView->Stop();
}

void YuanZhengRevivePanel::SelectHero(int index) {
    selectIndex = index == selectIndex ? 0 : index;
    Show({});
}

void YuanZhengRevivePanel::BtnClick(Ref<Node> clicked) {
    if (Reviving) return;
    if (clicked == heroGroup) return SelectHero(0);
    if (selectIndex == 0) return;
    Expedition::Ask(YuanZhengPacket::OPERATE_FUHUO, selectIndex);
    Reviving = true;
    request.Open(Bind(this, &YuanZhengRevivePanel::AskAgain));
}

// Unlocks the panel while a revival is still awaited. Otherwise Reviving stays true, and
// OnRevive() takes the next message for a success instead of closing at once.
void YuanZhengRevivePanel::AskAgain(Value) {
    if (Expedition::AwaitsRevive()) Reviving = false;
}

// Closes at once if no revival is awaited and none was requested, and unlocks the choice if the
// hero is still dead. In the remaining case Reviving stays true, so taps are ignored while the two
// timed steps run.
void YuanZhengRevivePanel::OnRevive(Value) {
    request.Close();
    if (!Expedition::AwaitsRevive() && !Reviving) return Close();  // the day is over
    // After a lost link the state comes again with nobody revived.
    if (Expedition::AwaitsRevive() && !ExpeditionTeam::Lives(selectIndex)) {
        Reviving = false;
        return;
    }
    Panels().Destroy(PANEL_ID::TempleOfTheLightPanel);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &YuanZhengRevivePanel::OnRevive1), WakeDelay, {}, GetNode());
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &YuanZhengRevivePanel::OnRevive2), FadeDelay, {}, GetNode());
}

void YuanZhengRevivePanel::OnRevive1(Value) {
    if (heroView) {
        heroView->SetGrey(false);
        heroView->Resume();
    }
    Tip(Tr("diqipi0044"));
}

void YuanZhengRevivePanel::OnRevive2(Value) {
    ta->SetOnFinished(Bind(this, &YuanZhengRevivePanel::Close));
    ta->PlayForward();
}

void YuanZhengRevivePanel::Close() { Panels().Destroy(panelId); }
