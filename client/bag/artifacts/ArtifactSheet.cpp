/*
 * Fills the widgets that both artifact views share and explains a set bonus when its sign is
 * clicked. `Draw` keeps the artifact and its table rows in the fields, and `OpenBonus` later works
 * from them. `imgAdds` has to be filled before either runs, because a sign's place in that list is
 * what selects its bonus.
 */
#include "client/bag/artifacts/ArtifactSheet.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/bag/artifacts/ShenQiLevelUpCell.h"
#include "client/bag/artifacts/ShenQiShuXingPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiCostExpPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiShuXingPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/prelude.h"

bool ArtifactSheet::Draw(Ref<ShenQiVo> artifact) {
    shenQiVo = artifact;
    staticShenQiVo = artifact ? Tables().staticShenQiPool->GetStaticDataVo(artifact->id) : nullptr;
    txtJiBan->SetText(std::to_string(Data().roleVo->jiban));
    txtShenQiSUiPian->SetText(std::to_string(Data().roleVo->shenqiSuiPian));
    if (!staticShenQiVo) return false;

    txtTitle->SetText(staticShenQiVo->name);
    int slot = 0;
    // The cells are numbered from 1, so the last one gets 4.
    for (const Ref<ShenQiLevelUpCell>& cell : {shenqicell0, shenqicell1, shenqicell2, shenqicell3})
        cell->Create(artifact->id, ++slot);
    staticShenQiCostExpVo = Tables().staticShenQiCostExpPool->GetStaticDataVo(artifact->level);
    // A level without a cost row needs 0, and the label then reads like "30 / 0".
    int needed = staticShenQiCostExpVo ? staticShenQiCostExpVo->needExp : 0;
    txtProgress->SetText(std::to_string(artifact->exp) + " / " + std::to_string(needed));
    imgProgress->FillAmount(HeroLook::Share(artifact->exp, needed));
    staticSkillVo = Tables().staticSkillPool->GetStaticDataVo(staticShenQiVo->skillId);
    Artifacts::ShowSkill(staticShenQiVo, artifact->level, imgSkill, txtDesc);
    txtLevel->SetText("Lv. " + std::to_string(artifact->level) + "/10");
    for (int i = 0; i < imgAdds->Count(); ++i) {
        // Bonuses are numbered from 1, the signs from 0. The sign is grey without rows or with its
        // need unmet; testing for rows first keeps `First` off an empty list.
        RefList<StaticShenQiShuXingVo> rows = Tables().staticShenQiShuXingPool->GetStaticDataVo(artifact->id, i + 1);
        AITool::SetImgGrey(imgAdds->At(i)->GetNode(),
                           rows->IsEmpty() || !ArtifactBonusNeed(rows->First()).MetBy(artifact));
    }
    return true;
}

void ArtifactSheet::OpenBonus(Ref<Node> clicked) {
    Ref<Sprite> sign = clicked->Get<Sprite>();
    int index = imgAdds->IndexOf(sign);
    // A click on anything but a sign gives -1, and `Draw` may have been given no artifact.
    if (index < 0 || !shenQiVo) return;
    if (auto popup = Panels().Open<ShenQiShuXingPanel>())
        popup->CreateDesc(shenQiVo->id, index + 1, clicked->WorldPosition(), sign->SpriteName());
}
