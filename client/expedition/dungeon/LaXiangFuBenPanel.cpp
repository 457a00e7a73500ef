/*
 * Fills the figure dungeon screen with one bar per kind and handles its buttons for the sweep,
 * more attempts and the rules. Server replies and achievement updates lead to Show, which rebuilds
 * the bars from the tables and models; NowType, kept outside the instance, picks the one that is
 * unfolded. The sweep request goes out only from a callback, once the checks in AskToSweep have
 * passed and the player has confirmed.
 */
#include "client/expedition/dungeon/LaXiangFuBenPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLaXiangFuBenPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/dungeon/FigureDungeon.h"
#include "client/expedition/dungeon/LaXiangFuBenBar.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/LaXiangModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

int LaXiangFuBenPanel::NowType = -1;

namespace {
constexpr float FirstBarY = 431;
/// The attribute that is raised, from Monday on.
constexpr int weekdayBonuses[] = {5, 6, 90, 28, 60, 12, 37};
}

void LaXiangFuBenPanel::OnStart() {
    OnClick(Bind(this, &LaXiangFuBenPanel::BtnClick), btnInfo, btnSaoDang, groupInfo, btnjiahao);
    listening.Add(
        {Opcodes::RESPONSE_LAXIANG_FUBEN, Opcodes::RESPONSE_FUBEN_HUODONG, GameEventTypeDefine::UpdateAchievement},
        Bind(this, &LaXiangFuBenPanel::Show));
    Show({});
}

std::string LaXiangFuBenPanel::GetDesc(int) {
    // Days count from 1, so day 1 reads entry 0 (attribute 5) and day 7 reads entry 6 (attribute
    // 37). A day outside 1 to 7 gives an empty text instead of reading past the array.
    int day = Data().fubenHuoDongModel->week;
    return day >= 1 && day <= std::ssize(weekdayBonuses) ? AITool::GetAttributeDesc(weekdayBonuses[day - 1]) + "+50%"
                                                         : "";
}

void LaXiangFuBenPanel::Show(Value) {
    txtAdd->SetText(GetDesc(NowType));
    FigureDungeon::ShowAttempts(txtTime);
    Tools::ClearTransFormChild(groupBars);
    RefList<StaticLaXiangFubenVo> levels = Tables().staticLaXiangFuBenPool->datapool;
    // The last row's kind serves as the number of kinds, so the table has to end with the highest
    // one. An empty table gives 0 and no bars.
    int kinds = levels->IsEmpty() ? 0 : levels->Last()->fubenType;
    float y = FirstBarY;
    for (int kind = 1; kind <= kinds; ++kind) {
        Ref<LaXiangFuBenBar> bar = Make<LaXiangFuBenBar>(
            kind == NowType ? "UI/LaXiangGuanPanel/LaXiangFuBenDifficultBar" : "UI/LaXiangGuanPanel/LaXiangFuBenBar",
            groupBars, {0, y});
        bar->Create(kind);
        // The height comes from the bar just made, because the unfolded kind uses another
        // template. A bar 100 high at 431 puts the next one at 331.
        y -= static_cast<float>(bar->widget->Height());
    }
}

void LaXiangFuBenPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSaoDang) AskToSweep();
    else if (clicked == btnjiahao) FigureDungeon::OfferAttempts("diwupi0053", Bind(this, &LaXiangFuBenPanel::Buy));
    else groupInfo->Get<Tween>()->Play(clicked == btnInfo);
}

void LaXiangFuBenPanel::Buy(Value count) {
    AudioManager::instance->PlayYinXiao("19_BuyTimeSuccess");
    FigureDungeon::BuyAttempts(count.Convert<int>());
}

void LaXiangFuBenPanel::AskToSweep() {
    Ref<LaXiangModel> hall = Data().laxiangModel;
    // The three lists run in parallel: with weeks {1, 3} and day 3, record 1 selects the second
    // difficulty and level. A day without a record, or a list too short for it, ends in the tip.
    int record = hall->weeks->IndexOf(Data().fubenHuoDongModel->week);
    if (record < 0 || record >= std::min(hall->difficultys->Count(), hall->levels->Count()))
        return Tip(Tr("dishisanpi0003"));
    if (!FigureDungeon::HasAttempt()) return;
    int kind = hall->difficultys->At(record);
    std::string name = LaXiangFuBenBar::GetDesc(kind), level = std::to_string(hall->levels->At(record));
    // The first text is this class's GetDesc, which ignores the kind and gives today's bonus. The
    // kind's own name comes from LaXiangFuBenBar.
    Confirm(Tr("dishisanpi0002", "[ff3a3a]" + GetDesc(kind) + "[-]", name, level, "[29bbff]" + name, level + "[-]"),
            Bind(this, &LaXiangFuBenPanel::Sweep));
}

void LaXiangFuBenPanel::Sweep(Value) { Send<LaXiangFuBenPacket>(0, LaXiangFuBenPacket::OPERATE_SAODANG); }
