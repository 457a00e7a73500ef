#pragma once

#include "client/core/OpenRequest.h"
#include "client/expedition/events/YuanZhengEventPanel.h"

class YuanZhengBuffIcon;

/// Three effects, of which the player takes one.
class PANEL(TempleOfTheLightPanel,
            "UI/YuanZhengPanel/TempleOfTheLightPanel/TempleOfTheLightPanel") TempleOfTheLightPanel
    : public YuanZhengEventPanel {
public:
    CHILD Ref<Node> btnBuff;
    CHILD Ref<Node> btnChoose0;
    CHILD Ref<Node> btnChoose1;
    CHILD Ref<Node> btnChoose2;
    CHILDREN(3) RefList<YuanZhengBuffIcon> buffs;
    CHILD Ref<Node> groupEft;
    // Those of the chosen card.
    Ref<TweenPosition> tp;
    Ref<TweenAlpha> ta;
    bool ifRevive = false;  // the awakening panel was opened

    void Show(Value) override;
    void BtnClick(Ref<Node> clicked);
    /// The card floats away; only then the server is asked.
    void ShowEft(Ref<YuanZhengBuffIcon> icon, int param);
    /// Offers the revive that is due.
    void OnResponse(Value);

    void OnStart() override;

private:
    void Take(Value choice);
    void SendChoice(Value choice);
    void AllowChoice(bool allowed);
    void OfferAgain();

    bool asked = false;
    OpenRequest choosing;
};
