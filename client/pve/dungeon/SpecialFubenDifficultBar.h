#pragma once

#include "client/pve/dungeon/DungeonLevelBar.h"

class StaticSpecialFubenVo;

/// The levels of the unfolded special dungeon. Its data is the kind.
class TEMPLATE("UI/FuBenPanel/SpecialFuBenPanel/SpecialFubenDifficultBar") SpecialFubenDifficultBar
    : public DungeonLevelBar {
public:
    Ref<StaticSpecialFubenVo> vo;  // the next level, or the last of all

    void OnStart() override;
    void OnDestroy() override;
    void Create(Value kind) override;
    void Show(Value);
    void ClickBtn(Ref<Node> clicked);
    void OnSaoDangConfirm(Value);
    void OnBuyConfirm(Value count);

private:
    void ShowLevel(Ref<StaticSpecialFubenVo> row, Ref<Label> name, Ref<DropItem> icon);
    void Attack();
};
