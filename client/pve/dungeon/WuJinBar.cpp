/*
 * Draws one floor of the tower and sends a fight or opens the floor's popup when touched. The
 * state of the row comes from comparing its floor with the stored level.
 */
#include "client/pve/dungeon/WuJinBar.h"

#include "client/config/StaticWuJinPool.h"
#include "client/model/DataPool.h"
#include "client/model/WuJingModel.h"
#include "client/prelude.h"
#include "client/pve/dungeon/WuJinInfo.h"
#include "client/pve/dungeon/WuJinPanel.h"
#include "client/ui/audio/AudioManager.h"

void WuJinBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &WuJinBar::ClickBtn), btnChallenge, btnInfo);
}

void WuJinBar::Create(Value floor) {
    staticWuJinVo = floor.As<StaticWuJinVo>();
    Show();
}

void WuJinBar::Show() {
    // A redraw ends the wait for the last request, so the button can send again.
    fighting.Close();
    // With level 4 stored, next is 5: floor 4 is cleared, floor 5 can be fought and floor 6 is
    // closed.
    int floor = staticWuJinVo->level, next = Data().wuJingModel->level + 1;
    bool cleared = floor < next;
    txtLevel->SetText(std::to_string(floor));
    imgClear->Active(cleared);
    btnChallenge->Active(floor == next);
    imgNoOpen->Active(floor > next);
    img1->SpriteName(cleared ? "wujin (10)" : "wujin (9)");
    img2->SpriteName(cleared ? "wujin (5)" : "wujin (6)");
}

void WuJinBar::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnInfo) {
        if (Ref<WuJinInfo> popup = Panels().Open<WuJinInfo>()) popup->Create(staticWuJinVo);
    } else if (!WuJinPanel::RefusesFight(Tr("diqipi0051")) && fighting.TryOpen()) {
        CallSendPkt({});
        AudioManager::instance->PlayYinXiao("18_Challenge");
    }
}

void WuJinBar::CallSendPkt(Value) { WuJinPanel::SendFight(Tr("dishiwupi0123") + std::to_string(staticWuJinVo->level)); }
