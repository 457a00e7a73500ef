/*
 * Lists the steps of one set bonus, each with its demand and the attributes it gives. `CreateDesc`
 * stores the artifact id and the bonus position, and `Show` uses them to find the table rows.
 */
#include "client/bag/artifacts/ShenQiShuXingPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiShuXingPool.h"
#include "client/core/forms/AITool.h"
#include "client/prelude.h"

void ShenQiShuXingPanel::CreateDesc(int id, int bonus, Vector3, std::string spriteName) {
    heroTemplatedId = id;
    pos = bonus;
    icon->SpriteName(spriteName);
    Show(Value());
}

void ShenQiShuXingPanel::Show(Value) {
    shenQiVo = Artifacts::Owned(heroTemplatedId);
    // Clears every line first, since there may be fewer rows than labels.
    for (const Ref<Label>& line : *adds) line->SetText("");
    RefList<StaticShenQiShuXingVo> rows = Tables().staticShenQiShuXingPool->GetStaticDataVo(heroTemplatedId, pos);
    // Stops at the shorter of the two, so with two rows the third label stays empty.
    for (int i = 0; i < std::min(rows->Count(), adds->Count()); ++i) {
        ArtifactBonusNeed need(rows->At(i));
        std::string text = Tr("shenqi0015", need.slots, AITool::GetAttributeDesc(need.kind), need.level);
        for (const Ref<SkillAttributeVo>& bonus : *rows->At(i)->addShuXing)
            text += AITool::GetAttributeDesc(bonus->type) + "+" + Number::ToText(bonus->startValue) + " ";
        adds->At(i)->SetText(text);
        // A met demand is drawn in a bright green, an unmet one in grey.
        adds->At(i)->TextColor(need.MetBy(shenQiVo) ? Color::Bytes(88, 231, 204) : Color::Bytes(176, 176, 176));
    }
}
