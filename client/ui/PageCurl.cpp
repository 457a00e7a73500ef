/*
 * Bends a flat grid of points around a cone, turns it about the page's left edge and draws a
 * picture on it. `OnCreate` lays out the grid, `OnLateFrame` works out `turned` afresh from
 * `theta`, `rho` and `Y`, and `Draw` only reads the result. The flat points stay as they are, so
 * rounding errors do not add up from frame to frame.
 */
#include "client/ui/PageCurl.h"

#include <cmath>
#include <numbers>

PageCurl::PageCurl() { Init(); }

void PageCurl::Init() {
    theta = 0;
    apex = {0, Y, 0};
}

void PageCurl::OnCreate() {
    constexpr float width = 720, height = 1280;
    // Rows run from y = 640 down to -640 and columns from x = 0 to 720, so the left edge lies on
    // the turning axis.
    if (baseVertices->IsEmpty())
        for (int row = 0; row <= Rows; ++row)
            for (int column = 0; column <= Columns; ++column)
                baseVertices->Add({width * column / Columns, height * (0.5f - static_cast<float>(row) / Rows), 0});
}

void PageCurl::Create(Ref<Picture> picture) {
    this->picture = picture;
    ifUpdate = true;
    Changed();
}

Vector3 PageCurl::curlTurn(Vector3 point) {
    float sine = std::sin(theta);
    float far = std::hypot(point.x, point.y - apex.y);
    // A flat cone or a point on the apex would divide by zero below.
    if (sine == 0 || far == 0) return point;
    float radius = far * sine, beta = std::asin(point.x / far) / sine;
    float lifted = radius * (1 - std::cos(beta));
    return {radius * std::sin(beta), far + apex.y - lifted * sine, lifted * std::cos(theta)};
}

void PageCurl::OnLateFrame() {
    apex = {0, Y, 0};
    if (!baseVertices->IsEmpty()) renderMesh();
}

/// The page turns about its left edge; what comes towards the player is drawn nearer to that edge.
void PageCurl::renderMesh() {
    float angle = rho * std::numbers::pi_v<float> / 180;
    turned->Clear();
    for (const Vector3& point : *baseVertices) {
        Vector3 curled = curlTurn(point);
        turned->Add({curled.x * std::cos(angle) + curled.z * std::sin(angle), curled.y, curled.z * std::cos(angle) - curled.x * std::sin(angle)});
    }
}

void PageCurl::Draw(Brush& brush) {
    // `turned` is empty until the first late frame; `corner` indexes it as 21 rows of 13, so all
    // 273 points have to be there.
    if (!picture || turned->Count() != (Columns + 1) * (Rows + 1)) return;
    brush.mesh.Use(picture);
    auto corner = [&](int column, int row) {
        const Vector3& point = turned->At(row * (Columns + 1) + column);
        return brush.Corner(point.x, point.y, static_cast<float>(column) / Columns, static_cast<float>(row) / Rows, Color::White());
    };
    for (int row = 0; row < Rows; ++row)
        for (int column = 0; column < Columns; ++column)
            brush.mesh.Quad(corner(column, row), corner(column + 1, row), corner(column + 1, row + 1), corner(column, row + 1));
}
