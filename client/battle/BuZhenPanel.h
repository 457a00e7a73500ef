#pragma once

#include "client/ui/BasePanel.h"

class BuZhenCell;
class HeroVo;

/// Sets the player's heroes into a formation. Every change is asked of the server at once; the places show what it
/// answers.
// TODO: the hero list, the info cells, the talk bubbles and the formations beside the main one.
class TEMPLATE("UI/BuZhenPanel/BuZhenPanel") BuZhenPanel : public BasePanel {
public:
    static int buzhenSysId;  // which formation: 0 is the main one
    CHILDREN(6) RefList<BuZhenCell> heroCells;

    void Create(int sysId);
    void OnStart() override;
    void Remove() override;
    void OnBuZhen(Value message);
    void UpdateUpHero();
    /// A hero was dragged and let go.
    void BuZhenMove(Value dragged);
    /// Only one place shows its buttons.
    void ClickHero(Value cell);

    // Orders of heroes for all lists: below 0 when the first comes first.
    /// The best first, the material hero last.
    static int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    /// The cheapest first, as material is offered.
    static int SortHero2(Ref<HeroVo> a, Ref<HeroVo> b);

private:
    bool GuideAllows(int from, int to);
    void MoveHero(Ref<BuZhenCell> from, Ref<BuZhenCell> to);
};
