/*
 * Builds areas as functions that give the distance to their edge, together with a box around them.
 * The makers create simple shapes, and the other methods wrap copies of these functions in new
 * ones, so a result does not depend on the shapes it came from. `Star` goes through `Polygon` and
 * `Arc` through `Line`. Whoever changes a distance must change the box to match, or parts of the
 * shape may be left out of it.
 */
#include "tools/pack/Shape.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {
float FromSegment(float x, float y, Vector2 a, Vector2 b) {
    Vector2 way = b - a, to{x - a.x, y - a.y};
    // The square of the length, which saves a root. It is 0 when both ends coincide, and then the
    // distance to `a` counts.
    float length = way.x * way.x + way.y * way.y;
    float along = length > 0 ? std::clamp((to.x * way.x + to.y * way.y) / length, 0.0f, 1.0f) : 0;
    return (to - way * along).Length();
}

Shape Around(Shape::Distance distance, const std::vector<Vector2>& points, float margin) {
    // Starts inside out, so that the first point sets all four sides. Without points it stays that
    // way.
    Shape shape(std::move(distance), 1e9f, 1e9f, -1e9f, -1e9f);
    for (Vector2 point : points) {
        shape.left = std::min(shape.left, point.x - margin);
        shape.right = std::max(shape.right, point.x + margin);
        shape.top = std::min(shape.top, point.y - margin);
        shape.bottom = std::max(shape.bottom, point.y + margin);
    }
    return shape;
}

float Radians(float degrees) { return degrees * std::numbers::pi_v<float> / 180; }
}

Shape Shape::Box(float x, float y, float width, float height, float radius) {
    // A corner cannot be rounder than half the shorter side: 30 on a box of 100 x 40 becomes 20.
    radius = std::min({radius, width / 2, height / 2});
    float middleX = x + width / 2, middleY = y + height / 2;
    float straightX = width / 2 - radius, straightY = height / 2 - radius;
    return {[=](float atX, float atY) {
                // Measures from an inner box that is smaller by the radius. For Box(0, 0, 100, 40,
                // 10) and the point (105, 20), `overX` is 55 - 40 = 15 and `overY` is -10, so the
                // result is 15 - 10 = 5. In the centre it is -10 - 10 = -20.
                float overX = std::abs(atX - middleX) - straightX, overY = std::abs(atY - middleY) - straightY;
                float outside = std::hypot(std::max(overX, 0.0f), std::max(overY, 0.0f));
                return outside + std::min(std::max(overX, overY), 0.0f) - radius;
            },
            x, y, x + width, y + height};
}

Shape Shape::Circle(float x, float y, float radius) {
    return {[=](float atX, float atY) { return std::hypot(atX - x, atY - y) - radius; }, x - radius, y - radius,
            x + radius, y + radius};
}

Shape Shape::Ellipse(float x, float y, float radiusX, float radiusY) {
    return {[=](float atX, float atY) {
                float u = (atX - x) / radiusX, v = (atY - y) / radiusY;
                float length = std::hypot(u, v);
                // The division below would be 0 by 0 in the centre.
                if (length < 1e-4f) return -std::min(radiusX, radiusY);
                // How fast the length grows there tells how many pixels are left to the edge.
                return (length - 1) * length / std::hypot(u / radiusX, v / radiusY);
            },
            x - radiusX, y - radiusY, x + radiusX, y + radiusY};
}

Shape Shape::Polygon(std::vector<Vector2> corners) {
    // A copy for the box, because the function takes the corners over and the order in which
    // arguments are evaluated is not fixed.
    std::vector<Vector2> around = corners;
    return Around(
        [corners = std::move(corners)](float x, float y) {
            float nearest = 1e9f;
            bool inside = false;
            // `before` trails `i` by one and starts at the last corner, which closes the outline.
            for (size_t i = 0, before = corners.size() - 1; i < corners.size(); before = i++) {
                Vector2 a = corners[i], b = corners[before];
                nearest = std::min(nearest, FromSegment(x, y, a, b));
                // Counts the edges to the right of the point; an odd number means inside. The
                // first test also keeps level edges out, whose height of 0 would be the divisor.
                if ((a.y > y) != (b.y > y) && x < (b.x - a.x) * (y - a.y) / (b.y - a.y) + a.x) inside = !inside;
            }
            return inside ? -nearest : nearest;
        },
        around, 0);
}

Shape Shape::Line(std::vector<Vector2> points, float width) {
    std::vector<Vector2> around = points;
    return Around(
        [points = std::move(points), width](float x, float y) {
            float nearest = 1e9f;
            // Needs two points for a segment; a single one leaves no area.
            for (size_t i = 1; i < points.size(); ++i)
                nearest = std::min(nearest, FromSegment(x, y, points[i - 1], points[i]));
            return nearest - width / 2;
        },
        around, width / 2);
}

Shape Shape::Star(float x, float y, float radius, float innerRadius, int points) {
    std::vector<Vector2> corners;
    for (int i = 0; i < points * 2; ++i) {
        // Outer and inner corners alternate, so five points make ten corners, 36 degrees apart.
        float angle = Radians(180.0f * static_cast<float>(i) / static_cast<float>(points));
        float length = i % 2 == 0 ? radius : innerRadius;
        corners.push_back({x + std::sin(angle) * length, y - std::cos(angle) * length});
    }
    return Polygon(std::move(corners));
}

Shape Shape::Arc(float x, float y, float radius, float width, float from, float to) {
    std::vector<Vector2> points;
    // One piece for every 10 degrees and never fewer than two: 0 to 90 gives 9 pieces with 10
    // points. The round ends reach half a width beyond both angles.
    int steps = std::max(2, static_cast<int>(std::abs(to - from) / 10));
    for (int i = 0; i <= steps; ++i) {
        float angle = Radians(from + (to - from) * static_cast<float>(i) / static_cast<float>(steps));
        points.push_back({x + std::sin(angle) * radius, y - std::cos(angle) * radius});
    }
    return Line(std::move(points), width);
}

Shape Shape::Grown(float by) const {
    return {[distance = distance, by](float x, float y) { return distance(x, y) - by; }, left - by, top - by,
            right + by, bottom + by};
}

Shape Shape::Moved(float byX, float byY) const {
    // To move the shape, the point asked for is moved the other way.
    return {[distance = distance, byX, byY](float x, float y) { return distance(x - byX, y - byY); }, left + byX,
            top + byY, right + byX, bottom + byY};
}

Shape Shape::Scaled(float factor) const {
    // The point goes back into the old size, and the distance found there is scaled up again to
    // stay in pixels. The factor must be above 0.
    return {[distance = distance, factor](float x, float y) { return distance(x / factor, y / factor) * factor; },
            left * factor, top * factor, right * factor, bottom * factor};
}

Shape Shape::Turned(float degrees, float aboutX, float aboutY) const {
    float sine = std::sin(Radians(degrees)), cosine = std::cos(Radians(degrees));
    auto turned = [=](float x, float y) {
        float dx = x - aboutX, dy = y - aboutY;
        return Vector2{aboutX + dx * cosine - dy * sine, aboutY + dx * sine + dy * cosine};
    };
    // The function turns points backwards while the box's corners turn forwards. The new box holds
    // the turned old box and can be wider than the shape: a circle of radius 10 turned by 45
    // degrees gets about 14.1 to each side.
    return Around(
        [=, distance = distance](float x, float y) {
            float dx = x - aboutX, dy = y - aboutY;
            return distance(aboutX + dx * cosine + dy * sine, aboutY - dx * sine + dy * cosine);
        },
        {turned(left, top), turned(right, top), turned(left, bottom), turned(right, bottom)}, 0);
}

Shape Shape::Rim(float width) const {
    return {[distance = distance, width](float x, float y) {
                float at = distance(x, y);
                // With width 3, a point 1 inside gives max(-1, -2) = -1 and stays; one 5 inside
                // gives max(-5, 2) = 2 and drops out.
                return std::max(at, -at - width);
            },
            left, top, right, bottom};
}

Shape Shape::operator|(const Shape& other) const {
    return {[one = distance, two = other.distance](float x, float y) { return std::min(one(x, y), two(x, y)); },
            std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
            std::max(bottom, other.bottom)};
}

// The larger distance decides, so both must be inside. Where the boxes do not meet, the new one
// has its left beyond its right or its top beyond its bottom.
Shape Shape::operator&(const Shape& other) const {
    return {[one = distance, two = other.distance](float x, float y) { return std::max(one(x, y), two(x, y)); },
            std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
            std::min(bottom, other.bottom)};
}

// Outside of `other` counts as inside, by the changed sign. Taking away cannot enlarge the area,
// so the box stays.
Shape Shape::operator-(const Shape& other) const {
    return {[one = distance, two = other.distance](float x, float y) { return std::max(one(x, y), -two(x, y)); }, left,
            top, right, bottom};
}
