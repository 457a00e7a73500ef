#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;

/// One class of heroes in a strip that filters a list.
class TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBar") TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBarEmpty") ShenQiHeroPosBar
    : public EndlessScrollerBar {
public:
    // For `pos`, beside the types of heroes.
    static constexpr int AllTypes = -1;
    static constexpr int Spacer = 0;  // an empty end of the strip

    int pos = AllTypes;
    CHILD Ref<Node> container;
    CHILD Ref<Node> imgSelect;
    CHILD Ref<Node> imgUnSelect;
    CHILD Ref<Label> txtPos;
    CHILD Ref<Label> txtPos1;

    static void Fill(Ref<EndlessScrollView> strip);
    /// The value of the entry at the marker; `Spacer` when there is none.
    static int At(Ref<EndlessScrollView> strip, Ref<Node> marker);
    static void Select(Ref<EndlessScrollView> strip, int active);
    /// A tapped class glides to the middle, which chooses it. Gets the payload of `SCROLL_BAR_CLICK`.
    static void Glide(Ref<EndlessScrollView> strip, Value clicked);

    void Create(Value data) override;
    void SetSelect(int nowPos);
    void OnStart() override;
};
