#pragma once

#include <string>
#include <vector>

/// One of the instruments that play the game's music and effects.
class Instrument {
public:
    static constexpr int Rate = 22050;

    /// Throws `std::invalid_argument` for a name that nobody plays.
    static const Instrument& Find(const std::string& name);

    /// How long a note sounds, in seconds: blown ones as long as they are held, struck ones ring out.
    float Length(float held) const;
    /// The samples of one note; `pitch` in Hz.
    std::vector<float> Play(float pitch, float held) const;

private:
    struct Partial {
        float ratio, level;
        float fade = 0;  // seconds until it is gone; 0 holds on
    };
    Instrument(std::vector<Partial> partials, float attack, float release, float noise = 0)
        : partials_(std::move(partials)), attack_(attack), release_(release), noise_(noise) {}

    std::vector<Partial> partials_;
    float attack_, release_;
    float noise_;  // a short breath of it at the beginning
};
