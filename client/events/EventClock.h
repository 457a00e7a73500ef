#pragma once

#include "engine/prelude.h"

/// The server says nothing when an event ends or a day begins. This closes the pages of an event that is over, where
/// every request would be refused, and redraws what goes by the date.
class EventClock : public Component {
public:
    void OnStart() override;
    void OnFrame() override;

private:
    void ClosePages();
    /// The seven-day event counts its days by the clock.
    void OpenNextOfSevenDays();

    int64_t second = 0;  // of the last look
    int64_t day = 0;
    int dayOfSeven = 0;
};
