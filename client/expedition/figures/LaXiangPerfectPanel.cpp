/*
 * Lets the player pick figure items, previews what they would bring, and sends them as food for
 * the player's own figure. Cells, buttons and the automatic pick all change the one list in the
 * model, and ShowViewHope turns it into cost, levels and the two flags that Feed and the cells
 * obey. Feed sends the pick, empties it and blocks its button until ShowView runs again.
 */
#include "client/expedition/figures/LaXiangPerfectPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticLaXiangExpUpPool.h"
#include "client/expedition/figures/LaXiangPerfectBar.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/FigureFood.h"
#include "client/model/LaXiangModel.h"
#include "client/model/RoleVo.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int LeastRows = 4;
constexpr int FigureDepth = 2;
constexpr Color Lacking{1, 0, 0, 1}, Enough{1, 0.92f, 0.016f, 1};

LaXiangModel& Hall() { return *Data().laxiangModel; }

Ref<StaticLaXiangExpUpVo> LevelRow(int level) { return Tables().staticLaXiangExpUpPool->GetStaticDataVo(level); }

// A level without a row needs 0, so callers must check for the row themselves before they climb
// on.
int ExpToPass(int level) {
    Ref<StaticLaXiangExpUpVo> row = LevelRow(level);
    return row ? row->needExp : 0;
}

/// The pick as the request lists it: each item once, with how many of it.
Ref<LaXiangPacket> CountPick() {
    // The two lists run side by side, so an entry must go into both. Picked records 7, 9, 7 become
    // items 7, 9 with nums 2, 1.
    Ref<LaXiangPacket> packet = New<LaXiangPacket>();
    packet->operate = LaXiangPacket::OPERATE_EIGHT_LEVELUP;
    for (const Ref<LaXiangItemVo>& item : *Hall().itemSelectVos) {
        if (int known = packet->items->IndexOf(item->recordId); known >= 0) {
            ++packet->nums->At(known);
        } else {
            packet->items->Add(item->recordId);
            packet->nums->Add(1);
        }
    }
    return packet;
}

struct Meal {
    int64_t exp = 0;
    int64_t cost = 0;
};

Meal SumPick() {
    Meal meal;
    Ref<LaXiangPacket> counted = CountPick();
    for (int i = 0; i < counted->items->Count(); ++i) {
        Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(counted->items->At(i));
        // An item without a row is counted as colour 0. Three items worth 50 exp and 10 bond
        // points each add 150 and 30.
        FigureFood food = FigureFood::Of(row ? row->color : 0);
        int64_t count = counted->nums->At(i);
        meal.exp += count * food.exp;
        meal.cost += count * food.jiban;
    }
    return meal;
}
}

void LaXiangPerfectPanel::OnStart() {
    OnClick(Bind(this, &LaXiangPerfectPanel::ClickBtn), btnXianJi, btnYiJian, btnYiJianQuXiao, bntCloseLaXiang);
    listening.Add(Opcodes::RESPONSE_LAXIANG_FUBEN, Bind(this, &LaXiangPerfectPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_LAXIANG_FUBEN, Bind(this, &LaXiangPerfectPanel::UpdateDataGroup));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &LaXiangPerfectPanel::PickAgain));
    Hall().GetAllItemLaXiangItem();
    // Set before the first preview, since a pick without experience leaves both flags as they are.
    Hall().ifCouldUp = Hall().ifOffLeve = true;
    progress->GetNode()->Active(false);
    ShowView({});
    UpdateDataGroup({});
    HeroLook::MakeFigure(HeroSkill, HeroDefine::MainRole, 0, FigureDepth);
}

void LaXiangPerfectPanel::ClosePanel() { Panels().Destroy(PANEL_ID::LaXiangGuanPanel); }

void LaXiangPerfectPanel::Remove() {
    if (DataPool::instance) Hall().ClearTempLaXiangItemPool();
}

void LaXiangPerfectPanel::ShowView(Value) {
    feeding.Close();
    // Undoes the block set by Feed, both after an answer and after Redraw.
    WidgetTool::SetTappable(btnXianJi, true);
    txtName->SetText(Literal(Data().roleVo->roleName));
    txtLevel->SetText(HeroLook::LevelText(Hall().eightLevel));
    txtProgress->SetText(std::to_string(Hall().eightExp) + " /" + std::to_string(ExpToPass(Hall().eightLevel)));
    if (Ref<StaticLaXiangExpUpVo> row = LevelRow(Hall().eightLevel)) ShowAttributes(row->AttributeUp);
    progress->FillAmount(0);
    ShowViewHope();
}

// Entries are told apart by their order alone, and the second field is the one shown: "a|100#b|20"
// puts +100 in txtHp and +20 in txtAttack. Labels beyond the last entry keep their text.
void LaXiangPerfectPanel::ShowAttributes(std::string entries) {
    std::vector<std::string> attributes = Text::Split(entries, "#");
    size_t place = 0;
    for (const Ref<Label>& label : {txtHp, txtAttack, txtSkillLevel, txtDefence, txtSkillDefence, txtSpeed}) {
        if (place == attributes.size()) return;
        std::vector<std::string> fields = Text::Split(attributes[place++], "|");
        if (fields.size() > 1) label->SetText("+" + fields[1]);
    }
}

void LaXiangPerfectPanel::UpdateDataGroup(Value) {
    ListTool::Refill(itemScroller, ifScroll ? Scroll::KeepPosition : Scroll::ToStart, [&] {
        // The preview goes along as a callback, so that a tap in a cell comes back to
        // ShowViewHope.
        GridRows::Add(itemScroller, "UI/LaXiangGuanPanel/LaXiangPerfect/LaXiangPerfectBar", Hall().allItemVos,
                      LaXiangPerfectBar::Columns, LeastRows, Bind(this, &LaXiangPerfectPanel::ShowViewHope));
    });
}

void LaXiangPerfectPanel::ShowViewHope() {
    // Until loading has finished, pick stays on the list it had, and PickAgain restores from that.
    if (Data().loadfinished) pick = Hall().itemSelectVos;
    btnYiJianQuXiao->Active(!Hall().itemSelectVos->IsEmpty());
    Meal meal = SumPick();
    int level = Hall().eightLevel;
    // Levels are climbed one by one. With 30 exp at level 4, 150 from the pick and needs of 100
    // and then 120, the 180 pass level 4 and leave 80 of 120 at level 5, so one level is gained.
    // Without food nothing climbs, whatever exp is stored.
    int64_t exp = Hall().eightExp + meal.exp;
    // The table's last row is the top.
    while (meal.exp > 0 && exp >= ExpToPass(level) && LevelRow(level + 1)) exp -= ExpToPass(level++);
    tempAddlevel = level - Hall().eightLevel;
    progressPre->FillAmount(HeroLook::Share(exp, ExpToPass(level)));
    txtAddLevel->SetText(tempAddlevel > 0 ? "+" + std::to_string(tempAddlevel) : "");
    txtNeedJiBan->SetText(std::to_string(meal.cost));
    if (meal.exp == 0) return;
    Hall().ifCouldUp = Data().roleVo->jiban >= meal.cost;
    // The figure may reach the player's level but not pass it.
    Hall().ifOffLeve = Data().roleVo->level >= level;
    txtNeedJiBan->TextColor(Hall().ifCouldUp ? Enough : Lacking);
}

void LaXiangPerfectPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnXianJi) Feed();
    else if (clicked == btnYiJian) YiJianXuanQu();
    else if (clicked == btnYiJianQuXiao) ClearPick();
    else if (clicked == bntCloseLaXiang) ClickCloseBg(clicked);
}

void LaXiangPerfectPanel::YiJianXuanQu() {
    // Nothing is added once the present pick would already lift the figure to the player's level.
    if (Hall().eightLevel + tempAddlevel >= Data().roleVo->level) return;
    Hall().GetAllItemLaXiangItem();
    Hall().UpdateSelectLaXiangItem();
    ShowViewHope();
    UpdateDataGroup({});
    // Has to come last, because ShowViewHope writes both flags.
    Hall().ifCouldUp = Hall().ifOffLeve = true;
}

// Items are matched by index and not by object, and it is the present objects that enter the new
// pick. Items no longer held drop out.
void LaXiangPerfectPanel::PickAgain(Value) {
    for (const Ref<LaXiangItemVo>& item : *Hall().allItemVos)
        if (pick->Find([&](const Ref<LaXiangItemVo>& picked) { return picked->index == item->index; }))
            Hall().itemSelectVos->Add(item);
    ShowViewHope();
    UpdateDataGroup({});
}

void LaXiangPerfectPanel::ClearPick() {
    if (Hall().itemSelectVos->IsEmpty()) return;
    Hall().itemSelectVos->Clear();
    ShowViewHope();
    UpdateDataGroup({});
}

void LaXiangPerfectPanel::Feed() {
    if (!Hall().ifCouldUp) return Tip(Tr("diwupi0078"));
    if (!Hall().ifOffLeve) return Tip(Tr("dishiwupi0064"));
    if (Hall().itemSelectVos->IsEmpty()) return;
    // The packet is counted from the pick, so it must be built before ClearPick empties it.
    GameMain::instance->Send(CountPick());
    ClearPick();
    WidgetTool::SetTappable(btnXianJi, false);
    feeding.Open(Bind(this, &LaXiangPerfectPanel::Redraw));
}

// Draws from what the model holds now; through ShowView it also closes the request and frees the
// button.
void LaXiangPerfectPanel::Redraw(Value) {
    ShowView({});
    UpdateDataGroup({});
}
