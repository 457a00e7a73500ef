#pragma once

#include "engine/prelude.h"
#include "engine/figure/Figure.h"

/// Plays animations of its node's figure in order and repeats the last.
class ShowAnimation : public Component {
public:
    Ref<List<std::string>> animations = New<List<std::string>>();
    int index = 0;  // where it begins
    std::string nowState;

    void OnStart() override;
    void OnFrame() override;

private:
    void Play();
};
