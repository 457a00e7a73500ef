#include "client/hero/HeroGates.h"

#include "client/config/StaticJueXingPool.h"
#include "client/model/FubenModel.h"
#include "client/model/JueXingModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

int HeroGates::Rebirths() { return Data().zhuanShenModel->zhuanshen; }

bool HeroGates::Passed(int stage) { return Data().fubenModel->guajiLevel > stage || Rebirths() > 0; }

void HeroGates::TipStage(int stage) { Tip(Tr("battle0002", "1-" + std::to_string(stage))); }

bool HeroGates::IsAwakened(int templateId) { return Data().jueXingModel->heros->Contains(templateId); }

bool HeroGates::ShowsAwakeningMark(int templateId) {
    return Rebirths() > 0 && Tables().staticJueXingPool->GetStaticDataVo(templateId);
}
