#pragma once

#include "client/ui/BasePanel.h"

/// The flash of a single pull. It gives way to the reveal of the hero.
class PANEL(ZhaoMuRewardPanel, "UI/ZhaoMuPanel/ZhaoMuRewardPanel") ZHaoMuRewardPanel : public BasePanel {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> imgColor;
    std::string dropsStr;

    /// The flash cannot be cut short.
    void ClickCloseBg(Ref<Node>) override;
    void Create(std::string drops);
    void ShowView();

private:
    void Reveal(Value hero);
};
