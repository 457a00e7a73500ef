#pragma once

#include "tools/pack/Tune.h"

#include <map>
#include <string>
#include <string_view>

struct TemplateLine;

/// The music and the effects of the game, gathered from the lists in "content/music/" (*.sounds).
///
/// A list is written like a template. Its root is `sounds`, or a `scene`: then the game finds their names in a text of
/// the root's name. Every other line is a sound: what counts for all of it, then its instruments (`Instrument.cpp`)
/// with their notes. Voices may also stand below it, one a line.
///
///     ConfigMainScene: scene
///         28_Obtain: beat=0.08 bell notes="c5 e5 g5 c6*2"          # "*2" lasts two beats, "-" is a rest
///         18_Challenge: volume=0.6 horn notes="g3+d4*4" drum notes="c2 - c2"
///     songs: sounds
///         hu: beat=0.4 bar=8 chords="Am F C G" loop=yes            # each chord lasts one bar
///             harp: pluck notes="1 3 5 3"                          # the chord's tones, over and over until its end
///
/// `beat` is in seconds; `volume` that of the loudest moment for a sound, its share in it for a voice.
class SoundList {
public:
    /// Adds a file's sounds. Throws `TemplateError`, with file and line, for what cannot be played.
    void Read(std::string_view text, const std::string& file);

    /// By name.
    std::map<std::string, Tune> tunes;
    /// The names of each scene's effects, as the game reads them.
    std::map<std::string, std::string> scenes;
};
