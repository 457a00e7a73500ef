#include "client/tasks/GuideTipPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuideTipPool.h"
#include "client/core/EventCenter.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"

namespace {
/// Tips from the first on are only for new players, but for a few.
constexpr int ForBeginners = 62, BeginnersEnd = 199;
}

void GuideTipPanel::OnCreate() {
    const std::string& name = GetNode()->Name();
    size_t digits = name.find_first_of("0123456789");
    if (id == 0 && digits != std::string::npos) Number::TryInt(name.substr(digits), id);
    GetNode()->Active(false);
}

bool GuideTipPanel::Passed() {
    Ref<StaticGuideTipVo> row = StaticDataPool::instance->staticGuideTipPool->GetStaticDataVo(id);
    return row && DataPool::instance->fubenModel->guajiLevel > row->level;
}

bool GuideTipPanel::Seen() {
    OpenSystemModel& seen = *DataPool::instance->openSystemModel;
    return seen.openBtns->Contains(id) || seen.openBtnsTemp->Contains(id);
}

bool GuideTipPanel::CheckActive() {
    bool experienced =
        DataPool::instance->fubenModel->guajiLevel > BeginnersEnd || DataPool::instance->zhuanShenModel->zhuanshen >= 1;
    bool tooLate = id >= ForBeginners && (id < 70 || id > 72) && experienced;
    active = !Seen() && !tooLate && Passed();
    if (active) txtDesc->SetText(StaticDataPool::instance->staticGuideTipPool->GetStaticDataVo(id)->desc);
    GetNode()->Active(active);
    return active;
}

void GuideTipPanel::ClickTip() {
    if (!GetNode()->Active() || Seen() || !Passed()) return;
    bool repeats = StaticDataPool::instance->staticGuideTipPool->GetStaticDataVo(id)->repeatLevel > 0;
    OpenSystemModel& seen = *DataPool::instance->openSystemModel;
    (repeats ? seen.openBtnsTemp : seen.openBtns)->Add(id);
    if (!repeats) {
        Ref<BtnTipsPacket> pkt = New<BtnTipsPacket>();
        pkt->id = id;
        GameMain::Send(pkt);
    }
    GetNode()->Active(false);
    active = false;
    EventCenter::instance->CallEvent(Opcodes::RESPONSE_OPENSYSTEM, id);
}
