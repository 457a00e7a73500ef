#pragma once

#include "client/pve/dungeon/DungeonLevelBar.h"

class StaticFuBenVo;

/// The levels of the unfolded daily dungeon. Its data is the kind.
class TEMPLATE("UI/FuBenPanel/EverydayFuBenPanel/EveryDayFuBenDifficultBar") EverydayFubenDifficultBar
    : public DungeonLevelBar {
public:
    CHILD Ref<Label> txtTime;
    Ref<StaticFuBenVo> vo;  // the next level, or the last of all

    void OnStart() override;
    void Show(Value) override;
    void OnSaoDangConfirm(Value) override;
    void OnBuyConfirm(Value count) override;

protected:
    void ShowReward(Ref<DropItem> icon, std::string firstDrop) override;
    void Attack() override;
};
