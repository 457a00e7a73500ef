#pragma once

#include "client/ui/BasePanel.h"

class SpineHeroView;
class StaticHeroVo;
class StaticZhuZhanVo;
class ZhuZhanCell;
class ZhuZhanJuQingVo;
class ZhuZhanVo;

/// A hero among his four assists.
class PANEL(ZhuZhanPanel, "UI/ZhuZhanPanel/ZhuZhanPanel") ZhuZhanPanel : public BasePanel {
public:
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Image> bgTexture;
    CHILD Ref<Label> txtName;
    CHILD Ref<TweenScale> twTalk;
    CHILD Ref<Label> txtTalk;
    CHILD Ref<Node> btnList;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnZhuanShuInfo;
    CHILD Ref<Node> btnAll;
    CHILDREN(4) RefList<ZhuZhanCell> cells = NewList();
    CHILDREN(3) RefList<Label> txtAdds = NewList();  // the set bonuses of two, three and four exclusive heroes
    Color colorGrey;
    Color colorLight;
    CHILD Ref<Node> groupSkin;
    CHILD Ref<Node> groupCenter;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    Ref<SpineHeroView> heroView;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<ZhuZhanVo> zhuZhanVo;
    Ref<StaticZhuZhanVo> staticZhuZhanVo;
    Ref<ZhuZhanJuQingVo> awaited;  // begins once the server has given the assist his place

    void SuperAwake() override;
    void Create(Ref<StaticHeroVo> owner);
    void Show(Value data);
    /// Shows the next line of a `ZhuZhanJuQingVo`; none ends the banter.
    void ShowJuQing(Value data);
    void AddSpineAnim(int heroId, int pifuId);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowOwner();
    void ShowSetBonuses();
    bool IsPlaced(Ref<ZhuZhanJuQingVo> banter);
};
