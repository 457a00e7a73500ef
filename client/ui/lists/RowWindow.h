#pragma once

#include "engine/prelude.h"

/// What lists have in common whose rows stand only near their window: where the window is among the entries, how far it
/// may go, and which entries need a row. Places are counted from the content's start, whichever way the list runs.
class RowWindow : public Component {
public:
    float ContentLength();
    /// Downwards, or else sideways.
    virtual bool RunsDown() = 0;

protected:
    struct Span {
        int first, behind;  // the last and one
    };

    virtual int EntryCount() = 0;
    /// Where an entry begins; the one behind the last begins where the content ends.
    virtual float StartOf(int entry) = 0;
    virtual float WindowLength() = 0;

    /// The nearest place at which the window leaves no gap before the first entry or behind the last.
    float Within(float place);
    /// The entries that the window shows or touches from there on, and those within the margins.
    NOT_FOR_SCRIPTS Span EntriesAt(float place, float before = 0, float behind = 0);

private:
    /// The first entry that ends at that place or later.
    int EntryAt(float place);
};
