/*
 * Runs the exchange of two bag pieces for a chosen template. The three places hold ids, with 0 for
 * empty, and a filled place narrows what the others offer. ChooseInput opens the selector, whose
 * callback ChooseEquip fills the place kept in nowChoose; ChooseTarget opens the catalogue, which
 * reports to ChangeResult. Exchange sends the request and notes the awaited template, and ShowView
 * or OnResult ends the wait.
 */
#include "client/equip/exchange/EquipChangePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/exchange/NormalEquipSelectPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int HighestGrade = 200;
/// The catalogue always reaches this grade.
constexpr int LeastCatalogueGrade = 20;

std::string RewardOf(int templateId) { return "6|" + Number::ToText(templateId) + "|1"; }

void ShowPlace(const Ref<DropItem>& icon, int templateId) {
    icon->GetNode()->Active(templateId != 0);
    if (templateId != 0) icon->Create(RewardOf(templateId));
}

// Pieces outside a suit do not count. A best suit grade of 35 gives 35, while a bag without suit
// pieces gives 20.
int HighestSuitGradeInBag() {
    int highest = LeastCatalogueGrade;
    for (const Ref<EquipVo>& piece : *Data().equipModel->items)
        if (Ref<StaticEquipVo> row = piece->GetTemplate(); row && row->taozhuangId != 0)
            highest = std::max(highest, row->zhuangdeng);
    return highest;
}
}

/// After the icons were created, since they wire a click of their own.
void EquipChangePanel::OnStart() {
    OnClick(Bind(this, &EquipChangePanel::BtnClick), btnResult, btnChoose1, btnChoose2, btnChange, itemResult,
            itemChoose1, itemChoose2);
    EmptyAll();
}

void EquipChangePanel::BtnClick(Ref<Node> clicked) {
    const std::string& name = clicked->Name();
    // Told apart by node name, so renaming a node in the prefab cuts its click off.
    if (name == "btnChoose1") ChooseInput(1);
    else if (name == "btnChoose2") ChooseInput(2);
    else if (name == "btnResult") ChooseTarget();
    else if (name == "itemChoose1") SetInput(1, nullptr);
    else if (name == "itemChoose2") SetInput(2, nullptr);
    else if (name == "itemResult") ChangeResult(0);
    else if (name == "btnChange") AskToExchange();
}

// ---- the three places

void EquipChangePanel::SetInput(int input, Ref<EquipVo> piece) {
    (input == 1 ? equipChoose1 : equipChoose2) = piece ? piece->index : 0;
    ShowPlace(input == 1 ? itemChoose1 : itemChoose2, piece ? piece->equipTemlateId : 0);
}

void EquipChangePanel::ChangeResult(Value templateId) {
    equipResult = templateId.Convert<int>();
    ShowPlace(itemResult, equipResult);
}

void EquipChangePanel::EmptyAll() {
    ChangeResult(0);
    SetInput(1, nullptr);
    SetInput(2, nullptr);
}

Ref<StaticEquipVo> EquipChangePanel::InputRow() {
    // Input 1 goes before input 2; the index is looked up in the bag anew, so only the index has
    // to be kept.
    int index = equipChoose1 != 0 ? equipChoose1 : equipChoose2;
    return index == 0 ? nullptr : EquipLook::RowOf(Data().equipModel->GetEquipByIndex(index));
}

void EquipChangePanel::ChooseInput(int input) {
    // A click on a filled place empties it and opens nothing.
    if ((input == 1 ? equipChoose1 : equipChoose2) != 0) return SetInput(input, nullptr);
    nowChoose = input;
    // The target decides before the other input does. A target of grade 60 limits the offer to
    // grade 60 and its own colour; with nothing chosen, grades 0 to 200 of any colour are offered.
    Ref<StaticEquipVo> like = equipResult != 0 ? Tables().staticEquipPool->GetStaticDataVo(equipResult) : InputRow();
    if (like) ChangeDataGroup(like->zhuangdeng, like->zhuangdeng, like->color);
    else ChangeDataGroup(0, HighestGrade, AnyColor);
}

void EquipChangePanel::ChangeDataGroup(int min, int max, int color) {
    RefList<EquipVo> offered = NewList();
    for (const Ref<EquipVo>& piece : *Data().equipModel->GetCanRongLianEquip()) {
        Ref<StaticEquipVo> row = piece->GetTemplate();
        if (!row || row->taozhuangId == 0 || row->zhuangdeng < min || row->zhuangdeng > max) continue;
        // The rebirth count has to match exactly, so pieces of a lower count are left out too.
        if ((color != AnyColor && row->color != color) || row->zhuanshen != StageRules::Rebirths()) continue;
        // Keeps one piece from filling both inputs.
        if (piece->index != equipChoose1 && piece->index != equipChoose2) offered->Add(piece);
    }
    offered->Sort(AITool::SortEquipDesc);
    if (auto selector = Panels().Open<NormalEquipSelectPanel>())
        selector->Create(offered, Bind(this, &EquipChangePanel::ChooseEquip));
}

void EquipChangePanel::ChooseEquip(Value piece) {
    // ChooseInput set nowChoose before it opened the selector; this is the only link between the
    // pick and its place.
    if (nowChoose == 1 || nowChoose == 2) SetInput(nowChoose, piece.As<EquipVo>());
    Panels().Destroy(PANEL_ID::NormalEquipSelectPanel);
}

void EquipChangePanel::ChooseTarget() {
    // A filled target is not replaced here; it has to be emptied first by a click on its icon.
    if (equipResult != 0) return;
    Ref<StaticEquipVo> like = InputRow();
    if (auto catalogue = Panels().Open<ShopTuJianPanel>())
        catalogue->CreateChange(like ? like->zhuangdeng : 0, like ? like->zhuangdeng : HighestSuitGradeInBag(),
                                Bind(this, &EquipChangePanel::ChangeResult), {});
}

// ---- the exchange

void EquipChangePanel::AskToExchange() {
    if (equipResult == 0) Tip(Tr("diqipi0093"));
    else if (equipChoose1 == 0 || equipChoose2 == 0) Tip(Tr("diqipi0094"));
    else Confirm(Tr("diqipi0095"), Bind(this, &EquipChangePanel::Exchange));
}

void EquipChangePanel::Exchange(Value) {
    // The target is checked again because the confirmation answers later. TryOpen comes second, so
    // an empty target does not take up the request.
    if (equipResult == 0 || !request.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("5_EquipmentExchange");
    Send<EquipDuiHuanPacket>(equipResult, equipChoose1, equipChoose2);
    awaited = equipResult;
    listening.Add(Opcodes::RESPONSE_EQUIP, Bind(this, &EquipChangePanel::ShowView));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &EquipChangePanel::OnResult));
}

void EquipChangePanel::ShowView(Value message) {
    Ref<EquipVo> received = Data().equipModel->newEquip;
    // Other equipment messages arrive here as well; only a new piece of the awaited template
    // counts as the answer.
    if (message.IsNone() || !received || received->equipTemlateId != awaited) return;
    StopWaiting();
    EmptyAll();
    // Set before the reward panel is created. EmptyAll has cleared equipResult by now, so the id
    // comes from the received piece.
    Data().tipData->param2 = RewardOf(received->equipTemlateId);
    Panels().Create(PANEL_ID::GetRewardPanel);
}

/// An exchange that went through has no result message.
void EquipChangePanel::OnResult(Value) {
    // The places stay filled here, so the player can ask again with the same choice.
    if (Data().tipData->requestId == Opcodes::REQUEST_DUIHUAN_EQUIP) StopWaiting();
}

/// The listeners stay: removing one while its message is handed round would make another miss it.
void EquipChangePanel::StopWaiting() {
    // With 0 awaited, later equipment messages no longer match in ShowView.
    awaited = 0;
    request.Close();
}
