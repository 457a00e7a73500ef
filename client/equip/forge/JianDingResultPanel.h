#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class TweenController;

/// What a hundredfold appraisal brought. The smelting list stands still behind it, and catches up when it closes.
class PANEL(JianDingResultPanel, "UI/EquipPanel/JianDingResultPanel") JianDingResultPanel : public BasePanel {
public:
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Label> txtRongLian;  // the essence that smelting gave back
    CHILD Ref<TweenController> tc;

    int lastRongLianZhi = 0;  // the essence before the request
    Value sendResult;         // the last update of the bag that added pieces

    void ShowView(Value update);
    void ShowRongLian(Value message);
    /// Makes one row in each frame.
    Task CreateBar(RefList<List<std::string>> rows);
    int SortEquip(Ref<EquipVo> a, Ref<EquipVo> b);

    void SuperAwake() override;
    void Remove() override;

private:
    void OnResult(Value);
    void ShowAnswered();

    int layouts = 0;  // a newer update ends the task of an older one
};
