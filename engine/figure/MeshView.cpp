/*
 * Draws a triangle mesh through the flat brush: it turns the points by the node's angles, shades
 * them by their normals and sorts the triangles by depth. `MakeSheet` fills the lists with a flat
 * grid and has the normals worked out. `Draw` reads the lists anew each time, so after a change to
 * points or triangles only the normals need another `RecalculateNormals`.
 */
#include "engine/figure/MeshView.h"

#include "engine/base/Directions.h"

#include <algorithm>
#include <numbers>

namespace {
/// How bright a surface still is that the light only grazes.
constexpr float Shade = 0.45f;

/// Turns about the two axes that lie in the screen.
class Tilt {
public:
    explicit Tilt(const Vector3& degrees) : x_(Turn(degrees.x)), y_(Turn(degrees.y)) {}
    // Turns about x first and feeds the new z into the turn about y; the other order would give
    // another pose.
    Vector3 operator()(const Vector3& point) const {
        float y = point.y * x_.x - point.z * x_.y, z = point.y * x_.y + point.z * x_.x;
        return {point.x * y_.x + z * y_.y, y, z * y_.x - point.x * y_.y};
    }

private:
    static Vector2 Turn(float degrees) {
        float angle = degrees * std::numbers::pi_v<float> / 180;
        return {std::cos(angle), std::sin(angle)};
    }
    Vector2 x_, y_;
};
}

// The area's x and y are its middle, and row 0 is the top. One column and one row give four points
// and the triangles 0, 2, 3 and 0, 3, 1. Both counts must be at least 1, as they are divisors.
void MeshView::MakeSheet(const Region& area, int columns, int rows) {
    vertices->Clear();
    uv->Clear();
    triangles->Clear();
    for (int row = 0; row <= rows; ++row) {
        for (int column = 0; column <= columns; ++column) {
            Vector2 part{static_cast<float>(column) / columns, static_cast<float>(row) / rows};
            int here = vertices->Count(), below = here + columns + 1;
            vertices->Add({area.x + (part.x - 0.5f) * area.width, area.y + (0.5f - part.y) * area.height});
            uv->Add(part);
            if (row == rows || column == columns) continue;
            for (int corner : {here, below, below + 1, here, below + 1, here + 1}) triangles->Add(corner);
        }
    }
    RecalculateNormals();
}

void MeshView::RecalculateNormals() {
    normals->Clear();
    normals->Resize(vertices->Count());
    for (int i = 0; i + 2 < triangles->Count(); i += 3) {
        int a = triangles->At(i), b = triangles->At(i + 1), c = triangles->At(i + 2);
        // Left at its full length, which is twice the triangle's area, so large triangles count
        // for more in the normal of a shared point.
        Vector3 face = Cross(vertices->At(b) - vertices->At(a), vertices->At(c) - vertices->At(a));
        for (int corner : {a, b, c}) normals->At(corner) = normals->At(corner) + face;
    }
    for (Vector3& normal : *normals) normal = Unit(normal);
}

void MeshView::Draw(Brush& brush) {
    const Ref<Material>& material = GivenMaterial();
    if (!material || !material->mainTexture) return;
    Tilt tilt(GetNode()->Angles());
    std::vector<Vertex> corners;
    std::vector<float> nearness;
    for (int i = 0; i < vertices->Count(); ++i) {
        Vector3 at = tilt(vertices->At(i));
        // The absolute value lights both sides alike. A normal with z 0.5 gives 0.45 + 0.55 * 0.5
        // = 0.725. Points without a normal get full light.
        float light =
            material->lit && i < normals->Count() ? Shade + (1 - Shade) * std::abs(tilt(normals->At(i)).z) : 1;
        corners.push_back(brush.Corner(at.x, at.y, uv->At(i).x, uv->At(i).y, {light, light, light, 1}));
        nearness.push_back(at.z);
    }

    struct Face {
        float nearness;
        int a, b, c;
    };
    std::vector<Face> faces;
    for (int i = 0; i + 2 < triangles->Count(); i += 3) {
        int a = triangles->At(i), b = triangles->At(i + 1), c = triangles->At(i + 2);
        // The sum orders triangles just as the mean would. `at` throws for an index without a
        // point, before the unchecked access to `corners` below.
        faces.push_back({nearness.at(a) + nearness.at(b) + nearness.at(c), a, b, c});
    }
    // The farthest come first, so nearer triangles are painted over them.
    std::stable_sort(faces.begin(), faces.end(), [](const Face& a, const Face& b) { return a.nearness < b.nearness; });
    brush.mesh.Use(material->mainTexture);
    for (const Face& face : faces) brush.mesh.Triangle(corners[face.a], corners[face.b], corners[face.c]);
}
