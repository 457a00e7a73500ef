/*
 * Claims income from the server and shows what came of it. Claim hides the content, listens and
 * sends the request; GetSuccess waits for the answer with the expected param1, then shows the
 * content and passes the reward text on to ShowRewards. A refusal closes the panel, and so does a
 * login that ends before the answer. Once received is set, later answers are ignored.
 */
#include "client/stage/income/IncomePanel.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/stage/income/OffLineCell.h"
#include "client/ui/Refusal.h"
#include "client/ui/rewards/DropItemFlyPanel.h"
#include "client/ui/rewards/Reward.h"

#include <map>

namespace {
void Fly(int type, const Ref<Node>& from) {
    if (Ref<DropItemFlyPanel> flight = Panels().Open<DropItemFlyPanel>())
        flight->Create(Reward{type, 0, 1}.ToText(), from->WorldPosition(), {});
}
}

void IncomePanel::Claim(int operate, int answeredAs) {
    // Set, with the listeners, before the request goes out, so that an answer finds them ready.
    awaited = answeredAs;
    obj->Active(false);
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &IncomePanel::GetSuccess));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &IncomePanel::OnLoggedIn));
    Send<FuBenPacket>(0, operate);
}

void IncomePanel::GetSuccess(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    if (received || !IsAnswerTo(Opcodes::REQUEST_FUBEN_WIN)) return;
    if (WasRefused(Opcodes::REQUEST_FUBEN_WIN)) return CloseClick();
    // The request carries different operations under one opcode, so an answer with another param1
    // is left alone and the panel waits on.
    if (result.param1 != awaited) return;
    received = true;
    awaiting->Active(false);
    obj->Active(true);
    ShowResult(result.param2);
}

void IncomePanel::OnLoggedIn(Value) {
    if (!received) OnLost();
}

void IncomePanel::OnLost() { CloseClick(); }

void IncomePanel::ShowResult(std::string rewards) { ShowRewards(rewards); }

Ref<List<int>> IncomePanel::ShowRewards(std::string rewards) {
    int64_t gold = 0, exp = 0;
    std::map<int, std::vector<Reward>> rows;
    for (const Reward& reward : Reward::ParseAll(rewards)) {
        // Gold and experience are only totalled; a type without a case is shown nowhere.
        switch (reward.type) {
            case ResourceType::DROP_YINGBI: gold += reward.count; break;
            case ResourceType::DROP_ROLE_EXP: exp += reward.count; break;
            case ResourceType::DROP_HERO: rows[OffLineCell::Heroes].push_back(reward); break;
            case ResourceType::DROP_EQUIP: rows[OffLineCell::Equipment].push_back(reward); break;
            case ResourceType::DROP_COMMONITEM: rows[OffLineCell::Others].push_back(reward); break;
            case ResourceType::DROP_TILI:
            case ResourceType::DROP_RMB:
            case ResourceType::DROP_RONGYU:
            case ResourceType::DROP_HUNLI:
            case ResourceType::DROP_GONGXIAN: rows[OffLineCell::Others].push_back(reward);
        }
    }
    txtGold->SetText(AITool::ZipNumber(gold));
    txtExp->SetText(AITool::ZipNumber(exp));

    Tools::ClearTransFormChild(rewardGroup);
    offLineCells->Clear();
    Ref<List<int>> missing = NewList();
    // The order here is the order on screen. With only equipment won, one row is made, and Heroes
    // and Others are returned as missing.
    for (int kind : {OffLineCell::Heroes, OffLineCell::Equipment, OffLineCell::Others}) {
        if (rows.contains(kind)) AddRow(Reward::Join(rows[kind]), kind);
        else missing->Add(kind);
    }
    return missing;
}

void IncomePanel::AddRow(std::string rewards, int kind) {
    int above = 0;
    // A row starts where those above it end: heights of 120 and 80 put the third at -200.
    for (const Ref<OffLineCell>& row : *offLineCells) above += row->container->Height();
    Ref<OffLineCell> row = Make<OffLineCell>(rewardGroup, {0, static_cast<float>(-above), 0});
    row->Create(rewards, kind, Bind(this, &IncomePanel::CloseClick));
    offLineCells->Add(row);
}

void IncomePanel::CloseClick() { ClickCloseBg(nullptr); }

void IncomePanel::ClosePanel() {
    // Without an accepted answer there is no gain to show, so nothing flies.
    if (!received) return;
    Fly(ResourceType::DROP_YINGBI, tsGold);
    Fly(ResourceType::DROP_ROLE_EXP, tsExp);
}
