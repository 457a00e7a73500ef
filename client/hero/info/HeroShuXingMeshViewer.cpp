/*
 * Draws six percentages as a filled hexagon whose corners lie nearer to or farther from the
 * centre. Create builds the mesh if it lacks the expected vertices, and ShowView then moves just
 * the rim.
 */
#include "client/hero/info/HeroShuXingMeshViewer.h"

#include "client/config/StaticHeroPool.h"
#include "engine/figure/MeshView.h"

namespace {
constexpr float Radius = 0.5593485f, Half = 0.2796742f, Rise = 0.48441f;
constexpr int VertexCount = 7, Centre = 1;

struct Axis {
    int vertex;
    float x, y;  // of the rim
};
constexpr Axis axes[] = {{0, -Radius, 0}, {2, -Half, Rise}, {6, Half, Rise},
                         {5, Radius, 0},  {4, Half, -Rise}, {3, -Half, -Rise}};
constexpr int AxisCount = 6;
}

void HeroShuXingMeshViewer::Create(Ref<StaticHeroVo> row) {
    if (mesh->vertices->Count() != VertexCount) MakeMesh();
    originPos = mesh->vertices;
    staticHeroVo = row;
    ShowView();
}

/// A fan of triangles around the centre.
void HeroShuXingMeshViewer::MakeMesh() {
    mesh->vertices = NewList();
    mesh->uv = NewList();
    mesh->triangles = NewList();
    for (int i = 0; i < VertexCount; ++i) {
        mesh->vertices->Add({});
        mesh->uv->Add({0.5f, 0.5f});
    }
    // Each triangle joins the centre to two neighbours on the rim: the first is 1, 0, 2 and the
    // modulo closes the ring with 1, 3, 0.
    for (int i = 0; i < AxisCount; ++i)
        for (int corner : {Centre, axes[i].vertex, axes[(i + 1) % AxisCount].vertex}) mesh->triangles->Add(corner);
    mesh->OwnMaterial()->mainTexture = fill;
}

void HeroShuXingMeshViewer::ShowView() {
    Ref<List<int>> percents = staticHeroVo->shuxingViews;
    // Works on a copy, so originPos keeps what Create found.
    Ref<List<Vector3>> vertices = originPos->Copy();
    for (int i = 0; i < AxisCount; ++i) {
        float percent = i < percents->Count() ? static_cast<float>(percents->At(i)) : 0;
        // At 50 percent, vertex 2 lies at about (-0.14, 0.24), half way out. A missing percentage
        // counts as 0 and puts its corner on the centre.
        vertices->At(axes[i].vertex) = {percent * axes[i].x / 100, percent * axes[i].y / 100};
    }
    mesh->vertices = vertices;
}
