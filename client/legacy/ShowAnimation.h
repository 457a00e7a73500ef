#pragma once

#include "engine/figure/Figure.h"
#include "engine/prelude.h"

/// Plays animations of its node's figure in order and repeats the last.
class ShowAnimation : public Component {
public:
    Ref<List<std::string>> animations = NewList();
    int index = 0;  // where it begins
    std::string nowState;

    void OnStart() override;
    void OnFrame() override;

private:
    void Play();
};
