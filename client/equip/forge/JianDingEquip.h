#pragma once

#include "client/equip/forge/AppraisalView.h"
#include "engine/reflect/State.h"

class GuideTipPanel;
class JianDingEquipCell;

/// Appraising with eight cards, each of which turns to show its slot's piece. A forge template may hold it in place of
/// `JianDingEquipNew`.
class TEMPLATE("UI/EquipPanel/JianDingEquip") JianDingEquip : public AppraisalView {
public:
    LIVES_WITH(Scene) static inline int lastEftPos = NoSlot;  // the slot of the last request; only that card turns

    CHILD Ref<JianDingEquipCell> cell1;
    CHILD Ref<JianDingEquipCell> cell2;
    CHILD Ref<JianDingEquipCell> cell3;
    CHILD Ref<JianDingEquipCell> cell4;
    CHILD Ref<JianDingEquipCell> cell5;
    CHILD Ref<JianDingEquipCell> cell6;
    CHILD Ref<JianDingEquipCell> cell7;
    CHILD Ref<JianDingEquipCell> cell8;
    CHILD Ref<GuideTipPanel> guideTip14;
    CHILD Ref<GuideTipPanel> guideTip69;
    bool anim = false;  // what waits when the view opens is shown without turning

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked) override;
    void RongLianSetCallBack() override;
    void LianXuJianDingStart(Value);
    void GuideClick(Value tip);

    void OnCreate() override;
    void OnStart() override;
};
