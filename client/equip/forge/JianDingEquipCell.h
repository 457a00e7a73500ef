#pragma once

#include "client/core/OpenRequest.h"

class EquipVo;
class StaticEquipVo;

/// One card of `JianDingEquip`. A tap on its back appraises, a tap on its face claims.
class JianDingEquipCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Sprite> colorBg;
    CHILD Ref<Node> kabao;           // the back
    RefList<Tween> tws = NewList();  // turn the card; the back goes when the first ends
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> groupInfo;
    CHILD Ref<Label> txtTaoZhuangName;

    int wareType = 0;
    bool ifAnim = false;
    Ref<EquipVo> equipVo;

    void Create(int wt, bool ifAnim);
    void Show(Value);
    void ClickBtn(Ref<Node> clicked);
    /// Claims the slot's piece, or appraises one.
    void JianDing(Value);
    /// Puts the list of suit pieces away again.
    void TimeLineFunc(Value);

    void OnCreate() override;

private:
    void ShowBack();
    void ShowFace(Ref<StaticEquipVo> row);
    void Turn(Ref<StaticEquipVo> row);
    void HideBack();
    void ShowSuitOffer();
    void OpenSuitOffer();
    void ContinueRun(Ref<StaticEquipVo> row);

    OpenRequest request;
};
