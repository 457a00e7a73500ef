/*
 * Runs the hub for the days of fights on the roads. GetTargetTime divides the day for its two
 * buttons: before it one opens the preparations, after it the other opens the battlefield, and a
 * tap at the wrong time gets a tip. The log is requested on opening and whenever the start packets
 * end, and the two marks follow server messages and the clock.
 */
#include "client/campwar/roads/ZhenYingZhanHuiZhanMainPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ZhenYingZhanHuiZhanMainPanel::OnStart() {
    ZhenYingZhanPanel::OnStart();
    OnClick(Bind(this, &ZhenYingZhanHuiZhanMainPanel::BtnClick), btnStart, btnZhunBei);
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, Bind(this, &ZhenYingZhanHuiZhanMainPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &ZhenYingZhanHuiZhanMainPanel::AskForLog));
    AskForLog({});
}

void ZhenYingZhanHuiZhanMainPanel::AskForLog(Value) { Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETLOG); }

void ZhenYingZhanHuiZhanMainPanel::OnFrame() {
    ZhenYingZhanPanel::OnFrame();
    // Worked out each frame, so the mark needs no message to come or go.
    battlePoint->Active(CampWar::AreFighting(CampWar::State()->day));
}

void ZhenYingZhanHuiZhanMainPanel::BtnClick(Ref<Node> btn) {
    ZhenYingZhanPanel::BtnClick(btn);
    int64_t now = Data().GetServerTime();
    if (btn == btnZhunBei) {
        if (now < GetTargetTime()) Panels().Create(PANEL_ID::ZhenYingZhanZhunBeiPanel);
        else Tip(Tr("dishipi0242"));
    } else if (btn == btnStart) {
        if (now > GetTargetTime()) Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanPanel);
        else Tip(Tr("dishipi0243"));
    }
}

void ZhenYingZhanHuiZhanMainPanel::ShowView(Value message) {
    ZhenYingZhanPanel::ShowView(message);
    const ZhenYingData& war = *CampWar::State();
    // Calls only a player who still has something to do: baoming is set, no road is chosen (0) and
    // the time isn't up.
    zhunbeiPoint->Active(Data().GetServerTime() < targetTime && war.baoming && war.road == 0);
}

void ZhenYingZhanHuiZhanMainPanel::ShowRank(Value) { txtRank->SetText(CampLook::OwnPlace("paihang0011")); }
