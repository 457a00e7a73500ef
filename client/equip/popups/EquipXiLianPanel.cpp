/*
 * Lets the player choose one secondary line of a piece, reforge it for a price, or pay to reset
 * the choice. The buttons change no piece themselves: they check, sometimes ask, and send an
 * operation. The server's response then brings control back to Show, which renews the hero and the
 * piece and redraws everything. The piece's xilianIndex decides which buttons work: with no line
 * chosen only choosing is possible, afterwards only reforging and resetting.
 */
#include "client/equip/popups/EquipXiLianPanel.h"

#include "client/collection/TuJianGuanCell.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/VipTool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int Lines = 4;
constexpr const char* SignPrefix = "shuxing_lan_";
constexpr float DoubleTapSeconds = 0.5f;
}

void EquipXiLianPanel::SuperAwake() {
    OnClick(Bind(this, &EquipXiLianPanel::BtnClick), btnChoose0, btnChoose1, btnChoose2, btnChoose3, btnXiLian,
            btnReset);
    listening.Add({Opcodes::RESPONSE_EQUIPXILIAN, Opcodes::RESPONSE_EQUIP, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &EquipXiLianPanel::Show));
}

// The index given here only finds the hero. Show works out the member heroIndex from the piece's
// actual wearer.
void EquipXiLianPanel::Create(Ref<EquipVo> equip, int heroIndex) {
    equipVo = equip;
    nowHero = Data().heroModel->GetHero(heroIndex);
    Show({});
}

RefList<Node> EquipXiLianPanel::ChooseButtons() {
    return New<List<Ref<Node>>>(std::initializer_list<Ref<Node>>{btnChoose0, btnChoose1, btnChoose2, btnChoose3});
}

// Lines count from 1, so 0 or anything above 4 means that none is chosen.
bool EquipXiLianPanel::HasChosenLine() { return equipVo->xilianIndex >= 1 && equipVo->xilianIndex <= Lines; }

int EquipXiLianPanel::DailyLimit() {
    Ref<StaticVipVo> vip = VipTool::GetVip(Data().payModel->rmb);
    // Without a VIP row the limit is 0, and Reforge then turns every attempt down.
    return vip ? vip->countsXiLianEquipEveryDay : 0;
}

void EquipXiLianPanel::Show(Value) {
    if (!equipVo) return;
    // None until Reforge has set it, so the first drawing plays no effect.
    if (tsEft) Make("Effects/XiLian/xiliansaoguang", tsEft);
    nowHero = OwnHeroes::Current(nowHero);
    equipVo = EquipRules::Current(nowHero, equipVo->index);
    Ref<StaticEquipVo> row = EquipLook::RowOf(equipVo);
    // Leaves before the steps below read the piece and its row.
    if (!row) return Panels().DestroyInt(intPanelId);
    heroIndex = EquipRules::WearerIndex(nowHero, equipVo);
    ShowHead(row);
    ShowChoice();
    // The table is asked for the next reforge: after 3 today it is row 4. Past the last row there
    // is no price, the label reads MAX and Reforge sends nothing.
    staticStrengPriceVo = Tables().staticEquipStrengPool->GetStaticDataVo(Data().equipModel->xilianTimes + 1);
    txtPriceXiLian->SetText(staticStrengPriceVo ? Number::ToText(staticStrengPriceVo->xilianRmb) : "MAX");
    txtPriceReset->SetText(Number::ToText(ResetPrice));
    bool hasLastLine = row->color > EquipRules::FineQuality;
    // The fourth line needs a quality above fine. Its parent is switched along with the button, so
    // the whole row goes.
    for (const Ref<Node>& node : {btnChoose3, btnChoose3->Parent()}) node->Active(hasLastLine);
    ShowLines();
}

void EquipXiLianPanel::ShowHead(Ref<StaticEquipVo> row) {
    EquipLook::ShowFrame(iconBg, row);
    EquipLook::ShowIcon(skillIcon, row);
    EquipLook::ShowGrade(txtLevel, row);
    txtStrengLevel->SetText("Lv." + Number::ToText(equipVo->strengLevel));
    txtName->SetText(row->name);
    txtTodayTime->SetText(Number::ToText(Data().equipModel->xilianTimes));
    txtTodayOneTime->SetText(OutOf(equipVo->xilianTimes, DailyLimit()));
}

void EquipXiLianPanel::ShowChoice() {
    bool chosen = HasChosenLine();
    for (const Ref<Sprite>& button : {btnXiLian, btnReset}) WidgetTool::Light(button, chosen);
    // Choosing is shut while a line is chosen, so another line can only be picked after a reset.
    for (const Ref<Node>& button : *ChooseButtons()) WidgetTool::SetTappable(button, !chosen);
    for (const Ref<Node>& caption : {imgXiLianWenZi0, imgXiLianWenZi1, imgXiLianWenZi2, imgXiLianWenZi3})
        caption->Active(!chosen);
    int line = 0;
    for (const Ref<Node>& mark :
         {imgXiLianZhongWenZi0, imgXiLianZhongWenZi1, imgXiLianZhongWenZi2, imgXiLianZhongWenZi3})
        mark->Active(++line == equipVo->xilianIndex);
}

/// The first attribute is the main one, which cannot be reforged.
void EquipXiLianPanel::ShowLines() {
    // Row i shows attribute i + 1. A piece with 4 attributes fills rows 0 to 2; one with no
    // attributes gives -1 and the loop does not run.
    for (int i = 0; i < std::min(Lines, equipVo->attributes->Count() - 1); ++i) {
        Ref<AttributeVo> attribute = equipVo->attributes->At(i + 1);
        Ref<List<std::string>> words = AITool::GetAttributeArr(attribute, nullptr, false);
        // Both a name and a value are needed below.
        if (words->Count() < 2) continue;
        Ref<Label> name = citiao->At(i), value = citiaoValue->At(i);
        name->SetText(words->At(0));
        value->SetText(" +" + words->At(1));
        // Puts the value right behind the name. The name's text must be set before this, because
        // its width decides the place.
        value->GetNode()->Position(name->GetNode()->Position() + Vector3(static_cast<float>(name->Width()), 0));
        std::string sign = TuJianGuanCell::GetAttribute(attribute, SignPrefix);
        // A result equal to the bare prefix names no picture, so the icon gets an empty name
        // instead.
        citiaoIcon->At(i)->SpriteName(sign == SignPrefix ? "" : sign);
        citiaoIcon->At(i)->MakePixelPerfect();
    }
}

void EquipXiLianPanel::BtnClick(Ref<Node> clicked) {
    if (!equipVo) return;
    if (int place = ChooseButtons()->IndexOf(clicked); place >= 0)
        Confirm(Tr("diqipi0110"), Bind(this, &EquipXiLianPanel::OnChoose), place + 1);
    else if (!HasChosenLine()) Tip(Tr("diqipi0112"));
    else if (clicked == btnXiLian->GetNode()) Reforge();
    else if (clicked == btnReset->GetNode()) AskToReset();
}

void EquipXiLianPanel::OnChoose(Value line) {
    SendOperation(EquipXiLianPacket::OPERATE_SET_INDEX, line.Convert<int>());
}

// Called only with a chosen line. The day's limit, the price row and the balance are checked in
// that order, and the request goes out only when all three allow it.
void EquipXiLianPanel::Reforge() {
    if (equipVo->xilianTimes >= DailyLimit()) return Tip(Tr("diqipi0111"));
    if (!staticStrengPriceVo) return;
    int price = staticStrengPriceVo->xilianRmb;
    if (Data().roleVo->rmb < price) return Tip(Tr("diwupi0107"));
    AudioManager::instance->PlayYinXiao("30_EquipXiLian");
    SendOperation(EquipXiLianPacket::OPERATE_XILIAN, 0);
    AnalyticsManager::instance->OnPurchase("洗练装备", 1, price);
    // Keeps a quick second tap from sending another paid request. OnBtnEnable opens the button
    // again after half a second.
    WidgetTool::SetTappable(btnXiLian->GetNode(), false);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &EquipXiLianPanel::OnBtnEnable), DoubleTapSeconds, {}, GetNode());
    // Remembers the line for the effect that Show plays. BtnClick has made sure the index is 1 to
    // 4, so it maps to places 0 to 3.
    tsEft = ChooseButtons()->At(equipVo->xilianIndex - 1);
}

void EquipXiLianPanel::OnBtnEnable(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &EquipXiLianPanel::OnBtnEnable));
    WidgetTool::SetTappable(btnXiLian->GetNode(), true);
}

void EquipXiLianPanel::AskToReset() {
    // Checked before the question, so a player who cannot pay sees only the tip.
    if (Data().roleVo->rmb < ResetPrice) return Tip(Tr("diwupi0107"));
    Confirm(Tr("diqipi0113"), Bind(this, &EquipXiLianPanel::OnReset));
}

void EquipXiLianPanel::OnReset(Value) {
    SendOperation(EquipXiLianPacket::OPERATE_RESET_INDEX, 0);
    AnalyticsManager::instance->OnPurchase("洗练重置", 1, ResetPrice);
}

void EquipXiLianPanel::SendOperation(int operation, int line) {
    // The piece can be gone by the time a question is answered, since Show may have run in
    // between. The line matters only when one is being chosen; the other operations pass 0.
    if (equipVo) Send<EquipXiLianPacket>(equipVo->index, heroIndex, operation, line);
}
