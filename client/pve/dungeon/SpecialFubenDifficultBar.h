#pragma once

#include "client/pve/dungeon/DungeonLevelBar.h"

class StaticSpecialFubenVo;

/// The levels of the unfolded special dungeon. Its data is the kind.
class TEMPLATE("UI/FuBenPanel/SpecialFuBenPanel/SpecialFubenDifficultBar") SpecialFubenDifficultBar
    : public DungeonLevelBar {
public:
    Ref<StaticSpecialFubenVo> vo;  // the next level, or the last of all

    void OnStart() override;
    void Show(Value) override;
    void OnSaoDangConfirm(Value) override;
    void OnBuyConfirm(Value count) override;

protected:
    void ShowReward(Ref<DropItem> icon, std::string firstDrop) override;
    void Attack() override;
};
