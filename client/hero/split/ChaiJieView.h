#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class HeroVo;

/// What the panels before and after a split share: the two heroes that come of it, and grade and attributes with and
/// without the grade.
class ChaiJieView : public BasePanel {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<HeroIcon> heroResult1;
    CHILD Ref<HeroIcon> heroResult2;
    CHILD Ref<Label> txtLiLiang;
    CHILD Ref<Label> txtZhiLi;
    CHILD Ref<Label> txtMinJie;
    CHILD Ref<Label> txtTiZhi;
    CHILD Ref<Label> txtRenXing;
    CHILD Ref<Label> txtLiLiangDown;
    CHILD Ref<Label> txtZhiLiDown;
    CHILD Ref<Label> txtMinJieDown;
    CHILD Ref<Label> txtTiZhiDown;
    CHILD Ref<Label> txtRenXingDown;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtDown;

protected:
    void ShowAttributes(Ref<HeroVo> before, Ref<HeroVo> after);
    void ShowGrades(int before);
    /// The copy that a split makes.
    static Ref<HeroVo> FreshCopy(int templateId);
};
