#pragma once

#include "client/ui/BasePanel.h"

class SelectGroup;

/// All maps of a difficulty, grouped by the attribute that they raise.
class PANEL(ZuDuiZongLanPanel, "UI/ZuDuiZhanPanel/ZuDuiZongLanPanel") ZuDuiZongLanPanel : public BasePanel {
public:
    static constexpr int NoGroup = -1;

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<ClipPanel> scrollView;
    Vector3 startPos;
    CHILD Ref<Node> cellsGroup;
    RefList<Node> cellsTs = NewList();
    CHILD Ref<Widget> bg;
    CHILD Ref<Node> txtAdd;  // the headings are copies of it; its first child frames the group
    RefList<Node> txtAdds = NewList();
    // The attribute kinds in the order in which they first appear, and the cells of each.
    Ref<List<int>> cellsTypes = NewList();
    Ref<List<RefList<Node>>> cellsGroupList = NewList();
    int nowType = NoGroup;  // the kind whose group is brought into view
    int nandu = 0;
    int nowZuDuiNanDu = 0;
    int maxZuDuiNanDu = 0;

    void OnCreate() override;
    void Create(int nowType, int nandu);
    void OnChange(int index);
    void OnSelectDisable(int index);
    /// Lays the grid out for a difficulty.
    void SortCellPos(int index);

private:
    void GroupCells(int difficulty);
    /// Gives the height that the group takes.
    int PlaceGroup(int group, int top);
};
