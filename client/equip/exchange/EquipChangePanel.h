#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class DropItem;
class EquipVo;
class StaticEquipVo;

/// Trades two suit pieces of the bag for any suit piece of their grade.
class PANEL(EquipChangePanel, "UI/EquipPanel/EquipChangePanel") EquipChangePanel : public DrawerPanel {
public:
    static constexpr int AnyColor = -1;

    CHILD Ref<Node> btnResult;
    CHILD Ref<Node> btnChoose1;
    CHILD Ref<Node> btnChoose2;
    CHILD Ref<Node> btnChange;
    CHILD Ref<DropItem> itemResult;
    CHILD Ref<DropItem> itemChoose1;
    CHILD Ref<DropItem> itemChoose2;

    // 0 while the place is empty.
    int equipResult = 0;   // a template id
    int equipChoose1 = 0;  // instance indexes
    int equipChoose2 = 0;
    int nowChoose = 0;  // the input that the open selector fills

    void BtnClick(Ref<Node> clicked);
    /// Offers the pieces between two grades that may be given.
    void ChangeDataGroup(int min, int max, int color);
    void ChooseEquip(Value piece);
    void ChangeResult(Value templateId);
    /// Hears equipment messages until the piece that was asked for arrives.
    void ShowView(Value message);

    void OnStart() override;

private:
    /// The row of the first input that is filled, or none.
    Ref<StaticEquipVo> InputRow();
    void SetInput(int input, Ref<EquipVo> piece);
    void EmptyAll();
    void ChooseInput(int input);
    void ChooseTarget();
    void AskToExchange();
    void Exchange(Value);
    void OnResult(Value);
    void StopWaiting();

    int awaited = 0;  // the template id that was asked for
    OpenRequest request;
};
