#include "client/tasks/GuideTipPanel.h"

#include "client/config/StaticGuideTipPool.h"
#include "client/model/FubenModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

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
    Ref<StaticGuideTipVo> row = Tables().staticGuideTipPool->GetStaticDataVo(id);
    return row && Data().fubenModel->guajiLevel > row->level;
}

bool GuideTipPanel::Seen() {
    OpenSystemModel& seen = *Data().openSystemModel;
    return seen.openBtns->Contains(id) || seen.openBtnsTemp->Contains(id);
}

bool GuideTipPanel::CheckActive() {
    bool experienced = Data().fubenModel->guajiLevel > BeginnersEnd || Data().zhuanShenModel->zhuanshen >= 1;
    bool tooLate = id >= ForBeginners && (id < 70 || id > 72) && experienced;
    active = !Seen() && !tooLate && Passed();
    if (active) txtDesc->SetText(Tables().staticGuideTipPool->GetStaticDataVo(id)->desc);
    GetNode()->Active(active);
    return active;
}

void GuideTipPanel::ClickTip() {
    if (!GetNode()->Active() || Seen() || !Passed()) return;
    bool repeats = Tables().staticGuideTipPool->GetStaticDataVo(id)->repeatLevel > 0;
    OpenSystemModel& seen = *Data().openSystemModel;
    (repeats ? seen.openBtnsTemp : seen.openBtns)->Add(id);
    if (!repeats) {
        Send<BtnTipsPacket>(id);
    }
    GetNode()->Active(false);
    active = false;
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, id);
}
