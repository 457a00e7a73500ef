/*
 * Lays out the maps of one difficulty in a grid, grouped by the attribute they raise, and can
 * bring one group into view. Create and a change of tab both broadcast the difficulty, from which
 * the cells redraw themselves, and then run SortCellPos. That sorts the cells into groups, places
 * them from the top down under copied headings and sets the scroll position. cellsTypes and
 * cellsGroupList run in parallel: an index means the same group in both.
 */
#include "client/team/map/ZuDuiZongLanPanel.h"

#include "client/config/StaticZuDuiBossPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/AttributeVo.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/GridRows.h"
#include "engine/ui/SpringPanel.h"

namespace {
constexpr int Columns = 5;
constexpr int ColumnStep = 135, RowStep = 177, FirstColumn = -270;
constexpr int FirstTop = -108;
constexpr int HeadingAbove = 596;  // the headings' parent is not the cells'
constexpr int FrameExtra = 62, GroupExtra = 80;
constexpr int ViewAbove = 107;

Vector3 At(int x, int y) { return {static_cast<float>(x), static_cast<float>(y), 0}; }
}

void ZuDuiZongLanPanel::OnCreate() {
    BasePanel::OnCreate();
    // Must be taken before the first layout, because SortCellPos moves the view relative to it.
    startPos = scrollView->GetNode()->Position();
    for (int i = 0; i < cellsGroup->ChildCount(); ++i) cellsTs->Add(cellsGroup->Child(i));
    nowZuDuiNanDu = maxZuDuiNanDu = BossMaps::Difficulty(BossMaps::Current());
    for (const Ref<SelectBtn>& tab : *selectGroup->GetNode()->GetBelow<SelectBtn>())
        tab->Enable(tab->index <= maxZuDuiNanDu);
    selectGroup->callBack = Bind(this, &ZuDuiZongLanPanel::OnChange);
    selectGroup->callBackDisable = Bind(this, &ZuDuiZongLanPanel::OnSelectDisable);
}

void ZuDuiZongLanPanel::Create(int nowType, int nandu) {
    this->nowType = nowType;
    this->nandu = nandu;
    selectGroup->SetIndex(nandu);
    Events().CallEvent(GameEventTypeDefine::ZuDuiZongLanNanDuChange, nandu);
    SortCellPos(nandu);
}

void ZuDuiZongLanPanel::OnChange(int index) {
    Events().CallEvent(GameEventTypeDefine::ZuDuiZongLanNanDuChange, index);
    // A tab chosen by hand asks for no group, so the layout starts at its top.
    nowType = NoGroup;
    // A spring still running would pull the view away from the place set next.
    SpringPanel::Stop(scrollView->GetNode());
    SortCellPos(index);
}

void ZuDuiZongLanPanel::OnSelectDisable(int) { Tip(Tr("diwupi0055")); }

void ZuDuiZongLanPanel::SortCellPos(int index) {
    for (const Ref<Node>& heading : *txtAdds) heading->Destroy();
    txtAdds->Clear();
    GroupCells(index);
    // top falls as groups are placed. If the first holds 7 cells in 2 rows, it takes 2 * 177 + 80
    // = 434, so the second starts at -542 and would be scrolled to -435.
    int top = FirstTop, wanted = 0;
    for (int group = 0; group < cellsTypes->Count(); ++group) {
        if (cellsTypes->At(group) == nowType) wanted = top + ViewAbove;
        top -= PlaceGroup(group, top);
    }
    bg->Height(FirstTop - top);
    // Keeps the view from running past the last group: with 1000 units of content in a view of
    // 600, the offset stops at -400, even if -435 was wanted.
    float offset = std::max(static_cast<float>(wanted), scrollView->Height() - static_cast<float>(FirstTop - top));
    // The clip window and its node move in opposite ways, so the window stays in place on the
    // screen while the content slides.
    scrollView->ClipOffset({0, offset});
    scrollView->GetNode()->Position(startPos + Vector3(0, -offset));
}

void ZuDuiZongLanPanel::GroupCells(int difficulty) {
    cellsTypes->Clear();
    cellsGroupList->Clear();
    for (int i = 0; i < cellsTs->Count(); ++i) {
        Ref<StaticZuDuiBossVo> boss = BossMaps::Boss(BossMaps::MapId(difficulty, i + 1));
        // A position without a map in this difficulty is hidden and joins no group. Positions
        // count from 1, the list from 0.
        cellsTs->At(i)->Active(static_cast<bool>(boss));
        if (!boss) continue;
        int kind = boss->att->attLogic;
        if (!cellsTypes->Contains(kind)) {
            cellsTypes->Add(kind);
            cellsGroupList->Add(NewList());
        }
        cellsGroupList->At(cellsTypes->IndexOf(kind))->Add(cellsTs->At(i));
    }
}

int ZuDuiZongLanPanel::PlaceGroup(int group, int top) {
    RefList<Node> members = cellsGroupList->At(group);
    // The cell with i = 7 lands in column 2 of row 1: x = -270 + 2 * 135 = 0, and y lies 177 below
    // top.
    for (int i = 0; i < members->Count(); ++i)
        members->At(i)->Position(At(FirstColumn + i % Columns * ColumnStep, top - i / Columns * RowStep));
    int height = GridRows::Needed(members->Count(), Columns) * RowStep;

    Ref<Node> heading = Node::Copy(txtAdd, cellsGroup->Parent(), At(0, top + HeadingAbove), {1, 1, 1});
    txtAdds->Add(heading);
    heading->Active(true);
    heading->Get<Label>()->SetText(BossMaps::BonusName(cellsTypes->At(group)) + Tr("dishiwupi0099"));
    // The frame takes 62 of the 80 extra units; the other 18 are left over between groups.
    heading->Child(0)->Get<Widget>()->Height(height + FrameExtra);
    return height + GroupExtra;
}
