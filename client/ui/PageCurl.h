#pragma once

#include "engine/draw/Picture.h"
#include "engine/engine.h"
#include "engine/ui/Drawable.h"

/// A picture that turns over like a page: it is wound around a cone whose angle a template's animation changes.
class PageCurl : public Drawable {
public:
    PageCurl();

    Ref<Picture> picture;
    Ref<List<Vector3>> baseVertices = New<List<Vector3>>(); // the flat page: rows of `Columns` + 1 points from its top
    float Y = -1280;
    Vector3 apex;
    float theta = 0; // the cone's angle; 0 is a flat page
    float rho = 0;   // how far the page turned about its edge, in degrees
    bool ifUpdate = false;

    static constexpr int Columns = 12, Rows = 20;

    void Init();
    void Create(Ref<Picture> picture);
    Vector3 curlTurn(Vector3 point);
    void renderMesh();

    void OnCreate() override;
    void OnLateFrame() override;
    void Draw(Brush& brush) override;
    bool Moving() const override { return ifUpdate; }

private:
    Ref<List<Vector3>> turned = New<List<Vector3>>();
};
