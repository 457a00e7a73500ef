#pragma once

#include "engine/prelude.h"
#include "engine/ui/Anchor.h"

/// Part of every `Window`: its height, and its place in the middle of what a notch leaves. A window that holds a list
/// or a text which grows with it (`hold=both`, like the grounds around) takes the room that a long screen has left, but
/// no more than it needs: it shrinks around few rows and, with `fits`, around a short text, and grows again when more
/// comes. With tabs it stays, since another page may need more; when all tabs share one list, `fits` lets it shrink
/// too.
class WindowRoom : public Room {
public:
    bool grows = true;
    bool fits = false;

    /// For a list that fills one by one: the window is as high at once as that much needs.
    void Expect(float length);

    void OnCreate() override;
    void OnLateFrame() override;

private:
    void StandBelowNotch();
    void Take(float room);
    float ContentLength();
    /// Of the note in the place of an empty list; 0 without one.
    float NoteLength();

    float lowered = 0;  // from the middle of the screen
    bool takesAll = false;
    Weak<ClipPanel> content;  // what the height follows
    float drawn = 0;          // the height of that in the template
    float room = 0;
    bool fitted = false;
};
