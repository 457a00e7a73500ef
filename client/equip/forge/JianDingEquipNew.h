#pragma once

#include "client/core/OpenRequest.h"
#include "client/equip/forge/AppraisalView.h"

class EquipCell;
class EquipVo;
class JianDingEquipCellNew;
class StaticEquipVo;

/// Appraising at the forge: eight slots around the piece that waits to be claimed. A continuous run appraises and
/// claims in turn, one step for each answer of the server, until a suit piece comes up.
class TEMPLATE("UI/EquipPanel/JianDingEquipNew") JianDingEquipNew : public AppraisalView {
public:
    CHILD Ref<JianDingEquipCellNew> cell1;
    CHILD Ref<JianDingEquipCellNew> cell2;
    CHILD Ref<JianDingEquipCellNew> cell3;
    CHILD Ref<JianDingEquipCellNew> cell4;
    CHILD Ref<JianDingEquipCellNew> cell5;
    CHILD Ref<JianDingEquipCellNew> cell6;
    CHILD Ref<JianDingEquipCellNew> cell7;
    CHILD Ref<JianDingEquipCellNew> cell8;
    CHILD Ref<EquipCell> nowEquip;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnChaKan;

    Ref<EquipVo> nowEquipVo;  // the first piece that waits
    Ref<StaticEquipVo> nowStaticEquipVo;
    Ref<Node> nowLianXuEftObj;  // shines on the run's slot
    bool showEft = false;       // the next piece was asked for here, and is revealed
    bool ifStop = false;        // the run ends at its next piece

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked) override;
    /// A tap on a slot, or a step of the run. While pieces wait, it claims them instead.
    void JianDing(Value slot);
    void CheckLianXu();

    void EndRun() override;
    void OnCreate() override;

private:
    RefList<JianDingEquipCellNew> Cells();
    bool SuitPieceWaits();
    void Reveal();
    void ShowButtons();
    void StartRun(int slot);
    void AskToStop();
    void ClaimAll();
    void Await();

    OpenRequest request;
};
