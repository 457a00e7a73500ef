/*
 * Reads sound lists into tunes, which are notes with a pitch in hertz and a start and length in
 * seconds. `Read` takes a file line by line, `ReadTune` reads what the voices share before the
 * voices themselves, and `AddVoice` lays out the notes, asking `Pitch` for each. Helpers throw
 * plain exceptions; `Read` adds the file and the line, which `ReadTune` keeps up to date through
 * `number`.
 */
#include "tools/pack/SoundList.h"

#include "engine/assets/TemplateText.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "tools/pack/Instrument.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

namespace {
constexpr float LongestSeconds = 120;

[[noreturn]] void Fail(const std::string& what) { throw std::invalid_argument(what); }

/// What a line says of a sound or of one voice; every word must be known.
class Words {
public:
    Words(const TemplateLine::Part& part, std::initializer_list<const char*> known) {
        for (const auto& [key, value] : part.values) {
            if (std::find(known.begin(), known.end(), key) == known.end()) Fail("nobody knows \"" + key + "\" here");
            values_[key] = value;
        }
    }
    std::string Text(const std::string& key) const {
        auto found = values_.find(key);
        return found == values_.end() ? "" : found->second;
    }
    // Both limits are allowed. A missing or empty word gives `otherwise`, which is not checked
    // against them.
    float Number(const std::string& key, float otherwise, float least, float most) const {
        std::string text = Text(key);
        double number = otherwise;
        if (!text.empty() && (!Number::TryDouble(text, number) || number < least || number > most))
            Fail(key + ": \"" + text + "\" is no number from " + Number::ToText(least) + " to " + Number::ToText(most));
        return static_cast<float>(number);
    }

private:
    std::map<std::string, std::string> values_;
};

/// Takes "c", "f#" or "bb" off a text: half tones above c.
int TakeTone(std::string& text, const std::string& whole) {
    static const std::map<char, int> tones{{'c', 0}, {'d', 2}, {'e', 4}, {'f', 5}, {'g', 7}, {'a', 9}, {'b', 11}};
    auto found = text.empty() ? tones.end() : tones.find(text[0]);
    if (found == tones.end()) Fail("\"" + whole + "\" is no note");
    int tone = found->second;
    text.erase(0, 1);
    if (text.starts_with('#') || text.starts_with('b')) {
        tone += text[0] == '#' ? 1 : -1;
        text.erase(0, 1);
    }
    return tone;
}

/// Three tones, as half tones above the octave's c.
using Chord = std::array<int, 3>;

Chord ReadChord(const std::string& name) {
    static const std::map<std::string, Chord> kinds{{"", {0, 4, 7}}, {"m", {0, 3, 7}}, {"sus", {0, 5, 7}}};
    std::string rest = name;
    // Only the letter of the root may be a capital; the rest must match a kind exactly.
    if (!rest.empty() && rest[0] >= 'A' && rest[0] <= 'G') rest[0] = static_cast<char>(rest[0] - 'A' + 'a');
    int root = TakeTone(rest, name);
    auto kind = kinds.find(rest);
    if (kind == kinds.end()) Fail("\"" + name + "\" is no chord");
    // Roots above g move down an octave: "Am" has root 9 - 12 = -3 and becomes -3, 0, 4, next to
    // "C" with 0, 4, 7.
    if (root > 7) root -= 12;  // keeps neighbours close
    return {root + kind->second[0], root + kind->second[1], root + kind->second[2]};
}

std::vector<std::string> Items(const std::string& text) {
    std::vector<std::string> items = Text::Split(text, " ");
    // Several blanks in a row leave empty items, which are no steps.
    std::erase(items, "");
    return items;
}

/// What all voices of a sound share.
struct Frame {
    float beat = 0.1f, bar = 4;  // in seconds and in beats
    std::vector<Chord> chords;

    // 0 without chords, which `AddVoice` takes as no length to fill.
    float Length() const { return beat * bar * static_cast<float>(chords.size()); }
};

// A number picks a tone of the chord that sounds at `start` and uses the voice's octave; a note
// such as "f#3" brings its own.
float Pitch(const std::string& name, const Frame& frame, float start, int octave) {
    int tone = 0, half = 0;
    if (Number::TryInt(name, tone)) {
        if (frame.chords.empty() || tone < 1 || tone > 12) Fail("\"" + name + "\" is no tone of a chord");
        // The small addition keeps a start that rounding left just short of a bar from getting the
        // chord before. The sound's own beat counts here, even for voices with another one.
        size_t chord = static_cast<size_t>(start / (frame.beat * frame.bar) + 0.001f);
        // Tones 4 to 12 repeat the three of the chord in higher octaves. Tone 5 of "Am" is its
        // second, 0, plus 12; in octave 4 that is 12 + 48 - 57 = 3 half tones above a4, about 523
        // Hz.
        half = frame.chords[std::min(chord, frame.chords.size() - 1)][(tone - 1) % 3] + (tone - 1) / 3 * 12;
    } else {
        std::string rest = name;
        half = TakeTone(rest, name);
        if (rest.size() != 1 || rest[0] < '1' || rest[0] > '8') Fail("\"" + name + "\" is no note");
        octave = rest[0] - '0';
    }
    // a4 is 4 * 12 + 9 = 57 half tones above c0, and 440 Hz.
    constexpr int HalfTonesToA4 = 57;
    return 440 * std::exp2(static_cast<float>(half + octave * 12 - HalfTonesToA4) / 12);
}

void AddVoice(const TemplateLine::Part& part, const Frame& frame, Tune& tune) {
    Instrument::Find(part.kind);
    Words words(part, {"notes", "beat", "volume", "octave"});
    float beat = words.Number("beat", frame.beat, 0.01f, 10), level = words.Number("volume", 1, 0, 1);
    int octave = static_cast<int>(words.Number("octave", 4, 1, 8));
    std::vector<std::string> steps = Items(words.Text("notes"));
    if (steps.empty()) Fail(part.kind + " has no notes");
    float start = 0;
    // Repeats the steps until the chords are over; without chords they are played once. With beat
    // 0.5, "1 3*2 -" lasts 2 seconds and is played twice over two chords of 4 beats.
    do {
        for (const std::string& step : steps) {
            // Ends in the middle of the steps when the chords do. A hundredth of a beat makes up
            // for rounding in the summed starts. A note that begins in time keeps its full length.
            if (!frame.chords.empty() && start > frame.Length() - beat / 100) break;
            size_t star = step.find('*');
            double beats = 1;
            // The least length makes `start` grow with every step, so the loop comes to an end.
            if (star != std::string::npos && (!Number::TryDouble(step.substr(star + 1), beats) || !(beats >= 0.1)))
                Fail("\"" + step + "\" has no length");
            float length = beat * static_cast<float>(beats);
            if (start + length > LongestSeconds) Fail("it lasts too long");
            // Tones joined by "+" start together, and "*" counts for them all: "c4+e4*2" is two
            // tones of two beats. A "-" only lets time pass.
            if (std::string names = step.substr(0, star); names != "-")
                for (const std::string& name : Text::Split(names, "+"))
                    tune.notes.push_back({part.kind, Pitch(name, frame, start, octave), start, length, level});
            start += length;
        }
    } while (start < frame.Length() - beat / 100);
}

/// `number` follows the line that is read.
Tune ReadTune(const TemplateLine& line, int& number) {
    number = line.number;
    Tune tune;
    Frame frame;
    auto parts = line.parts;
    // A first part without a kind describes the whole sound. It must be read before any voice, as
    // their beat, chords and length depend on it, and is then removed so that it is not played.
    if (!parts.empty() && parts[0].kind.empty()) {
        Words words(parts[0], {"beat", "bar", "chords", "volume", "loop"});
        frame.beat = words.Number("beat", frame.beat, 0.01f, 10);
        frame.bar = words.Number("bar", frame.bar, 1, 64);
        for (const std::string& name : Items(words.Text("chords"))) frame.chords.push_back(ReadChord(name));
        tune.volume = words.Number("volume", tune.volume, 0, 1);
        if (std::string loop = words.Text("loop"); !loop.empty()) {
            if (loop != "yes") Fail("loop: \"" + loop + "\" is not yes");
            // The loop's length is that of the chords, so without them there is none.
            if (frame.chords.empty()) Fail("a loop wants chords");
            tune.loop = frame.Length();
        }
        parts.erase(parts.begin());
    }
    for (const TemplateLine::Part& part : parts) AddVoice(part, frame, tune);
    for (const TemplateLine& voice : line.children) {
        // Set before the voice is read, so that an error names its line and not that of the sound.
        number = voice.number;
        for (const TemplateLine::Part& part : voice.parts) AddVoice(part, frame, tune);
    }
    if (tune.notes.empty()) Fail("nobody plays");
    return tune;
}
}

void SoundList::Read(std::string_view text, const std::string& file) {
    // Stands outside the `try`, as the line number is not known before the text is read.
    TemplateLine root = TemplateText::Read(text, file).root;
    int number = root.number;
    try {
        std::string kind = root.parts.size() == 1 ? root.parts[0].kind : "";
        if (kind != "sounds" && kind != "scene") Fail("the root is sounds or a scene");
        std::string names;
        for (const TemplateLine& line : root.children) {
            Tune tune = ReadTune(line, number);
            names += "\r\n" + line.name;
            // A name that is already taken keeps its first tune and stops the reading. Tunes from
            // earlier lines stay in the list.
            if (!tunes.try_emplace(line.name, std::move(tune)).second) Fail(line.name + " sounds otherwise already");
        }
        // Each scene is a table with the heading "name" and one sound per row, such as
        // "name\r\nclick\r\nbell". Another file with the same scene adds its rows below.
        if (kind == "scene") scenes.try_emplace(root.name, "name").first->second += names;
    } catch (const std::exception& error) {
        throw TemplateError(file + ", line " + std::to_string(number) + ": " + error.what());
    }
}
