#pragma once

#include "engine/prelude.h"

class StaticHeroTianFuVo;

/// A talent of a tree. A tap opens its popup.
class TianFuCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> imgType;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtOpen;
    CHILD Ref<Node> imgTip;
    Ref<StaticHeroTianFuVo> staticVo;

    /// For scripts: `Talents::AppendChain`.
    static void GetTianFuList(int id, Ref<List<int>> arr);

    /// -1 hides the cell.
    void Create(int id);
    void Show();
    void BtnClick(Ref<Node> clicked);
    void OnCreate() override;

private:
    void ShowIcon(bool learned);
    void ShowRequirement(bool learned);
};
