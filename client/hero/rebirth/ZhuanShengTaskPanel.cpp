/*
 * Draws the steps towards the next rebirth and sends the player's choice at each of them. Show
 * recomputes every button from the model, so the rebirth answer only has to call it again.
 * BtnClick relies on the `finish` and `finish2` that the last Show left behind. Two OpenRequests
 * keep a claim and a fight from being sent twice: Show closes the first, the result of a battle of
 * this kind the second.
 */
#include "client/hero/rebirth/ZhuanShengTaskPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/core/Any.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active7Vo.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// The level shown is the count of rebirths times 10 plus 150, so 150 with none and 170 after two.
constexpr int FirstLevel = 150, LevelsEach = 10;
}

void ZhuanShengTaskPanel::OnStart() {
    OnClick(Bind(this, &ZhuanShengTaskPanel::BtnClick), btnJiHuo, btnBoss, btnLingQu, btnRule);
    listening.Add(Opcodes::RESPONSE_ZHUANSHEN, Bind(this, &ZhuanShengTaskPanel::Show));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &ZhuanShengTaskPanel::OnBattle));
    Show(Value());
}

/// A lost fight changes nothing else.
void ZhuanShengTaskPanel::OnBattle(Value message) {
    if (BattleModel::IsOf(message, BattleTypeDefine::ZHUANSHENG)) fight.Close();
}

// An empty list counts as complete, and so does a task whose id has no row in the table, so
// neither can block the way.
bool ZhuanShengTaskPanel::AllComplete(RefList<Active7Vo> tasks) {
    return !Any(tasks, [](const Ref<Active7Vo>& task) {
        Ref<StaticShenQiTaskVo> row = Tables().staticShenQiTaskPool->GetStaticDataVo(task->id);
        return row && task->num < row->target;
    });
}

void ZhuanShengTaskPanel::Show(Value) {
    // Any redraw ends the wait for a claim, which lets the button send again.
    claim.Close();
    Ref<ZhuanShenModel> model = Data().zhuanShenModel;
    int rebirths = model->zhuanshen;
    txtLevel->SetText(Tr("diwupi0032", rebirths * LevelsEach + FirstLevel));
    for (int i = 0; i < descs->Count(); ++i) descs->At(i)->Active(i == rebirths);

    finish = AllComplete(model->tasks);
    // Without a rebirth there is no second list, so `claimed` stays false and the first list leads
    // straight to the boss. Later the claim comes between: with one rebirth and `lqTasks` still
    // empty, only btnLingQu shows, dark until `finish`.
    bool claimed = rebirths > 0 && finish && !model->lqTasks->IsEmpty();
    if (claimed) finish2 = AllComplete(model->lqTasks);
    bool toClaim = rebirths > 0 && !claimed;
    bool bossStep = !toClaim && (claimed ? finish2 : finish);
    btnLingQu->Active(toClaim);
    // Once the step is reached, `boss` decides between the rebirth and the fight. btnBoss reads
    // the state of btnJiHuo, so it has to be set after it.
    btnJiHuo->Active(bossStep && model->boss);
    btnBoss->Active(!toClaim && !btnJiHuo->Active());
    HeroLook::Darken(btnLingQu, !finish);
    HeroLook::Darken(btnBoss, !bossStep);
    // This overrides the choice above, so it must come after the three buttons are set.
    bool last = model->tasks->IsEmpty() && !Tables().staticZhuanShenPool->GetStaticDataVo(rebirths + 1);
    objLast->Active(last);
    if (last)
        for (const Ref<Node>& button : {btnLingQu, btnJiHuo, btnBoss}) button->Active(false);

    scroller->Remove();
    for (const Ref<Active7Vo>& task : *(claimed ? model->lqTasks : model->tasks))
        scroller->AddChild("UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengTaskBar", task);
    scroller->Init();
}

void ZhuanShengTaskPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRule) {
        Panels().Create(PANEL_ID::ZhuanShengRulePanel);
    } else if (clicked == btnBoss) {
        // `finish2` changes only when a claimed list is shown. Before that it keeps its initial
        // true, and `finish` alone decides.
        if (finish && finish2) FightBoss();
        else Tip(Tr("diqipi0129"));
    } else if (clicked == btnLingQu) {
        if (!finish) Tip(Tr("diqipi0130"));
        else if (claim.TryOpen()) Send<ZhuanShenPacket>(ZhuanShenPacket::OPERATE_LINGQU);
    } else if (clicked == btnJiHuo) {
        Send<ZhuanShenPacket>(ZhuanShenPacket::OPERATE_ZHUANSHEN);
        Panels().Destroy(PANEL_ID::ZhuanShengTaskPanel);
    }
}

void ZhuanShengTaskPanel::FightBoss() {
    // Stays open until OnBattle sees a result of this battle type.
    if (!fight.TryOpen()) return;
    Send<ZhuanShenPacket>(ZhuanShenPacket::OPERATE_BOSS);
    Data().uiData->lastBattleLogString = "转生boss" + std::to_string(StageRules::Rebirths());
    GameMain::instance->analyticsManager->BeginQuest(Data().uiData->lastBattleLogString);
}
