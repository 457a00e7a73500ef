/*
 * Finds the colours that recipes and painters ask for, and makes up stable ones for texts that
 * have none. `Find` looks into the fixed table before it tries to parse the text. `Of` draws a hue
 * and a brightness from `Seed`, so equal texts give equal colours in every run.
 */
#include "tools/pack/Palette.h"

#include <cmath>
#include <map>
#include <stdexcept>

namespace {
const std::map<std::string, Color> colors{
    {"white", Color::Bytes(255, 250, 240)},
    {"cream", Color::Bytes(255, 236, 204)},
    {"gold", Color::Bytes(246, 190, 92)},
    {"amber", Color::Bytes(236, 145, 48)},
    {"orange", Color::Bytes(240, 126, 48)},
    {"red", Color::Bytes(214, 66, 58)},
    {"rose", Color::Bytes(226, 98, 122)},
    {"purple", Color::Bytes(152, 92, 205)},
    {"blue", Color::Bytes(72, 132, 206)},
    {"teal", Color::Bytes(54, 158, 154)},
    {"green", Color::Bytes(92, 166, 72)},
    {"brown", Color::Bytes(140, 88, 54)},
    {"wood", Color::Bytes(92, 54, 38)},
    {"dark", Color::Bytes(52, 32, 30)},
    {"night", Color::Bytes(34, 22, 26)},
    {"grey", Color::Bytes(134, 122, 116)},
    {"silver", Color::Bytes(206, 222, 234)},
    // What gear is made of, from patched cloth to the metal of the stars.
    {"tier00", Color::Bytes(196, 164, 128)},
    {"tier01", Color::Bytes(178, 156, 124)},
    {"tier02", Color::Bytes(160, 104, 66)},
    {"tier03", Color::Bytes(196, 134, 62)},
    {"tier04", Color::Bytes(96, 96, 108)},
    {"tier05", Color::Bytes(130, 156, 178)},
    {"tier06", Color::Bytes(204, 214, 226)},
    {"tier07", Color::Bytes(238, 162, 52)},
    {"tier08", Color::Bytes(142, 170, 232)},
    {"tier09", Color::Bytes(118, 104, 196)},
    {"tier10", Color::Bytes(250, 150, 128)},
};

// One channel's strength on a colour circle of 6 steps: it rises during the first, stays full for
// two, falls during the fourth and is 0 for the rest. `Of` shifts it by 2 for red, 0 for green and
// 4 for blue, so hue 0 gives 1, 0, 0 and hue 1 gives 1, 1, 0.
float Hue(float hue, float shift) {
    float at = std::fmod(hue + shift, 6.0f);
    return at < 1 ? at : at < 3 ? 1 : at < 4 ? 4 - at : 0;
}
}

Color Palette::Find(const std::string& name) {
    if (auto known = colors.find(name); known != colors.end()) return known->second;
    Color color;
    if (!Color::TryParse(name, color)) throw std::invalid_argument("\"" + name + "\" is no colour");
    return color;
}

// The colour mixed in takes over `color.a`, so that both sides agree on the alpha.
Color Palette::Lighter(const Color& color, float share) { return Mix(color, Color{1, 0.97f, 0.9f, color.a}, share); }
Color Palette::Darker(const Color& color, float share) {
    return Mix(color, Color{0.13f, 0.07f, 0.08f, color.a}, share);
}

uint32_t Palette::Seed(std::string_view text) {
    uint32_t seed = 2166136261u;
    // The cast keeps bytes above 127 the same whether `char` is signed or not.
    for (char character : text) seed = (seed ^ static_cast<unsigned char>(character)) * 16777619u;
    // Folds the high bits into the low ones, which `Of` depends on for its remainders.
    seed ^= seed >> 15;
    seed *= 0x2c1b3c6du;
    return seed ^ seed >> 12;
}

Color Palette::Of(std::string_view text) {
    uint32_t seed = Seed(text);
    // Hue from 0 to 5.99 and light from 0.62 to 0.81. The division by 600 takes the light from
    // what the hue left over, so the two vary separately.
    float hue = static_cast<float>(seed % 600) / 100, light = 0.62f + static_cast<float>(seed / 600 % 20) / 100;
    // A share of grey in each channel: the weakest one still gets 0.38 of the light.
    float grey = 0.38f;
    Color pure{Hue(hue, 2), Hue(hue, 0), Hue(hue, 4), 1};
    return {light * (grey + (1 - grey) * pure.r), light * (grey + (1 - grey) * pure.g),
            light * (grey + (1 - grey) * pure.b), 1};
}
