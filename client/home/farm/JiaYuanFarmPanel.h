#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class JiaYuanFarmCell;
class SelfCheckBox;

/// The farm. Its target refresh draws crops, field after field, until each holds one of the ticked kinds.
class PANEL(JiaYuanFarmPanel, "UI/JiaYuanPanel/JiaYuanFarmPanel/JiaYuanFarmPanel") JiaYuanFarmPanel : public BasePanel {
public:
    LIVES_WITH(Scene) static bool shuaxin;                   // a target refresh runs
    LIVES_WITH(Scene) static Ref<List<int>> nowSelectItems;  // the ticked crop slots

    CHILDREN(10) RefList<SelfCheckBox> items;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnAnPai;
    CHILD Ref<Node> btnShuaXin;
    CHILD Ref<Node> btnYiJian;
    CHILDREN(6) RefList<JiaYuanFarmCell> farmCells;  // the highest level first
    CHILD Ref<Label> txtShuaXin;
    CHILD Ref<Node> mask;
    int shuaXinIndex = 0;  // the cell that the target refresh has reached

    static int SortShuaXin(Ref<JiaYuanFarmCell> a, Ref<JiaYuanFarmCell> b);

    void OnStart() override;
    void Remove() override;
    void ShowView(Value message);
    void UpdateSelect();
    void ChangeSelect(int slot);
    void BtnClick(Ref<Node> clicked);
    /// The next step of a target refresh.
    void ShuaXin();
    void DoShuaXin(Ref<JiaYuanFarmCell> cellObj);

private:
    void OnHome(Value message);
    void OnResult(Value message);
    void StartRun();
    void FinishRun();
    void StopRun(Value);
    std::string RunState();
    void AskPlantAll();
    void PlantAll(Value);

    std::string askedIn;  // `RunState` at the last refresh
};
