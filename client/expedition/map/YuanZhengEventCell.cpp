/*
 * Draws one event of a maze line and leads the player into it with two taps. Create binds the cell
 * to a place, and Show works out its look and whether it can be entered. The first tap goes out as
 * an event to the listening cells, so that one gains Selected and the others drop it; the second
 * sends the position to the server. On the reply, OpenPanel checks that the choice was taken
 * before it opens the event's panel.
 */
#include "client/expedition/map/YuanZhengEventCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengEventPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/events/YuanZhengEventPanel.h"
#include "client/expedition/map/Expedition.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr Color Unlit{0.7f, 0.7f, 0.7f, 1};
constexpr float ChosenScale = 1.05f;

struct Kind {
    int first, last;
    const char* name;
    int color;
};
// The ranges do not overlap, so a type matches one at most: an EffectBox, 6, lies between 4 and 8
// and gets migong0019 with color 4.
constexpr Kind kinds[] = {{Expedition::Guard, Expedition::Guard, "migong0017", 2},
                          {Expedition::Boss, Expedition::Boss, "migong0018", 5},
                          {Expedition::Temple, Expedition::Temple, "migong0021", 6},
                          {Expedition::EmptyBox, Expedition::BossBox, "migong0019", 4},
                          {Expedition::Riddle, Expedition::RiddleHero, "migong0020", 3}};

PANEL_ID PanelOf(int type) {
    switch (type) {
        case Expedition::Guard:
        case Expedition::Boss:
        case Expedition::RiddleGuard:
        case Expedition::RiddleBoss: return PANEL_ID::YuanZhengBattleInfoPanel;
        case Expedition::Temple: return PANEL_ID::TempleOfTheLightPanel;
        case Expedition::RewardBox:
        case Expedition::EffectBox:
        case Expedition::GuardBox:
        case Expedition::BossBox: return PANEL_ID::PandoraInfoPanel;
        case Expedition::Riddle:
        case Expedition::RiddleEffect:
        case Expedition::RiddleHero: return PANEL_ID::SphinxPanel;
        // An empty box ends here. Its choice opens no panel, so the map moves on through
        // YuanZhengPanel::CatchUp.
        default: return PANEL_ID::NONE;
    }
}

/// For an event that the table lacks: the way goes on past every enemy, riddle and gift.
PANEL_ID PanelOf(const YuanZhengEventVo& event) {
    // The order matters: an event with both enemies and an answer opens the battle panel.
    if (Any(event.templateIds, [](int enemy) { return enemy != 0; })) return PANEL_ID::YuanZhengBattleInfoPanel;
    if (!event.answer1.empty()) return PANEL_ID::SphinxPanel;
    return event.paramss->IsEmpty() ? PANEL_ID::NONE : PANEL_ID::TempleOfTheLightPanel;
}
}

void YuanZhengEventCell::OnCreate() {
    tw = GetNode()->Get<TweenScale>();
    boxCollider = GetNode()->Get<TouchArea>();
}

void YuanZhengEventCell::OnStart() {
    // Enlarge swaps the ends of the tween, so the original pair is kept here.
    from = tw->from;
    to = tw->to;
    OnClick(Bind(this, &YuanZhengEventCell::BtnClick), GetNode());
    listening.Add(GameEventTypeDefine::YuanZhengCellChoose, Bind(this, &YuanZhengEventCell::Choose));
}

void YuanZhengEventCell::Create(int pos, int line) {
    // A tap that waits for its second one is dropped. The bar comes here on each expedition reply,
    // so a reply to some other request does that as well.
    Selected = false;
    this->pos = pos;
    this->line = line;
    LookUp();
    GetNode()->Active(static_cast<bool>(eventVo));
    Show({});
}

void YuanZhengEventCell::LookUp() {
    lineVo = Data().yuanzhengModel->GetLine(line);
    // An event is only ever found through its line, so lineVo is set whenever eventVo is. The
    // other methods rely on that and test eventVo alone.
    eventVo = lineVo ? lineVo->GetEvent(pos) : nullptr;
    staticVo = eventVo ? Tables().staticYuanZhengEventPool->GetStaticDataVo(eventVo->evtId) : nullptr;
}

void YuanZhengEventCell::Show(Value) {
    if (!eventVo) return;
    Ref<YuanZhengModel> run = Data().yuanzhengModel;
    bool current = line == run->nowLine;
    bool chosen = current && lineVo->selectPos == pos;
    bool undecided = current && lineVo->selectPos == 0;
    Ref<YuanZhengLineVo> before = run->GetLine(line - 1);
    // With no line before this one, each position is open. Otherwise the earlier choice limits it:
    // after position 5 only 3 to 5 remain.
    canSelect = undecided && (!before || Expedition::Reaches(before->selectPos, pos));

    ChangeEftSizeBuyLine();
    // A tween still running would overwrite the scale set below. lastChoose is reset along with
    // it, or the next Enlarge(true) would see no change and play nothing.
    tw->Enabled(false);
    lastChoose = false;
    float scale = chosen ? ChosenScale : 1;
    GetNode()->Scale({scale, scale, 1});
    // Cells out of reach stay tappable while the line is undecided, so that BtnClick can answer
    // them with a tip.
    boxCollider->Enabled(chosen || undecided);
    btnChoose->Active(false);
    groupEft->Active(chosen);
    ShowLit(chosen || canSelect);
    ShowKind();
}

void YuanZhengEventCell::ShowLit(bool lit) {
    AITool::SetImgGrey(GetNode(), !lit);
    txtName->Gradient(lit);
    txtName->TextColor(lit ? Color::White() : Unlit);
}

/// One that this version does not know can be chosen like the others: it may be the only way on.
void YuanZhengEventCell::ShowKind() {
    imgBg->GetNode()->Active(static_cast<bool>(staticVo));
    if (!staticVo) return txtName->SetText("?");
    imgBg->SpriteName(staticVo->icon);
    for (const Kind& kind : kinds) {
        if (staticVo->type < kind.first || staticVo->type > kind.last) continue;
        txtName->SetText(Tr(kind.name));
        txtName->GradientTop(AITool::GetHeroNameColor(kind.color));
    }
}

void YuanZhengEventCell::ChangeEftSizeBuyLine() { groupEft->Scale({1, 1, GetNode()->Parent()->Scale().x}); }

void YuanZhengEventCell::BtnClick(Ref<Node>) {
    if (!eventVo) return;
    if (Data().yuanzhengModel->times == 0) return Tip(Tr("diwupi0052"));
    // Once the line is decided, a tap on the chosen cell opens its panel again without asking the
    // server.
    if (lineVo->selectPos != 0) {
        if (lineVo->selectPos == pos) OpenPanel({});
    } else if (!canSelect) {
        Tip(Tr("diwupi0086"));
    } else if (Selected) {
        Send<YuanZhengPacket>(YuanZhengPacket::OPERATE_SELECT_POS, pos);
        listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengEventCell::OpenPanel));
        // Keeps further taps from sending the position again while the answer is awaited.
        boxCollider->Enabled(false);
        choosing.Open(Bind(this, &YuanZhengEventCell::AllowChoice));
    } else {
        // Selected is not set here: the event comes back to this cell too, and Choose sets it.
        groupEft->Active(true);
        Events().CallEvent(GameEventTypeDefine::YuanZhengCellChoose, Pack(pos, line));
    }
}

void YuanZhengEventCell::Choose(Value place) {
    int tappedPos = GridRows::At(place, 0).Convert<int>(), tappedLine = GridRows::At(place, 1).Convert<int>();
    Selected = line == tappedLine && pos == tappedPos;
    if (line == tappedLine + 1) Sparkle(Expedition::Reaches(tappedPos, pos));
    else if (line == tappedLine) Sparkle(Selected);
    btnChoose->Active(Selected);
    Enlarge(Selected);
}

void YuanZhengEventCell::Sparkle(bool on) {
    // The old effect goes first, or repeated taps would pile up copies.
    Tools::ClearTransFormChild(groupEft);
    groupEft->Active(on);
    // ShowLit draws the cells of the next line grey, and their mark should not be.
    AITool::SetImgGrey(groupEft, false);
    if (on) Make("Effects/yuanzheng/xuanzhongkapai", groupEft);
}

void YuanZhengEventCell::Enlarge(bool large) {
    // exchange stores the new state and returns the old one, so a cell that already has the wanted
    // size does not play again.
    if (std::exchange(lastChoose, large) == large) return;
    tw->from = large ? from : to;
    tw->to = large ? to : from;
    tw->ResetToBeginning();
    tw->PlayForward();
}

void YuanZhengEventCell::OpenPanel(Value) {
    choosing.Close();
    // The cell listens for a single reply; the next tap that sends a position adds the listener
    // anew.
    listening.Remove(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengEventCell::OpenPanel));
    // The reply may have changed the model. Looking it up here makes the result independent of
    // whether the bar or this cell hears the reply first.
    LookUp();
    if (!eventVo || lineVo->selectPos != pos) return;  // the request was lost with the link
    PANEL_ID panel = staticVo ? PanelOf(staticVo->type) : PanelOf(*eventVo);
    if (panel != PANEL_ID::NONE) YuanZhengEventPanel::Open(panel, pos, line);
}

void YuanZhengEventCell::AllowChoice(Value) {
    // Create clears Selected, so a cell laid out anew in the meantime keeps the collider state
    // that Show gave it.
    if (Selected) boxCollider->Enabled(true);
}
