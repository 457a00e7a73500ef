#pragma once

#include "engine/ui/Drawable.h"

/// Triangles in space with the picture of their material on them, seen straight from the front. Unlike flat things it
/// follows all three angles of its node. What has the larger z is nearer to the player.
class MeshView : public Drawable {
public:
    Ref<List<Vector3>> vertices = New<List<Vector3>>();
    Ref<List<Vector2>> uv = New<List<Vector2>>();  // for each vertex, from the picture's upper left corner
    Ref<List<int>> triangles = New<List<int>>();   // three vertices each
    Ref<List<Vector3>> normals = New<List<Vector3>>();

    /// Becomes a flat sheet of so many cells that shows the whole picture. Its vertices go row by row from the top.
    void MakeSheet(const Region& area, int columns, int rows);
    /// After the vertices moved, so that the light falls right.
    void RecalculateNormals();

    void Draw(Brush& brush) override;
    bool Moving() const override { return true; }
};
