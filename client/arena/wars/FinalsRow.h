#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class MyDateTime;

/// What the rows of both finals share: when the match takes bets and when it is fought. Their buttons follow the clock.
class FinalsRow : public SelfScrollBar {
public:
    CHILD Ref<Node> btnVideo;
    CHILD Ref<Sprite> btnZhiChi;
    CHILD Ref<Node> dianzanPoint;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtCountDown;
    int64_t startTime = 0;  // of the bets
    int64_t endTime = 0;
    int64_t gameStartTime = 0;    // of the evening's matches
    int64_t battleStartTime = 0;  // of this one
    Ref<MyDateTime> nowDt;

    void OnStart() override;

protected:
    /// Its bets have opened, and it is still to be fought.
    bool IsAhead();
    /// `offered`: there is somebody to back.
    void ShowSupport(bool offered, bool backed);
    /// During its evening.
    void ShowCountDown();
};
