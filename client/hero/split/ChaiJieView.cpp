/*
 * Fills the labels common to the preview and the result of a split. The callers supply both
 * states; nothing is computed here but the lower grade.
 */
#include "client/hero/split/ChaiJieView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void ChaiJieView::ShowAttributes(Ref<HeroVo> before, Ref<HeroVo> after) {
    // Each pair of labels reads the same field from both heroes.
    auto show = [&](const Ref<Label>& now, const Ref<Label>& down, int HeroVo::*value) {
        now->SetText(std::to_string((*before).*value));
        down->SetText(std::to_string((*after).*value));
    };
    show(txtLiLiang, txtLiLiangDown, &HeroVo::liliang);
    show(txtZhiLi, txtZhiLiDown, &HeroVo::zhili);
    show(txtMinJie, txtMinJieDown, &HeroVo::mingjie);
    show(txtTiZhi, txtTiZhiDown, &HeroVo::tizi);
    show(txtRenXing, txtRenXingDown, &HeroVo::renxing);
}

void ChaiJieView::ShowGrades(int before) {
    txtJie->SetText(HeroLook::GradeText(before));
    // Grade 5 gives 5 and 4, while 0 gives 0 twice.
    txtDown->SetText(HeroLook::GradeText(std::max(before - 1, 0)));
}

Ref<HeroVo> ChaiJieView::FreshCopy(int templateId) {
    // Only template and starting star are set; the rest keeps the defaults of a new HeroVo.
    Ref<HeroVo> copy = New<HeroVo>();
    copy->templateId = templateId;
    if (Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(templateId)) copy->star = row->star;
    return copy;
}
