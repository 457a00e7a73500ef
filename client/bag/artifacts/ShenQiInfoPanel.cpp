/*
 * Fills the story labels from one table row, which must not be null; both descriptions go through
 * `Artifacts::Plain` first.
 */
#include "client/bag/artifacts/ShenQiInfoPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticShenQiPool.h"
#include "client/prelude.h"

void ShenQiInfoPanel::Create(Ref<StaticShenQiVo> row) {
    staticShenQiVo = row;
    txtTitle->SetText(row->name);
    txtDesc1->SetText(Artifacts::Plain(row->desc));
    txtDesc2->SetText("(" + Artifacts::Plain(row->desc2) + ")");
}
