/*
 * Computes drawing depths from grid cells and applies them to a set of widgets. `widgets` and
 * `originDepth` run in parallel, so an entry added to one needs its partner in the other.
 */
#include "client/home/decoration/JiaYuanDepthTool.h"

namespace {
/// More than any cell of the layer below has.
constexpr int layerDepth = 2000;
}

int JiaYuanDepthTool::GetDepth(int x, int y, int xdelta, int ydelta, int layer) {
    // Cell 3, 2 with steps 2 and 40 on layer 1 gives 6 + 80 + 2000 = 2086.
    return x * xdelta + y * ydelta + layerDepth * layer;
}

void JiaYuanDepthTool::OnCreate() {
    originDepth->Clear();
    for (const Ref<Widget>& widget : *widgets) originDepth->Add(widget->Depth());
}

void JiaYuanDepthTool::OnStart() {
    if (!ifCreate) ShowView();
}

void JiaYuanDepthTool::Create(int x, int y, int xdelta, int ydelta, int layer) {
    this->x = x;
    this->y = y;
    this->xdelta = xdelta;
    this->ydelta = ydelta;
    this->layer = layer;
    ifCreate = true;
    ShowView();
}

void JiaYuanDepthTool::ShowView() {
    int base = GetDepth(x, y, xdelta, ydelta, layer);
    // Adding to the original depth, not the current one, keeps repeated calls from piling up.
    for (int i = 0; i < widgets->Count(); ++i) widgets->At(i)->Depth(depth = originDepth->At(i) + base);
}

void JiaYuanDepthTool::AddWidget(Ref<Widget> widget) {
    widgets->Add(widget);
    originDepth->Add(widget->Depth());
}
