#include "client/hero/HeroGates.h"

#include "client/config/StaticJueXingPool.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/JueXingModel.h"
#include "client/prelude.h"

int HeroGates::Rebirths() { return RedPointTool::Rebirths(); }

bool HeroGates::Passed(int stage) { return RedPointTool::Passed(stage); }

void HeroGates::TipStage(int stage) { Tip(Tr("battle0002", "1-" + std::to_string(stage))); }

bool HeroGates::IsAwakened(int templateId) { return Data().jueXingModel->heros->Contains(templateId); }

bool HeroGates::ShowsAwakeningMark(int templateId) {
    return Rebirths() > 0 && Tables().staticJueXingPool->GetStaticDataVo(templateId);
}
