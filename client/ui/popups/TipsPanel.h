#pragma once

#include "client/ui/BasePanel.h"

#include <limits>

/// A toast: a text that rises and goes. The panel manager makes one for every tip; it is not among its panels.
class TEMPLATE("UI/PublicPanel/TipsPanel") TipsPanel : public BasePanel {
public:
    /// How far it rises until it goes.
    static constexpr float Rise = 120;

    CHILD Ref<Label> txtDesc;
    CHILD Ref<Sprite> spBg;  // as wide as the text
    Ref<TweenPosition> tp;
    float waitTime = 2;
    float shownAt = std::numeric_limits<float>::max();

    void Create(std::string desc);
    /// Moves it up from where it is on its way.
    void Lift(float distance);
    /// Long enough on the screen to make room for others.
    bool WasRead();
    void CreateAndId(std::string desc, int type);
    static std::string GetTipsString(int id, std::string desc);
    void DestroyPanel(Value);

    void OnStart() override;
    void Remove() override;
};
