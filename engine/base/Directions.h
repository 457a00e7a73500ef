/*
 * Adds products and normalizing to the three-dimensional vectors, as inline functions without
 * state.
 */
#pragma once

#include "engine/base/Geometry.h"

inline float Dot(const Vector3& a, const Vector3& b) { return a.x * b.x + a.y * b.y + a.z * b.z; }

// The order counts: (1, 0, 0) and (0, 1, 0) give (0, 0, 1), swapped (0, 0, -1).
inline Vector3 Cross(const Vector3& a, const Vector3& b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

/// The normalized vector; the zero vector stays zero.
inline Vector3 Unit(const Vector3& vector) {
    float length = vector.Length();
    return length > 0 ? vector * (1 / length) : Vector3();
}
