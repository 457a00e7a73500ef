#pragma once

#include "engine/prelude.h"

/// Draws what stands further down in a home in front of what stands behind it.
class JiaYuanDepthTool : public Component {
public:
    /// What a column counts for on every grid.
    static constexpr int COLUMN_STEP = 2;

    // The cell that the thing counts as standing on.
    int x = 0;
    int y = 0;
    int xdelta = COLUMN_STEP;
    int ydelta = 40;
    int layer = 1;
    RefList<Widget> widgets = NewList();
    Ref<List<int>> originDepth = NewList();  // theirs, among each other
    int depth = 0;                           // of the last of them
    bool ifCreate = false;

    static int GetDepth(int x, int y, int xdelta, int ydelta, int layer);

    void OnCreate() override;
    void OnStart() override;
    void Create(int x, int y, int xdelta, int ydelta, int layer);
    void ShowView();
    /// For what is added later. It is put in order by the next `Create`.
    void AddWidget(Ref<Widget> widget);
};
