#pragma once

#include "client/core/Listening.h"
#include "engine/prelude.h"

/// The base of panels, rows and other components that listen to the game's events. They hear nothing any more once
/// they are destroyed; a class with an `OnDestroy` of its own calls this one as well.
class ListeningComponent : public Component {
public:
    Listening listening;

    void OnDestroy() override;
};
