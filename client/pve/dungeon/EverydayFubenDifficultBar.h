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
    void OnDestroy() override;
    void Create(Value kind) override;
    void Show(Value);
    void ClickBtn(Ref<Node> clicked);
    void OnSaoDangConfirm(Value);
    void OnBuyConfirm(Value count);

private:
    void ShowLevel(Ref<StaticFuBenVo> row, Ref<Label> name, Ref<DropItem> icon);
    void Attack();
};
