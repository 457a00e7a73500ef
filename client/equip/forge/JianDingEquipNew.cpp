/*
 * Runs appraising for eight slots around one displayed piece. A tap or a timed step enters
 * JianDing, which claims if a piece waits and appraises if none does. The response brings
 * ShowView, which closes the request, shows the first waiting piece and lets CheckLianXu plan the
 * next step. Taps are held back while the request is open, and nowLianXu tells all of them whether
 * a run is on.
 */
#include "client/equip/forge/JianDingEquipNew.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/cells/EquipCell.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/JianDingEquipCellNew.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/model/EquipVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::EquipRongLianPanel);
const std::string EffectFolder = "Effects/RongLian/NEW/";
}

void JianDingEquipNew::OnCreate() {
    AppraisalView::OnCreate();
    OnClick(Bind(this, &JianDingEquipNew::BtnClick), btnLingQu, btnChaKan);
    ShowView({});
    listening.Add(Opcodes::RESPONSE_EQUIP_JIANDING, Bind(this, &JianDingEquipNew::ShowView));
    int slot = 0;
    for (const Ref<JianDingEquipCellNew>& cell : *Cells())
        cell->Create(++slot, Bind(this, &JianDingEquipNew::JianDing));
    for (const Ref<Node>& button : {cell7->GetNode(), btnLingQu})
        GuideManager::Instance()->AddGuideBtns(GuideId, button);
}

RefList<JianDingEquipCellNew> JianDingEquipNew::Cells() {
    RefList<JianDingEquipCellNew> cells = NewList();
    for (const auto& cell : {cell1, cell2, cell3, cell4, cell5, cell6, cell7, cell8}) cells->Add(cell);
    return cells;
}

bool JianDingEquipNew::SuitPieceWaits() { return nowStaticEquipVo && nowStaticEquipVo->taozhuangId > 0; }

void JianDingEquipNew::ShowView(Value) {
    // Left open, the request would make the run's next JianDing return without doing anything.
    request.Close();
    txtPrice->SetText(Tr("dazao0010", Appraisal::Price()));
    RefList<EquipVo> waiting = EquipRules::Known(Data().equipJianDingModel->items);
    nowEquipVo = waiting->IsEmpty() ? nullptr : waiting->First();
    nowStaticEquipVo = EquipLook::RowOf(nowEquipVo);
    nowEquip->Create(nowEquipVo);
    if (nowStaticEquipVo && showEft) Reveal();
    CheckLianXu();
    // Comes after CheckLianXu, which may end the run and with it change what the buttons show.
    ShowButtons();
}

void JianDingEquipNew::ShowButtons() {
    btnChaKan->Active(nowEquipVo && nowLianXu == NoSlot);
    // Grey only with neither piece nor run, so the button keeps its colour while a run's pieces
    // come and go.
    AITool::SetImgGrey(btnLingQu, !nowEquipVo && nowLianXu == NoSlot);
}

void JianDingEquipNew::Reveal() {
    // Cleared at once, so a later refresh with the same piece does not play the effect again.
    showEft = false;
    // A suit piece gets the grand effect in each mode, a plain one of FineQuality or better only
    // outside the continuous mode.
    bool grand = SuitPieceWaits() || (!LianXuJianDing && nowStaticEquipVo->color >= EquipRules::FineQuality);
    Ref<Node> place = nowEquip->GetNode();
    Make(EffectFolder + (grand            ? "taozhuang"
                         : LianXuJianDing ? "lianxujianding"
                                          : "putong"),
         place->Parent(), place->Position());
}

void JianDingEquipNew::BtnClick(Ref<Node> clicked) {
    if (clicked == btnStop) AskToStop();
    else if (clicked == btnLingQu) ClaimAll();
    else if (clicked != btnChaKan) AppraisalView::BtnClick(clicked);
    else if (nowEquipVo) {
        if (auto card = Panels().Open<EquipInfoOnePanel>()) card->Create(nullptr, nowEquipVo, true);
    }
}

/// Ends at the piece that is on its way. Without essence, or when its answer was lost, none is.
void JianDingEquipNew::AskToStop() {
    // If the open request is a claim, the run goes on for one more appraisal and ends at that
    // piece. Between two steps no request is open, so the run ends at once.
    ifStop = request.IsOpen() && Appraisal::CanPay();
    if (!ifStop) LianXuJianDingStop({});
}

void JianDingEquipNew::ClaimAll() {
    if (!nowEquipVo || request.IsOpen()) return;
    Await();
    // All waiting pieces are claimed, although only the first is displayed. One open request
    // stands for the whole group, and the first response closes it.
    for (const Ref<EquipVo>& piece : *Data().equipJianDingModel->items) Appraisal::Claim(piece);
}

/// A run ends with a refused or lost request, but a slow link does not end it.
void JianDingEquipNew::Await() {
    if (nowLianXu == NoSlot) request.Open();
    else request.Open(Bind(this, &JianDingEquipNew::LianXuJianDingStop));
}

void JianDingEquipNew::JianDing(Value slot) {
    if (nowEquipVo) return ClaimAll();
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, Appraisal::AppraiseTip);
    if (request.IsOpen() || !Appraisal::CheckPrice()) return;
    int chosen = slot.Convert<int>();
    // Leaves before Await, so a hundredfold appraisal does not open this view's request.
    if (JianDing100) return Appraisal::AppraiseHundred(chosen);
    AudioManager::instance->PlayYinXiao(LianXuJianDing ? "51_LianXuJianDingEquipment" : "20_JianDingEquipment");
    // Must come before Await, which picks the callback that ends a run by looking at nowLianXu.
    if (LianXuJianDing) StartRun(chosen);
    Await();
    Appraisal::Appraise(chosen);
    showEft = true;
}

void JianDingEquipNew::StartRun(int slot) {
    nowLianXu = slot;
    btnStop->Active(true);
    // Slots count from 1 and the list from 0, so slot 3 is entry 2. Each appraisal of a run comes
    // through here, hence the effect is made once and afterwards only moved.
    Ref<Node> cell = Cells()->At(slot - 1)->GetNode();
    if (!nowLianXuEftObj) nowLianXuEftObj = Make(EffectFolder + "xuanzhong", cell);
    else if (nowLianXuEftObj->Parent() != cell) nowLianXuEftObj->Parent(cell);  // a run without essence was left there
}

/// A step that is still due is dropped: it would claim the suit piece at which the run ends, or run beside the new one.
void JianDingEquipNew::CheckLianXu() {
    Callback<void(Value)> step = Bind(this, &JianDingEquipNew::JianDing);
    TimeLine::GetInstance()->RemoveTimeEvent(step);
    if (nowLianXu == NoSlot || !Appraisal::CanPay()) return;
    // With ifStop set, a response that leaves no piece does not end the run yet; the next piece
    // does.
    if (SuitPieceWaits() || (nowEquipVo && ifStop)) return LianXuJianDingStop({});
    // The slot travels with the event and comes back as JianDing's argument. The pause is 0.2
    // seconds before a claim and 0.05 before an appraisal.
    TimeLine::GetInstance()->AddTimeEvent(step, nowEquipVo ? Appraisal::ClaimSeconds : Appraisal::AppraiseSeconds,
                                          nowLianXu, GetNode());
}

void JianDingEquipNew::EndRun() {
    // The base goes first, because ShowButtons below reads the nowLianXu that it resets.
    AppraisalView::EndRun();
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JianDingEquipNew::JianDing));
    ifStop = false;
    if (nowLianXuEftObj) nowLianXuEftObj->Destroy();
    // StartRun makes a new effect only if this is null; otherwise it would move the destroyed one.
    nowLianXuEftObj = nullptr;
    ShowButtons();
}
