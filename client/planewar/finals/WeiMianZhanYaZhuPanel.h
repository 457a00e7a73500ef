#pragma once

#include "client/arena/wars/TeamsBettingPanel.h"
#include "engine/reflect/State.h"

class StaticWeiMianZhanYaZhuVo;
class WeiMianZhanBiWuVo;

/// Takes a bet on a match of the plane war's finals.
class PANEL(WeiMianZhanYaZhuPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanYaZhuPanel") WeiMianZhanYaZhuPanel
    : public TeamsBettingPanel {
public:
    // The moments of a match, for `GetYaZhuTime`.
    static constexpr int BetsOpen = 1;
    static constexpr int BetsClose = 2;
    static constexpr int EveningStarts = 3;
    static constexpr int MatchStarts = 4;

    LIVES_WITH(Run) static int lastChoose;  // the tier of stakes that the player chose last

    RefList<Sprite> spriteLst = NewList();  // the signs of the stakes' currency
    Ref<WeiMianZhanBiWuVo> weiMianVo;
    Ref<StaticWeiMianZhanYaZhuVo> staticWeiMianZhanYaZhuVo;

    /// A moment of match number `rank` on the server's clock; 0 for an unknown type.
    static int64_t GetYaZhuTime(int rank, int type);

    void Create(Ref<WeiMianZhanBiWuVo> vo);
    void Show(Value);

    void SuperAwake() override;

protected:
    std::string Refusal(int side) override;
    void PlaceBet(Ref<BetSide> side, int stake) override;
    void RememberTier(int tier) override;

private:
    void ShowCurrency();
    void ShowTeams();
};
