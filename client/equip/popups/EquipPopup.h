#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class HeroVo;

/// A popup of one or two pieces, for a hero or for a loadout. It follows the server's reports about equipment.
class EquipPopup : public BasePanel {
public:
    CHILD Ref<Node> btnZb;      // wear
    CHILD Ref<Node> btnXieXia;  // take off
    CHILD Ref<Node> footer;     // all buttons, below the cards
    RefList<Label> txtSale = NewList();

    virtual void ClickBtn(Ref<Node> clicked);
    /// Reads the pieces anew and draws them.
    virtual void UpdateEquip(Value message);

    void SuperAwake() override;

protected:
    void PlaceFooterBelow(Ref<Widget> frame);
    void Close();
    /// Gives a piece up and closes the popup. No button leads here.
    void Discard(Ref<EquipVo> piece);
    /// Sends the request and closes the popup.
    void Wear(Ref<HeroVo> hero, Ref<EquipVo> piece, std::string sound);
    void TakeOff(Ref<HeroVo> hero, Ref<EquipVo> piece);
};
