#include "client/mainhub/Entrances.h"

#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/prelude.h"
#include "client/shop/recharge/YueKaPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

int Entrances::Gate(PANEL_ID panel) {
    switch (panel) {
        case PANEL_ID::ZhaoMuPanel: return 7;
        case PANEL_ID::EverydayFuBenPanel: return 41;
        case PANEL_ID::LianZhiPanel: return 45;
        case PANEL_ID::WuJinPanel: return 50;
        case PANEL_ID::HERO_TUJIAN_Panel: return 60;
        case PANEL_ID::PVPPanel: return 70;
        case PANEL_ID::SpecialFuBenPanel: return 80;
        case PANEL_ID::TanSuoPanel: return 90;
        case PANEL_ID::BossBattlePanel: return 170;
        case PANEL_ID::HeroHeChengPanel: return 200;
        case PANEL_ID::ShenQiListPanel: return 201;
        case PANEL_ID::JueXingListPanel: return 202;
        case PANEL_ID::XueZhanJJCPanel: return 400;
        case PANEL_ID::LaXiangGuanPanel: return 600;
        case PANEL_ID::YuanZhengPanel: return 800;
        case PANEL_ID::ZuDuiZhanPanel: return 1100;
        case PANEL_ID::JiaYuanPanel: return 1450;
        default: return 0;
    }
}

bool Entrances::IsOpen(PANEL_ID panel) {
    constexpr int AssistRebirths = 3;
    if (panel == PANEL_ID::ZhuZhanSelectHeroPanel) return StageRules::Rebirths() >= AssistRebirths;
    return StageRules::Passed(Gate(panel));
}

std::string Entrances::LockedText(int stage) { return Tr("battle0002", StageRules::StageLabel(stage)); }

void Entrances::OpenCampWar() {
    int64_t elapsed = Data().GetServerTime() - Data().zhenYingModel->zhenYingData->startTime;
    Panels().Create(elapsed <= ServerTime::Day       ? PANEL_ID::ZhenYingZhanBaoMingPanel
                    : elapsed <= 4 * ServerTime::Day ? PANEL_ID::ZhenYingZhanHuiZhanMainPanel
                                                     : PANEL_ID::ZhenYingZhanJueZhanMainPanel);
}

void Entrances::OpenCards() {
    if (Ref<YueKaPanel> cards = Panels().Open<YueKaPanel>()) cards->Create(0);
}
