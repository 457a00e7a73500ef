#pragma once

#include <cmath>
#include <cstdint>
#include <string_view>

/// A point or size on the screen.
struct Vector2 {
    float x = 0;
    float y = 0;

    bool operator==(const Vector2&) const = default;
    Vector2 operator+(Vector2 other) const { return {x + other.x, y + other.y}; }
    Vector2 operator-(Vector2 other) const { return {x - other.x, y - other.y}; }
    Vector2 operator*(float factor) const { return {x * factor, y * factor}; }
    float Length() const { return std::sqrt(x * x + y * y); }
};

/// A position, direction or scale in the scene. The screen uses x and y, y pointing up.
struct Vector3 {
    float x = 0;
    float y = 0;
    float z = 0;

    Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vector3(Vector2 flat) : x(flat.x), y(flat.y) {}

    bool operator==(const Vector3&) const = default;
    Vector3 operator+(const Vector3& other) const { return {x + other.x, y + other.y, z + other.z}; }
    Vector3 operator-(const Vector3& other) const { return {x - other.x, y - other.y, z - other.z}; }
    Vector3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    float Length() const { return std::sqrt(x * x + y * y + z * z); }
    Vector2 Flat() const { return {x, y}; }
};

inline float Distance(const Vector3& a, const Vector3& b) { return (a - b).Length(); }

/// An RGBA colour with channels from 0 to 1; values outside that range are clamped when drawn.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    bool operator==(const Color&) const = default;

    static constexpr Color Bytes(int r, int g, int b, int a = 255) {
        return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f};
    }
    /// Reads "RRGGBB" or "RRGGBBAA"; false for anything else.
    static bool TryParse(std::string_view text, Color& color);
    static constexpr Color White() { return {1, 1, 1, 1}; }
    static constexpr Color Black() { return {0, 0, 0, 1}; }
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    Color operator+(const Color& other) const { return {r + other.r, g + other.g, b + other.b, a + other.a}; }
    Color operator*(const Color& other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    Color operator*(float factor) const { return {r * factor, g * factor, b * factor, a * factor}; }
};

/// Interpolates: exactly `from` at 0 and `to` at 1.
template <class T>
T Mix(const T& from, const T& to, float share) {
    return from * (1 - share) + to * share;
}
inline int Mix(int from, int to, float share) {
    return static_cast<int>(std::lround(Mix(static_cast<float>(from), static_cast<float>(to), share)));
}

/// A rectangle given by its center and size.
struct Region {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    bool operator==(const Region&) const = default;
};
