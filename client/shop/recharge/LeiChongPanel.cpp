#include "client/shop/recharge/LeiChongPanel.h"

#include "client/config/StaticActivePool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"

namespace {
/// A grade ends with the tier of this total times its number.
constexpr int TotalPerGrade = 20000;

/// Two tiers a row, and a placeholder behind the last one unless it ends the grade.
Ref<List<Value>> Rows(const RefList<StaticActiveVo>& tiers, int grade) {
    Ref<List<Value>> rows = NewList();
    if (tiers->IsEmpty()) return rows;
    const bool complete = tiers->Last()->week == grade * TotalPerGrade;
    for (int i = 0; i + 1 < tiers->Count(); i += 2) rows->Add(Pack(tiers->At(i), tiers->At(i + 1)));
    if (tiers->Count() % 2 == 1) rows->Add(Pack(tiers->Last(), complete ? Value("empty") : Value()));
    else if (!complete) rows->Add(Pack(Value()));
    return rows;
}
}

void LeiChongPanel::OnStart() {
    // A refused claim brings only a result, and its button has to come back.
    listening.Add({Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_SUCCESS_PACKAGE},
                  Bind(this, &LeiChongPanel::ShowView));
    listening.Add(GameEventTypeDefine::UpdateLeiChong, Bind(this, &LeiChongPanel::UpdateLeichong));
    ShowView({});
}

void LeiChongPanel::UpdateLeichong(Value) { ifScroll = false; }

void LeiChongPanel::ShowView(Value) {
    const int grade = Data().payModel->GetLeiChongDangCi();
    ListTool::Refill(myScroller, ifScroll ? Scroll::KeepPosition : Scroll::ToStart, "UI/ChongZhiPanel/LeiChongBar",
                     Rows(Tables().staticActivePool->GetStaticLeiChongVo(Data().payModel->rmb, grade), grade));
    ifScroll = true;
}
