/*
 * Lists the recorded fights on two tabs and asks the server for the replay of the one clicked. The
 * panel filters the model's shared log in ShowView, which runs on opening, on a tab change and at
 * each battle log response, and passes the matching fights with the bar's template path to
 * ListTool. A bar keeps its fight in logVo when Create hands it over, draws from it in Show and
 * takes from it the index it sends.
 */
#include "client/campwar/roads/ZhenYingZhanHuiZhanVideoPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/ListTool.h"

void ZhenYingZhanHuiZhanVideoBar::OnStart() {
    SelfScrollBar::OnStart();
    OnClick(Bind(this, &ZhenYingZhanHuiZhanVideoBar::BtnClick), btnVideo);
}

void ZhenYingZhanHuiZhanVideoBar::Create(Value data) {
    SelfScrollBar::Create(data);
    logVo = data.As<ZhenYingLogVo>();
    Show();
}

void ZhenYingZhanHuiZhanVideoBar::Show() {
    const ZhenYingLogVo& fight = *logVo;
    auto show = [&fight](bool attacker, const Ref<Image>& head, const Ref<Label>& name) {
        WarLook::ShowHead(head, attacker ? fight.attackRoleTId : fight.defenceRoleTId);
        name->SetText(Literal(attacker ? fight.attackRoleName : fight.defenceRoleName));
    };
    // With winCamp 1 the attacker takes the first place and the defender the second; any other
    // value swaps them, so both places are filled either way.
    show(fight.winCamp == 1, icon1, txtName1);
    show(fight.winCamp != 1, icon2, txtName2);
    txtLianSheng1->GetNode()->Active(!fight.zj);
    txtLianSheng2->GetNode()->Active(fight.zj);
    (fight.zj ? txtLianSheng2 : txtLianSheng1)->SetText(std::to_string(fight.liansheng));
}

void ZhenYingZhanHuiZhanVideoBar::BtnClick(Ref<Node> obj) {
    SelfScrollBar::BtnClick(obj);
    if (obj == btnVideo) Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::LUXIANG_HUIZHAN, logVo->index);
}

void ZhenYingZhanHuiZhanVideoPanel::OnStart() {
    nowDt = CampWar::LocalTime();
    selectGroup->callBack = Bind(this, &ZhenYingZhanHuiZhanVideoPanel::OnSelect);
    selectGroup->SetIndex(0);
    OnClick(Bind(this, &ZhenYingZhanHuiZhanVideoPanel::BtnClick), btnLog);
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHEN_BATTLE_LOG, Bind(this, &ZhenYingZhanHuiZhanVideoPanel::ShowView));
    ShowView({});
}

void ZhenYingZhanHuiZhanVideoPanel::OnFrame() { CampLook::ShowNextFight(txtCountDown, nowDt, Tr("dishipi0191")); }

void ZhenYingZhanHuiZhanVideoPanel::ShowView(Value) {
    RefList<ZhenYingLogVo> fights = NewList();
    // Rank is compared with a truth value: tab 0 takes the fights without the mark, any other tab
    // those with it.
    for (const Ref<ZhenYingLogVo>& fight : *Data().zhenYingModel->logList)
        if (fight->rank == (nowType != 0)) fights->Add(fight);
    auto fill = ifScroll ? ListTool::FillRows : ListTool::RefillRows;
    fill(scrollView, "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanVideoBar", fights);
    objEmpty->Active(fights->IsEmpty());
}

void ZhenYingZhanHuiZhanVideoPanel::OnSelect(int index) {
    nowType = index;
    // ShowView reads the flag to choose FillRows over RefillRows, so it is set before the call and
    // cleared after it; a later battle log response then refills.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void ZhenYingZhanHuiZhanVideoPanel::BtnClick(Ref<Node> btn) {
    if (btn != btnLog) return;
    Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanLogPanel);
    Panels().Destroy(PANEL_ID::ZhenYingZhanHuiZhanVideoPanel);
}
