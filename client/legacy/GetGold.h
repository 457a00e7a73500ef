#pragma once

#include "client/core/TimeLine.h"

/// The gold that was just won; it goes by itself.
class GetGold : public Component {
public:
    CHILD Ref<Label> txtGold;

    void Create(int gold);

    void OnStart() override;

private:
    void Go(Value);
};
