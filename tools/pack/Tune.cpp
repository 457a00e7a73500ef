/*
 * Mixes the notes of a tune into samples, brings them to the wanted volume and encodes them as
 * Ogg; it also writes the tune as text for comparing.
 */
#include "tools/pack/Tune.h"

#include "engine/base/Number.h"
#include "tools/pack/Instrument.h"
#include "tools/pack/OggWriter.h"

#include <algorithm>
#include <cmath>

std::string Tune::Written() const {
    std::string text = Number::ToText(volume) + " " + Number::ToText(loop);
    for (const Note& note : notes) {
        text += "\n" + note.instrument;
        for (float part : {note.pitch, note.start, note.length, note.level}) text += " " + Number::ToText(part);
    }
    return text;
}

std::string Tune::Ogg() const {
    float length = loop;
    if (loop == 0)
        for (const Note& note : notes)
            length = std::max(length, note.start + Instrument::Find(note.instrument).Length(note.length));
    // One sample more than the length, so the modulo below never divides by 0.
    std::vector<float> mixed(static_cast<size_t>(length * Instrument::Rate) + 1);
    for (const Note& note : notes) {
        size_t at = static_cast<size_t>(note.start * Instrument::Rate);
        // In a loop, tails that run past the end go on at the start, which hides the seam.
        for (float sample : Instrument::Find(note.instrument).Play(note.pitch, note.length))
            mixed[at++ % mixed.size()] += sample * note.level;
    }
    float peak = 0;
    for (float sample : mixed) peak = std::max(peak, std::abs(sample));
    // Silence stays as it is; dividing by its peak would be dividing by 0.
    if (peak > 0)
        for (float& sample : mixed) sample *= volume / peak;
    return OggWriter::Write(mixed, Instrument::Rate);
}
