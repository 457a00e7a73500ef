#pragma once

#include <string>
#include <vector>

/// A sound as notes, and its file.
class Tune {
public:
    struct Note {
        std::string instrument;
        float pitch = 440;               // in Hz
        float start = 0, length = 0.1f;  // in seconds
        float level = 1;
    };
    std::vector<Note> notes;
    float volume = 0.5f;  // of the loudest moment
    /// So many seconds that pass into themselves without a seam; 0 lets the last notes ring out.
    float loop = 0;

    /// The same for two tunes that sound the same.
    std::string Written() const;
    std::string Ogg() const;
};
