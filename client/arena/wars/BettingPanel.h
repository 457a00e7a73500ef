#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class MyDateTime;
class SelectBtn;
class SelectGroup;

/// One of the two players of a match.
class BetSide : public Object {
public:
    BetSide(std::string roleId = "", std::string roleName = "", int templateId = 0, int stake = 0);

    std::string roleId;  // empty while the place is open
    std::string roleName;
    int templateId = 0;
    int stake = 0;  // what the player has put on him
};

/// What the betting popups of the three wars share: both players, three stakes, the countdown of the betting window,
/// the checks and the question. Its widgets are the block `Betting`.
///
/// A war's popup calls `OfferStakes` in its `Create` and `ShowMatch` when the match has arrived, draws the teams, and
/// sends the bet in `PlaceBet`.
class BettingPanel : public BasePanel {
public:
    CHILD Ref<Image> icon0;
    CHILD Ref<Image> icon1;
    CHILD Ref<Label> txtName0;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Sprite> btnSupport0;
    CHILD Ref<Sprite> btnSupport1;
    CHILD Ref<Label> txtSupport0;
    CHILD Ref<Label> txtSupport1;
    CHILD Ref<SelectGroup> radioGroup;  // the index of each button is its stake
    CHILD Ref<SelectBtn> s0;
    CHILD Ref<SelectBtn> s1;
    CHILD Ref<SelectBtn> s2;
    CHILD Ref<Label> txtPrice0;
    CHILD Ref<Label> txtPrice1;
    CHILD Ref<Label> txtPrice2;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Label> imgTimeBg;  // what it counts down to
    int rank = 0;
    int resourceType = 0;  // the currency of the stakes
    // The betting window, in milliseconds.
    int64_t targetStartSec = 0;
    int64_t targetEndSec = 0;
    Ref<MyDateTime> tempTime;
    bool ifUpdate = false;

    void BtnClick(Ref<Node> clicked);
    void radioChangeHandler(int stake);

    void SuperAwake() override;
    void OnFrame() override;
    void DestroyAnimation() override;

protected:
    /// `tier`, 0 to 2, is chosen at first.
    void OfferStakes(int currency, int price1, int price2, int price3, int tier);
    /// For the match record of any war.
    template <class Match>
    void ShowMatch(const Ref<Match>& match, int64_t opens, int64_t closes) {
        ShowSides(New<BetSide>(match->roleId1, match->roleName1, match->templateId1, match->ya1),
                  New<BetSide>(match->roleId2, match->roleName2, match->templateId2, match->ya2), opens, closes);
    }
    virtual bool TakesBets();
    /// Why this side, 0 or 1, cannot be backed now, as a text key; empty when it can.
    virtual std::string Refusal(int side);
    /// The player agreed.
    virtual void PlaceBet(Ref<BetSide> side, int stake);
    /// The player chose another tier; each war keeps its own for the next popup.
    virtual void RememberTier(int tier);
    /// What the countdown shows when the window has closed.
    virtual std::string ClosedText();

    RefList<BetSide> sides = NewList();

private:
    void ShowSides(Ref<BetSide> first, Ref<BetSide> second, int64_t opens, int64_t closes);
    void ShowStakes();
    void OnBetConfirm(Value side);
    /// What the player has bet on this match; 0 for nothing.
    int Staked();
    /// The first tier of this stake; -1 for none.
    int TierOf(int stake);
    Ref<SelectBtn> StakeButton(int tier);

    bool windowOpen = false;  // when the stakes were drawn
    OpenRequest bet;
};
