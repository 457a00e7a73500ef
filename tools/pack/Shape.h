#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <vector>

/// An area with an edge, told by how far a point lies outside of it (above 0) or inside (below 0), in pixels.
/// y points down, as in pictures.
class Shape {
public:
    using Distance = std::function<float(float x, float y)>;

    Shape(Distance distance, float left, float top, float right, float bottom)
        : distance(std::move(distance)), left(left), top(top), right(right), bottom(bottom) {}

    static Shape Box(float x, float y, float width, float height, float radius = 0);
    static Shape Circle(float x, float y, float radius);
    static Shape Ellipse(float x, float y, float radiusX, float radiusY);
    /// Corners in order around it; it may have bays.
    static Shape Polygon(std::vector<Vector2> corners);
    /// A band along the points, round at its ends.
    static Shape Line(std::vector<Vector2> points, float width);
    /// Points outwards, beginning at the top.
    static Shape Star(float x, float y, float radius, float innerRadius, int points);
    /// Part of a ring, in degrees clockwise from the top.
    static Shape Arc(float x, float y, float radius, float width, float from, float to);

    /// Larger all around, with rounder corners; smaller for a negative number.
    Shape Grown(float by) const;
    Shape Moved(float x, float y) const;
    /// Larger in all directions, away from (0, 0).
    Shape Scaled(float factor) const;
    /// Clockwise about a point.
    Shape Turned(float degrees, float x, float y) const;
    /// What lies along the edge, inwards.
    Shape Rim(float width) const;

    Shape operator|(const Shape& other) const;
    Shape operator&(const Shape& other) const;
    Shape operator-(const Shape& other) const;

    Distance distance;
    float left, top, right, bottom;  // nothing of it lies outside
};
