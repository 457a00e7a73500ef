#pragma once

#include "client/core/ListeningComponent.h"

class EquipVo;

/// One slot to appraise in.
class JianDingEquipCellNew : public ListeningComponent {
public:
    int wareType = 0;
    Callback<void(Value)> cb;  // gets the slot at a tap
    Ref<EquipVo> equipVo;      // the slot's piece that waits
    CHILD Ref<Node> groupStatic;
    CHILD Ref<Node> groupActive;
    CHILD Ref<Node> btnInfo;

    void Create(int wt, Callback<void(Value)> cb);
    void ShowView(Value message);
    void ClickBtn(Ref<Node> clicked);

    void OnCreate() override;

private:
    void OpenSuitOffer();
};
