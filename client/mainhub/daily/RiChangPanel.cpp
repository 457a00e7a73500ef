/*
 * Switches between the three tabs of the hub and keeps the dot on each tab up to date. OnStart
 * subscribes the dot updates to the responses that can change them, fills the dots once and then
 * opens the tab in nowSelect. A choice in the select group goes through radioChangeHandler to
 * ShowView, which shows one content and hides the others.
 */
#include "client/mainhub/daily/RiChangPanel.h"

#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/daily/ActiveTotalPanel.h"
#include "client/mainhub/daily/RiChangFuBenPanel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/daily/EverydayTaskPanel.h"
#include "client/ui/controls/SelectGroup.h"

void RiChangPanel::OnStart() {
    listening.Add({Opcodes::RESPONSE_FUBEN_TESHU, Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_BOSS_DATA,
                   Opcodes::RESPONSE_BOSS_ME_INFO, Opcodes::RESPONSE_JJC_DATA, Opcodes::RESPONSE_YUANZHENG},
                  Bind(this, &RiChangPanel::UpdateRiChangPt));
    listening.Add(Opcodes::RESPONSE_EVERYDAYTASK, Bind(this, &RiChangPanel::UpdateRenWuPt));
    listening.Add(
        {Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_XINGSHOUJINGYAN,
         Opcodes::RESPONSE_ACTIVE7, Opcodes::RESPONSE_BOSS_HUODONG_DATA, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO,
         Opcodes::RESPONSE_BOSS_HUODONG_DATA2, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2, Opcodes::RESPONSE_LAOQU_REWARD,
         Opcodes::RESPONSE_ZHENYINGZHAN, Opcodes::RESPONSE_MONIZHAN, Opcodes::RESPONSE_JIZI,
         Opcodes::RESPONSE_FRIEND_IFNO, Opcodes::RESPONSE_EMAIL},
        Bind(this, &RiChangPanel::UpdateHuoDongPt));
    // Responses may have come before this panel existed, so the dots are first set from the
    // current flags.
    UpdateRiChangPt({});
    UpdateRenWuPt({});
    UpdateHuoDongPt({});
    selectGroup->callBack = Bind(this, &RiChangPanel::radioChangeHandler);
    selectGroup->SetIndex(nowSelect);
    // Called outright, so the first tab is filled whether or not SetIndex calls back.
    ShowView({});
}

void RiChangPanel::radioChangeHandler(int index) {
    nowSelect = index;
    ShowView({});
}

void RiChangPanel::ShowView(Value) {
    // A value outside 1 to 3 leaves the tabs as they stand instead of hiding them all.
    if (nowSelect < Challenges || nowSelect > Activities) return;
    // Each content may be absent. The result is true just for one that exists and is selected,
    // which makes the calls through it below valid.
    auto show = [this](const Ref<Component>& content, int tab) {
        if (content) content->GetNode()->Active(nowSelect == tab);
        return content && nowSelect == tab;
    };
    // The node is made active before EnterPanel runs, and a tab that is not selected is hidden
    // without being refreshed.
    if (show(RiChangFuBenPanelObj, Challenges)) RiChangFuBenPanelObj->EnterPanel();
    show(EverydayTaskPanelObj, Tasks);
    if (show(ActivePanelObj, Activities)) ActivePanelObj->EnterPanel();
}

void RiChangPanel::UpdateRiChangPt(Value) {
    ptRiChang->Active(Dots().blTeShuFuBen || Dots().blFuBen || Dots().blBoss || Dots().blJJC || Dots().blMiGong);
}

void RiChangPanel::UpdateRenWuPt(Value) { ptRenWu->Active(Dots().blRenWu); }

void RiChangPanel::UpdateHuoDongPt(Value) {
    const RedPointManager& dots = Dots();
    ptHuoDong->Active(dots.blShouChong || dots.blYueKa || dots.blLeiChong || dots.blDati || dots.blQianDao ||
                      dots.blActive15 || dots.blXinShouJingYan || dots.blActive7 || dots.blHuoDongBoss ||
                      dots.blShuangMianHuoDongBoss || dots.blLaoQu || dots.blZhenYingZhan || dots.blMoNiZhan ||
                      dots.blJiZi || dots.blFriend || dots.blYouXiang);
}
