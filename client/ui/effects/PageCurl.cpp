/*
 * Keeps a copy of the flat sheet and winds the mesh anew from it in each late frame, with the
 * current `Y`, `theta` and `rho`. Because each frame begins with the flat points, the bends do not
 * add up.
 */
#include "client/ui/effects/PageCurl.h"

#include "engine/figure/MeshView.h"

#include <cmath>

PageCurl::PageCurl() { Init(); }

void PageCurl::Init() {
    theta = 0;
    apex = {0, Y, 0};
}

void PageCurl::OnCreate() {
    constexpr int Columns = 24, Rows = 32;
    constexpr Region page{Screen::DesignWidth / 2, 0, Screen::DesignWidth, Screen::DesignHeight};
    if (!meshRender) meshRender = GetNode()->GetOrAdd<MeshView>();
    if (meshRender->vertices->IsEmpty()) meshRender->MakeSheet(page, Columns, Rows);
    if (baseVertices->IsEmpty()) baseVertices = meshRender->vertices->Copy();
}

void PageCurl::Create(Ref<Picture> picture) {
    Ref<Material> material = New<Material>();
    material->name = "Standard";
    material->lit = true;
    material->mainTexture = picture;
    meshRender->SharedMaterial(material);
    ifUpdate = true;
}

Vector3 PageCurl::curlTurn(Vector3 point) {
    float sine = std::sin(theta);
    float far = std::hypot(point.x, point.y - apex.y);
    // Both are divisors below.
    if (sine == 0 || far == 0) return point;
    // The point keeps its distance `far` from the apex, and `radius * beta` is as long as its arc
    // on the flat page, so nothing stretches. At a `theta` of half pi the sine is 1, `radius`
    // equals `far` and a point above the apex comes back unchanged.
    float radius = far * sine, beta = std::asin(point.x / far) / sine;
    float lifted = radius * (1 - std::cos(beta));
    return {radius * std::sin(beta), far + apex.y - lifted * sine, lifted * std::cos(theta)};
}

void PageCurl::OnLateFrame() {
    apex = {0, Y, 0};
    if (!baseVertices->IsEmpty()) renderMesh();
}

void PageCurl::renderMesh() {
    for (int i = 0; i < baseVertices->Count(); ++i) meshRender->vertices->At(i) = curlTurn(baseVertices->At(i));
    meshRender->RecalculateNormals();
    GetNode()->Angles({0, rho, 0});
}
